// The grounds of the dungeons and the things that stand on them. All are drawn around the middle of their
// cell, which is 200 wide.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/Shapes.h"

using namespace Engine;

using namespace Brushes;

namespace {
// The shared palette of these pictures. EDGE is also the ink of the outline and the shadow that
// Thing adds, so changing it alters all obstacles, figures and discs at once.
const Ink EDGE = Rgb(74, 54, 104), WOOD = Rgb(206, 146, 88), STONE = Rgb(186, 180, 208),
          GOLD = Rgb(255, 206, 72), PINK = Rgb(255, 116, 172), LEAF = Rgb(84, 196, 128),
          FIRE = Rgb(255, 122, 48), ICE = Rgb(150, 222, 255), VIOLET = Rgb(160, 112, 236);

// Here x and y are the top left corner, while Blob takes the middle. Both run from a lighter to a
// darker ink down their own height, so the light seems to fall from above.
void Block(Sketch& p, float x, float y, float w, float h, float round, Ink c) {
  p.Fill(Path().Round(x, y, w, h, round), Down(Light(c, .25f), y, Dark(c, .15f), y + h));
}
void Blob(Sketch& p, float x, float y, float rx, float ry, Ink c) {
  p.Fill(Path().Ellipse(x, y, rx, ry), Down(Light(c, .3f), y - ry, Dark(c, .15f), y + ry));
}
void Line(Sketch& p, std::vector<Vector2> points, float width, Ink c) {
  p.Fill(Path().Stroke(points, width), c);
}
// The sides are copies of the hexagon, painted from the lowest up so that each covers the one
// below it. A depth of 24 gives copies at 24, 16 and 8; a depth of 0 gives none and leaves a flat
// tile. The pale rim of 99 then shows around the face of 90.
void Slab(Sketch& p, Ink c, float depth, Ink side) {
  for (float down = depth; down > 0; down -= 8) p.Fill(Hexagon(0, down, 101), side);
  p.Fill(Hexagon(0, 0, 99), Light(c, .45f));
  p.Fill(Hexagon(0, 0, 90), Down(Light(c, .18f), -90, c, 90));
}
void Slab(Sketch& p, Ink c, float depth) { Slab(p, c, depth, Dark(c, .42f)); }
// Puts x = 0 in the middle of the sheet, which is what lets the brushes draw around their cell. y
// grows downward, so a top of -150 with a height of 260 shows y from -150 to 110.
Sketch Sheet(const ArtOrder& o, float top, float width, float height) {
  Sketch p(o.width, o.height);
  p.Show(-width / 2, top, width, height);
  return p;
}

void Planks(Sketch& p) {
  Slab(p, WOOD, 24);
  // The ends follow the slanting edges of the hexagon. At x = 54 the seam runs from -61 to 61, at
  // x = 18 from -79 to 79.
  for (float x : {-54.f, -18.f, 18.f, 54.f})
    Line(p, {{x, std::abs(x) / 2 - 88}, {x, 88 - std::abs(x) / 2}}, 4, Dark(WOOD, .3f));
}
void Grass(Sketch& p, Ink color, Chance& r) {
  Slab(p, color, 24, Rgb(164, 122, 98));
  // Three blades share one foot and lean by -7, 0 and 7, which makes a tuft. Tufts and flowers
  // take their places from the same r, so another draw in this loop would move the flowers too.
  for (int i = 0; i < 6; ++i) {
    const float x = r.Real(-66, 66), y = r.Real(-48, 52);
    for (float lean : {-7.f, 0.f, 7.f}) Line(p, {{x, y}, {x + lean, y - 11}}, 3, Dark(color, .16f));
  }
  for (int i = 0; i < 3; ++i) {
    const float x = r.Real(-62, 62), y = r.Real(-44, 48);
    p.Fill(Path().Star(x, y, 8, 5, .6f), i % 2 ? Light(PINK, .5f) : WHITE);
    p.Fill(Path().Ellipse(x, y, 2.5f, 2.5f), GOLD);
  }
}
// What nobody has seen yet lies in mist. The ground shines through it.
void Mist(Sketch& p, Chance& r) {
  const Ink mist = Rgb(214, 220, 242);
  Slab(p, mist, 24, Dark(mist, .14f));
  // side mirrors the cloud, so that neighbouring cells in mist look less alike.
  const float x = r.Real(-22, 22), y = r.Real(-16, 30), side = r.Of(2) ? 1 : -1;
  Path cloud;
  for (auto [across, up, size] : {Vector3{-30, 0, 19}, {-6, 11, 25}, {22, 3, 20}})
    cloud.Ellipse(x + side * across, y - up, size, size * .8f);
  // The puffs and the flat bar go into one path and are filled together. Filled one by one in a
  // see-through white, they would show brighter patches where they overlap.
  p.Fill(cloud.Round(x - 50, y - 4, 100, 18, 9), Faint(WHITE, .7f));
}
// A word in the name chooses the kind of ground, and the first match wins. Names without such a
// word are told apart by their number, which selects the color and, for 1 and 6, something extra.
Picture Ground(const ArtOrder& o) {
  static const Ink colors[] = {Rgb(158, 220, 128), Rgb(204, 184, 246), Rgb(150, 146, 224),
                               Rgb(255, 190, 214), Rgb(140, 214, 232), Rgb(255, 170, 204)};
  constexpr int GRASS = 1, START = 6;
  Sketch p = Sheet(o, -150, 200, 300);
  if (o.Has("frame")) {
    // Only a line with no slab under it, so the middle stays open. The first corner is repeated at
    // the end because a stroke does not close by itself.
    Line(p, {{0, -92}, {92, -46}, {92, 46}, {0, 92}, {-92, 46}, {-92, -46}, {0, -92}}, 12,
         Rgb(255, 244, 150));
  } else if (o.Has("pedestal")) {
    // Copies from 24 up to -32 in a single flat ink merge into one column, without the rim and
    // face that Slab would add.
    for (float down = 24; down > -40; down -= 8) p.Fill(Hexagon(0, down, 97), Dark(STONE, .45f));
  } else if (o.Has("planks")) {
    Planks(p);
  } else if (o.Has("mist")) {
    // The name is the seed, here and in the branch below, so the look of a cell hangs on its name
    // and not on when it is painted.
    Chance r(o.name);
    Mist(p, r);
  } else {
    // Numbers count from 1 and wrap around: 1 takes the first color, 6 the last and 7 the first
    // again.
    const Ink color = colors[size_t(o.Number(0, 1) - 1) % std::size(colors)];
    Chance r(o.name);
    if (o.Number(0) == GRASS) {
      Grass(p, color, r);
      // Grass has its own tufts and flowers, so it leaves before the sparkles are added.
      return p.Done();
    }
    Slab(p, color, 24);
    for (int i = 0; i < 7; ++i)
      Sparkle(p, r.Real(-66, 66), r.Real(-52, 52), r.Real(5, 10), Faint(WHITE, .4f));
    if (o.Number(0) == START) {  // between what stands on the cells below
      p.Fill(Path().Round(-39, 52, 78, 25, 12), WHITE);
      // The lettering is placed from the top left corner of a drawing 200 wide, not from the
      // middle of the cell. There (100, 214) is x = 0, y = 64 of the sketch, the middle of the
      // white plate that runs from 52 to 77.
      return Overpaint(p.Done(), 200,
                       [](Painter& on) { WriteCentred(on, "START", {100, 214}, 20, {214, 36, 112, 255}); });
    }
  }
  return p.Done();
}
// The country far below the cells, seen from above.
Picture Land(const ArtOrder& o) {
  // The four inks of one landscape. The other shades in Land are lightened or darkened from these,
  // so a new country needs no more than a new row.
  struct Country {
    Ink field, water, leaves, blossom;
  };
  static const Country countries[] = {
      {Rgb(176, 222, 150), Rgb(150, 214, 244), Rgb(112, 190, 132), Rgb(255, 178, 208)},
      {Rgb(250, 224, 196), Rgb(156, 214, 244), Rgb(146, 196, 136), Rgb(255, 170, 190)},
      {Rgb(66, 66, 128), Rgb(84, 110, 190), Rgb(50, 56, 112), Rgb(98, 88, 170)},
      {Rgb(250, 206, 220), Rgb(170, 220, 250), Rgb(240, 150, 186), WHITE},
      {Rgb(170, 226, 214), Rgb(126, 200, 242), Rgb(100, 186, 176), Rgb(255, 226, 150)},
      {Rgb(104, 68, 132), Rgb(104, 118, 214), Rgb(72, 50, 112), Rgb(238, 150, 186)}};
  const Country& c = countries[size_t(o.Number(0, 1) - 1) % std::size(countries)];
  Sketch p = o.Sheet(1920, 1080);
  Chance r(o.name);
  p.Cover(Down(Light(c.field, .2f), 0, c.field, 1080));
  // Large faint patches, lighter and darker by turns, keep the field from looking like one even
  // gradient.
  for (int i = 0; i < 16; ++i)
    p.Fill(Path().Ellipse(r.Real(0, 1920), r.Real(0, 1080), r.Real(120, 300), r.Real(60, 140),
                          r.Real(-.4f, .4f)),
           Faint(i % 2 ? Light(c.field, .35f) : Dark(c.field, .1f), .5f));
  std::vector<Vector2> river;
  // The river starts above the sheet and ends below it, so the ends of the strokes stay out of
  // view. Its middle swings by 230 around a line drifting right: x is 520 at the top edge and
  // about 830 at y = 1080.
  for (float y = -60; y <= 1140; y += 30) river.push_back({520 + 230 * std::sin(y / 230) + y * .5f, y});
  // Three strokes along one line, each narrower than the last, give a bank, the water and a bright
  // middle. The bank shows 16 on either side, half of 150 - 118.
  Line(p, river, 150, Light(c.field, .5f));
  Line(p, river, 118, c.water);
  Line(p, river, 40, Light(c.water, .3f));
  for (int grove = 0; grove < 15; ++grove) {
    const float x = r.Real(0, 1920), y = r.Real(0, 1080);
    // Drops a grove whose middle is less than 200 beside the river, so there may be fewer than 15.
    // The formula repeats that of the river above, and the two must be changed together.
    if (std::abs(x - (520 + 230 * std::sin(y / 230) + y * .5f)) < 200) continue;
    for (int i = 0; i < 7; ++i) {
      const float size = r.Real(24, 44), left = x + r.Real(-100, 100), top = y + r.Real(-60, 60);
      // Blossom comes up only when the draw is 0; the other draws give leaves.
      const Ink leaves = r.Of(5) ? c.leaves : c.blossom;
      p.Fill(Path().Ellipse(left + 10, top + 16, size * 1.1f, size), Faint(Dark(c.field, .4f), .3f));
      // The dark outer ring of lobes goes first and the lighter inner ring over it. For a size of
      // 40 the outer lobes sit 24.8 from the middle with a radius of 20, the inner ones at 12 with
      // 13.6.
      for (const auto& [reach, round, color] :
           {std::tuple{.62f, .5f, Dark(leaves, .12f)}, std::tuple{.3f, .34f, leaves}})
        for (int lobe = 0; lobe < 7; ++lobe) {
          // Adding size to the angle turns each crown differently without another draw from r.
          const float turn = TURN * float(lobe) / 7 + size;
          p.Fill(Path().Ellipse(left + std::cos(turn) * size * reach, top + std::sin(turn) * size * reach,
                                size * round, size * round),
                 color);
        }
    }
  }
  for (int i = 0; i < 7; ++i)
    Cloud(p, r.Real(0, 1920), r.Real(60, 1060), r.Real(.8f, 1.5f), Faint(WHITE, .5f));
  return p.Done();
}

// ---------------------------------------------------------------- what stands upright
void Tree(Sketch& p, Ink leaves, Ink fruit) {
  p.Fill(Path().Polygon({{-10, -40}, {10, -40}, {13, 22}, {24, 34}, {-24, 34}, {-13, 22}}),
         Down(WOOD, -40, Dark(WOOD, .25f), 34));
  // All puffs share one gradient from -110 to -8 rather than each having its own, so the crown is
  // shaded as a single mass. The third number is the radius.
  for (auto [x, y, r] :
       {Vector3{-36, -34, 30}, {36, -34, 30}, {0, -30, 34}, {-26, -66, 33}, {27, -66, 33}, {0, -88, 32}})
    p.Fill(Path().Ellipse(x, y, r, r * .9f), Down(Light(leaves, .12f), -110, Dark(leaves, .22f), -8));
  for (auto [x, y, r] : {Vector3{-30, -76, 17}, {4, -98, 18}, {32, -72, 13}, {-42, -42, 11}})
    p.Fill(Path().Ellipse(x, y, r, r * .7f), Faint(Light(leaves, .55f), .7f));
  for (auto [x, y] : {Vector2{-40, -56}, {12, -84}, {38, -40}, {-8, -50}, {-18, -100}, {10, -26}})
    p.Fill(Path().Star(x, y, 8, 5, .65f), fruit);
}
void Rock(Sketch& p) {
  // x and y mark the middle of the foot and s scales around that point, so a boulder grows upward
  // from where it stands.
  const auto boulder = [&](float x, float y, float s) {
    p.Fill(Path()
               .Move(x - 50 * s, y)
               .Curve(x - 62 * s, y - 44 * s, x - 34 * s, y - 84 * s, x + 2 * s, y - 82 * s)
               .Curve(x + 40 * s, y - 84 * s, x + 62 * s, y - 36 * s, x + 50 * s, y)
               .Bend(x, y + 16 * s, x - 50 * s, y),
           Down(Light(STONE, .45f), y - 84 * s, Dark(STONE, .3f), y + 8 * s));
    p.Fill(Path().Ellipse(x - 16 * s, y - 56 * s, 20 * s, 11 * s, -.5f), Faint(WHITE, .5f));
  };
  // The small boulder comes second and stands lower, so it appears in front. The crack and the
  // moss below have fixed places on the large one and must be moved along with it.
  boulder(-12, 22, 1.05f);
  boulder(40, 30, .62f);
  Line(p, {{-2, -36}, {8, -18}, {0, 0}}, 4, Dark(STONE, .35f));
  p.Fill(Path().Ellipse(-8, -59, 26, 8, .1f).Ellipse(-28, -51, 10, 6), Dark(LEAF, .1f));
  Blob(p, -58, 28, 12, 9, STONE);
}
void Flowers(Sketch& p) {
  // The leaves come first so that the box hides their lower part.
  Blob(p, 0, -12, 62, 36, LEAF);
  Block(p, -66, 0, 132, 38, 10, WOOD);
  for (int i = 0; i < 5; ++i) {
    // Five heads stand 24 apart from -48 to 48. The odd ones are raised to -42 and pink, the even
    // ones stay at -20 and white.
    const float x = float(i) * 24 - 48, y = i % 2 ? -42 : -20;
    p.Fill(Path().Star(x, y, 17, 5, .62f), i % 2 ? PINK : WHITE);
    Blob(p, x, y, 5, 5, GOLD);
  }
}
void Chest(Sketch& p, Ink c) {
  Block(p, -60, -62, 120, 96, 22, c);
  for (float x : {-44.f, 30.f}) Block(p, x, -62, 14, 96, 4, GOLD);
  Block(p, -60, -24, 120, 8, 2, Dark(c, .5f));
  Block(p, -13, -34, 26, 32, 8, GOLD);
}
void Parasol(Sketch& p) {  // over a table for two
  for (float side : {-1.f, 1.f}) {
    for (float foot : {54.f, 82.f}) Line(p, {{side * 68, 6}, {side * foot, 34}}, 5, Dark(WOOD, .2f));
    Blob(p, side * 68, 4, 19, 8, PINK);
  }
  // The pole is painted before the table top and the canopy, which cover it where it passes
  // through them.
  Line(p, {{0, -90}, {0, 30}}, 8, WHITE);
  Blob(p, 0, 32, 26, 8, WOOD);
  Blob(p, 0, -10, 48, 13, WHITE);
  for (float x : {-24.f, 20.f}) Block(p, x, -32, 14, 22, 4, x < 0 ? GOLD : ICE);
  // A curve with one control point rises halfway towards it. From -66 with the control at -170 the
  // canopy peaks at -118, so its gradient starts at about that height.
  p.Fill(Path().Move(-80, -66).Bend(0, -170, 80, -66), Down(Light(LEAF, .4f), -120, LEAF, -66));
  p.Fill(Path().Heart(0, -90, 17), WHITE);
}
void Bouquet(Sketch& p) {
  p.Fill(Path().Polygon({{-50, -56}, {50, -56}, {0, 36}}), Down(WHITE, -56, GOLD, 36));
  // The test on y picks out only the flower at -88, which becomes the gold one on top.
  for (auto [x, y] : {Vector2{-32, -66}, {32, -66}, {0, -88}, {0, -54}})
    Blob(p, x, y, 24, 22, y < -80 ? GOLD : PINK);
  p.Fill(Path().Heart(0, -4, 16), PINK);
}
void Signboard(Sketch& p) {
  Block(p, -7, -40, 14, 74, 4, WOOD);
  Block(p, -50, -92, 100, 64, 12, WOOD);
  Block(p, -42, -84, 84, 48, 8, Light(GOLD, .7f));
  p.Fill(Path().Star(0, -60, 20), PINK);
}
void Gem(Sketch& p) {
  p.Fill(Path().Polygon({{0, -100}, {44, -48}, {0, 16}, {-44, -48}}), Down(ICE, -100, VIOLET, 16));
  // A faint white over the left half alone makes two facets out of one shape.
  p.Fill(Path().Polygon({{0, -100}, {0, 16}, {-44, -48}}), Faint(WHITE, .35f));
}
// The sign of lean says to which side the stick falls. Thing draws both states with the same
// brush, at -36 and 36, so the base does not move when one picture replaces the other.
void Lever(Sketch& p, float lean, Ink knob) {
  Block(p, -54, -10, 108, 44, 16, WOOD);
  Block(p, -44, 8, 88, 8, 4, GOLD);
  // The dark slot goes under the stick, which then seems to come out of it.
  p.Fill(Path().Ellipse(0, -8, 40, 11), EDGE);
  Line(p, {{0, -6}, {lean, -62}}, 12, Light(STONE, .2f));
  p.Fill(Path().Ellipse(lean, -70, 21, 21), Wash::Radial(lean - 7, -78, 34, Light(knob, .6f), knob));
}
void Arch(Sketch& p) {
  for (float x : {-84.f, 56.f}) Block(p, x, -110, 28, 150, 6, STONE);
  Block(p, -92, -136, 184, 34, 14, STONE);
}
void Gate(Sketch& p) {
  // The doors reach from -58 to 58, while the posts of the arch begin at 56 on either side. Arch
  // is painted last and covers those 2 units, so no gap opens at the hinges.
  Block(p, -58, -106, 116, 142, 2, VIOLET);
  Line(p, {{0, -104}, {0, 34}}, 4, EDGE);
  Blob(p, 0, -38, 24, 24, GOLD);
  Arch(p);
}
void Pillar(Sketch& p) {
  Blob(p, 0, 18, 54, 26, STONE);
  // The corners are square so that the straight sides meet the ellipses at their widest points,
  // above and below.
  Block(p, -54, -84, 108, 104, 0, STONE);
  Blob(p, 0, -84, 54, 26, Light(STONE, .5f));
}
void Plate(Sketch& p) {
  // The same ellipse in a darker ink, 10 lower, gives the plate its thickness.
  Blob(p, 0, 8, 64, 44, Dark(WHITE, .3f));
  Blob(p, 0, -2, 64, 44, WHITE);
  Blob(p, 0, -2, 40, 26, Dark(WHITE, .12f));
}
void Portal(Sketch& p) {
  // Rings are painted from the largest inward. The remainder by 4 is 0 for 76 and 40, which become
  // white, and 2 for 58 and 22, which become grey. Other radii could break this alternation.
  for (float r : {76.f, 58.f, 40.f, 22.f}) Blob(p, 0, 0, r, r * .72f, int(r) % 4 ? Dark(WHITE, .35f) : WHITE);
}
void Spikes(Sketch& p) {
  p.Fill(Path().Star(0, 0, 66, 10, .66f), WHITE);
  // The bar and the dot below it form an exclamation mark on the star.
  Line(p, {{0, -24}, {0, 6}}, 13, EDGE);
  Blob(p, 0, 25, 7, 7, EDGE);
}
void Torch(Sketch& p) {
  Block(p, -9, -50, 18, 84, 6, WOOD);
  // The bowl ends at -70, just where Flame begins at -68. The two are separate pictures with the
  // same origin, so they fit when laid over each other; move one and the other must follow.
  p.Fill(Path().Polygon({{-34, -70}, {34, -70}, {18, -40}, {-18, -40}}), Dark(STONE, .25f));
}
void Flame(Sketch& p) {
  p.Fill(Path().Move(0, -146).Curve(44, -100, 40, -70, 0, -68).Curve(-40, -70, -44, -100, 0, -146),
         Down(FIRE, -140, GOLD, -70));
}
void Crate(Sketch& p) {
  Block(p, -56, -76, 112, 112, 8, WOOD);
  Block(p, -42, -62, 84, 84, 2, Dark(WOOD, .2f));
  // Each board runs from side at the top to -side at the bottom, so the two cross.
  for (float side : {-40.f, 40.f}) Line(p, {{side, -60}, {-side, 20}}, 12, Light(WOOD, .2f));
}
void Vent(Sketch& p) {
  p.Fill(Path().Polygon({{-76, 38}, {-30, -60}, {30, -60}, {76, 38}}),
         Down(Rgb(150, 104, 104), -60, Rgb(104, 76, 96), 38));
  Line(p, {{-8, -56}, {-22, -10}, {-40, 28}}, 16, FIRE);
  // The glowing mouth is painted last and covers the upper end of the lava stream.
  Blob(p, 0, -60, 30, 13, GOLD);
}
void Bus(Sketch& p) {
  // Painted first, so that the roof, which starts at -72, covers the lower half of the load.
  Block(p, -76, -80, 138, 16, 7, Dark(PINK, .12f));  // what it carries on its roof
  Block(p, -94, -72, 188, 94, 20, Rgb(255, 244, 236));
  // These pieces pass the edges of the rounded body: the windscreen reaches x = 103 where the body
  // ends at 94, and the wheel arches reach down to 43 where it ends at 22. Inside holds them to
  // what is already painted.
  p.Inside([](Sketch& body) {
    Block(body, -94, -18, 188, 40, 0, PINK);
    body.Fill(Path().Round(-94, -20, 188, 5, 1), GOLD);
    body.Fill(Path().Round(-94, 14, 188, 8, 1), Dark(PINK, .4f));
    Block(body, 73, -60, 30, 38, 9, ICE);
    for (float x : {-50.f, 54.f}) body.Fill(Path().Ellipse(x, 20, 23, 23), Dark(PINK, .55f));
  });
  for (float x : {-86.f, -42.f, 2.f}) Block(p, x, -60, 40, 34, 8, ICE);
  Block(p, 46, -60, 22, 34, 7, ICE);
  for (float x : {52.f, 80.f}) Line(p, {{x, -38}, {x + 9, -53}}, 3, Faint(WHITE, .8f));
  Line(p, {{50, -10}, {58, -10}}, 3, WHITE);  // the handle of the driver's door
  // x comes unchanged from the list, so comparing it with 2 picks the middle star, the large one.
  for (float x : {-14.f, 2.f, 18.f}) p.Fill(Path().Star(x, 0, x == 2 ? 12.f : 7.f), Light(GOLD, .2f));
  Blob(p, 87, -4, 5, 7, Light(GOLD, .5f));
  Blob(p, -90, -4, 3, 7, Rgb(232, 60, 84));
  // The tires come after the body and outside of Inside, because they have to stand out below it.
  for (float x : {-50.f, 54.f})
    Blob(p, x, 22, 18, 18, EDGE), Blob(p, x, 22, 10, 10, STONE), Blob(p, x, 22, 5, 5, WHITE);
}

// ---------------------------------------------------------------- what covers a cell
void Cracks(Sketch& p, float width, Ink c) {
  // Lava and Crust use the same lines, so the cracks stay in place when one cover takes over from
  // the other. Each branch begins on a point of the first line; move that point in both.
  static const std::vector<Vector2> lines[] = {
      {{-88, -20}, {-50, -10}, {-22, 10}, {12, -6}, {44, 12}, {88, 2}},
      {{-22, 10}, {-32, 40}, {-50, 62}},
      {{12, -6}, {0, -44}, {22, -76}},
      {{44, 12}, {32, 44}, {46, 64}},
      {{-50, -10}, {-42, -38}, {-58, -58}}};
  for (auto& line : lines) Line(p, line, width, c);
}
void Snowflake(Sketch& p, float x, float y, float r, Ink c) {
  for (int arm = 0; arm < 6; ++arm) {
    // The half step sets the arms at 30, 90, 150 degrees and so on, so that two of them stand
    // upright.
    const float turn = TURN * (float(arm) + .5f) / 6;
    // Turns a place on the arm into a place on the sketch: reach runs along the arm and side
    // across it, both as shares of r.
    auto at = [&](float reach, float side) {
      return Vector2{x + r * (reach * std::cos(turn) - side * std::sin(turn)),
                     y + r * (reach * std::sin(turn) + side * std::cos(turn))};
    };
    Line(p, {at(0, 0), at(1, 0)}, r * .17f, c);
    Line(p, {at(.85f, .28f), at(.55f, 0), at(.85f, -.28f)}, r * .14f, c);
  }
}
void Lava(Sketch& p) {
  // A depth of 0 leaves out the sides, since this lies on a cell that has its own.
  Slab(p, Rgb(240, 92, 44), 0);
  Cracks(p, 17, Rgb(255, 164, 56));
  Cracks(p, 7, Rgb(255, 242, 160));
  // The glows sit on three of the points where the cracks branch.
  for (auto [x, y] : {Vector2{-22, 10}, {12, -6}, {44, 12}}) Glow(p, {x, y}, 34, Rgb(255, 236, 140, .7f));
}
void Crust(Sketch& p) {
  Slab(p, Rgb(146, 134, 166), 0);
  Cracks(p, 9, Rgb(84, 70, 108));
  Cracks(p, 3, Rgb(255, 150, 96));
}
void Ice(Sketch& p) {
  Slab(p, Rgb(120, 206, 250), 0);
  for (auto [x, y] : {Vector2{-56, 26}, {58, -30}})
    p.Fill(Path().Polygon({{x - 24, y + 14}, {x + 8, y - 26}, {x + 26, y - 12}, {x - 8, y + 28}}),
           Faint(WHITE, .45f));
  Snowflake(p, 0, 0, 50, WHITE);
  for (auto [x, y] : {Vector2{-52, -32}, {50, 36}, {8, 68}}) Sparkle(p, x, y, 13, WHITE);
}
void Lift(Sketch& p) {
  p.Fill(Hexagon(0, 0, 84), GOLD);
  p.Fill(Hexagon(0, 0, 70), STONE);
  // The sign flips the triangle, which gives one arrow up and one down.
  for (float side : {-1.f, 1.f})
    p.Fill(Path().Polygon({{-26, side * 8}, {26, side * 8}, {0, side * 42}}), WHITE);
}

// ---------------------------------------------------------------- what turns, seen from above
void Ball(Sketch& p) {
  p.Fill(Path().Ellipse(0, 0, 90, 90), Wash::Radial(-26, -30, 130, Rgb(190, 190, 214), Rgb(76, 72, 108)));
  p.Fill(Path().Star(0, 0, 40), Faint(WHITE, .6f));
}
void Hammer(Sketch& p) {  // of the kind that squeaks
  Block(p, -92, -9, 110, 18, 8, GOLD);
  Block(p, -92, -12, 40, 24, 10, PINK);
  // The head starts at 14 and covers the end of the handle, which reaches 18.
  Block(p, 14, -52, 54, 104, 4, PINK);
  for (float y : {-34.f, -17.f, 0.f, 17.f, 34.f}) Line(p, {{18, y}, {64, y}}, 5, Dark(PINK, .25f));
  for (float y : {-74.f, 48.f}) Block(p, 6, y, 70, 26, 10, GOLD);
}
// The muzzle ends at 38, and the rest of the sheet to the right stays empty. Snow is a sheet of
// its own and points the same way.
void Cannon(Sketch& p) {  // leaves room for its snow
  Block(p, -40, -24, 70, 48, 8, ICE);
  Block(p, 18, -33, 20, 66, 8, WHITE);
  Blob(p, -44, 0, 44, 44, Rgb(96, 160, 240));
  Snowflake(p, -44, 0, 30, WHITE);
}
void Snow(Sketch& p) {  // blown to the right
  p.Fill(Path().Polygon({{-92, -22}, {40, -66}, {40, 66}, {-92, 22}}),
         Wash::Linear(-92, 0, WHITE, 60, 0, Rgb(190, 234, 255)));
  for (auto [x, y, r] : {Vector3{26, -44, 36}, {26, 44, 36}, {46, 0, 50}}) Blob(p, x, y, r, r, WHITE);
  Snowflake(p, 34, 0, 46, Rgb(80, 150, 236));
}
void Wings(Sketch& p) {
  Blob(p, 0, 0, 84, 84, Light(VIOLET, .72f));
  // The three tips lie a third of a turn apart, each about 74 from the middle, so the wheel stays
  // balanced as it turns.
  for (auto tip : {Vector2{74, 0}, {-37, 64}, {-37, -64}}) {
    p.Fill(Path().Stroke({{0, 0}, tip * .82f}, 10, 42), VIOLET);
    p.Fill(Path().Stroke({{0, 0}, tip * .82f}, 3, 22), Light(VIOLET, .45f));
  }
  Blob(p, 0, 0, 20, 20, GOLD);
}
void Spot(Sketch& p) {  // round the feet of the player's idol
  p.Fill(Path().Ellipse(0, 0, 92, 88), WHITE);
  p.Fill(Path().Ellipse(0, 0, 80, 74), Wash::Radial(0, 0, 84, Light(PINK, .6f), PINK));
}

Picture Cover(const ArtOrder& o) {
  Sketch p = Sheet(o, -150, 200, 260);
  (o.Has("lava") ? Lava : o.Has("ice") ? Ice : Crust)(p);
  return p.Done();
}
Picture Thing(const ArtOrder& o) {
  // The keys are the names of the pictures without their first word. Lambdas are used where a
  // brush needs inks or a lean of its own; they capture nothing, so they fit the plain function
  // pointer.
  static const std::map<std::string, void (*)(Sketch&)> brushes{
      {"obstacle_2101", [](Sketch& p) { Tree(p, LEAF, Light(PINK, .4f)); }},
      {"obstacle_2102", Rock},
      {"obstacle_2103", Flowers},
      {"obstacle_2104", [](Sketch& p) { Tree(p, Rgb(72, 92, 168), Rgb(255, 226, 130)); }},
      {"figure_treasure", [](Sketch& p) { Chest(p, WOOD); }},
      {"figure_treasure_rare", [](Sketch& p) { Chest(p, PINK); }},
      {"figure_parasol", Parasol},
      {"figure_bouquet", Bouquet},
      {"figure_signboard", Signboard},
      {"figure_gem", Gem},
      {"figure_lever", [](Sketch& p) { Lever(p, -36, PINK); }},
      {"figure_lever_on", [](Sketch& p) { Lever(p, 36, LEAF); }},
      {"figure_arch", Arch},
      {"figure_gate", Gate},
      {"figure_pillar", Pillar},
      {"figure_plate", Plate},
      {"figure_portal", Portal},
      {"figure_spikes", Spikes},
      {"figure_torch", Torch},
      {"figure_flame", Flame},
      {"figure_crate", Crate},
      {"figure_vent", Vent},
      {"figure_bus", Bus},
      {"figure_lift", Lift},
      {"disc_ball", Ball},
      {"disc_hammer", Hammer},
      {"disc_cannon", Cannon},
      {"disc_snow", Snow},
      {"disc_wings", Wings},
      {"disc_spot", Spot}};
  // These lie on the floor, so they get no shadow. A new flat figure has to be listed here as well
  // as above.
  static const std::set<std::string> flat{"figure_plate", "figure_portal", "figure_spikes", "figure_lift"};
  // Cuts everything up to the first underscore: "dungeon_figure_gem" becomes "figure_gem".
  const std::string name = o.name.substr(o.name.find('_') + 1);
  const bool isDisc = o.Has("disc");
  Sketch p = isDisc ? Sheet(o, -100, 200, 200) : Sheet(o, -150, 200, 260), ground = p.Blank();
  // at throws std::out_of_range for a name that is not in the table.
  brushes.at(name)(p);
  // The outline is added while the thing is alone on its sketch. The shadow is on a second one, so
  // it gets no edge. The width follows the sheet: about 2.9 for 200.
  p.Outline(EDGE, float(o.width) / 70);
  if (!isDisc && !flat.contains(name)) ground.Fill(Path().Ellipse(4, 38, 84, 17), Faint(EDGE, .3f));
  ground.Over(p);
  return ground.Done();
}

REGISTER ArtPainter("dungeon_ground", 200, 300, Ground);
REGISTER ArtPainter("dungeon_frame", 200, 300, Ground);
REGISTER ArtPainter("dungeon_pedestal", 200, 300, Ground);
REGISTER ArtPainter("dungeon_mist", 200, 300, Ground);
REGISTER ArtPainter("dungeon_land", 1920, 1080, Land);
REGISTER ArtPainter("dungeon_obstacle", 200, 260, Thing);
REGISTER ArtPainter("dungeon_figure", 200, 260, Thing);
// These names also begin with "dungeon_figure", but the table in Thing has no entry for lava, ice
// or crust. They need painters of their own.
REGISTER ArtPainter("dungeon_figure_lava", 200, 260, Cover);
REGISTER ArtPainter("dungeon_figure_ice", 200, 260, Cover);
REGISTER ArtPainter("dungeon_figure_crust", 200, 260, Cover);
REGISTER ArtPainter("dungeon_disc", 200, 200, Thing);
}  // namespace
