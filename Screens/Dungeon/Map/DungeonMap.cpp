/*
 * Keeps a hex grid in doubled coordinates: x and y of a cell are both even or both odd, so
 * neighbours in one row differ by 2 in x. CreateMap has to run first: it clones rows and cells,
 * ties the described ones to their saved records, then restores the objects that have entered
 * themselves in the lists. After that, cells are opened around a place, and GetPathGoal searches
 * over the nodes that the cells carry. A found route is also left in the model, where the unit's
 * next save picks it up.
 */
#include "Screens/Dungeon/Map/DungeonMap.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Screens/Dungeon/Object/DungeonEnemyObj.h"
#include "Screens/Dungeon/Object/DungeonUnitObj.h"
#include "Screens/Dungeon/Object/Hazard/DungeonIceCanonObj.h"
#include "Screens/Dungeon/Object/Hazard/DungeonIronBall.h"
#include "Screens/Dungeon/Object/Hazard/DungeonMagumaObj.h"
#include "Screens/Dungeon/Object/Hazard/DungeonTrapDamageObj.h"
#include "Screens/Dungeon/Object/Passage/DungeonBridgeObj.h"
#include "Screens/Dungeon/Object/Passage/DungeonMoveFloorObj.h"
#include "Screens/Dungeon/Object/Passage/DungeonOnceMoveFloorObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonOnceSwitchObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonRotationDoorObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonTorchObj.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

COMPONENT(DungeonMap)
FIELDS_IN(DungeonMap, Component, _templateRow, _templateHexCell)

using SubCategory = DungeonConst::DungeonObjSubCategory;

// ---------------------------------------------------------------- construction
template <class Record>
static Record& RecordOf(std::vector<Record>& records, int x, int y) {
  // Finds the saved record of a place or appends a new one for it. The reference points into the
  // vector, so it holds only until the vector reallocates.
  const auto found = std::ranges::find_if(records, [&](auto& record) { return record.IsMatch(x, y); });
  return found != records.end() ? *found : records.emplace_back(Record{x, y});
}

void DungeonMap::CreateMap(Ptr<DungeonMapManager> manager, const DungeonMapDetail& detail) {
  Manager = manager;
  _maxX = detail.mapSize.x;
  _maxY = detail.mapSize.y;
  PlayerStartPos = detail.startPos;
  // The cells point into these lists.
  auto& states = Manager->Model.UserDungeonCellStateList;
  // RecordOf adds at most one record for each described cell, so this room keeps the lists from
  // reallocating under the cells' pointers. With 3 saved records and 25 described cells there is
  // room for 28.
  states.DataList.reserve(states.DataList.size() + detail.cellList.size());
  states.PositionList.reserve(states.PositionList.size() + detail.cellList.size());

  std::map<std::pair<int, int>, const DungeonCell*> descriptions;
  // If a place is described twice, the first description counts.
  for (auto& cell : detail.cellList) descriptions.try_emplace({cell.x, cell.y}, &cell);
  for (int y = 0; y < _maxY; ++y) {
    _rows.push_back(_templateRow->Clone(object()));
    _rows.back()->SetActive(true);
    // Even rows take x = 0, 2, 4 and so on, odd rows 1, 3, 5. A place without a description gets
    // null from operator[] and still yields a cell, because GetCell works out its index from full
    // rows.
    for (int x = y % 2; x < 2 * _maxX; x += 2) CreateCell(x, y, descriptions[{x, y}]);
  }
  MeasureDragBounds();
  RestoreGimmicks();
  // Saved positions are kept only for maps with iron balls. Otherwise the cells drop their
  // pointers first, since clearing the list ends the records they point to.
  if (!ObjIronBallList.empty()) return;
  for (auto& cell : _hexCellArray) cell->UserDungeonCellPosition = nullptr;
  states.PositionList.clear();
}
void DungeonMap::CreateCell(int x, int y, const DungeonCell* description) {
  const auto cell = _templateHexCell->object()->Clone(_rows[y]->child(int(Depth::GROUND)))->Get<BaseCell>();
  cell->object()->name = Format("Cell_{0}_{1}", y, x);
  _hexCellArray.push_back(cell);
  if (!description) return cell->Init(Manager, x, y);
  auto& states = Manager->Model.UserDungeonCellStateList;
  cell->object()->SetActive(true);
  cell->Init(Manager, *description, RecordOf(states.DataList, x, y), RecordOf(states.PositionList, x, y));
}
void DungeonMap::MeasureDragBounds() {
  constexpr float FAR = std::numeric_limits<float>::max();
  // The corners start inverted, so the first cell that is not empty sets both. A map with empty
  // cells only keeps its minimum above its maximum.
  DragMinPos = {FAR, FAR};
  DragMaxPos = {-FAR, -FAR};
  for (auto& cell : _hexCellArray) {
    if (cell->IsEmpty) continue;
    const Vector2 place = cell->Position();
    DragMinPos = {std::min(DragMinPos.x, place.x), std::min(DragMinPos.y, place.y)};
    DragMaxPos = {std::max(DragMaxPos.x, place.x), std::max(DragMaxPos.y, place.y)};
  }
}
void DungeonMap::RestoreGimmicks() {
  for (auto& idol : ObjUnitList) idol->LightLoad();
  for (auto& torch : ObjTorchList) torch->LoadTorchON();
  // One ball may stand where another began.
  for (auto& ball : ObjIronBallList) ball->LeaveHomeIfMoved();
  // This needs a loop of its own: if ball A now lies where B began, B must have left before A is
  // put there.
  for (auto& ball : ObjIronBallList) ball->LoadIronBallState();
  for (auto& magma : ObjMagumaList) magma->CreateLava();
  for (auto& cannon : ObjIceCanonList) cannon->usedIceCanon();
  for (auto& door : ObjRotationList) door->LoadRotationState();
  for (auto& floorSwitch : ObjOnceSwitchList) floorSwitch->IsOn();
}
// Throws for a row outside of the map. The parent changes only when the layer does, so a move
// within one row leaves the tree alone.
void DungeonMap::Place(Ptr<SceneObject> thing, Vector2 position, int row, Depth depth) {
  if (auto layer = _rows.at(row)->child(int(depth)); thing->parent() != layer) thing->SetParent(layer);
  thing->Get<Element>()->position = position * BaseCell::PIXELS_PER_UNIT;
}

