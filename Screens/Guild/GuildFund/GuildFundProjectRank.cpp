/*
 * Shows as many stars as the rank, all in one picture chosen by it: at rank 4, four middle stars.
 */
#include "Screens/Guild/GuildFund/GuildFundProjectRank.h"

using namespace Engine;

COMPONENT(GuildFundProjectRank)
FIELDS_IN(GuildFundProjectRank, Component, _imgRankArray, _rankLowStar, _rankMiddleStar, _rankHightStar)

const Picture& GuildFundProjectRank::GetSprite(int rank) const {
  // Ranks up to 2 are low, 3 and 4 middle, and 5 or more high.
  return rank < 3 ? _rankLowStar : rank < 5 ? _rankMiddleStar : _rankHightStar;
}
void GuildFundProjectRank::SetRankUI(int rank) {
  for (int i = 0; auto& star : _imgRankArray) {
    star->object()->SetActive(i++ < rank);
    star->sprite = GetSprite(rank);
  }
}
