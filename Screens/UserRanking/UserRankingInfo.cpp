/*
 * Adds the rank to the shared player view, which shows the entry's other data.
 */
#include "Screens/UserRanking/UserRankingInfo.h"

using namespace Engine;

COMPONENT(UserRankingInfo)
FIELDS_IN(UserRankingInfo, UserRankingPlayerView, _textRank)

void UserRankingInfo::Init(MenuEnum menu, const UserRankingData& entry, int rank) {
  ShowEntry(menu, entry);
  _textRank->text = std::to_string(rank);
}
