/*
 * Builds the scene objects of one room and passes questions about cells on to its three grid
 * groups. Layers choose the groups that can take an interior, spaces name a single group, and
 * world points are first brought into the room's own coordinates. The skins load on their own,
 * after the setters have returned.
 */
#include "Screens/Hotel/Rooms/HotelRoomObject.h"

#include "Screens/Hotel/Rooms/HotelIsometry.h"
#include "Screens/Hotel/Rooms/HotelPicture.h"

using namespace Engine;
using namespace HotelIsometry;

Ptr<HotelRoomObject> HotelRoomObject::Create(const MstHotelRoomShape& shape, Ptr<SceneObject> parent) {
  auto root = NewObject(Format("Room_Shape_{0}", shape.shape_id), parent);
  auto room = root->Add<HotelRoomObject>();
  room->_pictureNumber = shape.use_img_no;
  room->_floorRenderer = HotelPicture::Create("Floor", root, SKIN);
  // Its pivot is the middle of the lower edge, so the wall rises from the room's origin.
  room->_wallRenderer = HotelPicture::Create("Wall", root, SKIN + 1, {.5f, 0});
  // The index becomes the variety, and FloorGrids relies on the floor being at 0.
  for (size_t variety = 0; variety < room->_grids.size(); ++variety) {
    room->_grids[variety] = NewObject("Grids", root)->Add<HotelRoomGridGroup>();
    room->_grids[variety]->Construct(HotelRoomGridVariety(variety), shape);
  }
  room->_interiorParent = NewObject("Interiors", root);
  room->_unitParent = NewObject("Units", root);
  return room;
}

HotelRoomObject::GridGroup HotelRoomObject::GetTargetGridGroup(HotelLayoutSpace space) const {
  auto wall = std::ranges::find(_grids, space, [](auto& grids) { return grids->Space(); });
  // A space that no group has falls back to the floor, so the result is never null.
  return wall == _grids.end() ? FloorGrids() : *wall;
}
std::vector<HotelRoomObject::GridGroup> HotelRoomObject::GetTargetGridGroups(HotelInteriorLayer layer) const {
  std::vector<GridGroup> groups;
  for (auto& grids : _grids)
    if (HotelRoomGridVarietyExtension::CanPut(grids->GridVariety(), layer)) groups.push_back(grids);
  return groups;
}
Vector2 HotelRoomObject::ToRoom(Vector2 worldPoint) const {
  const Vector3 local = object()->ToLocal({worldPoint.x, worldPoint.y, 0});
  return {local.x, local.y};
}
bool HotelRoomObject::Contains(Vector2 worldPoint) const {
  // Walls count too, not just the floor.
  return std::ranges::any_of(_grids, [&](auto& grids) { return grids->GridAt(ToRoom(worldPoint)); });
}

void HotelRoomObject::ShowWhiteBoader(HotelInteriorLayer targetLayer) {
  // Only switches on: before changing to another layer, HideWhiteBoader has to clear the former
  // borders.
  for (auto& grids : GetTargetGridGroups(targetLayer)) grids->ShowWhiteBoader(true);
}
void HotelRoomObject::HideWhiteBoader() {
  for (auto& grids : _grids) grids->ShowWhiteBoader(false);
}
void HotelRoomObject::HideGuide() {
  for (auto& grids : _grids) grids->HideGuide();
}

void HotelRoomObject::SetFloorGraphic(int interiorId) {
  // The picture number picks the variant for this shape, so the same interior id can load
  // different pictures in different rooms.
  _floorRenderer->ShowInterior(interiorId, _pictureNumber).Forget();
}
void HotelRoomObject::SetWallGraphic(int interiorId) {
  _wallRenderer->ShowInterior(interiorId, _pictureNumber).Forget();
}
