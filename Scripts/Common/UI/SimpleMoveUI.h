// Moves its object from one point to another along a curve, each time it is shown.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UI/AuthoredCurve.h"

class SimpleMoveUI : public Engine::Component {
 public:
  FIELDS(From, To, IsReverse, Curve)
  Engine::Vector2 From, To;
  bool IsReverse = false;
  AuthoredCurve Curve;
  Engine::Event<> OnFinish;  // once

 protected:
  void OnEnable() override;
  void OnUpdate() override;

 private:
  void Place();
  float _time = 0;
  bool _isSentEvent = false;
};
