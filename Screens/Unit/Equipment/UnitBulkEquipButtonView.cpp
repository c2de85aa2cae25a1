/*
 * Removes the click handlers of both buttons, so that a new owner's handlers do not join old ones.
 */
#include "Screens/Unit/Equipment/UnitBulkEquipButtonView.h"

using namespace Engine;

COMPONENT(UnitBulkEquipButtonView)
FIELDS_IN(UnitBulkEquipButtonView, Component, _equipButton, _equipButtonBadge, _releaseButton)

void UnitBulkEquipButtonView::Initialize() {
  _equipButton->onClick().Clear();
  _releaseButton->onClick().Clear();
}
