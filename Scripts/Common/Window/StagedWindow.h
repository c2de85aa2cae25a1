// A window that is seen to the end of its staging: as long as its close button is held back, neither a tap
// beside it nor the back key closes it.
#pragma once
#include "Scripts/Common/Window/VantorWindow.h"

class StagedWindow : public VantorWindow {
 protected:
  virtual Engine::Ptr<Engine::Button> CloseButton() const = 0;
  void OnBackgroundPressed() override {
    if (auto button = CloseButton(); button->interactable && button->object()->active()) Close();
  }
};
