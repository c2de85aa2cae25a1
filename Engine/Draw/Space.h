// Flat pictures in space: a camera, a list of textured triangles for each target, and one last pass over the
// finished frame. It knows nothing of stages or songs. One blend rule serves everything: colours are
// premultiplied, so a texel with colour but no alpha simply adds light.
#pragma once
#include "Engine/Draw/Vertex.h"

namespace Engine {
struct Tint {  // 1 is the full colour
  float r = 1, g = 1, b = 1, a = 1;
  Color Bytes() const;
};
inline Tint operator*(Tint c, float k) { return {c.r * k, c.g * k, c.b * k, c.a}; }
inline Tint operator*(Tint c, Tint d) { return {c.r * d.r, c.g * d.g, c.b * d.b, c.a * d.a}; }
inline Tint Mix(Tint a, Tint b, float t) {
  return {a.r + (b.r - a.r) * t, a.g + (b.g - a.g) * t, a.b + (b.b - a.b) * t, a.a + (b.a - a.a) * t};
}

struct Viewpoint {  // degrees; turn: x tips down, y to the right, z rolls
  Vector3 at, turn;
  float fieldOfView = 25;
};
class Projection {  // from space to the pixels of a target
 public:
  Projection(const Viewpoint& from, int width, int height);
  // A field of view of 0 sees everything at one size: `halfHeight` units up and down.
  Projection(Vector3 eye, Quaternion turn, float fieldOfView, float halfHeight, int width, int height);
  bool See(Vector3 p, Vector2& on,
           float& unit) const;  // the point on the target, and the pixels of one unit there
  float Depth(Vector3 p) const { return Dot(p - eye, forward); }
  float Unit(float depth) const { return flat ? focal : focal / depth; }
  Vector3 eye, right, up, forward;
  float roll, focal;
  bool flat = false;
  int width, height;
  int seen = width;  // only that much, from the left, is looked at
};

class DrawList {  // what one target shows in one frame
 public:
  explicit DrawList(const Projection& v) : view(v) {}
  void Clear(const Projection& v);  // for the next frame; keeps its memory
  // The layer decides what covers what; inside a layer the farther is drawn first.
  void Plane(const Picture& p, Vector3 corner, Vector3 across, Vector3 down, Tint tint,
             int layer);  // lies in space
  void Sprite(const Picture& p, Vector3 at, float width, float height, Tint tint, int layer, float turn = 0,
              Vector2 anchor = {.5f, 1});  // faces the camera
  void Strip(const Picture& p, Vector3 from, Vector3 to, float width0, float width1, Tint tint, int layer,
             int pieces = 1);  // a line with a width: beams, sticks
  void Flat(const Picture& p, Vector2 middle, Vector2 size, Tint tint, int layer, float turn = 0,
            float lean = 0);  // in pixels
  void Triangles(const Picture& p, std::span<const Vertex> corners, int layer, float depth);
  void Paint(Picture& target, bool over = false);  // over: what is there stays
  Projection view;

 private:
  struct Item {
    Picture from;
    int first, count;
    float order, top, bottom;
    Rect hides;  // what lies behind this part of the frame need not be painted
  };
  void Add(const Picture& p, std::span<const Vertex> corners, float order);
  void Sort();
  std::vector<Item> _items;
  std::vector<Vertex> _corners;
};

// The last pass: frame * (colour, vignette, darkening) + (light, bloom, lift). `light` is a picture of a
// quarter of the frame's size; none adds nothing. The frame's sides are multiples of 8. It may be the left
// part of a wider one: `width` is that of the whole.
struct Finishing {
  Tint gain, lift{0, 0, 0, 0};
  float vignette = .35f, bloom = .6f, light = 1;
  Tint edge{.1f, .02f, .2f, 1};  // the colour to which the vignette darkens
};
void Finish(Picture& frame, const Picture& light, const Finishing& grade, int width);
}  // namespace Engine
