// One number or word over a unit: it plays its animation and is gone.
#pragma once
#include "Engine/Engine.h"

class BattleDamageTextUI : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Rect Place;  // that it takes below its unit
  void SetText(std::string text);
  Engine::Vector2 Size();
  void SetPosition(Engine::Vector2 worldPosition);
  void ShiftColor();  // a little darker: a newer one stands before it

 protected:
  void OnStart() override;

 private:
  Engine::Ptr<Engine::Animator> _animator;
  Engine::Ptr<Engine::Label> _txt;
  float _timeScale = 1.6666666f, _lifeTime = 2;
};
