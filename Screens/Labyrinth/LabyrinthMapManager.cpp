/*
 * Builds the floor from the run and keeps it in step with what the player does. Initialize creates
 * the cells first, because the lines, the walker's position and the camera are worked out from
 * that list, and subscribes to the dispatcher afterwards. From then on a tap goes to the
 * dispatcher, whose events come back here as a walk or a refresh. Both paths share _isPlayerMove:
 * while it is set, taps are dropped and refreshes do nothing. When an ordinary walk ends, the map
 * is refreshed before the dispatcher's stored action runs.
 */
#include "Screens/Labyrinth/LabyrinthMapManager.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/LabyrinthCameraController.h"
#include "Screens/Labyrinth/LabyrinthLineFactory.h"
#include "Screens/Labyrinth/LabyrinthObjectEventHandler.h"
#include "Screens/Labyrinth/LabyrinthTilemapManager.h"
#include "Screens/Labyrinth/Object/LabyrinthEffectController.h"
#include "Screens/Labyrinth/Object/LabyrinthEventLocation.h"
#include "Screens/Labyrinth/Object/LabyrinthObjFactory.h"
#include "Screens/Labyrinth/Object/LabyrinthObjectBase.h"
#include "Screens/Labyrinth/Object/LabyrinthPlayerUnit.h"
#include "Screens/Labyrinth/Window/LabyrinthClearWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;
using namespace LabyrinthConst;

FIELDS_IN(LabyrinthMapManager, Component, _cameraController, _tilemapManager, _labyrinthLineFactory,
          _labyrinthObjFactory, _labyrinthObjectEventHandler, _playerUnit, _mapObjectRoot,
          PlayerOffsetPosByOnce, PlayerOffsetPosByPare, StartCellOffsetPosition)

static constexpr auto OBJECT_OF_EVENT =
    MakeMap<EventType, ObjectType>({{EventType::START, ObjectType::WARP_OUT_NORMAL},
                                    {EventType::UNIT_FREE_ACQUISITION, ObjectType::CRYSTAL},
                                    {EventType::HEAL, ObjectType::HEAL},
                                    {EventType::REVIVAL_LABYRINTH, ObjectType::BUTTERFLY},
                                    {EventType::SHOP, ObjectType::SHOP},
                                    {EventType::UNIT_BATTLE_ACQUISITION, ObjectType::CURSED_CRYSTAL},
                                    {EventType::TREASURE_BATTLE_ACQUISITION, ObjectType::CURSED_TREASURE_BOX},
                                    {EventType::WARP_NORMAL, ObjectType::WARP_IN_NORMAL},
                                    {EventType::WARP_SELECT, ObjectType::WARP_IN_HARD}});

// Cells and the walker get the same anchors, so a cell's EventPos plus an offset is a valid
// position for the walker.
static void Put(Component& thing, Vector2 position) {
  auto place = thing.Get<Element>();
  place->SetAnchors(0, .5f, 0, .5f);
  place->position = position;
}

Task<> LabyrinthMapManager::Initialize() {
  _api = LabyrinthAPI::Inst();
  // Takes the battle result and leaves a default one behind, so one win cannot open the cell's
  // window again when the map is next built.
  const auto lastBattle = std::exchange(_api->ResultBattleStatus, {});
  _labyrinthLineFactory->Construct(_labyrinthObjFactory);
  _tilemapManager->Init(_api->CurrentMapId, _api->USER_LABYRINTH_PROGRESS.floor_id);
  co_await _playerUnit->LoadPlayerUnit(UserData::Inst().USER_STATUS->favorite_unit_id, lastBattle.IsWin);
  CreateMap();
  CreateLines();
  Put(*_playerUnit, PlayerPosition());
  Get<Element>()->LayOut();
  _cameraController->UpdateCameraPos(PlayerPosition());
  UpdateMapView();
  StartSubscribe();
  // After a win outside auto battle, with a catalyst still to be taken, this opens what a tap on
  // the current cell would open.
  if (lastBattle.IsWin && lastBattle.Mode != BattleMode::AUTO_BATTLE &&
      _api->StatusOf(_api->USER_LABYRINTH_PROGRESS.event_cell_id) == CellStatus::CATALYST_ACQUIRABLE)
    OpenCurrentWindowEvent(GetCurrentEventLocation());
}

