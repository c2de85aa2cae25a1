#pragma once
#include <cstdint>
#include <utility>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/ConstLegion.h"
#include "Scripts/Const/UnitConst.h"

// The state of one enemy party at a venue.
struct LegionEnemyStatus {
  int64_t legion_id = 0;  // tour community
  int x = 0;              // column of the venue
  int y = 0;
  int enemy_index = 0;                    // index of the party at the venue; pairs it with its unit records
  ConstLegion::EnemyState state{};        // NONE, BATTLE (a player is fighting it), DEFEAT
  ConstLegion::BattleType battle_type{};  // NORMAL, GUARD, GATE_BOSS or FINAL_BOSS
  int64_t user_id = 0;                    // player fighting or last fighting the party; 0 for none
  Engine::DateTime last_battle_time;      // time of the last battle against the party
  Engine::DateTime battle_locked_time;
  FIELDS(legion_id, x, y, enemy_index, state, battle_type, user_id, last_battle_time, battle_locked_time)

  bool isLocked() const { return user_id >= 1 && state == ConstLegion::EnemyState::BATTLE; }
  bool IsLockedByAnother(int64_t userId) const {
    return user_id && user_id != userId && state == ConstLegion::EnemyState::BATTLE;
  }
  bool isDefeated() const { return state == ConstLegion::EnemyState::DEFEAT; }
  bool CanBattle(int64_t attackUserId) const { return !isDefeated() && !IsLockedByAnother(attackUserId); }
  bool IsGuard() const { return battle_type == ConstLegion::BattleType::GUARD; }
  bool IsBoss() const { return ConstLegion::IsBossType(battle_type); }
};

// One unit of an enemy party.
struct LegionEnemyUnitStatus {
  int enemy_index = 0, position = 0, unit_id = 0;
  AppConstData::Unit::Rank rank{};
  int level = 0;
  int64_t hp = 0;
  int sp = 0;
  int64_t max_hp = 0, total_power = 0;
  int64_t full_score = 0;  // damage that finishes the boss (the length of its gauge)
  int64_t damage = 0;      // damage dealt to it so far; the boss gauge shows damage / full_score
  int skill_id_1 = 0, skill_id_2 = 0, skill_id_3 = 0,
      skill_id_4 = 0;  // skills in the slots EX skill, skill 2, skill 3, skill 4
  int skill_level_1 = 0, skill_level_2 = 0, skill_level_3 = 0, skill_level_4 = 0;  // their levels
  FIELDS(enemy_index, position, unit_id, rank, level, hp, sp, max_hp, total_power, full_score, damage,
         skill_id_1, skill_id_2, skill_id_3, skill_id_4, skill_level_1, skill_level_2, skill_level_3,
         skill_level_4)

  std::pair<int, int> GetSkill(UnitConst::SkillIndex skillIndex) const;  // its id and level
};

// A boss marker of the map.
struct LegionBossMapViewData {
  int boss_id = 0;
  int object_type = 0;  // number of the venue's ConstLegion::ObjectType
  int x = 0, y = 0, rank = 0, level = 0;
  int64_t full_score = 0;
  int64_t score = 0;                   // damage dealt so far
  int guard_enemy_count = 0;           // guard parties of the boss venue
  int defeated_guard_enemy_count = 0;  // guard parties already defeated
  FIELDS(boss_id, object_type, x, y, rank, level, full_score, score, guard_enemy_count,
         defeated_guard_enemy_count)

  int GetRemainGuardEnemyCount() const { return guard_enemy_count - defeated_guard_enemy_count; }
};

// One line of a boss's damage log.
struct LegionBossLog {
  int64_t id = 0;
  int64_t legion_id = 0;  // tour community
  int64_t user_id = 0;    // member who dealt the damage
  int64_t damage = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(id, legion_id, user_id, damage, create_time, update_time)
};

// One of the player's tour idol slots.
struct UserLegionUnitSlot {
  int64_t user_id = 0;
  int slot_id = 0;
  int64_t user_unit_id = 0;  // owned-unit id of the idol in the slot; 0 for an empty slot
  int stamina = 0;
  Engine::DateTime last_recovery_time, create_time, update_time;
  FIELDS(user_id, slot_id, user_unit_id, stamina, last_recovery_time, create_time, update_time)
};

// An idol that has fought at a venue.
struct UserLegionUsedUnit {
  int64_t legion_id = 0;  // tour community
  int64_t user_id = 0, user_unit_id = 0;
  int x = 0;  // column of the venue
  int y = 0;
  FIELDS(legion_id, user_id, user_unit_id, x, y)
};
