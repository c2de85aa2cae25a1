// Sunlight over the dorm that swells and fades.
#pragma once
#include "Engine/Engine.h"

class HotelPostProcess : public Engine::Component {
 public:
  FIELDS(_renderer, _flashDuration, _minAlpha, _maxAlpha)

 protected:
  void OnStart() override;

 private:
  Engine::Ptr<Engine::Image> _renderer;
  float _flashDuration = 5, _minAlpha = 0, _maxAlpha = 1;
};
