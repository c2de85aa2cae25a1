#include "Scripts/Common/MasterData/MstLegionWeapon.h"

#include "Scripts/Common/MasterData/LegionTables.h"
#include "Scripts/Common/MasterData/StatsOfRow.h"
#include "Scripts/Common/UserData/Status.h"

std::vector<int> MstLegionWeaponMaterial::GetNeedMaterialList() const {
  std::vector<int> needed;
  for (int id : {material_1, material_2, material_3, material_4})
    if (id > 0) needed.push_back(id);
  return needed;
}
Status MstLegionWeaponMaterial::GetStatus() const { return StatsWithBaseRates(*this); }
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
