// Bows, hats and all else that is worn in the hair. The hair reaches from 230 to 770, its top lies at 164.
#include "Sample/Art/IdolHead.h"

using namespace Engine;

namespace {
// Along the top of her head, 0 at the left ear and 1 at the right one.
Vector2 OnHair(float t, float out = 0) {
  const float a = TURN / 2 * (1 - t);
  return {500 + (216 + out) * std::cos(a), 382 - (196 + out) * std::sin(a)};
}
Path Arc(float from, float to, float width, float out = 0) {
  std::vector<Vector2> line;
  for (int i = 0; i <= 12; ++i) line.push_back(OnHair(from + (to - from) * float(i) / 12, out));
  return Path().Stroke(line, width);
}
void RibbonBow(Sketch& p, float x, float y, float r, Ink ink) {
  for (float k : {-1.f, 1.f})
    p.Fill(Path()
               .Move(x, y)
               .Curve(x + k * r * .5f, y - r * .66f, x + k * r * 1.2f, y - r * .46f, x + k * r * 1.04f,
                      y + r * .04f)
               .Curve(x + k * r * 1.2f, y + r * .54f, x + k * r * .5f, y + r * .64f, x, y),
           Down(Light(ink, .2f), y - r * .5f, ink, y + r * .5f));
  p.Fill(Path().Ellipse(x, y, r * .2f, r * .22f), Light(ink, .45f));
}
void Blossom(Sketch& p, float x, float y, float r, Ink ink, Ink middle) {
  for (int i = 0; i < 5; ++i) {
    const float a = float(i) * TURN / 5;
    p.Fill(Path().Ellipse(x + r * std::cos(a), y + r * std::sin(a), r * .74f, r * .74f), ink);
  }
  p.Fill(Path().Ellipse(x, y, r * .5f, r * .5f), middle);
}
void Tiara(Sketch& p, Ink gold, Ink gem) {
  Path points;
  for (int i = 0; i <= 10; ++i) {
    const float t = .22f + .056f * float(i), high = i % 2 ? 96 - 7 * std::fabs(float(i) - 5) : 16.f;
    const Vector2 at = OnHair(t, high);
    i ? points.Line(at.x, at.y) : points.Move(at.x, at.y);
  }
  for (int i = 10; i >= 0; --i) {
    const Vector2 at = OnHair(.22f + .056f * float(i), -22);
    points.Line(at.x, at.y);
  }
  p.Fill(points, Down(Light(gold, .6f), 110, Dark(gold, .08f), 260));
  for (int i = 1; i < 10; i += 2) {
    const Vector2 at = OnHair(.22f + .056f * float(i), 6);
    p.Fill(Path().Ellipse(at.x, at.y, i == 5 ? 17.f : 10.f, i == 5 ? 20.f : 11.f), gem);
  }
}
void SantaHat(Sketch& p, Ink cloth) {
  p.Fill(Path()
             .Move(300, 262)
             .Curve(330, 110, 470, 66, 590, 84)
             .Curve(720, 104, 780, 190, 786, 316)
             .Line(742, 318)
             .Curve(736, 250, 716, 214, 690, 200)
             .Line(700, 262),
         Down(Light(cloth, .12f), 80, Dark(cloth, .12f), 300));
  p.Fill(Path().Ellipse(764, 344, 42, 42), Rgb(255, 255, 255));
  for (int i = 0; i <= 9; ++i) {
    const Vector2 at = OnHair(.17f + .0733f * float(i), -14);
    p.Fill(Path().Ellipse(at.x, at.y, 40, 34), Rgb(255, 253, 255));
  }
}
void PeakedCap(Sketch& p, Ink cloth, Ink band, Ink gold) {
  p.Fill(Path()
             .Move(296, 236)
             .Curve(240, 150, 300, 96, 500, 88)
             .Curve(700, 96, 760, 150, 704, 236)
             .Bend(500, 176, 296, 236),
         Down(Light(cloth, .2f), 90, cloth, 230));
  p.Fill(Path().Move(290, 230).Bend(500, 168, 710, 230).Line(706, 280).Bend(500, 222, 294, 280), band);
  p.Fill(Path().Move(318, 276).Bend(500, 226, 682, 276).Bend(500, 350, 318, 276), Dark(band, .45f));
  p.Fill(Path().Stroke(CurvePoints({300, 276}, {420, 232}, {580, 232}, {700, 276}), 8), gold);
  p.Fill(Path().Star(500, 178, 42), gold);
}
void CatEars(Sketch& p, Ink hair) {
  for (float k : {-1.f, 1.f}) {
    auto ear = [&](float s) {
      return Path()
          .Move(500 + k * (150 - 62 * s), 170 + 46 * s)
          .Curve(500 + k * 140, 130, 500 + k * (160 + 20 * s), 160 - 80 * s, 500 + k * (165 + 30 * s),
                 160 - 86 * s)
          .Curve(500 + k * (176 + 40 * s), 160, 500 + k * (180 + 46 * s), 220, 500 + k * (160 + 62 * s),
                 190 + 90 * s);
    };
    p.Fill(ear(1), Down(Light(hair, .18f), 80, hair, 260));
    p.Fill(ear(.45f), Rgb(255, 176, 190));
  }
}
void WitchHat(Sketch& p, Ink cloth, Ink band, Ink gold) {
  p.Fill(Path()
             .Move(342, 232)
             .Curve(390, 170, 430, 110, 560, 72)
             .Curve(640, 60, 690, 96, 706, 140)
             .Curve(660, 120, 630, 130, 626, 150)
             .Line(658, 232),
         Down(Light(cloth, .16f), 70, cloth, 230));
  p.Fill(Path().Move(350, 222).Bend(500, 170, 650, 222).Line(664, 262).Line(336, 262), band);
  p.Fill(Path().Ellipse(500, 262, 292, 46), Down(Light(cloth, .22f), 220, cloth, 300));
  p.Fill(Path().Move(346, 246).Bend(500, 196, 654, 246).Bend(500, 290, 346, 246), band);
  p.Fill(Path().Star(500, 232, 34), gold);
}
void Plumes(Sketch& p, Ink a, Ink b, Ink gold) {
  for (int i : {0, 6, 1, 5, 2, 4, 3}) {
    const float turn = (float(i) - 3) * .36f, x = 500 + 150 * std::sin(turn), y = 292 - 140 * std::cos(turn);
    p.Fill(Path().Ellipse(x, y, 40, 84, turn), Down(Light(i % 2 ? b : a, .3f), 70, i % 2 ? b : a, 260));
    p.Fill(Path().Stroke({{x, y - 50}, {500 + 96 * std::sin(turn), 292 - 96 * std::cos(turn)}}, 5, 3),
           Rgb(255, 255, 255, .6f));
  }
  p.Fill(Arc(.12f, .88f, 34, -10), gold);
  p.Fill(Path().Ellipse(500, 196, 27, 31), Light(a, .15f));
}
void TopHat(Sketch& p, Ink cloth, Ink band) {  // a small one, worn at the side
  p.Fill(Path().Polygon({{576, 236}, {556, 92}, {716, 112}, {698, 256}}),
         Wash::Linear(560, 0, Light(cloth, .3f), 710, 0, cloth));
  p.Fill(Path().Polygon({{574, 218}, {568, 176}, {708, 194}, {700, 238}}), band);
  p.Fill(Path().Ellipse(636, 248, 122, 28, .14f), Down(Light(cloth, .22f), 220, cloth, 270));
  RibbonBow(p, 590, 214, 42, band);
}
void Goggles(Sketch& p, Ink strap, Ink frame) {
  p.Fill(Arc(.06f, .94f, 36, -26), strap);
  for (float k : {-1.f, 1.f}) {
    const float x = 500 + k * 74;
    p.Fill(Path().Ellipse(x, 226, 72, 58), frame);
    p.Fill(Path().Ellipse(x, 226, 54, 42), Down(Rgb(70, 130, 190), 184, Rgb(180, 236, 250), 268));
    p.Fill(Path().Ellipse(x - 18, 212, 16, 10, -.4f), Rgb(255, 255, 255, .85f));
  }
}
void Hairpin(Sketch& p, Ink a, Ink b, Ink gold) {  // flowers with beads that hang down
  for (float x : {286.f, 316.f, 346.f}) {
    p.Fill(Path().Stroke({{x, 300}, {x, 410 - std::fabs(x - 316)}}, 5), gold);
    for (int i = 0; i < 3; ++i)
      p.Fill(Path().Ellipse(x, 356 + float(i) * 28 - std::fabs(x - 316), 11, 12), i % 2 ? b : Light(a, .3f));
  }
  Blossom(p, 396, 236, 34, Light(b, .25f), gold);
  Blossom(p, 318, 288, 44, Light(a, .45f), gold);
}
}  // namespace

