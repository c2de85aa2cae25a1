#include "Screens/Assistant/AssistantRun.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Assistant/AssistantDesk.h"
#include "Screens/Assistant/GuildHuntChore.h"
#include "Screens/Assistant/LabyrinthChore.h"
#include "Screens/Assistant/QuickChores.h"
#include "Screens/Assistant/SugorokuChore.h"
#include "Screens/Global/GlobalMenu.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;

static Task<> StartChore(AssistID id, AssistantRun::Ref run) {
  switch (id) {
    case AssistID::SendGoodToTotalPowerRanker:
      return QuickChores::SendGoodToTotalPowerRanker(run);
    case AssistID::SendAndReceiveFriendPoint:
      return QuickChores::SendAndRecieveFriendPoint(run);
    case AssistID::ReceivePvpHighReward:
      return QuickChores::RecievePvpHighReward(run);
    case AssistID::SendGoodToHotel:
      return QuickChores::SendGoodToHotel(run);
    case AssistID::PlayGuildHuntQuickBattle:
      return GuildHuntChore::ExecuteGuildHuntQuick(run);
    case AssistID::PlayAutoLabyrinth:
      return LabyrinthChore::ExecuteLabyrinthBulk(run);
    case AssistID::PlayAutoSugoroku:
      return SugorokuChore::ExecuteSugoroku(run);
  }
  return Done();  // one that this version does not know
}
// One that fails is left out; the others, and the report, go on.
static Task<> DoChore(AssistID id, AssistantRun::Ref run) {
  try {
    co_await StartChore(id, run);
  } catch (const Cancelled&) {
    throw;
  } catch (const std::exception& error) {
    Log::Write(LogType::ERROR, Format("the assistant's chore {0}: {1}", int(id), error.what()));
  }
}
static Task<> LeaveForTitle() {
  co_await Common::Inst()->WindowManager->CloseAllWindow();
  ErrorWindow::OpenErrorWindow("エラー", "日付が変わりました\nタイトルに戻ります", ErrorWindow::TITLE,
                               [](ErrorWindow::Result) { Common::Inst()->ReturnTitle(); });
}
static Task<APIResult> ThenUpdateMenu(Task<APIResult> request) {
  const APIResult reply = co_await request;
  if (auto menu = Common::Inst()->GlobalMenu()) menu->UpdateView();
  co_return reply;
}

Task<bool> AssistantRun::Execute(Ref run, int assistType) {
  bool isDone = false;
  try {
    isDone = co_await RunChores(run, assistType);
  } catch (const Cancelled&) {  // interrupted, or the player has dropped a request
  }
  if (Common::Inst()->UserInitialized) co_await SendLog(run, assistType);
  co_return isDone;
}
Task<bool> AssistantRun::RunChores(Ref run, int assistType) {
  if (assistType != AssistantConst::ASSIST_TYPE_QUICK && run->_desk->UserAssistant.IsChanged) {
    if (!run->CheckDate()) co_return false;
    co_await SendSwitches(run);
  }
  for (auto& chore : run->_desk->ChoresToRun(assistType)) {
    run->_interruption.token().Check();
    if (!run->CheckDate()) co_return false;
    run->_choreName = chore.contents_name;
    co_await DoChore(AssistID(chore.assist_id), run);
  }
  co_return true;
}
bool AssistantRun::CheckDate() const {
  if (_desk->InitTime.Date() == ServerTimeKeeper::Inst().Today()) return true;
  LeaveForTitle().Forget();
  return false;
}
Task<> AssistantRun::SendSwitches(Ref run) {
  auto& settings = run->_desk->UserAssistant;
  Value::Map parameters;
  for (int i = 0; i < UserAssistant::SWITCH_COUNT; ++i)
    parameters[Format("execute{0}", i)] = int(settings.IsOn(i));
  co_await run->Ask("Assistant", "setExecuteOn", std::move(parameters));
  settings.IsChanged = false;
}
Task<> AssistantRun::SendLog(Ref run, int assistType) {
  if (run->_report.lines.empty()) co_return;
  const std::string json = run->_report.GetSerialized();
  co_await Server::Change("Assistant", "setLog", {{"type", assistType}, {"json", json}}, {.quiet = true});
  run->_desk->UserAssistant.LogJson(assistType) = json;
}

void AssistantRun::AddMessageAndLog(Line line) {
  _report.lines.push_back(line);
  OnLine(line);
}
// The player can interrupt a run at any time, so that no request bars him.
Task<APIResult> AssistantRun::Ask(std::string controller, std::string operation, Value::Map parameters,
                                  NetManager::ErrorPredicate onError) const {
  _interruption.token().Check();
  return Server::Ask(std::move(controller), std::move(operation), std::move(parameters), {},
                     {.quiet = true, .onError = std::move(onError)});
}
Task<APIResult> AssistantRun::Do(std::string controller, std::string operation, Value::Map parameters,
                                 NetManager::ErrorPredicate onError) const {
  _interruption.token().Check();
  return ThenUpdateMenu(Server::Change(std::move(controller), std::move(operation), std::move(parameters),
                                       {.quiet = true, .onError = std::move(onError)}));
}
