#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"

struct Status;

// The costume of an idol.
struct MstExclusiveEquipment {
  int exclusive_equipment_id = 0, unit_id = 0;
  std::string name;
  int image_id = 0, skill_id = 0;
  FIELDS(exclusive_equipment_id, unit_id, name, image_id, skill_id)
  static constexpr auto KEY = &MstExclusiveEquipment::exclusive_equipment_id;
};

struct MstExclusiveEquipmentStatus {
  int exclusive_equipment_id = 0, level = 0;
  int hp_rate = 0;  // HP rate, in hundredths of a percent of the idol's base HP
  int atk_rate = 0, def_rate = 0, agi = 0, critical_rate = 0, hit_rate = 0, avoidance_rate = 0, drain = 0,
      physical_resistance = 0, magical_resistance = 0;
  FIELDS(exclusive_equipment_id, level, hp_rate, atk_rate, def_rate, agi, critical_rate, hit_rate,
         avoidance_rate, drain, physical_resistance, magical_resistance)

  static Status GetStatus(int unitId, int level);  // of the idol's costume
};

struct MstExclusiveEquipmentReinforceMaterial {
  int camp_id = 0;  // camp of the idol whose costume is raised
  int level = 0;    // costume level before the step
  int item_id = 0;  // material item of the step to the next level
  int64_t amount = 0;
  FIELDS(camp_id, level, item_id, amount)
};

struct MasterExclusiveEquipmentSkillUnlockModel {
  int exclusive_equipment_level = 0, skill_level = 0;
  FIELDS(exclusive_equipment_level, skill_level)
};
