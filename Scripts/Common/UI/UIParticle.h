// A particle effect inside the interface: sparks that rise from a rectangle, twinkle and fade.
#pragma once
#include "Engine/Engine.h"
#include "Libraries/Orrel/Utils/ICanvasParticle.h"

class UIParticle : public Engine::Graphic, public ICanvasParticle {
 public:
  HAS_FIELDS
  UIParticle();
  bool PlayOnAwake = true, IsLooping = true;
  int Count = 14;
  float Duration = 1.6f;  // of a spark's life
  float SparkSize = 30, Rise = 60;
  Engine::Color From{255, 250, 190}, To{255, 160, 210};

  void Play() override;
  void Stop() override;
  bool IsPlaying() const { return _isPlaying; }
  void Paint(Engine::Painter& painter, Engine::Size size) override;
  Engine::Rect Reach(Engine::Size size) const override;

 protected:
  void OnEnable() override;
  void OnUpdate() override;

 private:
  bool _isPlaying = false;
  float _time = 0, _end = 0;
};