// ---------------------------------------------------------------- building
void LabyrinthMapManager::CreateMap() {
  // Works on a copy, so the sort leaves the master list in its own order.
  std::vector links(_api->MASTER_LABYRINTH_STAGE_LINK_LIST.begin(),
                    _api->MASTER_LABYRINTH_STAGE_LINK_LIST.end());
  // Descending y, then ascending x: (1,0), (1,1), (0,1) becomes (0,1), (1,1), (1,0). The list of
  // locations keeps this order.
  SortBy(
      links, [](auto& link) { return -link.map_position_y; }, [](auto& link) { return link.map_position_x; });
  for (auto& link : links) {
    auto cell = _api->GetCell(link.root_event_cell_id);
    // Skips links whose cell is not in the run, and links whose map differs from the one GetLink
    // gives for that cell id.
    if (!cell || _api->GetLink(link.root_event_cell_id)->map_id != link.map_id) continue;
    auto location = CreateLocation(cell->event_cell_id, _tilemapManager->GetCellCenter(link));
    _labyrinthEventLocations.push_back(location);
    CreateObject(*location, *cell);
  }
}
LabyrinthMapManager::Location LabyrinthMapManager::CreateLocation(int cellId, Vector2 position) {
  auto location = _labyrinthObjFactory->CreateLocation(_mapObjectRoot);
  location->object()->name = Format("Cell{0}", cellId);
  location->EventCellId = cellId;
  location->EventPos = position;
  location->TouchSpace->OnlyOnClick(this, [this, location] { OnTap(location); });
  Put(*location, position);
  return location;
}
// An enemy cell gets a unit, other cells the object from the table. No table entry maps to ARROW,
// so ARROW here means that the type has no object; LabyrinthObject then stays empty and
// UpdateMapView passes over the cell.
void LabyrinthMapManager::CreateObject(LabyrinthEventLocation& location, const UserLabyrinthStage& cell) {
  const auto type = EventType(cell.event_type);
  if (IsEnemy(type))
    CreateEnemyUnit(location, cell);
  else if (const auto thing = OBJECT_OF_EVENT.GetOrDefault(type, ObjectType::ARROW);
           thing != ObjectType::ARROW)
    location.LabyrinthObject =
        _labyrinthObjFactory->Create(thing, location.ObjectRoot)->Get<LabyrinthObjectBase>();
  if (type != EventType::ENEMY_BOSS) return;
  // The chest gets a location of its own with the boss's cell id, so a tap on it opens the boss
  // cell's event. It stays out of _labyrinthEventLocations.
  _bossEnemyTreasureBox =
      CreateLocation(cell.event_cell_id, location.EventPos + _tilemapManager->BossTreasureBoxOffset);
  _bossEnemyTreasureBox->object()->name = "BossTreasureBox";
  _labyrinthObjFactory->Create(ObjectType::BOSS_TREASURE_BOX, _bossEnemyTreasureBox->ObjectRoot);
}
void LabyrinthMapManager::CreateEnemyUnit(LabyrinthEventLocation& location, const UserLabyrinthStage& cell) {
  auto enemy = _labyrinthObjFactory->CreateEnemy(EventType(cell.event_type), location.ObjectRoot);
  location.LabyrinthObject = enemy;
  // The figure is the strongest enemy, but the power shown is that of its whole unit group.
  // Without enemy data both stay as the factory made them.
  if (auto strongest = LabyrinthAPI::GetTopPowerEnemy(_api->GetEnemyDatas(cell))) {
    enemy->UnitId = strongest->unit_id;
    enemy->SetTotalPower(_api->GetTotalPower(strongest->unit_group_id));
  }
}
// Tests each root against the whole list and draws a line where the links say that one cell
// follows the other. Cells in the boss's column or beyond start no line, and the start cell is not
// taken as an end.
void LabyrinthMapManager::CreateLines() {
  for (auto& root : _labyrinthEventLocations) {
    if (ColumnOf(root->EventCellId) >= ColumnOf(BOSS_CELL_ID)) continue;
    for (auto& next : _labyrinthEventLocations)
      if (next->EventCellId != START_CELL_ID &&
          _api->GetLink(root->EventCellId)->IsNextCell(*_api->GetLink(next->EventCellId)))
        _labyrinthLineFactory->CreateLine(*root, *next);
  }
}
void LabyrinthMapManager::StartSubscribe() {
  auto& events = *_labyrinthObjectEventHandler;
  // The target is the run's current cell, read when the event is raised, so the run must already
  // have advanced by then.
  events.OnPlayerMove.Add(this, [this] { return MovePlayer(PlayerPosition(), false); });
  events.OnMoveWarp.Add(this, [this](Vector2 warp) { return MovePlayer(warp, true); });
  events.OnCloseShop.Add(this, [this] { UpdateMapView(); });
  events.OnReceivedFloorReward.Add(this, [this](bool isLast) {
    UpdateMapView();
    ShowClearStaging(isLast);
  });
  events.OnExecuteHeal.Add(this, [this] {
    _playerUnit->EffectController.PlayEffect(LabyrinthEffectController::EffectStatus::HP_HEAL);
    UpdateMapView();
  });
  events.OnGetCatalyst.Add(this, [this] {
    // The refresh has to come before the flag is set. After a boss, TakeCatalyst has just cleared
    // ShowFloorRewardBox, so this refresh hides the chest; the last line lets later refreshes show
    // it.
    UpdateMapView();
    _api->EventHandler.OnReceiveCatalystReward.OnEvent();
    _api->ShowFloorRewardBox = true;
  });
}

