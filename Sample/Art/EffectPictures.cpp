// Icons of the effects that combatants carry: what is changed, on a ground that tells whether it helps.
#include "Engine/Draw/Art.h"

using namespace Engine;

namespace {
const Ink kWhite = Rgb(255, 255, 255);

enum Sign {
  DOT,
  SWORD,
  SHIELD,
  WIND,
  STAR,
  FEATHER,
  HEART,
  DROP,
  TARGET,
  BURST,
  GEAR,
  CROSS,
  BOLT,
  DICE,
  CLOCK,
  CHAIN,
  BUBBLE,
  CROWN,
  BAN,
  WING,
  EYE,
  BANG,
  STARS,
  MUTE,
  CLOUD,
  QUESTION,
  SNOW,
  SPIRAL,
  LINK,
  HAND
};

Sign SignOf(int id) {
  const int group = id / 100, kind = id % 100;
  if (group == 400 || group == 700) {
    constexpr std::pair<int, Sign> signs[] = {
        {1, SWORD},   {2, SHIELD}, {3, WIND},    {4, STAR},   {5, FEATHER}, {6, HEART},  {7, DROP},
        {11, TARGET}, {12, BURST}, {13, SHIELD}, {14, GEAR},  {15, CROSS},  {16, BOLT},  {17, DICE},
        {18, CLOCK},  {19, BURST}, {21, CLOCK},  {22, CHAIN}, {23, CHAIN},  {24, BUBBLE}};
    for (auto& [k, sign] : signs)
      if (k == kind) return sign;
    return DOT;
  }
  if (group == 402 || group == 702) return CROWN;
  if (group == 404 || group == 500) return BUBBLE;
  if (group == 405 || group == 705 || group == 707) return BAN;
  if (group == 600) return kind == 2 ? HEART : kind == 9 ? WING : kind == 10 ? EYE : BUBBLE;
  if (group == 800) {
    constexpr std::pair<int, Sign> signs[] = {{1, BANG}, {2, STARS},   {3, MUTE},  {4, CLOUD},  {5, QUESTION},
                                              {6, SNOW}, {11, SPIRAL}, {12, DROP}, {13, HEART}, {15, SPIRAL}};
    for (auto& [k, sign] : signs)
      if (k == kind) return sign;
  }
  if (group == 900) return kind == 5 ? HAND : kind >= 6 ? GEAR : CLOCK;
  if (group == 1000) return LINK;
  if (group == 1100)
    return kind == 2 ? STARS : kind == 3 ? CLOUD : kind == 20 ? CROWN : kind == 6 ? CLOCK : LINK;
  return id == 120001 ? HAND : EYE;
}

void Ring(Sketch& p, float x, float y, float r, float width, const Wash& c) {
  p.Fill(Path().Ellipse(x, y, r, r).Hole(Path().Ellipse(x, y, r - width, r - width).shapes[0]), c);
}

void Draw(Sketch& p, Sign sign, Ink c) {  // in 100 by 100
  auto line = [&](std::vector<Vector2> points, float w0, float w1 = -1) {
    p.Fill(Path().Stroke(points, w0, w1), c);
  };
  switch (sign) {
    case DOT:
      p.Fill(Path().Ellipse(50, 50, 14, 14), c);
      break;
    case SWORD:
      p.Fill(Path().Polygon({{76, 16}, {84, 24}, {46, 66}, {34, 54}}), c);
      line({{28, 52}, {48, 72}}, 8);
      line({{36, 64}, {22, 78}}, 9);
      break;
    case SHIELD:
      p.Fill(Path().Move(50, 16).Line(78, 26).Curve(80, 56, 68, 74, 50, 84).Curve(32, 74, 20, 56, 22, 26), c);
      break;
    case WIND:
      line(CurvePoints({16, 38}, {40, 30}, {54, 46}, {78, 30}), 9, 4);
      line(CurvePoints({24, 56}, {48, 48}, {60, 64}, {86, 48}), 9, 4);
      line(CurvePoints({18, 74}, {38, 66}, {50, 82}, {70, 68}), 9, 4);
      break;
    case STAR:
      p.Fill(Path().Star(50, 52, 36), c);
      break;
    case FEATHER:
      p.Fill(Path().Move(26, 76).Curve(22, 44, 48, 18, 80, 18).Curve(82, 50, 62, 74, 34, 70), c);
      line({{18, 84}, {34, 66}}, 6);
      break;
    case HEART:
      p.Fill(Path().Heart(50, 52, 34), c);
      break;
    case DROP:
      p.Fill(Path()
                 .Move(50, 14)
                 .Curve(62, 36, 76, 48, 74, 62)
                 .Curve(70, 90, 30, 90, 26, 62)
                 .Curve(24, 48, 38, 36, 50, 14),
             c);
      break;
    case TARGET:
      Ring(p, 50, 50, 32, 8, c);
      p.Fill(Path().Ellipse(50, 50, 11, 11), c);
      for (int i = 0; i < 4; ++i) {
        float x = i % 2 ? 0.f : i ? 1.f : -1.f, y = i % 2 ? float(i) - 2 : 0;
        line({{50 + 26 * x, 50 + 26 * y}, {50 + 40 * x, 50 + 40 * y}}, 7);
      }
      break;
    case BURST:
      p.Fill(Path().Star(50, 50, 38, 9, .58f), c);
      break;
    case GEAR:
      p.Fill(Path().Star(50, 50, 36, 8, .76f).Hole(Path().Ellipse(50, 50, 13, 13).shapes[0]), c);
      break;
    case CROSS:
      p.Fill(Path().Round(40, 18, 20, 64, 6).Round(18, 40, 64, 20, 6), c);
      break;
    case BOLT:
      p.Fill(Path().Polygon({{56, 12}, {26, 56}, {46, 56}, {40, 88}, {74, 42}, {54, 42}}), c);
      break;
    case DICE: {
      Path box = Path().Round(20, 20, 60, 60, 12);
      for (auto [x, y] : {std::pair(35.f, 35.f), {65.f, 35.f}, {50.f, 50.f}, {35.f, 65.f}, {65.f, 65.f}})
        box.Hole(Path().Ellipse(x, y, 6, 6).shapes[0]);
      p.Fill(box, c);
      break;
    }
    case CLOCK:
      Ring(p, 50, 50, 34, 8, c);
      line({{50, 30}, {50, 52}, {64, 60}}, 7);
      break;
    case CHAIN:
      Ring(p, 36, 38, 20, 9, c);
      Ring(p, 64, 62, 20, 9, c);
      line({{42, 44}, {58, 56}}, 8);
      break;
    case BUBBLE:
      Ring(p, 50, 50, 36, 8, c);
      line(CurvePoints({30, 46}, {32, 34}, {40, 30}, {48, 28}), 7);
      break;
    case CROWN:
      p.Fill(Path().Polygon({{18, 74}, {14, 32}, {34, 48}, {50, 22}, {66, 48}, {86, 32}, {82, 74}}), c);
      break;
    case BAN:
      Ring(p, 50, 50, 36, 10, c);
      line({{28, 28}, {72, 72}}, 10);
      break;
    case WING:
      p.Fill(Path()
                 .Move(14, 30)
                 .Curve(40, 18, 66, 26, 88, 22)
                 .Curve(80, 50, 62, 72, 40, 74)
                 .Curve(50, 58, 34, 50, 14, 30),
             c);
      break;
    case EYE:
      p.Fill(Path()
                 .Move(10, 50)
                 .Curve(30, 20, 70, 20, 90, 50)
                 .Curve(70, 80, 30, 80, 10, 50)
                 .Hole(Path().Ellipse(50, 50, 13, 13).shapes[0]),
             c);
      break;
    case BANG:
      line({{50, 18}, {50, 56}}, 16, 9);
      p.Fill(Path().Ellipse(50, 76, 9, 9), c);
      break;
    case STARS:
      p.Fill(Path().Star(34, 58, 22).Star(66, 36, 20).Star(72, 74, 13), c);
      break;
    case MUTE:
      p.Fill(Path().Round(14, 26, 72, 44, 16).Polygon({{34, 66}, {52, 66}, {30, 86}}), c);
      p.Fill(Path().Stroke({{40, 38}, {60, 58}}, 7).Stroke({{60, 38}, {40, 58}}, 7), Rgb(90, 60, 130));
      break;
    case CLOUD:
      p.Fill(Path()
                 .Ellipse(34, 44, 20, 18)
                 .Ellipse(58, 36, 22, 20)
                 .Ellipse(72, 48, 16, 14)
                 .Round(20, 42, 64, 20, 10),
             c);
      for (float x : {32.f, 50.f, 68.f}) line({{x, 70}, {x - 4, 84}}, 6);
      break;
    case QUESTION:
      line(CurvePoints({32, 36}, {34, 10}, {72, 12}, {68, 38}), 10);
      line(CurvePoints({68, 38}, {66, 50}, {50, 46}, {50, 62}), 10);
      p.Fill(Path().Ellipse(50, 80, 8, 8), c);
      break;
    case SNOW:
      for (int i = 0; i < 6; ++i) {
        float x = std::cos(float(i) * 1.0472f + .5236f), y = std::sin(float(i) * 1.0472f + .5236f);
        line({{50, 50}, {50 + 36 * x, 50 + 36 * y}}, 7);
        line({{50 + 22 * x - 9 * y, 50 + 22 * y + 9 * x},
              {50 + 14 * x, 50 + 14 * y},
              {50 + 22 * x + 9 * y, 50 + 22 * y - 9 * x}},
             5);
      }
      break;
    case SPIRAL: {
      std::vector<Vector2> turn;
      for (int i = 0; i <= 40; ++i) {
        float a = float(i) * .3f, r = 4 + float(i) * .8f;
        turn.push_back({50 + r * std::cos(a), 50 + r * std::sin(a)});
      }
      line(turn, 5, 9);
      break;
    }
    case LINK:
      line({{30, 70}, {50, 30}, {72, 66}}, 7);
      for (auto [x, y] : {std::pair(30.f, 70.f), {50.f, 30.f}, {72.f, 66.f}})
        p.Fill(Path().Ellipse(x, y, 12, 12), c);
      break;
    case HAND:
      p.Fill(Path().Round(28, 44, 44, 40, 16), c);
      for (int i = 0; i < 4; ++i)
        line({{33 + 11.5f * float(i), 52}, {33 + 11.5f * float(i), i % 3 ? 20.f : 28.f}}, 9);
      line({{30, 66}, {16, 50}}, 9);
      break;
  }
}

Picture Effect(const ArtOrder& o) {
  const int id = o.Number(0), group = id / 10000;
  const bool isHelp = group >= 4 && group <= 6, isHarm = group == 7 || group == 8 || id == 110003;
  const Ink c = group == 8               ? Rgb(150, 96, 214)
                : isHarm                 ? Rgb(70, 112, 224)
                : group > 4 && isHelp    ? Rgb(34, 176, 190)
                : isHelp || id == 110002 ? Rgb(250, 108, 84)
                                         : Rgb(236, 160, 50);
  Sketch p = o.Sheet(100, 100);
  p.Fill(Path().Round(2, 2, 96, 96, 26), kWhite);
  p.Fill(Path().Round(7, 7, 86, 86, 22), Down(Light(c, .22f), 8, Dark(c, .12f), 92));
  Sketch sign = p.Blank();
  sign.Show(-14, -14, 128, 128);
  Draw(sign, SignOf(id), kWhite);
  sign.Outline(Dark(c, .45f), float(o.width) * .03f);
  p.Over(sign);
  if (group == 4 || group == 7) {  // up or down
    p.Fill(Path().Ellipse(78, 78, 20, 20), kWhite);
    p.Fill(group == 4 ? Path().Polygon({{78, 64}, {91, 84}, {65, 84}})
                      : Path().Polygon({{78, 92}, {65, 72}, {91, 72}}),
           c);
  }
  return p.Done();
}
const ArtPainter effect("buff_icon", 96, 96, Effect);

// What is seen on a unit's panel: for a moment, or while something lasts.
Picture Flash(const ArtOrder& o) {
  Sketch p = o.Sheet(100, 100);
  auto glow = [&](Ink c) {
    p.Fill(Path().Ellipse(50, 50, 49, 49), Wash::Radial(50, 50, 49, Faint(c, .75f), Faint(c, 0)));
  };
  auto scatter = [&](int count, float r, auto&& draw) {
    for (int i = 0; i < count; ++i) {
      const float a = float(i) * 2.4f, k = r * std::sqrt((float(i) + .6f) / float(count));
      draw(50 + k * std::cos(a), 50 + k * std::sin(a), 1 - .08f * float(i));
    }
  };
  if (o.Has("ex_burst")) {
    glow(Rgb(255, 80, 150));
    p.Fill(Path().Star(50, 50, 48, 16, .55f), Rgb(255, 210, 90));
    p.Fill(Path().Star(50, 50, 38, 10, .5f, .3f), Rgb(255, 120, 170));
    scatter(8, 40, [&](float x, float y, float s) { p.Fill(Path().Star(x, y, 8 * s), kWhite); });
  } else if (o.Has("ex_bloom")) {
    glow(Rgb(255, 190, 215));
    for (int i = 0; i < 8; ++i) {
      const float a = float(i) * .7854f;
      p.Fill(Path().Ellipse(50 + 24 * std::cos(a), 50 + 24 * std::sin(a), 17, 9, a), Rgb(255, 170, 205, .9f));
    }
    p.Fill(Path().Ellipse(50, 50, 11, 11), Rgb(255, 235, 140));
  } else if (o.Has("ex_light")) {
    glow(Rgb(255, 215, 110));
    for (int i = 0; i < 12; ++i) {
      const float a = float(i) * .5236f;
      p.Fill(Path().Stroke({{50 + 14 * std::cos(a), 50 + 14 * std::sin(a)},
                            {50 + 46 * std::cos(a), 50 + 46 * std::sin(a)}},
                           2, 7),
             Rgb(255, 240, 170, .9f));
    }
    p.Fill(Path().Heart(50, 52, 17), kWhite);
  } else if (o.Has("ex_rain")) {
    glow(Rgb(120, 110, 230));
    scatter(9, 42, [&](float x, float y, float s) {
      p.Fill(Path()
                 .Move(x, y - 12 * s)
                 .Curve(x + 7 * s, y, x + 7 * s, y + 8 * s, x, y + 8 * s)
                 .Curve(x - 7 * s, y + 8 * s, x - 7 * s, y, x, y - 12 * s),
             Rgb(200, 210, 255));
    });
  } else if (o.Has("hit")) {
    const bool isEx = o.Has("hit_ex");
    glow(isEx ? Rgb(255, 90, 160) : Rgb(255, 190, 70));
    p.Fill(Path().Star(50, 50, 46, isEx ? 12 : 8, .42f), isEx ? Rgb(255, 236, 120) : Rgb(255, 240, 190));
    p.Fill(Path().Star(50, 50, 28, isEx ? 12 : 8, .5f, -1.2f), kWhite);
  } else if (o.Has("heal") || o.Has("recovery")) {
    glow(Rgb(120, 235, 150));
    scatter(6, 38, [&](float x, float y, float s) {
      p.Fill(
          Path().Round(x - 3 * s, y - 9 * s, 6 * s, 18 * s, 2).Round(x - 9 * s, y - 3 * s, 18 * s, 6 * s, 2),
          kWhite);
    });
  } else if (o.Has("debuff") || o.Has("dot_damage")) {
    glow(Rgb(110, 100, 225));
    scatter(5, 36, [&](float x, float y, float s) {
      p.Fill(Path().Polygon({{x, y + 12 * s}, {x - 10 * s, y - 4 * s}, {x + 10 * s, y - 4 * s}}),
             Rgb(190, 200, 255));
    });
  } else if (o.Has("buff")) {
    glow(Rgb(255, 150, 90));
    scatter(5, 36, [&](float x, float y, float s) {
      p.Fill(Path().Polygon({{x, y - 12 * s}, {x - 10 * s, y + 4 * s}, {x + 10 * s, y + 4 * s}}),
             Rgb(255, 240, 190));
    });
  } else if (o.Has("shield") || o.Has("no_damage")) {
    const Ink c = o.Has("shield") ? Rgb(120, 210, 255) : Rgb(255, 225, 120);
    p.Fill(Path().Ellipse(50, 50, 48, 48), Wash::Radial(50, 50, 48, Faint(c, .05f), Faint(c, .55f)));
    Ring(p, 50, 50, 48, 3, Faint(kWhite, .8f));
  } else {  // stars around the head
    for (int i = 0; i < 4; ++i) {
      const float a = float(i) * 1.571f + .4f;
      p.Fill(Path().Star(50 + 38 * std::cos(a), 30 + 14 * std::sin(a), 12), Rgb(255, 226, 90));
    }
  }
  return p.Done();
}
const ArtPainter flash("battle_effect", 190, 190, Flash);
}  // namespace
