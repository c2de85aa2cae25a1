#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// Master key "MstArtifact".
struct MstArtifact {
  int artifact_id = 0, category = 0;
  std::string name, description;
  int dungeon_id = 0;               // id of the memorial story in which the charm is obtained; 0 none
  std::string acquire_description;  // how to obtain it, shown to the player
  int max_slot_num = 0;             // most idols that may wear it at once
  int skill_id = 0;
  FIELDS(artifact_id, category, name, description, dungeon_id, acquire_description, max_slot_num, skill_id)
};

// Master key "MstArtifactStatus".
struct MstArtifactStatus {
  int artifact_id = 0, level = 0;
  int hp_rate = 0;  // HP rate, in hundredths of a percent of the wearer's base HP
  int atk_rate = 0, def_rate = 0, critical_rate = 0, hit_rate = 0, avoidance_rate = 0, agi = 0, drain = 0,
      physical_resistance = 0, magical_resistance = 0, critical_damage = 0, critical_resist = 0, insight = 0,
      tenacity = 0, heal = 0, sp_heal = 0;
  FIELDS(artifact_id, level, hp_rate, atk_rate, def_rate, critical_rate, hit_rate, avoidance_rate, agi, drain,
         physical_resistance, magical_resistance, critical_damage, critical_resist, insight, tenacity, heal,
         sp_heal)
};

// Master key "MstArtifactReinforceMaterial".
struct MstArtifactReinforceMaterial {
  int artifact_id = 0;
  int level = 0;  // level before the step
  int material_item_id = 0, material_item_amount = 0;
  int gold = 0;  // gold (item 2050001 GOLD)
  FIELDS(artifact_id, level, material_item_id, material_item_amount, gold)
};

// Master key "ArtifactSkillUnlock".
struct MstArtifactSkillUnlock {
  int level = 0, for_job = 0, skill_level = 0;
  FIELDS(level, for_job, skill_level)
};

// Master key "ArtifactSlotUnlock".
struct MstArtifactSlotUnlock {
  int level = 0;
  int slot_num = 0;  // how many idols may wear a charm of that level
  FIELDS(level, slot_num)
};