// ---------------------------------------------------------------- cells
Ptr<BaseCell> DungeonMap::GetCell(int x, int y) const {
  if (x < 0 || y < 0 || x >= 2 * _maxX || y >= _maxY || x % 2 != y % 2) return nullptr;
  // Halving x drops the offset of odd rows: with _maxX = 5, (7, 1) gives 1 * 5 + 3 = 8, the fourth
  // cell of row 1. The size check covers calls made while the grid is still being filled.
  const size_t index = size_t(y * _maxX + x / 2);
  return index < _hexCellArray.size() ? _hexCellArray[index] : nullptr;
}
Ptr<BaseCell> DungeonMap::GetCellAt(Vector2 place) const {
  // Later rows lie in front of earlier ones, so the search runs backwards and its first hit is the
  // cell on top.
  const auto frontmost = std::find_if(_hexCellArray.rbegin(), _hexCellArray.rend(),
                                      [&](auto& cell) { return !cell->IsEmpty && cell->Contains(place); });
  return frontmost == _hexCellArray.rend() ? nullptr : *frontmost;
}
Ptr<BaseCell> DungeonMap::GetNextCell(const BaseCell& cell, int direction) const {
  if (direction < 0 || direction >= DIRECTIONS) return nullptr;
  const auto [dx, dy] = DungeonConst::GetDirection(direction);
  const auto next = GetCell(cell.X() + dx, cell.Y() + dy);
  return next && !next->IsEmpty ? next : nullptr;
}
Ptr<BaseCell> DungeonMap::ReleaseAndGetNextCell(const BaseCell& cell, int direction) const {
  const auto next = GetNextCell(cell, direction);
  if (next) next->ReleaseCell();
  return next;
}
std::vector<Ptr<BaseCell>> DungeonMap::GetNextCellList(const BaseCell& cell) const {
  std::vector<Ptr<BaseCell>> cells;
  for (int direction = 0; direction < DIRECTIONS; ++direction)
    if (auto next = GetNextCell(cell, direction)) cells.push_back(next);
  return cells;
}
void DungeonMap::ForEachAllActiveCell(const std::function<void(BaseCell&)>& action) const {
  for (auto& cell : _hexCellArray)
    if (cell->HasGround()) action(*cell);
}

