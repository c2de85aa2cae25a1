// Short texts, mostly numbers, with one picture for each character: a row of slots shows them, aligned to
// either end.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Draw/Picture.h"

class BaseSpriteFont : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(Align, First, Last)
  ENUM_IN_CLASS(PreferAlign, Default = -1, First, Last)
  struct MapSpriteFont {
    std::string Name, FontKeys;
    std::vector<Engine::Picture> FontSprites;  // by the place of the character in `FontKeys`
    Engine::Picture GetSprite(std::string_view character) const;
    FIELDS(Name, FontKeys, FontSprites)
  };
  std::vector<MapSpriteFont> FontTable;

  const std::string& Text() const { return _text; }
  void SetText(std::string text) {
    _text = std::move(text);
    _isUpdate = true;
  }
  Align TextAlign() const { return _textAlignment; }
  void SetTextAlign(Align align) {
    _textAlignment = align;
    _isUpdate = true;
  }
  int FontIndex() const { return _activeFontIndex; }
  void SetFontIndex(int index);  // one that isn't there is the first
  std::string FontName() const;
  void SetFontName(std::string_view name);  // one that isn't there changes nothing

 protected:
  void OnEnable() override { _isUpdate = true; }
  void OnUpdate() override;
  virtual int SlotCount() const = 0;
  virtual void ShowSlot(int slot, bool shown, const Engine::Picture& glyph) = 0;
  virtual PreferAlign Preferred() const { return PreferAlign::Default; }
  bool _isUpdate = true;

 private:
  Align _textAlignment = Align::First;
  std::string _text;
  int _activeFontIndex = 0;
};
