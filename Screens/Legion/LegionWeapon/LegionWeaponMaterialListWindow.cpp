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
  _verticalList->Init(_weaponMaterialIconTemplate->object(), _objNoWeaponMaterial);
  UpdateView();
  co_return;
}
void LegionWeaponMaterialListWindow::UpdateView() {
  _verticalList->Show<LegionWeaponMaterialIconWithAmount>(OwnedMaterials(), [this](auto& icon, auto& stock) {
    auto open = [this, shown = *stock.MstLegionWeaponMaterial()] {
      ShowWindow<LegionWeaponMaterialDetailWindow>(shown, {this, &LegionWeaponMaterialListWindow::Sell});
    };
    icon.Set(*stock.MstLegionWeaponMaterial(), stock.amount, {this, open});
  });
}
Task<> LegionWeaponMaterialListWindow::Sell(int materialId, int64_t count) {
  ShowRewards({.added = co_await LegionAPI::Inst()->SellWeaponMaterial(materialId, count).With(token())});
  UpdateView();
  _onSold();
}
