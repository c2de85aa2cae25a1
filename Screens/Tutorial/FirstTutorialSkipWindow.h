// Asks a new player whether to play the opening or to skip it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class FirstTutorialSkipWindow : public VantorWindow {
 public:
  HAS_FIELDS
  using OnResult = std::function<void(bool isSkipped)>;
  void Init(OnResult onResult);

 protected:
  void OnOpenCompleted() override;

 private:
  using VantorWindow::Init;
  Engine::Ptr<Engine::Button> _buttonYes, _buttonNo;
};
