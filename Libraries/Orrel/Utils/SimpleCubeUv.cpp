/*
 * Replaces the texture coordinates of the mesh on its object with a fixed table, at creation if
 * the field allows it, or on a call of Apply.
 */
#include "Libraries/Orrel/Utils/SimpleCubeUv.h"

using namespace Engine;

COMPONENT(SimpleCubeUv)
FIELDS_IN(SimpleCubeUv, Component, _applyOnAwake)

void SimpleCubeUv::OnCreate() {
  if (_applyOnAwake) Apply();
}
void SimpleCubeUv::Apply() {
  constexpr float TILES = 6;
  constexpr Vector2 IN_TILES[] = {{5, 0}, {4, 0}, {5, 1}, {4, 1}, {0, 0}, {1, 0}, {3, 0}, {4, 0},
                                  {0, 1}, {1, 1}, {3, 1}, {4, 1}, {5, 0}, {5, 1}, {6, 1}, {6, 0},
                                  {1, 0}, {1, 1}, {2, 1}, {2, 0}, {2, 0}, {2, 1}, {3, 1}, {3, 0}};
  auto renderer = Get<MeshRenderer>();
  // The table has one entry per vertex, so a mesh without exactly 24 vertices keeps its
  // coordinates.
  if (!renderer || renderer->mesh.vertices.size() != std::size(IN_TILES)) return;
  renderer->mesh.uv.clear();
  for (Vector2 place : IN_TILES) renderer->mesh.uv.push_back({place.x / TILES, place.y});
}
