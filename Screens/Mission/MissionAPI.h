// The requests of the missions. All replies but the list of permanent bonuses set the dot of the missions'
// button; each claim shows its rewards.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Const/MissionConst.h"

struct MissionAPI {
  // An event that counts the boxes of points as its own missions.
  struct EventItemCollection {
    int eventId = 0;
    Engine::Action<APIResult> SetAPIResult;
  };
  static Engine::Task<APIResult> Index();
  static Engine::Task<APIResult> Receive(int missionID);
  static Engine::Task<APIResult> ReceiveAll(std::vector<int> missionIDs);
  static Engine::Task<APIResult> ReceivePointReward(MissionConst::MissionType type,
                                                    std::optional<EventItemCollection> event);
  static Engine::Task<APIResult> GetExtendRewardMissionData();
  static Engine::Task<APIResult> OpenExtendRewardMission(int buffType, int missionId);
};
