#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialCreateWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialIcon.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;
using Ingredient = LegionWeaponMaterialCreateWindow::Ingredient;

FIELDS_IN(LegionWeaponNeedMaterialIcon, Component, _imageIcon, _rootCreateFromEnergy)
COMPONENT(LegionWeaponMaterialCreateWindow)
FIELDS_IN(LegionWeaponMaterialCreateWindow, VantorWindow, _createMaterialIcon, _textName,
          _materialItemViewTemplate, _textEmptyNeedMaterial, _currencyFluctuationView, _buttonYes)

void LegionWeaponNeedMaterialIcon::Set(const MstLegionWeaponMaterial& material, bool isCreateFromEnergy) {
  _imageIcon->SetWithDetail(material);
  _rootCreateFromEnergy->SetActive(isCreateFromEnergy);
}

std::vector<Ingredient> LegionWeaponMaterialCreateWindow::IngredientsOf(
    const LegionWeaponNeedMaterial& need) {
  std::vector<Ingredient> ingredients;
  for (auto& [id, units] : GroupBy(need.mstWeaponMaterial->GetNeedMaterialList(), std::identity()))
    for (int i = 0; i < std::ssize(units); ++i)
      ingredients.push_back({id, i >= need.useMaterialDict.Get(id)});
  return ingredients;
}
Showing<bool> LegionWeaponMaterialCreateWindow::Ask(LegionWeaponNeedMaterial need) {
  if (!need.mstWeaponMaterial) co_return false;
  auto window = co_await ShowWindow<LegionWeaponMaterialCreateWindow>(need);
  co_return window && window->_isConfirmed;
}
void LegionWeaponMaterialCreateWindow::Init(const LegionWeaponNeedMaterial& need) {
  auto store = LegionAPI::Inst();
  _createMaterialIcon->SetWithDetail(*need.mstWeaponMaterial);
  _textName->text = need.mstWeaponMaterial->name;
  _currencyFluctuationView->Output(store->GetEnergy(), store->GetEnergy() - need.useEnergy);
  const auto ingredients = IngredientsOf(need);
  _textEmptyNeedMaterial->SetActive(ingredients.empty());
  for (auto [id, isCrafted] : ingredients)
    if (auto* material = store->MstLegionWeaponMaterialDict.Find(id))
      CopyView(_materialItemViewTemplate)->Set(*material, isCrafted);
  _buttonYes->OnlyOnClick(this, [this] {
    _isConfirmed = true;
    Close();
  });
}
