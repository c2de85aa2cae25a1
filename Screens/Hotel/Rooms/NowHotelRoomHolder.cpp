/*
 * Builds the dorm room on show and keeps its interiors, floor claims and idols in step. A switch
 * goes through Build, which first loads the pictures and then replaces the room object and its
 * controller; idols come last, as their cells depend on what the interiors have claimed. Adding,
 * moving or deleting an interior ends in OnInteriorsChanged, which works out count and claims
 * anew. Methods that work on the room need _roomObject and _roomController, which are unset until
 * a first SwitchRoom has got through its loading.
 */
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"

#include <ranges>

#include "Engine/Data/Random.h"
#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"
#include "Screens/Hotel/EntryPoints/HotelWorldViewController.h"
#include "Screens/Hotel/Hud/HotelCapture.h"
#include "Screens/Hotel/Requests/InEditRoomInfoHolder.h"
#include "Screens/Hotel/Rooms/HotelRoomController.h"
#include "Screens/Hotel/Unit/HotelUnitGiftCanvas.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/AssetCatalog/Loader/OrWithout.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/FadeController.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;

namespace {
using Placements = std::vector<HotelInteriorChangedLogStocker::Log>;

// What is stored for the room, with the changes of an edit.
Placements PlacementsOf(int roomId, const HotelInteriorChangedLogStocker& changes) {
  // Rows the edit has deleted are left out, and a layout it has changed wins over the stored one:
  // a row stored at (2, 3) and moved to (4, 1) comes out at (4, 1).
  Placements placements;
  for (auto& stored :
       UserData::Inst().USER_HOTEL_ROOM_LAYOUT_LIST.All(&UserHotelRoomLayout::room_id, roomId)) {
    if (changes.IsDeleted(stored.layout_id)) continue;
    const HotelInteriorLayoutData layout{
        HotelLayoutSpace(stored.space), {stored.pos_x, stored.pos_y}, HotelLayoutDirection(stored.dir)};
    placements.push_back(
        {stored.layout_id, stored.interior_id, changes.ReadPutLogLayout(stored.layout_id).value_or(layout)});
  }
  std::ranges::copy(changes.ReadNewAdditionLogs(), std::back_inserter(placements));
  return placements;
}
template <class T, class F>
Ptr<T> Foremost(const PtrList<T>& things, F covers) {
  // A lower z is nearer to the viewer, and on a tie the later one wins: of z 3, 1 and 1 the last
  // is returned. Null when nothing covers the point.
  Ptr<T> foremost;
  for (auto& thing : things)
    if (covers(*thing) && (!foremost || thing->object()->position.z <= foremost->object()->position.z))
      foremost = thing;
  return foremost;
}
}  // namespace

