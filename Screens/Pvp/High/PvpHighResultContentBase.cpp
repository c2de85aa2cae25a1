/*
 * Fills what the panels for a win and a loss have in common: rank and coin rate before and after,
 * the replay text and the way out. The derived panels call this Setup first and then fill the
 * reward area themselves.
 */
#include "Screens/Pvp/High/PvpHighResultContentBase.h"

#include "Screens/Battle/BattleSeries.h"
#include "Screens/Pvp/Shared/PvpMatch.h"
#include "Screens/Pvp/Shared/PvpStanding.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"

using namespace Engine;

FIELDS_IN(PvpHighResultContentBase, Component, _rootReward, _emptyRewardTextObj, _txtBeforeRankingValue,
          _txtAfterRankingValue, _txtBeforeCoinAddValue, _txtAfterCoinAddValue, _txtStaticBeforeRanking,
          _txtStaticAfterRanking, _textEmptyOnReplay, BtnNext)

void PvpHighResultContentBase::Setup(int sceneID, const APIResult& reply, bool isSkip,
                                     [[maybe_unused]] int canBattleCount) {
  // A field that the reply lacks counts as 0.
  const int before = reply["before_ranking"].Or(0), after = reply["after_ranking"].Or(0);
  PvpStanding::ShowRank(_txtBeforeRankingValue, _txtStaticBeforeRanking, before);
  PvpStanding::ShowRank(_txtAfterRankingValue, _txtStaticAfterRanking, after);
  // Ranks go through CompareRanks, not a plain difference as the coins do below, since a better
  // place is a smaller number.
  PvpStanding::ColorChange(_txtAfterRankingValue, PvpStanding::CompareRanks(before, after));
  const int coinBefore = reply["before_coin_add"].Or(0), coinAfter = reply["after_coin_add"].Or(0);
  _txtBeforeCoinAddValue->text = std::to_string(coinBefore);
  _txtAfterCoinAddValue->text = std::to_string(coinAfter);
  // Going from 120 to 150 passes 30, a drop passes a negative number.
  PvpStanding::ColorChange(_txtAfterCoinAddValue, coinAfter - coinBefore);
  _textEmptyOnReplay->SetActive(BattleSeries::IsReplay());
  BtnNext->OnlyOnClick(this,
                       [sceneID, isSkip] { PvpMatch::LeaveResult(sceneID, isSkip, ScreenName::PvpHigh); });
}
