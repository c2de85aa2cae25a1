/*
 * Breaking shows the effect and hides the box in one call.
 */
#include "Screens/Dungeon/Gimmick/TP_BreakBox.h"

using namespace Engine;

COMPONENT(TP_BreakBox)

void TP_BreakBox::Break() {
  _rootBreakEffect->SetActive(true);
  _rootBoxObject->SetActive(false);
}
