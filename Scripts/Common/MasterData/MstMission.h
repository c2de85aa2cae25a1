#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/GiftData.h"

// One achievement together with the player's progress on it.
struct MstAchievementMission {
  int achievement_id = 0;  // achievement id; the claim request names it
  int series_id = 0;
  int category = 0;  // tab of the achievement window, from 1
  int mission_type = 0;
  std::string mission_value;
  int64_t clear_count = 0;  // count that completes the achievement
  int before_achievement_id = 0;
  std::string name, detail;
  int gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  int achievement_point = 0;
  Engine::DateTime open;
  int64_t user_clear_count = 0;
  std::string update_time;      // time text shown, unchanged, once the whole series is completed
  bool is_all_cleared = false;  // the whole series is completed
  int64_t before_count = 0;
  FIELDS(achievement_id, series_id, category, mission_type, mission_value, clear_count, before_achievement_id,
         name, detail, gift_type, gift_id, detail_id_1, detail_id_2, amount, achievement_point, open,
         user_clear_count, update_time, is_all_cleared, before_count)
  static constexpr auto KEY = &MstAchievementMission::achievement_id;

  GiftData GetGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
  bool IsCleared() const { return user_clear_count >= clear_count; }
};

// One permanent-bonus mission.
struct MstExtendRewardMission {
  int buff_type = 0, mission_id = 0, buff_value = 0;
  std::string buff_detail;
  int mission_type = 0, mission_value = 0, clear_condition = 0;
  std::string mission_detail;
  int adv_id = 0;
  FIELDS(buff_type, mission_id, buff_value, buff_detail, mission_type, mission_value, clear_condition,
         mission_detail, adv_id)
};
