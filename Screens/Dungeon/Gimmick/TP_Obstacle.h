// The look of an obstacle.
#pragma once
#include "Engine/Engine.h"

class TP_Obstacle : public Engine::Component {
 public:
  FIELDS(_spObject)
  void SetSprite(Engine::Picture sprite) { _spObject->sprite = std::move(sprite); }

 private:
  Engine::Ptr<Engine::Image> _spObject;
};
