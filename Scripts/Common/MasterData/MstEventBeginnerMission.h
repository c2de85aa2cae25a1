#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/GiftData.h"

// One beginner mission.
struct MstEventBeginnerMission {
  int event_id = 0, mission_id = 0, mission_type = 0;
  int clear_condition = 0;  // count to reach
  int day_need = 0;       // day of the mission, counted from 0: the mission belongs to event day day_need + 1
  int priority = 0;       // order within its day, ascending
  int mission_point = 0;  // beginner points granted when the reward is received
  int reward_set_id = 0;  // key of the mission's reward rows in MstEventBeginnerMissionRewardSet
  std::string detail, scene_transition;
  int gift_type = 0, gift_id = 0;
  int64_t amount = 0;
  FIELDS(event_id, mission_id, mission_type, clear_condition, day_need, priority, mission_point,
         reward_set_id, detail, scene_transition, gift_type, gift_id, amount)
};

// A point milestone.
struct MstEventBeginnerMissionPoint {
  int id = 0, event_id = 0, point = 0;
  int reward_set_id = 0;  // key of the milestone's reward rows
  FIELDS(id, event_id, point, reward_set_id)
};

// One reward of a mission or milestone.
struct MstEventBeginnerMissionRewardSet {
  int id = 0, reward_set_id = 0;
  int gift_type = 0;  // reward kind (GiftData::GiftType)
  int gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(id, reward_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount)

  GiftData ToGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
};
