// Lights for presentations: rays that turn, and glows.
#include "Engine/Draw/Art.h"
#include "Engine/Draw/Sketch.h"

using namespace Engine;

static Picture Ray(const ArtOrder& o) {
  Sketch p(o.width, o.height);
  p.Show(0, 0, 1000, 1000 * float(o.height) / float(o.width));
  // The number gives 10, 14 or 18 beams. The count has to stay even, because wide and narrow beams
  // alternate and would otherwise meet two alike at the start.
  const int beams = 10 + 4 * (o.Number(0) % 3);
  for (int i = 0; i < beams; ++i) {
    const float a = float(i) * TURN / float(beams), half = i % 2 ? .07f : .13f;
    // Each beam is a wedge from the middle that fades to nothing at 500, so its straight outer
    // edge cannot be seen.
    p.Fill(Path()
               .Move(500, 500)
               .Line(500 + 500 * std::cos(a - half), 500 + 500 * std::sin(a - half))
               .Line(500 + 500 * std::cos(a + half), 500 + 500 * std::sin(a + half)),
           Wash::Radial(500, 500, 500, Rgb(255, 255, 255, .9f), Rgb(255, 255, 255, 0)));
  }
  return p.Done();
}
static Picture Glow(const ArtOrder& o) {
  Sketch p(o.width, o.height);
  p.Show(0, 0, 1000, 1000 * float(o.height) / float(o.width));
  p.Fill(Path().Ellipse(500, 500, 490, 490),
         Wash::Radial(500, 500, 490, Rgb(255, 255, 255, .75f), Rgb(255, 255, 255, 0)));
  // A smaller, stronger light over the wide one gives the glow a bright core.
  p.Fill(Path().Ellipse(500, 500, 200, 200),
         Wash::Radial(500, 500, 200, Rgb(255, 255, 255, .95f), Rgb(255, 255, 255, 0)));
  return p.Done();
}
REGISTER ArtPainter("gacha_ray", 900, 900, Ray);
REGISTER ArtPainter("gacha_glow", 512, 512, Glow);
