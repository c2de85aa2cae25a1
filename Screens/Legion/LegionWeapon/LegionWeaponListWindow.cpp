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
  _cachedList->Init(_iconTemplate->object(), _notExistIndicator);
  SetScrollView();
}
void LegionWeaponListWindow::SetScrollView() {
  _cachedList->Show(SortedBy(LegionWeaponMaterialListWindow::OwnedMaterials(),
                             Descending{[](auto& stock) { return stock.MstLegionWeaponMaterial()->level; }},
                             &UserLegionWeaponMaterial::weapon_material_id),
                    this, &LegionWeaponListWindow::SetContent);
}
void LegionWeaponListWindow::SetContent(LegionWeaponIcon& icon, const UserLegionWeaponMaterial& stock) {
  icon.Set(stock);
  icon.Btn()->OnlyOnClick(this, [this, stock] {
    if (auto* weapon = stock.MstLegionWeaponMaterial())
      ShowWindow<LegionWeaponDetailWindow, &LegionWeaponDetailWindow::InitToSell>(*weapon).Then(
          this, &LegionWeaponListWindow::SetScrollView);
  });
}
