/*
 * Writes a step's level number and its description into two labels; the unit id is needed because
 * the description is asked for by unit and step.
 */
#include "Screens/UnitPotential/UnitPotentialDetailPartsOnlyText.h"

#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"

using namespace Engine;

COMPONENT(UnitPotentialDetailPartsOnlyText)
FIELDS_IN(UnitPotentialDetailPartsOnlyText, Component, _textLevel, _textDetail)

void UnitPotentialDetailPartsOnlyText::SetUI(int unitId, const MstUnitPotential& step) {
  _textLevel->text = std::to_string(step.potential_level);
  _textDetail->text = UnitPotentialUtil::GetDescription(unitId, step);
}
