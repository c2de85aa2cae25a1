// The glow of the labyrinth's map: what is bright in everything that was painted before it shines on its
// surroundings. It is made of two, one that spreads like a star and one that spreads evenly, and works on a
// small copy, anew only where the picture is.
#pragma once
#include "Engine/Engine.h"
#include "Engine/Ui/PaintEffects.h"

namespace Drumlin {
class Bloom : public Engine::Overlay {
 public:
  HAS_FIELDS
  float Around() const override;
  void LookAt(const Engine::Picture& below, const Engine::Rect& newPart) override;
  void Paint(Engine::Painter& painter, Engine::Size size) override;

 private:
  struct Glow {
    float intencity, threshold, radius;
    bool isCrossBloom;
  };
  void RenderBloom(Engine::Painter& painter, const Glow& glow) const;

  float _intencity1 = 1, _threshold1 = 1, _radius1 = 8;  // how strong; above what brightness; in pixels
  float _intencity2 = 1, _threshold2 = 1, _radius2 = 8;
  Engine::Picture _source;
};
}  // namespace Drumlin
