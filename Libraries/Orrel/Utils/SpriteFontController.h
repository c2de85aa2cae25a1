// Short texts, mostly numbers, with one picture for each character: a row of slots shows them, aligned to
// either end.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Engine/Ui/Graphic.h"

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
  virtual int SlotCount() const = 0;
  virtual void ShowSlot(int slot, bool shown, const Engine::Picture& glyph) = 0;
  virtual PreferAlign Preferred() const { return PreferAlign::Default; }
  bool _isUpdate = true;

 private:
  Align _textAlignment = Align::First;
  std::string _text;
  int _activeFontIndex = 0;
};

class SpriteFontController : public BaseSpriteFont {  // its slots are sprites of the scene
 public:
  HAS_FIELDS
  std::vector<Engine::Ptr<Engine::SpriteRenderer>> FontRenderers;  // from left to right
  int SortingOrder() const { return FontRenderers.empty() ? 0 : FontRenderers[0]->sortingOrder; }
  void SetSortingOrder(int order);

 protected:
  int SlotCount() const override { return int(FontRenderers.size()); }
  void ShowSlot(int slot, bool shown, const Engine::Picture& glyph) override;
};

// Makes its own row of slots from a template, which is the first of them.
class ExpandSpriteFontController : public SpriteFontController {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::SceneObject> TemplateFontSprite;
  int ExpandCount = 5;
  float ObjectWidth = 0.5f;
  void Resize(int count);

 protected:
  void OnCreate() override { MakeSlots(); }

 private:
  void MakeSlots();
};

class UiSpriteFontController : public BaseSpriteFont {  // its slots are images
 public:
  HAS_FIELDS
  std::vector<Engine::Ptr<Engine::Image>> FontRenderers;  // from left to right
  std::vector<Engine::Ptr<Engine::SceneObject>>
      BaseObjects;  // holders that are shown and hidden instead of them
  bool IsSetNativeSizeOnApplyText = false, UseBaseObjects = false;
  PreferAlign PreferTextAlign =
      PreferAlign::Default;  // which end of a text stays that is too long for the slots

 protected:
  int SlotCount() const override { return int(FontRenderers.size()); }
  void ShowSlot(int slot, bool shown, const Engine::Picture& glyph) override;
  PreferAlign Preferred() const override { return PreferTextAlign; }
};
