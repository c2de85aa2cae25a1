// What crafting one weapon material takes, by the stock and the energy of the moment.
#pragma once
#include "Scripts/Common/MasterData/MstLegionWeapon.h"

struct LegionWeaponNeedMaterial {
  const MstLegionWeaponMaterial* mstWeaponMaterial = nullptr;
  int64_t useEnergy = 0;                      // for it and for every ingredient that is not in stock
  Engine::Map<int, int64_t> useMaterialDict;  // taken from stock, by material
  bool canCreate = false;
};
