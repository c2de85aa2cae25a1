#pragma once
#include <string>

#include "Engine/Core/Fields.h"
#include "Scripts/Const/ConstLegion.h"

// One boss.
struct MstLegionBoss {
  int boss_id = 0;  // key: the unit id of the boss unit, the same value as MstLegionBossCell::boss_id
  std::string name, description;
  FIELDS(boss_id, name, description)
};

// Where a boss stands on a map.
struct MstLegionBossCell {
  int id = 0, map_id = 0;
  int x = 0;  // column of the boss venue's root cell
  int y = 0;  // row of the boss venue's root cell
  int start_area_id = 0, enemy_id = 0;
  int enemy_index = 0;  // index of the boss party among the venue's enemy parties
  int object_type = 0;
  int boss_id = 0;  // unit id of the boss unit; the key of MstLegionBossStatusBase::unit_id
  FIELDS(id, map_id, x, y, start_area_id, enemy_id, enemy_index, object_type, boss_id)
};

// Base status of a boss unit.
struct MstLegionBossStatusBase {
  int unit_id = 0, atk = 0, def = 0, critical_rate = 0, rank = 0, level = 0, weapon_core_level = 0,
      exclusive_equipment_level = 0, damage_limit = 0;
  FIELDS(unit_id, atk, def, critical_rate, rank, level, weapon_core_level, exclusive_equipment_level,
         damage_limit)
};

// Battle background of a ground.
struct MstLegionBattleSetting {
  int ground_id = 0;  // ground; key
  int bg_id = 0;      // battle background of that ground
  FIELDS(ground_id, bg_id)
};

// One enemy party of a venue.
struct MstLegionEnemy {
  int enemy_id = 0, enemy_index = 0;
  int group_id = 0;  // its members in MstLegionEnemyGroup
  ConstLegion::BattleType type{};
  int battle_energy = 0;
  FIELDS(enemy_id, enemy_index, group_id, type, battle_energy)

  bool isBoss() const { return ConstLegion::IsBossType(type); }
  bool isFinalBoss() const { return type == ConstLegion::BattleType::FINAL_BOSS; }
};

// One member of an enemy party.
struct MstLegionEnemyGroup {
  int id = 0, group_id = 0, unit_id = 0, position = 0;
  FIELDS(id, group_id, unit_id, position)
};
