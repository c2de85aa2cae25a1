// Lets a control give a little while it is pressed. On a button it only says how much: buttons give by
// themselves.
#pragma once
#include "Engine/Engine.h"

class MousePush : public Engine::Component, public Engine::PressHandler {
 public:
  static constexpr float SCALE_RATIO = 0.975f, ANIM_DURATION = 1 / 15.f;

 protected:
  void OnEnable() override;
  void OnDisable() override;
  void OnPress(const Engine::Pointer&) override;
  void OnRelease(const Engine::Pointer&) override;

 private:
  Engine::Vector2 _defaultScale;  // at rest
  bool _isDown = false;
  Engine::Tween _shrink;
};
