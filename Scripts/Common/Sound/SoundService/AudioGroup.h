// The audio sources of one category: which of them plays the next sound, how loud, and how it ends.
#pragma once
#include "Engine/Engine.h"
#include "Engine/Sound/Mixer.h"
#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundService/AudioSourceChannel.h"

class AudioGroup {
 public:
  enum class ChannelPriorityType { TIME_LEFT, START_TIME };
  AudioGroup(SoundData::Category category, ChannelPriorityType priority, int num, int attenuationNum = 0,
             float attenuationRatio = 0.8f);
  ~AudioGroup();
  AudioGroup(const AudioGroup&) = delete;

  const SoundData::Category Category;
  const int Num;
  int AttenuationNum;
  float AttenuationRatio;
  const ChannelPriorityType ChannelPriority;
  std::vector<std::shared_ptr<AudioSourceChannel>> Channels;

  float Volume() const { return _volume; }
  void SetVolume(float volume);
  int Percent() const { return int(std::lround(_volume * 100)); }
  void SetPercent(int value) { SetVolume(std::clamp(float(value) / 100, 0.f, 1.f)); }
  void SetMute(bool isMute);
  void SetTemporaryVolume(float volume);
  void CleanTemporaryVolume() { SetTemporaryVolume(1); }
  void SetPlayableNum(int num = INT32_MAX, int attenuationNum = 0, float attenuationRatio = 0.8f);
  void Stop(const std::string& name);
  void Clean(bool isForce = false);
  void FadeOut(Engine::Ptr<Engine::Component> host, float duration);
  // None when every channel that may be taken plays a loop.
  std::shared_ptr<AudioSourceChannel> GetPlayableChannel(const std::string& reuseFileName = {},
                                                         int64_t reuseUnitID = -1);

 private:
  std::shared_ptr<AudioSourceChannel> Choose(const std::string& reuseFileName, int64_t reuseUnitID) const;
  double Rank(const AudioSourceChannel& c) const;  // the highest is taken over first
  void Attenuate();
  float _volume = 0.5f;
};
