/*
 * Paints one layer by asking the source for the tile of each cell in a shared list and centring
 * its scaled picture on the cell. The list's owner may refill it between paints, and its order
 * decides what covers what.
 */
#include "Screens/Legion/LegionMap/LegionTileLayer.h"

#include "Screens/Legion/LegionAPI.h"
#include "Screens/Legion/LegionMap/LegionCameraController.h"
#include "Screens/Legion/LegionMap/LegionGrid.h"

using namespace Engine;

void LegionTileLayer::Init(Ptr<LegionCameraController> camera, std::shared_ptr<const Cells> cells,
                           Source source) {
  _camera = camera;
  _cells = std::move(cells);
  _source = std::move(source);
}
void LegionTileLayer::Paint(Painter& painter, Size size) {
  if (!_camera || !LegionAPI::HasInstance()) return;  // the cells end with the store
  const float pixelsPerUnit = _camera->PixelsPerUnit();
  // A cell shown 100 pixels wide gives a scale of 100 / 200 = .5.
  const float scale = pixelsPerUnit * ConstLegion::CELL_SIZE_X / CELL_PIXELS;
  // The scaled pictures are found by their source alone, so those of another zoom must go.
  if (std::exchange(_scale, scale) != scale) _scaled.clear();
  // Cells and camera are rounded each on their own, so that tiles do not jitter against each other.
  auto toPixels = [pixelsPerUnit](Vector2 place) {
    return Vector2{std::round(place.x * pixelsPerUnit), std::round(-place.y * pixelsPerUnit)};
  };
  const Vector2 origin = Vector2{size.w / 2, size.h / 2} - toPixels(_camera->Position());
  for (auto* cell : *_cells) {
    const Tile tile = _source(*cell);
    if (!tile.picture || !*tile.picture || tile.alpha <= 0) continue;
    const Picture& picture = Scaled(*tile.picture);
    const Vector2 middle = origin + toPixels(LegionGrid::CellCenter(cell->x, cell->y));
    const auto width = float(picture.width()), height = float(picture.height());
    painter.Show(picture, {middle.x - width / 2, middle.y - height / 2, width, height},
                 Color{}.Alpha(tile.alpha));
  }
}
const Picture& LegionTileLayer::Scaled(const Picture& picture) {
  // The key is the picture's address, so source pictures have to stay in place.
  Picture& scaled = _scaled[&picture];
  if (scaled) return scaled;
  auto even = [this](int length) {
    // A length of 125 at scale .5 is 62.5, which becomes 2 * Up(31.25) = 64.
    return 2 * Up(float(length) * _scale / 2);
  };  // its middle is a whole pixel
  scaled = Picture(even(picture.width()), even(picture.height()));
  Lay(scaled, picture, {0, 0, float(scaled.width()), float(scaled.height())});
  return scaled;
}
