/*
 * Lists the potential steps of a unit's job, one copied row for each, in the order StepsOf gives
 * them. Each row gets the same unit and compares its level with the row's own step.
 */
#include "Screens/UnitPotential/UnitPotentialDetailWindow.h"

#include "Screens/UnitPotential/UnitPotentialDetailParts.h"
#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(UnitPotentialDetailWindow)
FIELDS_IN(UnitPotentialDetailWindow, VantorWindow, _partsTemplate)

void UnitPotentialDetailWindow::Create(std::shared_ptr<UserUnit> userUnit) {
  // The pointer is dereferenced here, so it must not be null.
  ShowWindow<UnitPotentialDetailWindow>(*userUnit);
}
void UnitPotentialDetailWindow::Init(const UserUnit& userUnit) {
  for (auto& step : UnitPotentialUtil::StepsOf(int(userUnit.JobId())))
    CopyView(_partsTemplate)->Init(userUnit, step);
}
