#include "Scripts/Common/Sound/SoundService/AudioGroup.h"

using namespace Engine;

AudioGroup::AudioGroup(SoundData::Category category, ChannelPriorityType priority, int num,
                       int attenuationNum, float attenuationRatio)
    : Category(category),
      Num(num),
      AttenuationNum(attenuationNum),
      AttenuationRatio(attenuationRatio),
      ChannelPriority(priority) {
  for (int i = 0; i < num; ++i) Channels.push_back(std::make_shared<AudioSourceChannel>(*this));
  SetVolume(_volume);
}

AudioGroup::~AudioGroup() {
  for (auto& c : Channels) {
    c->EndFade();
    c->Clean(true);
  }
}

void AudioGroup::SetVolume(float volume) {
  if (volume == _volume) return;
  _volume = volume;
  CleanTemporaryVolume();
}

void AudioGroup::SetMute(bool isMute) {
  for (auto& c : Channels) c->Source->SetMute(isMute);
}

void AudioGroup::SetTemporaryVolume(float volume) {
  for (auto& c : Channels) c->Apply(volume);
}

void AudioGroup::SetPlayableNum(int num, int attenuationNum, float attenuationRatio) {
  for (int i = 0; i < Num; ++i) Channels[size_t(i)]->IsPlayable = i < num;
  AttenuationNum = attenuationNum;
  AttenuationRatio = attenuationRatio;
}

void AudioGroup::Stop(const std::string& name) {
  for (auto& c : Channels)
    if (c->Name == name) c->Stop();
}

void AudioGroup::Clean(bool isForce) {
  for (auto& c : Channels) c->Clean(isForce);
}

void AudioGroup::FadeOut(Ptr<Component> host, float duration) {
  for (auto& c : Channels) host->Run(AudioSourceChannel::FadeOut(c, duration));
}

double AudioGroup::Rank(const AudioSourceChannel& c) const {
  double place = c.Source->Seconds();
  return ChannelPriority == ChannelPriorityType::START_TIME ? place : place - c.Source->clip()->Seconds();
}

std::shared_ptr<AudioSourceChannel> AudioGroup::Choose(const std::string& reuseFileName,
                                                       int64_t reuseUnitID) const {
  for (auto& c : Channels)
    if (!reuseFileName.empty() && c->Name == reuseFileName) return c;
  for (auto& c : Channels)
    if (reuseUnitID != -1 && c->UnitID == reuseUnitID) return c;
  for (auto& c : Channels)
    if (c->IsPlayable && !c->Source->IsPlaying()) return c;
  std::shared_ptr<AudioSourceChannel> best;
  for (auto& c : Channels)
    if (c->IsPlayable && !c->Source->loop() && (!best || Rank(*c) > Rank(*best))) best = c;
  return best;
}

std::shared_ptr<AudioSourceChannel> AudioGroup::GetPlayableChannel(const std::string& reuseFileName,
                                                                   int64_t reuseUnitID) {
  auto channel = Choose(reuseFileName, reuseUnitID);
  if (channel && AttenuationNum > 0) Attenuate();
  return channel;
}

// Older sounds step back with each new one, so that many at once stay a mix and not a noise.
void AudioGroup::Attenuate() {
  std::vector<AudioSourceChannel*> playing;
  for (auto& c : Channels)
    if (c->Source->IsPlaying() && !c->Source->loop()) playing.push_back(c.get());
  std::ranges::stable_sort(playing, {}, [this](auto* c) { return Rank(*c); });
  for (size_t i = size_t(std::max(0, Num - AttenuationNum)); i < playing.size(); ++i)
    playing[i]->Source->SetVolume(playing[i]->Source->volume() * AttenuationRatio);
}
