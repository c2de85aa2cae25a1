#include "Screens/Dungeon/Event/DungeonMapStories.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Adv/AdvManager.h"
#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Event/DungeonScript.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"
#include "Screens/Dungeon/Object/DungeonUnitObj.h"
#include "Screens/Dungeon/Object/Hazard/DungeonTrapDamageObj.h"
#include "Screens/Dungeon/Object/Passage/DungeonBridgeObj.h"
#include "Screens/Dungeon/Object/Switch/DungeonGateObj.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

static constexpr float STORY_FLIGHT_TIME = 1, OPENING_TIME = 0.5f;

// ---------------------------------------------------------------- playing
Task<> DungeonMapStories::PlayScript(std::string script) {
  if (script.empty()) co_return;
  _isPlayingAdv = true;
  Finally end([this] { _isPlayingAdv = false; });
  Completion<> ended(this);
  Common::Inst()->AdvManager->PlayAdvOverlay(DungeonScript::WithoutMapCommands(script), true,
                                             [ended] { ended.Set(); });
  co_await ended;
}
Task<> DungeonMapStories::PlayAdv(int orderID) {
  if (_isPlayingAdv) co_return;
  const auto hold = Manager->HoldInput();
  Manager->Model.AddAdvLog(UserDungeonAdvLog::CATEGORY_MAIN, orderID);
  co_await PlayScript(Manager->Model.GetScript(UserDungeonAdvLog::CATEGORY_MAIN, orderID));
}
Task<> DungeonMapStories::PlayAdvSub(int innderID) {
  if (_isPlayingAdv) co_return;
  const auto hold = Manager->HoldInput();
  co_await PlayScript(Manager->Model.GetScript(UserDungeonAdvLog::CATEGORY_SUB, innderID));
  if (auto change = std::exchange(_advSubeventAction, {})) co_await change();
  if (!Manager->Model.HasAdvLog(UserDungeonAdvLog::CATEGORY_SUB, innderID)) co_await Report(innderID);
}
Task<> DungeonMapStories::Report(int innderID) {
  auto& model = Manager->Model;
  Value::Map post{{"inner_id", innderID}};
  if (_isUpdateCellStateByAdvSub) post["cell_state_list"] = model.UserDungeonCellStateList.GetJsonData();
  if (_isUpdateCellReleaseByAdvSub)
    post["cell_release_list"] = model.UserDungeonCellReleaseList.GetJsonData();
  // The map has changed, whatever comes of the request: the same story must not hand out a second orb.
  model.AddAdvLog(UserDungeonAdvLog::CATEGORY_SUB, innderID);
  return Manager->Request("updateAdbSubLog", std::move(post));
}
Task<> DungeonMapStories::AdvSubLog(int id) {
  return Manager->Request("updateAdbSubLog", {{"inner_id", id}});
}

