// The part of the floor that is in sight: it follows the idol, and the player may drag it sideways.
#pragma once
#include "Engine/Engine.h"

class LabyrinthCameraController : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Event<float> OnChangedCameraRatio;  // 0 at the start of the floor, 1 at its end
  void UpdateCameraPos(Engine::Vector2 followed);

 protected:
  void OnCreate() override;

 private:
  Engine::Ptr<Engine::ScrollView> _root;
  float _followedPlace = .5f;
};
