// Shows the elder badges that a player is offered once, and claims them.
#pragma once
#include "Screens/Global/ControlMenu/OneTimeRewardWindow.h"

class ElderBadgeReceiveWindow : public OneTimeRewardWindow {
 public:
  ElderBadgeReceiveWindow() : OneTimeRewardWindow("getElderBadge", "receiveElderBadge") {}

 protected:
  void OnClaimed() override;
};
