// The missions of a player's first days: which day is open, in which order its missions stand, and what
// waits.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstEventBeginnerMission.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/OpenDay.h"
#include "Scripts/Common/UserData/UserEvent.h"
#include "Scripts/Const/EventConst.h"

class EventBeginnerMissionModel {
 public:
  using MissionStatus = EventBeginnerMissionConst::Status;

  Engine::DateTime StartDate;  // midnight of the player's first day
  int OpenDay = 0, ExtensionDay = 0;
  std::vector<MstEventBeginnerMissionPoint> Thresholds;  // ascending
  UserEventBeginnerMissionStatus Points;

  void SetData(const APIResult& reply);

  // Days count from 1.
  Engine::DateTime OpenTimeOf(int day) const { return StartDate.AddDays(day - 1); }
  bool IsOpenMission(int day) const;
  bool ExistClearMission(int day) const;
  bool CanReceiveAnyMission() const;
  std::vector<MstEventBeginnerMission> MissionsOf(int day) const;  // cleared, then open, then received ones
  std::vector<GiftData> PreviewOf(int day) const;                  // each thing once, with its largest amount

  UserEventBeginnerMission ProgressOf(const MstEventBeginnerMission& mission) const;
  std::vector<GiftData> RewardsOf(int rewardSetId) const;
  float PointFill() const;

 private:
  MissionStatus StatusOf(const MstEventBeginnerMission& mission) const {
    return MissionStatus(ProgressOf(mission).status);
  }

  Table<MstEventBeginnerMission> _missions;
  Table<MstEventBeginnerMissionRewardSet> _rewards;
  Table<UserEventBeginnerMission> _progress;
};
