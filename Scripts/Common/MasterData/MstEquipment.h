#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/UserData/Status.h"

// An accessory.
struct MstEquipment {
  int equipment_id = 0, equip_type = 0;
  int position_index = 0;  // position slot on the idol, 1 to 4
  int rank = 0;            // EquipmentConst::Rank
  std::string name;
  int image_id = 0;
  std::string description;
  FIELDS(equipment_id, equip_type, position_index, rank, name, image_id, description)
  static constexpr auto KEY = &MstEquipment::equipment_id;

  static Status GetStatus(int equipmentId, int level);
  Status GetStatus(int level) const { return GetStatus(equipment_id, level); }
};

// What an accessory gives at a level; levels between two rows lie between their values.
struct MstEquipmentStatus {
  int equipment_id = 0;
  int level = 0;  // accessory level the row is listed at
  int hp = 0, atk = 0, def = 0, agi = 0, critical_rate = 0, hit_rate = 0, avoidance_rate = 0,
      physical_resistance = 0, magical_resistance = 0;
  FIELDS(equipment_id, level, hp, atk, def, agi, critical_rate, hit_rate, avoidance_rate, physical_resistance,
         magical_resistance)

  ::Status Status() const;
  static int BindStatusValueFromId(const MstEquipmentStatus& row, int statusId);
  std::vector<int> GetStatusIdList(bool contains0) const;
};

// What the step from a level to the next takes.
struct MstEquipmentExp {
  int rank = 0;
  int level = 0;    // level the step starts from
  int64_t exp = 0;  // experience needed to go from level to level + 1
  FIELDS(rank, level, exp)

  static int64_t GetCumulateNeedExpToReachSpecificLevel(int equipmentRank, int level);
  static int GetMaxLevel(int equipmentRank);
};

// An item that raises accessories.
struct MstEquipmentExpMaterial {
  int item_id = 0;
  int64_t exp = 0;  // experience one such item gives when fed to an accessory
  FIELDS(item_id, exp)
  static constexpr auto KEY = &MstEquipmentExpMaterial::item_id;
};

// What an accessory of a rank is worth as material.
struct MstExpEquipmentRank {
  int rank = 0;
  int64_t exp = 0;
  FIELDS(rank, exp)
  static constexpr auto KEY = &MstExpEquipmentRank::rank;
};

// The odds of the camp draw.
struct MstEquipmentCampBonusLot {
  int rank = 0;     // accessory rank the odds apply to
  int camp_id = 0;  // camp that can be drawn
  int ratio = 0;
  float rate = 0;  // chance shown in the odds window
  std::string name;
  FIELDS(rank, camp_id, ratio, rate, name)
};

// What an accessory becomes.
struct MstLegendaryEquipmentRankUp {
  int base_equipment_id = 0;     // master accessory before a legendary rank-up
  int convert_equipment_id = 0;  // master accessory after it
  FIELDS(base_equipment_id, convert_equipment_id)
  static constexpr auto KEY = &MstLegendaryEquipmentRankUp::base_equipment_id;
};

// What that costs.
struct MstLegendaryEquipmentRankUpMaterial {
  int equip_type = 0;
  int base_rank = 0;  // rank before the rank-up
  int item_id = 0;    // material item one rank-up costs
  int64_t amount = 0;
  FIELDS(equip_type, base_rank, item_id, amount)
};
