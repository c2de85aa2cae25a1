#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One group level.
struct MstGuildLevel {
  int level = 0;
  int64_t exp = 0;
  int active_value_upper = 0;  // most activity value the group can hold at this level
  int member_count = 0, sub_leader_count = 0;
  Engine::DateTime open;  // from when the level is available
  int project_rank = 0;   // highest fund-project rank the level opens
  FIELDS(level, exp, active_value_upper, member_count, sub_leader_count, open, project_rank)
  static constexpr auto KEY = &MstGuildLevel::level;
};

// One emblem.
struct MstGuildEmblem {
  int emblem_id = 0;
  Engine::DateTime open;  // from when the emblem exists
  int display_order = 0;  // order in the emblem list
  int unlock_type = 0;
  std::string unlock_message;  // how to obtain a locked emblem
  int is_hide_when_lock = 0;   // non-zero: a locked emblem is not listed
  FIELDS(emblem_id, open, display_order, unlock_type, unlock_message, is_hide_when_lock)
  static constexpr auto KEY = &MstGuildEmblem::emblem_id;
};

// A hunt or raid boss.
struct MstGuildBoss {
  int boss_id = 0;
  std::string name, description;
  FIELDS(boss_id, name, description)
};

// One hunt stage.
struct MstGuildHuntStage {
  int stage_id = 0;
  int enemy_group_id = 0;       // enemy group (MstGuildHuntEnemyGroup::group_id)
  int need_activity_value = 0;  // group activity value that unlocking the stage costs
  int bonus_equipment_id_1 = 0, bonus_equipment_id_2 = 0, bonus_equipment_id_3 = 0, bonus_equipment_id_4 = 0;
  FIELDS(stage_id, enemy_group_id, need_activity_value, bonus_equipment_id_1, bonus_equipment_id_2,
         bonus_equipment_id_3, bonus_equipment_id_4)
};

// One enemy unit of a hunt party.
struct MstGuildHuntEnemyGroup {
  int id = 0, group_id = 0, unit_id = 0, rank = 0, level = 0, position = 0;
  FIELDS(id, group_id, unit_id, rank, level, position)
};

// One step of a stage's damage gauge.
struct MstGuildHuntGauge {
  int stage_id = 0, step = 0;
  int64_t gauge_max = 0;  // damage that fills the step
  int treasure_id = 0;    // treasure granted at the step
  FIELDS(stage_id, step, gauge_max, treasure_id)
};

// One raid period.
struct MstGuildRaidData {
  uint64_t raid_id = 0;
  int enemy_group_id = 0;
  Engine::DateTime start_time, end_time;
  FIELDS(raid_id, enemy_group_id, start_time, end_time)
};

// A raid stage.
struct MstGuildRaidStage {
  int stage_id = 0, enemy_group_id = 0, battle_bg_id = 0;
  FIELDS(stage_id, enemy_group_id, battle_bg_id)
};

// One enemy unit of a raid party.
struct MstGuildRaidEnemyGroup {
  int enemy_group_id = 0, unit_id = 0, rank = 0, level = 0, position = 0;
  FIELDS(enemy_group_id, unit_id, rank, level, position)
};

// A raid reward by place.
struct MstGuildRaidReward {
  int rank = 0, item_id = 0;
  int64_t amount = 0;
  FIELDS(rank, item_id, amount)
};
