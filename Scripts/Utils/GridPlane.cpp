#include "Scripts/Utils/GridPlane.h"

#include "Engine/Draw/Picture.h"

using namespace Engine;

COMPONENT(GridPlane)
FIELDS_IN(GridPlane, Component, PlaneSizeX, PlaneSizeZ, GridSpan, ColorAxisX, ColorAxisZ, ColorGrid)

void GridPlane::GenerateMesh() {
  float hx = PlaneSizeX * 0.5f, hz = PlaneSizeZ * 0.5f;
  _mesh = {{{0, 0, -hz}, {0, 0, hz}, ColorAxisX}, {{-hx, 0, 0}, {hx, 0, 0}, ColorAxisZ}};
  if (GridSpan <= 0) return;
  // The sums of steps may end slightly above the border, whose lines belong to the grid.
  for (float x = GridSpan; x < hx + 0.1f * GridSpan; x += GridSpan)
    for (float side : {x, -x}) _mesh.push_back({{side, 0, -hz}, {side, 0, hz}, ColorGrid});
  for (float z = GridSpan; z < hz + 0.1f * GridSpan; z += GridSpan)
    for (float side : {z, -z}) _mesh.push_back({{-hx, 0, side}, {hx, 0, side}, ColorGrid});
}
void GridPlane::Draw(DrawList& list, const Camera&) {
  static const Picture white = [] {
    Picture p(1, 1);
    p.Clear(0xffffffff);
    return p;
  }();
  for (auto& line : _mesh) {
    Tint tint{line.color.r / 255.f, line.color.g / 255.f, line.color.b / 255.f, line.color.a / 255.f};
    list.Strip(white, object()->ToWorld(line.from), object()->ToWorld(line.to), 0.02f, 0.02f, tint * Color,
               RenderQueue, 8);
  }
}
