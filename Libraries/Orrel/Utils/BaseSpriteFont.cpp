#include "Libraries/Orrel/Utils/BaseSpriteFont.h"

#include "Engine/Data/Text.h"

using namespace Engine;

FIELDS_IN(BaseSpriteFont, Component, FontTable, _textAlignment, _text, _activeFontIndex)

Picture BaseSpriteFont::MapSpriteFont::GetSprite(std::string_view character) const {
  auto keys = Characters(FontKeys);
  size_t at = std::ranges::find(keys, character) - keys.begin();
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
