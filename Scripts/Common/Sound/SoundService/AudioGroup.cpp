#include "Scripts/Common/Sound/SoundService/AudioGroup.h"

using namespace Engine;

// ---------------------------------------------------------------- channels
AudioSourceChannel::AudioSourceChannel(const AudioGroup& parentGroup) : _parentGroup(&parentGroup) {}
void AudioSourceChannel::Apply(float factor) { Source->SetVolume(_volume * _parentGroup->Volume() * factor); }
void AudioSourceChannel::Play(ClipRef clip, float volume, bool isLoop, std::string name) {
  Name = std::move(name);
  EndFade();
  _isFadeOut = false;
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

// ---------------------------------------------------------------- the group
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
