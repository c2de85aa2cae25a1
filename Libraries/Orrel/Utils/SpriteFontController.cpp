#include "Libraries/Orrel/Utils/SpriteFontController.h"

using namespace Engine;

COMPONENT(SpriteFontController)
COMPONENT(ExpandSpriteFontController)
COMPONENT(UiSpriteFontController)
FIELDS_IN(BaseSpriteFont, Component, FontTable, _textAlignment, _text, _activeFontIndex)
FIELDS_IN(SpriteFontController, BaseSpriteFont, FontRenderers)
FIELDS_IN(ExpandSpriteFontController, SpriteFontController, TemplateFontSprite, ExpandCount, ObjectWidth)
FIELDS_IN(UiSpriteFontController, BaseSpriteFont, FontRenderers, BaseObjects, IsSetNativeSizeOnApplyText,
          UseBaseObjects, PreferTextAlign)

Picture BaseSpriteFont::MapSpriteFont::GetSprite(std::string_view character) const {
  auto keys = Characters(FontKeys);
  size_t at = std::find(keys.begin(), keys.end(), character) - keys.begin();
  return at < keys.size() && at < FontSprites.size() ? FontSprites[at] : Picture();
}
void BaseSpriteFont::SetFontIndex(int index) {
  _activeFontIndex = index < 0 || index >= int(FontTable.size()) ? 0 : index;
  _isUpdate = true;
}
std::string BaseSpriteFont::FontName() const {
  return _activeFontIndex < int(FontTable.size()) ? FontTable[_activeFontIndex].Name : "";
}
void BaseSpriteFont::SetFontName(std::string_view name) {
  for (size_t i = 0; i < FontTable.size(); ++i)
    if (FontTable[i].Name == name) return SetFontIndex(int(i));
}
void BaseSpriteFont::OnUpdate() {
  if (!std::exchange(_isUpdate, false) || _activeFontIndex >= int(FontTable.size())) return;
  auto characters = Characters(_text);
  int slots = SlotCount(), length = int(characters.size()), over = std::max(0, length - slots);
  bool last = _textAlignment == Align::Last;
  // Of a text that is too long, the end at which it is aligned stays, unless the other one is preferred.
  bool keepEnd = Preferred() == PreferAlign::Default ? last : Preferred() == PreferAlign::Last;
  int first = (keepEnd ? over : 0) - (last ? std::max(0, slots - length) : 0);  // the character in slot 0
  for (int i = 0; i < slots; ++i) {
    int at = first + i;
    bool shown = at >= 0 && at < length;
    ShowSlot(i, shown, shown ? FontTable[_activeFontIndex].GetSprite(characters[at]) : Picture());
  }
}

void SpriteFontController::SetSortingOrder(int order) {
  for (auto& slot : FontRenderers) slot->sortingOrder = order;
}
void SpriteFontController::ShowSlot(int slot, bool shown, const Picture& glyph) {
  FontRenderers[slot]->object()->SetActive(shown);
  FontRenderers[slot]->sprite = glyph;
}
void UiSpriteFontController::ShowSlot(int slot, bool shown, const Picture& glyph) {
  auto& image = FontRenderers[slot];
  auto holder = UseBaseObjects && slot < int(BaseObjects.size()) ? BaseObjects[slot] : image->object();
  holder->SetActive(shown);
  image->sprite = glyph;
  if (image->enabled() != bool(glyph))
    image->SetEnabled(bool(glyph));  // without a picture it is a white panel
  if (glyph && IsSetNativeSizeOnApplyText) image->SetNativeSize();
}

void ExpandSpriteFontController::MakeSlots() {
  FontRenderers.clear();
  for (int i = 0; i < ExpandCount; ++i) {
    auto slot = i ? TemplateFontSprite->Clone(object()) : TemplateFontSprite;
    slot->position = {ObjectWidth * (float(i) - float(ExpandCount - 1) * 0.5f), 0, 0};
    FontRenderers.push_back(slot->Get<SpriteRenderer>());
  }
  _isUpdate = true;
}
void ExpandSpriteFontController::Resize(int count) {
  if (std::exchange(ExpandCount, count) == count) return;
  for (auto& slot : FontRenderers)
    if (slot && slot->object() != TemplateFontSprite) slot->object()->Destroy();
  MakeSlots();
}
