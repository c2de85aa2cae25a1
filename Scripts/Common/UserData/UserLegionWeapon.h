#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Engine/Data/Map.h"
#include "Scripts/Common/AppConstData.h"

struct MstLegionWeaponMaterial;
struct Status;

// The player's stock of one material.
struct UserLegionWeaponMaterial {
  int64_t user_id = 0;
  int weapon_material_id = 0;
  int64_t amount = 0;
  FIELDS(user_id, weapon_material_id, amount)
  static constexpr auto KEY = &UserLegionWeaponMaterial::weapon_material_id;

  const ::MstLegionWeaponMaterial* MstLegionWeaponMaterial() const;
};

// The player's core of one job.
struct UserLegionWeaponCore {
  int64_t user_id = 0;
  AppConstData::Unit::Job job_id{};
  int level = 0;
  int is_set_1 = 0, is_set_2 = 0, is_set_3 = 0, is_set_4 = 0, is_set_5 = 0,
      is_set_6 = 0;  // above 0 when the slot of that number holds its material at the current level
  int skill_unlock_level_1 = 0, skill_unlock_level_2 = 0,
      skill_unlock_level_3 = 0;  // core level from which the core skill of that number is unlocked
  bool can_set_slot_1 = false, can_set_slot_2 = false, can_set_slot_3 = false, can_set_slot_4 = false,
       can_set_slot_5 = false,
       can_set_slot_6 = false;  // the slot of that number can be fitted now (the server decides)
  bool can_level_up = false;    // the core can be raised now (the server decides)
  FIELDS(user_id, job_id, level, is_set_1, is_set_2, is_set_3, is_set_4, is_set_5, is_set_6,
         skill_unlock_level_1, skill_unlock_level_2, skill_unlock_level_3, can_set_slot_1, can_set_slot_2,
         can_set_slot_3, can_set_slot_4, can_set_slot_5, can_set_slot_6, can_level_up)
  static constexpr auto KEY = &UserLegionWeaponCore::job_id;

  static constexpr int GetMaxSlotCount() { return 6; }
  bool IsSet(int slotId) const;
  bool CanSet(int slotId) const;
  bool CanSetAny() const;
  int SetCount() const { return is_set_1 + is_set_2 + is_set_3 + is_set_4 + is_set_5 + is_set_6; }
  Engine::Map<int, bool> GetWeaponSlotDict() const;
  int GetSkillUnlockLevel(int skillSlotId) const;
  bool isSkillUnlocked(int skillSlotId) const { return level >= GetSkillUnlockLevel(skillSlotId); }
  int GetSkillLevel(int skillSlotId) const { return isSkillUnlocked(skillSlotId); }
  Status GetStatus() const;                        // all of the levels below, and what is set at its own
  Status GetFloorLevelStatus(int maxLevel) const;  // of a core held to a level
  // A core of the same job at that level, with nothing fitted: all that the levels below it give.
  UserLegionWeaponCore CloneWeaponLinkData(int weaponLinkLevel) const;
};
