/*
 * Decides whether the costume window may open for an idol and shows a message otherwise; both
 * overloads reduce their input to one yes or no for OpenIf.
 */
#include "Screens/Equipment/ExclusiveEquipmentDetailWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/MessageWindow.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace AppConstData::Unit;

static void OpenIf(bool hasCostume) {
  if (hasCostume)
    Common::Inst()->WindowManager->Open<VantorWindow>(LayerName::MAIN,
                                                      WindowName::EXCLUSIVE_EQUIPMENT_DETAIL);
  else
    MessageWindow::Create("衣装", "このアイドルは衣装を装備できません");
}
// Any one of the three conditions is enough; unit must not be null.
void ExclusiveEquipmentDetailWindow::Create(std::shared_ptr<UserUnit> unit, std::function<void()>, bool) {
  OpenIf(unit->ReferenceRank() >= int(Rank::LEGEND) || unit->is_exclusive_equip ||
         Grade(unit->Grade()) == Grade::Grade3);
}
void ExclusiveEquipmentDetailWindow::Create(int grade, int, int) { OpenIf(Grade(grade) == Grade::Grade3); }
