/*
 * Turns one history record into a row: the base shows the enemy, and the rest is the outcome, the
 * place and the coin.
 */
#include "Screens/PvpSurvival/Window/PvpSurvivalBattleHistoryItemView.h"

#include "Screens/Pvp/Shared/PvpRows.h"
#include "Scripts/Common/UI/ConstUIColor.h"

using namespace Engine;

COMPONENT(PvpSurvivalBattleHistoryItemView)
FIELDS_IN(PvpSurvivalBattleHistoryItemView, PvpPlayerRow, _imgResult, _areaName, _textCoin, _buttonStats)

void PvpSurvivalBattleHistoryItemView::Init(const PvpSurvivalBattleHistory& history,
                                            Action<PvpSurvivalBattleHistory> onShowStats) {
  // The first value is the user id in PvpSurvivalRankingItem; here it is 0.
  ShowPlayer({0, history.enemy_favorite_unit_id, history.enemy_favorite_frame_id, history.enemy_user_name,
              history.enemy_total_power});
  PvpRows::ShowOutcome(_imgResult, history.IsWin());
  _areaName->text = Format("{0}区画 {1}", history.page_id, history.area_name);
  _textCoin->text = GetCoinText(history.IsWin(), history.survival_coin_delta);
  _textCoin->color = history.IsWin() ? ConstUIColor::STRING_COUNT_UP : ConstUIColor::STRING_COUNT_DOWN;
  // The record is captured by copy, so the button does not depend on the caller's table.
  _buttonStats->OnlyOnClick(this, [=] { onShowStats(history); });
}
std::string PvpSurvivalBattleHistoryItemView::GetCoinText(bool isWin, int64_t coinDelta) {
  // The sign comes from isWin, so the delta has to be a plain amount: 30 gives "+30" or "-30", and
  // 0 gives the same word either way.
  return coinDelta == 0 ? "維持" : Format(isWin ? "+{0}" : "-{0}", coinDelta);
}
