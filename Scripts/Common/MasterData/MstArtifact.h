#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"

struct Status;

// A charm.
struct MstArtifact {
  int artifact_id = 0, category = 0;
  std::string name, description;
  int dungeon_id = 0;               // id of the memorial story in which the charm is obtained; 0 none
  std::string acquire_description;  // how to obtain it, shown to the player
  int max_slot_num = 0;             // most idols that may wear it at once
  int skill_id = 0;
  FIELDS(artifact_id, category, name, description, dungeon_id, acquire_description, max_slot_num, skill_id)
  static constexpr auto KEY = &MstArtifact::artifact_id;
};

struct MstArtifactStatus {
  int artifact_id = 0, level = 0;
  int hp_rate = 0;  // HP rate, in hundredths of a percent of the wearer's base HP
  int atk_rate = 0, def_rate = 0, critical_rate = 0, hit_rate = 0, avoidance_rate = 0, agi = 0, drain = 0,
      physical_resistance = 0, magical_resistance = 0, critical_damage = 0, critical_resist = 0, insight = 0,
      tenacity = 0, heal = 0, sp_heal = 0;
  FIELDS(artifact_id, level, hp_rate, atk_rate, def_rate, critical_rate, hit_rate, avoidance_rate, agi, drain,
         physical_resistance, magical_resistance, critical_damage, critical_resist, insight, tenacity, heal,
         sp_heal)

  static Status GetStatus(int artifact_id, int level);
};

// What the step from a level to the next costs.
struct MstArtifactReinforceMaterial {
  int artifact_id = 0;
  int level = 0;  // level before the step
  int material_item_id = 0;
  int64_t material_item_amount = 0;
  int64_t gold = 0;  // gold (item 2050001 GOLD)
  FIELDS(artifact_id, level, material_item_id, material_item_amount, gold)
};

// The level of a charm's skill. Charms for one job have rows of their own.
struct MstArtifactSkillUnlock {
  int level = 0, for_job = 0, skill_level = 0;
  FIELDS(level, for_job, skill_level)
};

// How many idols may wear a charm of a level.
struct MstArtifactSlotUnlock {
  int level = 0;
  int slot_num = 0;  // how many idols may wear a charm of that level
  FIELDS(level, slot_num)
  static constexpr auto KEY = &MstArtifactSlotUnlock::level;
};
