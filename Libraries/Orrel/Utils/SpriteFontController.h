// A sprite font whose slots are sprites of the scene.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Libraries/Orrel/Utils/BaseSpriteFont.h"

class SpriteFontController : public BaseSpriteFont {
 public:
  HAS_FIELDS
  std::vector<Engine::Ptr<Engine::SpriteRenderer>> FontRenderers;  // from left to right
  int SortingOrder() const { return FontRenderers.empty() ? 0 : FontRenderers[0]->sortingOrder; }
  void SetSortingOrder(int order);

 protected:
  int SlotCount() const override { return int(FontRenderers.size()); }
  void ShowSlot(int slot, bool shown, const Engine::Picture& glyph) override;
};
