// An accessory that an idol could put on: who wears it now, or how many free copies there are.
#pragma once
#include "Engine/Engine.h"

class EquipmentIcon;
class UnitListIcon;
struct UserUnitEquipment;

class EquipmentEquipExchangeListItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const UserUnitEquipment& accessory, int count);
  void SetButtonViewAndEvent(bool isShowEquipBtn, Engine::Action<> onClick);

 private:
  Engine::Ptr<EquipmentIcon> _equipmentIcon;
  Engine::Ptr<Engine::Label> _textName, _textTotalPower, _textCount;
  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Ptr<Engine::Button> _buttonEquip, _buttonExchange;
};
