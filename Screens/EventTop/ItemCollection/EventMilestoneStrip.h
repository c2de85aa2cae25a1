// The milestones of a collected total as boxes along a gauge, with a balloon where the player stands.
#pragma once
#include "Scripts/Common/MasterData/MstEventItemCollection.h"
#include "Scripts/Common/Reward/RewardBox.h"
#include "Scripts/Common/UI/ViewPool.h"

class EventItemCollectionAPI;

// How many milestones a total has reached, and how far it has come towards the next.
struct EventMilestoneProgress {
  static constexpr float FIRST_BOX_GAUGE_VALUE = .0295f, GAUGE_START = 50;
  int count = 0, reached = 0;
  float part = 0;

  EventMilestoneProgress(const std::vector<MstEventItemCollectionTotalReward>& milestones, int64_t total);
  float BalloonX(float boxWidth, float spacing) const;
  float Fill() const;
};

class EventMilestoneStrip : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(Engine::Ptr<EventItemCollectionAPI> eventAPI);

 private:
  void ShowBox(RewardBox& box, const MstEventItemCollectionTotalReward& milestone,
               Engine::Ptr<EventItemCollectionAPI> eventAPI);
  void ScrollBy(float distance);

  Engine::Ptr<Engine::ScrollView> _scrollRectTotalReward;
  Engine::Ptr<RewardBox> _templatePresentBoxContent;
  Engine::Ptr<Engine::Button> _buttonTotalRewardLeft, _buttonTotalRewardRight;
  Engine::Ptr<Engine::Image> _imgProgressGauge;
  Engine::Ptr<Engine::Element> _gaugeBalloonPoint;
  Engine::Ptr<Engine::Label> _textBalloonPoint;
  ViewPool<RewardBox> _rewardBoxList;
  Engine::Tween _scroll;
};
