// A small vector painter: smooth shapes with gradients on colours of full precision. Generated art is drawn
// with it.
#pragma once
#include "Engine/Data/Vector.h"
#include "Engine/Draw/Picture.h"

namespace Engine {
struct Ink {  // 0 to 1
  float r = 0, g = 0, b = 0, a = 1;
};
inline Ink Rgb(int r, int g, int b, float a = 1) {
  return {float(r) / 255, float(g) / 255, float(b) / 255, a};
}
inline Ink Mix(Ink p, Ink q, float t) {
  return {p.r + (q.r - p.r) * t, p.g + (q.g - p.g) * t, p.b + (q.b - p.b) * t, p.a + (q.a - p.a) * t};
}
inline Ink Faint(Ink c, float a) { return {c.r, c.g, c.b, c.a * a}; }
inline Ink Light(Ink c, float t) { return Mix(c, Rgb(255, 255, 255), t); }
inline Ink Dark(Ink c, float t) { return Mix(c, Rgb(40, 22, 60), t); }

class Path {  // closed shapes; where they lie over each other they count once
 public:
  std::vector<std::vector<Vector2>> shapes;
  Path& Move(float x, float y);
  Path& Line(float x, float y);
  Path& Bend(float cx, float cy, float x, float y);                       // one handle
  Path& Curve(float ax, float ay, float bx, float by, float x, float y);  // two handles
  Path& Ellipse(float x, float y, float rx, float ry, float turn = 0);
  Path& Star(float x, float y, float r, int points = 5, float inner = .5f, float turn = -1.5707963f);
  Path& Heart(float x, float y, float r);
  Path& Round(float x, float y, float w, float h, float r);  // a box with round corners
  Path& Polygon(std::vector<Vector2> p);
  Path& Hole(std::vector<Vector2> p);  // of a shape that turns clockwise
  Path& Stroke(const std::vector<Vector2>& line, float width0, float width1 = -1);  // with round ends

 private:
  Vector2 _at;
};
std::vector<Vector2> CurvePoints(Vector2 a, Vector2 b, Vector2 c, Vector2 d);

class Wash {  // what a shape is filled with
 public:
  Wash(Ink c) : _a(c), _b(c) {}
  static Wash Linear(float x0, float y0, Ink a, float x1, float y1, Ink b);
  static Wash Radial(float x, float y, float r, Ink middle, Ink edge);
  Ink At(float x, float y) const;

 private:
  Ink _a, _b;
  enum { FLAT, LINEAR, RADIAL } _kind = FLAT;
  float _x0 = 0, _y0 = 0, _x1 = 0, _y1 = 0;
};
inline Wash Down(Ink a, float y0, Ink b, float y1) { return Wash::Linear(0, y0, a, 0, y1, b); }

struct PixelBox {  // from the first to behind the last
  int x0 = 0, y0 = 0, x1 = 0, y1 = 0;
  bool IsEmpty() const { return x0 >= x1 || y0 >= y1; }
};

class Sketch {
 public:
  int width, height;
  std::vector<Ink> pixels;               // premultiplied
  float sx = 1, sy = 1, ox = 0, oy = 0;  // drawing units to pixels
  Sketch(int width, int height);
  // Without pixels: it only learns what a drawing would cover, so that no more than that needs memory.
  static Sketch Probe(int width, int height);
  PixelBox Covered() const { return _covered; }
  Sketch Blank() const;                           // as large, and drawn in the same units
  void Show(float x, float y, float w, float h);  // this part of the drawing fills it
  void Fill(const Path& shape, const Wash& wash, bool light = false);  // light: adds to what is there
  void Cover(const Wash& wash, bool light = false);
  void Over(const Sketch& other, float alpha = 1);
  void Over(const Picture& picture);                      // as large as this
  void Inside(const std::function<void(Sketch&)>& draw);  // what it adds shows only on what is there
  void Outline(Ink color, float pixels);                  // the shape, grown, laid under itself
  // Light from one side: edges that look toward `away` lie in the shadow, those across from them shine.
  void Round(Vector2 away, float shadow, float shine);
  void Blur(int radius);
  void RoundCorners(float radius);  // in pixels
  Picture Done() const;

 private:
  struct NoPixels {};
  Sketch(int w, int h, NoPixels) : width(w), height(h) {}
  bool IsProbe() const { return pixels.empty(); }
  void Widen(PixelBox box);  // by what is drawn on a probe
  void Lay(Ink& below, Ink above, float alpha) const;
  void Dot(int x, int y, Ink c, float cover, bool light);
  bool _isInside = false;
  PixelBox _covered;
};
}  // namespace Engine
