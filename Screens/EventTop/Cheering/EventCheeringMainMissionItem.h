// The row of one cheering mission.
#pragma once
#include "Screens/EventTop/Cheering/EventCheeringMission.h"

class RewardListView;

class EventCheeringMainMissionItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const EventCheeringMission& mission, Engine::Action<> onReceive, Engine::Action<> onLeave);

 private:
  Engine::Ptr<Engine::Label> _textMission, _textProgress;
  Engine::Ptr<Engine::Image> _imageGaugeProgress;
  Engine::Ptr<RewardListView> _rootReward;
  Engine::Ptr<Engine::Button> _buttonReceive, _buttonTransition;
  Engine::Ptr<Engine::SceneObject> _objClear, _objChecked;
};
