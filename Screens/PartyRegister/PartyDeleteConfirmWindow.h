// Shows the idols of a saved party and asks whether it is to be deleted.
#pragma once
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/Window/VantorWindow.h"

class PartyIconRow;

class PartyDeleteConfirmWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const UserPartyVantor& party, std::function<void()> onClickYes);

 private:
  Engine::Ptr<PartyIconRow> _unitListIcons;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
};
