#include "Screens/PartyRegister/PartyStock.h"

#include "Screens/PartyEdit/PartyIconRow.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(PartyStock)
FIELDS_IN(PartyStock, Component, _btnEdit, _btnChangePartyName, _btnDelete, _textPartyName, _textTotalPower,
          _rootTotalPower, _editCharaIcons)

void PartyStock::Set(const UserPartyStockVantor* stock, bool isActivate) {
  const int64_t power = stock ? stock->Settings().total_power : 0;
  _textPartyName->text = stock ? stock->party_name : "未編成";
  _rootTotalPower->SetActive(power > 0);
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(power);
  _btnEdit->object()->SetActive(stock || isActivate);
  _btnChangePartyName->object()->SetActive(stock != nullptr);
  _btnDelete->object()->SetActive(stock != nullptr);
  if (stock)
    _editCharaIcons->SetParty(*stock);
  else
    _editCharaIcons->Clear();
}
