// The rewards of the boss damage ranking, with the band that the player's community stands in.
#pragma once
#include "Screens/Legion/LegionRanking/LegionBossDamageRankingRewardItemList.h"
#include "Scripts/Common/Window/VantorWindow.h"

class LegionRankingRewardWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(APIResult ranking, int myRank);

 private:
  Engine::Ptr<LegionBossDamageRankingRewardItemList> _personalRewardItemList, _guildRewardItemList;
};
