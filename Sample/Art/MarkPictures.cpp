// Camps, jobs, roles, frames, badges and other signs of the interface.
#include "Sample/Art/MarkPictures.h"

#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/IdolLook.h"

using namespace Engine;
using Brushes::WHITE;

// Draws the interface's small signs, mostly on a sheet of 100 by 100 units whatever the size in
// pixels. The REGISTER lines at the end tie names to the static painters; a painter reads a number
// from its ArtOrder, picks ink and shape by it, and returns a Picture. CampSign, RoleSign and
// JobSign only add shapes around 50, 50 to the caller's Sketch, so the ground must be painted
// before them. Frames and plates use units of their own and may carry a border that tells which
// edges keep their size.
static void CampSign(Sketch& p, int camp, Ink c) {  // round 50, 50
  switch (camp) {
    case 1:
      p.Fill(Path().Heart(50, 49, 25), c);
      break;
    case 2:
      p.Fill(Path().Star(50, 52, 30, 5, .5f), c);
      break;
    case 3:
      // Four circles a quarter turn apart, the first at 45 degrees. Their radius equals their
      // distance from the middle, 14, so they meet there and leave no hole.
      for (int i = 0; i < 4; ++i)
        p.Fill(Path().Ellipse(50 + 14 * std::cos(float(i) * 1.5708f + .785f),
                              50 + 14 * std::sin(float(i) * 1.5708f + .785f), 14, 14),
               c);
      break;
    case 4:
      p.Fill(Path().Ellipse(50, 50, 16, 16), c);
      for (int i = 0; i < 8; ++i) {
        float x = std::cos(float(i) * .7854f), y = std::sin(float(i) * .7854f);
        p.Fill(Path().Stroke({{50 + 23 * x, 50 + 23 * y}, {50 + 30 * x, 50 + 30 * y}}, 7), c);
      }
      break;
    case 5:
      p.Fill(Path().Polygon({{50, 18}, {78, 50}, {50, 82}, {22, 50}}), c);
      break;
    case 6:
      p.Fill(Path().Polygon({{22, 70}, {22, 34}, {38, 50}, {50, 26}, {62, 50}, {78, 34}, {78, 70}}), c);
      break;
    case 7:
      p.Fill(Path().Move(30, 70).Curve(20, 30, 60, 24, 76, 26).Curve(78, 50, 66, 80, 30, 70), c);
      break;
    default:
      // Camp 0 and unknown numbers get seven dots, one in each camp's colour, and c is ignored.
      // The step .8976 is a seventh of a turn, and -1.57 puts the first dot on top.
      for (int i = 0; i < 7; ++i)
        p.Fill(Path().Ellipse(50 + 24 * std::cos(float(i) * .8976f - 1.57f),
                              50 + 24 * std::sin(float(i) * .8976f - 1.57f), 9, 9),
               CampColor(i + 1));
  }
}
static void RoleSign(Sketch& p, int role, Ink c) {
  switch (role) {
    case 1:
      p.Fill(Path().Polygon({{50, 14},
                             {58, 26},
                             {58, 58},
                             {72, 58},
                             {72, 66},
                             {55, 66},
                             {55, 84},
                             {45, 84},
                             {45, 66},
                             {28, 66},
                             {28, 58},
                             {42, 58},
                             {42, 26}}),
             c);
      break;
    case 2:
      p.Fill(Path().Move(50, 18).Line(76, 28).Curve(78, 58, 66, 74, 50, 82).Curve(34, 74, 22, 58, 24, 28), c);
      break;
    case 3:
      p.Fill(Path().Stroke(CurvePoints({32, 18}, {74, 26}, {74, 74}, {32, 82}), 8), c);
      p.Fill(Path().Stroke({{26, 50}, {78, 50}}, 6), c);
      p.Fill(Path().Polygon({{70, 40}, {86, 50}, {70, 60}}), c);
      break;
    case 4:
      p.Fill(Path().Star(58, 36, 22, 4, .36f), c);
      p.Fill(Path().Stroke({{52, 46}, {26, 80}}, 9, 6), c);
      break;
    case 5:
      p.Fill(Path().Round(42, 20, 16, 60, 4).Round(20, 42, 60, 16, 4), c);
      break;
    default:
      p.Fill(Path().Ellipse(50, 50, 22, 22), c);
  }
}
// What each does on stage: a microphone, a shield, a joke, a dancing shoe, a helping hand's cross.
void JobSign(Sketch& p, int job, Ink c) {
  switch (job) {
    case 1:
      p.Fill(Path().Round(37, 14, 26, 42, 13), c);
      p.Fill(Path().Stroke(CurvePoints({26, 44}, {28, 76}, {72, 76}, {74, 44}), 7), c);
      p.Fill(Path().Stroke({{50, 68}, {50, 84}}, 7).Stroke({{36, 85}, {64, 85}}, 7), c);
      break;
    case 3:
      p.Fill(Path().Round(18, 22, 64, 44, 18), c);
      p.Fill(Path().Polygon({{30, 60}, {54, 62}, {32, 84}}), c);
      break;
    case 4:
      p.Fill(Path().Move(26, 18).Line(52, 18).Line(54, 44).Curve(62, 58, 82, 54, 84, 72).Line(26, 72), c);
      p.Fill(Path().Round(24, 76, 62, 9, 4), c);
      break;
    default:
      // Jobs 2 and 5 borrow the shield and the cross of RoleSign; a number that neither switch
      // knows ends as its plain dot.
      RoleSign(p, job, c);
  }
}
static void Disc(Sketch& p, Ink c) {
  p.Fill(Path().Ellipse(50, 50, 48, 48), WHITE);
  // The smaller radius leaves a white rim of 48 - 42.5 = 5.5 units. The faint gloss comes after
  // it, and the callers' signs go over both.
  p.Fill(Path().Ellipse(50, 50, 42.5f, 42.5f), Down(Light(c, .22f), 8, Dark(c, .08f), 92));
  p.Fill(Path().Ellipse(50, 30, 32, 18), Faint(WHITE, .16f));
}
static Picture Camp(const ArtOrder& o) {
  Sketch p = o.Sheet(100, 100);
  // "all01" is tested first, so its digits are not read as camp 1. Camp 0 then leads to the pale
  // disc with the seven dots.
  int camp = o.Has("all01") ? 0 : o.Number(0);
  // "off" wins over any number: a grey disc with a slash, and no camp sign.
  if (o.Has("off")) {
    Disc(p, Rgb(200, 196, 210));
    p.Fill(Path().Stroke({{32, 32}, {68, 68}}, 9), WHITE);
  } else if (camp == 567) {
    Disc(p, Rgb(176, 120, 200));
    // 567 stands for the three camps 5, 6 and 7 together: 5 + i picks their colours, and 2.094 is
    // a third of a turn.
    for (int i = 0; i < 3; ++i)
      p.Fill(Path().Ellipse(50 + 18 * std::cos(float(i) * 2.094f - 1.57f),
                            50 + 18 * std::sin(float(i) * 2.094f - 1.57f), 14, 14),
             Light(CampColor(5 + i), .2f));
  } else {
    Disc(p, camp ? CampColor(camp) : Rgb(236, 232, 244));
    CampSign(p, camp, WHITE);
  }
  return p.Done();
}
static Picture CampLogo(const ArtOrder& o) {  // large, with rays behind the sign
  Sketch p = o.Sheet(100, 100);
  const Ink c = CampColor(o.Number(0));
  p.Fill(Path().Star(50, 50, 49, 16, .88f), Down(Light(c, .45f), 0, c, 100));
  p.Fill(Path().Ellipse(50, 50, 40, 40), WHITE);
  p.Fill(Path().Ellipse(50, 50, 36.5f, 36.5f), Down(Light(c, .15f), 12, Dark(c, .1f), 88));
  CampSign(p, o.Number(0), WHITE);
  return p.Done();
}
Ink JobColor(int job) {
  static const Ink colors[] = {Rgb(160, 150, 180), Rgb(236, 84, 84),   Rgb(70, 140, 236),
                               Rgb(60, 180, 110),  Rgb(160, 100, 230), Rgb(255, 150, 60)};
  // Clamping keeps the index within the six inks: -1 takes the grey of 0, and 9 the orange of 5.
  return colors[std::clamp(job, 0, 5)];
}
static Picture Job(const ArtOrder& o) {
  Sketch p = o.Sheet(100, 100);
  int job = o.Number(0);
  const Ink c = JobColor(job);
  p.Fill(Path().Round(4, 4, 92, 92, 26), WHITE);
  p.Fill(Path().Round(9, 9, 82, 82, 21), Down(Light(c, .2f), 8, Dark(c, .1f), 92));
  JobSign(p, job, WHITE);
  return p.Done();
}
static Picture Role(const ArtOrder& o) {
  Sketch p = o.Sheet(100, 100);
  int n = o.Number(0);
  // Colour and sign run in cycles of 7 and 5, so 35 numbers in a row differ: n = 8 gives colour 2
  // with sign 4.
  const Ink c = RankColor(n % 7 + 1);
  p.Fill(Path().Polygon({{50, 3}, {91, 26}, {91, 74}, {50, 97}, {9, 74}, {9, 26}}), WHITE);
  p.Fill(Path().Polygon({{50, 9}, {86, 29}, {86, 71}, {50, 91}, {14, 71}, {14, 29}}),
         Down(Light(c, .2f), 8, Dark(c, .12f), 92));
  RoleSign(p, n % 5 + 1, WHITE);
  return p.Done();
}

