// One of the first players to reach a threshold, and when.
#pragma once
#include "Screens/UserRanking/UserRankingPlayerView.h"

class UserRankingTop5LogInfo : public UserRankingPlayerView {
 public:
  HAS_FIELDS
  void Init(MenuEnum menu, const TopLogUser& achiever);

 private:
  static constexpr int RANK_TOP3 = 3, RANK_TOP3_OTHER = 0;
  std::vector<Engine::Ptr<Engine::SceneObject>> _plates;  // that of all further ranks, then the first three
  Engine::Ptr<Engine::Label> _textRank, _textDay, _textTime;
};
