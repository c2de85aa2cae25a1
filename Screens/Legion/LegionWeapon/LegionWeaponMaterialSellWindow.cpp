#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialSellWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialIcon.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialSellPanelView.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionWeaponMaterialSellWindow)
FIELDS_IN(LegionWeaponMaterialSellWindow, VantorWindow, _icon, _textName, _textAmount, _textSellCount,
          _sellPanelView, _currencyFluctuationView, _btnExecute)

Showing<int64_t> LegionWeaponMaterialSellWindow::Ask(MstLegionWeaponMaterial material) {
  auto window = co_await ShowWindow<LegionWeaponMaterialSellWindow>(material);
  co_return window ? window->_confirmedCount : 0;
}
void LegionWeaponMaterialSellWindow::Init(const MstLegionWeaponMaterial& material) {
  const int64_t owned = LegionAPI::Inst()->GetMaterialAmount(material.weapon_material_id);
  _icon->Set(material);
  _textName->text = material.name;
  _textAmount->text = VantorTextFormat::ToRoundedItemAmountText(owned);
  _sellPanelView->Init(std::min<int64_t>(owned, 1), owned, 1);
  _sellPanelView->CurrentCount.Watch(this, [this, owned, energy = LegionAPI::Inst()->GetEnergy(),
                                            price = material.sell_energy](int64_t count) {
    _textSellCount->text = Format("{0} / {1}", count, owned);
    _currencyFluctuationView->Output(energy, energy + count * price);
  });
  _btnExecute->OnlyOnClick(this, [this] {
    _confirmedCount = _sellPanelView->CurrentCount.value();
    Close();
  });
}
