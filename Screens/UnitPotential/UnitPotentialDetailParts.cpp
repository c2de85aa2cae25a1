/*
 * Fills one row of the list of potential levels from a unit and a step. The unit's level decides
 * its look: at level 3, steps 1 to 3 count as taken, step 4 is marked as next, and step 4 and
 * later ones are greyed out.
 */
#include "Screens/UnitPotential/UnitPotentialDetailParts.h"

#include "Screens/UnitPotential/UnitPotentialStand.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

COMPONENT(UnitPotentialDetailParts)
FIELDS_IN(UnitPotentialDetailParts, UnitPotentialDetailPartsOnlyText, _stand, _objNext, _objGrayout)

void UnitPotentialDetailParts::Init(const UserUnit& unit, const MstUnitPotential& step) {
  const bool isTaken = unit.potential_level() >= step.potential_level;
  SetUI(unit.unit_id, step);
  _stand->Init(unit.unit_id, step, isTaken);
  _objGrayout->SetActive(!isTaken);
  _objNext->SetActive(unit.potential_level() + 1 == step.potential_level);
}
