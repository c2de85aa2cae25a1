#include "Libraries/Orrel/Utils/SpriteFontController.h"

using namespace Engine;

COMPONENT(SpriteFontController)
COMPONENT(ExpandSpriteFontController)
FIELDS_IN(SpriteFontController, Component, FontTable, FontRenderers, BaseObjects, IsSetNativeSizeOnApplyText,
          UseBaseObjects, PreferTextAlign, _textAlignment, _text, _activeFontIndex)
FIELDS_IN(ExpandSpriteFontController, SpriteFontController, TemplateFontSprite, ExpandCount, ObjectWidth)

Picture SpriteFontController::MapSpriteFont::GetSprite(std::string_view character) const {
  auto keys = Characters(FontKeys);
  size_t at = std::find(keys.begin(), keys.end(), character) - keys.begin();
  return at < keys.size() && at < FontSprites.size() ? FontSprites[at] : Picture();
}
void SpriteFontController::SetFontIndex(int index) {
  _activeFontIndex = index < 0 || index >= int(FontTable.size()) ? 0 : index;
  _isUpdate = true;
}
std::string SpriteFontController::FontName() const {
  return _activeFontIndex < int(FontTable.size()) ? FontTable[_activeFontIndex].Name : "";
}
void SpriteFontController::SetFontName(std::string_view name) {
  for (size_t i = 0; i < FontTable.size(); ++i)
    if (FontTable[i].Name == name) return SetFontIndex(int(i));
}
void SpriteFontController::OnUpdate() {
  if (!std::exchange(_isUpdate, false) || _activeFontIndex >= int(FontTable.size())) return;
  auto characters = Characters(_text);
  int slots = int(FontRenderers.size()), length = int(characters.size()), over = std::max(0, length - slots);
  bool last = _textAlignment == Align::Last;
  // Of a text that is too long, the end at which it is aligned stays, unless the other one is preferred.
  bool keepEnd = PreferTextAlign == PreferAlign::Default ? last : PreferTextAlign == PreferAlign::Last;
  int first = (keepEnd ? over : 0) - (last ? std::max(0, slots - length) : 0);  // the character in slot 0
  for (int i = 0; i < slots; ++i) {
    auto& image = FontRenderers[i];
    int at = first + i;
    bool shown = at >= 0 && at < length;
    auto holder = UseBaseObjects && i < int(BaseObjects.size()) ? BaseObjects[i] : image->object();
    holder->SetActive(shown);
    image->sprite = shown ? FontTable[_activeFontIndex].GetSprite(characters[at]) : Picture();
    image->enabled() == bool(image->sprite) ? void() : image->SetEnabled(bool(image->sprite));
    if (image->sprite && IsSetNativeSizeOnApplyText) image->SetNativeSize();
  }
}

void ExpandSpriteFontController::MakeSlots() {
  FontRenderers.clear();
  for (int i = 0; i < ExpandCount; ++i) {
    auto slot = i ? TemplateFontSprite->object()->Clone(object())->Get<Image>() : TemplateFontSprite;
    slot->element()->position = {ObjectWidth * (float(i) - float(ExpandCount - 1) * 0.5f), 0};
    FontRenderers.push_back(slot);
  }
  _isUpdate = true;
}
void ExpandSpriteFontController::Resize(int count) {
  if (std::exchange(ExpandCount, count) == count) return;
  for (auto& slot : FontRenderers)
    if (slot && slot != TemplateFontSprite) slot->object()->Destroy();
  MakeSlots();
}
