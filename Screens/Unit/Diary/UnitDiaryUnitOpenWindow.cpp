/*
 * Shows the idol at EPIC_PLUS and level 1, and runs the stored callback on closing.
 */
#include "Screens/Unit/Diary/UnitDiaryUnitOpenWindow.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

COMPONENT(UnitDiaryUnitOpenWindow)
FIELDS_IN(UnitDiaryUnitOpenWindow, VantorWindow, _unitIcon)

void UnitDiaryUnitOpenWindow::Init(int unitId, Action<> onClick) {
  _onClick = std::move(onClick);
  _unitIcon->Set(unitId, int(AppConstData::Unit::Rank::EPIC_PLUS), 1);
}
void UnitDiaryUnitOpenWindow::Close() {
  // Empties _onClick before calling it, so the callback is not kept afterwards.
  std::exchange(_onClick, {})();
  VantorWindow::Close();
}
