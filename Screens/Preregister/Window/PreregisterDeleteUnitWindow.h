// Asks before the drawn idol is let go, and whether to ask again.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class CheckBoxButton;
class PreregisterKeepUnitIcon;
struct PreregisterData;

class PreregisterDeleteUnitWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(const PreregisterData& data, Engine::Action<> onClickYes);

 private:
  Engine::Ptr<PreregisterKeepUnitIcon> _resultUnitIcon;
  Engine::Ptr<CheckBoxButton> _checkBoxButtonConfirmSkip;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonCancel;
};
