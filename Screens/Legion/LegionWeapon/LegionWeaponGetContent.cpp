/*
 * Shows one kind of venue with its count and an icon for each weapon material it gave. Each icon
 * opens the detail window, and each material shown is also noted in the store's staging list.
 */
#include "Screens/Legion/LegionWeapon/LegionWeaponGetContent.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponDetailWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponIcon.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(LegionWeaponGetContent)
FIELDS_IN(LegionWeaponGetContent, Component, _weaponIcon, _txtObjectName, _txtObjectCount)

void LegionWeaponGetContent::SetLegionWeaponData(std::string objName, int objCount,
                                                 const Map<int, int>& dicLegionWeapon) {
  auto store = LegionAPI::Inst();
  _txtObjectName->text = std::move(objName);
  _txtObjectCount->text = Format("×{0}", objCount);
  for (auto& [id, number] : dicLegionWeapon) {
    auto* weapon = store->MstLegionWeaponMaterialDict.Find(id);
    // Ids that the master data doesn't know get neither an icon nor an entry in the store.
    if (!weapon) continue;
    auto icon = CopyView(_weaponIcon);
    icon->SetViewIcon(*weapon);
    icon->SetAmountText(number);
    icon->Btn()->OnlyOnClick(this, [shown = *weapon] { ShowWindow<LegionWeaponDetailWindow>(shown); });
    // One entry for each kind, whatever its number: three pieces of one material add a single
    // entry.
    store->LegionGetWeaponStagingList.push_back(*weapon);
  }
}
