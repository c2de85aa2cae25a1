// A saved party, or the present team, with the power that its idols have now.
#pragma once
#include "Screens/PartyEdit/PartyPlate.h"
#include "Screens/PartyEdit/Stock/PartyLoadWindow.h"

class PartyLoadStock : public PartyPlate {
 public:
  void Set(const UserPartyStockVantor& stock);
  void SetFromUserUnitIds(const PartyLoadWindow::CurrentPartyParams& party);
};
