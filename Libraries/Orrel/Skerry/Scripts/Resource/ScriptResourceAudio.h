// One channel of sound with the clips that a script loaded for it: the music, the effects, or one voice.
#pragma once
#include "Engine/Sound/Mixer.h"
#include "Libraries/Orrel/Skerry/Scripts/Resource/BaseScriptResource.h"

class ScriptResourceAudio : public BaseScriptResource {
 public:
  void Clear() override;
  void AddAudio(const std::string& title, float volumeScale, bool isLoop, const std::string& url);
  bool Has(const std::string& title) const { return _audioContentDict.Contains(title); }
  const std::string& Title() const { return _title; }  // of the clip that is set
  std::shared_ptr<Engine::SoundSource> AudioSource() const { return _audioSource; }

  // While a load is pending these do nothing. A title that was not loaded is an error.
  void SetAudioSourceOnly(const std::string& title, std::optional<bool> overrideLoop = {});
  void Play(const std::string& title = {},
            std::optional<bool> overrideLoop = {});  // no title: the last again
  void PlayOneShot(const std::string& title);        // over whatever plays
  void Pause();
  void UnPause();
  void Stop();
  bool IsPlaying() const { return _audioSource->IsPlaying(); }

  float Volume() const { return _volume; }  // the script's; the player's and the clip's own come on top
  void SetVolume(float volume);
  // While the clip fades out, this is heard in place of the volume, whatever becomes of that meanwhile.
  std::optional<float> FadingVolume() const { return _fadingVolume; }
  void SetFadingVolume(std::optional<float> volume);
  void SyncVolumeFromType() { SetVolume(_volume); }
  bool IsMute() const { return _isMute; }
  void SetMute(bool isMute);
  bool IsLoop() const { return _audioSource->loop(); }
  void SetLoop(bool isLoop) { _audioSource->SetLoop(isLoop); }

 protected:
  Engine::Ptr<ScriptStageEffectController> AddController() override;
  void OnDestroy() override;

 private:
  struct AudioContent {
    float VolumeScale;
    bool IsLoop;
    Engine::ClipRef AudioClip;
  };
  const AudioContent& Content(const std::string& title) const;
  float VolumeOf(const AudioContent& content) const;
  void Silence();

  std::string _title;
  float _volume = 1;
  std::optional<float> _fadingVolume;
  bool _isMute = false;
  std::shared_ptr<Engine::SoundSource> _audioSource = std::make_shared<Engine::SoundSource>();
  std::vector<std::unique_ptr<Engine::SoundSource>> _oneShots;
  Engine::Map<std::string, AudioContent> _audioContentDict;
};
