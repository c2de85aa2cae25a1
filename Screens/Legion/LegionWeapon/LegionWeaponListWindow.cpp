#include "Screens/Legion/LegionWeapon/LegionWeaponListWindow.h"

#include "Screens/Legion/LegionWeapon/LegionWeaponDetailWindow.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponIcon.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialListWindow.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionWeaponListWindow)
FIELDS_IN(LegionWeaponListWindow, VantorWindow, _cachedList, _iconTemplate, _notExistIndicator)

void LegionWeaponListWindow::Init() {
  _cachedList->Init(_iconTemplate->object());
  _cachedList->OnShowItem.Add(this, &LegionWeaponListWindow::SetContent);
  SetScrollView();
}
void LegionWeaponListWindow::SetScrollView() {
  _userWeaponList = SortedBy(LegionWeaponMaterialListWindow::OwnedMaterials(),
                             Descending{[](auto& stock) { return stock.MstLegionWeaponMaterial()->level; }},
                             &UserLegionWeaponMaterial::weapon_material_id);
  _cachedList->SetItemCount(int(_userWeaponList.size()));
  _notExistIndicator->SetActive(_userWeaponList.empty());
}
void LegionWeaponListWindow::SetContent(Ptr<Element> cell, int index) {
  auto icon = cell->Get<LegionWeaponIcon>();
  icon->Set(_userWeaponList[index]);
  icon->Btn()->OnlyOnClick(this, [this, stock = _userWeaponList[index]] {
    if (auto* weapon = stock.MstLegionWeaponMaterial())
      ShowWindow<LegionWeaponDetailWindow, &LegionWeaponDetailWindow::InitToSell>(*weapon).Then(
          this, &LegionWeaponListWindow::SetScrollView);
  });
}
