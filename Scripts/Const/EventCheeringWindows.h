// The ways into the two windows of a cheering event, and what these windows have to offer for it.
#pragma once
#include <functional>
#include <memory>

#include "Engine/Core/Task.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/EventConst.h"

class EventContentsParentData;

namespace EventCheeringConst {
using ParentData = std::shared_ptr<EventContentsParentData>;
using RewardHandler = std::function<void(const APIResult& reply)>;

class IMissionWindow {
 public:
  virtual Engine::Task<> InitView(ParentData eventContentsParentData, int eventId, MissionCategory firstPage,
                                  RewardHandler onReward) = 0;

 protected:
  ~IMissionWindow() = default;
};
class IRankingWindow {
 public:
  virtual Engine::Task<> Init(int eventId) = 0;

 protected:
  ~IRankingWindow() = default;
};

// `onCloseAction` gets the reply of every request for a reward.
void OpenMissionWindow(ParentData eventContentsParentData, int eventId, RewardHandler onCloseAction = {});
void OpenRankingWindow(ParentData eventContentsParentData, int eventId);
}  // namespace EventCheeringConst
