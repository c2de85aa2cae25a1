// Paints a figure as one picture, so that it fades, glows and casts a reflection as a whole.
#pragma once
#include "Engine/Figure/Figure.h"

namespace Engine {
struct FigureLook {
  Color fill{0, 0, 0, 0};  // covers her colours, by its alpha
  Color glow{0, 0, 0, 0};  // added to them
  float saturation = 1, brightness = 1;
  bool fades = false;  // her feet fade out, up to `fadeHeight` of the figure's units
  float fadeHeight = 0;
  Color rim{0, 0, 0, 0};  // light on her outline
  bool operator==(const FigureLook&) const = default;
  bool plain() const { return *this == FigureLook{}; }
};

class FigurePainter {
 public:
  // `zoom`: pixels for a unit of the figure. `across`: 1, or -1 for mirrored. Nobody looks farther to the
  // right of her feet than `seen` pixels.
  void Paint(const Figure& figure, float zoom, float across, const FigureLook& look = {}, float seen = 1e9f);
  Picture picture;  // the part of the texture that is in use
  Rect area;        // what it covers, in the figure's units, seen as painted

 private:
  Picture _texture;
  std::vector<Vertex> _corners;
};
}  // namespace Engine
