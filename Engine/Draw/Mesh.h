// Bodies of textured triangles, and what shows them to cameras.
#pragma once
#include "Engine/Draw/Camera.h"

namespace Engine {
struct Mesh {
  std::vector<Vector3> vertices;
  std::vector<Vector2> uv;     // for each vertex, from 0 to 1; v goes up
  std::vector<int> triangles;  // three vertices each
  static Mesh Cube();          // with sides of 1, and four vertices for each face
};

class MeshRenderer : public Renderer {
 public:
  FIELDS_OF(Renderer, picture)
  Mesh mesh = Mesh::Cube();
  Picture picture;
  void Draw(DrawList& list, const Camera& camera) override;
};
}  // namespace Engine
