#include "Screens/PartyEdit/PartyPlate.h"

#include "Screens/PartyEdit/PartyIconRow.h"
#include "Scripts/Common/UI/ConstUIColor.h"
#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

FIELDS_IN(PartyPlate, Component, _button, _imageBg, _textPartyName, _textTotalPower, _icons)

void PartyPlate::Show(int partyId, std::string name, int64_t totalPower) {
  _partyId = partyId;
  _textPartyName->text = std::move(name);
  _textTotalPower->text = VantorTextFormat::ToRoundedStatusText(totalPower);
  UpdateView(false);
}
void PartyPlate::UpdateView(bool isSelected) {
  _imageBg->color = isSelected ? ConstUIColor::SQUARE_BUTTON_SELECTED : Color();
}
