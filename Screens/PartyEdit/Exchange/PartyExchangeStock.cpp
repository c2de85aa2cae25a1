/*
 * Shows a team's number, summed power and unit icons.
 */
#include "Screens/PartyEdit/Exchange/PartyExchangeStock.h"

#include "Screens/PartyEdit/PartyIconRow.h"

COMPONENT(PartyExchangeStock)

void PartyExchangeStock::Set(int partyIndex, const std::vector<UnitParams::Record>& units) {
  int64_t power = 0;
  for (auto& unit : units) power += unit.TotalPower;
  // Index 0 becomes id 1, which leaves 0 free to mean no plate.
  Show(partyIndex + 1, Engine::Format("ユニット{0}", partyIndex + 1), power);
  _icons->SetUnits(units);
}
