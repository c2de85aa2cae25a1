#include "Engine/Draw/Mesh.h"

namespace Engine {
COMPONENT(MeshRenderer)

Mesh Mesh::Cube() {
  // The corner of each vertex: 1 is right, 2 is above, 4 is behind.
  constexpr int CORNERS[] = {5, 4, 7, 6, 3, 2, 1, 0, 7, 6, 3, 2, 1, 5, 4, 0, 4, 6, 2, 0, 1, 3, 7, 5};
  constexpr int FACES[][4] = {{0, 2, 3, 1},     {8, 4, 5, 9},     {10, 6, 7, 11},
                              {12, 13, 14, 15}, {16, 17, 18, 19}, {20, 21, 22, 23}};
  constexpr Vector2 AROUND[] = {{0, 0}, {0, 1}, {1, 1}, {1, 0}};
  Mesh cube;
  for (int corner : CORNERS)
    cube.vertices.push_back({corner & 1 ? .5f : -.5f, corner & 2 ? .5f : -.5f, corner & 4 ? .5f : -.5f});
  cube.uv.resize(cube.vertices.size());
  for (auto& face : FACES) {
    for (int i = 0; i < 4; i++) cube.uv[face[i]] = AROUND[i];
    for (int i : {0, 1, 2, 0, 2, 3}) cube.triangles.push_back(face[i]);
  }
  return cube;
}

void MeshRenderer::Draw(DrawList& list, const Camera&) {
  if (!picture) return;
  for (size_t first = 0; first + 2 < mesh.triangles.size(); first += 3) {
    Vertex corners[3];
    float depth = 0, unit;
    bool isSeen = true;
    for (int i = 0; i < 3; i++) {
      int vertex = mesh.triangles[first + i];
      Vector3 place = object()->ToWorld(mesh.vertices[vertex]);
      isSeen &= list.view.See(place, corners[i].at, unit);
      corners[i].color = color;
      corners[i].texel = {mesh.uv[vertex].x * float(picture.width()),
                          (1 - mesh.uv[vertex].y) * float(picture.height())};
      depth += list.view.Depth(place) / 3;
    }
    if (isSeen) list.Triangles(picture, corners, Order(), depth);
  }
}
}  // namespace Engine