// ---- frames of icons: they are stretched, their corners are not
static Picture Framing(const ArtOrder& o, float side) {  // the smaller the side, the stronger the frame
  int rank = o.Number(0);
  const Ink c = RankColor(rank);
  Sketch p(o.width, o.height);
  // The height in units follows the order's proportions, so a unit is as long across as down and
  // corners stay round: 224 by 112 pixels with side 224 give h = 112.
  const float h = side * float(o.height) / float(o.width);
  p.Show(0, 0, side, h);
  // Fills the band between two rounded rectangles. The inner radius shrinks by the band's width to
  // keep it even round the corners, but not below 2: ring(0, 12, 26) has 14 inside.
  auto ring = [&](float out, float in, float r, const Wash& w) {
    p.Fill(
        Path()
            .Round(out, out, side - 2 * out, h - 2 * out, r)
            .Hole(Path().Round(in, in, side - 2 * in, h - 2 * in, std::max(2.f, r - (in - out))).shapes[0]),
        w);
  };
  ring(0, 12, 26, Wash::Linear(0, 0, Light(c, .5f), side, h, Dark(c, .12f)));
  // This light line and the dark one after it lie within the 12 units of the first ring, so they
  // must be painted later to show.
  ring(3, 6, 23, Faint(WHITE, .75f));
  ring(10, 12, 16, Faint(Dark(c, .4f), .6f));
  if (rank >= 4)
    for (float x : {16.f, side - 16})
      for (float y : {16.f, h - 16})
        p.Fill(Path().Star(x, y, rank >= 6 ? 17.f : 13.f, 4, .42f), Light(c, .75f));
  return p.Done();
}
static Picture IconFrame(const ArtOrder& o) {
  Picture done = Framing(o, 224);
  // The border is in pixels, 34 units scaled to the real width: 448 pixels wide gives 68. The
  // largest corner star ends at 16 + 17 = 33 units, so it stays within the corner.
  const int b = 34 * o.width / 224;
  done.border = {b, b, b, b};
  return done;
}
static Picture PlayerFrame(const ArtOrder& o) { return Framing(o, 122); }  // always square: shown as a whole
static Picture Plate(const ArtOrder& o) {
  const Ink c = RankColor(o.Number(0));
  Sketch p(o.width, o.height);
  float h = 224 * float(o.height) / float(o.width);
  p.Show(0, 0, 224, h);
  p.Fill(Path().Round(2, 2, 220, h - 4, 24), Down(Light(c, .82f), 0, Light(c, .4f), h));
  // The slanted stripes run past the plate's edges on purpose; Inside keeps them to what is
  // already painted, so the plate must be filled first.
  p.Inside([&](Sketch& s) {
    for (int i = 0; i < 5; ++i)
      s.Fill(Path().Polygon({{float(i) * 70 - 60, 0},
                             {float(i) * 70 - 26, 0},
                             {float(i) * 70 - 110, h},
                             {float(i) * 70 - 144, h}}),
             Faint(WHITE, .2f));
  });
  Picture done = p.Done();
  // sx is pixels per unit. The same 34 units as in IconFrame let plate and frame stretch alike.
  int b = int(34 * p.sx);
  done.border = {b, b, b, b};
  return done;
}
static Picture Badge(const ArtOrder& o) {
  Sketch p = o.Sheet(100, 100);
  // Numbers from 0 up cycle through rank colours 2 to 7; colour 1 is not used here: 5 gives 7, and
  // 6 gives 2 again.
  const Ink c = RankColor(o.Number(0) % 6 + 2);
  // The two ribbon tails are mirrored by k and come first, so that the rosette hides their upper
  // ends.
  for (float k : {-1.f, 1.f})
    p.Fill(Path().Polygon(
               {{50, 50}, {50 + k * 14, 98}, {50 + k * 24, 88}, {50 + k * 38, 92}, {50 + k * 26, 46}}),
           Dark(c, .15f));
  p.Fill(Path().Star(50, 44, 43, 14, .86f), Down(Light(c, .4f), 4, c, 88));
  p.Fill(Path().Ellipse(50, 44, 28, 28), WHITE);
  p.Fill(Path().Star(50, 45, 20, 5, .52f), c);
  return p.Done();
}
static Picture RankStar(const ArtOrder& o) {  // gold, rose and rainbow
  static const Ink colors[] = {Rgb(255, 206, 60), Rgb(255, 110, 170), Rgb(110, 190, 255)};
  Sketch p = o.Sheet(100, 100);
  // 0 is gold, 1 rose, and 2 or more the blue; a negative number counts as 0.
  const Ink c = colors[std::clamp(o.Number(0), 0, 2)];
  p.Fill(Path().Star(50, 53, 44, 5, .55f), Down(Light(c, .6f), 10, c, 92));
  p.Fill(Path().Star(46, 45, 18, 5, .55f), Faint(WHITE, .7f));
  p.Outline(Dark(c, .45f), 5 * p.sx);
  return p.Done();
}
static Picture VipBadge(const ArtOrder& o) {  // a medal in six metals, light in the middle for the level
  static const Ink metal[] = {Rgb(196, 188, 206), Rgb(214, 140, 100), Rgb(176, 188, 220),
                              Rgb(250, 200, 70),  Rgb(255, 190, 236), Rgb(70, 56, 92)};
  Sketch p = o.Sheet(100, 100);
  int n = std::clamp(o.Number(0), 0, 5);
  const Ink c = metal[n];
  p.Fill(Path().Star(50, 50, 48, 12, .9f), Down(Light(c, .5f), 2, Dark(c, .25f), 98));
  // The last metal is dark, so level 5 and above get a dark middle, the others a pale tint of
  // their metal.
  p.Fill(Path().Ellipse(50, 50, 37, 37), n == 5 ? Down(Rgb(60, 46, 84), 14, Rgb(30, 20, 48), 86)
                                                : Down(Light(c, .9f), 14, Light(c, .55f), 86));
  p.Fill(Path().Polygon({{30, 78}, {70, 78}, {76, 92}, {24, 92}}), Rgb(255, 67, 140));
  p.Fill(Path().Star(50, 85, 7, 5, .5f), WHITE);
  p.Outline(Dark(c, .45f), 3 * p.sx);
  return p.Done();
}
static Picture Ranking(const ArtOrder& o) {  // 1 to 3 in metal, others plain
  static const Ink metal[] = {Rgb(255, 200, 60), Rgb(186, 196, 214), Rgb(222, 150, 100), Rgb(170, 160, 190)};
  Sketch p = o.Sheet(100, 100);
  // The last number in the order counts, not the first, and none at all means first place.
  // Everything from 4 up shares the fourth, plain ink: 27 becomes 4.
  int n = std::clamp(o.numbers.empty() ? 1 : o.numbers.back(), 1, 4);
  const Ink c = metal[n - 1];
  p.Fill(Path().Polygon({{10, 26}, {30, 46}, {50, 12}, {70, 46}, {90, 26}, {82, 84}, {18, 84}}),
         Down(Light(c, .5f), 12, Dark(c, .1f), 84));
  p.Fill(Path().Round(18, 76, 64, 12, 4), Dark(c, .2f));
  for (float x : {10.f, 50.f, 90.f}) p.Fill(Path().Ellipse(x, x == 50 ? 12 : 25, 6, 6), Light(c, .6f));
  return p.Done();
}
static Picture NumberedRanking(const ArtOrder& o) {
  Picture picture = Ranking(o);
  // Read again without the clamp, since Ranking turns all places past 3 into 4 and the numeral
  // needs the real one.
  const int rank = o.numbers.empty() ? 1 : o.numbers.back();
  if (rank > 3) return picture;  // its number stands beside it, or is written over it
  // Here the measures are pixels of the finished picture, not units of the sheet: a height of 96
  // gives letters of about 44 and an outline of about 5.
  const float size = float(picture.height()) * .46f;
  TextLayout number(std::to_string(rank), {.size = size, .weight = Weight::EXTRA}, float(picture.width()));
  Painter on;
  // Centred across, but at .58 of the height, so the numeral sits in the crown's body below its
  // points.
  number.Paint(
      on, {(float(picture.width()) - number.size.w) / 2, float(picture.height()) * .58f - number.size.h / 2},
      {.color = {255, 255, 255}, .outline = {90, 70, 132}, .outlineWidth = size * .12f});
  on.PaintOn(picture, {0, 0, float(picture.width()), float(picture.height())});
  return picture;
}
static Picture Guild(const ArtOrder& o) {
  Sketch p = o.Sheet(100, 100);
  int n = o.Number(0);
  // The second colour lies n / 7 + 2 steps after the first, so the two differ for n from 0 to 34:
  // n = 8 gives colours 2 and 5.
  const Ink a = CampColor(n % 7 + 1), b = CampColor((n / 7 + n + 2) % 7 + 1);
  Path shield;
  shield.Move(50, 4).Line(92, 16).Curve(96, 62, 74, 86, 50, 97).Curve(26, 86, 4, 62, 8, 16);
  p.Fill(shield, Down(Light(a, .3f), 4, a, 96));
  p.Inside([&](Sketch& s) {
    // The remainder by 3 picks the pattern: right half, slanted band or wedge from the top. They
    // overrun the shield, and Inside trims them to it.
    if (n % 3 == 0) s.Fill(Path().Polygon({{50, 0}, {100, 0}, {100, 100}, {50, 100}}), b);
    if (n % 3 == 1) s.Fill(Path().Polygon({{0, 40}, {100, 10}, {100, 50}, {0, 80}}), b);
    if (n % 3 == 2) s.Fill(Path().Polygon({{0, 0}, {100, 0}, {50, 56}}), b);
  });
  // The sign moves on every three numbers, so each sign meets all three patterns: n = 6, 7 and 8
  // all show sign 3.
  CampSign(p, n / 3 % 7 + 1, WHITE);
  p.Outline(Rgb(255, 214, 110), 3 * p.sx);
  return p.Done();
}