// ---------------------------------------------------------------- what can be seen
void DungeonMap::ReleaseCell(int x, int y) {
  const auto centre = GetCell(x, y);
  if (!centre) return;
  const bool isDark = !ObjTorchList.empty();
  if (isDark) {
    // In the dark, what was seen from the last place closes again. The centre is spared and opened
    // by itself below.
    ForEachAllActiveCell([&](BaseCell& cell) {
      if (&cell != centre.get()) cell.CloseCell(0);
    });
    centre->ReleaseCell();
  }
  for (auto& near : GetNextCellList(*centre)) {
    near->ReleaseCell();
    if (isDark) continue;
    // The centre opens here too, as a neighbour of its neighbours. Far from the edges this makes 1
    // + 6 + 12 = 19 cells.
    for (auto& far : GetNextCellList(*near)) far->ReleaseCell();
  }
}
void DungeonMap::TorchReleaseCell(const BaseCell& torch) {
  constexpr float LIGHT_TIME = 0.5f;
  for (auto& near : GetNextCellList(torch)) {
    near->ReleaseCellOnce(LIGHT_TIME);
    // Cells next to each other are reached again from here, so one cell can be asked to open
    // several times in a pass.
    for (auto& far : GetNextCellList(*near)) {
      far->ReleaseCellOnce(LIGHT_TIME);
      if (auto enemy = far->DungeonObj.As<DungeonEnemyObj>()) enemy->TorchOn();
    }
  }
}
void DungeonMap::DayOpenCell(int day) {
  constexpr float OPEN_TIME = 0.3f;
  for (auto& cell : _hexCellArray) {
    if (cell->IsEmpty || cell->CellData.diff_day != day) continue;
    Manager->Model.AddRelease(cell->Point());
    cell->ReleaseCellDay(OPEN_TIME);
  }
}

// ---------------------------------------------------------------- paths
DungeonMap::Path DungeonMap::GetPathGoal(Ptr<BaseCell> goalCell, bool isStopPrevGoal) {
  const auto start = Manager->PlayerUnit->CurrentCell();
  // A walk under way still needs the route in the model for its save, so a refused search must not
  // touch it.
  if (Manager->PlayerUnit->IsMove || !start) return {};
  _openNodeList.clear();
  for (auto& cell : _hexCellArray) cell->node.Reset();
  start->node.Open(nullptr, goalCell->Point(), 0);
  // The start is expanded without having been in the open list. If it is also the goal, it never
  // turns up as a new neighbour, the list runs dry and the path is empty.
  for (BaseCell* current = start.get(); !OpenAroundNode(*current, *goalCell);) {
    if (_openNodeList.empty()) return {};
    // Of equals, the one that was opened first.
    current = std::ranges::min(_openNodeList, {},
                               [](auto* cell) { return std::pair(cell->node.Score(), cell->node.costC); });
  }

  Path path;
  for (const auto* node = &goalCell->node; node; node = node->parent)
    path.push_back(GetCell(node->x, node->y));
  std::ranges::reverse(path);
  // A path found has at least start and goal, so the start remains even when the goal is next to
  // it.
  if (isStopPrevGoal) path.pop_back();
  auto& route = Manager->Model.UserDungeonCellRootList.RootList;
  route.clear();
  for (auto& cell : path) route.push_back(cell->Point());
  return path;
}
bool DungeonMap::OpenAroundNode(BaseCell& current, const BaseCell& goal) {
  constexpr int HAZARD_PENALTY = 30;
  for (auto& next : GetNextCellList(current)) {
    // A node is opened once and keeps its first parent and cost.
    if (next->node.status != BaseCell::Node::Status::None) continue;
    if (next->CellData.floor != Manager->PlayerUnit->CurrentPlayerFloor()) continue;
    const bool isGoal = next.get() == &goal;
    // The goal itself may be impassable, so that one can walk up to an obstacle.
    if (!isGoal && next->CellData.is_pass < 1) continue;
    next->node.Open(&current.node, goal.Point(), current.node.costC + 1);
    if (isGoal) return true;
    // The penalty goes to the estimate, not to costC, so cells behind the hazard do not inherit
    // it. The hazard is merely picked later and still gets used when there is no other way.
    if (next->CheckGimmickSubCategory(SubCategory::WARP) ||
        next->CheckGimmickSubCategory(SubCategory::TRAP_DAMAGE))
      next->node.costH += HAZARD_PENALTY;
    _openNodeList.push_back(next.get());
  }
  current.node.status = BaseCell::Node::Status::Close;
  std::erase(_openNodeList, &current);
  return false;
}
// An empty path is ignored by MovePath, so false means that no walk began.
bool DungeonMap::MoveGoal(Ptr<BaseCell> goalCell) {
  const Path path = GetPathGoal(goalCell, false);
  Manager->PlayerUnit->MovePath(path, {}, true);
  return !path.empty();
}
