#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceAudio.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffectController.h"
#include "Libraries/Orrel/Skerry/Scripts/Exception/ScriptExceptions.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/ScriptResourceManager.h"
#include "Libraries/Orrel/Utils/LogUtil.h"

using namespace Engine;

Ptr<ScriptStageEffectController> ScriptResourceAudio::AddController() {
  return object()->Add<ScriptStageEffectController>();
}
void ScriptResourceAudio::Clear() {
  BaseScriptResource::Clear();
  Silence();
  _title.clear();
  _volume = 1;
  _fadingVolume.reset();
  SetMute(false);
  _audioContentDict.clear();
}
void ScriptResourceAudio::OnDestroy() {
  BaseScriptResource::OnDestroy();
  Silence();
}
void ScriptResourceAudio::Silence() {
  _audioSource->SetClip(nullptr);
  _oneShots.clear();
}

void ScriptResourceAudio::AddAudio(const std::string& title, float volumeScale, bool isLoop,
                                   const std::string& url) {
  if (!url.ends_with(".ogg")) return LogUtil::LogWarning("[Orrel.Skerry]Audio file not loaded. url:" + url);
  Load<ClipRef>(url, [=, this](ClipRef clip) { _audioContentDict.Set(title, {volumeScale, isLoop, clip}); });
}
const ScriptResourceAudio::AudioContent& ScriptResourceAudio::Content(const std::string& title) const {
  if (auto* content = _audioContentDict.Find(title)) return *content;
  throw ScriptResourceException("指定されたリソースは登録されていません。");
}

// ---------------------------------------------------------------- playing
void ScriptResourceAudio::SetAudioSourceOnly(const std::string& title, std::optional<bool> overrideLoop) {
  if (title.empty() || !IsLoaded()) return;
  const AudioContent& content = Content(title);
  _title = title;
  _audioSource->SetClip(content.AudioClip);
  _audioSource->SetLoop(overrideLoop.value_or(content.IsLoop));
  _audioSource->SetVolume(VolumeOf(content));
}
void ScriptResourceAudio::Play(const std::string& title, std::optional<bool> overrideLoop) {
  if (!IsLoaded()) return;
  SetAudioSourceOnly(title, overrideLoop);
  if (_title.empty()) return;
  _audioSource->Stop();
  _audioSource->Play();
}
void ScriptResourceAudio::PlayOneShot(const std::string& title) {
  if (!IsLoaded()) return;
  const AudioContent& content = Content(title);
  std::erase_if(_oneShots, [](auto& source) { return !source->IsPlaying(); });
  SoundSource& source = *_oneShots.emplace_back(std::make_unique<SoundSource>());
  source.SetClip(content.AudioClip);
  source.SetVolume(VolumeOf(content));
  source.SetMute(_isMute);
  source.Play();
}
void ScriptResourceAudio::Pause() {
  if (IsLoaded() && IsPlaying()) _audioSource->Pause();
}
void ScriptResourceAudio::UnPause() {
  if (IsLoaded() && _audioSource->IsPaused()) _audioSource->Resume();
}
void ScriptResourceAudio::Stop() {
  if (!IsLoaded()) return;
  _audioSource->Stop();
  _oneShots.clear();
}

// ---------------------------------------------------------------- volume
float ScriptResourceAudio::VolumeOf(const AudioContent& content) const {
  const float typeVolume = _manager ? _manager->GetTypeVolume(Type()) : 1;
  return std::clamp(typeVolume * _fadingVolume.value_or(_volume) * content.VolumeScale, 0.f, 1.f);
}
void ScriptResourceAudio::SetFadingVolume(std::optional<float> volume) {
  _fadingVolume = volume;
  SetVolume(_volume);
}
void ScriptResourceAudio::SetVolume(float volume) {
  _volume = std::clamp(volume, 0.f, 1.f);
  if (auto* content = _audioContentDict.Find(_title)) _audioSource->SetVolume(VolumeOf(*content));
}
void ScriptResourceAudio::SetMute(bool isMute) {
  _isMute = isMute;
  _audioSource->SetMute(isMute);
  for (auto& source : _oneShots) source->SetMute(isMute);
}
