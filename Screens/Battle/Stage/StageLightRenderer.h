// Beams of light over the stage: lamps, lasers and spot lights. The states of an animator say how far they
// swing.
#pragma once
#include "Engine/Draw/Camera.h"

class StageBeamRenderer : public Engine::Renderer {
 public:
  FIELDS_OF(Renderer, aim, length, width, rays, open, flare, strength, isRising, isLaser, index, phase, side,
            sideLag, tip, tipTimes, tipLag, glow)
  Engine::Vector2 aim{0, 20};  // degrees to the side and towards the audience
  float length = 26, width = 5, open = 0, flare = 2.4f, strength = .8f;
  int rays = 1;
  bool isRising = false, isLaser = false;
  int index = 0;  // among its like: each swings a little later than the one before
  // Moved by the animator. One round of `phase` is one swing to the side.
  float phase = 0, side = 0, sideLag = .1f, tip = 0, tipTimes = 1, tipLag = .1f, glow = 0;
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;
  void DrawLight(Engine::DrawList& list, const Engine::Camera& camera) override;

 private:
  template <class F>
  void EachRay(F f) const;
  Engine::Tint Shine() const;
};

// Its own place is where the light falls; it comes from the lamp.
class StageSpotRenderer : public Engine::Renderer {
 public:
  FIELDS_OF(Renderer, lamp, radius)
  Engine::Vector3 lamp{0, 16, 5};  // seen from the parent
  float radius = 1.5f;
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;
  void DrawLight(Engine::DrawList& list, const Engine::Camera& camera) override;
};
