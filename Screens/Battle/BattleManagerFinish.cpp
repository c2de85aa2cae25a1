// How a battle ends: what the server is told, and which result the player sees.
#include "Engine/Core/World.h"
#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleManager.h"
#include "Screens/Battle/BattleResultOrder.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Screens/Global/GlobalMenu.h"
#include "Screens/Home/Notice/PlayerLevelUpWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/ErrorWindow.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/SceneChanger.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;

BattleStatsParam BattleManager::GetBattleStats() {
  auto& request = *StartParams->Request;
  const bool isArea = request.StageMode() == BattleConst::StageMode::AREA;
  BattleStatsParam p;
  p.StageMode = int(request.StageMode());
  p.StageAreaId = request.StageAreaId;
  p.StageId = request.StageId;
  p.BattleIndex = request.BattleIndex;
  auto& user = *UserData::Inst().USER_STATUS;
  p.LeftName = user.name;
  p.LeftFavoriteUnitID = user.favorite_unit_id;
  p.LeftMVPType = _battle->Random.Range(1, BattleStatsParam::MVPTypeMax);
  for (auto* unit : _battle->PlayerBattleUnitList) p.LeftStatusList.emplace_back(unit->Status);
  p.RightMVPType = _battle->Random.Range(1, BattleStatsParam::MVPTypeMax);
  p.RightName = isArea ? "Chapter " + std::to_string(p.StageAreaId) + "-" + std::to_string(p.StageId)
                       : request.PvpEnemyUserName;
  p.RightFavoriteUnitID = isArea ? 0 : request.PvpEnemyUserFavoriteUnitID;
  for (auto* unit : _battle->EnemyBattleUnitList) p.RightStatusList.emplace_back(unit->Status);
  if (auto* mvp = p.GetMVP(true)) p.LeftMVPUnitID = mvp->UnitId;
  if (auto* mvp = p.GetMVP(false)) p.RightMVPUnitID = mvp->UnitId;
  return p;
}

static bool IsTitleOpening() {
  if (!Common::HasInstance()) return false;
  auto changer = Common::Inst()->SceneChanger;
  return changer->Processing() && changer->GetHighPrioritySceneName() == "Title";
}
Task<> BattleManager::FinishBattleAsync() {
  auto params = std::make_shared<BattleFinishParams>();
  FinishParams = params;
  auto& from = *StartParams->Request;
  // Nobody waits to hear of a battle that came without a request and shows no result.
  if (from.IsOffline && StartParams->ResultEvent.ForceInvokeResultEvent)
    co_return params->ApplyResponse(StartParams->Response.Result);
  auto& to = params->Request;
  to.StageMode(from.StageMode());
  to.StageAreaId = from.StageAreaId;
  to.StageId = from.StageId;
  to.IsDebugOptions = from.IsDebugOptions;
  to.StartBattleId = StartParams->Response.UserBattle.BattleStartId;
  to.UpTime = StageStatus().UpTime;
  to.WinTeam = StageStatus().ResultWinTeam;
  to.Reason = StageStatus().ResultReason;
  to.Record.StageRecord = StageStatus().Record;
  for (auto* unit : _battle->FieldBattleUnitList) {
    unit->Status.SaveFinishBattleRecord();
    to.Record.UnitRecordList.push_back(unit->Status.Record);
  }
  to.BattleStatsJson = ToJson(GetBattleStats());
  to.BattleContentParams = from.BattleContentParams;

  auto isClaimed = std::make_shared<bool>();
  auto onError = [isClaimed, errorProc = StartParams->ResultEvent.ErrorProc](
                     const NetManager::ResultInfo& info) { return *isClaimed = errorProc(info); };
  auto reply = co_await BattleRequest::FinishBattleAsync(params, {}, onError).With(token());
  if (reply.IsNil() && !*isClaimed && !IsTitleOpening())
    ShowErrorPopupToTitle("ライブの結果を送信できませんでした");
}

Task<APIResult> BattleManager::GetFinishBattleResultAsync() {
  co_await Until([this] { return FinishParams && FinishParams->Response.HasResult(); }, token());
  co_return FinishParams->Response.Result;
}

Task<> BattleManager::ResultProc(bool isWin) {
  if (auto launcher = BattleLauncher::Inst())
    launcher->Status = {StageStatus().Data.StageMode, IsBackground()};
  if (Show) co_await Show->PlayResult(isWin).With(token());
  auto result = co_await GetFinishBattleResultAsync().With(token());
  using enum UserBattleParams::BattleFinalResult;
  auto& event = StartParams->ResultEvent;
  std::vector<BattleStatsParam> relatedStats;
  if (IsReplay()) {
    relatedStats = BattleRelatedStatsCacher::BattleStatsParams;
  } else {
    UserData::Inst().UpdateData(result);
    if (isWin) MasterData::Inst().UpdateData(result);
    PlayerLevelUpWindow::SetSceneParam(result);
    for (auto& json : result["related_stats"].Rows())
      relatedStats.push_back(BattleStatsParam::GetBattleStatsParamFromJson(json.Or("")));
  }
  const bool showsScreen =
      IsReplay() || FinishParams->Response.UserBattle.FinalResult == (isWin ? WIN : LOSE);
  auto changer = ScreenChanger::Current();
  if (event.ForceInvokeResultEvent || !showsScreen || !changer) {
    auto& proc = isWin ? event.WinProc : event.LoseProc;
    if (proc) co_await proc(result, {});
    co_return;
  }
  SceneParameters parameters;
  parameters.SetValue(BattleResultOrder::KEY,
                      BattleResultOrder{result, {event.WinProc, event.LoseProc}, relatedStats});
  changer->Add(int(isWin ? ScreenName::BattleResultWin : ScreenName::BattleResultLose), parameters);
}

void BattleManager::ShowErrorPopupToTitle(const std::string& message) {
  const std::string text = message + "\nタイトルに戻ります";
  if (!Common::HasInstance()) return Errors::Report(text);
  if (auto menu = Common::Inst()->GlobalMenu()) menu->TouchGaurd(false);
  ErrorWindow::OpenErrorWindow("エラー", text, ErrorWindow::TITLE,
                               [](auto) { Common::Inst()->ReturnTitle(); });
}
