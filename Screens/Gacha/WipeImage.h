// Uncovers the filled image of its own object once, in real time.
#pragma once
#include "Engine/Engine.h"

class WipeImage : public Engine::Component {
 public:
  FIELDS(_timeMax)
  Engine::Ptr<Engine::Image> Image() const { return Get<Engine::Image>(); }
  Engine::Task<> Play();
  void Skip() { _time = _timeMax; }

 private:
  float _timeMax = 2, _time = 0;
};
