/*
 * Draws the clothes for both figures in one shared space, centred on x = 500 with the waist at y =
 * 1160. DrawCostumeBody and DrawCostumeSleeve put them on a FigureSheet as named drawings, under a
 * scale the caller has to set first, while PaintCostume lays the same pieces over each other on a
 * single Sketch. Both ways build a Cloth for the inks and then choose the shapes by costume.
 * Within a piece the order of fills is the stacking order, and Inside limits paint to what is
 * there already. The small functions near the end give the body's code the sleeve length and
 * colours that must match.
 */
#include "Sample/Art/IdolCostume.h"

using namespace Engine;

namespace {
// The steps depend on each other: `main` has to be settled first, since `deep`, `line`, `second`
// and GOTHIC's `trim` are mixed from it, and CASUAL replaces it with a pale blue holding some of
// the dress colour. The look's own second colour, if it has one, wins over the one worked out for
// the costume.
struct Cloth {
  Ink main, deep, line, second, trim, white, gold;
  Print print;
  Cloth(const IdolLook& d, Costume c) : main(d.dress), white(d.white), gold(d.gold), print(d.print) {
    if (c == Costume::CASUAL) main = Mix(Rgb(150, 190, 226), d.dress, .22f);
    deep = Dark(main, .25f);
    line = Dark(main, .5f);
    second = c == Costume::GOTHIC   ? Dark(main, .72f)
             : c == Costume::PARADE ? Dark(main, .45f)
                                    : Light(main, .62f);
    second = d.second.value_or(second);
    trim = c == Costume::GOTHIC ? Light(main, .45f) : white;
  }
};

// Symmetrical about 500, as 348 + 652 is 1000. Each case of Body fills it first, so it also
// decides how far the clipped details may show. It reaches below the waist at 1160 so that the
// skirt can overlap it.
Path Torso() {
  return Path()
      .Move(348, 862)
      .Curve(420, 800, 580, 800, 652, 862)
      .Curve(694, 900, 632, 1040, 612, 1190)
      .Line(388, 1190)
      .Curve(368, 1040, 306, 900, 348, 862);
}
// One side of an open coat; k: -1 left, 1 right. The inner edge runs through these points beside the middle.
Path CoatFront(float k, Vector2 neck, Vector2 waist, Vector2 hem) {
  // `k` mirrors each x about 500, and neck, waist and hem give the distance from there, so one
  // call per side yields a matching pair. The last curve climbs close to Torso's side and ends on
  // the same shoulder point, 152 beside the middle; if Torso changes, this has to follow.
  return Path()
      .Move(500 + k * 152, 862)
      .Bend(500 + k * 124, 828, 500 + k * neck.x, neck.y)
      .Line(500 + k * waist.x, waist.y)
      .Line(500 + k * hem.x, hem.y)
      .Line(500 + k * 120, 1190)
      .Curve(500 + k * 140, 1040, 500 + k * 190, 900, 500 + k * 152, 862);
}
// What is printed on all cloth that is there already.
void Scatter(Sketch& on, const Cloth& c, float top, float bottom) {
  // The print falls on whatever is on the sketch at the time of the call, so its place among the
  // fills matters. FRILLS, for instance, calls it after the torso but before the collar, which
  // stays clear.
  if (c.print == Print::PLAIN) return;
  on.Inside([&](Sketch& p) {
    constexpr float GAP = 74;
    // Rows start at `top` and stop short of `bottom`: 960 to 1180 gives three, at 960, 1034 and
    // 1108, as 1182 is too far. The columns run from 130 to 870, with odd rows half a gap further
    // on; Inside cuts off what passes the cloth.
    for (int row = 0; top + float(row) * GAP < bottom; ++row)
      for (int i = -5; i <= 5; ++i) {
        const float x = 500 + (float(i) + (row % 2 ? .5f : 0)) * GAP, y = top + float(row) * GAP,
                    r = (i + row) % 3 ? 15.f : 21.f;
        Path f;
        switch (c.print) {
          case Print::PLAIN:
            return;
          case Print::STARS:
            f.Star(x, y, r);
            break;
          case Print::DOTS:
            f.Ellipse(x, y, r * .8f, r * .8f);
            break;
          case Print::FLOWERS:
            // 1.2566 is a fifth of a full turn in radians, so the five petals stand evenly about
            // x, y.
            for (int k = 0; k < 5; ++k)
              f.Ellipse(x + r * .66f * std::cos(float(k) * 1.2566f),
                        y + r * .66f * std::sin(float(k) * 1.2566f), r * .5f, r * .5f);
            break;
          case Print::SNOW:
            f.Star(x, y, r, 6, .3f);
            break;
          case Print::DROPS:
            f.Ellipse(x, y, r * .34f, r, .35f);
            break;
          case Print::LEAVES:
            f.Ellipse(x, y, r * .5f, r * 1.2f, i % 2 ? .8f : -.8f);
            break;
          case Print::FIREWORKS:
            f.Star(x, y, r * 1.6f, 10, .3f);
            break;
        }
        p.Fill(f, Faint((i + row) % 2 ? Light(c.second, .3f) : c.second, .85f));
      }
  });
}
void Collar(Sketch& p, const Cloth& c) {
  p.Fill(Path().Move(374, 842).Bend(500, 968, 626, 842).Line(588, 800).Bend(500, 880, 412, 800), c.white);
  p.Fill(Path().Stroke(CurvePoints({392, 848}, {450, 914}, {550, 914}, {608, 848}), 6), Faint(c.main, .8f));
}
void Seams(Sketch& p, const Cloth& c) {
  for (float k : {-1.f, 1.f})
    p.Fill(Path().Stroke(CurvePoints({500 + k * 96, 900}, {500 + k * 92, 1000}, {500 + k * 84, 1080},
                                     {500 + k * 80, 1170}),
                         4, 3),
           Faint(c.line, .35f));
}
void Buttons(Sketch& p, Ink ink, float x = 500) {
  for (int i = 0; i < 3; ++i) p.Fill(Path().Ellipse(x, 1006 + float(i) * 46, 10, 10), ink);
}
void Tie(Sketch& p, const Cloth& c) {
  p.Fill(Path().Move(500, 900).Line(530, 926).Line(546, 1080).Line(500, 1130).Line(454, 1080).Line(470, 926),
         Down(c.main, 900, c.deep, 1120));
  p.Fill(Path().Polygon({{478, 884}, {522, 884}, {532, 930}, {500, 944}, {468, 930}}), Light(c.main, .15f));
  // The stripes run from 440 to 560, past the tie's 454 to 546, and Inside limits them only to
  // what is painted so far, shirt included. They do not show there because UNIFORM's shirt is the
  // same white; on a coloured shirt they would.
  p.Inside([&](Sketch& q) {
    for (int i = 0; i < 3; ++i)
      q.Fill(Path().Stroke({{440, 1000 + float(i) * 46}, {560, 960 + float(i) * 46}}, 9),
             Faint(c.white, .5f));
  });
}

// Works from the torso outward: its fill, then print, seams and collar where the costume has them,
// then what is worn on top. Moving a line within a case changes what covers what. There is no
// default, so a costume without a case leaves the sketch bare.
void Body(Sketch& p, const Cloth& c, Costume kind) {
  const Wash main = Down(Light(c.main, .14f), 830, c.main, 1180);
  switch (kind) {
    case Costume::FRILLS:
      p.Fill(Torso(), main);
      Scatter(p, c, 960, 1180);
      Seams(p, c);
      Collar(p, c);
      Buttons(p, c.white);
      break;
    case Costume::SAILOR:
      p.Fill(Torso(), Down(c.white, 840, Mix(c.white, c.main, .14f), 1180));
      Seams(p, c);
      p.Fill(Path()
                 .Move(348, 866)
                 .Curve(380, 830, 410, 812, 436, 804)
                 .Line(500, 972)
                 .Line(564, 804)
                 .Curve(590, 812, 620, 830, 652, 866)
                 .Line(640, 906)
                 .Bend(560, 930, 500, 1010)
                 .Bend(440, 930, 360, 906),
             main);
      for (float k : {-1.f, 1.f})
        p.Fill(
            Path().Stroke(
                CurvePoints({500 + k * 128, 892}, {500 + k * 70, 908}, {500 + k * 36, 936}, {500, 986}), 5),
            c.white);
      p.Fill(Path().Round(366, 1110, 268, 16, 4), Faint(c.main, .8f));
      break;
    case Costume::UNIFORM:
      p.Fill(Torso(), c.white);
      Collar(p, c);
      Tie(p, c);
      // The jacket comes last so that it can cover the sides of shirt and collar. Its opening is
      // narrowest at y = 1070, from 456 to 544, and the lapel has a corner on that same point, 44
      // beside the middle.
      for (float k : {-1.f, 1.f}) {
        float x = 500 + k * 152;
        p.Fill(Path()
                   .Move(x, 862)
                   .Curve(500 + k * 190, 900, 500 + k * 140, 1040, 500 + k * 120, 1190)
                   .Line(500 + k * 60, 1190)
                   .Line(500 + k * 44, 1070)
                   .Line(500 + k * 92, 836),
               main);
        p.Fill(Path().Polygon({{500 + k * 92, 832},
                               {500 + k * 44, 1070},
                               {500 + k * 104, 960},
                               {500 + k * 88, 930},
                               {500 + k * 124, 906}}),
               c.second);
        p.Fill(Path().Ellipse(500 + k * 66, 1118, 9, 9), c.gold);
      }
      break;
    case Costume::SPORTS:
      p.Fill(Torso(), main);
      // The stripes and the gold band are drawn past the torso, the band from 300 to 700, and left
      // to Inside to trim, so they end exactly at its edge.
      p.Inside([&](Sketch& q) {
        for (float k : {-1.f, 1.f})
          q.Fill(
              Path().Polygon(
                  {{500 + k * 116, 780}, {500 + k * 200, 780}, {500 + k * 160, 1200}, {500 + k * 104, 1200}}),
              c.white);
        q.Fill(Path().Round(300, 1090, 400, 26, 2), c.gold);
      });
      p.Fill(Path().Star(500, 990, 66, 5, .52f), c.white);
      p.Fill(Path().Star(500, 990, 46, 5, .52f), c.gold);
      p.Fill(Path().Stroke(CurvePoints({404, 826}, {450, 888}, {550, 888}, {596, 826}), 14), c.white);
      break;
    case Costume::GOTHIC:
      p.Fill(Torso(), Down(c.second, 830, Dark(c.second, .3f), 1180));
      p.Fill(Path()
                 .Move(430, 880)
                 .Bend(500, 920, 570, 880)
                 .Curve(580, 1000, 566, 1090, 556, 1190)
                 .Line(444, 1190)
                 .Curve(434, 1090, 420, 1000, 430, 880),
             main);
      // Five crossed laces, 50 apart and 34 high: the last runs from 1144 to 1178 and so ends
      // above the panel's foot at 1190.
      for (int i = 0; i < 5; ++i) {
        float y = 944 + float(i) * 50;
        p.Fill(Path().Stroke({{458, y}, {542, y + 34}}, 5), c.white);
        p.Fill(Path().Stroke({{542, y}, {458, y + 34}}, 5), c.white);
      }
      for (int i = -5; i <= 5; ++i)
        p.Fill(Path().Ellipse(500 + float(i) * 24, 862 - float(i * i) * 1.9f + 34, 17, 15), c.trim);
      break;
    case Costume::PARADE:
      p.Fill(Torso(), main);
      p.Fill(Path().Polygon({{424, 840}, {576, 840}, {560, 1190}, {440, 1190}}), c.white);
      for (int i = 0; i < 4; ++i) {
        float y = 920 + float(i) * 64;
        p.Fill(Path().Stroke(CurvePoints({436, y}, {470, y + 18}, {530, y + 18}, {564, y}), 9), c.gold);
        for (float k : {-1.f, 1.f}) p.Fill(Path().Ellipse(500 + k * 66, y, 12, 12), c.gold);
      }
      p.Fill(Path().Move(420, 806).Bend(500, 870, 580, 806).Line(586, 846).Bend(500, 906, 414, 846),
             c.second);
      break;
    case Costume::FAIRY:
      p.Fill(Torso(), Down(Light(c.main, .45f), 830, c.main, 1180));
      for (int i = -2; i <= 2; ++i) {
        float x = 500 + float(i) * 58;
        p.Fill(Path()
                   .Move(x, 1000 - std::fabs(float(i)) * 14)
                   .Curve(x - 44, 930, x - 36, 880, x, 836 + std::fabs(float(i)) * 12)
                   .Curve(x + 36, 880, x + 44, 930, x, 1000 - std::fabs(float(i)) * 14),
               Faint(Light(c.main, i % 2 ? .75f : .55f), .95f));
      }
      for (int i = 0; i < 3; ++i) p.Fill(Path().Star(500, 1046 + float(i) * 46, 14, 4, .4f), c.white);
      break;
    case Costume::CASUAL:
      p.Fill(Torso(), Down(Light(c.main, .5f), 830, Light(c.main, .25f), 1180));
      Collar(p, c);
      p.Fill(Path().Heart(500, 1040, 44), Light(c.main, .86f));
      for (float k : {-1.f, 1.f})
        p.Fill(Path().Stroke({{500 + k * 18, 900}, {500 + k * 24, 966}}, 6), c.white);
      break;
    case Costume::GOWN:  // a high collar of lace, a bodice, a sash
      p.Fill(Torso(), Down(Mix(c.white, c.main, .06f), 830, Mix(c.white, c.main, .26f), 960));
      for (int i = -4; i <= 4; ++i)
        p.Fill(Path().Ellipse(500 + float(i) * 24, 842 + std::fabs(float(i)) * -3.f, 15, 13), c.white);
      // The bodice is drawn from 300 to 700 and cut to the torso, so only its upper edge has to be
      // exact. The gold border follows that edge, and is inside the same clip so that its ends do
      // not stick out.
      p.Inside([&](Sketch& q) {
        q.Fill(Path()
                   .Move(300, 930)
                   .Curve(390, 880, 460, 900, 500, 950)
                   .Curve(540, 900, 610, 880, 700, 930)
                   .Line(700, 1190)
                   .Line(300, 1190),
               main);
        for (float k : {-1.f, 1.f})
          q.Fill(Path().Stroke(
                     CurvePoints({500 + k * 200, 930}, {500 + k * 110, 882}, {500 + k * 40, 900}, {500, 950}),
                     9),
                 c.gold);
      });
      Seams(p, c);
      for (int i = 0; i < 3; ++i)
        p.Fill(Path().Star(500, 1010 + float(i) * 50, 18 - float(i) * 3, 4, .4f), c.gold);
      break;
    case Costume::KIMONO:
      p.Fill(Torso(), main);
      Scatter(p, c, 900, 1050);
      // On each side the white collar goes first and the coloured one over it, moved outward so
      // that a white rim stays at the neck. Swapping 1 and -1 would cross the two sides the other
      // way.
      for (float k : {1.f, -1.f}) {  // her left side lies over the right one
        p.Fill(Path().Stroke({{500 + k * 96, 808}, {500 - k * 44, 1040}}, 58), c.white);
        p.Fill(Path().Stroke({{500 + k * 122, 818}, {500 - k * 20, 1050}}, 40), c.second);
      }
      p.Fill(Path().Round(354, 1024, 292, 170, 6),
             Down(Light(c.second, .25f), 1024, Dark(c.second, .1f), 1190));
      p.Fill(Path().Round(354, 1092, 292, 22, 4), c.gold);
      p.Fill(Path().Ellipse(500, 1103, 26, 24), Light(c.main, .25f));
      break;
    case Costume::APRON:
      p.Fill(Torso(), main);
      Scatter(p, c, 900, 1180);
      Collar(p, c);
      p.Fill(Path().Round(418, 960, 164, 240, 14), c.white);
      for (float k : {-1.f, 1.f})
        for (int i = 0; i < 5; ++i)
          p.Fill(Path().Ellipse(500 + k * (104 + float(i) * 5), 1120 - float(i) * 56, 30, 36), c.white);
      p.Fill(Path().Heart(500, 1050, 34), c.main);
      break;
    case Costume::COAT:  // open over a shirt
      p.Fill(Torso(), Down(c.white, 840, Mix(c.white, c.main, .12f), 1180));
      Collar(p, c);
      Buttons(p, c.second);
      // The opening is 108 wide at y = 1010, which leaves the buttons at x = 500 in view. The
      // lapel's tip is also 54 beside the middle and so meets the coat's edge.
      for (float k : {-1.f, 1.f}) {
        p.Fill(CoatFront(k, {88, 806}, {54, 1010}, {74, 1200}), main);
        p.Fill(Path().Polygon({{500 + k * 86, 804},
                               {500 + k * 134, 824},
                               {500 + k * 150, 900},
                               {500 + k * 116, 912},
                               {500 + k * 132, 936},
                               {500 + k * 54, 1030}}),
               c.second);
        for (int i = 0; i < 2; ++i)
          p.Fill(Path().Ellipse(500 + k * 92, 1076 + float(i) * 52, 10, 10), c.gold);
      }
      break;
    case Costume::HAPPI: {  // a festival's coat with broad seams, over white
      p.Fill(Torso(), Down(c.white, 840, Mix(c.white, c.main, .14f), 1180));
      for (float k : {-1.f, 1.f}) {
        // The coat's edge is 30 beside the middle. The seam, 46 wide and centred on 36, covers it
        // from 13 to 59, which leaves 26 of white between the two sides.
        p.Fill(CoatFront(k, {92, 804}, {30, 1050}, {30, 1200}), main);
        p.Fill(Path().Stroke({{500 + k * 98, 800}, {500 + k * 36, 1046}, {500 + k * 36, 1200}}, 46),
               c.second);
        for (int i = 0; i < 3; ++i)
          p.Fill(Path().Ellipse(500 + k * (84 - float(i) * 17), 862 + float(i) * 66, 11, 17), c.white);
      }
      p.Fill(Path().Round(376, 1112, 248, 34, 6), c.white);
      break;
    }
    case Costume::HOODIE:
      p.Fill(Torso(), main);
      p.Fill(Path().Move(400, 1196).Line(420, 1092).Line(580, 1092).Line(600, 1196), c.deep);
      p.Fill(Path().Stroke(CurvePoints({372, 846}, {420, 930}, {580, 930}, {628, 846}), 64),
             Light(c.main, .25f));
      p.Fill(Path().Stroke(CurvePoints({392, 828}, {440, 896}, {560, 896}, {608, 828}), 14), c.deep);
      for (float k : {-1.f, 1.f}) {
        p.Fill(Path().Stroke({{500 + k * 34, 916}, {500 + k * 40, 1010}}, 9), c.second);
        p.Fill(Path().Ellipse(500 + k * 40, 1016, 9, 13), c.second);
      }
      break;
    case Costume::TEE:
      p.Fill(Torso(), main);
      p.Fill(Path().Stroke(CurvePoints({404, 826}, {450, 888}, {550, 888}, {596, 826}), 17), c.second);
      p.Fill(Path().Star(500, 1004, 76), c.second);
      break;
    case Costume::CAPE:
      p.Fill(Torso(), main);
      Buttons(p, c.gold);
      // The cape goes over the finished body, buttons included, so the topmost button is hidden.
      // The print comes next and falls on body and cape alike; the two rows of frills come last,
      // to stay plain.
      p.Fill(Path().Move(376, 846).Bend(500, 800, 624, 846).Line(690, 980).Bend(500, 1080, 310, 980), main);
      Scatter(p, c, 930, 1180);
      for (int i = -6; i <= 6; ++i) {
        const float f = float(i) / 6;
        p.Fill(Path().Ellipse(500 + f * 180, 1026 - f * f * 40, 24, 23), Light(c.second, .35f));
        p.Fill(Path().Ellipse(500 + f * 104, 880 - f * f * 50, 25, 24), Light(c.second, .35f));
      }
      break;
  }
}

// `f` goes from -3 to 3 whatever `n` is, so `n` sets how close the 2n + 1 folds lie and not how
// far they spread: at the hem they are about 55 apart for 5 and 138 for 2, out to 276 in both
// cases. `n` must be at least 1, as it divides. The skirt has to be painted before, since Inside
// cuts the folds to it.
void Pleats(Sketch& on, const Cloth& c, int n, float bottom) {
  on.Inside([&](Sketch& p) {
    for (int i = -n; i <= n; ++i) {
      float f = float(i) * 3 / float(n);
      p.Fill(Path().Stroke(CurvePoints({500 + f * 36, 1196}, {500 + f * 52, 1300}, {500 + f * 76, 1430},
                                       {500 + f * 92, bottom - f * f * 2}),
                           6, 16),
             Faint(c.line, .32f));
    }
  });
}
// The waist is fixed at 378 to 622, and `wide` is half the width at the hem. The sides end 40
// above `bottom` while the hem is pulled toward 50 below it: with 312 and 1560 the corners are at
// 188 and 812, y = 1520, and the middle hangs lower.
Path Bell(float wide, float bottom) {
  return Path()
      .Move(378, 1156)
      .Line(622, 1156)
      .Curve(700, 1250, 500 + wide * .89f, 1410, 500 + wide, bottom - 40)
      .Bend(500, bottom + 50, 500 - wide, bottom - 40)
      .Curve(500 - wide * .89f, 1410, 300, 1250, 378, 1156);
}
// Lays fifteen ellipses along a hem made by Bell. The ends rise by 42, close to Bell's 40: for
// FRILLS, with `bottom` 1590 and `y` 1594, the outermost sit at 1552 beside corners at 1550.
void Frill(Sketch& p, Ink ink, float wide, float y, float size) {
  for (int i = -7; i <= 7; ++i) {
    float f = float(i) / 7;
    p.Fill(Path().Ellipse(500 + f * wide, y - f * f * 42, size, size * .74f), ink);
  }
}
// The shapes have to stay within the box that DrawCostumeBody gives the skirt, 130 to 870 across
// and 1130 to 1630 down. The frill of FRILLS, which reaches x = 852 and about y = 1616, still
// fits. After the switch comes a belt shared by all but KIMONO.
void Skirt(Sketch& p, const Cloth& c, Costume kind) {
  const Wash main = Down(Light(c.main, .06f), 1160, c.deep, 1590);
  switch (kind) {
    case Costume::SAILOR:
      p.Fill(Bell(312, 1560), main);
      Pleats(p, c, 5, 1560);
      p.Fill(Path().Stroke(CurvePoints({206, 1474}, {340, 1534}, {660, 1534}, {794, 1474}), 14), c.white);
      break;
    case Costume::UNIFORM:
      p.Fill(Bell(310, 1560), main);
      p.Inside([&](Sketch& q) {  // a check that follows the pleats
        for (int i = -3; i <= 3; ++i)
          q.Fill(Path().Stroke(CurvePoints({500 + float(i) * 40, 1160}, {500 + float(i) * 58, 1300},
                                           {500 + float(i) * 80, 1430}, {500 + float(i) * 98, 1600}),
                               7, 14),
                 Faint(c.white, .5f));
        for (int i = 0; i < 4; ++i) {
          float y = 1240 + float(i) * 92, w = 190 + float(i) * 56;
          q.Fill(Path().Stroke(CurvePoints({500 - w, y - 20}, {500 - w / 2, y + 26}, {500 + w / 2, y + 26},
                                           {500 + w, y - 20}),
                               12),
                 Faint(c.white, .42f));
        }
      });
      Pleats(p, c, 4, 1560);
      break;
    case Costume::SPORTS:
      // Nine panels of 27.4 make about 247 at the waist, close to Bell's 244, and nine of 76 make
      // 684 at the hem. Neighbours share their edges' x, and the squared term lifts the outermost
      // hems by about 42.
      for (int i = -4; i <= 4; ++i) {  // box pleats in two colours
        float a = 500 + (float(i) - .5f) * 27.4f, b = 500 + (float(i) + .5f) * 27.4f,
              u = 500 + (float(i) - .5f) * 76, v = 500 + (float(i) + .5f) * 76;
        float y = 1560 - float(i * i) * 2.6f;
        p.Fill(Path().Polygon({{a, 1156}, {b, 1156}, {v, y}, {u, y}}),
               i % 2 ? Down(c.white, 1160, Mix(c.white, c.main, .3f), 1590) : main);
      }
      p.Fill(Path().Stroke(CurvePoints({178, 1482}, {330, 1542}, {670, 1542}, {822, 1482}), 13), c.gold);
      break;
    case Costume::GOTHIC:
      // Counts down so that the longest tier, with y = 1570, is painted first and the shorter ones
      // overlap its top. Each frill follows its own tier and so lies over the tier below.
      for (int i = 2; i >= 0; --i) {  // three tiers
        float y = 1330 + float(i) * 120, w = 210 + float(i) * 62;
        p.Fill(Bell(w, y + 24), i % 2 ? main : Down(c.second, 1160, Dark(c.second, .2f), y));
        Frill(p, c.trim, w * .98f, y + 18, 25 + float(i) * 3);
      }
      break;
    case Costume::PARADE:
      p.Fill(Bell(318, 1556), main);
      Pleats(p, c, 3, 1556);
      p.Fill(Path().Stroke(CurvePoints({196, 1462}, {330, 1526}, {670, 1526}, {804, 1462}), 22), c.gold);
      p.Fill(Path().Stroke(CurvePoints({186, 1498}, {330, 1566}, {670, 1566}, {814, 1498}), 10), c.white);
      p.Fill(Path().Polygon({{440, 1160}, {560, 1160}, {606, 1380}, {500, 1440}, {394, 1380}}), c.white);
      p.Fill(Path().Star(500, 1300, 46), c.gold);
      break;
    case Costume::FAIRY:
      // Row 0 is the longer one and lies behind. It is set off by half a petal, so that it shows
      // between the petals of row 1.
      for (int row = 0; row < 2; ++row)
        for (int i = -3; i <= 3; ++i) {  // petals
          float f = float(i) + (row ? 0 : .5f), x = 500 + f * (row ? 78 : 92), top = 500 + f * 31,
                y = (row ? 1480.f : 1590.f) - f * f * 6;
          // The six petals at -2.5 to 2.5 are balanced about the middle; a seventh at 3.5 would
          // have no partner on the left.
          if (!row && i == 3) continue;
          p.Fill(Path()
                     .Move(top - 26, 1160)
                     .Curve(x - 76, 1330, x - 66, y - 60, x, y)
                     .Curve(x + 66, y - 60, x + 76, 1330, top + 26, 1160),
                 Down(Light(c.main, row ? .5f : .2f), 1180, row ? Light(c.main, .1f) : c.deep, y));
          p.Fill(Path().Stroke(CurvePoints({top, 1200}, {x, 1300}, {x, 1380}, {x, y - 40}), 5, 2),
                 Faint(c.white, .55f));
        }
      Scatter(p, c, 1240, 1500);
      break;
    case Costume::HAPPI:
    case Costume::HOODIE:
    case Costume::TEE:
    case Costume::CASUAL:
      p.Fill(Bell(262, 1520),
             Down(Mix(c.main, Rgb(70, 90, 140), .65f), 1160, Mix(c.main, Rgb(50, 62, 110), .75f), 1540));
      Pleats(p, c, 2, 1520);
      p.Fill(Path().Stroke(CurvePoints({250, 1450}, {380, 1500}, {620, 1500}, {750, 1450}), 5),
             Faint(c.white, .7f));
      break;
    case Costume::FRILLS:
      p.Fill(Bell(326, 1590), main);
      Pleats(p, c, 3, 1584);
      p.Fill(Path().Stroke(CurvePoints({214, 1440}, {340, 1500}, {660, 1500}, {786, 1440}), 8),
             Faint(c.white, .75f));
      Scatter(p, c, 1240, 1560);
      Frill(p, c.white, 322, 1594, 30);
      break;
    case Costume::GOWN:  // opens in front over a second one
      p.Fill(Bell(310, 1590), Down(Light(c.second, .55f), 1160, c.second, 1590));
      Pleats(p, c, 3, 1590);
      for (float k : {-1.f, 1.f}) {
        p.Fill(Path()
                   .Move(500 + k * 20, 1156)
                   .Line(500 + k * 124, 1156)
                   .Curve(500 + k * 210, 1250, 500 + k * 316, 1410, 500 + k * 346, 1560)
                   .Bend(500 + k * 240, 1616, 500 + k * 150, 1610)
                   .Curve(500 + k * 150, 1440, 500 + k * 90, 1260, 500 + k * 20, 1156),
               main);
        p.Fill(Path().Stroke(CurvePoints({500 + k * 20, 1160}, {500 + k * 90, 1260}, {500 + k * 150, 1440},
                                         {500 + k * 150, 1604}),
                             10),
               c.gold);
      }
      Scatter(p, c, 1250, 1600);
      break;
    case Costume::KIMONO:
      p.Fill(Bell(254, 1590), main);
      Scatter(p, c, 1230, 1590);
      p.Fill(Path().Stroke(CurvePoints({560, 1180}, {540, 1320}, {470, 1440}, {448, 1560}), 10, 14),
             Faint(c.line, .5f));
      p.Fill(Path().Stroke(CurvePoints({250, 1560}, {380, 1610}, {620, 1610}, {750, 1560}), 24), c.second);
      break;
    case Costume::APRON:
      p.Fill(Bell(322, 1590), main);
      Pleats(p, c, 3, 1584);
      Scatter(p, c, 1240, 1590);
      Frill(p, Light(c.second, .4f), 318, 1594, 28);
      for (int i = -6; i <= 6; ++i)
        p.Fill(Path().Ellipse(500 + float(i) * 33, 1500 - float(i * i) * 4.6f, 28, 26), c.white);
      p.Fill(Path()
                 .Move(400, 1160)
                 .Line(600, 1160)
                 .Curve(680, 1280, 712, 1400, 690, 1440)
                 .Bend(500, 1560, 310, 1440)
                 .Curve(288, 1400, 320, 1280, 400, 1160),
             Down(c.white, 1160, Mix(c.white, c.main, .12f), 1500));
      for (float k : {-1.f, 1.f})
        p.Fill(Path().Round(500 + k * 90 - 42, 1330, 84, 70, 16), Light(c.main, .5f));
      break;
    case Costume::COAT:  // its tails hang beside a short skirt
      p.Fill(Bell(286, 1530), Down(Light(c.second, .1f), 1160, Dark(c.second, .15f), 1540));
      Pleats(p, c, 5, 1530);
      for (float k : {-1.f, 1.f})
        p.Fill(Path()
                   .Move(500 + k * 84, 1150)
                   .Line(500 + k * 124, 1150)
                   .Curve(500 + k * 220, 1270, 500 + k * 310, 1420, 500 + k * 336, 1590)
                   .Line(500 + k * 214, 1616)
                   .Curve(500 + k * 200, 1450, 500 + k * 140, 1290, 500 + k * 84, 1150),
               main);
      break;
    case Costume::CAPE:
      p.Fill(Bell(312, 1570), main);
      Pleats(p, c, 3, 1560);
      Scatter(p, c, 1240, 1520);
      Frill(p, Light(c.second, .35f), 306, 1574, 36);
      break;
  }
  const bool isDark = kind == Costume::GOTHIC || kind == Costume::PARADE || kind == Costume::COAT;
  if (kind == Costume::KIMONO) return;  // the sash is her belt
  Ink belt = isDark ? c.second : c.white;
  // At 370 to 630 the belt is wider than the waist of 378 to 622, so it covers the place where
  // body and skirt meet. For that the skirt has to be laid over the body, as both figures do.
  p.Fill(Path().Round(370, 1140, 260, 46, 18), belt);
  p.Fill(Path().Round(370, 1152, 260, 20, 8), kind == Costume::PARADE ? c.gold : Faint(c.deep, .8f));
}
// Each test returns once its ornament is painted, and what none of them takes, such as SAILOR,
// gets the bow at the end. `kind >= Costume::HAPPI` depends on the order of the enum: a costume
// newly placed after HAPPI gets nothing here and a straight sleeve in Sleeve.
void Bow(Sketch& p, const Cloth& c, Costume kind) {
  if (kind == Costume::KIMONO || kind == Costume::APRON || kind >= Costume::HAPPI) return;
  if (kind == Costume::GOWN) {  // a jewel on a chain
    p.Fill(Path().Stroke(CurvePoints({436, 850}, {456, 890}, {480, 910}, {500, 912}), 5), c.gold);
    p.Fill(Path().Stroke(CurvePoints({500, 912}, {520, 910}, {544, 890}, {564, 850}), 5), c.gold);
    p.Fill(Path().Ellipse(500, 920, 19, 23), Wash::Radial(494, 912, 26, Light(c.main, .6f), c.main));
    return;
  }
  if (kind == Costume::UNIFORM || kind == Costume::SPORTS || kind == Costume::CASUAL ||
      kind == Costume::COAT) {
    p.Fill(Path().Star(596, 924, 24), c.gold);  // a small badge at the side
    return;
  }
  if (kind == Costume::PARADE) {  // cords across the front
    for (int i = 0; i < 2; ++i)
      p.Fill(Path().Stroke(CurvePoints({372, 880 + float(i) * 10}, {390, 1000 + float(i) * 50},
                                       {470, 1000 + float(i) * 40}, {500, 906}),
                           8),
             c.gold);
    p.Fill(Path().Ellipse(500, 900, 20, 20), c.gold);
    return;
  }
  const Ink soft = kind == Costume::SAILOR ? c.main : kind == Costume::GOTHIC ? c.second : Light(c.main, .5f);
  // The tails go first, then the loops, and the knot last, to hide the point near 500, 914 from
  // which they all start.
  for (float k : {-1.f, 1.f})
    p.Fill(Path()
               .Move(500, 920)
               .Line(500 + k * 26, 1040)
               .Line(500 + k * 50, 1020)
               .Line(500 + k * 62, 1036)
               .Bend(500 + k * 40, 960, 500, 920),
           soft);
  for (float k : {-1.f, 1.f}) {
    p.Fill(Path()
               .Move(500, 914)
               .Curve(500 + k * 60, 846, 500 + k * 132, 862, 500 + k * 118, 916)
               .Curve(500 + k * 132, 970, 500 + k * 60, 980, 500, 914),
           Down(Light(soft, .3f), 860, soft, 970));
    p.Fill(Path().Stroke(CurvePoints({500 + k * 26, 914}, {500 + k * 50, 902}, {500 + k * 70, 900},
                                     {500 + k * 84, 906}),
                         5, 2),
           Faint(c.line, .35f));
  }
  if (kind == Costume::GOTHIC)
    p.Fill(Path().Ellipse(500, 914, 28, 32), Wash::Radial(490, 900, 40, Light(c.main, .7f), c.main));
  else
    p.Fill(Path().Star(500, 914, 36), c.gold);
}
// Draws one sleeve, the one at the higher x, and leaves mirroring to the callers. `x` has to equal
// ARM of the large figure, whose arm is drawn under the same scale. As in Bow, a costume returns
// once its shape is painted; GOTHIC, for one, comes down to the puff.
void Sleeve(Sketch& p, const Cloth& c, Costume kind) {
  const float x = 668;
  const Wash main = Down(Light(c.main, .3f), 850, c.main, 1010);
  if (kind == Costume::KIMONO) {  // hangs down wide
    p.Fill(Path()
               .Move(x - 66, 930)
               .Curve(x - 70, 856, x + 30, 836, x + 60, 900)
               .Line(x + 100, 1196)
               .Bend(x + 20, 1224, x - 62, 1200),
           Down(Light(c.main, .12f), 850, c.main, 1190));
    Scatter(p, c, 920, 1190);
    p.Fill(Path().Stroke(CurvePoints({x - 60, 1186}, {x - 20, 1206}, {x + 50, 1206}, {x + 96, 1186}), 20),
           c.second);
    return;
  }
  // Tested ahead of `>= Costume::HAPPI` below, so that the cape keeps its own shape wherever CAPE
  // stands in the enum.
  if (kind == Costume::CAPE) {
    p.Fill(Path()
               .Move(x - 84, 900)
               .Curve(x - 60, 830, x + 40, 836, x + 70, 920)
               .Line(x + 84, 1010)
               .Bend(x, 1050, x - 80, 1010),
           main);
    // i * (5 - i) is 0, 4, 6, 6, 4, 0, so the row of frills sags by up to 12 in the middle, along
    // the curved hem.
    for (int i = 0; i < 6; ++i)
      p.Fill(Path().Ellipse(x - 72 + float(i) * 30, 1020 + float(i * (5 - i)) * 2, 24, 22),
             Light(c.second, .35f));
    return;
  }
  Path puff;
  puff.Move(x - 70, 946)
      .Curve(x - 86, 850, x + 64, 826, x + 80, 936)
      .Curve(x + 88, 1000, x + 60, 1018, x, 1020)
      .Curve(x - 50, 1018, x - 72, 990, x - 70, 946);
  if (kind == Costume::UNIFORM || kind == Costume::CASUAL || kind == Costume::PARADE ||
      kind == Costume::SAILOR || kind == Costume::COAT || kind >= Costume::HAPPI) {
    Path straight;
    straight.Move(x - 62, 930)
        .Curve(x - 70, 860, x + 40, 836, x + 62, 920)
        .Line(x + 66, 1020)
        .Bend(x, 1040, x - 58, 1020);
    p.Fill(straight, kind == Costume::SAILOR   ? Down(c.white, 850, Mix(c.white, c.main, .2f), 1010)
                     : kind == Costume::CASUAL ? Down(Light(c.main, .6f), 850, Light(c.main, .3f), 1010)
                                               : main);
    p.Fill(Path().Stroke({{x - 54, 1012}, {x + 62, 1012}}, 16), kind == Costume::SAILOR ? c.main : c.white);
    if (kind == Costume::PARADE) {
      p.Fill(Path().Ellipse(x, 892, 74, 26), c.gold);
      for (int i = -4; i <= 4; ++i)
        p.Fill(Path().Stroke({{x + float(i) * 15, 900}, {x + float(i) * 16, 936}}, 9), Dark(c.gold, .08f));
    }
    return;
  }
  if (kind == Costume::SPORTS) {
    p.Fill(Path()
               .Move(x - 62, 930)
               .Curve(x - 70, 860, x + 40, 836, x + 62, 920)
               .Line(x + 60, 966)
               .Bend(x, 984, x - 56, 966),
           main);
    p.Fill(Path().Stroke({{x - 52, 962}, {x + 56, 962}}, 13), c.white);
    return;
  }
  if (kind == Costume::FAIRY) {
    p.Fill(Path().Ellipse(x, 896, 56, 42), Light(c.main, .6f));
    for (int i = -1; i <= 1; ++i)
      p.Fill(
          Path()
              .Move(x - 10 + float(i) * 24, 866)
              .Curve(x + float(i) * 52 - 44, 930, x + float(i) * 52 - 30, 990, x + float(i) * 50, 1030)
              .Curve(x + float(i) * 52 + 36, 990, x + float(i) * 52 + 44, 930, x + 10 + float(i) * 24, 866),
          Down(Light(c.main, .65f), 860, Light(c.main, .15f), 1020));
    return;
  }
  p.Fill(puff, kind == Costume::GOTHIC ? Down(Light(c.second, .2f), 850, c.second, 1010) : main);
  for (int i = -1; i <= 1; ++i)
    p.Fill(Path().Stroke(CurvePoints({x + float(i) * 30, 1004}, {x + float(i) * 34, 970},
                                     {x + float(i) * 26, 950}, {x + float(i) * 20, 930}),
                         7, 2),
           Faint(c.line, .3f));
  p.Fill(Path().Ellipse(x, 1014, 62, 15), c.trim);
}
}  // namespace