// These three names share one painter, which tells them apart by the words and number in the
// order.
REGISTER ArtPainter("cmn_icon_sort_label", 96, 96, Camp);
REGISTER ArtPainter("cmn_icon_sort_all", 96, 96, Camp);
REGISTER ArtPainter("cmn_icon_sort_off", 96, 96, Camp);
REGISTER ArtPainter("cmn_icon_sort_type", 96, 96, Role);
REGISTER ArtPainter("cmn_icon_sort_position", 96, 96, Job);
REGISTER ArtPainter("cmn_icon_sort_role", 96, 96, Role);
REGISTER ArtPainter("cmn_logo_camp", 360, 360, CampLogo);
REGISTER ArtPainter("cmn_frame_iconframe", 224, 224, IconFrame);
REGISTER ArtPainter("cmn_plate_iconframe", 224, 224, Plate);
REGISTER ArtPainter("favoriteiconframe", 224, 224, PlayerFrame);
REGISTER ArtPainter("badge/", 160, 160, Badge);
// Same crown as icon_rank below, but with the numeral written on places up to 3.
REGISTER ArtPainter("icon_ranking", 96, 96, NumberedRanking);
REGISTER ArtPainter("icon_rank", 160, 160, Ranking);
REGISTER ArtPainter("icon_guild", 192, 192, Guild);
REGISTER ArtPainter("rank_star", 96, 96, RankStar);
REGISTER ArtPainter("vip_badge", 128, 128, VipBadge);
