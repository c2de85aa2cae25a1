// Beside the button that leads out of a screen: the back key presses it.
#pragma once
#include "Scripts/Common/UI/BackKeyAcceptor.h"

class BackKeyButton : public Engine::Component, public IBackKeyScreen {
 public:
  void OnBackKey() override;
};
