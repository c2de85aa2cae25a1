/*
 * Builds the row of renderers from the template and its clones, and builds it anew when the count
 * changes.
 */
#include "Libraries/Orrel/Utils/ExpandSpriteFontController.h"

using namespace Engine;

COMPONENT(ExpandSpriteFontController)
FIELDS_IN(ExpandSpriteFontController, SpriteFontController, TemplateFontSprite, ExpandCount, ObjectWidth)

void ExpandSpriteFontController::MakeSlots() {
  FontRenderers.clear();
  for (int i = 0; i < ExpandCount; ++i) {
    auto slot = i ? TemplateFontSprite->Clone(object()) : TemplateFontSprite;
    // Centred on the object: five slots of 0.5 lie at -1, -0.5, 0, 0.5 and 1.
    slot->position = {ObjectWidth * (float(i) - float(ExpandCount - 1) * 0.5f), 0, 0};
    FontRenderers.push_back(slot->Get<SpriteRenderer>());
  }
  _isUpdate = true;
}
void ExpandSpriteFontController::Resize(int count) {
  if (std::exchange(ExpandCount, count) == count) return;
  // MakeSlots only empties the list, so the clones must go first. The template stays, as the new
  // ones are cloned from it.
  for (auto& slot : FontRenderers)
    if (slot && slot->object() != TemplateFontSprite) slot->object()->Destroy();
  MakeSlots();
}
