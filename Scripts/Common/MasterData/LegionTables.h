// What the territory tour's replies bring of its master data. Its requests keep it up to date.
#pragma once
#include "Scripts/Common/MasterData/MstLegionClass.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"
#include "Scripts/Common/MasterData/MstLegionWeapon.h"
#include "Scripts/Common/MasterData/Table.h"

struct LegionTables {
  Table<MstLegionClass> Classes;
  Table<MstLegionObject> Objects;
  Table<MstLegionWeaponMaterial> WeaponMaterials;
  Table<MstLegionWeaponCoreStatus> WeaponCoreStatuses;

  static LegionTables& Inst() {
    static LegionTables tables;
    return tables;
  }
};