// ---------------------------------------------------------------- cells
void LabyrinthMapManager::OnTap(Location location) {
  // A tap is dropped during a walk, a story scene, a battle or a scene change. The next test adds
  // the floor-change animation and a window in control.
  if (!_api || _isPlayerMove || _api->IsPlayADV || _api->IsPlayBattle || _api->IsSceneChange) return;
  if (_api->EventHandler.IsAwaitFloorChangedAnimation || Common::Inst()->WindowManager->IsWindowControl())
    return;
  OpenCurrentWindowEvent(location);
}
void LabyrinthMapManager::OpenCurrentWindowEvent(Location location) {
  _labyrinthObjectEventHandler->OpenCurrentWindowEvent(location);
}
LabyrinthMapManager::Location LabyrinthMapManager::GetCurrentEventLocation() const {
  for (auto& location : _labyrinthEventLocations)
    if (location->EventCellId == _api->USER_LABYRINTH_PROGRESS.event_cell_id) return location;
  // Empty when the run's current cell has no location on this map; PlayerPosition and the
  // dispatcher both check for that.
  return {};
}
std::vector<LabyrinthMapManager::Location> LabyrinthMapManager::GetNextEventLocations() const {
  std::vector<Location> next;
  for (auto& location : _labyrinthEventLocations)
    if (auto cell = _api->GetCell(location->EventCellId); cell && _api->IsNextEventCell(*cell))
      next.push_back(location);
  return next;
}
void LabyrinthMapManager::ResetMoveEvent() { _labyrinthObjectEventHandler->ResetMoveEndAction(); }
void LabyrinthMapManager::ShowBossEnemyTreasureBox() {
  if (_bossEnemyTreasureBox) _bossEnemyTreasureBox->object()->SetActive(true);
}
Event<float>& LabyrinthMapManager::OnChangedCameraRatio() { return _cameraController->OnChangedCameraRatio; }

// ---------------------------------------------------------------- walking
Vector2 LabyrinthMapManager::PlayerPosition() const {
  auto location = GetCurrentEventLocation();
  if (!location) return {};
  const auto type = EventType(_api->GetCell()->event_type);
  // The start cell adds its offset to the ordinary one. With a cell at (100,50),
  // PlayerOffsetPosByOnce (0,10) and StartCellOffsetPosition (-20,0), the walker stands at (80,60)
  // on the start cell and at (100,60) on another cell without an enemy.
  if (type == EventType::START) return location->EventPos + PlayerOffsetPosByOnce + StartCellOffsetPosition;
  return location->EventPos + (IsEnemy(type) ? PlayerOffsetPosByPare : PlayerOffsetPosByOnce);
}
Task<> LabyrinthMapManager::MovePlayer(Vector2 target, bool isWarp) {
  _isPlayerMove = true;
  _api->EventHandler.OnUnitMove.OnEvent(true);
  // The camera follows the walker through this callback. On a warp it stays where it is.
  co_await _playerUnit->MoveToSetPosition(WALK_ANIMATION_TIME, target, [this, isWarp] {
    if (!isWarp) _cameraController->UpdateCameraPos(_playerUnit->Get<Element>()->position);
  });
  // Must be cleared before UpdateMapView, which returns at once while the flag is set.
  _isPlayerMove = false;
  // The run may have gone while the walk was awaited. Everything below needs it, so the walk ends
  // here without its stored action.
  if (!_api) co_return;
  if (!isWarp) UpdateMapView();  // after a warp the records are those of the next floor
  _labyrinthObjectEventHandler->OnInvokeMoveEndAction();
  _api->EventHandler.OnUnitMove.OnEvent(false);
}