// ---------------------------------------------------------------- rooms
Task<> NowHotelRoomHolder::SwitchRoom(int roomId, Token token) {
  auto room = UserData::Inst().USER_HOTEL_ROOM_LIST.Find(roomId);
  if (!room) throw std::runtime_error(Format("the dorm has no room {0}", roomId));
  co_await Build(roomId, {room->shape_id, room->floor, room->wall, room->background},
                 PlacementsOf(roomId, {}), token);
  // Only after Build: UpdateUnits ignores a room that is not the current one, and it picks its
  // cells by what the interiors have claimed.
  UpdateUnits(roomId);
}
Task<> NowHotelRoomHolder::SwitchShape(const InEditRoomInfoHolder& edit,
                                       const HotelInteriorChangedLogStocker& changes, Token token) {
  // Shape ids are taken to rise with size, and the stored shape is what counts, not the one on
  // show: from a stored 3, a change to 2 begins empty, while 3 or 4 keeps the placements.
  const bool isChangedToSmallShape = edit.ShapeId() < Room()->shape_id;
  return Rebuild({edit.ShapeId(), edit.Floor.value(), edit.Wall.value(), edit.Background.value()},
                 isChangedToSmallShape ? Placements() : PlacementsOf(Room()->room_id, changes), token);
}
// What was put down in another shape may have no room in this one.
Task<> NowHotelRoomHolder::Rebuild(Look look, Placements placements, Token token) {
  co_await Build(Room()->room_id, look, placements, token);
  // A list of its own, since DeleteInterior changes the room's while the loop runs.
  const auto interiors = _roomObject->InteriorsParent()->GetAll<HotelInteriorObject>();
  // From the last to the first, so of two that collide the later goes. If C overlaps B and B
  // overlaps A, then C and B are deleted and A stays.
  for (auto& interior : interiors | std::views::reverse)
    if (!IsEnablePutInterior(*interior, interior->Layout())) DeleteInterior(interior);
}
Task<> NowHotelRoomHolder::Build(int roomId, Look look, Placements placements, Token token) {
  // Ends the token of a switch still loading, so an older Build stops at its wait and cannot
  // replace the room after a newer one.
  const Token latest = _latestSwitch.Renew(this->token(), token);
  auto* found = MasterData::Inst().MASTER_HOTEL_ROOM_SHAPE.Find(look.ShapeId);
  if (!found) throw std::runtime_error(Format("there is no room shape {0}", look.ShapeId));
  const MstHotelRoomShape shape = *found;
  auto worldView = _sceneComponents->WorldView;

  TouchGuardScope guard;
  auto& loader = Common::Inst()->AssetLoader->Interior;
  std::vector<Task<>> pictures;  // one that is missing leaves its place in the room empty
  auto preload = [&](int interiorId, int pictureNumber) {
    pictures.push_back(OrWithout(loader.LoadVisual(interiorId, pictureNumber, latest)));
  };
  pictures.push_back(OrWithout(HotelWorldViewController::PreloadRoomShape(look.ShapeId, latest)));
  preload(look.FloorId, shape.use_img_no);
  preload(look.WallId, shape.use_img_no);
  preload(look.BackgroundId, 0);
  for (auto& placement : placements) preload(placement.InteriorID, 0);
  // The only wait. Whatever throws or is cancelled up to here leaves the room before untouched;
  // below it the old room is swapped for the new one without a pause, so no frame shows half a
  // room.
  co_await WhenAll(std::move(pictures), latest);

  if (_roomObject) _roomObject->object()->Destroy();
  UserHotelData::Inst()->CurrentMyRoomId = roomId;
  _shown = look;
  _roomObject = HotelRoomObject::Create(shape, worldView->RoomParent());
  _roomController = _roomObject->object()->Add<HotelRoomController>();
  _roomController->Construct(_roomObject->FloorGrids());
  worldView->SetRoomShapeId(look.ShapeId);
  SetFloorInterior(look.FloorId);
  SetWallInterior(look.WallId);
  SetBgInterior(look.BackgroundId);
  // Needs the new controller and grids, so it comes after them.
  RefreshInteriorObjects(placements);
}
std::shared_ptr<UserHotelRoom> NowHotelRoomHolder::Room() const {
  return UserData::Inst().USER_HOTEL_ROOM_LIST.Find(UserHotelData::Inst()->CurrentMyRoomId);
}
void NowHotelRoomHolder::SetFloorInterior(int interiorId) {
  _roomObject->SetFloorGraphic(_shown.FloorId = interiorId);
}
void NowHotelRoomHolder::SetWallInterior(int interiorId) {
  _roomObject->SetWallGraphic(_shown.WallId = interiorId);
}
void NowHotelRoomHolder::SetBgInterior(int interiorId) {
  _sceneComponents->WorldView->SetBackground(_shown.BackgroundId = interiorId);
}
void NowHotelRoomHolder::InitCameraOnEditMode() { _sceneComponents->WorldView->ResetWorld(); }
Task<Picture> NowHotelRoomHolder::Capture() {
  const Picture shot = co_await HotelCapture::Capture(_sceneComponents->WorldView->MainCamera(), 1);
  co_return HotelCapture::ScaleTexture(shot);
}
void NowHotelRoomHolder::OnLateUpdate() {
  if (!_roomController) return;
  for (auto& interior : InteriorObjects())
    if (auto bounds = interior->Bounds()) _depths.Add(*bounds);
  for (auto& unit : _roomController->Units())
    _depths.Add({unit->object().get(), unit->Place(), unit->Place()});
  _depths.Sort();
}

