/*
 * Shows the idol with her present and her new venue side by side and returns the player's answer.
 * Ask opens the window, waits until it is done and then reads the flag that the confirm button has
 * set.
 */
#include "Screens/Legion/LegionUnitPlacementConfirmWindow.h"

#include "Screens/Legion/LegionUnitPlacementCellInfoView.h"
#include "Scripts/Common/Icon/UnitListIcon.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionUnitPlacementConfirmWindow)
FIELDS_IN(LegionUnitPlacementConfirmWindow, VantorWindow, _selectUnitIcon, _beforeCellInfo, _afterCellInfo,
          _btnConfirm)

Showing<bool> LegionUnitPlacementConfirmWindow::Ask(const LegionCell* before, const LegionCell* after,
                                                    int64_t userUnitId) {
  // Both cells are dereferenced here, so neither may be null.
  const auto window = co_await ShowWindow<LegionUnitPlacementConfirmWindow>(*before, *after, userUnitId);
  // No window, or one closed in another way than by the button, counts as a no.
  co_return window && window->_isConfirmed;
}
void LegionUnitPlacementConfirmWindow::Init(const LegionCell& before, const LegionCell& after,
                                            int64_t userUnitId) {
  _selectUnitIcon->Set(userUnitId);
  _beforeCellInfo->Set(before);
  _afterCellInfo->Set(after);
  _btnConfirm->OnlyOnClick(this, [this] {
    // Set before closing, because Ask reads it once the window is done.
    _isConfirmed = true;
    Close();
  });
}
