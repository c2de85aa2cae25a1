/*
 * One row of the accessory choice. Init fills in the accessory, its count and its wearer, and
 * SetButtonViewAndEvent decides between equipping and exchanging; the caller has to call both, as
 * neither sets what the other does.
 */
#include "Screens/Equipment/EquipmentEquipExchangeListItem.h"

#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(EquipmentEquipExchangeListItem)
FIELDS_IN(EquipmentEquipExchangeListItem, Component, _equipmentIcon, _textName, _textTotalPower, _textCount,
          _unitIcon, _buttonEquip, _buttonExchange)

void EquipmentEquipExchangeListItem::Init(const UserUnitEquipment& accessory, int count) {
  _equipmentIcon->Set(accessory.user_equipment_id);
  // The name is read without a check, so the accessory must have master data.
  _textName->text = accessory.MstEquipment()->name;
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(accessory.TotalPower());
  _textCount->text = std::to_string(count);
  _unitIcon->object()->SetActive(accessory.equip_user_unit_id != 0);
  // Zero means that nobody wears it; the icon is then hidden and not set.
  if (accessory.equip_user_unit_id != 0) _unitIcon->Set(accessory.equip_user_unit_id);
}

void EquipmentEquipExchangeListItem::SetButtonViewAndEvent(bool isShowEquipBtn, Action<> onClick) {
  // Just one of the two buttons is visible, and that one receives the action.
  _buttonEquip->object()->SetActive(isShowEquipBtn);
  _buttonExchange->object()->SetActive(!isShowEquipBtn);
  (isShowEquipBtn ? _buttonEquip : _buttonExchange)->OnlyOnClick(this, onClick);
}
