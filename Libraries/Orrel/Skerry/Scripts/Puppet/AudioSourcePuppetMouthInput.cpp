#include "Libraries/Orrel/Skerry/Scripts/Puppet/AudioSourcePuppetMouthInput.h"

#include "Libraries/Orrel/Skerry/Scripts/Puppet/PuppetController.h"

using namespace Engine;
COMPONENT(AudioSourcePuppetMouthInput)

void AudioSourcePuppetMouthInput::SetDuration(float duration) {
  Duration = duration;
  ExecTime = _leftTimeNoAudioRmsUpdate = 0;
}
bool AudioSourcePuppetMouthInput::IsPlaying() const {
  return (AudioInput && AudioInput->IsPlaying()) || (Duration > 0 && ExecTime < Duration);
}
// Moves towards the target without ever passing it.
static float SmoothDamp(float current, float target, float& velocity, float smoothTime, float dt) {
  const float omega = 2 / std::max(.0001f, smoothTime), x = omega * dt,
              e = 1 / (1 + x + .48f * x * x + .235f * x * x * x), d = current - target,
              t = (velocity + omega * d) * dt;
  velocity = (velocity - omega * t) * e;
  const float to = target + (d + t) * e;
  if ((target > current) != (to > target)) return to;
  velocity = 0;
  return target;
}
void AudioSourcePuppetMouthInput::OnUpdate() {
  const float dt = World::current->delta;
  if (dt <= 0) return;
  float v = LastRms;
  if (AudioInput) {
    float samples[256], sum = 0;
    AudioInput->Recent(samples);
    for (float s : samples) sum += s * s;
    v = std::sqrt(sum / std::size(samples)) * Gain;
  } else if (Duration <= 0) {
    return;
  } else if (ExecTime > Duration) {
    v = 0;
  } else {
    ExecTime += dt;
    if ((_leftTimeNoAudioRmsUpdate -= dt) <= 0) {
      constexpr float STEP = .1f;
      v = LastRms + Random::Shared().Range(0.f, 1.f) * .6f - .2f;
      if (v > 1) v -= 1;
      _leftTimeNoAudioRmsUpdate = STEP;
    }
  }
  LastRms = SmoothDamp(LastRms, std::clamp(v, 0.f, 1.f), VelocityBuffer, Smoothing * .1f, dt);
  if (Target) Target->SetMouthOpening(LastRms);
}
