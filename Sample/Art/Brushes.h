// What the painters of large pictures share: a chance that is the same for the same name, and small things
// to scatter.
#pragma once
#include "Engine/Draw/Art.h"
#include "Engine/Draw/Text.h"

namespace Brushes {
inline const Engine::Ink WHITE = Engine::Rgb(255, 255, 255);

struct Chance {
  uint32_t s;
  explicit Chance(const std::string& name) : s(5381) {
    for (char c : name) s = s * 33 + uint8_t(c);
    s |= 1;
    for (int i = 0; i < 6; ++i) Next();
  }
  uint32_t Next() {
    s ^= s << 13;
    s ^= s >> 17;
    return s ^= s << 5;
  }
  int Of(int n) { return int(Next() >> 8) % n; }
  float Real(float a = 0, float b = 1) { return a + (b - a) * float(Next() >> 8) / 16777216.f; }
};

void Bokeh(Engine::Sketch& p, Chance& r, int n, float w, float h, const std::vector<Engine::Ink>& colors,
           float small, float large, float alpha);
void Sparkle(Engine::Sketch& p, float x, float y, float r, Engine::Ink c);
// From a point to all sides, as wide as the gaps between them; no edge lies level or upright.
void Rays(Engine::Sketch& p, Engine::Vector2 from, int count, float reach, const Engine::Wash& wash);
void Cloud(Engine::Sketch& p, float x, float y, float s, Engine::Ink c);
void Skyline(Engine::Sketch& p, Chance& r, float ground, float high, Engine::Ink c, Engine::Ink windows);

// A finished picture, to be drawn on or laid over another sketch.
Engine::Sketch FromPicture(const Engine::Picture& picture);
// Boxes, texts and other pictures over a finished one, in units of which it is `width` wide.
Engine::Picture Overpaint(Engine::Picture picture, float width,
                          const std::function<void(Engine::Painter&)>& draw);
void WriteCentred(Engine::Painter& on, const char* words, Engine::Vector2 middle, float size,
                  Engine::Color color);
struct Words {
  std::string text;
  float size, y;  // of a drawing that is 900 wide
  Engine::Color color, edge{0, 0, 0, 0};
  float spacing = 0;
};
// Finishes the sketch with lines of text in its middle.
Engine::Picture Write(Engine::Sketch sketch, std::initializer_list<Words> all);
}  // namespace Brushes
