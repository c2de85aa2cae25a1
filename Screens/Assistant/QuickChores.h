// The assistant's daily courtesies, and what is there to be picked up.
#pragma once
#include "Screens/Assistant/AssistantRun.h"

struct QuickChores {
  static Engine::Task<> SendGoodToTotalPowerRanker(AssistantRun::Ref run);
  static Engine::Task<> SendAndRecieveFriendPoint(AssistantRun::Ref run);
  static Engine::Task<> RecievePvpHighReward(AssistantRun::Ref run);
  static Engine::Task<> SendGoodToHotel(AssistantRun::Ref run);
};
