/*
 * Shows what a unit's potential gives up to a level, as a total status and as one text row for
 * each step. Create opens the window only if CheckGrade accepts the grade. Init works from the
 * unit's master data and the level it is handed, not from a unit of the player's.
 */
#include "Screens/UnitPotential/UnitPotentialLevelBuffDescriptionWindow.h"

#include "Screens/UnitPotential/UnitPotentialDetailPartsOnlyText.h"
#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/Unit/StatusParamView.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(UnitPotentialLevelBuffDescriptionWindow)
FIELDS_IN(UnitPotentialLevelBuffDescriptionWindow, VantorWindow, _statusView, _partsTemplate, _buttonClose)

void UnitPotentialLevelBuffDescriptionWindow::Create(int grade, int unitId, int potentialLevel) {
  if (!UnitPotentialUtil::CheckGrade(grade)) return;
  ShowWindow<UnitPotentialLevelBuffDescriptionWindow>(unitId, potentialLevel);
}
void UnitPotentialLevelBuffDescriptionWindow::Init(int unitId, int potentialLevel) {
  // Set before the lookup, so that the button closes the window even when the unit id is not found
  // and the rest stays unfilled.
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  auto* unit = MasterData::Inst().MASTER_UNIT_LIST.Find(unitId);
  if (!unit) return;
  _statusView->SetStatusParamItems(MstUnitPotential::GetTotalStatus(unit->job, potentialLevel));
  for (auto& step : UnitPotentialUtil::StepsOf(unit->job))
    if (step.potential_level <= potentialLevel) CopyView(_partsTemplate)->SetUI(unitId, step);
}
