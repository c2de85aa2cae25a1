// The concert stage in pieces: its hall and platforms, the audience, light and small things that fly about.
// Lights are white, with colour but no alpha: they take the colour in which they are drawn, and add to what
// is there.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"

using namespace Engine;

namespace {
// Darker towards the hall's violet.
Ink Deep(Ink c, float t) { return Mix(c, Rgb(30, 12, 60), t); }
// Turns an index into a number from 0 up to but not including 1, the same for the same index each
// time, so pictures that use it come out alike. The unsigned products are meant to wrap. Starting
// from i + 1 matters, as a zero would pass through every step unchanged. The top 24 bits are kept
// because a float holds them exactly.
float Noise(int i) {
  uint32_t s = uint32_t(i + 1) * 2654435761u;
  s ^= s >> 15;
  s *= 2246822519u;
  s ^= s >> 13;
  return float(s >> 8) / 16777216.f;
}
// Builds a light by asking f for the brightness of every pixel. f sees both axes from -1 to 1,
// with y = -1 at the top, whatever the size of the picture.
template <class F>
Picture Glow(int w, int h, F f) {
  Sketch p(w, h);
  for (int y = 0; y < h; ++y)
    for (int x = 0; x < w; ++x) {
      // Half a pixel is added to ask at the pixel's middle, which keeps the result symmetric: at
      // width 64 the outermost columns are at -.984 and .984.
      float v = f((x + .5f) / w * 2 - 1, (y + .5f) / h * 2 - 1);
      p.pixels[size_t(y) * w + x] = {v, v, v, 0};
    }
  return p.Done();
}
void Bulbs(Sketch& p, const std::vector<Vector2>& line, float gap, float r) {  // lamps along a line
  // The distance from the start of the present segment to the next lamp. It is carried over
  // corners so that the spacing stays even: with a gap of 6 and a segment of 10, lamps stand at 0
  // and 6, and the next comes 12 - 10 = 2 into the following segment.
  float rest = 0;
  for (size_t i = 0; i + 1 < line.size(); ++i) {
    float l = std::hypot(line[i + 1].x - line[i].x, line[i + 1].y - line[i].y);
    // The gap must be above zero or this never ends. A segment of no length is passed over, as
    // rest is never below 0, so the division by l is not reached with zero.
    for (; rest < l; rest += gap) {
      float t = rest / l, x = line[i].x + (line[i + 1].x - line[i].x) * t,
            y = line[i].y + (line[i + 1].y - line[i].y) * t;
      p.Fill(Path().Ellipse(x, y, r * 2.4f, r * 2.4f),
             Wash::Radial(x, y, r * 2.4f, Rgb(255, 220, 150, .55f), Rgb(255, 190, 120, 0)), true);
      p.Fill(Path().Ellipse(x, y, r, r), Rgb(255, 250, 226));
    }
    rest -= l;
  }
}

// Draws one person from back to front: body, neck and ears, hair, then what is worn on the head.
// Colours repeat after six kinds, but the extra hair and headwear belong to the exact kinds 0 to
// 4. The kind indexes the colour arrays, so it must not be negative.
void Fan(Sketch& p, int kind) {  // from behind, 200 x 300, lit from the stage
  static const Ink hairs[] = {Rgb(70, 48, 78),  Rgb(110, 66, 74), Rgb(54, 50, 92),
                              Rgb(138, 92, 84), Rgb(88, 56, 110), Rgb(62, 72, 108)},
                   coats[] = {Rgb(226, 70, 132), Rgb(74, 120, 232), Rgb(146, 92, 226),
                              Rgb(236, 130, 66), Rgb(44, 170, 160), Rgb(226, 70, 132)};
  Ink hair = hairs[kind % 6], coat = coats[kind % 6], skin = Rgb(220, 170, 168);
  auto body = Path()
                  .Move(58, 196)
                  .Curve(44, 210, 40, 260, 38, 300)
                  .Line(162, 300)
                  .Curve(160, 260, 156, 210, 142, 196)
                  .Bend(100, 176, 58, 196);
  p.Fill(body, Wash::Linear(0, 180, Deep(coat, .12f), 0, 300, Deep(coat, .55f)));
  p.Fill(Path().Round(36, 274, 128, 12, 2), Rgb(255, 255, 255, .55f));
  for (int i = 0; i < 8; ++i)
    p.Fill(Path().Move(40 + i * 16, 286).Line(48 + i * 16, 274).Line(56 + i * 16, 286), Deep(coat, .3f));
  if (kind % 2)
    p.Fill(Path().Heart(100, 234, 22), Rgb(255, 244, 250, .92f));
  else
    p.Fill(Path().Star(100, 234, 26), Rgb(255, 240, 190, .92f));
  p.Fill(Path().Round(86, 170, 28, 26, 8), Deep(skin, .25f));
  // The ears come before the head, whose hair covers their inner halves.
  for (int s : {-1, 1}) p.Fill(Path().Ellipse(100 + s * 62, 118, 10, 15), skin);
  // One gradient serves all parts of the hair. It is fixed to the sheet and not to a shape, so
  // bunches, bun and long hair run into the head without a visible seam.
  auto shade = Wash::Linear(0, 36, Light(hair, .18f), 0, 190, Deep(hair, .35f));
  // The bunches are painted before the head, so that their roots vanish beneath it.
  if (kind == 1)
    for (int s : {-1, 1})
      p.Fill(Path()
                 .Move(100 + s * 48, 70)
                 .Curve(100 + s * 118, 60, 100 + s * 112, 170, 100 + s * 76, 226)
                 .Curve(100 + s * 84, 170, 100 + s * 66, 130, 100 + s * 48, 110),
             shade);
  if (kind == 3) p.Fill(Path().Ellipse(100, 30, 26, 24), shade);
  if (kind == 4)
    p.Fill(Path()
               .Move(44, 110)
               .Curve(34, 180, 44, 214, 56, 224)
               .Bend(100, 236, 144, 224)
               .Curve(156, 214, 166, 180, 156, 110),
           shade);
  p.Fill(Path()
             .Move(38, 112)
             .Curve(36, 52, 66, 30, 100, 30)
             .Curve(134, 30, 164, 52, 162, 112)
             .Curve(162, 150, 146, 180, 124, 186)
             .Bend(100, 194, 76, 186)
             .Curve(54, 180, 38, 150, 38, 112),
         shade);
  // Strands start close together at the crown and spread: the one for x = 68 starts at 90.4,
  // passes 68 and ends at 64.8.
  for (int i = 0; i < 5; ++i) {
    float x = 68 + i * 16;
    p.Fill(
        Path().Stroke(CurvePoints({100 + (x - 100) * .3f, 36}, {x, 70}, {x, 130}, {x + (x - 100) * .1f, 178}),
                      2.5f, 1),
        Faint(Deep(hair, .55f), .5f));
  }
  // The cap needs to come after hair and strands, since it covers both.
  if (kind == 2) {
    p.Fill(Path()
               .Move(36, 100)
               .Curve(36, 44, 68, 26, 100, 26)
               .Curve(132, 26, 164, 44, 164, 100)
               .Bend(100, 82, 36, 100),
           coat);
    p.Fill(Path().Ellipse(100, 28, 7, 5), Light(coat, .4f));
  }
  if (kind == 0) {
    p.Fill(Path().Stroke(CurvePoints({42, 96}, {60, 40}, {140, 40}, {158, 96}), 9), Rgb(255, 120, 170));
    for (int s : {-1, 1}) p.Fill(Path().Heart(100 + s * 34, 26, 14), Rgb(255, 120, 170));
  }
}
// A pixel shines as far as it is covered itself while the three places above it are empty:
// straight up and to both upper sides, each dy away. Inside the figure all three are covered and
// the result is 0; on an upper edge with all three empty it is the pixel's full alpha; with one
// empty it is a third. dy is in pixels and must not be negative, or the lookup would run past the
// last row.
void Rim(Sketch& p, float dy) {  // keeps only what faces the light above, as added light
  // A copy is needed, because the loop sets alpha to 0 in the very pixels that later rows look up
  // at.
  std::vector<Ink> from = p.pixels;
  for (int y = 0; y < p.height; ++y)
    for (int x = 0; x < p.width; ++x) {
      auto a = [&](float dx, float dy) {
        // Beside the sheet the edge column is used again, while above it counts as empty, so a
        // figure that touches the top is still lit there.
        int u = std::clamp(int(x + dx), 0, p.width - 1), v = int(y + dy);
        return v < 0 ? 0.f : from[size_t(v) * p.width + u].a;
      };
      float k = from[size_t(y) * p.width + x].a *
                (3 - a(0, -dy) - a(-dy * .8f, -dy * .6f) - a(dy * .8f, -dy * .6f)) / 3;
      p.pixels[size_t(y) * p.width + x] = {k, k, k, 0};
    }
}

// ---- light: white, coloured when drawn
Picture Beam(const ArtOrder&) {
  // t runs from 0 at the top to 1 at the bottom. The light fades towards both sides and downwards;
  // the last factor softens the start, rising from .3 to full within the first 2.3 percent of the
  // height, about 6 of the 256 rows.
  return Glow(64, 256, [](float x, float y) {
    float t = (y + 1) / 2, c = std::max(0.f, 1 - x * x);
    return c * c * (.35f + .65f * c) * std::pow(1 - t, 1.5f) * std::min(1.f, t * 30 + .3f);
  });
}
Picture Ray(const ArtOrder&) {
  // A soft body with a thin bright core, fading out over the lower part from y = 1/6 on. The
  // formula gives 1.35 at x = 0, but with eight columns the nearest centres are at .125 to either
  // side, where it gives about .83.
  return Glow(8, 128, [](float x, float y) {
    float c = std::max(0.f, 1 - std::fabs(x));
    return (c * c * .5f + std::exp(-x * x * 40)) * std::min(1.f, (1 - y) * 1.2f) * .9f;
  });
}
Picture Soft(const ArtOrder&) {
  // Brightness reaches 0 at distance 1, so the square's edges do not show. Halfway out it is .25 *
  // .7 = .175.
  return Glow(128, 128, [](float x, float y) {
    float r = std::max(0.f, 1 - std::hypot(x, y));
    return r * r * (.4f + .6f * r);
  });
}
Picture Flare(const ArtOrder&) {
  // A bright core, a long level streak, a shorter upright one and faint diagonals where a and b
  // are nearly equal. The factor e * e brings the streaks to 0 at distance 1. The core alone
  // reaches 1.4, hence the cap.
  return Glow(256, 256, [](float x, float y) {
    float r = std::hypot(x, y), e = std::max(0.f, 1 - r), a = std::fabs(x), b = std::fabs(y),
          core = std::exp(-r * r * 90) * 1.4f;
    return std::min(1.f, core + e * e *
                                    (.16f + .55f * std::exp(-b * 70) * std::exp(-a * 2.6f) +
                                     .4f * std::exp(-a * 70) * std::exp(-b * 3.6f) +
                                     .12f * std::exp(-std::fabs(a - b) * 34)));
  });
}
Picture Pool(const ArtOrder&) {
  // The rim is softened only in the outer quarter, where e falls from 1 to 0. Further in the light
  // grows outwards, from .5 in the middle to .875 at distance .75, so the spot is brightest near
  // its rim.
  return Glow(128, 128, [](float x, float y) {
    float r = std::hypot(x, y), e = std::clamp((1 - r) * 4, 0.f, 1.f);
    return e * e * (3 - 2 * e) * (.5f + .5f * r);
  });
}
Picture Spark(const ArtOrder&) {
  // Here r is 1 in the middle and 0 at the rim. Two narrow arms and a round core add up to 2.8 in
  // the middle, so the sum is capped.
  return Glow(64, 64, [](float x, float y) {
    float a = std::fabs(x), b = std::fabs(y), r = std::max(0.f, 1 - std::hypot(x, y));
    return std::min(1.f,
                    r * r * (std::exp(-a * 16) + std::exp(-b * 16)) * .9f + std::exp(-(x * x + y * y) * 60));
  });
}

// ---- small things
Picture Shadow(const ArtOrder&) {
  // From here on the pictures carry real alpha and cover what lies behind them, unlike the lights
  // above.
  Sketch p(128, 64);
  // The square from -1 to 1 is stretched over a sheet twice as wide as high, which turns the round
  // shadow into a flat one.
  p.Show(-1, -1, 2, 2);
  p.Fill(Path().Ellipse(0, 0, 1, 1), Wash::Radial(0, 0, 1, Rgb(20, 6, 50, .8f), Rgb(20, 6, 50, 0)));
  return p.Done();
}
Picture White(const ArtOrder&) {
  Sketch p(16, 16);
  p.Cover(Rgb(255, 255, 255));
  return p.Done();
}
Picture Slope(const ArtOrder&) {
  Sketch p(16, 128);
  // Only the opacity changes, from full at the top to none at the bottom; the colour stays white.
  p.Cover(Wash::Linear(0, 0, Rgb(255, 255, 255), 0, 128, Rgb(255, 255, 255, 0)));
  return p.Done();
}
Picture Stick(const ArtOrder&) {
  Sketch p(32, 128);
  p.Fill(Path().Stroke({{16, 14}, {16, 114}}, 22), Ink(Rgb(255, 255, 255)));
  return p.Done();
}
Picture Paper(const ArtOrder&) {
  Sketch p(32, 32);
  p.Fill(Path().Round(3, 3, 26, 26, 3), Wash::Linear(0, 0, Rgb(255, 255, 255), 32, 32, Rgb(206, 200, 220)));
  return p.Done();
}
Picture Heart(const ArtOrder&) {
  Sketch p(96, 96);
  // The margin of .1 round the unit square leaves room for the outline, so that it is not cut at
  // the sheet's edge.
  p.Show(-1.1f, -1.1f, 2.2f, 2.2f);
  p.Fill(Path().Heart(0, 0, .92f), Wash::Linear(0, -.8f, Rgb(255, 255, 255), 0, .9f, Rgb(226, 214, 236)));
  p.Fill(Path().Ellipse(-.4f, -.36f, .18f, .12f, -.6f), Rgb(255, 255, 255, .9f));
  return p.Done();
}
Picture Star(const ArtOrder&) {
  Sketch p(96, 96);
  p.Show(-1.1f, -1.1f, 2.2f, 2.2f);
  // The centre's offset and the radius add up to 1.1, exactly the range shown, so a larger star
  // would need a larger range.
  p.Fill(Path().Star(0, .05f, 1.05f, 5, .52f),
         Wash::Linear(0, -1, Rgb(255, 255, 255), 0, 1, Rgb(226, 214, 236)));
  return p.Done();
}
// Paints a person, or only the light on the upper edges if the name starts with fanrim. Both have
// the same size and offset, so the light fits when laid over the person.
Picture FanPiece(const ArtOrder& o) {
  Sketch p(216, 312);
  // One unit is one pixel here, so the 7 given to Rim is also 7 units. The 200 x 300 figure gets a
  // margin of 8 at the sides and below, and 4 above.
  p.Show(-8, -4, 216, 312);
  Fan(p, o.Number(0));
  // Rim replaces the pixels of the finished figure, so it can only come after Fan.
  if (o.name.starts_with("fanrim")) Rim(p, 7);
  return p.Done();
}
Picture Arm(const ArtOrder&) {
  Sketch p(48, 128);
  p.Fill(Path().Stroke({{24, 24}, {24, 86}}, 36, 30),
         Wash::Linear(0, 0, Rgb(255, 255, 255), 0, 102, Rgb(208, 200, 214)));
  p.Fill(Path().Ellipse(24, 111, 13, 16), Rgb(255, 214, 196));
  return p.Done();
}
Picture Lamp(const ArtOrder&) {
  Sketch p(64, 64);
  p.Fill(Path().Round(10, 4, 44, 46, 12), Wash::Linear(0, 0, Rgb(70, 60, 100), 0, 50, Rgb(24, 18, 46)));
  p.Fill(Path().Ellipse(32, 48, 25, 12), Rgb(255, 255, 255));
  return p.Done();
}

// ---- the hall and the stage
Picture Hall(const ArtOrder&) {
  Sketch p(2048, 1024);
  // Two pixels to a unit, so all that follows is laid out in 1024 x 512.
  p.Show(0, 0, 1024, 512);
  p.Cover(Wash::Linear(0, 0, Rgb(20, 12, 62), 0, 430, Rgb(122, 44, 172)));
  for (int i = 0; i < 32; ++i) {
    float x = i * 32.f;
    p.Fill(Path().Move(x, 0).Bend(x + 10, 250, x + 2, 512).Line(x + 18, 512).Bend(x + 22, 250, x + 16, 0),
           Wash::Linear(0, 0, Rgb(70, 36, 140, .12f), 0, 512, Rgb(186, 90, 220, .4f)));
  }
  // The added numbers give each speck separate values for place, size, tint and opacity; with one
  // index for all, they would rise and fall together.
  for (int i = 0; i < 420; ++i) {
    float x = Noise(i) * 1024, y = Noise(i + 999) * 450, r = .5f + 1.1f * Noise(i + 77);
    p.Fill(Path().Ellipse(x, y, r, r),
           Faint(Mix(Rgb(255, 200, 240), Rgb(170, 210, 255), Noise(i + 5)), .25f + .6f * Noise(i + 31)));
  }
  // Eight garlands of 128 units fill the width of 1024. Each is a call of its own, so its lamps
  // start afresh at the hook, where the star then covers the first one.
  for (int i = 0; i < 8; ++i) {
    float x = i * 128.f;
    Bulbs(p, CurvePoints({x, 300}, {x + 40, 344}, {x + 88, 344}, {x + 128, 300}), 6, .75f);
    p.Fill(Path().Star(x, 300, 4), Rgb(255, 226, 140));
  }
  return p.Done();
}
Picture Ground(const ArtOrder&) {
  Sketch p(64, 64);
  p.Cover(Wash::Linear(0, 0, Rgb(52, 22, 92), 0, 64, Rgb(18, 8, 40)));
  return p.Done();
}
// The sheet has about 60 pixels to a unit both ways, so circles stay round.
Picture Floor(const ArtOrder&) {  // 34 x 17 units
  Sketch p(2048, 1024);
  p.Show(0, 0, 34, 17);
  p.Fill(Path().Round(.03f, .03f, 33.94f, 16.94f, .1f),
         Wash::Linear(0, 0, Rgb(136, 72, 206), 0, 17, Rgb(70, 32, 138)));
  // The lines are 1.05 apart at the back and 2.4 at the front, which gives depth. From the eighth
  // on either side they leave the sheet before the front edge: 17 + 8 * 2.4 is 36.2, beyond 34.
  for (int i = -12; i <= 12; ++i)
    p.Fill(Path()
               .Move(17 + i * 1.05f, .1f)
               .Line(17 + i * 1.05f + .05f, .1f)
               .Line(17 + i * 2.4f + .07f, 16.9f)
               .Line(17 + i * 2.4f, 16.9f),
           Rgb(255, 170, 250, .16f));
  for (int i = 0; i < 4; ++i) {
    float r = 2.2f + i * 1.75f;
    Path ring;
    ring.Ellipse(17, 8.6f, r, r * .86f);
    auto& o = ring.shapes;
    // The inner edge is made from a copy of the outer one, pulled towards the centre by .18 / r.
    // That keeps the band .18 wide at the sides whatever the radius: for r = 2.2 the factor is
    // .918 and the inner radius 2.02.
    std::vector<Vector2> in = o[0];
    for (auto& q : in) q = {17 + (q.x - 17) * (1 - .09f / r * 2), 8.6f + (q.y - 8.6f) * (1 - .09f / r * 2)};
    // Turned round, the inner outline winds against the outer one and so leaves a hole instead of
    // being filled.
    std::ranges::reverse(in);
    o.push_back(in);
    p.Fill(ring, i % 2 ? Rgb(120, 230, 255, .55f) : Rgb(255, 150, 215, .7f));
  }
  p.Fill(Path().Star(17, 8.6f, 2.1f),
         Wash::Linear(0, 6, Rgb(255, 210, 240, .8f), 0, 11, Rgb(255, 130, 210, .45f)));
  for (int s : {0, 1}) p.Fill(Path().Round(s ? 33.4f : .3f, .3f, .3f, 16.4f, .1f), Rgb(140, 240, 255, .9f));
  p.Fill(Path().Round(.1f, 16.7f, 33.8f, .2f, .05f), Rgb(255, 226, 244));
  return p.Done();
}
Picture Riser(const ArtOrder&) {  // 34 x 2.6 units, the front of the stage
  Sketch p(2720, 208);
  // 80 pixels to a unit in both directions.
  p.Show(0, 0, 34, 2.6f);
  p.Fill(Path().Round(.02f, .02f, 33.96f, 2.56f, .1f),
         Wash::Linear(0, 0, Rgb(176, 66, 190), 0, 2.6f, Rgb(58, 26, 120)));
  // Scallops one unit wide. Hearts and stars sit at the joints and take turns every two units: i =
  // 1 puts a heart at 2, i = 3 a star at 4.
  for (int i = 0; i < 34; ++i) {
    float x = .5f + i;
    p.Fill(
        Path().Move(x - .5f, .16f).Line(x + .5f, .16f).Curve(x + .45f, .74f, x - .45f, .74f, x - .5f, .16f),
        i % 2 ? Rgb(255, 156, 212) : Rgb(232, 110, 196));
    if (i % 4 == 1) p.Fill(Path().Heart(x + .5f, 1.55f, .3f), Rgb(255, 170, 220, .75f));
    if (i % 4 == 3) p.Fill(Path().Star(x + .5f, 1.5f, .36f), Rgb(255, 214, 130, .75f));
  }
  p.Fill(Path().Round(.02f, .02f, 33.96f, .17f, .08f), Rgb(255, 214, 240));
  Bulbs(p, {{.3f, 2.3f}, {33.7f, 2.3f}}, .5f, .05f);
  return p.Done();
}
Picture Gate(const ArtOrder&) {  // 27 x 15 units: a show-window frame round the main screen, open inside
  Sketch p(1620, 900);
  p.Show(0, 0, 27, 15);
  // The outer edge: up the left side, across the curved top, down the right side. It must remain
  // the first shape, as the lamps below follow shapes[0].
  Path out;
  out.Move(.4f, 14.9f)
      .Line(.4f, 5)
      .Curve(.6f, 1.6f, 6, 2.4f, 8, 1.6f)
      .Curve(10, .4f, 17, .4f, 19, 1.6f)
      .Curve(21, 2.4f, 26.4f, 1.6f, 26.6f, 5)
      .Line(26.6f, 14.9f);
  // The opening runs the other way round from the outer edge, so it is cut out and the screen
  // behind can be seen.
  out.shapes.push_back({{24.6f, 14.9f}, {24.6f, 3.7f}, {2.4f, 3.7f}, {2.4f, 14.9f}});
  p.Fill(out, Wash::Linear(0, 1, Rgb(255, 132, 196), 0, 15, Rgb(140, 84, 232)));
  // Adding i and s makes hearts and stars alternate down each post and also face each other across
  // the gate. The posts are 2 wide, so 1.4 and 25.6 are their middles.
  for (int i = 0; i < 9; ++i)
    for (int s : {0, 1}) {
      float x = s ? 25.6f : 1.4f, y = 5.6f + i * 1.15f;
      if ((i + s) % 2)
        p.Fill(Path().Heart(x, y, .32f), Rgb(255, 240, 250, .9f));
      else
        p.Fill(Path().Star(x, y, .4f), Rgb(255, 230, 140, .95f));
    }
  std::vector<Vector2> line;
  // The lamps follow the outer edge a little inside it: x is drawn towards the middle, .4 becoming
  // about .64, and y moves down by .28.
  for (auto q : out.shapes[0]) line.push_back({13.5f + (q.x - 13.5f) * .982f, q.y + .28f});
  Bulbs(p, line, .62f, .11f);
  // This row runs .25 outside the opening, so its lamps lie on the frame and not in the gap.
  Bulbs(p, {{2.15f, 14.8f}, {2.15f, 3.45f}, {24.85f, 3.45f}, {24.85f, 14.8f}}, .62f, .08f);
  p.Fill(Path().Star(13.5f, 2, 1.75f), Rgb(255, 246, 214));
  p.Fill(Path().Star(13.5f, 2, 1.4f), Wash::Linear(0, .8f, Rgb(255, 226, 110), 0, 3.2f, Rgb(255, 160, 70)));
  return p.Done();
}
Picture Wing(const ArtOrder&) {  // 10 x 15 units: staggered panels beside the gate
  Sketch p(600, 900);
  p.Show(0, 0, 10, 15);
  // Each panel stands 2.35 further right and 2.3 lower than the one before. All are 16 high and so
  // pass the bottom at 15, where the sheet cuts off their lower rounded ends.
  for (int i = 0; i < 4; ++i) {
    float x = .3f + i * 2.35f, top = 1.2f + i * 2.3f;
    Ink c = i % 2 ? Rgb(104, 196, 255) : Rgb(255, 130, 200);
    p.Fill(Path().Round(x, top, 2.1f, 16, 1.05f), Wash::Linear(0, top, Light(c, .25f), 0, 15, Deep(c, .6f)));
    p.Fill(Path().Round(x + .28f, top + .28f, 1.54f, 16, .77f),
           Wash::Linear(0, top, Deep(c, .2f), 0, 15, Deep(c, .75f)));
    if (i % 2)
      p.Fill(Path().Heart(x + 1.05f, top + 1.25f, .5f), Rgb(255, 245, 250));
    else
      p.Fill(Path().Star(x + 1.05f, top + 1.2f, .62f), Rgb(255, 232, 150));
    // The dots fade from .8 to .25 on the way down; on the lower panels the last of them fall
    // below the sheet.
    for (int k = 0; k < 12; ++k)
      p.Fill(Path().Ellipse(x + 1.05f, top + 2.6f + k * .9f, .12f, .12f), Rgb(255, 255, 255, .8f - k * .05f));
  }
  return p.Done();
}
Picture Truss(const ArtOrder&) {
  Sketch p(1024, 64);
  p.Show(0, 0, 32, 2);
  auto bar = [&](Vector2 a, Vector2 b, float w) {
    p.Fill(Path().Stroke({a, b}, w), Wash::Linear(0, 0, Rgb(146, 132, 190), 0, 2, Rgb(58, 44, 104)));
  };
  // Sixteen zigzags of 2 units fill the 32 and end at the height where they began, so lengths can
  // be joined end to end. The two long bars come afterwards and cover the corners.
  for (int i = 0; i < 16; ++i) {
    bar({float(i * 2), .2f}, {i * 2 + 1.f, 1.8f}, .12f);
    bar({i * 2 + 1.f, 1.8f}, {i * 2 + 2.f, .2f}, .12f);
  }
  bar({0, .2f}, {32, .2f}, .24f);
  bar({0, 1.8f}, {32, 1.8f}, .24f);
  return p.Done();
}
Picture ScreenFrame(const ArtOrder&) {
  Sketch p(400, 500);
  Path f;
  f.Round(2, 2, 396, 496, 26);
  // The inner corners go down first and then right, anticlockwise on the sheet, to open the
  // middle. The border left over is 14 wide.
  f.shapes.push_back({{16, 16}, {16, 484}, {384, 484}, {384, 16}});
  p.Fill(f, Wash::Linear(0, 0, Rgb(150, 230, 255), 0, 500, Rgb(255, 140, 210)));
  return p.Done();
}
Picture Burst(const ArtOrder&) {  // rays from the middle, drawn white
  Sketch p(1024, 1024);
  p.Show(-1, -1, 2, 2);
  Brushes::Rays(p, {}, 20, 2, Wash::Radial(0, 0, 1.2f, Rgb(255, 255, 255, .9f), Rgb(255, 255, 255, .35f)));
  return p.Done();
}
Picture Dots(const ArtOrder&) {
  Sketch p(512, 512);
  for (int j = 0; j < 16; ++j)
    for (int i = 0; i < 16; ++i) {
      // Dots grow from .76 in the top row to 12.2 in the bottom one. That is below half of the 32
      // between them, so they do not touch. Odd rows are shifted by half a step.
      float r = 13.f * (j + 1) / 17;
      p.Fill(Path().Ellipse(16 + i * 32 + j % 2 * 16, 16 + j * 32, r, r), Rgb(255, 255, 255));
    }
  return p.Done();
}
Picture Glint(const ArtOrder&) {  // an effect that has no picture of its own
  Sketch p(64, 64);
  p.Show(-1.1f, -1.1f, 2.2f, 2.2f);
  p.Fill(Path().Star(0, 0, 1, 4, .3f), Rgb(255, 255, 255));
  return p.Done();
}

// Halls differ in their colours: violet, blue, rose, turquoise.
template <Picture (*Paint)(const ArtOrder&)>
Picture InColours(const ArtOrder& o) {
  // The painter works in its own colours, and the finished pixels are then turned in hue, so a new
  // piece needs no colours for the other halls.
  Picture p = Paint(o);
  constexpr float TURNS[] = {-82, 0, -48, 42};
  // Without a number the index is 1, whose turn is 0 degrees. The mask keeps any number within the
  // four entries: 5 gives 1 again.
  const float turn = TURNS[o.Number(0, 1) & 3];
  if (!turn) return p;
  const float c = std::cos(turn * DEGREE), s = std::sin(turn * DEGREE);
  // A turn of the hue that keeps the weighted brightness. Each row adds up to 1 whatever the
  // angle, so greys and white stay as they are.
  const float m[3][3] = {
      {.213f + .787f * c - .213f * s, .715f - .715f * c - .715f * s, .072f - .072f * c + .928f * s},
      {.213f - .213f * c + .143f * s, .715f + .285f * c + .14f * s, .072f - .072f * c - .283f * s},
      {.213f - .213f * c - .787f * s, .715f - .715f * c + .715f * s, .072f + .928f * c + .072f * s}};
  for (int y = 0; y < p.height(); ++y)
    for (uint32_t *q = p.Row(y), *end = q + p.width(); q < end; ++q) {
      // A pixel holds alpha in its top byte, then red, green and blue.
      const float rgb[] = {float(*q >> 16 & 255), float(*q >> 8 & 255), float(*q & 255)}, a = float(*q >> 24);
      uint32_t out = *q & 0xff000000;
      // The colours are already multiplied by alpha, so none may exceed it; that is why the upper
      // bound is a and not 255. The .5 rounds to the nearest whole, and the shifts 16, 8 and 0 put
      // each colour back in its byte.
      for (int i = 0; i < 3; ++i)
        out |= uint32_t(std::clamp(m[i][0] * rgb[0] + m[i][1] * rgb[1] + m[i][2] * rgb[2] + .5f, 0.f, a))
               << (16 - 8 * i);
      *q = out;
    }
  return p;
}

REGISTER ArtPainter("stage/beam", 64, 64, Beam);
REGISTER ArtPainter("stage/ray", 64, 64, Ray);
REGISTER ArtPainter("stage/soft", 64, 64, Soft);
REGISTER ArtPainter("stage/flare", 64, 64, Flare);
REGISTER ArtPainter("stage/pool", 64, 64, Pool);
REGISTER ArtPainter("stage/spark", 64, 64, Spark);
REGISTER ArtPainter("stage/shadow", 64, 64, Shadow);
REGISTER ArtPainter("stage/white", 64, 64, White);
REGISTER ArtPainter("stage/slope", 64, 64, Slope);
REGISTER ArtPainter("stage/stick", 64, 64, Stick);
REGISTER ArtPainter("stage/paper", 64, 64, Paper);
REGISTER ArtPainter("stage/heart", 64, 64, Heart);
REGISTER ArtPainter("stage/star", 64, 64, Star);
REGISTER ArtPainter("stage/fan", 64, 64, FanPiece);
// The same painter as for stage/fan: it tells the two apart by the name in the order.
REGISTER ArtPainter("stage/fanrim", 64, 64, FanPiece);
REGISTER ArtPainter("stage/arm", 64, 64, Arm);
REGISTER ArtPainter("stage/lamp", 64, 64, Lamp);
// Pieces wrapped in InColours follow the hall's colour; those registered bare, such as the truss
// and the lights, look the same in every hall.
REGISTER ArtPainter("stage/hall", 2048, 1024, InColours<Hall>);
REGISTER ArtPainter("stage/ground", 64, 64, InColours<Ground>);
REGISTER ArtPainter("stage/floor", 2048, 1024, InColours<Floor>);
REGISTER ArtPainter("stage/riser", 64, 64, InColours<Riser>);
REGISTER ArtPainter("stage/gate", 1620, 900, InColours<Gate>);
REGISTER ArtPainter("stage/wing", 64, 64, InColours<Wing>);
REGISTER ArtPainter("stage/truss", 64, 64, Truss);
REGISTER ArtPainter("stage/screenframe", 64, 64, InColours<ScreenFrame>);
REGISTER ArtPainter("stage/burst", 1024, 1024, Burst);
REGISTER ArtPainter("stage/dots", 64, 64, Dots);
REGISTER ArtPainter("effect/", 64, 64, Glint);
// These two effects share their painters with the stage, so a change to Soft or Spark shows in
// both places.
REGISTER ArtPainter("effect/soft", 64, 64, Soft);
REGISTER ArtPainter("effect/spark", 64, 64, Spark);
}  // namespace
