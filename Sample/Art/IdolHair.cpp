// Her hair: what hangs behind the face, and what falls before it.
#include "Sample/Art/IdolHead.h"

using namespace Engine;

// Draws the hair as named pictures on a FigureSheet and hangs them on bones, in one pass for what
// falls before the face and one for what hangs behind. The look's `front` picks the fringe and its
// `back` picks the shapes behind. Both passes share a space whose middle is x = 500, so right-hand
// pictures are mirrored there to get the left ones. Fringe is the one outline for the hair over
// the forehead and for the shadow below it, so the two agree in every style.
static Ink LineOf(const IdolLook& d) { return Dark(d.hair, .55f); }
static void Strand(Sketch& p, Ink ink, Vector2 a, Vector2 b, Vector2 c, Vector2 d, float width = 8) {
  p.Fill(Path().Stroke(CurvePoints(a, b, c, d), width, 2), ink);
}

// ---------------------------------------------------------------- before the face
// The tips of the locks from her left to her right, as one sees them from the right to the left; between two
// of them the forehead shows up to a notch.
struct FringeStyle {
  float high;   // of the notches
  float sweep;  // how far the locks lean to the left
  // From right to left in the picture, so x falls from one to the next; Notches and Fringe walk
  // them in this order.
  std::vector<Vector2> tips;
};
static const FringeStyle& StyleOf(FrontHair front) {
  // The rows stand in the order of the FrontHair values, because the value itself is the index: a
  // new style needs its row at the same place. The table is static, so the returned reference
  // stays good.
  static const FringeStyle ALL[] = {
      {372, 20, {{640, 500}, {566, 486}, {486, 520}, {410, 478}, {346, 506}}},               // LOCKS
      {430, 0, {{660, 492}, {594, 500}, {530, 504}, {466, 504}, {402, 500}, {338, 492}}},    // STRAIGHT
      {356, 70, {{612, 430}, {520, 470}, {420, 506}, {336, 530}}},                           // SWEPT
      {330, 0, {{668, 540}, {600, 452}, {500, 420}, {398, 452}, {330, 540}}},                // PARTED
      {392, -14, {{652, 494}, {572, 512}, {494, 498}, {420, 512}, {346, 494}}},              // ROUND
      {340, 34, {{668, 500}, {606, 440}, {540, 520}, {470, 446}, {396, 512}, {338, 452}}},   // WILD
      {366, 10, {{650, 424}, {590, 412}, {528, 420}, {466, 408}, {404, 420}, {346, 414}}}};  // CUT_SHORT
  return ALL[int(front)];
}
// Gives one notch more than there are tips, so that tip i lies between notches i and i + 1. The
// first and the last are fixed points at the temples, the same for every style.
static std::vector<Vector2> Notches(const FringeStyle& style) {
  std::vector<Vector2> notches{{686, 430}};
  for (size_t i = 1; i < style.tips.size(); ++i) {
    // The middle between two tips, pushed right by a part of the sweep, so that the locks fall
    // from there to the left. For LOCKS the first is (640 + 566) / 2 + 11 = 614.
    const float x = (style.tips[i - 1].x + style.tips[i].x) / 2 + style.sweep * .55f;
    // The further from the middle, the lower the notch, which rounds the hairline: x = 614 is 114
    // off, so it lies about 21 below `high`, at 393.
    notches.push_back({x, style.high + (x - 500) * (x - 500) * .0016f});
  }
  notches.push_back({314, 430});
  return notches;
}
static Path Fringe(FrontHair front) {
  const FringeStyle& style = StyleOf(front);
  const auto notches = Notches(style);
  Path f;
  // Over the crown from the left side to the right one; the locks then lead back along the lower
  // edge, and the last curve closes the outline where it began.
  f.Move(284, 600).Curve(226, 330, 326, 160, 500, 158).Curve(674, 160, 774, 330, 716, 600);
  f.Curve(718, 540, 708, 480, notches[0].x, notches[0].y);
  for (size_t i = 0; i < style.tips.size(); ++i) {
    const Vector2 a = notches[i], tip = style.tips[i], b = notches[i + 1];
    // Down the right edge of a lock to its tip, then up its left edge to the next notch. The sweep
    // moves the handles near the tip to the right on both edges, so the lock bends as a whole and
    // keeps its width.
    f.Curve(a.x + 2, a.y + (tip.y - a.y) * .45f, tip.x + 22 + style.sweep * .3f, tip.y - 34, tip.x, tip.y);
    f.Curve(tip.x - 4 + style.sweep * .3f, tip.y - 40, b.x + 8, b.y + (tip.y - b.y) * .4f, b.x, b.y);
  }
  return f.Curve(292, 480, 282, 540, 284, 600);
}
void ShadeForehead(Sketch& p, const IdolLook& d) {  // what the fringe throws on it
  Path f = Fringe(d.front);
  // The fringe's own outline, moved a little right and down. Only the strip that sticks out below
  // the hair shows once the fringe lies over it.
  for (auto& shape : f.shapes)
    for (auto& v : shape) v = {v.x + 9, v.y + 26};
  p.Fill(f, Faint(Rgb(214, 116, 128), .40f));
}
// Light that lies round the head, strongest where it comes from; its edges run along the strands.
static void Gloss(Sketch& p, Ink ink) {
  constexpr int TEETH = 30;
  auto at = [](int i, float out) {
    // Runs from .96 to .04 of a half turn, thus from left to right over the head, and stops short
    // of both ends. Of `out` only a quarter counts sideways, so the band is thick on top and thin
    // at the sides.
    const float a = TURN / 2 * (.96f - .92f * float(i) / TEETH);
    return Vector2{500 + (188 + out * .25f) * std::cos(a), 352 - (100 + out) * std::sin(a)};
  };
  // Even steps give 6, odd ones between 6 and 19; the sine makes the teeth uneven yet the same at
  // each drawing.
  auto tooth = [](int i) { return 6 + 13 * std::fabs(std::sin(float(i) * 1.9f)) * float(i % 2); };
  std::vector<Vector2> band;
  for (int i = 0; i <= TEETH; ++i) band.push_back(at(i, 4 + tooth(i)));
  // Back along the lower edge, so that the points close to a band. The odd shift of 3 puts its
  // long teeth on even steps, between those of the upper edge.
  for (int i = TEETH; i >= 0; --i) band.push_back(at(i, -8 - 1.3f * tooth(i + 3)));
  p.Fill(Path().Polygon(band), Wash::Radial(420, 250, 300, Faint(ink, .62f), Faint(ink, .05f)));
}
static void FrontHairOf(Sketch& p, const IdolLook& d) {
  const Ink line = LineOf(d);
  // The ground must come first: strands, partings and gloss are laid over it.
  p.Fill(Fringe(d.front), Down(Light(d.hair, .16f), 170, Dark(d.hair, .06f), 540));
  p.Inside([&](Sketch& hair) {
    const FringeStyle& style = StyleOf(d.front);
    const auto notches = Notches(style);
    // A strand from a lock up to the crown. It first spreads by a tenth, then draws together;
    // `far` is the share of its distance from the middle left at the top. From x = 644 with .5 it
    // ends at 512 + 72 = 584.
    auto towardCrown = [&](Vector2 from, Ink ink, float width, float far) {
      const float x = from.x - 500;
      Strand(hair, ink, from, {from.x + x * .10f, from.y - 70}, {500 + x * .82f, 250}, {512 + x * far, 186},
             width);
    };
    for (size_t i = 0; i < style.tips.size(); ++i) {
      const Vector2 tip = style.tips[i];
      towardCrown({tip.x + 4, tip.y - 26}, Faint(Dark(d.hair, .3f), .35f), 20, .5f);
      towardCrown({tip.x - 16, tip.y - 60}, Faint(Light(d.hair, .5f), .35f), 12, .45f);
    }
    // Without the first and the last notch, which lie at the outer edges and part no two locks.
    for (size_t i = 1; i + 1 < notches.size(); ++i) towardCrown(notches[i], Faint(line, .75f), 7, .3f);
    Gloss(hair, Light(d.hair, .72f));
  });
}
static bool IsCovered(HeadWear hat) {  // a hat lies on her hair
  constexpr HeadWear HATS[] = {HeadWear::SANTA,    HeadWear::CAP,     HeadWear::WITCH,  HeadWear::PLUMES,
                               HeadWear::BERET,    HeadWear::TOP_HAT, HeadWear::TIARA,  HeadWear::SUN_HAT,
                               HeadWear::KERCHIEF, HeadWear::LACE,    HeadWear::GOGGLES};
  // Tells only whether the sprig on top is left out; the fringe and the side locks are drawn under
  // a hat too.
  return std::ranges::count(HATS, hat) > 0;
}
void DrawIdolHairBefore(FigureSheet& s, const IdolLook& d) {
  const Ink line = LineOf(d);
  s.Draw(
      "lock.R", 640, 350, 140, 450,
      [=](Sketch& p) {
        const float x = 704;
        p.Fill(Path()
                   .Move(x - 6, 362)
                   .Curve(x - 22, 440, x - 38, 520, x - 30, 590)
                   .Curve(x - 26, 650, x - 2, 720, x - 10, 786)
                   .Curve(x + 36, 710, x + 44, 560, x + 12, 362),
               Down(d.hair, 420, Mix(Dark(d.hair, .16f), d.tips, .5f), 780));
        Strand(p, Faint(line, .5f), {x + 2, 420}, {x + 12, 540}, {x + 10, 640}, {x, 740}, 7);
        Strand(p, Faint(Light(d.hair, .5f), .4f), {x - 16, 470}, {x - 16, 540}, {x - 12, 620}, {x + 2, 690},
               10);
      },
      line);
  s.Mirror("lock.L", "lock.R", 500);
  // Each side lock bends along three bones of its own, lock1 to lock3, so both sides can swing
  // apart from each other.
  for (std::string k : {".L", ".R"}) s.Part("bend lock" + k + " lock1" + k + " lock2" + k + " lock3" + k);
  if (d.strand && !IsCovered(d.head_wear)) {
    s.Draw(
        "sprig", 420, 60, 220, 160,
        [=](Sketch& p) {
          p.Fill(Path().Move(486, 196).Curve(470, 110, 540, 70, 616, 96).Curve(560, 104, 524, 130, 528, 196),
                 Down(Light(d.hair, .2f), 80, d.hair, 190));
        },
        line);
    s.OneSided("pic", "sprig", "hair_front_C", 500);
  }
  s.Draw("fringe", 220, 130, 560, 490, [=](Sketch& p) { FrontHairOf(p, d); }, line);
  // Its locks lean, so the fringe is not the same on both sides of x = 500 and goes through
  // OneSided, as the other uneven pictures do.
  s.OneSided("pic", "fringe", "hair_front_C", 500);
}

