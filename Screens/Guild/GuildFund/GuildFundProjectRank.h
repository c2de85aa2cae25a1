// The rank of a project in stars, which grow finer with it.
#pragma once
#include "Engine/Engine.h"

class GuildFundProjectRank : public Engine::Component {
 public:
  HAS_FIELDS
  void SetRankUI(int rank);

 private:
  const Engine::Picture& GetSprite(int rank) const;

  std::vector<Engine::Ptr<Engine::Image>> _imgRankArray;
  Engine::Picture _rankLowStar, _rankMiddleStar, _rankHightStar;
};