// ---------------------------------------------------------------- looks
void LabyrinthMapManager::UpdateMapView() {
  // MovePlayer calls this again when an ordinary walk is over, so a refresh asked for during the
  // walk is made up for then.
  if (_isPlayerMove || !_api->GetCell()) return;
  _labyrinthLineFactory->UpdateLineObject(*_api);
  for (auto& location : _labyrinthEventLocations) {
    auto cell = _api->GetCell(location->EventCellId);
    if (!cell || !location->LabyrinthObject) continue;
    TryShowEnableEventView(*location, *cell);
    TryGrayOutEventView(*location->LabyrinthObject, *cell);
  }
  // The chest needs the boss cell at exactly CATALYST_ACQUIRED as well as the flag. This overrides
  // what ShowBossEnemyTreasureBox did before.
  if (_bossEnemyTreasureBox)
    _bossEnemyTreasureBox->object()->SetActive(
        _api->StatusOf(BOSS_CELL_ID) == CellStatus::CATALYST_ACQUIRED && _api->ShowFloorRewardBox);
}
void LabyrinthMapManager::TryShowEnableEventView(LabyrinthEventLocation& location,
                                                 const UserLabyrinthStage& cell) {
  location.SetArrowActive(_api->IsCurrentEventCell(cell) && cell.open < CellStatus::CATALYST_ACQUIRED);
  if (auto enemy = location.LabyrinthObject.As<LabyrinthPlayerUnit>()) TryShowEnemyView(*enemy, cell);
  // Goes by the order of cell ids, not by the route taken: with the player on cell 12, cell 9
  // gives true and cell 12 gives false.
  location.LabyrinthObject->ShowObjectByAlreadyPosition(cell.event_cell_id <
                                                        _api->USER_LABYRINTH_PROGRESS.event_cell_id);
  // Switches the whole location, not just its object, so a warp that is not yet enabled does not
  // appear on the map.
  if (IsWarp(EventType(cell.event_type))) location.object()->SetActive(_api->IsEventEnabled(cell));
}
void LabyrinthMapManager::TryShowEnemyView(LabyrinthPlayerUnit& enemy, const UserLabyrinthStage& cell) {
  const bool isCurrent = _api->IsCurrentEventCell(cell), isNext = _api->IsNextEventCell(cell);
  // On the current cell the reward box and the unit take turns: while a catalyst waits, the box
  // gets true and ShowEnemyUnit gets false.
  const bool hasCatalysts = isCurrent && cell.open == CellStatus::CATALYST_ACQUIRABLE;
  enemy.ShowObjectByNowAndNextPosition(isCurrent || isNext);
  enemy.ShowCatalystRewardBox(hasCatalysts);
  // A next cell passes true once the current cell is done. A next boss cell, and cells neither
  // current nor next, get no call and keep their unit as it is. Forget lets the refresh go on
  // without waiting.
  if (isCurrent)
    enemy.ShowEnemyUnit(!hasCatalysts, cell.open >= CellStatus::CATALYST_ACQUIRED).Forget();
  else if (isNext && cell.event_cell_id != BOSS_CELL_ID)
    enemy.ShowEnemyUnit(_api->GetCell()->open >= CellStatus::CATALYST_ACQUIRED).Forget();
}
void LabyrinthMapManager::TryGrayOutEventView(LabyrinthObjectBase& thing, const UserLabyrinthStage& cell) {
  auto current = _api->GetCell();
  const bool isCurrentDone = current->open >= CellStatus::CATALYST_ACQUIRED;
  // A next cell is gray until the current one is done. Other cells are gray while unfinished,
  // except the current one.
  const bool isGray = _api->IsNextEventCell(cell)
                          ? !isCurrentDone
                          : !_api->IsCurrentEventCell(cell) && cell.open < CellStatus::CATALYST_ACQUIRED;
  // isCurrentDone counts as 0 or 1. With the player in column 3 and the cell not done, gray cells
  // up to column 3 are passed by, while those in column 4 are just gray. Once it is done the limit
  // is 4: next cells there are no longer gray, and the other unfinished ones become unreachable.
  const bool isPassedBy =
      isGray && ColumnOf(cell.event_cell_id) <= ColumnOf(current->event_cell_id) + isCurrentDone;
  thing.SetGrayOutFlag(isGray);
  if (isPassedBy) thing.SetGrayOutFlag(false);  // without its figure and its mark, but not veiled as well
  thing.ShowUnreachable(isPassedBy);
}
// Acts on the last floor alone. Auto progress is stopped before the window opens, and the scene is
// reloaded once the window's task is over.
void LabyrinthMapManager::ShowClearStaging(bool isClear) {
  if (!isClear) return;
  _api->StopAutoProgress();
  ShowWindow<LabyrinthClearWindow>().Then(this, [] { return LabyrinthAPI::ReloadScene(); });
}
