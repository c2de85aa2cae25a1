// A mission of the chronicle event as its windows show it, and the orders in which they list them.
#pragma once
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/MasterData/MstEventScenario.h"
#include "Scripts/Common/Reward/GiftRows.h"
#include "Scripts/Common/UserData/UserEventScenario.h"

struct ChronicleMission {
  using Status = AppConstData::EventScenario::MissionStatus;
  using Tag = AppConstData::EventScenario::MissionTypeTag;
  using List = std::vector<ChronicleMission>;
  static constexpr size_t DISPLAY_MISSION_COUNT = 3;  // of recommended ones

  MstEventScenarioMission master;
  int eventId = 0;
  int64_t count = 0;
  Status status = Status::DEFAULT;
  Tag tag = Tag::DEFAULT;
  std::vector<GiftData> gifts;

  // Without a record the player has not begun it.
  ChronicleMission(int eventId, MstEventScenarioMission master, const UserEventScenarioMission* record);
  bool IsBoss() const { return tag == Tag::BOSS; }
  bool IsCleared() const { return status == Status::CLEAR; }
  bool IsReceived() const { return status == Status::GET_GIFT; }
  bool JoinsReceiveAll() const { return IsCleared() && master.mission_id > 0; }

  static std::vector<int> ReceivableIds(const List& missions);
  // The cleared ones, the last first; then those in progress; then the received ones.
  static List Ordered(List missions);
  // The best of each kind before the second best of any.
  static List Recommended(List missions, Engine::DateTime eventOpen);
};
