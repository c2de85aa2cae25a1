// Opens a puppet's mouth by the loudness of a voice, or at random for a set time.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Sound/Mixer.h"

class PuppetController;

class AudioSourcePuppetMouthInput : public Engine::Component {
 public:
  std::shared_ptr<Engine::SoundSource> AudioInput;
  float Gain = 1, Smoothing = .5f, LastRms = 0, VelocityBuffer = 0, Duration = 0, ExecTime = 0;
  Engine::Ptr<PuppetController> Target;
  void SetDuration(float duration);
  bool IsPlaying() const;

 protected:
  void OnUpdate() override;

 private:
  float _leftTimeNoAudioRmsUpdate = 0;
};
