#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialDetailWindow.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialIcon.h"
#include "Screens/Legion/LegionWeapon/LegionWeaponMaterialSellWindow.h"
#include "Scripts/Common/UI/AwaitedClick.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(LegionWeaponMaterialDetailWindow)
FIELDS_IN(LegionWeaponMaterialDetailWindow, VantorWindow, _icon, _textName, _textSellEnergyAmount,
          _textOwnAmount, _statusView, _buttonSell)

void LegionWeaponMaterialDetailWindow::Init(const MstLegionWeaponMaterial& material, OnSell onSellMaterial) {
  _icon->Set(material);
  _textName->text = material.name;
  _textSellEnergyAmount->text = VantorTextFormat::ToRoundedItemAmountText(material.sell_energy);
  _textOwnAmount->text = VantorTextFormat::ToRoundedItemAmountText(
      LegionAPI::Inst()->GetMaterialAmount(material.weapon_material_id));
  _statusView->SetStatusParamItems(material.GetStatus());
  _buttonSell->interactable = bool(onSellMaterial);
  OnAwaitedClick(_buttonSell, this, [=, this] { return Sell(material, onSellMaterial); });
}
Task<> LegionWeaponMaterialDetailWindow::Sell(MstLegionWeaponMaterial material, OnSell onSellMaterial) {
  const int64_t count = co_await LegionWeaponMaterialSellWindow::Ask(material).With(token());
  if (count < 1) co_return;
  onSellMaterial(material.weapon_material_id, count);
  Close();
}
