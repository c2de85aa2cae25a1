// The one way to every sound: `SoundManager::Inst()->PlayOKButtonSE();`
#pragma once
#include "Libraries/Orrel/Utils/SceneSingleton.h"
#include "Scripts/Common/Sound/SoundService/ISoundService.h"

class SoundManager : public SceneSingleton<SoundManager> {
 public:
  using SE = SoundData::SE;
  SoundManager();
  ~SoundManager() override;

  int HomeBgmMusicId = SoundData::BGM::BGM_0010;  // the home screen sets the player's own choice
  static inline int BattleMaxRunners = 3;         // effects preloaded at once; of the app configuration

  // Once the content catalog is ready. The record holds the player's volumes; none means the usual ones.
  template <class AppData>
  void Init(const AppData* appData) {
    _service->Init();
    ApplyAppVolumeSettings(appData);
  }
  void Init() { Init<SoundManager>(nullptr); }
  template <class AppData>
  void ApplyAppVolumeSettings(const AppData* appData) {
    int bgm = SoundData::DEFAULT_VOLUME_BGM, se = SoundData::DEFAULT_VOLUME_SE,
        voice = SoundData::DEFAULT_VOLUME_VOICE;
    if constexpr (requires { int(appData->VolumeBGM); })
      if (appData) bgm = appData->VolumeBGM, se = appData->VolumeSE, voice = appData->VolumeVoice;
    SetVolumeBGM(bgm);
    SetVolumeSE(se);
    SetVolumeVoice(voice);
  }

  void Clean() { _service->Clean(); }
  void Abort() { _service->Abort(); }
  void OnSceneChange() { _service->OnSceneChange(); }
  double getDspClock() { return _service->getDspClock(); }
  void SetMuteUnFocused(bool isMute) { _service->SetMuteUnFocused(isMute); }

  Engine::Task<> PreloadBGM(int musicId, std::string overrideAddress = "") {
    return _service->PreloadBGM(musicId, std::move(overrideAddress));
  }
  Engine::Task<> PreloadSE(std::string fileName, bool isPermanent = false) {
    return _service->PreloadSE(std::move(fileName), isPermanent);
  }
  Engine::Task<> PreloadVoice(std::string fileName, bool isPermanent = false) {
    return _service->PreloadVoice(std::move(fileName), isPermanent);
  }
  void UnloadBGMCache(int musicId) { _service->UnloadBGMCache(musicId); }
  void UnloadSECache(const std::string& fileName) { _service->UnloadSECache(fileName); }
  void UnloadVoiceCache(const std::string& fileName) { _service->UnloadVoiceCache(fileName); }
  void UnloadAllVoiceCache() { _service->UnloadAllVoiceCache(); }
  void UnloadCacheAll() { _service->UnloadCacheAll(); }
  void UnloadPermanentCache() { _service->UnloadPermanentCache(); }

  // Music. Its volume is that of the concert songs, too.
  int VolumeBGM() const { return _service->VolumeBGM(); }
  void SetVolumeBGM(int value) {
    _service->SetVolumeSong(value);
    _service->SetVolumeBGM(value);
  }
  int CurrentBGMMusicID() const { return _service->CurrentBGMMusicID(); }
  int WantedBGMMusicID() const { return _service->WantedBGMMusicID(); }
  bool IsPlayingBGM() const { return _service->IsPlayingBGM(); }
  double PlayTimeBGM() { return _service->PlayTimeBGM(); }
  double TotalLengthBGM() const { return _service->TotalLengthBGM(); }
  void PlayBGM(int musicId, float volume = 1, float crossFadeTime = 0.25f, bool isLoop = true) {
    _service->PlayBGM(musicId, volume, crossFadeTime, isLoop);
  }
  void PlayHomeBGM(float volume = 1, float crossFadeTime = 0.25f, bool isLoop = true) {
    PlayBGM(HomeBgmMusicId, volume, crossFadeTime, isLoop);
  }
  void StopBGM(float crossFadeTime = 0.25f) { _service->StopBGM(crossFadeTime); }
  void PauseBGM() { _service->PauseBGM(); }
  void UnPauseBGM() { _service->UnPauseBGM(); }
  void SetLoopBGM(int musicId, bool isLoop) { _service->SetLoopBGM(musicId, isLoop); }
  void SeekPlayingBGM(double time) { _service->SeekPlayingBGM(time); }
  float GetBGMLength(int musicId) const { return _service->GetBGMLength(musicId); }

  // Effects.
  int VolumeSE() const { return _service->VolumeSE(); }
  void SetVolumeSE(int value) { _service->SetVolumeSE(value); }
  void PlaySE(const std::string& fileName, SE::Type type = SE::Type::NONE, float volume = 1,
              bool isLoop = false) {
    _service->PlaySE(fileName, type, volume, isLoop);
  }
  void PlayCommonSE(const std::string& fileName, float volume = 1) {
    PlaySE(fileName, SE::Type::COMMON, volume);
  }
  void PlayReturnButtonSE() { PlayCommonSE(SE::SE_COMMON_RETURN_BUTTON); }
  void PlayOKButtonSE() { PlayCommonSE(SE::SE_COMMON_OK); }
  void PlayButtonSE() { PlayCommonSE(SE::SE_COMMON_BUTTON); }
  void StopSE(SE::Type type = SE::Type::NONE) { _service->StopSEAll(type); }
  void StopSE(const std::string& fileName, SE::Type type = SE::Type::NONE) {
    _service->StopSE(fileName, type);
  }
  void ChangeModeSE(SE::Mode mode = SE::Mode::DEFAULT) { _service->ChangeModeSE(mode); }
  Engine::Task<> PreloadContentEventSE(Engine::Ptr<Engine::Component> executor);

  // Voices.
  int VolumeVoice() const { return _service->VolumeVoice(); }
  void SetVolumeVoice(int value) { _service->SetVolumeVoice(value); }
  void PlayVoice(int64_t unitId, const std::string& fileName, int voiceId = 0,
                 std::function<void(bool)> onFinish = {}) {
    _service->PlayVoice(unitId, fileName, voiceId, std::move(onFinish));
  }
  std::shared_ptr<Engine::SoundSource> GetAudioSourceVoice(int64_t unitId, const std::string& fileName) {
    return _service->GetAudioSourceVoice(unitId, fileName);
  }
  void StopVoice(float fadeTime = 0.1f) { _service->StopVoice(fadeTime); }

  // Concert songs.
  int VolumeSong() const { return _service->VolumeSong(); }
  void SetVolumeSong(int value) { _service->SetVolumeSong(value); }
  Engine::Task<std::shared_ptr<ISoundMusicHandle>> LoadSong(int songId) { return _service->LoadSong(songId); }
  void StopSong(float duration) { _service->StopSong(duration); }
  void SetSongTemporaryVolume(float volume) { _service->SetSongTemporaryVolume(volume); }
  void CleanSongTemporaryVolume() { _service->CleanSongTemporaryVolume(); }

 protected:
  void OnCreate() override;
  void OnUpdate() override { _service->UpdateProc(); }

 private:
  std::unique_ptr<ISoundService> _service;
};
