// The card of a player of the grand prix: the levels of the jobs and the three parties.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class PvpExtraPlayerSlot;
class UnitListIcon;

class PvpExtraPlayerInfoWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(int64_t userID);

 private:
  Engine::Task<> Prepare(Engine::Token token) override;

  Engine::Ptr<PvpExtraPlayerSlot> _player;
  std::vector<Engine::Ptr<Engine::Label>> _levelTexts;  // of all jobs, then of each
  std::vector<Engine::Ptr<UnitListIcon>> _unitIcons;    // party by party
  Engine::Ptr<Engine::Button> _buttonProfile, _buttonClose;
  int64_t _userID = 0;
};
