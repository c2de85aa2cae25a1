// Anchors its rectangle to the safe area, and again when that changes.
#pragma once
#include "Engine/Engine.h"

class SafeAreaAdjuster : public Engine::Component {
 public:
  Engine::Vector2 OffsetMin, OffsetMax;  // for those that leave the area at an edge
  Engine::Event<> OnAdjusted;
  void AdjustSafeArea();

 protected:
  void OnStart() override;
};
