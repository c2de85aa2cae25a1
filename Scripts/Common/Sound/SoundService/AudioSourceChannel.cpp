#include "Scripts/Common/Sound/SoundService/AudioSourceChannel.h"

#include "Scripts/Common/Sound/SoundService/AudioGroup.h"

using namespace Engine;

AudioSourceChannel::AudioSourceChannel(const AudioGroup& parentGroup) : _parentGroup(&parentGroup) {}

void AudioSourceChannel::Apply(float factor) { Source->SetVolume(_volume * _parentGroup->Volume() * factor); }

void AudioSourceChannel::Play(ClipRef clip, float volume, bool isLoop, std::string name) {
  Name = std::move(name);
  EndFade();
  Source->Stop();
  Source->SetClip(std::move(clip));
  Source->SetLoop(isLoop);
  _volume = volume;
  Apply();
  Source->Play();
}

void AudioSourceChannel::Stop() {
  if (Source->IsPlaying()) Source->Stop();
}

void AudioSourceChannel::Clean(bool isForce) {
  if (Source->IsPlaying() && !isForce) return;
  Stop();
  Source->SetClip(nullptr);
}

Routine AudioSourceChannel::FadeOut(std::shared_ptr<AudioSourceChannel> c, float duration) {
  if (!c->Source->IsPlaying() || c->_isFadeOut) co_return;
  int fade = ++c->_fade;
  c->_isFadeOut = true;
  float left = duration, from = c->Source->volume();
  while (c->_fade == fade && left >= 0) {
    left -= World::current->unscaledDelta;
    c->Source->SetVolume(duration > 0 ? from * std::clamp(left / duration, 0.f, 1.f) : 0);
    co_await NextFrame();
  }
  if (c->_fade != fade) co_return;
  c->Source->Stop();
  c->_isFadeOut = false;
}
