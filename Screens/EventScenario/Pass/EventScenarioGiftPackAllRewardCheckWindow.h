// Shows all that the chronicle's pass has ready, before it is claimed at once.
#pragma once
#include "Screens/GiftPack/Reward/GiftPackAllRewardCheckWindow.h"

class EventScenarioGiftPackAllRewardCheckWindow : public GiftPackAllRewardCheckWindow {
 public:
  static constexpr auto TEXT_MESSAGE = "{0}が{1}に到達したので、\n以下の報酬を受け取ります。";
  static void Create(const MstGiftPack& pass, OnGet onGetAction);
};
