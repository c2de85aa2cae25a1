/*
 * Carries one match from the party screen through its battles to the result. EntryBattle prepares
 * battle 0 with the callbacks from Procs; FinishBattle receives each reply and either starts the
 * next battle or gathers the outcome for the replay. The match passes by value from step to step,
 * so the callbacks do not depend on the object that began it. Enemy teams must be added before
 * EntryBattle, because the copies are made there.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryBattleController.h"

#include "Libraries/Orrel/SceneTemplates/Core/ScreenChanger.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/BattleConst.h"

using namespace Engine;

static constexpr auto MODE = BattleConst::StageMode::PVP_GLORY_ATTACK;

// An id below 1 marks a computer player, and the sign moves into a flag: -42 becomes user 42 with
// `is_npc` 1, while 42 stays 42 with `is_npc` 0.
PvpGloryBattleController::PvpGloryBattleController(const PvpGloryRival& rival, int canBattleCount,
                                                   Action<> refreshTopView)
    : _rival{.user_id = std::abs(rival.user_id),
             .favorite_unit_id = rival.favorite_unit_id,
             .power = rival.total_power,
             .name = rival.name},
      _contentParams{{"is_npc", int(rival.user_id < 1)}, {"enemy_rank", rival.rank}},
      _refreshTopView(std::move(refreshTopView)) {
  // Taken before the match and carried along unchanged, for the ticket display of the win panel.
  _outcome.canBattleCount = canBattleCount;
}

void PvpGloryBattleController::EntryBattle(const PvpMatch::Parties& userPartyAttack) const {
  auto order = PvpMatch::DescribeForPartyEdit(MODE, _rival, Procs(0), userPartyAttack);
  order.battle.content = _contentParams;
  // Has to come before the next line, which moves `order` away.
  PvpMatch::FightUnseen(order, GetOnErrorBattleApi());
  OpenPartyEdit(std::move(order)).Forget();
}
BattleRequest::OnError PvpGloryBattleController::GetOnErrorBattleApi() const {
  return [refresh = _refreshTopView](const NetManager::ResultInfo& result) {
    // Done for every error before the code is looked at, so the text and the guard are gone even
    // when false is returned.
    PvpMatch::ShowLoadingText(false);
    PvpMatch::SetGuard(false);
    const bool isVoid = result.Code == ResultCode::PVP_GLORY_UPDATED_ENEMY_RANK;
    // False tells the caller that this error was not dealt with here; only the two rank conflicts
    // are.
    if (!isVoid && result.Code != ResultCode::PVP_GLORY_LOCKED_RANK) return false;
    Tell(isVoid ? "対戦相手の順位が変わったため、無効試合になりました" : "他の相手と戦っています")
        .Then([refresh] {
          // The party screen is removed before the refresh, and both wait for the notice. The
          // handler captures only the refresh action, not the controller.
          if (auto changer = ScreenChanger::Current()) changer->Remove(ScreenName::PartyEdit);
          refresh();
        });
    return true;
  };
}
PvpMatch::ResultProcs PvpGloryBattleController::Procs(int battleIndex) const {
  // Binds a copy of the match. The same callback serves win and loss, as the reply alone decides
  // what comes next.
  const BattleStartParams::ResultProc finish = std::bind_front(FinishBattle, *this, battleIndex);
  return {finish, finish};
}
Task<> PvpGloryBattleController::FinishBattle(PvpGloryBattleController match, int battleIndex,
                                              APIResult reply, Ptr<SceneObject>) {
  // Missing flags count as 0, so a reply that is neither finished nor a replay leads from battle 0
  // to battle 1. The next battle is started without being awaited.
  if (reply["is_finish"].Or(0) != 1 && reply["is_replay"].Or(0) != 1)
    co_return StartBattle(match, battleIndex + 1).Forget();
  // A copy that keeps the challenge count from the constructor; a rank missing from the reply
  // becomes 0, which means none.
  auto outcome = match._outcome;
  outcome.beforeRank = reply["before_ranking"].Or(0);
  outcome.afterRank = reply["after_ranking"].Or(0);
  outcome.stats = PvpMatch::ReadStats(reply["related_stats"]);
  PvpMatch::Replay(outcome.stats, PvpGloryResultContentBase::Procs(outcome), ScreenName::PvpGlory).Forget();
}
Task<> PvpGloryBattleController::StartBattle(PvpGloryBattleController match, int battleIndex) {
  auto start = PvpMatch::Describe(MODE, match._rival, match.Procs(battleIndex));
  start->Request->BattleIndex = battleIndex;
  start->Request->BattleContentParams = match._contentParams;
  start->ResultEvent.ForceInvokeResultEvent = true;
  SoundManager::Inst()->StopBGM();
  // If the launch does not succeed, the match is given up towards the star stage's screen.
  if (!co_await PvpMatch::Launch(start, true, {}, match.GetOnErrorBattleApi()))
    co_await PvpMatch::Abandon(ScreenName::PvpGlory);
}
