// One mission of the dorm: its goal, how far the player is, and what it gives.
#pragma once
#include "Engine/Engine.h"

struct HotelMission;

class HotelMissionItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const HotelMission& mission, Engine::Action<> onReceive, Engine::Action<> onTransition);

 private:
  void ShowRewards(const HotelMission& mission);

  Engine::Ptr<Engine::Label> _textMission, _textProgress, _textRewardDescription;
  Engine::Ptr<Engine::Image> _imageGaugeProgress, _imageBonusItem;
  Engine::Ptr<Engine::Button> _buttonReceive, _buttonTransition;
  Engine::Ptr<Engine::SceneObject> _objClear, _rootReward, _rootBonus;
};