// Makes four drawings whose names all end in `end`, so that one sheet can hold several costumes
// side by side. `longer` stretches lining and skirt but not body and bow, and the caller's scale
// is the same afterwards as before.
void DrawCostumeBody(FigureSheet& s, const IdolLook& d, Costume kind, const std::string& end, float longer) {
  Cloth c(d, kind);
  const float ky = s.ky, oy = s.oy;
  // Keeps the waist at 1160 in place while stretching. With ky = 1, oy = -270 and `longer` = 1.16,
  // ky becomes 1.16 and oy -455.6: 1160 still lands on 890, while 1560 moves from 1290 to 1354.
  s.ky *= longer, s.oy -= 1160 * (s.ky - ky);
  s.Draw(
      "lining" + end, 130, 1180, 740, 400,
      [=](Sketch& p) {
        p.Fill(Path().Move(390, 1200).Line(610, 1200).Line(780, 1500).Bend(500, 1440, 220, 1500),
               Dark(c.main, .5f));
      },
      c.line);
  s.Draw("skirt" + end, 130, 1130, 740, 500, [=](Sketch& p) { Skirt(p, c, kind); }, c.line);
  // Put back before the body is drawn, so that it is not stretched as well and still meets the
  // skirt at 1160.
  s.ky = ky, s.oy = oy;
  s.Draw(
      "body" + end, 280, 780, 440, 440,
      [=](Sketch& p) {
        Body(p, c, kind);
        p.Inside([&](Sketch& q) {  // folds over the belt, and the shadow below her chin
          for (float x : {-112.f, -70.f, 44.f, 92.f})
            q.Fill(Path().Stroke(CurvePoints({500 + x, 1176}, {500 + x * .94f, 1120}, {500 + x * .98f, 1060},
                                             {500 + x * 1.2f, 1000}),
                                 20, 3),
                   Faint(c.line, .16f));
          q.Fill(Path().Ellipse(512, 806, 170, 74),
                 Wash::Radial(512, 806, 170, Faint(Rgb(150, 96, 140), .42f), Rgb(150, 96, 140, 0)));
        });
      },
      c.line);
  s.Draw(
      "bow" + end, 350, 830, 300, 240,
      [=](Sketch& p) {
        // A prop takes the bow's place. The drawing is made under the bow's name either way, so a
        // part that asks for it finds it.
        if (d.prop == Prop::NONE) Bow(p, c, kind);
        DrawProp(p, d);
      },
      c.line);
}
void DrawCostumeSleeve(FigureSheet& s, const IdolLook& d, Costume kind, const std::string& end) {
  Cloth c(d, kind);
  s.Draw("sleeve.R" + end, 560, 820, 240, 410, [=](Sketch& p) { Sleeve(p, c, kind); }, c.line);
}
// Given in the sleeve's own units. The small figure starts the forearm here, and the large one
// compares it with the elbow to decide whether the sleeve is shown again in front. If a hem in
// Sleeve moves, this has to follow.
float SleeveEnd(Costume kind) { return kind == Costume::KIMONO ? 1215 : 1045; }
Ink SockColor(const IdolLook& d, Costume kind) {
  if (kind == Costume::GOTHIC || kind == Costume::UNIFORM) return Dark(d.dress, .72f);
  return kind == Costume::PARADE ? Rgb(255, 248, 240) : d.white;
}
Ink ShoeColor(const IdolLook& d, Costume kind) {
  if (kind == Costume::UNIFORM) return Rgb(122, 74, 66);
  if (kind == Costume::GOTHIC) return Dark(d.dress, .6f);
  return kind == Costume::CASUAL || kind == Costume::SPORTS ? Rgb(246, 244, 250) : d.dress;
}
// The order of the calls is the stacking: sleeves lowest, then the body, the skirt with its belt
// over the body's foot, and the bow on top. Unlike DrawCostumeBody, this paints the bow without
// asking for a prop.
void PaintCostume(Sketch& on, const IdolLook& d) {
  const Cloth c(d, d.costume);
  auto lay = [&](void (*draw)(Sketch&, const Cloth&, Costume), bool isMirrored = false) {
    // Each piece gets a sketch of its own, so that Inside clips to that piece alone and its
    // outline is drawn before it is laid over the others.
    Sketch part = on.Blank();
    // The offset has to move while `sx` still has its old sign. After that x lands where 1000 - x
    // did, so the sleeve centred on 668 appears at 332.
    if (isMirrored) part.ox += 1000 * part.sx, part.sx *= -1;
    draw(part, c, d.costume);
    // The line shrinks with the sketch but never below 1, so that it does not vanish at a small
    // scale.
    part.Outline(c.line, std::max(1.f, 5 * on.sy));
    on.Over(part);
  };
  lay(Sleeve);
  lay(Sleeve, true);
  for (auto* draw : {Body, Skirt, Bow}) lay(draw);
}
