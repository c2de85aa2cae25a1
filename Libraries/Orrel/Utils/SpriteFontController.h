// Short texts, mostly numbers, with one picture for each character: a row of slots shows them, aligned to
// either end.
#pragma once
#include "Engine/Ui/Graphic.h"

class SpriteFontController : public Engine::Component {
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
  std::vector<Engine::Ptr<Engine::Image>> FontRenderers;  // from left to right
  std::vector<Engine::Ptr<Engine::SceneObject>>
      BaseObjects;  // holders that are shown and hidden instead of them
  bool IsSetNativeSizeOnApplyText = false, UseBaseObjects = false;
  PreferAlign PreferTextAlign =
      PreferAlign::Default;  // which end of a text stays that is too long for the slots

  const std::string& Text() const { return _text; }
  void SetText(std::string text) { _text = std::move(text), _isUpdate = true; }
  Align TextAlign() const { return _textAlignment; }
  void SetTextAlign(Align align) { _textAlignment = align, _isUpdate = true; }
  int FontIndex() const { return _activeFontIndex; }
  void SetFontIndex(int index);  // one that isn't there is the first
  std::string FontName() const;
  void SetFontName(std::string_view name);  // one that isn't there changes nothing

 protected:
  void OnEnable() override { _isUpdate = true; }
  void OnUpdate() override;
  bool _isUpdate = true;

 private:
  Align _textAlignment = Align::First;
  std::string _text;
  int _activeFontIndex = 0;
};

// Makes its own row of slots from a template, which is the first of them.
class ExpandSpriteFontController : public SpriteFontController {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Image> TemplateFontSprite;
  int ExpandCount = 5;
  float ObjectWidth = 50;
  void Resize(int count);

 protected:
  void OnCreate() override { MakeSlots(); }

 private:
  void MakeSlots();
};
