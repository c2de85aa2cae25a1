/*
 * Builds the panel that ends a match and fills in ranks and statistics. Procs makes one callback
 * for a win and one for a loss, and both lead to ShowPanel, which picks the prefab, adds it to the
 * parent and calls the virtual Setup. The win and lose panels extend Setup with their own reward
 * part. The outcome comes from the match itself or, for a replay out of the statistics, from the
 * reply.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryResultContentBase.h"

#include "Screens/BattleResult/BattleResultBase.h"
#include "Screens/Global/GlobalFooter.h"
#include "Screens/Pvp/Shared/PvpStanding.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

using namespace Engine;

FIELDS_IN(PvpGloryResultContentBase, Component, _rootReward, _emptyRewardTextObj, _txtBeforeRankingValue,
          _txtAfterRankingValue, _txtStaticBeforeRanking, _txtStaticAfterRanking, _textEmptyOnReplay, BtnNext,
          _buttonStats)

static Task<> ShowPanel(bool isWin, std::optional<PvpGloryResultContentBase::Outcome> outcome,
                        APIResult reply, Ptr<SceneObject> parent) {
  // Without a parent there is nothing to hang the panel on.
  if (!parent) co_return;
  // Only an absent outcome marks a replay; one with default values would count as a fresh result
  // with no ranks.
  if (!outcome)
    outcome = {.beforeRank = reply["before_ranking"].Or(0),
               .afterRank = reply["after_ranking"].Or(0),
               .isReplay = true};
  auto* address = isWin ? "ScreenPrefab/PvpGlory/Prefab/PvpGloryResultWinContent.prefab"
                        : "ScreenPrefab/PvpGlory/Prefab/PvpGloryResultLoseContent.prefab";
  // Fetched by its base type, so the same line serves both prefabs and Setup runs in the class the
  // prefab carries.
  PvpMatch::AddResultPanel(address, parent)->Get<PvpGloryResultContentBase>()->Setup(*outcome, isWin);
}

PvpMatch::ResultProcs PvpGloryResultContentBase::Procs(std::optional<Outcome> outcome) {
  // Each callback holds its own copy of the outcome.
  return {std::bind_front(ShowPanel, true, outcome), std::bind_front(ShowPanel, false, outcome)};
}
void PvpGloryResultContentBase::Setup(const Outcome& outcome, bool isWin) {
  _textEmptyOnReplay->SetActive(outcome.isReplay);
  PvpStanding::ShowRank(_txtBeforeRankingValue, _txtStaticBeforeRanking, outcome.beforeRank);
  PvpStanding::ShowRank(_txtAfterRankingValue, _txtStaticAfterRanking, outcome.afterRank);
  PvpStanding::ColorChange(_txtAfterRankingValue,
                           PvpStanding::CompareRanks(outcome.beforeRank, outcome.afterRank));
  BtnNext->OnlyOnClick(
      this, [] { Common::Inst()->GlobalFooter()->TransitionToHomeFromBattle(ScreenName::PvpGlory); });
  _buttonStats->object()->SetActive(!outcome.stats.empty());
  // The screen's button is hidden only when this panel offers one; without statistics it is left
  // as it is.
  if (auto screen = object()->GetInParents<BattleResultBase>(); screen && !outcome.stats.empty())
    screen->ButtonStats()->object()->SetActive(false);  // one way to the records is enough
  // The statistics are copied because `outcome` does not outlive the call. The empty braces pass
  // no outcome, so replays opened from here show as replays.
  _buttonStats->OnlyOnClick(this,
                            [stats = outcome.stats, isWin] { PvpMatch::ShowStats(stats, isWin, Procs({})); });
}
