// The look of an iron ball.
#pragma once
#include "Engine/Engine.h"

class TP_IronBall : public Engine::Component {
 public:
  FIELDS(_ballObject)
  void PlayIronBallAnimation(int directionIndex);
  void StopIronBallAnimation();

 private:
  Engine::Ptr<Engine::Element> _ballObject;
  Engine::Tween _currentSequence;
};
