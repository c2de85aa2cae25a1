// The far seats, of which only the penlights are seen.
#pragma once
#include "Screens/Battle/Stage/Fans/StageFanUnit.h"

class StageFanStands : public Engine::Renderer {
 public:
  FIELDS_OF(Renderer, box, number)
  Engine::Vector3 box{10, 10, 10};
  // Read only when the lights are scattered; later changes do nothing.
  int number = 100;
  float TimeScale = 1;
  void SetPenlight(Engine::Tint right, Engine::Tint left, float fadeTime);
  void Play(StageFanUnit::PenlightCommand penCmd) { _command = penCmd; }
  void Draw(Engine::DrawList& list, const Engine::Camera& camera) override;
  void DrawLight(Engine::DrawList& list, const Engine::Camera& camera) override;

 protected:
  void OnUpdate() override;

 private:
  // at is relative to the object. color is 0 for right, 1 for left and 2 for the right colour
  // paled towards a warm white. delay is a share of one swing, and strength, from 0 to 1, sets the
  // brightness.
  struct Light {
    Engine::Vector3 at;
    int color;
    float delay, strength;
  };
  template <class F>
  void Each(const Engine::DrawList& list, F f) const;
  std::vector<Light> _lights;
  // Index 0 is right, 1 is left.
  Engine::Tint _from[2], _to[2], _colors[2]{{0, 0, 0, 1}, {0, 0, 0, 1}};
  float _beat = 0, _fade = 0, _fadeDuration = 1;
  StageFanUnit::PenlightCommand _command{};
};
