#include "Screens/Pvp/High/PvpHighBattleController.h"

#include "Screens/Battle/BattleLauncher.h"
#include "Screens/Battle/BattleSeries.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/PartyEdit/PartyEditOrder.h"
#include "Screens/Pvp/High/PvpHighResultContentBase.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Const/BattleConst.h"

using namespace Engine;

static constexpr auto MODE = BattleConst::StageMode::PVP_HIGH_ATTACK;

void PvpHighBattleController::EntryBattle(const PvpMatch::Parties& userPartyAttack) const {
  if (!_isSkip) {
    return OpenPartyEdit(PvpMatch::DescribeForPartyEdit(MODE, _rival, Procs(0), userPartyAttack)).Forget();
  }
  if (!PvpMatch::CheckParties(userPartyAttack) || _rival.user_id < 1) return;
  PvpMatch::Launch(PvpMatch::Describe(MODE, _rival, Procs(0), userPartyAttack), true,
                   {nullptr, [] { PvpMatch::ShowLoadingText(true); }})
      .Forget();
}
PvpMatch::ResultProcs PvpHighBattleController::ReplayProcs() {
  return PvpHighBattleController({}, false, 0, {}).Procs(0);
}
PvpMatch::ResultProcs PvpHighBattleController::Procs(int battleIndex) const {
  return {std::bind_front(OnBattleEnd, *this, battleIndex, true),
          std::bind_front(OnBattleEnd, *this, battleIndex, false)};
}
Task<> PvpHighBattleController::OnBattleEnd(PvpHighBattleController match, int battleIndex, bool isWin,
                                            APIResult reply, Ptr<SceneObject> parent) {
  const bool isReplay = reply["is_replay"].Or(0) == 1 || BattleSeries::IsReplay();
  if (reply["is_finish"].Or(0) != 1 && !isReplay) co_return StartBattle(match, battleIndex + 1).Forget();
  PvpMatch::SetGuard(false);
  PvpMatch::ShowLoadingText(false);
  auto* address = isWin ? "ScreenPrefab/PvpHigh/Prefab/PvpHighResultWinContent.prefab"
                        : "ScreenPrefab/PvpHigh/Prefab/PvpHighResultLoseContent.prefab";
  const int screen = int(isWin ? ScreenName::BattleResultWin : ScreenName::BattleResultLose);
  if (parent)
    PvpMatch::AddResultPanel(address, parent)
        ->Get<PvpHighResultContentBase>()
        ->Setup(screen, reply, match._isSkip, match._canBattleCount);
  if (match._isSkip && !isReplay) match._resultEventOnSkip();
}
// The server has kept the parties of the first battle.
Task<> PvpHighBattleController::StartBattle(PvpHighBattleController match, int battleIndex) {
  auto start = PvpMatch::Describe(MODE, match._rival, match.Procs(battleIndex));
  start->Request->BattleIndex = battleIndex;
  start->PauseEvent.AbortAdditionalMessage = PvpMatch::ABORT_WARNING;
  if (co_await PvpMatch::Launch(start, match._isSkip)) co_return;
  co_await BattleLauncher::Inst()->CloseAsync();
  if (match._isSkip)
    match._resultEventOnSkip();
  else
    Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(ScreenName::PvpHigh);
}
