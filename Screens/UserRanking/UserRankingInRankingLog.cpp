/*
 * Lists the prizes of one ranking in the order of their reward ids, one row for each condition.
 * The rows read the winners from the store's current board, so that must be loaded before
 * UpdateView.
 */
#include "Screens/UserRanking/UserRankingInRankingLog.h"

#include "Screens/UserRanking/UserRankingAPI.h"
#include "Screens/UserRanking/UserRankingLogScrollContent.h"

using namespace Engine;

COMPONENT(UserRankingInRankingLog)
FIELDS_IN(UserRankingInRankingLog, Component, _scrollView, _emptyMarker, _rowTemplate)

void UserRankingInRankingLog::UpdateView(UserRankingConst::MenuEnum menu, int serverId) {
  const auto conditions = SortedBy(UserRankingAPI::Inst().MstReward(menu), &RewardWinningData::reward_id);
  // Rows are added but never removed: after five conditions, a ranking with three hides the last
  // two rows and keeps them for later.
  while (_rows.size() < conditions.size())
    _rows.push_back(_rowTemplate->Clone(_scrollView->content->object())->Get<UserRankingLogScrollContent>());
  for (size_t i = 0; i < _rows.size(); ++i) {
    _rows[i]->object()->SetActive(i < conditions.size());
    // The board of all servers shows winners only; claiming belongs to the own server.
    if (i < conditions.size()) _rows[i]->Init(menu, conditions[i], serverId != UserRankingAPI::ALL_SERVERS);
  }
  _emptyMarker->SetActive(conditions.empty());
  _scrollView->SetVerticalNormalizedPosition(1);
}
