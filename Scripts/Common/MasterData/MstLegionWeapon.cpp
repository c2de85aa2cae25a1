#include "Scripts/Common/MasterData/MstLegionWeapon.h"

#include "Scripts/Common/MasterData/LegionTables.h"
#include "Scripts/Common/UserData/Status.h"

std::vector<int> MstLegionWeaponMaterial::GetNeedMaterialList() const {
  std::vector<int> needed;
  for (int id : {material_1, material_2, material_3, material_4})
    if (id > 0) needed.push_back(id);
  return needed;
}
Status MstLegionWeaponMaterial::GetStatus() const {
  Status status;
  status.hp = hp;
  status.atk = atk;
  status.def = def;
  status.agi = agi;
  status.critical_rate = critical_rate;
  status.hit_rate = hit_rate;
  status.avoidance_rate = avoidance_rate;
  status.physical_resistance = physical_resistance;
  status.magical_resistance = magical_resistance;
  status.critical_damage = critical_damage;
  status.sp_heal = sp_heal;
  status.drain = drain;
  status.critical_resist = critical_resist;
  status.insight = insight;
  status.tenacity = tenacity;
  status.heal = heal;
  status.base_hp_rate = hp_rate;
  status.base_atk_rate = atk_rate;
  status.base_def_rate = def_rate;
  return status;
}
int MstLegionWeaponCoreStatus::GetWeaponMaterialId(int slotId) const {
  return slotId >= 1 && slotId <= 6 ? GetWeaponMaterialIdList()[slotId - 1] : 0;
}
Engine::Map<int, const MstLegionWeaponMaterial*> MstLegionWeaponCoreStatus::GetWeaponMaterialDict() const {
  Engine::Map<int, const MstLegionWeaponMaterial*> materials;
  for (int slot = 1; slot <= 6; ++slot)
    if (auto* material = LegionTables::Inst().WeaponMaterials.Find(GetWeaponMaterialId(slot)))
      materials.Add(slot, material);
  return materials;
}
