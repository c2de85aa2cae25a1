/*
 * Moves the player's idol along paths of cells. MovePath locks her with IsMove and starts Walk,
 * which cuts the path at the first thing that stops her and animates it step by step. At the end
 * either the object there takes over, or StopMove records the place, opens the view and saves. The
 * lock is released when the save ends, not when the walk does.
 */
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Event/DungeonEvent.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonUnitModelController.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

COMPONENT(DungeonPlayerUnit)
FIELDS_IN(DungeonPlayerUnit, Component, ModelController, _movePlayerSec, _healEffectObject,
          _reviveEffectObject)

using IfType = DungeonEvent::IfType;

Task<> DungeonPlayerUnit::Init(Ptr<DungeonMapManager> manager, UserDungeonPoint startPos, int unitId) {
  Manager = manager;
  const auto cell = Manager->Map->GetCell(startPos.x, startPos.y);
  if (!cell)
    throw std::out_of_range(Format("the map has no cell ({0}, {1}) to start on", startPos.x, startPos.y));
  StandOn(cell);
  _currentPlayerFloor = cell->CellData.floor;
  co_await ModelController->Init(unitId);
  // Has to follow the model's Init, which ends by turning the flip off.
  ModelController->SetFlip(true);
}
Vector2 DungeonPlayerUnit::CalcPosition(const BaseCell& cell) {
  // On an iron ball she stands higher, by the second floor's offset and a little more.
  if (!cell.CheckRefGimmickSubCategory(DungeonConst::DungeonObjSubCategory::IRON_BALL))
    return cell.Position();
  return cell.Position() + BaseCell::CalcSecondFloorDiff() +
         Vector2{0, DungeonConst::IRON_BALL_UP_DIR_ADD_DIFF};
}
void DungeonPlayerUnit::SetPosition(Vector2 position) {
  _position = position;
  Get<Element>()->position = position * BaseCell::PIXELS_PER_UNIT;
}
void DungeonPlayerUnit::StandOn(Ptr<BaseCell> cell) {
  _currentCell = cell;
  _position = CalcPosition(*cell);
  Manager->Map->Place(object(), _position, cell->Y(), DungeonMap::Depth::PLAYER);
}
void DungeonPlayerUnit::RotateToTargetCell(const BaseCell& cell) {
  ModelController->Face(cell.node.GetDirectionIndex(_currentCell->node));
}

// ---------------------------------------------------------------- walking
static bool StopsWalks(const BaseCell& cell) { return cell.DungeonObj && cell.DungeonObj->IsStop(); }

