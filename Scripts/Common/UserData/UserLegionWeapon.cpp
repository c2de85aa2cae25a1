/*
 * Reads a weapon core's numbered slot and skill fields by index, and sums the stats its materials
 * give. Slot numbers start at 1, and one outside the range gives false or 0 instead of reading
 * past the array.
 */
#include "Scripts/Common/UserData/UserLegionWeapon.h"

#include "Scripts/Common/MasterData/LegionTables.h"
#include "Scripts/Common/UserData/Status.h"

const ::MstLegionWeaponMaterial* UserLegionWeaponMaterial::MstLegionWeaponMaterial() const {
  return LegionTables::Inst().WeaponMaterials.Find(weapon_material_id);
}
bool UserLegionWeaponCore::IsSet(int slotId) const {
  const int set[] = {is_set_1, is_set_2, is_set_3, is_set_4, is_set_5, is_set_6};
  return slotId >= 1 && slotId <= 6 && set[slotId - 1] > 0;
}
bool UserLegionWeaponCore::CanSet(int slotId) const {
  const bool can[] = {can_set_slot_1, can_set_slot_2, can_set_slot_3,
                      can_set_slot_4, can_set_slot_5, can_set_slot_6};
  return slotId >= 1 && slotId <= 6 && can[slotId - 1];
}
bool UserLegionWeaponCore::CanSetAny() const {
  for (int slot = 1; slot <= 6; ++slot)
    if (CanSet(slot)) return true;
  return false;
}
Engine::Map<int, bool> UserLegionWeaponCore::GetWeaponSlotDict() const {
  Engine::Map<int, bool> slots;
  for (int slot = 1; slot <= 6; ++slot) slots.Add(slot, IsSet(slot));
  return slots;
}
int UserLegionWeaponCore::GetSkillUnlockLevel(int skillSlotId) const {
  const int levels[] = {skill_unlock_level_1, skill_unlock_level_2, skill_unlock_level_3};
  return skillSlotId >= 1 && skillSlotId <= 3 ? levels[skillSlotId - 1] : 0;
}
// Rows below the core's level count in full, while the row at its own level counts only the fitted
// slots. A level 3 core with slot 2 set gets all of rows 1 and 2, plus slot 2 of row 3.
Status UserLegionWeaponCore::GetStatus() const {
  Status sum;
  for (auto& row : LegionTables::Inst().WeaponCoreStatuses.All(&MstLegionWeaponCoreStatus::job_id, job_id))
    if (row.level <= level)
      for (auto& [slot, material] : row.GetWeaponMaterialDict())
        if (row.level < level || IsSet(slot)) sum += material->GetStatus();
  return sum;
}
// At or above the cap, the stats come from a bare copy at maxLevel, so a cap of 5 gives rows 1 to
// 4 in full and nothing fitted at 5.
Status UserLegionWeaponCore::GetFloorLevelStatus(int maxLevel) const {
  return level < maxLevel ? GetStatus() : CloneWeaponLinkData(maxLevel).GetStatus();
}
UserLegionWeaponCore UserLegionWeaponCore::CloneWeaponLinkData(int weaponLinkLevel) const {
  return {.user_id = user_id, .job_id = job_id, .level = weaponLinkLevel};
}