// ---------------------------------------------------------------- commands
int DungeonMapStories::AdvSubEventCheck(int innerID, Ptr<DungeonUnitObj> objUnit) {
  _advSubeventAction = {};
  _isUpdateCellStateByAdvSub = _isUpdateCellReleaseByAdvSub = false;
  _nextID = 0;
  if (_isPlayingAdv) return 0;
  const bool isLogged = Manager->Model.HasAdvLog(UserDungeonAdvLog::CATEGORY_SUB, innerID);
  int answer = 0;
  for (auto& command :
       DungeonScript::GetCommands(Manager->Model.GetScript(UserDungeonAdvLog::CATEGORY_SUB, innerID)))
    answer = AdvSubEventType(command, isLogged, objUnit);
  return answer;
}
int DungeonMapStories::AdvSubEventType(const Command& command, bool isLogged, Ptr<DungeonUnitObj> objUnit) {
  const auto gate = Manager->Map->ObjGate;
  const bool isGateBroken = gate && gate->IsBrokenGate();
  const int number = command.Number();
  auto once = [&](std::function<Task<>()> change) {
    if (!isLogged) PrepareStateChange(std::move(change));
    return _nextID = 0;
  };
  if (command.Has("Coin"))
    return isLogged && isGateBroken ? _nextID = number : once([this] { return GetCointEvent(); });
  if (command.Has("Next")) return !isLogged ? 0 : _nextID ? _nextID : number;
  if (command.Has("ScenarioGate")) return 0;
  if (command.Has("Gate") && isGateBroken) return _nextID = number;
  if (command.Has("Trap")) return once([this, number] { return TrapEvent(number); });
  if (command.Has("Bridge")) return once([this, number] { return BridgeEvent(number); });
  if (command.Has("Destroy")) {  // changes nothing, but takes the place of an earlier change
    if (!isLogged) _advSubeventAction = {};
    return _nextID = 0;
  }
  if (command.Has("Light")) return objUnit ? once([objUnit] { return objUnit->EventLight(); }) : 0;
  if (command.Has("DayOpenCell")) return CheckDayOpenCell(command);
  if (command.Has("OpenCell"))
    return once([this, command] { return OpenHiddenAisle(command.Argument(0), command.Argument(1)); });
  return 0;
}
int DungeonMapStories::CheckDayOpenCell(const Command& command) {
  enum { X, Y, DAY, STORY_TOO_EARLY, STORY_ALREADY_OPEN };
  _nextID = 0;
  const auto cell = Manager->Map->GetCell(command.Argument(X), command.Argument(Y));
  const int day = command.Argument(DAY);
  if (!cell) return 0;
  if (cell->IsReleaseDayOpen) return command.Argument(STORY_ALREADY_OPEN);
  if (!IsPossibleOpenCell(day)) return command.Argument(STORY_TOO_EARLY);
  PrepareStateChange([this, cell, day] { return OpenCellDay(cell, day); });
  _isUpdateCellReleaseByAdvSub = cell->IsReleaseDayOpen = true;
  return 0;
}
void DungeonMapStories::PrepareStateChange(std::function<Task<>()> change) {
  _advSubeventAction = std::move(change);
  _isUpdateCellStateByAdvSub = true;
}
bool DungeonMapStories::IsPossibleOpenCell(int day) const {
  return Manager->Model.MstDungeon.StartOfDay(day) <= ServerTimeKeeper::Inst().Now();
}

// ---------------------------------------------------------------- changes of the map
Task<> DungeonMapStories::GetCointEvent() {
  if (auto gate = Manager->Map->ObjGate) gate->TakeOrb().Forget();
  co_await NextFrame(token());
}
Task<> DungeonMapStories::TrapEvent(int detail) {
  for (auto& trap : Manager->Map->ObjTrapList)
    if (trap->IsLead() && trap->DetailID() == detail) {
      co_await trap->TrapBreakCamera();
      break;
    }
  for (auto& trap : Manager->Map->ObjTrapList)
    if (trap->IsFollower() && trap->DetailID() == detail) co_await trap->TrapBreak();
}
Task<> DungeonMapStories::BridgeEvent(int detail) {
  Ptr<DungeonBridgeObj> lead;
  for (auto& bridge : Manager->Map->ObjBridgeList) {
    if (bridge->DetailID() != detail) continue;
    if (bridge->IsFollower()) bridge->BridgeOn().Forget();
    if (bridge->IsLead() && !lead) lead = bridge;
  }
  if (lead) co_await lead->BridgeOnCamera();
}
Task<> DungeonMapStories::OpenHiddenAisle(int x, int y) {
  const auto cell = Manager->Map->GetCell(x, y);
  if (!cell || cell->IsEmpty) co_return;
  cell->Free();
  cell->UserDungeonCell->state = BaseCell::STATE_USED;
  co_await Manager->CameraController->MoveToTarget(cell->Position(), STORY_FLIGHT_TIME);
  cell->ReleaseCell(0);
  if (cell->DungeonObj) co_await cell->DungeonObj->ScaleDown();
  TellAndReturnToPlayer(DungeonConst::Message::OPEN_HIDDEN_AISLE).Forget();
}
Task<> DungeonMapStories::OpenCellDay(Ptr<BaseCell> cell, int day) {
  cell->CellData.is_release = 1;
  co_await Manager->CameraController->MoveToTarget(cell->Position(), STORY_FLIGHT_TIME);
  Manager->Map->DayOpenCell(day);
  co_await Seconds(OPENING_TIME, token());
  TellAndReturnToPlayer(DungeonConst::Message::OPEN_CELL_DAY).Forget();
}
Task<> DungeonMapStories::TellAndReturnToPlayer(std::string message) {
  return Manager->CameraToPlayer(std::move(message), STORY_FLIGHT_TIME);
}
