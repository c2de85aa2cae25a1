// A sprite font whose slots are images of the interface.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Graphic.h"
#include "Libraries/Orrel/Utils/BaseSpriteFont.h"

class UiSpriteFontController : public BaseSpriteFont {
 public:
  HAS_FIELDS
  std::vector<Engine::Ptr<Engine::Image>> FontRenderers;  // from left to right
  // Holders that are shown and hidden instead of them.
  std::vector<Engine::Ptr<Engine::SceneObject>> BaseObjects;
  bool IsSetNativeSizeOnApplyText = false, UseBaseObjects = false;
  // Which end of a text stays that is too long for the slots.
  PreferAlign PreferTextAlign = PreferAlign::Default;

 protected:
  int SlotCount() const override { return int(FontRenderers.size()); }
  void ShowSlot(int slot, bool shown, const Engine::Picture& glyph) override;
  PreferAlign Preferred() const override { return PreferTextAlign; }
};
