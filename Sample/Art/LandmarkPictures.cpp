// The boards of field and territory: islands in the sky, and the houses of a little town. A landmark is drawn
// 360 wide and 300 high, and stands on y = 220.
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolPictures.h"

using namespace Engine;
using namespace Brushes;

namespace {
// Doors and some walls are measured from here, but many buildings have 220 written into their
// numbers, such as 128 + 92 in Arena. Moving the ground means changing those as well.
constexpr float GROUND = 220;
const Ink PINK = Rgb(255, 124, 174), BLUE = Rgb(108, 176, 255), GOLD = Rgb(255, 200, 70),
          VIOLET = Rgb(172, 132, 244), MINT = Rgb(72, 208, 176), CORAL = Rgb(255, 132, 116),
          CREAM = Rgb(255, 246, 232), GLASS = Rgb(186, 228, 255), NIGHT = Rgb(84, 70, 130),
          GRASS = Rgb(160, 226, 130);

void Block(Sketch& p, float x, float y, float w, float h, Ink c, float radius = 6) {
  // The shade goes from a lighter top to a slightly darker foot, measured on the block itself, so
  // blocks of the same colour still stand out where they meet.
  p.Fill(Path().Round(x, y, w, h, radius), Down(Light(c, .18f), y, Dark(c, .08f), y + h));
}
void Disc(Sketch& p, float x, float y, float r, Ink c) { p.Fill(Path().Ellipse(x, y, r, r), c); }
void Roof(Sketch& p, float x, float y, float w, float h, Ink c, float ridge = 0) {
  // (x, y) is the left end of the eaves, and the roof rises h above it. The ridge is the length of
  // the flat top: for Dorm, 244 wide with a ridge of 170, it runs from x = 95 to 265. Without one
  // the roof ends in a point.
  p.Fill(Path().Polygon({{x, y}, {x + (w - ridge) / 2, y - h}, {x + (w + ridge) / 2, y - h}, {x + w, y}}),
         Down(Light(c, .2f), y - h, c, y));
  Block(p, x - 4, y - 4, w + 8, 9, Dark(c, .12f), 4);
}
void Windows(Sketch& p, float x, float y, int count, float step, float w, float h, Ink glass = GLASS) {
  // The step counts from one left edge to the next and has to be more than w + 4, or the white
  // frames touch. In Arena 34 for windows of 22 leaves 8 between the frames. A single window needs
  // no step, so callers pass 0.
  for (int i = 0; i < count; ++i) {
    p.Fill(Path().Round(x + float(i) * step - 2, y - 2, w + 4, h + 4, 6), WHITE);
    Block(p, x + float(i) * step, y, w, h, glass, 4);
  }
}
void Door(Sketch& p, Ink c, float x = 180) {
  // x is the middle of the door. The ellipse rounds off the top at 62 above the ground, and the
  // light line divides the two wings.
  p.Fill(Path().Round(x - 20, GROUND - 48, 40, 48, 3).Ellipse(x, GROUND - 46, 20, 16), Dark(c, .25f));
  p.Fill(Path().Round(x - 1, GROUND - 58, 2, 58, 1), Light(c, .4f));
}
void Tree(Sketch& p, float x, float y, float s, Ink leaves) {
  // s scales the tree about the point (x, y), near its foot. At s = 1 the trunk goes 2 below y and
  // the crown reaches 55 above it.
  Block(p, x - 3 * s, y - 16 * s, 6 * s, 18 * s, Rgb(160, 116, 92), 2);
  p.Fill(Path()
             .Ellipse(x, y - 36 * s, 17 * s, 19 * s)
             .Ellipse(x - 11 * s, y - 24 * s, 13 * s, 12 * s)
             .Ellipse(x + 11 * s, y - 24 * s, 13 * s, 12 * s),
         Down(Light(leaves, .25f), y - 52 * s, Dark(leaves, .1f), y - 12 * s));
}
void Flag(Sketch& p, float x, float y, Ink c) {
  // (x, y) is the foot of the pole. Callers put it behind a roof or on top of a wall, and paint
  // the flag first where the foot must be hidden.
  p.Fill(Path().Stroke({{x, y}, {x, y - 40}}, 3), WHITE);
  p.Fill(Path().Polygon({{x + 1, y - 40}, {x + 28, y - 31}, {x + 1, y - 22}}), c);
}
void Star(Sketch& p, float x, float y, float r, Ink c = GOLD) { p.Fill(Path().Star(x, y, r, 5, .52f), c); }

// ---- of the field
void Arena(Sketch& p) {
  // Flags and dome come before the hall, which hides the feet of the poles and the lower half of
  // the ellipse.
  for (float x : {84.f, 276.f}) Flag(p, x, 132, GOLD);
  p.Fill(Path().Ellipse(180, 134, 96, 70), Down(WHITE, 64, Light(PINK, .3f), 140));
  for (float x : {-56.f, 0.f, 56.f})
    p.Fill(Path().Stroke(CurvePoints({180, 66}, {180 + x * .7f, 76}, {180 + x, 104}, {180 + x, 134}), 3),
           PINK);
  Block(p, 68, 128, 224, 92, CREAM, 14);
  Block(p, 60, 122, 240, 20, PINK, 10);
  // The right pair is the left one mirrored about x = 180: the left starts at 84, and the right
  // ends at 220 + 34 + 22 = 276, which is 360 - 84.
  Windows(p, 84, 156, 2, 34, 22, 44, VIOLET), Windows(p, 220, 156, 2, 34, 22, 44, VIOLET);
  Door(p, PINK), Star(p, 180, 48, 26);
}
void Tower(Sketch& p) {
  for (int i = 0; i < 4; ++i) {
    // Each floor is 30 narrower than the one below and has one window less, at a step of 30, so
    // the row stays in the middle: on the lowest, 150 wide, 21 units remain on both sides. The
    // floors begin at y = 178, 136, 94 and 52.
    const float w = 150 - 30 * float(i), y = GROUND - 42 * float(i + 1);
    Block(p, 180 - w / 2, y, w, 42, Light(BLUE, .65f), 4);
    Windows(p, 180 - w / 2 + 21, y + 14, 4 - i, 30, 18, 20, BLUE);
    Block(p, 172 - w / 2, y - 4, w + 16, 9, BLUE, 4);
  }
  Roof(p, 150, 50, 60, 26, VIOLET), Star(p, 180, 20, 15);
}
void Dice(Sketch& p) {
  // The rear die comes first, since the front one covers its left edge from 196 to 202. The spots
  // are placed around the middles of the dice, (238, 178) and (140, 158), and the heart is the
  // fifth spot of the front die.
  Block(p, 196, 136, 84, 84, PINK, 18);
  for (float d : {-22.f, 0.f, 22.f}) Disc(p, 238 + d, 178 + d, 8, WHITE);
  Block(p, 78, 96, 124, 124, CREAM, 24);
  for (float x : {-32.f, 32.f})
    for (float y : {-32.f, 32.f}) Disc(p, 140 + x, 158 + y, 11, NIGHT);
  p.Fill(Path().Heart(140, 158, 16), CORAL);
  Flag(p, 240, 136, GOLD), Star(p, 128, 62, 22);
}
void Book(Sketch& p) {
  p.Fill(Path().Round(62, 112, 236, 108, 12), VIOLET);
  // k mirrors the page about the spine at x = 180. The shade runs from violet at the spine to
  // cream 60 units out, so the pages seem to sink into the fold.
  for (float k : {-1.f, 1.f}) {
    p.Fill(Path()
               .Move(180, 112)
               .Bend(180 + k * 50, 84, 180 + k * 108, 98)
               .Line(180 + k * 108, 202)
               .Bend(180 + k * 50, 190, 180, 212),
           Wash::Linear(180, 0, Light(VIOLET, .7f), 180 + k * 60, 0, CREAM));
    for (float y : {128.f, 148.f, 168.f})
      p.Fill(Path().Stroke({{180 + k * 22, y + 4}, {180 + k * 88, y - 4}}, 4), Light(VIOLET, .4f));
  }
  p.Fill(Path().Heart(180, 56, 30), Down(Light(PINK, .3f), 30, PINK, 86));
  Star(p, 116, 58, 14), Star(p, 246, 50, 17);
}
void Trophy(Sketch& p) {
  // The handles end inside the cup's outline, which is painted over them, so their ends don't
  // show.
  for (float k : {-1.f, 1.f})
    p.Fill(Path().Stroke(
               CurvePoints({180 + k * 50, 56}, {180 + k * 104, 40}, {180 + k * 90, 112}, {180 + k * 30, 118}),
               11),
           Dark(GOLD, .1f));
  Block(p, 169, 126, 22, 48, Dark(GOLD, .1f));
  p.Fill(Path()
             .Move(120, 38)
             .Line(240, 38)
             .Curve(240, 110, 214, 140, 180, 140)
             .Curve(146, 140, 120, 110, 120, 38),
         Wash::Linear(120, 0, Light(GOLD, .55f), 240, 0, Dark(GOLD, .06f)));
  Block(p, 112, 30, 136, 15, GOLD, 7), Block(p, 140, 164, 80, 20, GOLD), Block(p, 112, 182, 136, 38, NIGHT);
  Star(p, 180, 86, 26, WHITE);
}
void MovieCamera(Sketch& p) {
  for (float x : {124.f, 170.f, 216.f}) p.Fill(Path().Stroke({{170, 160}, {x, GROUND}}, 9), NIGHT);
  for (float x : {136.f, 202.f}) {
    Disc(p, x, 62, 33, NIGHT);
    // 1.257 is about a fifth of a full turn, which spreads the five holes evenly. They reach 19 +
    // 7 = 26 from the middle, within the reel's 33.
    for (int i = 0; i < 5; ++i)
      Disc(p, x + 19 * std::cos(float(i) * 1.257f), 62 + 19 * std::sin(float(i) * 1.257f), 7, CREAM);
  }
  // The lens starts at x = 226, behind the body that ends at 234, so the body must be painted
  // after it.
  p.Fill(Path().Polygon({{226, 116}, {286, 92}, {286, 166}, {226, 142}}), NIGHT);
  Block(p, 100, 90, 134, 78, MINT, 16);
  p.Fill(Path().Polygon({{154, 110}, {190, 129}, {154, 148}}), WHITE);
}
void Bus(Sketch& p) {
  // The strings meet at (176, 104), just behind the upper edge of the bus, and each balloon covers
  // the upper end of its own string.
  for (auto [x, c] : {std::pair(132.f, PINK), {176.f, GOLD}, {220.f, VIOLET}}) {
    p.Fill(Path().Stroke({{x, 70}, {176, 104}}, 2), WHITE);
    p.Fill(Path().Ellipse(x, 52, 19, 23), Down(Light(c, .4f), 30, c, 74));
  }
  Block(p, 62, 102, 236, 102, Rgb(80, 200, 232), 26);
  p.Fill(Path().Round(62, 164, 236, 12, 1), WHITE);
  Windows(p, 80, 118, 5, 42, 32, 34, NIGHT);
  for (float x : {116.f, 244.f}) Disc(p, x, 202, 21, NIGHT), Disc(p, x, 202, 9, CREAM);
  Disc(p, 290, 184, 6, GOLD);
}
void Billboard(Sketch& p) {
  for (float x : {116.f, 232.f}) Block(p, x, 160, 12, 60, NIGHT, 2);
  Block(p, 70, 44, 220, 130, CORAL, 16), Block(p, 86, 60, 188, 98, CREAM, 8);
  for (int i = 0; i < 10; ++i)
    for (float y : {52.f, 166.f}) Disc(p, 90 + float(i) * 20, y, 4, Light(GOLD, .5f));
  Star(p, 134, 110, 36, PINK);
  for (int i = 0; i < 3; ++i) Block(p, 182, 82 + float(i) * 21, 76 - float(i) * 14, 11, i ? GOLD : VIOLET, 5);
}

void Stairs(Sketch& p) {  // always one step higher
  for (int i = 0; i < 3; ++i) {
    // The steps are 44, 84 and 124 high, with their tops at y = 176, 136 and 96. Each is painted
    // down to the ground, and its white tread sticks out by 4 on both sides.
    const float x = 62 + 80 * float(i), y = GROUND - 44 - 40 * float(i);
    Block(p, x, y, 76, GROUND - y, Light(i == 2 ? GOLD : BLUE, i == 2 ? .2f : .55f - .2f * float(i)), 8);
    Block(p, x - 4, y - 6, 84, 14, WHITE, 7);
  }
  p.Fill(Path().Stroke(CurvePoints({84, 128}, {96, 74}, {130, 52}, {176, 54}), 15), CORAL);
  p.Fill(Path().Polygon({{168, 28}, {206, 56}, {168, 82}}), CORAL);
  Star(p, 258, 66, 32), Star(p, 258, 66, 17, WHITE);
}
void StarStage(Sketch& p) {  // under a star as high as the house
  for (float x : {70.f, 290.f}) Star(p, x, 120, 24, PINK), Star(p, x > 180 ? x - 22 : x + 22, 62, 17, BLUE);
  // The dark star is larger and 2 units lower than the golden one, so it shows as a rim that is a
  // little thicker below.
  Star(p, 180, 100, 88, Dark(GOLD, .12f)), Star(p, 180, 98, 76, GOLD), Star(p, 180, 98, 44, Light(GOLD, .6f));
  p.Fill(Path().Ellipse(180, 188, 124, 24), Light(VIOLET, .5f));
  Block(p, 56, 186, 248, 34, VIOLET, 12);
  for (int i = 0; i < 9; ++i) Disc(p, 76 + float(i) * 26, 203, 6, Light(GOLD, .5f));
}
void Fortress(Sketch& p) {  // a stage behind walls
  // Painted from back to front: the hall with its roof, then the two towers, then the wall with
  // the door. The wall overlaps each tower by 6 units, so another order would show seams.
  Block(p, 120, 78, 120, 100, Light(MINT, .6f)), Roof(p, 108, 82, 144, 46, MINT, 40), Flag(p, 180, 44, CORAL);
  p.Fill(Path().Heart(180, 108, 17), PINK);
  for (float x : {60.f, 236.f}) {
    Block(p, x, 112, 64, 108, CREAM, 4), Windows(p, x + 22, 150, 1, 0, 20, 30, MINT);
    for (int i = 0; i < 3; ++i) Block(p, x - 4 + 26 * float(i), 98, 20, 22, CREAM, 3);
  }
  Block(p, 118, 156, 124, 64, Dark(CREAM, .06f), 3), Door(p, MINT);
  for (int i = 0; i < 4; ++i) Block(p, 122 + 32 * float(i), 144, 20, 18, Dark(CREAM, .06f), 3);
}

// ---- of the territory
void Market(Sketch& p) {
  Block(p, 76, 84, 208, 136, CREAM), Block(p, 116, 48, 128, 44, Rgb(255, 164, 60), 14),
      Star(p, 180, 71, 17, WHITE);
  // The shop window takes x from 92 to 196, so the door moves from the middle to 242. The goods
  // below end at y = 202, the lower edge of that window.
  Windows(p, 92, 156, 1, 0, 104, 46), Door(p, GOLD, 242);
  for (int i = 0; i < 3; ++i) Block(p, 102 + float(i) * 30, 180, 24, 22, CampColor(i + 1), 4);
  // Eight strips of 29 run from 64 to 296 and are centred on 180. Each ellipse sits on the middle
  // of its strip, 14.5 from the edge, and makes the rounded hem.
  for (int i = 0; i < 8; ++i)
    p.Fill(Path().Round(64 + float(i) * 29, 102, 29, 30, 1).Ellipse(78.5f + float(i) * 29, 132, 14.5f, 13),
           i % 2 ? WHITE : CORAL);
}
void Studio(Sketch& p) {
  Block(p, 70, 76, 220, 144, Light(PINK, .7f)), Block(p, 60, 64, 240, 20, PINK, 8);
  // In the lower row a step of 132 leaves the space between 140 and 220 free for the door.
  Windows(p, 88, 98, 4, 48, 40, 44), Windows(p, 88, 164, 2, 132, 52, 36), Door(p, PINK);
  Disc(p, 180, 48, 32, PINK), Disc(p, 180, 48, 26, WHITE), Star(p, 180, 49, 21);
}
void Gym(Sketch& p) {
  p.Fill(Path().Ellipse(180, 130, 112, 72), Down(Light(BLUE, .5f), 58, Rgb(56, 176, 224), 130));
  Block(p, 68, 128, 224, 92, CREAM), Block(p, 60, 122, 240, 12, Rgb(40, 150, 204));
  for (float x : {166.f, 194.f}) Star(p, x, 94, 19, x < 180 ? WHITE : GOLD);
  Windows(p, 84, 154, 2, 34, 24, 40), Windows(p, 218, 154, 2, 34, 24, 40), Door(p, BLUE);
}
void Club(Sketch& p) {
  // The side towers come first, as the main house overlaps them by 6 on each side. Each flag
  // starts at y = 72, behind a roof that reaches up to 64, so it seems to stand on the point.
  for (float x : {66.f, 238.f}) {
    Flag(p, x + 28, 72, PINK), Block(p, x, 108, 56, 112, CREAM), Roof(p, x - 4, 110, 64, 46, MINT);
    Windows(p, x + 17, 134, 1, 0, 22, 36);
  }
  Block(p, 116, 100, 128, 120, Light(MINT, .8f)), Roof(p, 106, 102, 148, 62, MINT), Door(p, MINT);
  p.Fill(Path().Heart(180, 130, 17), PINK);
}
void Theater(Sketch& p) {
  Block(p, 76, 96, 208, 124, Light(VIOLET, .45f)), Roof(p, 64, 98, 232, 56, VIOLET), Star(p, 180, 74, 17);
  // The columns begin at y = 136 and the dark beam ends at 138, so the beam has to follow them to
  // cover their tops.
  for (float x : {86.f, 122.f, 220.f, 256.f}) Block(p, x, 136, 18, 84, CREAM, 3);
  Block(p, 70, 110, 220, 28, NIGHT, 8), Door(p, CORAL);
  for (int i = 0; i < 11; ++i) Disc(p, 85 + float(i) * 19, 124, 5, Light(GOLD, .4f));
}
void Office(Sketch& p) {
  Block(p, 206, 116, 76, 104, CREAM), Windows(p, 224, 134, 1, 0, 42, 24), Windows(p, 224, 174, 1, 0, 42, 24);
  // The main house is 126 wide from x = 88, so door, clock and windows are set around its middle,
  // 151, and not around 180.
  Block(p, 88, 44, 126, 176, Light(BLUE, .55f)), Block(p, 80, 36, 142, 14, BLUE), Door(p, BLUE, 151);
  Windows(p, 103, 118, 3, 34, 27, 26);
  Disc(p, 151, 82, 24, WHITE);
  p.Fill(Path().Stroke({{151, 66}, {151, 82}, {163, 88}}, 4), NIGHT);
}
void Dorm(Sketch& p) {
  // The chimney goes down to y = 84 and the roof is painted over it, so only the part above the
  // slope remains.
  Block(p, 236, 40, 22, 44, Rgb(200, 140, 120)), Block(p, 72, 98, 216, 122, CREAM),
      Roof(p, 58, 100, 244, 50, CORAL, 170);
  Windows(p, 90, 116, 5, 38, 28, 30, Light(GOLD, .4f)), Windows(p, 90, 168, 2, 152, 28, 30), Door(p, CORAL);
  p.Fill(Path().Heart(180, 74, 13), WHITE);
}

// ---- of the memorial stories' town
void Cafe(Sketch& p) {
  const Ink brown = Rgb(190, 132, 104);
  Block(p, 84, 112, 192, 108, CREAM), Roof(p, 70, 114, 220, 40, brown, 160), Door(p, MINT, 236);
  Windows(p, 102, 160, 2, 48, 40, 40, Light(GOLD, .4f));
  for (int i = 0; i < 7; ++i) p.Fill(Path().Ellipse(96 + float(i) * 28, 126, 14, 18), i % 2 ? WHITE : MINT);
  // Ring, hole and cup in this order: the cup covers the left half of the ring, and what is left
  // is its handle.
  Disc(p, 212, 48, 15, WHITE), Disc(p, 212, 48, 7, brown), Block(p, 152, 28, 56, 46, WHITE, 16);
  p.Fill(Path().Heart(180, 52, 12), PINK);
}
void Shrine(Sketch& p) {
  const Ink red = Rgb(244, 88, 84);
  Block(p, 132, 146, 96, 74, CREAM), Roof(p, 112, 148, 136, 36, MINT, 60), Door(p, GOLD);
  // The gate is painted after the house and so stands before it. Its beams follow the posts to
  // cover their tops, with the dark one over the red.
  for (float x : {92.f, 250.f}) Block(p, x, 66, 18, 154, red, 3), Block(p, x - 3, 204, 24, 18, NIGHT, 3);
  Block(p, 76, 90, 208, 14, red, 3), Block(p, 169, 68, 22, 34, GOLD, 3);
  p.Fill(Path().Stroke(CurvePoints({64, 56}, {130, 68}, {230, 68}, {296, 56}), 16), red);
  p.Fill(Path().Stroke(CurvePoints({58, 44}, {130, 57}, {230, 57}, {302, 44}), 10), NIGHT);
}
void Park(Sketch& p) {
  Tree(p, 100, 190, 2.6f, Rgb(96, 196, 112)), Tree(p, 262, 186, 2.3f, Light(PINK, .3f));
  Block(p, 112, 190, 136, 34, CREAM, 14), Block(p, 171, 140, 18, 54, CREAM),
      Block(p, 146, 136, 68, 14, CREAM, 7);
  p.Fill(Path().Ellipse(180, 193, 60, 8), BLUE);
  // k sets how far a jet flies: the outer ones come down 54 from the middle, still within the
  // water, which is 60 wide to each side.
  for (float k : {-1.f, -.45f, .45f, 1.f})
    p.Fill(Path().Stroke(CurvePoints({180, 136}, {180 + k * 12, 70}, {180 + k * 50, 84}, {180 + k * 54, 176}),
                         6, 3),
           GLASS);
}
void RadioStation(Sketch& p) {
  for (float x : {222.f, 274.f}) p.Fill(Path().Stroke({{248, 36}, {x, GROUND}}, 7), CORAL);
  // The bars widen with the mast and stay centred on x = 248: for i = 4 the bar is 44 wide and
  // begins at 226. i starts at 1, since the top at y = 36 is hidden by the golden ball.
  for (int i = 1; i < 5; ++i)
    Block(p, 246 - float(i) * 5, 36 + float(i) * 36, 4 + float(i) * 10, 6, WHITE, 2);
  Disc(p, 248, 30, 12, GOLD);
  Block(p, 76, 96, 144, 124, Light(VIOLET, .6f)), Block(p, 68, 86, 160, 16, VIOLET), Door(p, VIOLET, 148);
  Windows(p, 92, 116, 3, 40, 32, 28), Block(p, 108, 54, 80, 32, CORAL, 12);
  for (float x : {128.f, 148.f, 168.f}) Disc(p, x, 70, 6, WHITE);
}

void PaintLandmark(Sketch& on, const std::string& name) {
  static const std::pair<const char*, void (*)(Sketch&)> all[] = {
      {"arena", Arena},       {"tower", Tower},
      {"dice", Dice},         {"book", Book},
      {"trophy", Trophy},     {"camera", MovieCamera},
      {"bus", Bus},           {"billboard", Billboard},
      {"stairs", Stairs},     {"star", StarStage},
      {"fortress", Fortress}, {"market", Market},
      {"studio", Studio},     {"gym", Gym},
      {"club", Club},         {"theater", Theater},
      {"office", Office},     {"dorm", Dorm},
      {"cafe", Cafe},         {"shrine", Shrine},
      {"park", Park},         {"radio", RadioStation}};
  // The building gets a sheet of its own, so the line goes around it alone and not around the
  // ground or the two trees.
  Sketch p = on.Blank();
  // The loop goes on after a match, so no ending may be the tail of another, or both would be
  // painted over each other. A name with no known ending shows just the ground and the trees.
  for (auto& [ending, paint] : all)
    if (name.ends_with(ending)) paint(p);
  p.Outline(Rgb(96, 76, 140), 2.2f * p.sx);
  on.Over(p);
  // The trees come after the building so that they stand in front of it, at the edges of the
  // ground.
  Tree(on, 44, 226, 1, Rgb(96, 196, 112)), Tree(on, 316, 230, .9f, Light(PINK, .3f));
}
Picture Island(const ArtOrder& o) {
  Sketch p = o.Sheet(360, 300);
  p.Fill(Path().Move(14, 226).Curve(40, 280, 110, 270, 180, 298).Curve(250, 270, 320, 280, 346, 226),
         Down(Rgb(226, 180, 150), 230, Rgb(150, 120, 170), 298));
  // The darker ellipse lies 8 lower than the meadow and shows as its edge. The meadow's middle is
  // at y = 220, where the buildings stand.
  p.Fill(Path().Ellipse(180, 228, 170, 34), Dark(GRASS, .2f));
  p.Fill(Path().Ellipse(180, 220, 170, 33), Down(Light(GRASS, .3f), 188, GRASS, 252));
  PaintLandmark(p, o.name);
  return p.Done();
}
Picture House(const ArtOrder& o) {
  Sketch p = o.Sheet(360, 300);
  // The green shadow is larger and 6 lower than the square, so it shows around the edge. Towns
  // need no rock below, which is the difference from Island.
  p.Fill(Path().Ellipse(180, 232, 174, 38), Faint(Rgb(70, 150, 90), .35f));
  p.Fill(Path().Ellipse(180, 226, 170, 36), Down(CREAM, 190, Rgb(250, 226, 200), 262));
  PaintLandmark(p, o.name);
  return p.Done();
}

Picture Sky(const ArtOrder& o) {
  Sketch p = o.Sheet(1920, 1080);
  Chance r(o.name);
  p.Cover(Down(Rgb(92, 170, 255), 0, Rgb(255, 226, 242), 1080));
  for (int i = 0; i < 6; ++i) {
    const float d = float(i) * 26;
    // Each band lies 26 below the one before and is 27 wide, so neighbours overlap a little and no
    // sky shows between them. The ends lie outside the sheet.
    p.Fill(Path().Stroke(CurvePoints({-80, 900 + d}, {400, 80 + d}, {1400, 80 + d}, {2000, 820 + d}), 27),
           Faint(Light(CampColor(i + 1), .5f), .25f));
  }
  for (int i = 0; i < 12; ++i)
    Cloud(p, r.Real(0, 1920), r.Real(100, 860), r.Real(.7f, 1.6f), Faint(WHITE, r.Real(.35f, .7f)));
  // Nine large clouds, 240 apart from edge to edge, close the lower end of the picture, whatever
  // chance did with those above.
  for (int i = 0; i < 9; ++i) Cloud(p, float(i) * 240, r.Real(1000, 1070), r.Real(2, 3), Faint(WHITE, .8f));
  for (int i = 0; i < 30; ++i) Sparkle(p, r.Real(0, 1920), r.Real(0, 900), r.Real(6, 18), Faint(WHITE, .8f));
  return p.Done();
}
Picture Town(const ArtOrder& o) {
  Sketch p = o.Sheet(1920, 1080);
  Chance r(o.name);
  p.Cover(Down(Rgb(112, 190, 255), 0, Rgb(236, 248, 255), 340));
  for (int i = 0; i < 7; ++i)
    Cloud(p, r.Real(0, 1920), r.Real(50, 200), r.Real(.6f, 1.3f), Faint(WHITE, .85f));
  // The houses far away come before the meadow, which then covers their feet.
  Skyline(p, r, 340, 180, Rgb(180, 204, 240), WHITE);
  p.Fill(Path().Move(0, 330).Curve(600, 280, 1300, 290, 1920, 336).Line(1920, 1080).Line(0, 1080),
         Down(Light(GRASS, .35f), 290, Rgb(120, 204, 116), 1080));
  for (float y : {540.f, 950.f}) {
    const auto road = CurvePoints({-40, y + 20}, {600, y - 50}, {1300, y + 50}, {1960, y - 20});
    // The same curve is painted twice, 84 and then 70 wide, which leaves a border of 7 on each
    // side. It starts and ends 40 outside the sheet.
    p.Fill(Path().Stroke(road, 84), Rgb(236, 206, 176));
    p.Fill(Path().Stroke(road, 70), Rgb(255, 238, 210));
  }
  for (int i = 0; i < 20; ++i)
    Tree(p, float(i) * 100 + r.Real(0, 40), r.Real(335, 360), r.Real(1.1f, 1.6f),
         i % 3 ? Rgb(104, 198, 120) : Light(PINK, .35f));
  for (int i = 0; i < 90; ++i)
    Star(p, r.Real(0, 1920), r.Real(620, 890), r.Real(4, 8), i % 2 ? CREAM : Light(PINK, .5f));
  return p.Done();
}
Picture Panel(const ArtOrder& o) {  // the face of a top player's idol
  Sketch p(o.width, o.height);
  p.Cover(Light(CampColor(o.Number(0) / 100000), .6f));
  // The height shown follows the picture's shape, so that the face is not stretched: at 384 x 252
  // it is 1000 * 252 / 384 = 656 units, from y = 130 on.
  p.Show(0, 130, 1000, 1000 * float(o.height) / float(o.width));
  PaintIdol(p, UnitLook(o.Number(0)), "happy");
  return p.Done();
}

REGISTER ArtPainter("landmark/island_", 360, 300, Island);
// House draws 360 x 300 units in both cases; here they come out 1.1 times as large as for the
// spots.
REGISTER ArtPainter("landmark/house_", 396, 330, House);
REGISTER ArtPainter("landmark/spot_", 360, 300, House);
REGISTER ArtPainter("landmark/sky", 1920, 1080, Sky);
REGISTER ArtPainter("landmark/town", 1920, 1080, Town);
REGISTER ArtPainter("unit_field_panel", 384, 252, Panel);
}  // namespace
