#include "Screens/PvpSurvival/PvpSurvivalBattleController.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Screens/PvpSurvival/PvpSurvivalResultContentBase.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Const/BattleConst.h"

using namespace Engine;

using OnFinished = std::function<bool(const APIResult&)>;

static Task<> ShowResult(bool isWin, APIResult finishReply, APIResult, Ptr<SceneObject> parent) {
  auto* address = isWin ? "ScreenPrefab/PvpSurvival/Prefab/BattleResult/PvpSurvivalBattleWinContent.prefab"
                        : "ScreenPrefab/PvpSurvival/Prefab/BattleResult/PvpSurvivalBattleLoseContent.prefab";
  if (parent)
    PvpMatch::AddResultPanel(address, parent)->Get<PvpSurvivalResultContentBase>()->Setup(finishReply);
  co_return;
}
static Task<> Finish(OnFinished isAccepted, APIResult reply, Ptr<SceneObject>) {
  if (isAccepted(reply)) {
    auto battles = PvpMatch::ReadStats(reply["related_stats"]);
    battles.resize(std::min<size_t>(battles.size(), 1));
    co_return PvpMatch::Replay(battles, PvpSurvivalBattleController::ResultProcs(reply),
                               ScreenName::PvpSurvival)
        .Forget();
  }
  PvpMatch::SetGuard(false);
  PvpMatch::ShowLoadingText(false);
  BattleLauncher::Inst()->CloseAsync().Forget();
}

void PvpSurvivalBattleController::ToBattle(const PvpSurvivalModel::BattleData& battle,
                                           std::function<bool(const APIResult&)> isAccepted) {
  const BattleStartParams::ResultProc finish = std::bind_front(Finish, isAccepted);
  auto order = PvpMatch::DescribeForPartyEdit(BattleConst::StageMode::PVP_SURVIVAL, battle.rival,
                                              {finish, finish}, battle.parties);
  order.battle.content = {{"page_id", battle.area.page_id}, {"page_index", battle.area.page_index}};
  order.staysOpen = true;
  PvpMatch::FightUnseen(order);
  OpenPartyEdit(std::move(order)).Forget();
}
PvpMatch::ResultProcs PvpSurvivalBattleController::ResultProcs(const APIResult& finishReply) {
  return {std::bind_front(ShowResult, true, finishReply), std::bind_front(ShowResult, false, finishReply)};
}
