/*
 * Takes one cell through its life: Init places it and makes its object, the release methods open
 * it, CloseCell dims it, and both ways go through ShowOpen for colour and visibility. DungeonObj
 * is the object made for this cell, while RefDungeonObj finds the one that stands here now; the
 * two differ once something has moved. The state and position records are held by plain pointer,
 * so they must outlive the cell and stay where they are in memory.
 */
#include "Screens/Dungeon/Map/BaseCell.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/DungeonResourceLoader.h"
#include "Screens/Dungeon/Event/DungeonEvent.h"
#include "Screens/Dungeon/Event/DungeonEvent_ADV.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Screens/Dungeon/Object/DungeonObjFactory.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Screens/Dungeon/Object/Switch/DungeonRotationDoorObj.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

COMPONENT(BaseCell)
FIELDS_IN(BaseCell, Component, Width, Height, _mist, _spGround, _objPedestal, _dimColor)

void BaseCell::Node::Open(const Node* parentNode, UserDungeonPoint goal, int cost) {
  parent = parentNode;
  status = Status::Open;
  costC = cost;
  // Cells in a row lie 2 apart in x, so that distance is halved. A goal 6 across and 2 down gives
  // max(2, 3) = 3, no more than the 4 steps it really takes.
  costH = std::max(std::abs(goal.y - y), std::abs(goal.x - x) / 2);
}
// Looks up the step from prevNode to this node in NextGridList. A match with the first entry also
// returns 0.
int BaseCell::Node::GetDirectionIndex(const Node& prevNode) const {
  auto& steps = DungeonConst::NextGridList;
  const auto* step = std::ranges::find(steps, std::pair(x - prevNode.x, y - prevNode.y));
  return step == std::end(steps) ? 0 : int(step - steps);
}

// ---------------------------------------------------------------- setting up
void BaseCell::Init(Ptr<DungeonMapManager> manager, int x, int y) {
  _manager = manager;
  CellData = {.x = x, .y = y};
  // An empty cell still gets its coordinates and place, but is hidden and keeps no records.
  SetPosition(CalcGlobalPosition(false));
  object()->SetActive(false);
}
void BaseCell::Init(Ptr<DungeonMapManager> manager, const DungeonCell& cellData,
                    UserDungeonCellState& cellState, ::UserDungeonCellPosition& cellPosition) {
  _manager = manager;
  IsEmpty = false;
  CellData = cellData;
  CellData.Init();
  UserDungeonCell = &cellState;
  UserDungeonCellPosition = &cellPosition;
  node = {X(), Y()};
  // The factory receives this cell, so its data and records are filled in first.
  DungeonObj = DungeonObjFactory::Create(this);

  const bool isListed = manager->Model.IsReleased(Point());
  IsReleaseDayOpen = CellData.diff_day > 0 && isListed;
  // With diff_day above 0 only the model's list opens the cell; with diff_day 0, is_release 1 is
  // enough as well.
  IsRelease = isListed || (CellData.diff_day == 0 && CellData.is_release == 1);
  SetGround();
}
DungeonMapManager& BaseCell::Manager() const { return *_manager; }
void BaseCell::SetGround() {
  constexpr int KINDS_OF_MIST = 3;  // neighbours have different ones
  // An upper cell without an object, or with one that passes for first floor, is drawn at ground
  // height.
  const bool isSecondFloor = CellData.floor > DungeonCell::GROUND_FLOOR && DungeonObj &&
                             !DungeonConst::JudgeIsVisuallyFirstFloorGimmick(DungeonObj->MstDungeonObj);
  SetPosition(CalcGlobalPosition(isSecondFloor));
  _mist->address = Format("Dungeon/Ground/dungeon_mist_{0}.png", unsigned(X() / 2 + Y()) % KINDS_OF_MIST);
  _spGround->sprite = Manager().ResourceLoader->GetGroundSprite(CellData.ground_id);
  if (DungeonObj && DungeonObj->OffsetPosBackward() > DungeonConst::ObjectBackwardDiff::PLAYER_OBJECT)
    Manager().Map->Place(DungeonObj->object(), _position, Y(), DungeonMap::Depth::FRONT);
  _spGround->color = IsRelease ? Palette::WHITE : _dimColor;
  if (DungeonObj) DungeonObj->object()->SetActive(IsRelease);
}

// ---------------------------------------------------------------- where it lies
Vector2 BaseCell::CalcGlobalPosition(bool isSecondFloor) const {
  // x counts half widths and rows go down: with width 2 and height 1.5, cell (3, 2) lies at (3,
  // -3).
  const Vector2 place{Width * float(X()) / 2, -Height * float(Y())};
  return isSecondFloor ? place + CalcSecondFloorDiff() : place;
}
void BaseCell::SetPosition(Vector2 position) {
  _position = position;
  Get<Element>()->position = position * PIXELS_PER_UNIT;
  // How far the cell lies above its ground place. A lift of 0.5 shows the pedestal and sets it 50
  // pixels down, which makes up for the raised cell.
  const float lift = position.y - CalcGlobalPosition(false).y;
  _objPedestal->SetActive(lift > 0);
  _objPedestal->Get<Element>()->position.y = -lift * PIXELS_PER_UNIT;
}
bool BaseCell::Contains(Vector2 place) const {
  const float across = std::abs(place.x - _position.x) / (Width / 2), up = std::abs(place.y - _position.y);
  // The cell is a hexagon with a corner at the top. With width 2 and height 1.5 that corner is 1
  // from the centre and the upright sides reach 0.5 up and down; halfway across, the limit is
  // 0.75. The border counts as inside, so a place on a shared edge can belong to two cells.
  const float corner = Height * 2 / 3;  // from the centre to the top
  return across <= 1 && up <= corner * (1 - across / 2);
}

