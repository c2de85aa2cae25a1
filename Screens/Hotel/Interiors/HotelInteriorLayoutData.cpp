/*
 * Works out which cells an interior takes from its position, space and direction, and holds the
 * rules for turning it and for the surface where a new one starts.
 */
#include "Screens/Hotel/Interiors/HotelInteriorLayoutData.h"

HotelGridPosition HotelInteriorLayoutData::Extent(const MstHotelInterior& interior) const {
  // A 2 by 3 piece that faces Right on the floor takes 3 by 2.
  if (!IsOnWall() && HotelLayoutDirectionExtension::IsNeedSpriteFlip(Direction))
    return {interior.size_y, interior.size_x};
  return {interior.size_x, interior.size_y};
}
std::vector<HotelGridPosition> HotelInteriorLayoutData::Footprint(const MstHotelInterior& interior) const {
  const HotelGridPosition extent = Extent(interior);
  std::vector<HotelGridPosition> cells;
  // From cell (5, 2) an extent of 3 by 2 takes x 5, 4, 3 in the rows y 2 and 3.
  for (int y = 0; y < extent.y; ++y)
    for (int x = 0; x < extent.x; ++x) cells.push_back({Position.x - x, Position.y + y});
  return cells;
}

// Flipping twice gives the first direction back, and each flip changes the answer of
// IsNeedSpriteFlip.
HotelLayoutDirection HotelLayoutDirectionExtension::Flip(HotelLayoutDirection direction) {
  using enum HotelLayoutDirection;
  switch (direction) {
    case Front:
      return Right;
    case Right:
      return Front;
    case Left:
      return Back;
    case Back:
      return Left;
    default:
      throw std::invalid_argument("an interior without a direction cannot be turned");
  }
}
bool HotelLayoutDirectionExtension::IsNeedSpriteFlip(HotelLayoutDirection direction) {
  return direction == HotelLayoutDirection::Right || direction == HotelLayoutDirection::Left;
}

// A new wall piece starts on the right wall, and a rug gets Floor, not Rug.
HotelLayoutSpace HotelInteriorLayerExtension::GetNewInteriorSpace(HotelInteriorLayer layer) {
  if (layer == HotelInteriorLayer::Wall) return HotelLayoutSpace::RightWall;
  if (layer == HotelInteriorLayer::Floor || layer == HotelInteriorLayer::Rug) return HotelLayoutSpace::Floor;
  throw std::invalid_argument("no surface carries this layer of interiors");
}
