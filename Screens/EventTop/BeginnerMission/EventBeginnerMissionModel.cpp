/*
 * Holds the missions, rewards and progress of the event and answers what is open, cleared or still
 * to come. SetData takes in each reply, and the other methods compute their answers from the
 * tables at every call, so nothing derived can go stale. Opening times also need StartDate, which
 * the owner sets itself.
 */
#include "Screens/EventTop/BeginnerMission/EventBeginnerMissionModel.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

void EventBeginnerMissionModel::SetData(const APIResult& reply) {
  // A reply without master data renews the player's progress alone and keeps the missions and
  // thresholds already read.
  if (reply.ContainsKey("MasterData")) {
    const auto master = reply["MasterData"];
    _missions = master["MstEventBeginnerMission"].As<Table<MstEventBeginnerMission>>();
    _rewards = master["MstEventBeginnerMissionRewardSet"].As<Table<MstEventBeginnerMissionRewardSet>>();
    ReadReply(master, {"MstEventBeginnerMissionPoint", Thresholds});
    // PointFill takes the last threshold as the full gauge, and the page looks for the next goal
    // from the front.
    SortBy(Thresholds, &MstEventBeginnerMissionPoint::point);
    OpenDay = master["OpenDay"].Or(0);
    ExtensionDay = master["ExtensionDay"].Or(0);
  }
  ReadReply(reply["UserData"],
            {{"UserEventBeginnerMission", _progress}, {"UserEventBeginnerMissionStatus", Points}});
}

bool EventBeginnerMissionModel::IsOpenMission(int day) const {
  // Day 1 opens at StartDate itself, day 3 two days later.
  return ServerTimeKeeper::Inst().IsCheckOver(OpenTimeOf(day));
}
bool EventBeginnerMissionModel::ExistClearMission(int day) const {
  return std::ranges::any_of(_missions, [&](auto& mission) {
    // day_need counts from 0, so a mission with day_need 2 belongs to day 3.
    return mission.day_need + 1 == day && StatusOf(mission) == MissionStatus::Clear;
  });
}
bool EventBeginnerMissionModel::CanReceiveAnyMission() const {
  return std::ranges::any_of(_missions, [&](auto& mission) {
    return StatusOf(mission) == MissionStatus::Clear && IsOpenMission(mission.day_need + 1);
  });
}

std::vector<MstEventBeginnerMission> EventBeginnerMissionModel::MissionsOf(int day) const {
  std::vector<MstEventBeginnerMission> missions;
  for (auto& mission : _missions.All(&MstEventBeginnerMission::day_need, day - 1))
    missions.push_back(mission);
  auto isCleared = [this](auto& mission) { return StatusOf(mission) == MissionStatus::Clear; };
  auto isReceived = [this](auto& mission) { return StatusOf(mission) == MissionStatus::GetReward; };
  // True sorts above false, so Descending brings cleared missions to the front, while plain
  // isReceived sends received ones to the end. Priority, lowest first, orders each group.
  SortBy(missions, Descending{isCleared}, isReceived, &MstEventBeginnerMission::priority);
  return missions;
}
std::vector<GiftData> EventBeginnerMissionModel::PreviewOf(int day) const {
  std::vector<GiftData> gifts;
  for (auto& mission : _missions.All(&MstEventBeginnerMission::day_need, day - 1))
    if (auto rewards = RewardsOf(mission.reward_set_id); !rewards.empty()) gifts.push_back(rewards.front());
  // unique drops only neighbours and keeps the first, so equal IDs must stand together with the
  // largest amount ahead: 7x10, 9x1, 7x30 becomes 7x30, 7x10, 9x1 and then 7x30, 9x1.
  SortBy(gifts, &GiftData::ID, Descending{&GiftData::Amount});
  gifts.erase(std::ranges::unique(gifts, {}, &GiftData::ID).begin(), gifts.end());
  SortBy(gifts, Descending{&GiftData::Type});
  return gifts;
}

UserEventBeginnerMission EventBeginnerMissionModel::ProgressOf(const MstEventBeginnerMission& mission) const {
  auto* record = _progress.Find(&UserEventBeginnerMission::mission_id, mission.mission_id);
  // A mission without a record gets a default one, so callers need no null check.
  return record ? *record : UserEventBeginnerMission();
}
std::vector<GiftData> EventBeginnerMissionModel::RewardsOf(int rewardSetId) const {
  std::vector<GiftData> gifts;
  for (auto& reward : _rewards.All(&MstEventBeginnerMissionRewardSet::reward_set_id, rewardSetId))
    gifts.push_back(reward.ToGiftData());
  return gifts;
}
float EventBeginnerMissionModel::PointFill() const {
  const int full = Thresholds.empty() ? 0 : Thresholds.back().point;
  // 30 points of 120 give 0.25; without the casts the integer division would give 0. No thresholds
  // means an empty gauge.
  return full > 0 ? float(Points.point) / float(full) : 0;
}
