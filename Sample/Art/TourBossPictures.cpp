// The halls in which the tour's bosses wait: beams of light over a sea of glow sticks.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/Places.h"

using namespace Engine;
using namespace Brushes;

namespace {
Picture Hall(const ArtOrder& o, Ink night, Ink glow) {
  constexpr float W = 1920, H = 1080, STAGE_X = 464;
  Chance r(o.name);
  Sketch p = o.Sheet(W, H);
  p.Cover(Wash::Radial(STAGE_X, 420, 1300, glow, night));
  for (float from = -200; from < W + 200; from += 260) {
    // The beams gather toward the stage: each foot keeps a quarter of its top's distance from
    // STAGE_X, so a top at -200 has its foot at 298.
    const float to = STAGE_X + (from - STAGE_X) * .25f;
    p.Fill(Path().Polygon({{from - 14, 0}, {from + 14, 0}, {to + 130, H}, {to - 130, H}}),
           Down(Faint(WHITE, .22f), 0, Faint(WHITE, 0), H), true);
  }
  // Audience, Bokeh and the sparkles share one r, so whatever one of them draws from it changes
  // the numbers that the later ones get.
  Places::Audience(p, r);
  Bokeh(p, r, 30, W, H, {WHITE, glow}, 6, 46, .2f);
  for (int i = 0; i < 24; ++i)
    Sparkle(p, r.Real(0, W), r.Real(0, H * .7f), r.Real(8, 24), Faint(WHITE, .85f));
  return p.Done();
}

REGISTER ArtPainter("dream_bg02", 1920, 1080,
                    [](const ArtOrder& o) { return Hall(o, Rgb(18, 24, 80), Rgb(80, 150, 240)); });
REGISTER ArtPainter("dream_bg03", 1920, 1080,
                    [](const ArtOrder& o) { return Hall(o, Rgb(56, 14, 72), Rgb(250, 150, 110)); });
}  // namespace
