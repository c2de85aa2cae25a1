// What the tour's windows show: class emblems, dream fragments, the cores of the jobs, and their backdrops.

#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"
#include "Sample/Art/MarkPictures.h"
#include "Sample/Art/Shapes.h"

using namespace Engine;
using namespace Brushes;

namespace {
const Ink GOLD = Rgb(255, 214, 110), NIGHT = Rgb(36, 26, 84);

// Zero turns is straight up and turns grow clockwise, because y goes down: a quarter turn with
// radius 10 around (50, 50) gives (60, 50).
Vector2 Around(Vector2 middle, float radius, float turns) {
  return {middle.x + radius * std::sin(turns * TURN), middle.y - radius * std::cos(turns * TURN)};
}
Path Regular(Vector2 middle, float radius, int corners) {
  std::vector<Vector2> points;
  for (int i = 0; i < corners; ++i) points.push_back(Around(middle, radius, float(i) / float(corners)));
  return Path().Polygon(points);
}
// A line of 240 short pieces. The loop runs to STEPS itself, so the last point meets the first and
// the ring closes.
Path Ring(Vector2 middle, float radius, float width) {
  std::vector<Vector2> points;
  constexpr int STEPS = 240;
  for (int i = 0; i <= STEPS; ++i) points.push_back(Around(middle, radius, float(i) / STEPS));
  return Path().Stroke(points, width);
}
// Light from the upper left on every other facet.
void Facets(Sketch& p, Vector2 middle, int count) {
  // The wedges reach 90 units out, well past the shape, and Inside holds them to what is already
  // painted. So p must be filled first and hold only the shape to be faceted, which is why the
  // callers use a blank sketch.
  p.Inside([&](Sketch& s) {
    for (int i = 0; i < count; ++i) {
      const float from = float(i) / float(count), to = float(i + 1) / float(count);
      s.Fill(Path().Polygon({middle, Around(middle, 90, from), Around(middle, 90, to)}),
             i % 2 ? Faint(WHITE, .22f) : Faint(NIGHT, .08f));
    }
  });
}
void Stars(Sketch& p, Chance& r, int count, float w, float h) {
  for (int i = 0; i < count; ++i) {
    const float x = r.Real(0, w), y = r.Real(0, h), size = r.Real(3, 13);
    Sparkle(p, x, y, size, Faint(WHITE, r.Real(.3f, .9f)));
  }
}

// ---------------------------------------------------------------- classes: more feathers, then a crown
Picture ClassEmblem(const ArtOrder& o) {
  static const Ink METALS[] = {Rgb(110, 204, 150), Rgb(214, 140, 90),  Rgb(176, 188, 212), Rgb(255, 196, 56),
                               Rgb(110, 214, 220), Rgb(110, 160, 255), Rgb(176, 110, 240), Rgb(255, 96, 160)};
  // METALS has eight entries, so a number outside 1 to 8 is drawn as the nearest rank.
  const int rank = std::clamp(o.Number(0), 1, 8);
  const Ink metal = METALS[rank - 1], trim = rank >= 6 ? GOLD : Light(metal, .6f);
  const Vector2 middle{50, 53};
  Sketch p = o.Sheet(100, 100);
  for (float side : {-1.f, 1.f}) {
    p.Fill(Path().Polygon({{50 + side * 4, 70},
                           {50 + side * 20, 66},
                           {50 + side * 25, 92},
                           {50 + side * 16, 87},
                           {50 + side * 10, 96}}),
           Down(Dark(metal, .35f), 70, metal, 96));
    // Each side gets rank / 2 feathers: none at rank 1, two at 5, four at 8. Counting down paints
    // the lowest feather first, so the higher ones overlap it.
    for (int feather = rank / 2; feather-- > 0;) {
      const float turns = side * (.15f + .052f * float(feather));
      const Vector2 at = Around({50, 58}, 35 - float(feather), turns);
      p.Fill(Path().Ellipse(at.x, at.y, 5.5f, 16 - float(feather), turns * TURN), Down(WHITE, 24, trim, 76));
    }
  }
  // Comes before the hexagon, which covers the crown's foot: the hexagon begins at y 20 and the
  // crown ends at 28.
  if (rank >= 5)
    p.Fill(Path().Polygon({{36, 28}, {32, 9}, {42, 17}, {50, 4}, {58, 17}, {68, 9}, {64, 28}}),
           Down(Light(GOLD, .5f), 4, Dark(GOLD, .1f), 28));
  p.Fill(Regular(middle, 33, 6), Down(Light(trim, .4f), 20, Dark(trim, .18f), 86));
  // A sketch of its own keeps the facets off the frame and the feathers.
  Sketch face = p.Blank();
  face.Fill(Regular(middle, 27.5f, 6), Down(Light(metal, .1f), 26, Dark(metal, .3f), 80));
  Facets(face, middle, 6);
  p.Over(face);
  p.Fill(Path().Star(middle.x, middle.y + 2.2f, 18), Faint(NIGHT, .3f));
  p.Fill(Path().Star(middle.x, middle.y + .6f, 18), Down(WHITE, 38, Light(trim, .3f), 70));
  p.Outline(Dark(metal, .55f), 1.3f * p.sx);
  // Tells apart ranks with equally many feathers, such as 2 and 3.
  if (rank % 2) Sparkle(p, 72, 32, 8, WHITE);
  return p.Done();
}

// ---------------------------------------------------------------- fragments: six shapes that grow with their
// level
Path FragmentShape(int kind, float r) {
  switch (kind) {
    case 0:
      return Path().Heart(50, 49, r * .92f);
    case 1:
      return Path().Star(50, 53, r * 1.12f, 5, .54f);
    case 2: {
      Path clover;
      // The leaves sit on the diagonals, beginning an eighth of a turn from the top. Each ends .03
      // r short of the centre, and the disc added after the loop fills that hole.
      for (int i = 0; i < 4; ++i) {
        const Vector2 leaf = Around({50, 50}, r * .55f, .125f + float(i) / 4);
        clover.Ellipse(leaf.x, leaf.y, r * .52f, r * .52f);
      }
      return clover.Ellipse(50, 50, r * .3f, r * .3f);
    }
    case 3:
      return Path()
          .Ellipse(50 - r * .3f, 50 + r * .55f, r * .52f, r * .4f, -.35f)
          .Stroke({{50 + r * .08f, 50 + r * .5f}, {50 + r * .08f, 50 - r * .85f}}, r * .26f)
          .Stroke({{50 + r * .12f, 50 - r * .78f}, {50 + r * .7f, 50 - r * .35f}}, r * .4f, r * .26f);
    case 4:
      return Path().Polygon({{50 - r * .55f, 50 - r * .75f},
                             {50 + r * .55f, 50 - r * .75f},
                             {50 + r, 50 - r * .2f},
                             {50, 50 + r},
                             {50 - r, 50 - r * .2f}});
    default:
      return Path()
          .Move(50 + r * .25f, 50 - r)
          .Curve(50 - r * 1.5f, 50 - r * .8f, 50 - r * 1.1f, 50 + r * 1.7f, 50 + r * .95f, 50 + r * .6f)
          .Curve(50 - r * .1f, 50 + r * .6f, 50 - r * .35f, 50 - r * .4f, 50 + r * .25f, 50 - r);
  }
}
// kind indexes COLORS, so it must be 0 to 5, and both callers see to that. level runs from 1 to 5
// and adds size, facets and sparkles, with a burst behind the gem from 3 and a ring from 4.
Picture Fragment(const ArtOrder& o, int level, int kind) {
  static const Ink COLORS[] = {Rgb(255, 84, 124), Rgb(255, 190, 40), Rgb(50, 200, 130),
                               Rgb(255, 130, 60), Rgb(70, 180, 255), Rgb(160, 116, 250)};
  const Ink c = COLORS[kind];
  // gem is apart from p so that facets and outlines follow the fragment and not the burst behind
  // it.
  Sketch p = o.Sheet(100, 100), gem = p.Blank();
  if (level >= 3)
    p.Fill(Path().Star(50, 50, 49, 4 * level, .6f),
           Wash::Radial(50, 50, 49, WHITE, Faint(Light(c, .5f), .55f)));
  if (level >= 4) p.Fill(Ring({50, 50}, 43, 2.5f), GOLD);
  gem.Fill(FragmentShape(kind, 33 + 1.2f * float(level)), Down(Light(c, .35f), 16, Dark(c, .1f), 84));
  Facets(gem, {48, 47}, 4 + 2 * level);
  gem.Outline(WHITE, 2.2f * p.sx);
  gem.Outline(Dark(c, .3f), 1.2f * p.sx);
  p.Over(gem);
  for (int i = 0; i < level; ++i) {
    // Steps of .39 turn keep the sparkles apart at every level: .12, .51 and .90, then .29 and .68
    // in the next round.
    const Vector2 at = Around({50, 50}, 39, .12f + .39f * float(i));
    Sparkle(p, at.x, at.y, 9 - float(i), i % 2 ? WHITE : Rgb(255, 236, 150));
  }
  return p.Done();
}
Picture FragmentByIcon(const ArtOrder& o) {
  // Thirty icons are five levels of six kinds: icon 7 becomes index 6, which is level 2 and kind
  // 0.
  const int index = std::clamp(o.Number(0), 1, 30) - 1;
  return Fragment(o, index / 6 + 1, index % 6);
}
Picture FragmentById(const ArtOrder& o) {
  // Here the hundreds are the level and the rest is the kind counted from 1, so 203 is level 2 and
  // kind 2.
  return Fragment(o, std::clamp(o.Number(0) / 100, 1, 5), std::clamp(o.Number(0) % 100, 1, 6) - 1);
}

// ---------------------------------------------------------------- cores
Picture Core(const ArtOrder& o) {
  const int job = o.Number(0);
  const Ink c = JobColor(job);
  const Vector2 middle{50, 50};
  Sketch p = o.Sheet(100, 100), orb = p.Blank();
  Glow(p, middle, 50, Light(c, .4f));
  p.Fill(Path().Star(50, 50, 47, 6, .62f), Down(Light(GOLD, .6f), 4, Dark(GOLD, .1f), 96));
  p.Fill(Path().Ellipse(50, 50, 34, 34), Down(WHITE, 16, GOLD, 84));
  orb.Fill(Path().Ellipse(50, 50, 31, 31), Wash::Radial(43, 39, 44, Light(c, .4f), Dark(c, .3f)));
  Facets(orb, middle, 12);
  p.Over(orb);
  Sketch sign = p.Blank();
  // A window of 170 around the same middle shrinks the sign to 100 / 170, about .59, and keeps it
  // centred on the orb.
  sign.Show(-35, -35, 170, 170);
  JobSign(sign, job, WHITE);
  p.Over(sign);
  Sparkle(p, 31, 30, 8, WHITE);
  return p.Done();
}
Picture CoreSky(const ArtOrder& o) {
  Sketch p = o.Sheet(870, 764);
  Chance r(o.name);
  const Vector2 middle{435, 372};
  p.Cover(Down(NIGHT, 0, Rgb(120, 62, 160), 764));
  Glow(p, middle, 400, Rgb(255, 150, 220, .5f));
  Bokeh(p, r, 18, 870, 764, {Rgb(255, 170, 220), Rgb(140, 190, 255)}, 14, 48, .14f);
  Stars(p, r, 70, 870, 764);
  for (float radius : {196.f, 306.f, 318.f}) p.Fill(Ring(middle, radius, 2), Faint(GOLD, .45f));
  for (int i = 0; i < 24; ++i) {
    const Vector2 at = Around(middle, 214, float(i) / 24);
    Sparkle(p, at.x, at.y, i % 2 ? 4 : 8, Faint(GOLD, .7f));
  }
  return p.Done();
}

// ---------------------------------------------------------------- skies
void Plane(Sketch& p, float x, float y, float s) {
  // Tilts the nose up, then scales and moves: with s 1 the point (80, 2) lands at (80.52, -18.8)
  // from (x, y). Only points pass through here, which is why stroke widths and window sizes are
  // multiplied by s where they are used.
  auto shape = [=](std::vector<Vector2> points) {
    for (auto& point : points)
      point = {x + s * (point.x + .26f * point.y), y + s * (point.y - .26f * point.x)};
    return points;
  };
  const Ink pink = Rgb(255, 110, 166);
  p.Fill(Path().Stroke(shape({{-110, 2}, {-620, 30}}), 9 * s, 1), Faint(WHITE, .55f));
  p.Fill(Path().Polygon(shape({{-98, -2}, {-112, -46}, {-92, -46}, {-58, -8}})), pink);
  p.Fill(Path().Stroke(shape({{-94, -2}, {-30, 2}, {80, 2}}), 14 * s, 32 * s), WHITE);
  p.Fill(Path().Polygon(shape({{-6, 6}, {36, 6}, {-28, 56}, {-48, 56}})), pink);
  for (float along = -40; along <= 76; along += 16) {
    // Even a single point goes through shape, so that the windows follow the tilt.
    const Vector2 window = shape({{along, -3}}).front();
    p.Fill(Path().Ellipse(window.x, window.y, 3.4f * s, 3.4f * s), Rgb(90, 160, 236));
  }
}
void SeaOfClouds(Sketch& p, Chance& r, Ink far, Ink near) {
  constexpr int ROWS = 4;
  // Rows go from back to front, each about 80 lower: row 0 has the colour far, row 3 the colour
  // near. x starts left of the sheet and runs on to 2100, beyond its width of 1920, to fill both
  // edges.
  for (int row = 0; row < ROWS; ++row)
    for (float x = r.Real(-100, 0); x < 2100; x += r.Real(190, 300)) {
      const float y = 830 + 80 * float(row) + r.Real(-24, 24);
      Cloud(p, x, y, r.Real(1.5f, 2.3f), Mix(far, near, float(row) / (ROWS - 1)));
    }
}
Picture DaySky(const ArtOrder& o) {
  Sketch p = o.Sheet(1920, 1080);
  Chance r(o.name);
  p.Cover(Down(Rgb(84, 160, 250), 0, Rgb(255, 222, 240), 900));
  Glow(p, {1650, 170}, 480, Rgb(255, 250, 214, .8f));
  // Each ring first takes 22 off the radius, so they go from 1058 down to 948. A width of 23 laps
  // one unit over the next ring, so no gap shows. Their centre at y 1240 is below the sheet, which
  // leaves an arch.
  float radius = 1080;
  for (const Ink band : {Rgb(255, 130, 160), Rgb(255, 184, 120), Rgb(255, 236, 140), Rgb(150, 232, 170),
                         Rgb(140, 210, 255), Rgb(196, 170, 255)})
    p.Fill(Ring({960, 1240}, radius -= 22, 23), Down(Faint(band, .5f), 560, Faint(band, 0), 800));
  Stars(p, r, 40, 1920, 700);
  SeaOfClouds(p, r, Rgb(226, 220, 252), WHITE);
  Plane(p, 200, 330, 1.15f);
  return p.Done();
}
Picture EveningSky(const ArtOrder& o) {
  Sketch p = o.Sheet(1920, 1080);
  Chance r(o.name);
  p.Cover(Down(Rgb(70, 62, 170), 0, Rgb(255, 178, 170), 900));
  Glow(p, {300, 760}, 620, Rgb(255, 236, 180, .8f));
  Stars(p, r, 90, 1920, 560);
  Bokeh(p, r, 24, 1920, 900, {Rgb(255, 190, 220), Rgb(255, 236, 180)}, 16, 54, .16f);
  SeaOfClouds(p, r, Rgb(226, 160, 210), Rgb(255, 230, 236));
  Plane(p, 1560, 66, .62f);
  return p.Done();
}
Picture Pass(const ArtOrder& o) {
  Sketch p = o.Sheet(300, 300);
  p.Fill(Path().Round(10, 10, 280, 280, 60), Down(Rgb(84, 160, 250), 10, Rgb(255, 190, 226), 290));
  // The plane's trail runs far past the left edge, to about -483, so Inside is needed to hold it
  // and the clouds to the card.
  p.Inside([](Sketch& s) {
    Cloud(s, 90, 260, 1.1f, WHITE);
    Cloud(s, 240, 250, .9f, WHITE);
    Plane(s, 160, 124, 1.05f);
  });
  p.Outline(GOLD, 8 * p.sx);
  return p.Done();
}

REGISTER ArtPainter("dreamtour_icon_rank", 440, 440, ClassEmblem);
REGISTER ArtPainter("dreamtour_icon_fragment", 160, 160, FragmentByIcon);
REGISTER ArtPainter("icon_wea_", 160, 160, FragmentById);
REGISTER ArtPainter("lesson_img_roll", 400, 400, Core);
REGISTER ArtPainter("weapon_core_bg", 870, 764, CoreSky);
REGISTER ArtPainter("legion_register_bg", 1920, 1080, DaySky);
REGISTER ArtPainter("dream_menu_bg", 1920, 1080, EveningSky);
REGISTER ArtPainter("shop_panel_pass_dreamtour", 240, 240, Pass);
}  // namespace