void DungeonPlayerUnit::MovePath(std::vector<Ptr<BaseCell>> path, Action<> onCompleted, bool isSave) {
  // A refused call drops `onCompleted` without calling it.
  if (path.empty() || IsMove) return;
  IsMove = true;
  Walk(std::move(path), std::move(onCompleted), isSave).Forget();
}
// Gives the trigger that fires where the path now ends, if one does.
std::shared_ptr<DungeonEvent> DungeonPlayerUnit::CutAtFirstStop(std::vector<Ptr<BaseCell>>& path) const {
  // Starts at 1, because she does not enter the cell she stands on. With a trigger on index 2, a
  // path of 5 cells shrinks to 3. An object that stops walks goes before any event of its cell and
  // yields no trigger.
  for (size_t i = 1; i < path.size(); ++i) {
    std::shared_ptr<DungeonEvent> trigger;
    if (!StopsWalks(*path[i])) {
      trigger = path[i]->GetEvent(IfType::ENTER_CELL);
      if (!trigger) trigger = path[i]->GetSubEvent(IfType::NO_PARTICULAR_ORDER_ENTER_CELL);
      if (!trigger) continue;
    }
    path.resize(i + 1);
    return trigger;
  }
  // Nothing stopped her on the way, so only the last cell is asked, which may be the start itself.
  return path.back()->GetEvent(IfType::STOP_CELL);
}
Task<> DungeonPlayerUnit::Walk(std::vector<Ptr<BaseCell>> path, Action<> onCompleted, bool isSave) {
  // Taken before the cut, so a walk that is cut short has no slowed last step: of 5 cells cut to
  // 3, the last step is 2 and not 4.
  const size_t lastStep = path.size() - 1;
  const auto trigger = CutAtFirstStop(path);
  co_await Manager->CameraController->CatchUpAndFollow();
  ModelController->PlayMotion(DungeonUnitModelController::ANIM_DUSH);
  for (size_t i = 1; i < path.size(); ++i)
    co_await Step(*path[i - 1], *path[i], i == 1, i == lastStep).With(token());

  const auto end = path.back();
  // The object carries on from here, with IsMove still set. A path of one cell does not set off
  // the object she already stands on.
  if (path.size() > 1 && StopsWalks(*end)) co_return end->DungeonObj->OnReached();
  if (trigger) trigger->ExecuteEvent(*Manager);
  // A trigger forces a save, even if the caller asked for none.
  StopMove(end, isSave || trigger);
  if (!trigger) onCompleted();
}
Tween DungeonPlayerUnit::Step(const BaseCell& from, const BaseCell& to, bool isFirst, bool isLast) {
  constexpr float SLOWING_DOWN = 1.5f;
  ModelController->Face(to.node.GetDirectionIndex(from.node));
  // Between two rows she belongs to the front one during the whole step, or its cells would cover
  // her.
  Manager->Map->Place(object(), _position, std::max(from.Y(), to.Y()), DungeonMap::Depth::PLAYER);
  // With the default of 0.25 seconds the last step takes 0.375. A walk of a single step keeps the
  // plain time and eases in and out.
  const float duration = isLast && !isFirst ? SLOWING_DOWN * _movePlayerSec : _movePlayerSec;
  Ease ease = isFirst ? Ease::IN_QUAD : Ease::LINEAR;
  if (isLast) ease = isFirst ? Ease::IN_OUT_QUAD : Ease::OUT_QUAD;
  return Animate(this, _position, CalcPosition(to), duration, [this](Vector2 now) { SetPosition(now); })
      .SetEase(ease);
}
void DungeonPlayerUnit::StopMove(Ptr<BaseCell> cell, bool isSave) {
  StandOn(cell);
  Manager->Model.UserDungeon.player_x = cell->X();
  Manager->Model.UserDungeon.player_y = cell->Y();
  ModelController->PlayDefaultMotion();
  Manager->CameraController->SetFollowPlayer(false);
  Manager->Map->ReleaseCell(cell->X(), cell->Y());
  if (isSave) SaveUserData();
}

// ---------------------------------------------------------------- saving
void DungeonPlayerUnit::SaveUserData() {
  if (object()->activeInTree()) SaveUserDataCoroutine().Forget();
}
Task<> DungeonPlayerUnit::SaveUserDataCoroutine() {
  auto& model = Manager->Model;
  // The route was noted when the path was found, so her real stop goes behind it, even after a
  // cut.
  model.UserDungeonCellRootList.RootList.push_back(_currentCell->Point());
  // Path searches keep to this floor, so it changes with the stop and not during the walk.
  _currentPlayerFloor = _currentCell->CellData.floor;
  Value::Map post{{"dungeon_id", model.DungeonID},
                  {"adv_step", model.UserDungeon.adv_step},
                  {"cell_release_list", model.UserDungeonCellReleaseList.GetJsonData()},
                  {"cell_state_list", model.UserDungeonCellStateList.GetJsonData()},
                  {"cell_root_list", model.UserDungeonCellRootList.GetJsonData()}};
  // The route is in the post by now. Clearing it keeps it out of the next save.
  model.UserDungeonCellRootList.RootList.clear();
  _isConnected = true;
  // A save that is given up frees her, too: the next one sends the whole lists.
  Finally free([this] { _isConnected = IsMove = false; });
  co_await Server::Change("Dungeon", "movePlayer", std::move(post)).With(token());
}

Task<> DungeonPlayerUnit::PlayEffect(PlayEffectState state, float hideTime) {
  // Input stays held until this task ends.
  const auto hold = Manager->HoldInput();
  const auto effect = state == PlayEffectState::HEAL ? _healEffectObject : _reviveEffectObject;
  effect->SetActive(true);
  SoundManager::Inst()->PlayCommonSE("se_live_heal");
  co_await Seconds(hideTime, token());
  effect->SetActive(false);
}
