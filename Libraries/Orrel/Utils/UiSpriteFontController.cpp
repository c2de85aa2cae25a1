#include "Libraries/Orrel/Utils/UiSpriteFontController.h"

using namespace Engine;

COMPONENT(UiSpriteFontController)
FIELDS_IN(UiSpriteFontController, BaseSpriteFont, FontRenderers, BaseObjects, IsSetNativeSizeOnApplyText,
          UseBaseObjects, PreferTextAlign)

void UiSpriteFontController::ShowSlot(int slot, bool shown, const Picture& glyph) {
  auto& image = FontRenderers[slot];
  auto holder = UseBaseObjects && slot < int(BaseObjects.size()) ? BaseObjects[slot] : image->object();
  holder->SetActive(shown);
  image->sprite = glyph;
  if (image->enabled() != bool(glyph))
    image->SetEnabled(bool(glyph));  // without a picture it is a white panel
  if (glyph && IsSetNativeSizeOnApplyText) image->SetNativeSize();
}
