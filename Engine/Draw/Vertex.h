// Corners of textured triangles, and the painter that fills them on the processor.
#pragma once
#include <span>

#include "Engine/Data/Vector.h"
#include "Engine/Draw/Picture.h"

namespace Engine {
struct Vertex {
  Vector2 at;     // on the target, in pixels
  Color color;    // multiplies the picture
  Vector2 texel;  // on the picture, in pixels
};

struct Affine {  // x' = a*x + c*y + t.x
  float a = 1, b = 0, c = 0, d = 1;
  Vector2 t;
  Vector2 operator()(Vector2 p) const { return {a * p.x + c * p.y + t.x, b * p.x + d * p.y + t.y}; }
  Vector2 Back(Vector2 p) const {
    float k = 1 / (a * d - b * c);
    p = p - t;
    return {(d * p.x - c * p.y) * k, (a * p.y - b * p.x) * k};
  }
};
inline Affine operator*(const Affine& m, const Affine& n) {
  return {m.a * n.a + m.c * n.b, m.b * n.a + m.d * n.b, m.a * n.c + m.c * n.d, m.b * n.c + m.d * n.d, m(n.t)};
}

// Lays the triangles over the target. Each takes one tint, that of its first corner.
void FillTriangles(Picture& target, const Picture& from, std::span<const Vertex> corners);
}  // namespace Engine
