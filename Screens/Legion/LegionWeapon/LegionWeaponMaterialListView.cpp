#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialListView.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialItemView.h"
#include "Scripts/Common/UI/CurrencyView.h"

using namespace Engine;

FIELDS_IN(LegionWeaponMaterialListView, Component, _energyCurrencyView, _materialItemViewList)

void LegionWeaponMaterialListView::Set(Job job) {
  auto store = LegionAPI::Inst();
  _energyCurrencyView->SetAmountText(store->GetEnergy());
  const auto core = store->GetCurrentWeaponCore(job);
  for (int slot = 1; slot <= std::ssize(_materialItemViewList); ++slot) {
    auto& view = _materialItemViewList[slot - 1];
    const auto need = core.status ? store->GetNeedMaterialList(core.status->GetWeaponMaterialId(slot))
                                  : LegionWeaponNeedMaterial();
    view->object()->SetActive(need.mstWeaponMaterial);
    if (!need.mstWeaponMaterial) continue;
    view->Init(core.user->IsSet(slot), need, {this, [=, this] { OnSetMaterial(job, slot); }},
               {this, [=, this] { OnCreateMaterial(job, slot); }});
    view->SetBadgeActive(core.user->CanSet(slot));
  }
}
