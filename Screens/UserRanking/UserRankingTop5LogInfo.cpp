#include "Screens/UserRanking/UserRankingTop5LogInfo.h"

using namespace Engine;

COMPONENT(UserRankingTop5LogInfo)
FIELDS_IN(UserRankingTop5LogInfo, UserRankingPlayerView, _plates, _textRank, _textDay, _textTime)

void UserRankingTop5LogInfo::Init(MenuEnum menu, const TopLogUser& achiever) {
  ShowPlayer(menu, achiever.user_id);
  const int shown = achiever.ranking <= RANK_TOP3 ? achiever.ranking : RANK_TOP3_OTHER;
  for (int index = 0; auto& plate : _plates) plate->SetActive(index++ == shown);
  _textRank->text = std::to_string(achiever.ranking);
  auto parts = Split(achiever.time, " ");
  parts.resize(2);
  _textDay->text = Replace(parts[0], "-", "/");
  _textTime->text = parts[1];
}