// ---------------------------------------------------------------- opening and dimming
void BaseCell::OnClick() {
  // A closed cell answers a click only if its diff_day is above 0.
  if (!DungeonObj) return;
  if (IsRelease)
    DungeonObj->OnClick();
  else if (CellData.diff_day > 0)
    DungeonObj->OnDayCellClick();
}
// Changes the data alone: DungeonObj and what is drawn stay as they are.
void BaseCell::Free() {
  CellData.is_pass = 1;
  CellData.object_id = MstDungeonObj::PLAIN_GROUND;
}
void BaseCell::ReleaseCell(float duration) {
  // Cells bound to a day are left to ReleaseCellDay, and an open cell is not added to the model's
  // list again.
  if (IsEmpty || IsRelease || CellData.diff_day > 0) return;
  Manager().Model.AddRelease(Point());
  ShowOpen(true, duration);
  if (auto door = DungeonObj.As<DungeonRotationDoorObj>()) door->LoadRotationState();
}
// Either of the two marks set here keeps CloseCell from dimming the cell later.
void BaseCell::ReleaseCellDay(float duration) {
  CellData.is_release = 1;
  IsReleaseDayOpen = true;
  ShowOpen(true, duration);
}
void BaseCell::ReleaseCellOnce(float duration) {
  // The exchange sets the torch mark and lets only the first call show anything, even if the cell
  // was already open.
  if (!std::exchange(IsReleaseTorch, true)) ShowOpen(true, duration);
}
void BaseCell::CloseCell(float duration) {
  // An area that a story has opened could never open again.
  if (IsRelease && !IsReleaseTorch && !IsReleaseDayOpen && CellData.is_release != 1)
    ShowOpen(false, duration);
}
void BaseCell::ShowOpen(bool isOpen, float duration) {
  IsRelease = isOpen;
  const Color color = isOpen ? Palette::WHITE : _dimColor;
  // An older fade would go on writing its own colour over the new one.
  _fade.Kill();
  if (duration > 0)
    _fade = Animate(this, _spGround->color, color, duration, [this](Color now) { _spGround->color = now; });
  else
    _spGround->color = color;
  // An iron ball is seen with the cell on which it stands, not with the one that it came from.
  if (auto standing = RefDungeonObj()) standing->object()->SetActive(isOpen);
  if (DungeonObj && !HasMovedAway()) DungeonObj->object()->SetActive(isOpen);
}

// ---------------------------------------------------------------- what stands on it
bool BaseCell::HasMovedAway() const {
  // A move counts only when both coordinates are 0 or more; without a position record nothing has
  // moved.
  return UserDungeonCellPosition && UserDungeonCellPosition->move_x >= 0 &&
         UserDungeonCellPosition->move_y >= 0;
}
Ptr<DungeonObjectBase> BaseCell::RefDungeonObj() const {
  // The origin names the cell whose object has come here. If a ball made for (2, 0) stands on (6,
  // 0), the record of (6, 0) leads back to the object of (2, 0). Where no origin cell is found,
  // the cell's own object counts, unless it has moved away.
  if (auto* record = UserDungeonCellPosition)
    if (auto origin = Manager().Map->GetCell(record->origin_x, record->origin_y)) return origin->DungeonObj;
  return HasMovedAway() ? nullptr : DungeonObj;
}
bool BaseCell::CheckCategory(DungeonConst::DungeonObjCategory category) const {
  return DungeonObj && DungeonObj->MstDungeonObj.Is(category);
}
// Asks about the object made for this cell, even after it has left; CheckRefGimmickSubCategory
// asks about the one standing here now.
bool BaseCell::CheckGimmickSubCategory(SubCategory subCategory) const {
  return DungeonObj && DungeonObj->MstDungeonObj.IsSpecifiedGimmick(subCategory);
}
bool BaseCell::CheckRefGimmickSubCategory(SubCategory subCategory) const {
  const auto standing = RefDungeonObj();
  return standing && standing->MstDungeonObj.IsSpecifiedGimmick(subCategory);
}

// ---------------------------------------------------------------- triggers
std::shared_ptr<DungeonEvent> BaseCell::GetEvent(IfType ifType) const {
  // The first match wins, so the order of CellData.events decides between several that would pass.
  for (auto& event : CellData.events)
    if (event->If == ifType && event->CheckEvent(Manager())) return event;
  return nullptr;
}
std::shared_ptr<DungeonEvent> BaseCell::GetSubEvent(IfType ifType) const {
  for (auto& event : CellData.events)
    if (event->If == ifType && event->CheckSubEvent(Manager())) return event;
  return nullptr;
}
// Does not call CheckEvent, so the first story is found whether or not its conditions hold at the
// moment.
std::shared_ptr<DungeonEvent_ADV> BaseCell::GetStartAdvEvent() const {
  for (auto& event : CellData.events)
    if (event->If == IfType::STOP_CELL && event->Type == DungeonEvent::EventType::ADV && event->OrderID == 1)
      return std::dynamic_pointer_cast<DungeonEvent_ADV>(event);
  return nullptr;
}
