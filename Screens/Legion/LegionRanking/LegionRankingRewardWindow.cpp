#include "Screens/Legion/LegionRanking/LegionRankingRewardWindow.h"


using namespace Engine;

COMPONENT(LegionRankingRewardWindow)
FIELDS_IN(LegionRankingRewardWindow, VantorWindow, _personalRewardItemList, _guildRewardItemList)

void LegionRankingRewardWindow::Init(APIResult ranking, int myRank) {
  const LegionRankingRewards rewards(ranking);
  _personalRewardItemList->InitGiftIconReward(rewards, myRank);
  _guildRewardItemList->InitGuildIconReward(rewards, ranking.GetValue("LegionGuildMemberCount", 0), myRank,
                                            !ranking.GetValue("CanReceiveGuildReward", false));
}
