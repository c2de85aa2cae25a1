// A team in the windows that change the order of the teams. It keeps its number when it moves.
#pragma once
#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/PartyEdit/PartyPlate.h"

class PartyExchangeStock : public PartyPlate {
 public:
  void Set(int partyIndex, const std::vector<UnitParams::Record>& units);
};