// ---------------------------------------------------------------- interiors
const PtrList<HotelInteriorObject>& NowHotelRoomHolder::InteriorObjects() const {
  return _roomController->InteriorObjects();
}
NowHotelRoomHolder::Interior NowHotelRoomHolder::InteriorAt(Vector2 worldPoint) const {
  return Foremost(InteriorObjects(), [&](auto& interior) { return interior.Covers(worldPoint); });
}
NowHotelRoomHolder::Interior NowHotelRoomHolder::GenerateInterior(const MstHotelInterior& master,
                                                                  HotelInteriorLayoutData layout,
                                                                  int64_t layoutId) {
  // Only the layout's own cell is tested here; whether the whole footprint fits and is free is a
  // matter for IsEnablePutInterior.
  if (!_roomObject->GetTargetGrid(layout.Space, layout.Position)) return nullptr;
  auto interior = HotelInteriorObject::Create(master, layout, layoutId, _roomObject->InteriorsParent());
  // Before the move, whose recount goes through the controller's list and would otherwise miss
  // this one.
  _roomController->AddInterior(interior);
  MoveInteriorToGridPos(interior, layout);
  return interior;
}
void NowHotelRoomHolder::MoveInteriorToGridPos(Interior target, HotelInteriorLayoutData layout) {
  target->MoveLayout(layout, _roomObject->GetTargetGridGroup(layout.Space)->PointOf(layout.Position));
  OnInteriorsChanged();
}
void NowHotelRoomHolder::DeleteInterior(Interior interior) {
  interior->object()->Destroy();
  OnInteriorsChanged();
}
// The stored interiors go as well, since the room is emptied first.
void NowHotelRoomHolder::RefleshInteriors(const HotelInteriorChangedLogStocker& changes) {
  RefreshInteriorObjects(changes.ReadNewAdditionLogs());
}
void NowHotelRoomHolder::RefreshInteriorObjects(const Placements& placements) {
  _roomObject->InteriorsParent()->DestroyChildren();
  // Without this an empty list of placements would leave the old count and claims standing.
  OnInteriorsChanged();
  for (auto& placement : placements)
    if (auto* master = MasterData::Inst().MASTER_HOTEL_INTERIOR.Find(placement.InteriorID))
      GenerateInterior(*master, placement.Layout, placement.LayoutID);
}
// Claims are rebuilt from nothing, so a moved interior leaves none behind on its old cells. Those
// on a wall claim no floor.
void NowHotelRoomHolder::OnInteriorsChanged() {
  UserHotelData::Inst()->CurrentRoomInteriorCount = int(InteriorObjects().size());
  auto floor = _roomObject->FloorGrids();
  floor->Clear();
  for (auto& interior : InteriorObjects())
    if (!interior->Layout().IsOnWall())
      for (auto cell : interior->Footprint()) floor->Claim(cell, interior);
}
// The interior itself is passed over, so it may shift onto part of its own footprint. Cells are
// compared on the same surface only, as floor and wall can have equal positions. With (1, 1) and
// (2, 1) wanted, a table on (2, 1) stops another piece of furniture but not a rug.
bool NowHotelRoomHolder::IsEnablePutInterior(const HotelInteriorObject& interior,
                                             const HotelInteriorLayoutData& layout) const {
  const auto surface = _roomObject->GetTargetGridGroup(layout.Space);
  const auto cells = layout.Footprint(interior.Master());
  if (!std::ranges::all_of(cells, [&](auto cell) { return surface->GetGrid(cell); })) return false;
  for (auto& other : InteriorObjects())
    if (other.get() != &interior && other->IsRug() == interior.IsRug() &&
        _roomObject->GetTargetGridGroup(other->Layout().Space) == surface &&
        std::ranges::find_first_of(cells, other->Footprint()) != cells.end())
      return false;
  return true;
}

// ---------------------------------------------------------------- idols
void NowHotelRoomHolder::UpdateUnits(int roomId) {
  auto& dorm = *UserHotelData::Inst();
  auto room = UserData::Inst().USER_HOTEL_ROOM_LIST.Find(roomId);
  if (!room || roomId != dorm.CurrentMyRoomId) return;
  RefreshUnits();
  std::vector<HotelGridPosition> cells;
  for (auto& grid : _roomObject->FloorGrids()->Grids())
    if (_roomController->CanStandOn(grid.GridPosition)) cells.push_back(grid.GridPosition);
  // Each idol takes the next cell of the shuffled list, so no two start on the same one. When the
  // cells run out the rest stay away: with three cells, a friend's idol and four others who may
  // appear, the friend's and the first two others get a place.
  Random::Shared().Shuffle(cells);

  auto cell = cells.begin();
  if (room->friend_unit_id > 0 && cell != cells.end()) {
    auto visitor = GenerateUnit(room->friend_unit_id, *cell++);
    visitor->GiftCanvas = _sceneComponents->NewGiftCanvas();
    visitor->GiftCanvas->Init(visitor->object(), _sceneComponents->WorldView->MainCamera(),
                              dorm.CanReceiveVisitGift, room->friend_name);
  }
  // Ids of 0 or less are skipped. In the player's own dorm an idol must also be among the player's
  // units; on a visit that list says nothing about the host's, so it is not asked.
  for (int unitId : room->UnitIds())
    if (unitId > 0 && cell != cells.end() &&
        (dorm.IsVisiting() || UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, unitId)))
      GenerateUnit(unitId, *cell++);
}
Ptr<HotelUnitSDModel> NowHotelRoomHolder::GenerateUnit(int unitId, HotelGridPosition cell) {
  auto unit = HotelUnitSDModel::Create(unitId, cell, _roomObject->UnitsParent());
  _roomController->AddUnit(unit);
  return unit;
}
void NowHotelRoomHolder::RefreshUnits() { _roomObject->UnitsParent()->DestroyChildren(); }
Ptr<HotelUnitSDModel> NowHotelRoomHolder::UnitAt(Vector2 worldPoint) const {
  // Idols are tested in room coordinates, while interiors take the world point as it is.
  const Vector2 point = _roomObject->ToRoom(worldPoint);
  return Foremost(_roomController->Units(), [&](auto& unit) { return unit.Covers(point); });
}
void NowHotelRoomHolder::SetAllUnitInertiaActive(bool isActive) {
  for (auto& unit : _roomController->Units()) unit->SetInertiaActive(isActive);
}
