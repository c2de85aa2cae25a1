// What is around the interiors: floor, walls, the building below, the scenery behind, and the light. The
// middle of the floor is where all lengths are 0.
#include "Sample/Art/Hotel/IsoSketch.h"
#include "Sample/Server/Content.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Rooms/HotelIsometry.h"

using namespace Engine;
using namespace Brushes;
using namespace HotelArt;
using HotelIsometry::ROOM_PIXELS_PER_UNIT;

namespace {
constexpr float WALL_TOP = 100 * HotelConstant::WallHeight, THICKNESS = 18, DADO = 110;
const Ink PLASTER = Rgb(255, 250, 244), CORAL = Rgb(255, 140, 128);

float HalfOf(int cells) { return 50 * float(cells); }
// The right corner has u and v both at half the room, so its distance is twice that half, or 100
// for each cell.
Vector2 Reach(int cells) {  // of the floor's corners
  return {100 * float(cells) * HotelIsometry::CELL_X, 100 * float(cells) * HotelIsometry::CELL_Y};
}
// A missing row or size counts as 8 cells. Only size_x is read, so rooms are treated as square.
int CellsOf(int shapeId) {
  auto* shape = Sample::Content::Find("MstHotelRoomShape", "shape_id", shapeId);
  return shape ? shape->Get("size_x").Or(8) : 8;
}

// Each row starts up to 200 before the edge, so the joints do not line up. Planks are cut to the
// floor; even at the largest shift the first one still shows 59. The shift must stay below the
// plank's length, or the first span would be reversed.
void Planks(IsoSketch& p, const Series& s, float half) {
  Chance r("planks");
  for (float v = -half; v < half; v += 50)
    for (float u = -half - r.Real(0, 200); u < half; u += 260)
      p.OnTop(0, Plate({std::max(u + 1, -half), std::min(u + 259, half)}, {v + 1, v + 49}),
              Light(s.floor, r.Real(0, .26f)));
}
// Tiles leave 1 free on each side, where the darker base of PaintFloor shows as the joint.
void Tiles(IsoSketch& p, const Series& s, int cells) {
  for (int y = 0; y < cells; ++y)
    for (int x = 0; x < cells; ++x) {
      const float u = 100 * float(x) - HalfOf(cells), v = 100 * float(y) - HalfOf(cells);
      p.OnTop(0, Plate({u + 1, u + 99}, {v + 1, v + 99}),
              (x + y) % 2 ? Light(s.floor, .3f) : Mix(s.floor, s.wall, .6f));
    }
}
// `on` lays a shape on one of the walls.
template <class On>
void Wallpaper(const Series& s, float half, float shade, On on) {
  // Every ink passes through here, so a single number darkens a whole wall. PaintWalls gives the
  // left wall .1 and the right one .01, which sets them apart at the corner.
  auto tone = [shade](Ink ink) { return Shaded(ink, shade); };
  const Span all{-half, half};
  on(Plate(all, {0, WALL_TOP}), tone(s.wall));
  // Runs once for each cell, as half / 50 is the number of cells. In a room of 8 the first stripe
  // lies from -375 to -325, centred on its cell.
  for (int i = 0; float(i) < half / 50; ++i) {
    const float at = 100 * float(i) - half;
    on(Plate({at + 25, at + 75}, {DADO, WALL_TOP}), tone(Light(s.wall, s.id == 4 ? .06f : .4f)));
    // Odd columns start 35 higher, half of the step of 70, so the emblems are staggered. They end
    // 30 below the top, clear of the upper rail.
    for (float h = DADO + 40 + 35 * float(i % 2); h < WALL_TOP - 30; h += 70)
      on(s.Emblem(at + 50, h, 7), tone(Mix(s.wall, s.id == 4 ? s.accent : s.fabric, .55f)));
  }
  const Ink panel = s.id == 1 ? Light(s.wood, .3f) : s.wood;
  on(Plate(all, {0, DADO}), tone(panel));
  for (float at = -half; at < half; at += 100)
    on(Plate({at + 14, at + 86}, {30, DADO - 22}, 5), tone(Mix(panel, s.fabric, .16f)));
  // A darker strip 3 deep shows under each rail as its shadow, except under the lowest, where it
  // would reach below the floor. The middle rail covers the upper edge of the panelling.
  for (Span rail : {Span{0, 16}, {DADO - 8, DADO + 4}, {WALL_TOP - 14, WALL_TOP}}) {
    on(Plate(all, {rail.from - (rail.from ? 3 : 0), rail.to}), tone(Shaded(panel, .14f)));
    on(Plate(all, rail), tone(Light(panel, .3f)));
  }
}

// Paints the two outer faces under the floor. The picture's upper edge is at the middle of the
// floor, so only what lies below it is shown.
Picture Building(const ArtOrder& order) {
  constexpr float DEPTH = 520, FADE = 220;
  const int cells = CellsOf(order.Number(0));
  const float half = HalfOf(cells), wide = Reach(cells).x + 40,
              tall = Reach(cells).y + DEPTH * HotelIsometry::ROW;
  IsoSketch p({-wide, 0, 2 * wide, tall}, ROOM_PIXELS_PER_UNIT);
  // `on` lays a shape on one face, as in Wallpaper. Heights are negative because the floor is at
  // 0.
  auto facade = [&](Span all, float shade, auto on) {
    // The wall goes far deeper than DEPTH, because at the left and right corners, which lie higher
    // in the picture, more of it is seen than at the front corner.
    on(Plate(all, {-3 * DEPTH, 0}), Shaded(Rgb(255, 232, 214), shade));
    // Gives four rows of windows, at -120, -400, -680 and -960. A window pair is 100 wide and
    // repeats every two cells.
    for (float top = -120; top > -2 * DEPTH; top -= 280)
      for (float at = 50 - half; at < half; at += 200) {
        on(Plate({at - 8, at + 108}, {top - 168, top + 8}, 12), Shaded(PLASTER, shade));
        on(Plate({at, at + 46}, {top - 160, top}, 6).Round(at + 54, top - 160, 46, 160, 6),
           Shaded(Rgb(176, 220, 255), shade));
        on(Plate({at - 12, at + 112}, {top - 186, top - 160}, 6), Shaded(CORAL, shade));
      }
    // The awning's pieces are rounded at both ends; the strip after them hides the upper ends, so
    // only the lower edge looks scalloped. Left of the middle the remainder can be -1, which still
    // counts as odd.
    for (float at = -half; at < half; at += 50)
      on(Plate({at, at + 50}, {-78, 0}, 24), Shaded(int(at / 50) % 2 ? PLASTER : CORAL, shade));
    on(Plate(all, {-32, 0}), Shaded(PLASTER, shade));
  };
  // Each face is longer by the wall's thickness at its outer end, to meet the walls standing above
  // it. They join at the front corner.
  facade({-half - THICKNESS, half}, .06f, [&](Path shape, Ink ink) { p.OnFront(-half, shape, ink); });
  facade({-half, half + THICKNESS}, .18f, [&](Path shape, Ink ink) { p.OnSide(half, shape, ink); });
  // It is lost in the haze below.
  const float faded = FADE * ROOM_PIXELS_PER_UNIT / 100;
  // Pixels run row by row, so the index divided by the width is the row. The last row gets 0, one
  // half the fade's height above it gets .5, and from there on up to 1. Alpha is scaled along with
  // the colours, and `i` must advance exactly once per pixel.
  for (size_t i = 0; auto& ink : p.sketch.pixels) {
    const float part = std::min(1.f, float(p.sketch.height - 1 - int(i++) / p.sketch.width) / faded);
    ink = {ink.r * part, ink.g * part, ink.b * part, ink.a * part};
  }
  return p.sketch.Done();
}
// Here the shape id is the second number, not the first as in Building.
Picture RoomLight(const ArtOrder& order) {
  const Vector2 reach = Reach(CellsOf(order.Number(1))) * .8f;
  Sketch p(int(reach.x * ROOM_PIXELS_PER_UNIT / 50), int(reach.y * ROOM_PIXELS_PER_UNIT / 50));
  // Showing -1 to 1 both ways stretches the round wash of radius 1 into an ellipse that just fits
  // the picture, like the floor seen from above at a slant.
  p.Show(-1, -1, 2, 2);
  p.Cover(Wash::Radial(0, 0, 1, Rgb(255, 220, 160, .07f), Rgb(255, 220, 160, 0)), true);
  return p.Done();
}
Picture ShapeSample(const ArtOrder& order) {
  constexpr float PIXELS_PER_UNIT = 36;
  const int cells = CellsOf(order.Number(0));
  const Picture floor = PaintFloor(Series::Of(2), cells, PIXELS_PER_UNIT),
                walls = PaintWalls(Series::Of(2), cells, PIXELS_PER_UNIT);
  Picture sample(600, 400);
  const Vector2 middle{300, 254};
  // `above` is the share of a part's height that lies over the floor's middle: half for the floor,
  // which is centred on it, and all for the walls, whose picture ends there. A change to the areas
  // in PaintFloor or PaintWalls has to be matched here.
  auto lay = [&](const Picture& part, float above) {
    const float w = float(part.width()), h = float(part.height());
    Lay(sample, part, {middle.x - w / 2, middle.y - h * above, w, h});
  };
  lay(floor, .5f), lay(walls, 1);
  return sample;
}

// `y` is both the height of the ridge and a measure of nearness: trees grow with it, so at 770
// they are about 1.24 times as large as at 620.
void Hills(Sketch& p, Chance& r, float y, Ink ink, Ink leaves) {
  p.Fill(Path()
             .Move(0, y)
             .Curve(400, y - r.Real(60, 160), 1000, y + 90, 1600, y - r.Real(20, 110))
             .Line(1600, 900)
             .Line(0, 900),
         Down(Light(ink, .25f), y - 80, ink, y + 200));
  for (int i = 0; i < 16; ++i) {
    const float x = r.Real(0, 1600), top = y + r.Real(0, 90), size = r.Real(22, 36) * y / 620;
    // The trunk goes first, so that the crown covers its upper end.
    p.Fill(Path().Round(x - size * .12f, top, size * .24f, size * 1.4f, 3), Rgb(176, 134, 116));
    p.Fill(Disc(x, top - size * .5f, size)
               .Ellipse(x - size * .7f, top, size * .7f, size * .6f)
               .Ellipse(x + size * .7f, top, size * .7f, size * .6f),
           Down(Light(leaves, .4f), top - size * 1.5f, leaves, top + size * .6f));
  }
}
void Sea(Sketch& p, Chance& r) {
  p.Fill(Plate({0, 1600}, {520, 900}), Down(Rgb(64, 170, 240), 520, Rgb(128, 232, 226), 820));
  for (int i = 0; i < 60; ++i)
    p.Fill(Path().Ellipse(r.Real(0, 1600), r.Real(530, 780), r.Real(10, 44), 1.8f), Faint(WHITE, .55f));
  // The second shape lies 18 lower than the first and leaves a white band of surf along the sand.
  for (auto [y, ink] : {std::pair{770.f, WHITE}, {788.f, Rgb(255, 238, 200)}})
    p.Fill(Path().Move(0, y).Curve(500, y - 70, 1000, y + 90, 1600, y - 20).Line(1600, 900).Line(0, 900),
           ink);
}

REGISTER ArtPainter("hotel_bg_building", 256, 256, Building);
REGISTER ArtPainter("hotel_bg_light", 256, 256, RoomLight);
REGISTER ArtPainter("hotel_shape", 600, 400, ShapeSample);
// The light is centred on the upper right corner and is gone 280 away from it.
REGISTER ArtPainter("hotel_sunlight", 380, 280, [](const ArtOrder& o) {
  Sketch p = o.Sheet(380, 280);
  p.Cover(Wash::Radial(380, 0, 280, Rgb(255, 222, 190, .34f), Rgb(255, 170, 190, 0)));
  return p.Done();
});
// The ellipse leaves 3 free above and below, which gives the blur some room.
REGISTER ArtPainter("hotel_shadow", 128, 32, [](const ArtOrder& o) {
  Sketch p = o.Sheet(128, 32);
  p.Fill(Path().Ellipse(64, 16, 40, 13), Rgb(84, 48, 108, .36f));
  p.Blur(2);
  return p.Done();
});
// The wash ends at 24, short of the star's tips at 31, so the tips are wholly yellow.
REGISTER ArtPainter("hotel_spark", 64, 64, [](const ArtOrder& o) {
  Sketch p = o.Sheet(64, 64);
  p.Fill(Path().Star(32, 32, 31, 4, .36f), Wash::Radial(32, 32, 24, WHITE, Rgb(255, 208, 72)));
  return p.Done();
});
// With "guide" it is a filled tile, otherwise an outline. The outline runs right on the picture's
// edge, so only half its width shows, and tiles side by side make up one full line.
REGISTER ArtPainter("hotel_grid_", 64, 64, [](const ArtOrder& o) {
  Sketch p = o.Sheet(64, 64);
  if (o.Has("guide"))
    p.Fill(Plate({2, 62}, {2, 62}, 6), WHITE);
  else
    p.Fill(Path().Stroke({{0, 0}, {64, 0}, {64, 64}, {0, 64}, {0, 0}}, 3.5f), Faint(WHITE, .9f));
  return p.Done();
});
}  // namespace

