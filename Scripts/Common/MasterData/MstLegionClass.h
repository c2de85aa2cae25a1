#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"

// One tour class.
struct MstLegionClass {
  int class_id = 0;
  std::string name;
  int condition_id = 0;  // promotion condition of the class
  int weapon_level = 0;
  int occupancy_num = 0;    // number of venues that a player of the class may hold at once
  int slot_num = 0;         // number of idol slots of the class
  int can_weapon_link = 0;  // above 0 when the class opens weapon linking
  FIELDS(class_id, name, condition_id, weapon_level, occupancy_num, slot_num, can_weapon_link)
  static constexpr auto KEY = &MstLegionClass::class_id;

  bool CanWeaponLink() const { return can_weapon_link > 0; }
  bool IsNextClassStatusUp(const MstLegionClass* next) const {
    return next && (next->occupancy_num > occupancy_num || next->slot_num > slot_num ||
                    next->weapon_level > weapon_level);
  }
};

// The declared class-mission table.
struct MstLegionClassMission {
  int mission_id = 0;
  int class_id = 0;             // class whose promotion the mission serves
  int mission_type = 0;         // kind of counted action
  int input_type = 0;           // how the count is entered
  int64_t clear_condition = 0;  // count to reach
  int priority = 0;
  std::string detail;
  FIELDS(mission_id, class_id, mission_type, input_type, clear_condition, priority, detail)
};

// Reward of reaching a class.
struct MstLegionClassMissionGiftSet {
  int id = 0, class_id = 0, is_serious = 0;
  int gift_type = 0;  // reward kind (GiftData::GiftType)
  int gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(id, class_id, is_serious, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};

// The declared class-reward table.
struct MstLegionClassReward {
  int reward_id = 0, class_id = 0;
  int apply_type = 0;  // how the reward applies
  int item_id = 0;
  int64_t item_amount = 0;
  FIELDS(reward_id, class_id, apply_type, item_id, item_amount)
};
