// Asks a new player whether to play the opening or to skip it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class FirstTutorialSkipWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init();
  bool IsSkipped() const { return _isSkipped; }

 protected:
  void OnOpenCompleted() override;

 private:
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
  bool _isSkipped = false;
};
