// One audio source of a group, and what it last played.
#pragma once
#include "Engine/Engine.h"
#include "Engine/Sound/Mixer.h"

class AudioGroup;

class AudioSourceChannel {
 public:
  explicit AudioSourceChannel(const AudioGroup& parentGroup);
  bool IsPlayable = true;
  std::shared_ptr<Engine::SoundSource> Source = std::make_shared<Engine::SoundSource>();
  std::string Name;    // what it last played
  int64_t UnitID = 0;  // whose voice that was
  void Play(Engine::ClipRef clip, float volume = 1, bool isLoop = false, std::string name = {});
  void Stop();
  void Clean(bool isForce = false);
  void Apply(float factor = 1);
  void EndFade() { ++_fade, _isFadeOut = false; }  // what plays now is none of its business
  static Engine::Routine FadeOut(std::shared_ptr<AudioSourceChannel> channel, float duration);

 private:
  const AudioGroup* _parentGroup;
  float _volume = 1;
  bool _isFadeOut = false;
  int _fade = 0;
};