// ---------------------------------------------------------------- behind it
// Between `y0` and `y1`; behind her neck it lies in the shadow.
static void Strands(Sketch& on, const IdolLook& d, float y0, float y1) {
  constexpr float GAP = 62;
  on.Inside([&](Sketch& p) {
    const float l = y1 - y0;
    auto strand = [&](float x, float width, Ink ink) {
      p.Fill(Path().Stroke(CurvePoints({500 + x, y0}, {500 + x * 1.15f, y0 + l * .4f},
                                       {500 + x * 1.2f, y0 + l * .7f}, {500 + x * 1.05f, y1}),
                           width, 2),
             ink);
    };
    // Seven pairs, a broad light strand beside a narrow dark one. They start up to 186 left and
    // right of the middle, with the light ones .45 of a gap further right, and spread by a fifth
    // on their way down.
    for (int i = -3; i <= 3; ++i) {
      strand((float(i) + .45f) * GAP, 26, Faint(Light(d.hair, .5f), .2f));
      strand(float(i) * GAP, 7, Faint(LineOf(d), .4f));
    }
    const Ink shadow = Dark(d.hair, .75f);
    // Stays at the neck whatever `y0` and `y1` are, and fades to nothing at its rim, so no edge
    // shows in the hair.
    p.Fill(Path().Ellipse(510, 720, 200, 190),
           Wash::Radial(510, 720, 200, Faint(shadow, .6f), Faint(shadow, 0)));
  });
}
static Path WavyHair(float e) {  // down one side in waves, and up the other
  Path f;
  f.Move(330, 290);
  for (int i = 0; i < 4; ++i) {
    // Four equal waves from y = 420 to e - 20; with e = 1000 they end at 560, 700, 840 and 980.
    // `e` has to be above 440, or they would run upwards.
    float y = 420 + (e - 440) * float(i) / 4, n = 420 + (e - 440) * float(i + 1) / 4;
    f.Curve(i ? 262 - float(i) * 8 : 262, y, 168, (y + n) / 2, 238 - float(i % 2) * 14, n);
  }
  f.Bend(300, e + 16, 350, e - 24)
      .Bend(400, e + 30, 452, e - 10)
      .Bend(500, e + 34, 548, e - 10)
      .Bend(600, e + 30, 650, e - 24)
      .Bend(700, e + 16, 762 + 14, e - 20);
  // The left side mirrored, from the bottom up. Each wave now ends at its upper point, so the 14
  // goes with the even i here and with the odd ones there: 224 on the left meets 776 on the right.
  // The last one ends at the head, at 690, 300.
  for (int i = 3; i >= 0; --i) {
    float y = 420 + (e - 440) * float(i) / 4, n = 420 + (e - 440) * float(i + 1) / 4;
    f.Curve(832, (y + n) / 2, 738 + float(i) * 8, y, i ? 762 + float(i % 2 ? 0 : 14) : 690.f, i ? y : 300.f);
  }
  f.Bend(500, 230, 330, 290);
  return f;
}
static Path StraightHair(float e) {
  Path f;
  f.Move(330, 290)
      .Curve(250, 400, 214, e - 180, 250, e - 10)
      .Bend(300, e - 40, 330, e - 4)
      .Bend(372, e - 30, 420, e + 10)
      .Bend(460, e - 30, 500, e + 4)
      .Bend(540, e - 30, 580, e + 10)
      .Bend(628, e - 30, 670, e - 4)
      .Bend(700, e - 40, 750, e - 10)
      .Curve(786, e - 180, 750, 400, 670, 290)
      .Bend(500, 230, 330, 290);
  return f;
}
// `e` is where the hair ends. The picture reaches down to e + 40, which leaves room for the lowest
// points of the waves at e + 34; longer ends need a higher picture.
static void LongHair(FigureSheet& s, const IdolLook& d, float e) {
  const Ink hl = LineOf(d);
  s.Draw(
      "hair_long", 160, 230, 680, e - 190,
      [=](Sketch& p) {
        p.Fill(d.back == BackHair::WAVES ? WavyHair(e) : StraightHair(e),
               Down(Dark(d.hair, .06f), 420, d.tips, e));
        Strands(p, d, 600, e - 20);
      },
      hl);
  s.Part("bend hair_long hair_back back2 back3");
}
// The straight lines make the spikes: at each side the outline jumps out from 262 to 214 and comes
// back in, while the curves between them keep the lower edge soft.
static Path CroppedHair(float b) {  // its ends stand off
  Path f;
  f.Move(330, 290)
      .Curve(252, 380, 230, 600, 262, b - 70)
      .Line(214, b - 40)
      .Bend(280, b - 10, 330, b - 36)
      .Line(318, b + 12)
      .Bend(420, b + 4, 500, b - 16)
      .Bend(580, b + 4, 682, b + 12)
      .Line(670, b - 36)
      .Bend(720, b - 10, 786, b - 40)
      .Line(738, b - 70)
      .Curve(770, 600, 748, 380, 670, 290)
      .Bend(500, 230, 330, 290);
  return f;
}
static Path BobbedHair(float b) {
  Path f;
  f.Move(330, 290)
      .Curve(252, 380, 214, b - 120, 284, b - 4)
      .Bend(330, b - 20, 360, b + 8)
      .Bend(430, b - 16, 500, b + 12)
      .Bend(570, b - 16, 640, b + 8)
      .Bend(670, b - 20, 716, b - 4)
      .Curve(786, b - 120, 748, 380, 670, 290)
      .Bend(500, 230, 330, 290);
  return f;
}
// A bob, or the short hair under tails and buns.
static void ShortHair(FigureSheet& s, const IdolLook& d) {
  const Ink hl = LineOf(d);
  // The lower edge of the hair. Tails, braids and the ponytail take the last value, the shortest,
  // since their length hangs in pictures of its own.
  const float b = d.back == BackHair::BOB     ? 806
                  : d.back == BackHair::SHORT ? 752
                  : d.back == BackHair::BUNS  ? 730
                                              : 700;
  const bool cropped = d.back == BackHair::SHORT;
  s.Draw(
      "hair_bob", 180, 230, 640, b - 170,
      [=](Sketch& p) {
        p.Fill(cropped ? CroppedHair(b) : BobbedHair(b), Down(Dark(d.hair, .06f), 400, d.tips, b));
        Strands(p, d, 560, b);
      },
      hl);
  s.Part("pic hair_bob hair_back");
}
static void Braid(Sketch& p, const IdolLook& d, float x) {
  constexpr int KNOTS = 7;
  // From the bottom up, so that each knot covers the top of the one below. They stand about 69
  // apart and reach 48 up and down, so no gap opens between them.
  for (int i = KNOTS; i >= 0; --i) {
    const float t = float(i) / KNOTS, w = 50 - 16 * t, y = 380 + t * 480;
    // The square holds the color of the tips back: halfway down only a quarter of it is mixed in.
    const Ink ink = Mix(d.hair, d.tips, t * t);
    p.Fill(Path().Ellipse(x, y, w, 48),
           Wash::Linear(x - w, y - 30, Light(ink, .22f), x + w, y + 40, Dark(ink, .2f)));
    for (float k : {-1.f, 1.f})
      Strand(p, Faint(LineOf(d), .7f), {x, y + 46}, {x + k * w * .3f, y + 34}, {x + k * w * .8f, y + 8},
             {x + k * w * .9f, y - 18}, 8);
  }
  p.Fill(Path().Move(x - 20, 896).Bend(x - 36, 960, x - 4, 1000).Bend(x + 36, 960, x + 20, 896), d.tips);
  // Last, because the band hides the seam where the tuft begins under the lowest knot.
  p.Fill(Path().Round(x - 26, 886, 52, 26, 10), Light(d.dress, .15f));
}
static void Tails(FigureSheet& s, const IdolLook& d) {
  const Ink hl = LineOf(d);
  const float x = 738;
  s.Draw(
      "tail.R", x - 110, 300, 220, 740,
      [=](Sketch& p) {
        // A braid takes the place of the loose tail in the same picture, so mirroring, ties and
        // bones below serve both.
        if (d.back == BackHair::BRAIDS) return Braid(p, d, x);
        p.Fill(Path()
                   .Move(x - 30, 326)
                   .Curve(x + 10, 300, x + 60, 330, x + 78, 440)
                   .Curve(x + 104, 600, x + 74, 800, x + 22, 1010)
                   .Curve(x + 14, 960, x + 4, 930, x - 8, 900)
                   .Curve(x - 14, 930, x - 22, 950, x - 34, 966)
                   .Curve(x - 92, 780, x - 92, 520, x - 62, 400)
                   .Bend(x - 50, 340, x - 30, 326),
               Down(Light(d.hair, .06f), 420, d.tips, 1000));
        p.Inside([&](Sketch& q) {
          for (int i = -1; i <= 1; ++i) {
            float k = float(i);
            Strand(q, Faint(hl, .45f), {x + k * 14, 370}, {x + k * 44, 560}, {x + k * 40, 740},
                   {x + k * 14 + 4, 930});
          }
        });
      },
      hl);
  s.Draw(
      "tie.R", x - 50, 300, 100, 90,
      [=](Sketch& p) {
        p.Fill(Path().Ellipse(x, 345, 36, 26), Light(d.dress, .1f));
        p.Fill(Path().Ellipse(x - 8, 338, 14, 9), Light(d.dress, .5f));
      },
      d.line);
  s.Mirror("tail.L", "tail.R", 500);
  s.Mirror("tie.L", "tie.R", 500);
  // Only the right tail is hung, and the return keeps the loop from hanging a pair.
  if (d.back == BackHair::SIDE_TAIL) {
    s.OneSided("bend", "tail.R", "tail1.R tail2.R tail3.R tail4.R", 500);
    return s.OneSided("pic", "tie.R", "tail1.R", 500);
  }
  for (std::string k : {".L", ".R"}) {
    s.Part("bend tail" + k + " tail1" + k + " tail2" + k + " tail3" + k + " tail4" + k);
    // The tie sits on the first bone of its tail and so goes along with the root, not with the
    // swinging end.
    s.Part("pic tie" + k + " tail1" + k);
  }
}
static void Ponytail(FigureSheet& s, const IdolLook& d) {  // high up, its end seen at the side
  const Ink hl = LineOf(d);
  s.Draw(
      "pony", 560, 120, 320, 880,
      [=](Sketch& p) {
        p.Fill(Path()
                   .Move(560, 200)
                   .Curve(640, 110, 800, 130, 826, 300)
                   .Curve(860, 520, 850, 760, 770, 980)
                   .Curve(768, 900, 760, 860, 742, 820)
                   .Curve(736, 850, 724, 880, 706, 900)
                   .Curve(742, 700, 752, 480, 690, 330)
                   .Bend(640, 240, 560, 200),
               Down(Light(d.hair, .1f), 240, d.tips, 960));
        p.Inside([&](Sketch& q) {
          Strand(q, Faint(hl, .45f), {630, 190}, {760, 260}, {800, 500}, {760, 820});
          Strand(q, Faint(hl, .45f), {680, 180}, {820, 300}, {830, 540}, {786, 860});
        });
      },
      hl);
  s.Draw(
      "ponytie", 560, 150, 120, 110,
      [=](Sketch& p) {
        p.Fill(Path().Ellipse(622, 206, 40, 30, -.5f), Light(d.dress, .1f));
        p.Fill(Path().Ellipse(612, 198, 16, 9, -.5f), Light(d.dress, .55f));
      },
      d.line);
  // Uses the bones of the right tail; the styles exclude each other, so the two never share them.
  // The tie hangs on hair_back instead and stays with the head while the tail swings.
  s.OneSided("bend", "pony", "tail1.R tail2.R tail3.R tail4.R", 500);
  s.OneSided("pic", "ponytie", "hair_back", 500);
}
static void Buns(FigureSheet& s, const IdolLook& d) {
  const Ink hl = LineOf(d);
  s.Draw(
      "buns", 200, 110, 600, 220,
      [=](Sketch& p) {
        // The two buns stand at x = 310 and 690. The strands are shifted, not mirrored, so both
        // buns are wound the same way.
        for (float k : {-1.f, 1.f}) {
          float x = 500 + k * 190;
          p.Fill(Path().Ellipse(x, 218, 88, 84), Down(Light(d.hair, .2f), 140, Dark(d.hair, .14f), 300));
          Strand(p, Faint(hl, .45f), {x - 46, 236}, {x - 30, 170}, {x + 34, 170}, {x + 44, 224});
          Strand(p, Faint(hl, .45f), {x - 18, 246}, {x - 10, 206}, {x + 22, 206}, {x + 18, 244});
        }
      },
      hl);
  s.Part("pic buns hair_back");
}
void DrawIdolHairBehind(FigureSheet& s, const IdolLook& d, const IdolHead& h) {
  // Only long hair follows the end that the head gives; the other styles have fixed lengths.
  // Tails, ponytail and buns come on top of the short hair, which must be there to cover the back
  // of the head.
  if (d.back == BackHair::LONG || d.back == BackHair::WAVES)
    LongHair(s, d, h.end);
  else
    ShortHair(s, d);
  if (d.back == BackHair::TWO_TAILS || d.back == BackHair::SIDE_TAIL || d.back == BackHair::BRAIDS)
    Tails(s, d);
  if (d.back == BackHair::PONYTAIL) Ponytail(s, d);
  if (d.back == BackHair::BUNS) Buns(s, d);
}
