// Asks before the drawn idol takes a slot, in the place of a kept one or an empty one.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class PreregisterKeepUnitIcon;
struct PreregisterData;

class PreregisterChangeUnitWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const PreregisterData& data, int keepNumber, Engine::Action<> onClickYes);

 private:
  Engine::Ptr<PreregisterKeepUnitIcon> _beforeUnitIcon, _afterUnitIcon;
  Engine::Ptr<Engine::Label> _textTitle, _textMessage, _noteLevel, _textYes;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonCancel;
};
