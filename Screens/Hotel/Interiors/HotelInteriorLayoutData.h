// Where and how an interior stands.
#pragma once
#include <vector>

#include "Engine/Data/Vector.h"
#include "Scripts/Common/MasterData/MstHotel.h"

ENUM(HotelLayoutSpace, Floor = 1, LeftWall, RightWall, Rug)
ENUM(HotelLayoutDirection, None, Front, Right, Left, Back)

// A cell. On the floor x runs along the right wall and y along the left one; on a wall y is the row.
struct HotelGridPosition {
  int x = 0, y = 0;
  bool operator==(const HotelGridPosition&) const = default;
  HotelGridPosition operator+(HotelGridPosition step) const { return {x + step.x, y + step.y}; }

  // Places lie between the cells, too.
  Engine::Vector2 Place() const { return {float(x), float(y)}; }
  static HotelGridPosition At(Engine::Vector2 place) {  // halves go to the even cell
    return {int(std::lrint(place.x)), int(std::lrint(place.y))};
  }
};

struct HotelInteriorLayoutData {
  HotelLayoutSpace Space = HotelLayoutSpace::Floor;
  HotelGridPosition Position;
  HotelLayoutDirection Direction = HotelLayoutDirection::Front;
  bool operator==(const HotelInteriorLayoutData&) const = default;

  bool IsOnWall() const {
    return Space == HotelLayoutSpace::LeftWall || Space == HotelLayoutSpace::RightWall;
  }
  // The cells that an interior takes from here, toward smaller x and larger y. Turning it on the floor swaps
  // its two extents.
  HotelGridPosition Extent(const MstHotelInterior& interior) const;
  std::vector<HotelGridPosition> Footprint(const MstHotelInterior& interior) const;
};

namespace HotelLayoutDirectionExtension {
HotelLayoutDirection Flip(HotelLayoutDirection direction);
bool IsNeedSpriteFlip(HotelLayoutDirection direction);
}  // namespace HotelLayoutDirectionExtension

namespace HotelInteriorLayerExtension {
HotelLayoutSpace GetNewInteriorSpace(HotelInteriorLayer layer);
}