void DrawHeadWear(Sketch& p, const IdolLook& d) {
  const Ink a = Light(d.dress, .1f), b = d.second.value_or(d.white);
  switch (d.head_wear) {
    case HeadWear::BOW:
      return RibbonBow(p, 660, 236, 100, a);
    case HeadWear::STARS:
      p.Fill(Path().Star(344, 330, 52), d.gold);
      return p.Fill(Path().Star(404, 276, 30), Light(d.dress, .4f));
    case HeadWear::FLOWER:
      return Blossom(p, 656, 262, 34, Light(d.dress, .55f), d.gold);
    case HeadWear::BAND:
      p.Fill(Path().Stroke(CurvePoints({292, 372}, {340, 170}, {660, 170}, {708, 372}), 28), a);
      return p.Fill(Path().Stroke(CurvePoints({306, 346}, {360, 190}, {640, 190}, {694, 346}), 7),
                    Faint(d.white, .6f));
    case HeadWear::EARRINGS:
      for (float k : {-1.f, 1.f}) p.Fill(Path().Star(500 + k * 214, 590, 22), d.gold);
      return;
    case HeadWear::RIBBONS:
      for (float k : {-1.f, 1.f}) RibbonBow(p, 500 + k * 186, 300, 58, a);
      return;
    case HeadWear::TIARA:
      return Tiara(p, d.gold, a);
    case HeadWear::MOON:
      p.Fill(Path()
                 .Move(372, 190)
                 .Curve(290, 200, 270, 330, 372, 356)
                 .Curve(420, 366, 446, 338, 452, 316)
                 .Curve(390, 330, 340, 270, 372, 190),
             Down(Light(d.gold, .6f), 190, d.gold, 350));
      p.Fill(Path().Star(428, 246, 34), Light(b, .3f));
      return;
    case HeadWear::SANTA:
      return SantaHat(p, d.dress);
    case HeadWear::CAP:
      return PeakedCap(p, d.dress, b, d.gold);
    case HeadWear::CAT_EARS:
      return CatEars(p, d.hair);
    case HeadWear::WITCH:
      return WitchHat(p, Dark(d.dress, .45f), b, d.gold);
    case HeadWear::PLUMES:
      return Plumes(p, d.dress, b, d.gold);
    case HeadWear::BERET:
      p.Fill(Path().Stroke({{560, 130}, {576, 92}}, 16), Dark(d.dress, .3f));
      p.Fill(Path().Ellipse(536, 192, 232, 78, .13f), Down(Light(d.dress, .25f), 120, d.dress, 260));
      return p.Fill(Path().Stroke(CurvePoints({320, 232}, {420, 216}, {600, 236}, {740, 272}), 16), b);
    case HeadWear::GOGGLES:
      return Goggles(p, Dark(d.dress, .3f), b);
    case HeadWear::SNOWFLAKE:
      for (auto [x, y, r] : {std::array{356.f, 282.f, 74.f}, {444.f, 220.f, 42.f}}) {
        for (int i = 0; i < 3; ++i) {
          const Vector2 arm{r * std::cos(float(i) * TURN / 6 + .5f), r * std::sin(float(i) * TURN / 6 + .5f)};
          p.Fill(Path().Stroke({{x - arm.x, y - arm.y}, {x + arm.x, y + arm.y}}, r * .2f), d.white);
        }
        p.Fill(Path().Star(x, y, r * .62f, 6, .5f), Light(a, .35f));
      }
      return;
    case HeadWear::HEADBAND:  // tied at the side
      p.Fill(Path().Polygon({{716, 330}, {806, 352}, {790, 384}, {800, 418}, {712, 366}}), Dark(b, .08f));
      p.Fill(Path().Stroke(CurvePoints({280, 372}, {390, 272}, {610, 272}, {720, 372}), 46), b);
      return p.Fill(Path().Ellipse(500, 298, 20, 20), a);
    case HeadWear::LEAVES:
      for (int i = 0; i <= 10; ++i) {
        const Vector2 at = OnHair(.08f + .084f * float(i), -4);
        p.Fill(Path().Ellipse(at.x, at.y, 44, 20, (i % 2 ? .5f : -.4f) + (float(i) - 5) * .26f),
               i % 2 ? Rgb(96, 176, 96) : Rgb(146, 204, 110));
      }
      for (float t : {.2f, .5f, .8f}) {
        const Vector2 at = OnHair(t);
        Blossom(p, at.x, at.y, 18, Light(b, .2f), d.gold);
      }
      return;
    case HeadWear::TOP_HAT:
      return TopHat(p, Dark(d.dress, .25f), b);
    case HeadWear::LACE:
      for (int i = 0; i <= 10; ++i) {
        const Vector2 at = OnHair(.15f + .07f * float(i), 18);
        p.Fill(Path().Ellipse(at.x, at.y, 36, 36), d.white);
      }
      return p.Fill(Arc(.12f, .88f, 26, -10), a);
    case HeadWear::HAIRPIN:
      return Hairpin(p, a, b, d.gold);
    case HeadWear::NONE:
      return;
    case HeadWear::SUN_HAT:
      p.Fill(Path().Move(316, 262).Curve(310, 60, 690, 60, 684, 262), Down(Light(b, .4f), 90, b, 260));
      p.Fill(Path().Ellipse(500, 262, 286, 48), Down(Light(b, .3f), 214, Dark(b, .06f), 310));
      return p.Fill(Path().Move(318, 244).Bend(500, 196, 682, 244).Line(678, 200).Bend(500, 152, 322, 200),
                    a);
    case HeadWear::KERCHIEF:
      p.Fill(Path()
                 .Move(270, 330)
                 .Curve(290, 130, 420, 128, 500, 128)
                 .Curve(580, 128, 710, 130, 730, 330)
                 .Bend(500, 150, 270, 330),
             Down(Light(b, .3f), 128, b, 330));
      for (float t : {.2f, .35f, .5f, .65f, .8f}) {
        const Vector2 at = OnHair(t, 24);
        p.Fill(Path().Ellipse(at.x, at.y, 11, 11), a);
      }
      return;
    case HeadWear::HEADSET:
      p.Fill(Arc(.02f, .98f, 24, 6), Dark(d.dress, .3f));
      for (float k : {-1.f, 1.f}) p.Fill(Path().Ellipse(500 + k * 226, 440, 40, 58), Light(d.dress, .2f));
      p.Fill(Path().Stroke(CurvePoints({272, 480}, {268, 600}, {330, 668}, {412, 668}), 13),
             Dark(d.dress, .3f));
      return p.Fill(Path().Ellipse(424, 668, 24, 18), b);
  }
}
