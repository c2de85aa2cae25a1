/*
 * Keeps a list of unit ids with a current position and hands the id before or after it to the
 * caller's action on a click. Construct must run first, since it sets both the list and the
 * action.
 */
#include "Screens/Unit/Detail/SwitchUnitControlViewByUnitId.h"

using namespace Engine;

COMPONENT(SwitchUnitControlViewByUnitId)
FIELDS_IN(SwitchUnitControlViewByUnitId, Component, _prevUnitButton, _nextUnitButton)

void SwitchUnitControlViewByUnitId::Construct(std::vector<int> unitIds, int unitId, Action<int> showUnit) {
  // Searches from the back, so a repeated id gives its last place. In {5, 7, 9}, 7 is found one
  // step from the end: 3 - 1 - 1 = 1. An absent id gives -1. This must come before the list is
  // moved away.
  const int last = int(unitIds.rend() - std::find(unitIds.rbegin(), unitIds.rend(), unitId)) - 1;
  _unitIds = {std::move(unitIds), last};
  _showUnitAction = std::move(showUnit);
  _prevUnitButton->OnlyOnClick(this, &SwitchUnitControlViewByUnitId::SlidePrev);
  _nextUnitButton->OnlyOnClick(this, &SwitchUnitControlViewByUnitId::SlideNext);
}
void SwitchUnitControlViewByUnitId::SlidePrev() {
  if (!_unitIds.empty()) _showUnitAction(_unitIds.Previous());
}
void SwitchUnitControlViewByUnitId::SlideNext() {
  if (!_unitIds.empty()) _showUnitAction(_unitIds.Next());
}
