#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialListWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/OpenWindowAsync.h"

using namespace Engine;

COMPONENT(LegionWeaponMaterialListWindow)
FIELDS_IN(LegionWeaponMaterialListWindow, VantorWindow, _verticalList, _weaponMaterialIconTemplate,
          _objNoWeaponMaterial)

Task<Ptr<LegionWeaponMaterialListWindow>> LegionWeaponMaterialListWindow::CreateAsync(OnSell onSellMaterial,
                                                                                      Token token) {
  return OpenWindowAsync<LegionWeaponMaterialListWindow>(
      WindowName::LEGION_WEAPON_MATERIAL_LIST_WINDOW,
      [onSellMaterial](auto window) { window->Init(onSellMaterial); }, token);
}
std::vector<UserLegionWeaponMaterial> LegionWeaponMaterialListWindow::OwnedMaterials() {
  auto owned = LegionAPI::Inst()->UserLegionWeaponMaterialDict.Values();
  std::erase_if(owned, [](auto& stock) { return stock.amount < 1 || !stock.MstLegionWeaponMaterial(); });
  SortBy(owned, Descending{[](auto& stock) { return stock.MstLegionWeaponMaterial()->level; }});
  return owned;
}

void LegionWeaponMaterialListWindow::Init(OnSell onSellMaterial) {
  _verticalList->Init(_weaponMaterialIconTemplate->object());
  _verticalList->OnShowItem.Add(this, [this, onSellMaterial](Ptr<Element> cell, int index) {
    auto& stock = _userWeaponMaterialList[index];
    if (auto* material = stock.MstLegionWeaponMaterial())
      cell->Get<LegionWeaponMaterialIconWithAmount>()->Set(
          *material, stock.amount, {this, [shown = *material, onSellMaterial] {
                                      LegionWeaponMaterialDetailWindow::Create(shown, onSellMaterial);
                                    }});
  });
  UpdateView();
}
void LegionWeaponMaterialListWindow::UpdateView() {
  _userWeaponMaterialList = OwnedMaterials();
  _objNoWeaponMaterial->SetActive(_userWeaponMaterialList.empty());
  _verticalList->SetItemCount(int(_userWeaponMaterialList.size()));
}
