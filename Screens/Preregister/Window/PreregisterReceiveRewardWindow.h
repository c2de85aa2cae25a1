// In the released game: claims what the player has earned in the campaign.
#pragma once
#include "Screens/Global/ControlMenu/OneTimeRewardWindow.h"

class PreregisterReceiveRewardWindow : public OneTimeRewardWindow {
 public:
  PreregisterReceiveRewardWindow()
      : OneTimeRewardWindow("getPreregisterReward", "receivePreregisterReward") {}

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnClaimed() override;
};
