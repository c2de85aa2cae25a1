// A row of a ranking below its podium.
#pragma once
#include "Screens/UserRanking/UserRankingPlayerView.h"

class UserRankingInfo : public UserRankingPlayerView {
 public:
  HAS_FIELDS
  void Init(MenuEnum menu, const UserRankingData& entry, int rank);

 private:
  Engine::Ptr<Engine::Label> _textRank;
};
