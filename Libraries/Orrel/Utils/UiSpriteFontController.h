// A sprite font whose slots are images of the interface.
#pragma once
#include "Engine/Ui/Graphic.h"
#include "Libraries/Orrel/Utils/BaseSpriteFont.h"

class UiSpriteFontController : public BaseSpriteFont {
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
