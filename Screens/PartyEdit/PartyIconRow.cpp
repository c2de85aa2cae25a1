#include "Screens/PartyEdit/PartyIconRow.h"

#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"

using namespace Engine;

FIELDS_IN(PartyIconRow, Component, _iconScale, _areIconsTouchable)

Ptr<UnitListIcon> PartyIconRow::Icon(int slotIndex) {
  if (_icons.empty()) {
    object()->GetOrAdd<CanvasGroup>()->blocksTouches = _areIconsTouchable;
    for (int i = 0; i < PARTY_UNIT_MAX_COUNT; ++i)
      _icons.push_back(UnitListIcon::Create(object(), _iconScale));
  }
  return _icons.at(size_t(slotIndex));
}
void PartyIconRow::SetParty(const UserPartyVantor& party) {
  for (int i = 0; i < PARTY_UNIT_MAX_COUNT; ++i) Icon(i)->Set(party.GetSlotParams(i + 1).UnitRefId);
}
void PartyIconRow::SetUnit(int slotIndex, int unitId, int rank, int level, bool isSupport, int skinId) {
  if (unitId < 1) return Icon(slotIndex)->SetBlank();
  Icon(slotIndex)->Set(unitId, rank, level, isSupport, skinId);
}
void PartyIconRow::Clear() {
  for (int i = 0; i < PARTY_UNIT_MAX_COUNT; ++i) Icon(i)->SetBlank();
}
