// What the pictures of the fan meeting share: its colours, and a fairground seen from above its corner.
#pragma once
#include "Sample/Art/Brushes.h"

namespace FanMeeting {
using Engine::Ink, Engine::Rgb, Engine::Sketch, Engine::Vector2;
inline const Ink ROSE = Rgb(255, 120, 172), SKY = Rgb(104, 178, 255), SUN = Rgb(255, 204, 72),
                 LILAC = Rgb(176, 136, 246), AQUA = Rgb(74, 212, 184), PEACH = Rgb(255, 140, 112),
                 IVORY = Rgb(255, 248, 238), DUSK = Rgb(78, 62, 128), LAWN = Rgb(158, 224, 132);
inline const Ink FESTIVE[] = {ROSE, SUN, SKY, AQUA, LILAC};
inline constexpr float SLANT = .448f;  // of the lines of the grid

// On the ground `u` runs to the lower right and `v` to the lower left; `h` is the height.
struct Site {
  Sketch& p;
  Vector2 origin;
  Vector2 At(float u, float v, float h = 0) const {
    return {origin.x + u - v, origin.y + (u + v) * SLANT - h};
  }
  Site Moved(float u, float v, float h = 0) const { return {p, At(u, v, h)}; }
  void Box(float halfU, float halfV, float height, Ink c) const;
  void Drum(float radius, float height, Ink c) const;
  void Cone(float radius, float height, Ink c, Ink stripe) const;             // with a scalloped edge
  void OnLeft(float v, float u0, float u1, float h0, float h1, Ink c) const;  // a patch of a wall
  void OnRight(float u, float v0, float v1, float h0, float h1, Ink c) const;
};

void Spot(Sketch& p, Vector2 at, float radius, Ink c);
void Rod(Sketch& p, const std::vector<Vector2>& line, float width, Ink c);
void SoftPolygon(Sketch& p, std::vector<Vector2> corners, float round, const Engine::Wash& wash);
void Pennant(Sketch& p, Vector2 foot, float size, Ink c);
void Bunting(Sketch& p, Vector2 from, Vector2 to, float sag, int flags, float size);
void Balloons(Sketch& p, Vector2 foot, float size, int firstColor);
void GiftBox(Site site, float half, float height, Ink paper, Ink ribbon);
Engine::Picture Outlined(Sketch& p, float width = 2);
}  // namespace FanMeeting
