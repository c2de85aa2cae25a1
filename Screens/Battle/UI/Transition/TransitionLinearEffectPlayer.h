// One group of streaks: copies of some pictures that sweep across the screen again and again.
#pragma once
#include "Engine/Engine.h"

class TransitionLinearEffectPlayer : public Engine::Component {
 public:
  HAS_FIELDS
  void Construct();
  void BeginAnimation();  // anew, if it runs already
  void EndAnimation() { _animateCancellation.Cancel(); }

 private:
  void Sweep(Engine::Ptr<Engine::Image> line, int index, Engine::Token token);

  std::vector<Engine::Ptr<Engine::Image>> _lineOrigins;
  int _instanceCount = 3;
  float _spaceWidth = 5, _slideSpeed = 1,
        _spinSpeed = 1;  // the band of the copies; sweeps and turns a second
  bool _randomPosition = false, _randomRotate = false, _enableSpinAnimation = false;
  std::vector<Engine::Color> _colorVariety;
  std::vector<std::vector<Engine::Ptr<Engine::Image>>> _lineInstanceLists;
  Engine::CancelSource _animateCancellation;
};
