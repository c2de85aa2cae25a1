// One of the best three of a league, with her favourite idol on a pedestal.
#pragma once
#include "Scripts/Common/UserData/UserPvp.h"

class PanelValueView;
class SimpleUiSkeletonView;

class RankingInfoTop : public Engine::Component {
 public:
  HAS_FIELDS
  // Without `useRankingColor` the medal stays the one that the template gave this place.
  void Init(const UserPvpRanking& entry, bool useRankingColor = true);

 private:
  Engine::Ptr<Engine::Image> _imgRanking;
  std::vector<Engine::Picture> _spRanking;
  Engine::Ptr<Engine::Button> _btnPlayerInfo, _btnPvpPointInfo;
  Engine::Ptr<Engine::Label> _txtName;
  Engine::Ptr<PanelValueView> _txtPower, _txtPoint;
  Engine::Ptr<Engine::SceneObject> _iconFriend, _iconGuild;
  Engine::Ptr<SimpleUiSkeletonView> _simpleSkeletonView;
  Engine::Vector3 _skeletonOffSetPos;
  float _skeletonScaleValue = 2.4f;
};
