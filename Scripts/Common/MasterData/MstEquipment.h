#pragma once
#include <string>

#include "Engine/Core/Fields.h"

// Master key "MstEquipment", stored as a map from equipment_id.
struct MstEquipment {
  int equipment_id = 0, equip_type = 0;
  int position_index = 0;  // position slot on the idol, 1 to 4
  int rank = 0;            // EquipmentConst::Rank
  std::string name;
  int image_id = 0;
  std::string description;
  FIELDS(equipment_id, equip_type, position_index, rank, name, image_id, description)
};

// Master key "MstEquipmentStatus".
struct MstEquipmentStatus {
  int equipment_id = 0;
  int level = 0;  // accessory level the row is listed at
  int hp = 0, atk = 0, def = 0, agi = 0, critical_rate = 0, hit_rate = 0, avoidance_rate = 0,
      physical_resistance = 0, magical_resistance = 0;
  FIELDS(equipment_id, level, hp, atk, def, agi, critical_rate, hit_rate, avoidance_rate, physical_resistance,
         magical_resistance)
};

// Master key "MstEquipmentExp".
struct MstEquipmentExp {
  int rank = 0;
  int level = 0;  // level the step starts from
  int exp = 0;    // experience needed to go from level to level + 1
  FIELDS(rank, level, exp)
};

// Master key "MstEquipmentExpMaterial".
struct MstEquipmentExpMaterial {
  int item_id = 0;
  int exp = 0;  // experience one such item gives when fed to an accessory
  FIELDS(item_id, exp)
};

// Master key "MstExpEquipmentRank".
struct MstExpEquipmentRank {
  int rank = 0, exp = 0;
  FIELDS(rank, exp)
};

// Sent as "CampBonusLot" in the master-data part of the camp-odds replies.
struct MstEquipmentCampBonusLot {
  int rank = 0;     // accessory rank the odds apply to
  int camp_id = 0;  // camp that can be drawn
  int ratio = 0;
  float rate = 0;  // chance shown in the odds window
  std::string name;
  FIELDS(rank, camp_id, ratio, rate, name)
};

// Master key "MstLegendaryEquipmentRankUp".
struct MstLegendaryEquipmentRankUp {
  int base_equipment_id = 0;     // master accessory before a legendary rank-up
  int convert_equipment_id = 0;  // master accessory after it
  FIELDS(base_equipment_id, convert_equipment_id)
};

// Master key "MstLegendaryEquipmentRankUpMaterial".
struct MstLegendaryEquipmentRankUpMaterial {
  int equip_type = 0;
  int base_rank = 0;  // rank before the rank-up
  int item_id = 0;    // material item one rank-up costs
  int amount = 0;
  FIELDS(equip_type, base_rank, item_id, amount)
};
