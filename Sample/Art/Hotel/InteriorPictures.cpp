// The pictures and icons of the interiors, each from its model and its series.
#include "Sample/Art/Hotel/IsoSketch.h"
#include "Sample/Server/Content.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Rooms/HotelIsometry.h"

using namespace Engine;
using namespace HotelArt;
using namespace HotelIsometry;
using Skin = HotelConstant::StaticInteriorSubCategory;

namespace {
// Both are hundredths of a world unit: the height kept free for a standing thing, and the margin
// beside it.
constexpr float TALLEST = 300, OVERHANG = 20;
const Ink CONTOUR = Rgb(112, 76, 124);

struct Interior {
  // An id without a row keeps the defaults below: series 1, model 0 and one cell. Sizes are stored
  // in cells and become hundredths here.
  explicit Interior(int id) {
    auto* row = Sample::Content::Find("MstHotelInterior", "interior_id", id);
    if (!row) return;
    seriesId = row->Get("series_id").Or(1), modelId = row->Get("model_id").Or(0);
    subCategory = row->Get("sub_category_id").Or(0);
    size = Vector2{row->Get("size_x").Or(1.f), row->Get("size_y").Or(1.f)} * 100;
  }
  int seriesId = 1, modelId = 0, subCategory = 0;
  Vector2 size{100, 100};
};

// The part of a picture in which something is painted.
Picture Trimmed(const Picture& picture, bool onlyAbove) {
  // The bounds start inside out, and `right` and `bottom` are exclusive. A picture with nothing
  // painted leaves `right` at 0 and is returned whole, which also spares the icon's zoom a
  // division by zero.
  int left = picture.width(), right = 0, top = picture.height(), bottom = 0;
  for (int y = 0; y < picture.height(); ++y)
    for (int x = 0; x < picture.width(); ++x)
      if (picture.At(x, y))
        left = std::min(left, x), right = std::max(right, x + 1), top = std::min(top, y), bottom = y + 1;
  if (right == 0) return picture;
  top = std::max(0, top - 2);
  // Cutting only the top leaves the distances to the left, right and bottom edges as they were, so
  // the thing keeps its place above the ground.
  if (onlyAbove) return picture.Part(0, top, picture.width(), picture.height() - top).Copy();
  return picture.Part(left, top, right - left, bottom - top).Copy();
}
// Every finder that knows the id paints, one after the other, so the id ranges of the three kinds
// must not overlap.
void Draw(IsoSketch& p, const Interior& interior) {
  for (auto* find : {FurnitureModel, GoodsModel, DecorationModel})
    if (const Model model = find(interior.modelId)) model(p, Series::Of(interior.seriesId));
}
// For a hanging thing size.y is its height. The area reaches equally far on both sides of the
// thing's middle, so that point is the picture's centre, and nothing is trimmed afterwards.
Picture Hanging(const Interior& interior) {
  const Vector2 middle = IsoSketch::At(interior.size.x / 2, 0, interior.size.y / 2);
  const Vector2 reach{middle.x + OVERHANG, (interior.size.y * ROW + interior.size.x * CELL_Y) / 2 + OVERHANG};
  IsoSketch p({middle.x - reach.x, middle.y - reach.y, 2 * reach.x, 2 * reach.y}, INTERIOR_PIXELS_PER_UNIT);
  Draw(p, interior);
  p.sketch.Outline(Faint(CONTOUR, .6f), 1.5f);
  return p.sketch.Done();
}
Picture Standing(const Interior& interior) {
  const auto [u, v] = interior.size;
  // The back corner (0, v) is the highest point of the ground and the front corner (u, 0) the
  // lowest; left and right are (0, 0) and (u, v).
  const float top = IsoSketch::At(0, v, TALLEST).y, bottom = IsoSketch::At(u, 0, 0).y + 100 * INTERIOR_MARGIN;
  const Rect area{-OVERHANG, top, IsoSketch::At(u, v, 0).x + 2 * OVERHANG, bottom - top};
  // Both sketches share one area and scale, so they match pixel for pixel when laid over each
  // other.
  IsoSketch thing(area, INTERIOR_PIXELS_PER_UNIT), ground(area, INTERIOR_PIXELS_PER_UNIT);
  const bool isRug = interior.subCategory == HotelConst::INTERIOR_SUB_CATEGORY_RUG;
  Draw(thing, interior);
  thing.sketch.Outline(Faint(CONTOUR, isRug ? .25f : .75f), 1.8f);
  // A rug lies flat and gets no shadow. For the rest, the blur must come before the thing is laid
  // over, or it would soften the thing too.
  if (!isRug) {
    ground.OnTop(0, Plate({6, u - 2}, {4, v - 6}, 36), Faint(CONTOUR, .24f));
    ground.sketch.Blur(5);
  }
  ground.sketch.Over(thing.sketch);
  return Trimmed(ground.sketch.Done(), true);
}
Picture Paint(const Interior& interior, int cells, float skinPixelsPerUnit, int sceneryWidth,
              int sceneryHeight, float sceneryCorners = 0) {
  auto& series = Series::Of(interior.seriesId);
  // Skins return from the switch; any other sub-category falls through to the models. `cells`
  // matters only for floor and walls, the scenery arguments only for a background.
  switch (Skin(interior.subCategory)) {
    case Skin::Floor:
      return PaintFloor(series, cells, skinPixelsPerUnit);
    case Skin::Wall:
      return PaintWalls(series, cells, skinPixelsPerUnit);
    case Skin::Background:
      return PaintScenery(series, sceneryWidth, sceneryHeight, sceneryCorners);
  }
  const bool hangs = interior.subCategory == HotelConst::INTERIOR_SUB_CATEGORY_WALL_DECORATION;
  return hangs ? Hanging(interior) : Standing(interior);
}

// The second number selects the room shape for floors and walls; without such a row the room is 8
// cells wide.
REGISTER ArtPainter("interior/interior_", 256, 256, [](const ArtOrder& o) {
  auto* shape = Sample::Content::Find("MstHotelRoomShape", "use_img_no", o.Number(1));
  return Paint(Interior(o.Number(0)), shape ? shape->Get("size_x").Or(0) : 8, ROOM_PIXELS_PER_UNIT, 1920,
               1080);
});
REGISTER ArtPainter("icon_interior_", 256, 256, [](const ArtOrder& o) {
  constexpr float LARGEST_ZOOM = 1.3f;
  const Picture thing = Trimmed(Paint(Interior(o.Number(0)), 4, 64, 240, 240, 26), false);
  const float w = float(thing.width()), h = float(thing.height()), side = float(std::min(o.width, o.height));
  // The longer side fills 94% of the icon, but small things grow only to a limit. At 256, a thing
  // of 100 by 50 would need 2.4 and gets 1.3, so 130 by 65; one 400 wide shrinks by .6 to about
  // 241.
  const float zoom = std::min(.94f * side / std::max(w, h), LARGEST_ZOOM * side / 256);
  Picture picture(o.width, o.height);
  Lay(picture, thing,
      {(float(o.width) - w * zoom) / 2, (float(o.height) - h * zoom) / 2, w * zoom, h * zoom});
  return picture;
});
}  // namespace
