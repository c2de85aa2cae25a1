// What the battle's display shows of effects: icons of buffs and debuffs, and the lights over the panels.
#include "Engine/Draw/Art.h"
#include "Sample/Art/Brushes.h"
#include "Sample/Art/Shapes.h"

using namespace Engine;
using Brushes::WHITE;

namespace {
Vector2 Around(float radius, float angle) {
  return {50 + radius * std::cos(angle), 50 + radius * std::sin(angle)};
}
Path Ring(float radius, float width) {
  std::vector<Vector2> points;
  for (int i = 0; i <= 48; ++i) points.push_back(Around(radius, float(i) * TURN / 48));
  return Path().Stroke(points, width);
}
Path Arrow(float x, float y, float size, bool isUp) {
  const float up = isUp ? -size : size;
  return Path().Polygon({{x, y + up},
                         {x + size, y},
                         {x + size * .45f, y},
                         {x + size * .45f, y - up * .9f},
                         {x - size * .45f, y - up * .9f},
                         {x - size * .45f, y},
                         {x - size, y}});
}
Path Cross(float x, float y, float size) {
  return Path()
      .Round(x - size, y - size * .36f, size * 2, size * .72f, 2)
      .Round(x - size * .36f, y - size, size * .72f, size * 2, 2);
}

// ---------------------------------------------------------------- icons
// The number in the address is the effect kind: its category in ten thousands, and what it changes.
enum Category { DOT = 2, RECOVERY, BUFF, SHIELD, NO_DAMAGE, DEBUFF, CONTROL };
enum Stat {
  ATTACK = 1,
  DEFENSE,
  SPEED,
  CRITICAL,
  EVADE,
  MAX_HP,
  DRAIN,
  HIT = 11,
  DAMAGE,
  GUARD,
  HEAL = 15,
  HEAL_SP
};

Path ShieldShape() {
  return Path()
      .Move(50, 16)
      .Bend(64, 26, 78, 24)
      .Bend(82, 68, 50, 84)
      .Bend(18, 68, 22, 24)
      .Bend(36, 26, 50, 16);
}
Path Motif(int category, int stat) {
  if (category == SHIELD || category == NO_DAMAGE) return ShieldShape();
  if (category == CONTROL) return Path().Star(34, 40, 20).Star(68, 36, 15).Star(56, 68, 17);
  if (category == RECOVERY) return Cross(50, 50, 29);
  if (category != BUFF && category != DEBUFF) return Path().Star(50, 50, 35, 4, .36f);
  switch (stat) {
    case ATTACK:
    case DAMAGE:
      return Path().Ellipse(58, 34, 18, 18).Stroke({{50, 46}, {27, 76}}, 17, 10);  // a microphone
    case DEFENSE:
    case GUARD:
      return ShieldShape();
    case SPEED:
    case EVADE:
      return Path().Polygon({{58, 12}, {24, 56}, {46, 56}, {40, 88}, {76, 42}, {53, 42}});
    case CRITICAL:
      return Path().Star(50, 50, 37, 8, .5f);
    case MAX_HP:
    case DRAIN:
      return Path().Heart(50, 50, 30);
    case HIT:
      return Ring(26, 9).Ellipse(50, 50, 10, 10);
    case HEAL:
    case HEAL_SP:
      return Cross(50, 50, 29);
    default:
      return Path().Star(50, 52, 34);
  }
}
Picture BuffIcon(const ArtOrder& o) {
  const int category = o.Number(0) / 10000;
  const Ink colour = category == BUFF                         ? Rgb(255, 110, 70)
                     : category == DEBUFF                     ? Rgb(80, 110, 235)
                     : category == CONTROL || category == DOT ? Rgb(150, 80, 215)
                                                              : Rgb(30, 180, 170);
  Sketch s = o.Sheet(100, 100);
  s.Fill(Path().Round(0, 0, 100, 100, 24), WHITE);
  s.Fill(Path().Round(5, 5, 90, 90, 20), Down(Light(colour, .25f), 0, Dark(colour, .15f), 100));
  s.Fill(Motif(category, o.Number(0) % 10000), WHITE);
  if (category == BUFF || category == DEBUFF) {
    s.Fill(Arrow(76, 74, 24, category == BUFF), Dark(colour, .55f));
    s.Fill(Arrow(76, 74, 17, category == BUFF), category == BUFF ? Rgb(255, 235, 100) : Rgb(150, 235, 255));
  }
  return s.Done();
}

// ---------------------------------------------------------------- lights
template <class Shape>
void Scatter(Sketch& s, Ink colour, Shape shape) {
  for (auto [x, y, size] :
       {std::array{20.f, 66.f, 13.f}, {52.f, 80.f, 10.f}, {82.f, 56.f, 14.f}, {74.f, 20.f, 8.f}})
    s.Fill(shape(x, y, size), colour);
  s.Outline(WHITE, 2);
}
void Burst(Sketch& s, Ink colour, int points) {
  Brushes::Glow(s, {50, 50}, 48, Faint(colour, .7f));
  s.Fill(Path().Star(50, 50, 48, points, .24f, .3f), Wash::Radial(50, 50, 40, WHITE, colour));
}
void Bubble(Sketch& s, Ink colour) {
  s.Fill(Path().Ellipse(50, 50, 47, 47), Wash::Radial(50, 50, 47, Faint(colour, 0), Faint(colour, .3f)));
  s.Fill(Ring(47, 2.5f), Faint(Light(colour, .5f), .9f));
}

Picture Effect(const ArtOrder& o) {
  Sketch s = o.Sheet(100, 100);
  auto arrows = [](bool isUp) {
    return [isUp](float x, float y, float size) { return Arrow(x, y, size, isUp); };
  };
  auto stars = [](float x, float y, float size) { return Path().Star(x, y, size); };
  if (o.Has("flash_hit"))
    o.Has("_ex") ? Burst(s, Rgb(255, 110, 170), 8) : Burst(s, Rgb(255, 220, 110), 5);
  else if (o.Has("heal") || o.Has("recovery"))
    Scatter(s, Rgb(80, 220, 140), Cross);
  else if (o.Has("debuff") || o.Has("dot_damage"))
    Scatter(s, Rgb(110, 100, 240), arrows(false));
  else if (o.Has("buff"))
    Scatter(s, Rgb(255, 140, 60), arrows(true));
  else if (o.Has("stun") || o.Has("_cc"))
    Scatter(s, Rgb(255, 205, 50), stars);
  else if (o.Has("shield") || o.Has("no_damage"))
    Bubble(s, o.Has("shield") ? Rgb(90, 200, 255) : Rgb(255, 210, 80));
  else if (o.Has("ring"))
    s.Fill(Ring(44, 5), WHITE);
  else {
    Brushes::Glow(s, {50, 50}, 50, WHITE);
    s.Fill(Path().Star(50, 52, 30), WHITE);
  }
  return s.Done();
}

Picture Bullet(const ArtOrder& o) {
  const Ink colour = o.Has("heal")                     ? Rgb(90, 225, 150)
                     : o.Has("debuff") || o.Has("_cc") ? Rgb(150, 120, 255)
                     : o.Has("skill")                  ? Rgb(255, 150, 205)
                                                       : Rgb(255, 215, 110);
  Sketch s = o.Sheet(100, 100);
  Brushes::Glow(s, {50, 50}, 50, colour);
  s.Fill(Path().Star(50, 52, 30), Wash::Radial(50, 50, 34, WHITE, colour));
  return s.Done();
}

Picture Rays(const ArtOrder& o) {
  Sketch s(o.width, o.height);
  s.Show(0, 0, 100, 100);
  Brushes::Rays(s, {50, 50}, 14, 50, Wash::Radial(50, 50, 50, WHITE, Faint(WHITE, 0)));
  s.Blur(o.width / 80);  // they lie over faces
  return s.Done();
}

REGISTER ArtPainter("buff_icon", 96, 96, BuffIcon);
REGISTER ArtPainter("battle_effect/", 160, 160, Effect);
REGISTER ArtPainter("battle_effect/rays", 512, 512, Rays);
REGISTER ArtPainter("battle/bullet/", 160, 160, Bullet);
}  // namespace
