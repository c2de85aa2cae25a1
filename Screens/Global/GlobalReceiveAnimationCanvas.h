// Received rewards fly from where they were won to the place in the header that counts them. It changes no
// amounts.
#pragma once
#include "Engine/Engine.h"

class GlobalReceiveAnimationCanvas : public Engine::Component {
 public:
  using Place = Engine::Vector2;  // in the world of the interface
  static constexpr float SpeedRewardAnim = 1.2f, IntervalRewardAnim = 0.0167f;
  static const std::vector<int>
      ITEM_ID_LIST_TO_STATUS;  // what the header counts; other items start no flight
  Place TrfDefaultPos{960, 500}, TrfTreasurePos{420, 260};

  void MoveRewardEndPoint(int itemId, Place start);
  void MoveRewardEndPoint(int itemId) { MoveRewardEndPoint(itemId, TrfDefaultPos); }
  void MoveRewardEndPoint(Engine::Ptr<Engine::SceneObject> icon, Place start, Place end);
  void MoveRewardIconListToEndPoint(std::vector<Engine::Ptr<Engine::Element>> icons);  // takes them over
  // The caller owns it.
  Engine::Ptr<Engine::SceneObject> CreateTrailEffect(Place start, int sortingLayerId, int sortingOrder);
  Place BagIconPosition() const;
  void OnEffectDestroy();  // ends all flights

 protected:
  void OnCreate() override;

 private:
  using Icon = Engine::Ptr<Engine::Element>;
  Place EndPoint(int item) const;
  static Place PassingPoint(Place from, Place to);
  static Place Jitter();
  void Fly(Icon icon, Icon trail, Place from, Place to, float delay, std::function<void()> onArrival);
  Engine::Routine FlyItem(int item, Place start);
  Engine::Routine FlyCopies(Engine::Ptr<Engine::SceneObject> icon, Place start, Place end);
  Engine::Routine PlaySounds();
  int _rewardNum = 5, _rewardLoop = 5;
  float _effScale = 5;
  Engine::Ptr<Engine::SceneObject> _rootItemIcon, _rootEffect;
};
