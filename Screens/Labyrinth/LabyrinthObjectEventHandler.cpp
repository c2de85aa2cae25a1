/*
 * Turns a tap on a cell into the window or request that fits its event and state.
 * OpenCurrentWindowEvent is the way in: it stores an action for the end of the walk, then chooses
 * by event type. Windows get actions that raise this object's events, and the map answers
 * OnPlayerMove and OnMoveWarp with a walk. When the walk ends, the map runs the stored action,
 * which unless replaced opens the same cell again, now judged by its new state. _isRequesting
 * closes the way in while a boss reward or a normal warp is being requested.
 */
#include "Screens/Labyrinth/LabyrinthObjectEventHandler.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/Object/LabyrinthEventLocation.h"
#include "Screens/Labyrinth/Shop/LabyrinthShopWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthCatalystSelectWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthCommonDialogWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthCursedCrystalWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthCursedTreasureWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthEnemyInfoWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthUnitFreeAcquisitionWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthUnitHealWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthUnitReviveWindow.h"
#include "Screens/Labyrinth/Window/LabyrinthWarpSelectWindow.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;
using namespace LabyrinthConst;

void LabyrinthObjectEventHandler::OpenCurrentWindowEvent(Ptr<LabyrinthEventLocation> location) {
  using enum EventType;
  if (!location || _isRequesting) return;
  auto api = LabyrinthAPI::Inst();
  auto stage = api->GetCell(location->EventCellId);
  // Comes before the checks, so a tap on a cell that is not enabled also drops the action left by
  // an earlier one.
  ResetMoveEndAction();
  if (!stage || !api->IsEventEnabled(*stage)) return;
  // Stored before the switch because some cases replace it (a free unit, a warp) or clear it (a
  // finished shop, a type without an event).
  _moveEndAction = {this, [this, location] { OpenCurrentWindowEvent(location); }};
  const bool isUnexecuted = stage->open <= CellStatus::UNEXECUTED;
  switch (EventType(stage->event_type)) {
    case ENEMY_NORMAL:
    case ENEMY_ELITE:
    case ENEMY_BOSS:
      return ExecuteEnemyInfoWindowEvent(*stage);
    case UNIT_BATTLE_ACQUISITION:
      if (isUnexecuted) OpenBattleWindow<LabyrinthCursedCrystalWindow>(*stage);
      return;
    case TREASURE_BATTLE_ACQUISITION:
      if (isUnexecuted) OpenBattleWindow<LabyrinthCursedTreasureWindow>(*stage);
      return;
    case UNIT_FREE_ACQUISITION:
      return ExecuteUnitFreeAcquisitionWindowEvent(*stage);
    case HEAL:
      return OpenRecoveryWindow<LabyrinthUnitHealWindow>(*stage);
    case REVIVAL_LABYRINTH:
      return OpenRecoveryWindow<LabyrinthUnitReviveWindow>(*stage);
    case SHOP:
      return ExecuteShopWindowEvent(*stage);
    case WARP_NORMAL:
      return ExecuteWarpNormalWindowEvent(location->EventPos).Forget();
    case WARP_SELECT:
      return ExecuteWarpSelectWindowEvent(location->EventPos);
    default:
      return ResetMoveEndAction();
  }
}

