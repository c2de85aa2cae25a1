/*
 * Writes the visibility and glyph of a slot to the renderer at the same index, and one sorting
 * order to all renderers. Entries are used unchecked, so none may be empty.
 */
#include "Libraries/Orrel/Utils/SpriteFontController.h"

using namespace Engine;

COMPONENT(SpriteFontController)
FIELDS_IN(SpriteFontController, BaseSpriteFont, FontRenderers)

void SpriteFontController::SetSortingOrder(int order) {
  for (auto& slot : FontRenderers) slot->sortingOrder = order;
}
void SpriteFontController::ShowSlot(int slot, bool shown, const Picture& glyph) {
  FontRenderers[slot]->object()->SetActive(shown);
  FontRenderers[slot]->sprite = glyph;
}
