#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/UserData/ClearRecord.h"

// The next stage of the player's main quest.
struct UserAreaStage {
  int64_t user_id = 0;
  int area_id = 0;                     // area of the next stage to play
  int stage_id = 0;                    // the next stage to play; every stage before it is cleared
  int receive_quick_reward_count = 0;  // quick collections taken today
  int cleared_area_id = 0;             // last area whose chapter-clear transition the player has seen
  // When idle rewards were last collected; idle time counts from here.
  Engine::DateTime receive_auto_reward_time;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, area_id, stage_id, receive_quick_reward_count, cleared_area_id, receive_auto_reward_time,
         create_time, update_time)

  int GetRemainQuickCount() const;
  bool IsStageClear(int areaID, int stageID) const {
    return areaID < area_id || (areaID == area_id && stageID < stage_id);
  }
  bool IsAreaClear(int areaID) const;  // the last area, too, though no next one follows
};

// Another player's clear of a stage, as listed by Home/getBattleReadyData.
struct UserAreaStageBattleRecord {
  int64_t id = 0;
  int64_t user_id = 0;  // the player who cleared
  int battle_index = 0, area_id = 0, stage_id = 0;
  int unit_id_1 = 0, unit_id_2 = 0, unit_id_3 = 0, unit_id_4 = 0, unit_id_5 = 0;
  std::string stats_json, settings_json;
  std::string unit_list_json;  // the party's unit records in JSON
  std::string name;
  int favorite_unit_id = 0, favorite_frame_id = 0;
  int64_t total_power = 0;  // total power of the clearing party
  std::string detail_jsons;
  FIELDS(id, user_id, battle_index, area_id, stage_id, unit_id_1, unit_id_2, unit_id_3, unit_id_4, unit_id_5,
         stats_json, settings_json, unit_list_json, name, favorite_unit_id, favorite_frame_id, total_power,
         detail_jsons)

  bool IsMultiple() const { return detail_jsons.find("multiple") != std::string::npos; }
  ClearRecord ToClearRecord() const { return ClearRecord::Of(*this); }
};
