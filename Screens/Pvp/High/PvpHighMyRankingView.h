// The pyramid of the leagues, with the player's favourite idol on her step.
#pragma once
#include "Engine/Engine.h"

class SimpleUiSkeletonView;

class PvpHighMyRankingView : public Engine::Component {
 public:
  HAS_FIELDS
  void Init();
  void UpdateView(int ranking, int leagueRank, bool isShowMyRank);

 private:
  Engine::Ptr<Engine::SceneObject> _rootMyRank, _trfNoneRanking, _trfRankingIn;
  Engine::Ptr<Engine::Label> _textRanking;
  Engine::Ptr<SimpleUiSkeletonView> _skeleton;
  std::vector<Engine::Ptr<Engine::SceneObject>> _stands;  // from the lowest league up
  float _skeletonScaleValue = 2;
};
