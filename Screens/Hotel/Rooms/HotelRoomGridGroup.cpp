/*
 * Maps between cell indices, a flat array and points of the room for one floor or wall. Construct
 * reduces each variety to a corner and two edge vectors, so that the conversions and the drawing
 * need no cases of their own. Claims and guide marks are kept per cell, and the marks become
 * visible only while the border is shown.
 */
#include "Screens/Hotel/Rooms/HotelRoomGridGroup.h"

#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Interiors/HotelInteriorObject.h"
#include "Screens/Hotel/Rooms/HotelIsometry.h"

using namespace Engine;
using HotelIsometry::Offset;
using RenderState = HotelRoomGrid::RenderState;

bool HotelRoomGridVarietyExtension::CanPut(HotelRoomGridVariety gridVariety,
                                           HotelInteriorLayer interiorLayer) {
  // Wall things go on walls only, and all other layers on the floor only.
  return (gridVariety != HotelRoomGridVariety::Floor) == (interiorLayer == HotelInteriorLayer::Wall);
}

void HotelRoomGridGroup::Construct(HotelRoomGridVariety variety, const MstHotelRoomShape& shape) {
  using enum HotelRoomGridVariety;
  // Indices run from -half to half - 1: a size of 8 gives -4 to 3. An odd size loses a cell, as 7
  // gives only -3 to 2.
  const HotelGridPosition half{shape.size_x / 2, shape.size_y / 2};
  const int length = variety == LeftWall ? half.y : half.x;
  _gridVariety = variety;
  _beginGridIndex = {-length, variety == Floor ? -half.y : 0};
  _count = {2 * length, variety == Floor ? 2 * half.y : HotelConstant::WallHeight};
  // Floor and left wall start at the same corner; the right wall starts at the far end of y. Walls
  // count their rows from 0 at the floor.
  _corner = Offset(float(-half.x), float(variety == RightWall ? half.y : -half.y));
  _across = variety == LeftWall ? Offset(0, 1) : Offset(1, 0);
  _up = variety == Floor ? Offset(0, 1) : Offset(0, 0, 1);
  // GetGrid computes its index from this order, x within y. The cells are appended, so a group is
  // constructed once.
  for (int y = 0; y < _count.y; ++y)
    for (int x = 0; x < _count.x; ++x) _grids.push_back({_beginGridIndex + HotelGridPosition{x, y}});

  sortingOrder = int(HotelConst::RoomObjectSortingOrder::INTERIOR_RUG);
  _guide = LoadPicture("Screen/Hotel/Textures/hotel_grid_guide.png");
  _border = LoadPicture("Screen/Hotel/Textures/hotel_grid_border.png");
}
HotelLayoutSpace HotelRoomGridGroup::Space() const {
  constexpr std::array SPACES{HotelLayoutSpace::Floor, HotelLayoutSpace::LeftWall,
                              HotelLayoutSpace::RightWall};
  return SPACES[size_t(_gridVariety)];
}
HotelLayoutDirection HotelRoomGridGroup::OverrideDirection() const {
  using enum HotelLayoutDirection;
  return std::array{None, Right, Front}[size_t(_gridVariety)];
}

const HotelRoomGrid* HotelRoomGridGroup::GetGrid(HotelGridPosition position) const {
  const int column = position.x - _beginGridIndex.x, row = position.y - _beginGridIndex.y;
  if (column < 0 || row < 0 || column >= _count.x || row >= _count.y) return nullptr;
  return &_grids[size_t(row * _count.x + column)];
}
HotelRoomGrid* HotelRoomGridGroup::Find(HotelGridPosition position) {
  return const_cast<HotelRoomGrid*>(GetGrid(position));
}
const HotelRoomGrid* HotelRoomGridGroup::GridAt(Vector2 roomPoint) const {
  auto cross = [](Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; };
  const Vector2 way = roomPoint - _corner;
  const float area = cross(_across, _up);
  // Splits the way from the corner into steps along both edges. On the floor the edges are (.6,
  // -.3) and (.6, .3), so a way of (1.2, -.3) gives 1.5 and .5: column 1, row 0. Rounding down
  // keeps a point just outside at -1, where a plain cast would pull it into cell 0.
  return GetGrid(_beginGridIndex + HotelGridPosition{int(std::floor(cross(way, _up) / area)),
                                                     int(std::floor(cross(_across, way) / area))});
}
Vector2 HotelRoomGridGroup::PointOf(HotelGridPosition position) const {
  return _corner + _across * (float(position.x - _beginGridIndex.x) + .5f) +
         _up * (float(position.y - _beginGridIndex.y) + .5f);
}
Vector2 HotelRoomGridGroup::Clamp(Vector2 place) const {
  // Needs a constructed group, since front and back of an empty vector are undefined.
  const HotelGridPosition first = _grids.front().GridPosition, last = _grids.back().GridPosition;
  return {std::clamp(place.x, float(first.x), float(last.x)),
          std::clamp(place.y, float(first.y), float(last.y))};
}

void HotelRoomGridGroup::Clear() {
  for (auto& grid : _grids) grid.Interior = nullptr;
}
void HotelRoomGridGroup::Claim(HotelGridPosition position, Ptr<HotelInteriorObject> interior) {
  // Furniture takes the cell from a rug, but a rug never takes it from furniture, so their order
  // does not matter. Cells outside are ignored, which lets an interior stick out.
  if (auto* grid = Find(position); grid && !(grid->Interior && interior->IsRug())) grid->Interior = interior;
}
void HotelRoomGridGroup::ShowGuide(HotelGridPosition position, RenderState state) {
  if (auto* grid = Find(position)) grid->State = state;
}
void HotelRoomGridGroup::HideGuide() {
  for (auto& grid : _grids) grid.State = RenderState::None;
}
void HotelRoomGridGroup::Draw(DrawList& list, const Camera&) {
  constexpr Tint OWNED{.39f, .76f, 1, .4f}, SELECTED{.98f, 1, .41f, .75f};
  if (!_isBorderShown) return;
  for (auto& grid : _grids) {
    // PointOf gives the middle, while a plane is laid from its corner.
    const Vector2 corner = PointOf(grid.GridPosition) - (_across + _up) * .5f;
    auto lay = [&](const Picture& picture, Tint tint) {
      list.Plane(picture, object()->ToWorld({corner.x, corner.y, 0}), {_across.x, _across.y, 0},
                 {_up.x, _up.y, 0}, tint, Order());
    };
    // The guide is laid first, so that the border stays visible on top.
    if (grid.State != RenderState::None) lay(_guide, grid.State == RenderState::Owned ? OWNED : SELECTED);
    lay(_border, {});
  }
}
