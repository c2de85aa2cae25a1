#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialListWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialIcon.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionWeaponMaterialListWindow)
FIELDS_IN(LegionWeaponMaterialListWindow, VantorWindow, _verticalList, _weaponMaterialIconTemplate,
          _objNoWeaponMaterial)

void LegionWeaponMaterialListWindow::Init(Action<> onSold) { _onSold = onSold; }
std::vector<UserLegionWeaponMaterial> LegionWeaponMaterialListWindow::OwnedMaterials() {
  auto owned = LegionAPI::Inst()->UserLegionWeaponMaterialDict.Values();
  std::erase_if(owned, [](auto& stock) { return stock.amount < 1 || !stock.MstLegionWeaponMaterial(); });
  SortBy(owned, Descending{[](auto& stock) { return stock.MstLegionWeaponMaterial()->level; }});
  return owned;
}

Task<> LegionWeaponMaterialListWindow::Prepare(Token) {
  _verticalList->Init(_weaponMaterialIconTemplate->object());
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> cell, int index) {
    auto& stock = _userWeaponMaterialList[index];
    if (auto* material = stock.MstLegionWeaponMaterial())
      cell->Get<LegionWeaponMaterialIconWithAmount>()->Set(
          *material, stock.amount, {this, [this, shown = *material] {
                                      ShowWindow<LegionWeaponMaterialDetailWindow>(
                                          shown, {this, &LegionWeaponMaterialListWindow::Sell});
                                    }});
  });
  UpdateView();
  co_return;
}
void LegionWeaponMaterialListWindow::UpdateView() {
  _userWeaponMaterialList = OwnedMaterials();
  _objNoWeaponMaterial->SetActive(_userWeaponMaterialList.empty());
  _verticalList->SetItemCount(int(_userWeaponMaterialList.size()));
}
Task<> LegionWeaponMaterialListWindow::Sell(int materialId, int64_t count) {
  ShowRewards({.added = co_await LegionAPI::Inst()->SellWeaponMaterial(materialId, count).With(token())});
  UpdateView();
  _onSold();
}