Picture HotelArt::PaintFloor(const Series& s, int cells, float pixelsPerUnit) {
  const Vector2 reach = Reach(cells) + Vector2{4, 4};
  const float half = HalfOf(cells);
  // The area reaches equally far each way, so the floor's middle is the middle of the picture,
  // which ShapeSample relies on.
  IsoSketch p({-reach.x, -reach.y, 2 * reach.x, 2 * reach.y}, pixelsPerUnit);
  // This base shows through the joints. It reaches a little farther on the two sides where the
  // walls stand, so no gap opens beneath them.
  p.OnTop(0, Plate({-half - 2, half + 1}, {-half - 1, half + 2}), Shaded(s.floor, .14f));
  s.id <= 2 ? Planks(p, s, half) : Tiles(p, s, cells);
  // The three strips along each wall overlap: the nearest 14 are darkened three times, up to 30
  // twice and up to 50 once, which makes a soft edge in steps.
  for (float width : {14.f, 30.f, 50.f})  // the walls' shade
    p.OnTop(0, Plate({-half, -half + width}, {-half, half}).Round(-half, half - width, 2 * half, width, 0),
            Faint(Shaded(s.floor, 1), .05f));
  return p.sketch.Done();
}
Picture HotelArt::PaintWalls(const Series& s, int cells, float pixelsPerUnit) {
  const float half = HalfOf(cells), outer = half + THICKNESS, wide = Reach(cells).x + 20;
  // The picture ends at the height of the floor's middle, since the walls' lowest feet, at the
  // left and right corners, are level with it.
  const float tall = Reach(cells).y + WALL_TOP * HotelIsometry::ROW + 20;
  IsoSketch p({-wide, -tall, 2 * wide, tall}, pixelsPerUnit);
  // Reaches 2 beyond the back corner, where the right wall then covers it, so no seam stays open.
  p.OnSide(-half, Plate({-half, half + 2}, {0, WALL_TOP}), Shaded(s.wall, .1f));
  Wallpaper(s, half, .1f, [&](Path shape, Ink ink) { p.OnSide(-half, shape, ink); });
  Wallpaper(s, half, .01f, [&](Path shape, Ink ink) { p.OnFront(half, shape, ink); });
  // The next three show the thickness: the cut end of the left wall, that of the right wall, and
  // the angled top that joins them.
  p.OnFront(-half, Plate({-outer, -half}, {-30, WALL_TOP}), Shaded(PLASTER, .06f));
  p.OnSide(half, Plate({half, outer}, {-30, WALL_TOP}), Shaded(PLASTER, .18f));
  p.OnTop(WALL_TOP, Plate({-outer, -half}, {-half, outer}).Round(-outer, half, outer + half, THICKNESS, 0),
          WHITE);
  return p.sketch.Done();
}
Picture HotelArt::PaintScenery(const Series& s, int width, int height, float cornerRadius) {
  Sketch p(width, height);
  // The scene is laid out as 1600 by 900 and its full height is shown. At 1920 by 1080 all the
  // width fits; a square icon shows 900, from x = 350 to 1250.
  const float shown = 900.f * float(width) / float(height);  // a narrower picture loses its sides
  p.Show(800 - shown / 2, 0, shown, 900);
  p.Cover(Down(s.sky, 0, s.horizon, 640));
  // The key holds the id, so each series draws its own numbers. They are handed out in order: one
  // more draw early on changes everything painted after it.
  Chance r(Format("scenery{0}", s.id));
  // Series 4 is a night scene and returns by itself, so it needs its own rounding of the corners.
  if (s.id == 4) {
    for (int i = 0; i < 110; ++i)
      Sparkle(p, r.Real(0, 1600), r.Real(0, 600), r.Real(2, 9), Faint(s.linen, r.Real(.4f, 1)));
    p.Fill(Disc(1250, 130, 150), Wash::Radial(1250, 130, 150, Faint(s.accent, .4f), Faint(s.accent, 0)));
    p.Fill(Disc(1250, 130, 52), Light(s.accent, .6f));
    // The paler skyline is the farther one and goes first, so the darker one stands before it.
    Skyline(p, r, 900, 400, Rgb(84, 62, 140), Faint(s.accent, .5f));
    Skyline(p, r, 900, 250, Rgb(46, 38, 96), s.accent);
    p.RoundCorners(cornerRadius);
    return p.Done();
  }
  for (int i = 0; i < 8; ++i)
    Cloud(p, 210 * float(i) + r.Real(0, 90), r.Real(90, 440), r.Real(.7f, 1.3f), Faint(WHITE, .85f));
  const Ink leaves = s.id == 2 ? Rgb(255, 178, 206) : Rgb(104, 196, 124);
  if (s.id == 3) {
    Sea(p, r);
  } else {
    // The far hills are mixed with the horizon's colour, which makes them look hazy; the near
    // ones, lower in the picture, are painted over them unmixed.
    Hills(p, r, 620, Mix(Rgb(176, 226, 170), s.horizon, .45f), Mix(leaves, s.horizon, .35f));
    Hills(p, r, 770, Rgb(160, 220, 146), leaves);
  }
  Bokeh(p, r, 30, 1600, 900, {WHITE, Light(leaves, .5f)}, 5, 18, .4f);
  // Comes last, so that it cuts everything painted before it.
  p.RoundCorners(cornerRadius);
  return p.Done();
}
