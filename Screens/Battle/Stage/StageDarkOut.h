// Darkens the stage behind an idol who is drawn above it.
#pragma once
#include "Engine/Draw/Camera.h"
#include "Engine/Motion/Tween.h"

class StageDarkOut : public Engine::Renderer {
 public:
  void Fade(float darkness, float duration);  // in real time
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;
  void DrawLight(Engine::DrawList& list, const Engine::Camera& camera) override { Draw(list, camera); }

 private:
  float _darkness = 0;
  Engine::Tween _fade;
};
