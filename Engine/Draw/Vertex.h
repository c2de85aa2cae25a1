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

// Lays the triangles over the target. Each takes one tint, that of its first corner.
void FillTriangles(Picture& target, const Picture& from, std::span<const Vertex> corners);
extern bool mayFillWide;  // with the processor's wide registers; the pixels are the same
}  // namespace Engine
