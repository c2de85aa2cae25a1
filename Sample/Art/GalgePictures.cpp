// The memorial stories: the town of their map with its places, balloons, faces and medals.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolPictures.h"
#include "Sample/Art/Shapes.h"

using namespace Engine;
using namespace Brushes;

namespace {
// Holds the six inks of one time of day. HourOf picks a set by a word in the order's name; Town
// paints sky, land and streets with it, Cafe only the sky in its windows, while SetHour reads the
// same words to recolour places that were painted by day. Town and Evening share one set of 1920
// by 1080 coordinates, as the second is laid over the first.
struct Hour {
  Ink sky, horizon, city, grass, road, water;
};
Hour HourOf(const ArtOrder& o) {
  // Night is asked first, so it wins if a name has both words; a name with neither is day.
  if (o.Has("night"))
    return {Rgb(44, 40, 116),  Rgb(196, 140, 220), Rgb(88, 78, 156),
            Rgb(98, 140, 176), Rgb(206, 196, 236), Rgb(92, 110, 214)};
  if (o.Has("dusk"))
    return {Rgb(160, 130, 226), Rgb(255, 196, 150), Rgb(196, 140, 190),
            Rgb(176, 200, 126), Rgb(255, 226, 200), Rgb(150, 170, 240)};
  return {Rgb(112, 190, 255), Rgb(255, 240, 230), Rgb(180, 204, 240),
          Rgb(140, 214, 126), Rgb(255, 240, 214), Rgb(124, 204, 250)};
}
void Road(Sketch& p, const std::vector<std::vector<Vector2>>& lines, Ink c) {
  // All edges go down before any surface. Painted street by street, the dark edge of a later one
  // would cut across an earlier one at each crossing. 78 against 66 leaves an edge of 6 on either
  // side.
  for (auto& line : lines) p.Fill(Path().Stroke(line, 78), Dark(c, .14f));
  for (auto& line : lines) p.Fill(Path().Stroke(line, 66), c);
}
void Bush(Sketch& p, float x, float y, float r, Ink c) {
  p.Fill(Path().Ellipse(x, y + r * .7f, r * 1.4f, r * .4f), Faint(Dark(c, .7f), .2f));
  p.Fill(Path()
             .Ellipse(x, y - r * .3f, r, r)
             .Ellipse(x - r * .7f, y + r * .2f, r * .7f, r * .6f)
             .Ellipse(x + r * .7f, y + r * .2f, r * .7f, r * .6f),
         Down(Light(c, .25f), y - r, Dark(c, .14f), y + r));
}
void Lamp(Sketch& p, float x, float y) {
  const Ink glow = Rgb(255, 232, 150);
  // The point (x, y) is the foot of the post, and the light sits 74 above it. The lanterns of
  // Evening are hung to fit that height.
  Glow(p, {x, y - 74}, 54, Faint(glow, .6f));
  p.Fill(Path().Stroke({{x, y}, {x, y - 66}}, 5), Rgb(96, 76, 140));
  p.Fill(Path().Ellipse(x, y - 74, 11, 11), Light(glow, .5f));
}
// Its streets run where the positions of the map stand.
Picture Town(const ArtOrder& o) {
  Sketch p = o.Sheet(1920, 1080);
  Chance r(o.name);
  const Hour hour = HourOf(o);
  p.Cover(Down(hour.sky, 0, hour.horizon, 270));
  if (o.Has("night")) {
    for (int i = 0; i < 70; ++i)
      Sparkle(p, r.Real(0, 1920), r.Real(0, 190), r.Real(3, 10), Faint(WHITE, .85f));
    p.Fill(Path().Ellipse(900, 86, 46, 46), Rgb(255, 244, 190));
  } else {
    for (int i = 0; i < 7; ++i)
      Cloud(p, r.Real(0, 1920), r.Real(40, 150), r.Real(.5f, 1.1f), Faint(WHITE, .8f));
  }
  Skyline(p, r, 280, 140, hour.city, Rgb(255, 240, 190));
  p.Fill(Path().Move(0, 270).Curve(600, 236, 1300, 240, 1920, 274).Line(1920, 1080).Line(0, 1080),
         Down(Light(hour.grass, .28f), 240, Dark(hour.grass, .06f), 1080));

  // River and long streets run from -40 to 1960, so that their ends lie off the sheet. The river
  // comes before the roads, which lets the three cross streets pass over it.
  const auto river = CurvePoints({-40, 610}, {500, 540}, {1300, 660}, {1960, 570});
  p.Fill(Path().Stroke(river, 70), Light(hour.water, .5f));
  p.Fill(Path().Stroke(river, 54), hour.water);
  // Each cross street begins and ends inside a long one, which hides its ends: near the middle the
  // long ones lie at about y 461 and 820, and the last cross street runs from 470 to 820.
  Road(p,
       {CurvePoints({-40, 500}, {600, 450}, {1300, 450}, {1960, 490}),
        CurvePoints({-40, 790}, {600, 830}, {1300, 830}, {1960, 790}),
        CurvePoints({520, 480}, {470, 600}, {480, 700}, {470, 810}),
        CurvePoints({1430, 480}, {1400, 600}, {1430, 700}, {1420, 810}),
        CurvePoints({960, 470}, {950, 600}, {950, 700}, {960, 820})},
       hour.road);

  // These stand on the rim of the land and break its edge. Where i % 4 is 0 the bush is pink
  // instead of green, which makes 6 of the 22.
  for (int i = 0; i < 22; ++i)
    Bush(p, float(i) * 90 + r.Real(0, 40), r.Real(262, 290), r.Real(18, 28),
         i % 4 ? Dark(hour.grass, .08f) : Mix(hour.grass, Rgb(255, 160, 200), .8f));
  for (int i = 0; i < 90; ++i)
    p.Fill(Path().Star(r.Real(0, 1920), r.Real(880, 1080), r.Real(4, 8), 5, .52f),
           i % 2 ? Faint(WHITE, .8f) : Rgb(255, 196, 220));
  for (int i = 0; i < 13; ++i)
    Bush(p, float(i) * 160, r.Real(1030, 1080), r.Real(36, 54), Dark(hour.grass, .12f));
  for (float x : {120.f, 730.f, 1190.f}) Lamp(p, x, 440);
  return p.Done();
}
Picture Spotlight(const ArtOrder& o) {
  Sketch p = o.Sheet(900, 760);
  const Ink light = Rgb(255, 240, 190);
  // A beam is 32 wide at the top and as wide as the pool at the bottom. Its curve is lowest at
  // (560 + 3 * 688 + 3 * 688 + 560) / 8 = 656, which is also the lower rim of the pool, 560 + 96.
  for (float x : {230.f, 450.f, 670.f})  // each ends with the pool that they make together
    p.Fill(Path().Move(x - 16, 0).Line(x + 16, 0).Line(790, 560).Curve(790, 688, 110, 688, 110, 560),
           Down(Faint(light, 0), 0, Faint(light, .22f), 560));
  p.Fill(Path().Ellipse(450, 560, 340, 96), Faint(light, .45f));
  // The blur follows the ordered width, 900 / 120 giving 7; a width under 120 would give 0, so 1
  // is the least. The sparkles come after it and stay sharp.
  p.Blur(std::max(1, o.width / 120));
  Chance r(o.name);
  for (int i = 0; i < 22; ++i)
    Sparkle(p, r.Real(90, 810), r.Real(120, 640), r.Real(8, 22), Faint(WHITE, .9f));
  return p.Done();
}

// ---- laid over the town on the day of a live
constexpr float EVENING_WIDTH = 1920;
void Lanterns(Sketch& p, Vector2 from, Vector2 to) {
  constexpr int COUNT = 8;
  const auto cord = CurvePoints(from, from + Vector2{200, 130}, to + Vector2{-200, 130}, to);
  p.Fill(Path().Stroke(cord, 3), Rgb(120, 96, 176));
  // Counts from 1, so seven lanterns hang and both ends of the cord stay free. The index stays
  // inside the cord, since i / COUNT is at most 7/8. Each centre lies 24 lower, the lantern's own
  // half height, so its top touches the cord.
  for (int i = 1; i < COUNT; ++i) {
    const Vector2 at = cord[cord.size() * size_t(i) / COUNT] + Vector2{0, 24};
    const Ink paper = Light(CampColor(1 + i % 6), .35f);
    Glow(p, at, 80, Faint(paper, .5f));
    p.Fill(Path().Ellipse(at.x, at.y, 20, 24), paper);
  }
}
// Seen from behind, with a light in the hand.
void WaitingFan(Picture& on, Chance& r, Vector2 at, float height, float shade) {
  // This works in the pixels of a finished picture, while at and height are in units of
  // EVENING_WIDTH: a picture 960 wide gives a zoom of .5. The point at is the upper left corner of
  // the figure.
  const float zoom = float(on.width()) / EVENING_WIDTH, width = .69f * height, lean = r.Real(-14, 14);
  const Ink glow = Light(CampColor(1 + r.Of(6)), .35f);
  Sketch light(int(width * zoom), int(height * zoom));
  light.Show(0, 0, 110, 160);
  light.Fill(Path().Stroke({{50, 64}, {34, 156}}, 13, 17), Dark(Rgb(76, 52, 128), 1 - shade));
  light.Fill(Path().Ellipse(50, 64, 8, 8), Dark(Rgb(132, 92, 138), 1 - shade));
  light.Fill(Path().Stroke({{50 + lean, 16}, {50, 62}}, 15), Faint(glow, .35f));
  light.Fill(Path().Stroke({{50 + lean, 18}, {50, 60}}, 6), Light(glow, .5f));
  // Arm and light are laid first, so that the body covers the place where they begin.
  Lay(on, light.Done(),
      {(at.x + .38f * width) * zoom, (at.y - 24) * zoom, float(light.width), float(light.height)});
  const Rect place{at.x * zoom, at.y * zoom, width * zoom, height * zoom};
  // The tint makes a dusky shape of the figure. A smaller shade darkens it, and the arm goes along
  // through Dark.
  Lay(on, PaintArt(Format("stage/fan{0}", r.Of(8)), {place.w, place.h}), place,
      {uint8_t(88 * shade), uint8_t(70 * shade), uint8_t(140 * shade)});
}
Picture Evening(const ArtOrder& o) {
  Chance r(o.name);
  Sketch p = o.Sheet(EVENING_WIDTH, 1080);
  p.Cover(Down(Rgb(24, 16, 76, .66f), 0, Rgb(58, 24, 104, .72f), 1080));
  // The inner ends, (730, 368) and (1190, 368), meet two lamps of Town, which stand at x 730 and
  // 1190 with their light at 440 - 74 = 366. If those lamps move, these ends must follow.
  Lanterns(p, {-20, 330}, {730, 368});
  Lanterns(p, {1190, 368}, {1940, 330});
  const Ink shade = Rgb(38, 22, 78);  // among so many, nobody's feet are seen
  p.Fill(Path().Round(0, 740, EVENING_WIDTH, 340, 0), Down(Faint(shade, 0), 740, shade, 850));
  Picture evening = p.Done();
  // The rows go from back to front: heights 210, 260 and 310, shades 1, .82 and .64, so nearer
  // people are larger, darker and cover those behind. The step of .62 is less than a figure's
  // width of .69, so neighbours overlap.
  for (int row = 0; row < 3; ++row) {
    const float height = 210 + 50 * float(row), step = .62f * height;
    for (float x = -step * r.Real(.2f, .8f); x < EVENING_WIDTH; x += step) {
      // This runs from about -.5 to .5, so people at the sides stand up to 190 * .25, about 47,
      // higher than those in the middle.
      const float aside = (x + step / 2) / EVENING_WIDTH - .5f;  // they stand around the hall
      const float y = 690 + 110 * float(row) - 190 * aside * aside + r.Real(-10, 10);
      WaitingFan(evening, r, {x, y}, height, 1 - .18f * float(row));
    }
  }
  return evening;
}

Picture Balloon(const ArtOrder& o) {
  struct Sign {
    const char *word, *symbol;
    Ink ink;
  };
  const Sign signs[] = {{"rest", "local_cafe", Rgb(52, 200, 160)},
                        {"catalyst", "diamond", Rgb(84, 160, 255)},
                        {"talk", "forum", Rgb(255, 160, 50)},
                        {"battle", "mic", Rgb(255, 84, 140)},
                        {"live", "star", Rgb(160, 110, 244)}};
  // The search leaves out the last entry, so when no word fits it stops there and live is the
  // fallback. The pointer can be used without a test.
  const auto* sign = std::find_if(signs, std::end(signs) - 1, [&](auto& s) { return o.Has(s.word); });
  Sketch p = o.Sheet(112, 120);
  p.Fill(Path().Ellipse(58, 52, 48, 48).Polygon({{22, 80}, {48, 96}, {12, 114}}), WHITE);
  // Drawn while only the bubble and its tail are there, so the line follows these two and not the
  // disc. The factor p.sx keeps its thickness in step with the ordered size.
  p.Outline(Dark(sign->ink, .2f), 2.5f * p.sx);
  p.Fill(Path().Ellipse(58, 52, 41, 41), Down(Light(sign->ink, .3f), 10, sign->ink, 94));
  return Overpaint(p.Done(), 112, [&](Painter& on) {
    WriteCentred(on, Symbol(sign->symbol).c_str(), {58, 52}, 54, Color{});
  });
}
Picture Face(const ArtOrder& o) {  // from 1, worn out, to 5
  const Ink skins[] = {Rgb(255, 110, 130), Rgb(255, 170, 90), Rgb(255, 222, 85), Rgb(180, 232, 70),
                       Rgb(70, 226, 160)};
  const int level = std::clamp(o.Number(0), 1, 5);
  const Ink skin = skins[level - 1], line = Rgb(86, 71, 89);
  // Level 1 gives smile -18 and mouth 72, so the inner points of the curve lie at 54, above its
  // corners, and the mouth droops. Level 3 is a straight line at 66. Level 5 gives 18 and 60, with
  // inner points at 78: a smile.
  const float smile = float(level - 3) * 9, mouth = 66 - smile / 3;
  Sketch p = o.Sheet(100, 100);
  p.Fill(Path().Ellipse(50, 50, 45, 45), Down(Light(skin, .4f), 5, skin, 95));
  p.Outline(Dark(skin, .25f), 3 * p.sx);
  for (float x : {34.f, 66.f}) p.Fill(Path().Ellipse(x, 42, 5.5f, 2 + 1.3f * float(level)), line);
  p.Fill(Path().Stroke(CurvePoints({32, mouth}, {40, mouth + smile}, {60, mouth + smile}, {68, mouth}), 6),
         line);
  return p.Done();
}
Picture Badge(const ArtOrder& o) {
  const bool isFinal = o.Has("final");
  const Ink metal = isFinal ? Rgb(255, 186, 50) : Rgb(140, 170, 230);
  Sketch p = o.Sheet(900, 900);
  p.Fill(Path().Star(450, 450, 420, 18, .88f), Down(Light(metal, .45f), 30, Dark(metal, .08f), 870));
  p.Outline(WHITE, 22 * p.sx);
  p.Fill(Path().Ellipse(450, 450, 330, 330), Light(metal, .7f));
  p.Fill(Path().Ellipse(450, 450, 310, 310), Down(metal, 140, Dark(metal, .18f), 760));
  return Write(std::move(p),
               {{isFinal ? "最終ライブ" : "中間ライブ", 104, 270, Color{}}, {"CLEAR", 160, 390, Color{}}});
}
Picture Bookmark(const ArtOrder& o) {  // white, for the card to tint
  Sketch p = o.Sheet(44, 124);
  p.Fill(Path().Polygon({{2, 0}, {42, 0}, {42, 122}, {22, 102}, {2, 122}}),
         Down(Rgb(222, 222, 222), 0, WHITE, 40));
  p.Fill(Path().Star(22, 72, 13, 5, .52f), Rgb(190, 190, 190));
  return p.Done();
}

// ---- where the days are spent
void Cafe(Sketch& p, Chance& r, const Hour& hour) {
  // Covers all that Place painted before, so the dimming of SetHour is lost here and the hour
  // shows only through the windows.
  p.Cover(Down(Rgb(255, 244, 226), 0, Rgb(255, 222, 190), 700));
  for (float x : {90.f, 1330.f}) {
    p.Fill(Path().Round(x, 130, 500, 420, 40), Rgb(176, 112, 84));
    p.Fill(Path().Round(x + 20, 150, 460, 380, 26), Down(hour.sky, 150, hour.horizon, 530));
    for (int i = 0; i < 3; ++i)
      Cloud(p, x + r.Real(120, 380), r.Real(220, 420), r.Real(.5f, .8f), Faint(Light(hour.sky, .6f), .7f));
    p.Fill(Path().Round(x + 244, 150, 12, 380, 1).Round(x + 20, 334, 460, 12, 1), Rgb(176, 112, 84));
    for (int i = 0; i < 6; ++i)  // the awning
      p.Fill(Path().Round(x - 16 + float(i) * 89, 96, 89, 92, 34), i % 2 ? WHITE : Rgb(255, 130, 160));
  }
  for (int shelf = 0; shelf < 3; ++shelf) {
    const float y = 250 + float(shelf) * 130;
    for (int i = 0; i < 6; ++i) {
      const float x = 690 + float(i) * 98;
      p.Fill(Path().Ellipse(x + 50, y - 30, 17, 17), Rgb(150, 104, 84));
      p.Fill(Path().Round(x, y - 60, 52, 60, 14), Light(CampColor(1 + r.Of(7)), .5f));
    }
    p.Fill(Path().Round(650, y, 620, 18, 6), Rgb(176, 112, 84));
  }
  p.Fill(Path().Polygon({{0, 690}, {1920, 690}, {1920, 1080}, {0, 1080}}),
         Down(Rgb(206, 140, 104), 690, Rgb(150, 94, 78), 1080));
  p.Fill(Path().Polygon({{0, 676}, {1920, 676}, {1920, 700}, {0, 700}}), Rgb(255, 250, 240));
  for (float x : {340.f, 960.f, 1580.f}) {
    Glow(p, {x, 90}, 230, Faint(Rgb(255, 226, 140), .55f));
    p.Fill(Path().Polygon({{x - 26, 30}, {x + 26, 30}, {x + 66, 92}, {x - 66, 92}}), Rgb(255, 176, 80));
  }
}
void TeaTable(Sketch& p) {  // before the one who sits at it
  // Place calls this after Guest, so that the table hides her lower part. This first ellipse lies
  // 26 lower than the next and shows as the table's edge.
  p.Fill(Path().Ellipse(960, 1090, 860, 150), Rgb(160, 98, 76));
  p.Fill(Path().Ellipse(960, 1064, 860, 150), Down(Rgb(255, 250, 244), 920, Rgb(246, 222, 206), 1200));
  for (float x : {560.f, 1360.f}) {
    p.Fill(Path().Ellipse(x, 1040, 150, 34), Rgb(255, 196, 214));
    p.Fill(Path().Ellipse(x, 1034, 128, 26), WHITE);
    // The handle goes before the cup, whose wall hides both its ends.
    p.Fill(Path().Stroke(CurvePoints({x + 66, 936}, {x + 140, 930}, {x + 130, 1010}, {x + 54, 1002}), 16),
           Rgb(255, 130, 170));
    p.Fill(Path()
               .Move(x - 82, 910)
               .Line(x + 82, 910)
               .Curve(x + 78, 1000, x + 50, 1036, x, 1036)
               .Curve(x - 50, 1036, x - 78, 1000, x - 82, 910),
           Down(Rgb(255, 160, 190), 910, Rgb(250, 110, 160), 1036));
    p.Fill(Path().Ellipse(x, 910, 82, 20), WHITE);
    p.Fill(Path().Ellipse(x, 912, 70, 14), Rgb(176, 108, 70));
    for (float side : {-26.f, 24.f})
      p.Fill(
          Path().Stroke(
              CurvePoints({x + side, 880}, {x + side - 30, 846}, {x + side + 30, 820}, {x + side, 780}), 12),
          Faint(WHITE, .75f));
  }
}
void Gate(Sketch& p) {  // of the shrine
  // The gate is mirrored about x 960. The plaque is painted before the upper beam, which hides its
  // head; the roof comes last, over that beam.
  const Ink red = Rgb(232, 74, 66), roof = Rgb(84, 56, 84);
  p.Fill(Path().Polygon({{480, 330}, {560, 330}, {548, 1010}, {450, 1010}}),
         Down(red, 330, Dark(red, .2f), 1010));
  p.Fill(Path().Polygon({{1360, 330}, {1440, 330}, {1470, 1010}, {1372, 1010}}),
         Down(red, 330, Dark(red, .2f), 1010));
  p.Fill(Path().Round(390, 400, 1140, 62, 8), red);
  p.Fill(Path().Round(910, 270, 100, 140, 8), Rgb(255, 214, 110));
  p.Fill(Path().Move(250, 190).Curve(600, 250, 1320, 250, 1670, 190).Line(1640, 300).Line(280, 300), red);
  p.Fill(Path()
             .Move(230, 140)
             .Curve(600, 206, 1320, 206, 1690, 140)
             .Line(1672, 206)
             .Curve(1320, 262, 600, 262, 248, 206),
         roof);
}
void OldShop(Sketch& p, Chance& r) {  // shelves full of things from former days
  p.Cover(Down(Rgb(255, 226, 184), 0, Rgb(222, 160, 120), 1080));
  for (int shelf = 0; shelf < 4; ++shelf) {
    const float y = 330 + float(shelf) * 210;
    // The loop header has no step: each thing moves x on by its own width plus a gap of 16 to 50.
    // The last one may run past the right edge. Whatever its kind, its lower end is at y, where
    // the board is painted next.
    for (float x = 60; x < 1840;) {
      const float w = r.Real(70, 130), h = r.Real(80, 160);
      const Ink c = Light(CampColor(1 + r.Of(7)), .2f);
      switch (r.Of(3)) {
        case 0:
          p.Fill(Path().Round(x, y - h, w, h, 12), Down(Light(c, .3f), y - h, c, y));
          p.Fill(Path().Star(x + w / 2, y - h / 2, w * .3f, 5, .52f), Faint(WHITE, .8f));
          break;
        case 1:
          p.Fill(Path().Ellipse(x + w / 2, y - w / 2, w / 2, w / 2), Down(Light(c, .4f), y - w, c, y));
          p.Fill(Path().Ellipse(x + w / 2, y - w / 2, w * .34f, w * .34f), Faint(WHITE, .85f));
          break;
        default:
          p.Fill(Path()
                     .Ellipse(x + w / 2, y - h * .4f, w / 2, h * .4f)
                     .Round(x + w * .3f, y - h, w * .4f, h, 10),
                 Down(Light(c, .3f), y - h, c, y));
      }
      x += w + r.Real(16, 50);
    }
    p.Fill(Path().Round(0, y, 1920, 30, 1), Down(Rgb(176, 112, 84), y, Rgb(130, 80, 66), y + 30));
  }
  // The awning ends at 140. The tallest thing on the top shelf begins at 330 - 160 = 170, so
  // nothing hides behind it.
  for (int i = 0; i < 12; ++i)  // the awning
    p.Fill(Path().Round(float(i) * 160, -60, 160, 200, 70), i % 2 ? WHITE : Rgb(255, 140, 100));
}
void SetHour(Sketch& p, const ArtOrder& o) {  // for a place that was painted by day
  // Changes the pixels as they are, so what is painted later keeps its full colours. Night halves
  // red but leaves .82 of blue, which turns the place bluish.
  if (o.Has("night"))
    for (auto& c : p.pixels) c.r *= .5f, c.g *= .48f, c.b *= .82f;
  if (o.Has("dusk"))
    for (auto& c : p.pixels) c.g *= .84f, c.b *= .8f;
}
Picture Place(const ArtOrder& o) {
  struct Painted {
    const char *word, *address;
  };
  static constexpr Painted painted[] = {{"practice", "Bg/common/bg_000001.png"},
                                        {"hall", "Bg/common/bg_000006.png"},
                                        {"", "Bg/common/bg_000003.png"}};
  Chance r(o.name);
  auto* place = std::ranges::find_if(painted, [&](auto& each) { return o.Has(each.word); });
  Sketch p = FromPicture(PaintArt(place->address, {float(o.width), float(o.height)}));
  p.Show(0, 0, 1920, 1080);
  const bool isCafe = o.Has("cafe");
  // The order of these steps matters. The gate must be there before SetHour to be recoloured with
  // the place, while the glow of the lamps, the rooms and the guest come after it to stay bright.
  // The hall keeps its own light at every hour.
  if (o.Has("shrine")) Gate(p);
  if (!o.Has("hall")) SetHour(p, o);
  if (o.Has("practice") && o.Has("night"))  // the lamps are on
    for (float x : {320.f, 960.f, 1600.f}) Glow(p, {x, 60}, 900, Faint(Rgb(255, 226, 190), .5f));
  if (isCafe) Cafe(p, r, HourOf(o));
  if (o.Has("oldshop")) OldShop(p, r);
  // Number 0 means that nobody is there, and then the cafe gets no table either.
  if (const int guest = o.Number(0)) {
    Guest(p, guest, .5f, 40, isCafe ? 1080 : 1150, "happy");
    if (isCafe) TeaTable(p);
  }
  return p.Done();
}

REGISTER ArtPainter("galge/place_", 960, 540, Place);
REGISTER ArtPainter("galge/backdrop_", 1920, 1080, Place);
REGISTER ArtPainter("galge/galge_map_", 1920, 1080, Town);
REGISTER ArtPainter("galge/galge_evening", 1920, 1080, Evening);
REGISTER ArtPainter("galge/galge_spotlight", 900, 760, Spotlight);
REGISTER ArtPainter("galge/galge_balloon_", 112, 120, Balloon);
REGISTER ArtPainter("galge/galge_stamina_", 100, 100, Face);
REGISTER ArtPainter("galge/galge_badge_", 150, 150, Badge);
REGISTER ArtPainter("galge/galge_bookmark", 44, 124, Bookmark);
}  // namespace
