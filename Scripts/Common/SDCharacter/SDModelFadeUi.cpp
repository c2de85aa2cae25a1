/*
 * Scales the child named CustomRenderRect, and does nothing when there is none.
 */
#include "Scripts/Common/SDCharacter/SDModelFadeUi.h"

using namespace Engine;

COMPONENT(SDModelFadeUi)

void SDModelFadeUi::SetCustomRenderRectScale(float x, float y, float z) {
  if (auto rect = object()->Find("CustomRenderRect")) rect->scale = {x, y, z};
}