// ---------------------------------------------------------------- battles
void LabyrinthObjectEventHandler::ExecuteEnemyInfoWindowEvent(const UserLabyrinthStage& stage) {
  if (stage.open <= CellStatus::UNEXECUTED)
    OpenBattleWindow<LabyrinthEnemyInfoWindow>(stage);
  else if (stage.open == CellStatus::CATALYST_ACQUIRABLE)
    OpenCatalystChoice(stage);
  else if (stage.open == CellStatus::CATALYST_ACQUIRED && stage.event_type == int(EventType::ENEMY_BOSS))
    TakeBossReward(stage.floor_id == MAX_FLOOR_ID).Forget();
}
template <class Window>
void LabyrinthObjectEventHandler::OpenBattleWindow(const UserLabyrinthStage& stage) {
  // Lets the window drop the stored reopening, so that the cell's window does not come up again
  // after the start.
  const Action<> onStart(this, &LabyrinthObjectEventHandler::ResetMoveEndAction);
  ShowWindow<Window>(stage, Raise(OnPlayerMove), onStart);
}
void LabyrinthObjectEventHandler::OpenCatalystChoice(const UserLabyrinthStage& stage) {
  auto lottery = LabyrinthAPI::On(stage, LabyrinthAPI::Inst()->USER_LABYRINTH_CATALYST_LOTTERY_RESULT_LIST);
  // Without a drawn lottery for this cell there is nothing to choose from, and no window opens.
  if (!lottery) return;
  const bool isBoss = stage.event_type == int(EventType::ENEMY_BOSS);
  ShowWindow<LabyrinthCatalystSelectWindow>(
      {{lottery->catalyst_id_1, lottery->catalyst_id_2, lottery->catalyst_id_3},
       Action<int>(this, [this, isBoss](int catalystId) { return TakeCatalyst(catalystId, isBoss); })});
}
Task<> LabyrinthObjectEventHandler::TakeCatalyst(int catalystId, bool isBoss) {
  auto api = LabyrinthAPI::Inst();
  co_await api->AcquireCatalyst(catalystId).With(token());
  // Both flags must be set before the events. The map refreshes on OnGetCatalyst and reads
  // ShowFloorRewardBox, and IsAwaitFloorChangedAnimation makes it ignore taps.
  if (isBoss) {
    api->ShowFloorRewardBox = false;
    api->EventHandler.IsAwaitFloorChangedAnimation = true;
    OnReceivedFloorCatalyst();
  }
  OnGetCatalyst();
}
Task<> LabyrinthObjectEventHandler::TakeBossReward(bool isLastFloor) {
  _isRequesting = true;
  // Clears the flag however the coroutine ends. If it stayed set after a failed request, no cell
  // could be opened any more.
  Finally answered([this] { _isRequesting = false; });
  co_await LabyrinthAPI::Inst()->AcquireBossRewardAsync(
      {this, [this, isLastFloor] { OnReceivedFloorReward(isLastFloor); }});
}

// ---------------------------------------------------------------- cells without a battle
void LabyrinthObjectEventHandler::ExecuteUnitFreeAcquisitionWindowEvent(const UserLabyrinthStage& stage) {
  // Replaces the reopening: once the walk is over, the player sees the new-member message instead
  // of this cell again.
  _moveEndAction = {
      this, [] { return ShowWindow<LabyrinthCommonDialogWindow>(LabyrinthConst::Text::ADD_MEMBER, true); }};
  ShowWindow<LabyrinthUnitFreeAcquisitionWindow>(stage, Raise(OnPlayerMove), {});
}
template <class Window>
void LabyrinthObjectEventHandler::OpenRecoveryWindow(const UserLabyrinthStage& stage) {
  // Healing and revival raise the same event, so both bring the healing effect and a refresh of
  // the map.
  ShowWindow<Window>(stage, Raise(OnPlayerMove), Raise(OnExecuteHeal));
}
void LabyrinthObjectEventHandler::ExecuteShopWindowEvent(const UserLabyrinthStage& stage) {
  // A shop past this state does not open, and the stored action is cleared with it.
  if (stage.open > CellStatus::CATALYST_ACQUIRABLE) return ResetMoveEndAction();
  ShowWindow<LabyrinthShopWindow>(stage, Raise(OnPlayerMove), Raise(OnCloseShop));
}

// ---------------------------------------------------------------- warps
Task<> LabyrinthObjectEventHandler::ExecuteWarpNormalWindowEvent(Vector2 warp) {
  _isRequesting = true;
  Finally answered([this] { _isRequesting = false; });
  // The run moves to the next floor before the walk starts, so the walk must not refresh this map
  // from it.
  co_await LabyrinthAPI::Inst()->ProceedToNextFloorAsync(DifficultyMode::NORMAL).With(token());
  WalkIntoWarp(warp);
}
void LabyrinthObjectEventHandler::ExecuteWarpSelectWindowEvent(Vector2 warp) {
  ShowWindow<LabyrinthWarpSelectWindow>({this, [this, warp] { WalkIntoWarp(warp); }});
}
void LabyrinthObjectEventHandler::WalkIntoWarp(Vector2 warp) {
  // Must be stored before OnMoveWarp, since the end of that walk runs whatever is stored then.
  // Here it loads the scene anew instead of reopening the warp.
  _moveEndAction = {this, [] { return LabyrinthAPI::ReloadScene(); }};
  OnMoveWarp(warp);
}
