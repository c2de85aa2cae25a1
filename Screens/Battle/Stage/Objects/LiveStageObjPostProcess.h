// Darkens the edges of the picture like a heartbeat while the team is in a pinch.
#pragma once
#include "Screens/Battle/Stage/Objects/LiveStageObj.h"

class LiveStageObjPostProcess : public LiveStageObj<StageObjType::POST_PROCESS> {
 public:
  struct VignetteSettings {
    float MinVal = .2f, MaxVal = .3f, Duration = 1;
  } _vignetteSettings;
  Engine::Ptr<Engine::Camera> Volume;  // whose picture it changes
  void Init() override {}
  void Play() override;
  void Stop() override;
  void Play(PatternTrigger, float, float) override {
    throw std::logic_error("post-processing has no patterns");
  }
  void SetColor(Engine::Tint, float) override { throw std::logic_error("post-processing has no colour"); }
  void SetLightIntensity(float, float) override { throw std::logic_error("post-processing has no light"); }
  float Intensity() const;

 protected:
  void OnUpdate() override;

 private:
  bool _isRunning = false;
  float _time = 0;
  std::optional<float> _before;
};
