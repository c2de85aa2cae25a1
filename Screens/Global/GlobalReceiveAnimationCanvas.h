// Received rewards fly from where they were won to the place in the header that counts them. It changes no
// amounts.
#pragma once
#include "Engine/Engine.h"

class GlobalReceiveAnimationCanvas : public Engine::Component {
 public:
  HAS_FIELDS
  using Place = Engine::Vector2;  // in the world of the interface
  static constexpr float SpeedRewardAnim = 1.2f, IntervalRewardAnim = 0.0167f;
  static constexpr int NO_SORTING_LAYER = -1;
  // What the header counts; other items start no flight.
  static const std::vector<int> ITEM_ID_LIST_TO_STATUS;
  Place TrfDefaultPos, TrfTreasurePos;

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
  Place EndPoint(int itemId) const;
  Engine::Sequence Fly(Icon icon, std::vector<Engine::Vector3> path, float delay);
  Engine::Sequence LaunchCopy(Engine::Ptr<Engine::SceneObject> original, Place start, Place end, bool isSeen);
  Engine::Routine FlyItem(size_t index, Place start);
  Engine::Routine FlyCopies(Engine::Ptr<Engine::SceneObject> icon, Place start, Place end);
  Engine::Routine PlaySounds();

  Engine::Ptr<Engine::Canvas> _canvas;
  std::vector<Engine::Ptr<Engine::SceneObject>> _objRewardImage;  // for each item of the header
  Engine::Ptr<Engine::SceneObject> _rootItemIcon, _rootEffect, _templateRewardEffect;
  float _effScale = 5;
  int _rewardNum = 5, _rewardLoop = 5;
};
