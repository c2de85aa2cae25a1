// The photos that the other players have taken of their first rooms, put together from the interiors'
// pictures.
#include "Engine/Data/Sort.h"
#include "Engine/Draw/Art.h"
#include "Sample/Art/Hotel/IsoSketch.h"
#include "Sample/Server/Hotel.h"
#include "Sample/Server/Rivals.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Interiors/HotelInteriorLayoutData.h"
#include "Screens/Hotel/Rooms/HotelIsometry.h"
#include "Scripts/Common/MasterData/MstHotel.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;
using namespace HotelIsometry;

namespace {
constexpr int WIDTH = 720, HEIGHT = 405, CELLS = 8;
constexpr float PIXELS_PER_UNIT = 64, HALF_ROOM = CELLS / 2;
constexpr Vector2 ORIGIN{WIDTH / 2.f, 300};

struct Piece {
  Picture picture;
  Vector2 point;
  float pivotY = .5f;  // from below
  float pixelsPerUnit = INTERIOR_PIXELS_PER_UNIT;
  bool isUpright = false;
};
MstHotelInterior MasterOf(const Value& interiorId) {
  return APIResult(*Sample::Content::Find("MstHotelInterior", "interior_id", interiorId))
      .As<MstHotelInterior>();
}
Piece PieceOf(const Value& row) {
  const auto interior = MasterOf(row["interior_id"]);
  const HotelInteriorLayoutData layout{HotelLayoutSpace(row["space"].Or(0)),
                                       {row["pos_x"].Or(0), row["pos_y"].Or(0)},
                                       HotelLayoutDirection(row["dir"].Or(0))};
  const HotelGridPosition extent = layout.Extent(interior);
  const float x = float(layout.Position.x + 1) - float(extent.x) / 2,
              y = float(layout.Position.y) + float(extent.y) / 2;
  Piece piece{PaintArt(Format("Interior/interior_{0:D6}_00.png", interior.interior_id), {})};
  if (HotelLayoutDirectionExtension::IsNeedSpriteFlip(layout.Direction))
    for (int line = 0; line < piece.picture.height(); ++line)
      std::reverse(piece.picture.Row(line), piece.picture.Row(line) + piece.picture.width());
  if (layout.IsOnWall()) {
    piece.point =
        layout.Space == HotelLayoutSpace::LeftWall ? Offset(-HALF_ROOM, x, y) : Offset(x, HALF_ROOM, y);
    return piece;
  }
  const float middle = INTERIOR_MARGIN + float(extent.x + extent.y) * CELL_Y / 2;
  piece.point = Offset(x, y);
  piece.pivotY = middle * INTERIOR_PIXELS_PER_UNIT / float(piece.picture.height());
  piece.isUpright = interior.sub_category_id != HotelConst::INTERIOR_SUB_CATEGORY_RUG;
  return piece;
}
void LayPiece(Picture& photo, const Piece& piece) {
  const float zoom = PIXELS_PER_UNIT / piece.pixelsPerUnit;
  const float w = float(piece.picture.width()) * zoom, h = float(piece.picture.height()) * zoom;
  const Vector2 at = ORIGIN + Vector2{piece.point.x, -piece.point.y} * PIXELS_PER_UNIT;
  Lay(photo, piece.picture, {at.x - w / 2, at.y - h * (1 - piece.pivotY), w, h});
}

// Its number is the player's.
Picture Photo(const ArtOrder& order) {
  auto* rival = Sample::Rival::Find(order.Number(0));
  if (!rival) return {WIDTH, HEIGHT};
  const Value floor = Sample::RivalRoom(*rival, HotelConst::ROOM1_ID).Get("floor");
  auto& series = HotelArt::Series::Of(MasterOf(floor).series_id);
  Picture photo = HotelArt::PaintScenery(series, WIDTH, HEIGHT);
  LayPiece(photo, {HotelArt::PaintFloor(series, CELLS, PIXELS_PER_UNIT), {}, .5f, PIXELS_PER_UNIT});
  LayPiece(photo, {HotelArt::PaintWalls(series, CELLS, PIXELS_PER_UNIT), {}, 0, PIXELS_PER_UNIT});
  std::vector<Piece> pieces;
  for (auto& row : Sample::RivalLayouts(*rival, HotelConst::ROOM1_ID)) pieces.push_back(PieceOf(row));
  SortBy(pieces, &Piece::isUpright, [](auto& piece) { return -piece.point.y; });
  for (auto& piece : pieces) LayPiece(photo, piece);
  return photo;
}

REGISTER ArtPainter("dorm_photo", WIDTH, HEIGHT, Photo);
}  // namespace
