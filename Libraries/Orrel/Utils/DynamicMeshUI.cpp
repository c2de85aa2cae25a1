/*
 * Paints the four corners as two triangles into a picture of its own, just large enough for them,
 * and shows that where the corners lie.
 */
#include "Libraries/Orrel/Utils/DynamicMeshUI.h"

#include "Engine/Draw/Vertex.h"

using namespace Engine;

COMPONENT(DynamicMeshUI)
FIELDS_IN(DynamicMeshUI, Graphic, vert_1, vert_2, vert_3, vert_4, texture)

bool DynamicMeshUI::Changed() {
  // Compared before the base class is asked: behind the || it could be skipped, and _seen would
  // stay old.
  bool moved = std::exchange(_seen, Corners()) != _seen;
  return Graphic::Changed() || moved;
}
Rect DynamicMeshUI::Reach(Size size) const {
  // Turns y over: in a size of 100x50 the corner (-10, 20) lies at (40, 5).
  Rect all{size.w / 2 + vert_1.x, size.h / 2 - vert_1.y, 1, 1};
  for (auto c : Corners()) all = all.Around({size.w / 2 + c.x, size.h / 2 - c.y, 1, 1});
  return all;
}
void DynamicMeshUI::Paint(Painter& painter, Size size) {
  Rect to = Reach(size);
  Picture from = texture;
  if (!from) {
    // One white texel stands in, so that the filling needs no second way.
    from = Picture(1, 1);
    from.Clear(0xffffffff);
  }
  float w = float(from.width()), h = float(from.height());
  Vector2 texels[] = {{0, h}, {0, 0}, {w, 0}, {w, h}};
  Vertex corners[4];
  for (int i = 0; i < 4; ++i) {
    auto c = Corners()[i];
    corners[i] = {{size.w / 2 + c.x - to.x, size.h / 2 - c.y - to.y}, color, texels[i]};
  }
  _shown = Picture(int(std::ceil(to.w)), int(std::ceil(to.h)));
  FillTriangles(_shown, from,
                std::array{corners[0], corners[1], corners[2], corners[2], corners[3], corners[0]});
  painter.Show(_shown, {to.x, to.y, float(_shown.width()), float(_shown.height())});
}
