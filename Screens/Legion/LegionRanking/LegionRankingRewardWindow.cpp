#include "Screens/Legion/LegionRanking/LegionRankingRewardWindow.h"

#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(LegionRankingRewardWindow)
FIELDS_IN(LegionRankingRewardWindow, VantorWindow, _personalRewardItemList, _guildRewardItemList)

void LegionRankingRewardWindow::Create(APIResult ranking, int myRank) {
  ShowWindow<LegionRankingRewardWindow>(WindowName::LEGION_RANKING_REWARD_WINDOW, [=](auto window) {
    const LegionRankingRewards rewards(ranking);
    window->_personalRewardItemList->InitGiftIconReward(rewards, myRank);
    window->_guildRewardItemList->InitGuildIconReward(rewards, ranking["LegionGuildMemberCount"].Or(0),
                                                      myRank, !ranking["CanReceiveGuildReward"].Or(false));
  });
}
