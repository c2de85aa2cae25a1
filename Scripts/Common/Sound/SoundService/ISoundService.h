// What plays the game's sounds. Volumes are 0 to 100.
#pragma once
#include "Engine/Sound/Mixer.h"
#include "Scripts/Common/Sound/SoundData.h"
#include "Scripts/Common/Sound/SoundMusicHandle/ISoundMusicHandle.h"

class ISoundService {
 public:
  using SE = SoundData::SE;
  virtual ~ISoundService() = default;
  virtual void Init() = 0;
  virtual void Clean() = 0;
  virtual void UpdateProc() = 0;  // every frame
  virtual void Abort() = 0;
  virtual void OnSceneChange() = 0;
  virtual double getDspClock() = 0;  // the audio output clock, in seconds
  virtual void SetMuteUnFocused(bool isMute) = 0;

  // Each ends when the clip is there, or cannot be had. Every preload takes one reference.
  virtual Engine::Task<> PreloadBGM(int musicId, std::string overrideAddress = "") = 0;
  virtual Engine::Task<> PreloadSE(std::string fileName, bool isPermanent = false) = 0;
  virtual Engine::Task<> PreloadVoice(std::string fileName, bool isPermanent = false) = 0;
  virtual void UnloadBGMCache(int musicId) = 0;
  virtual void UnloadSECache(const std::string& fileName) = 0;
  virtual void UnloadVoiceCache(const std::string& fileName) = 0;
  virtual void UnloadAllVoiceCache() = 0;
  virtual void UnloadCacheAll() = 0;
  virtual void UnloadPermanentCache() = 0;

  virtual int VolumeBGM() const = 0;
  virtual void SetVolumeBGM(int value) = 0;
  virtual int CurrentBGMMusicID() const = 0;
  virtual int WantedBGMMusicID() const = 0;  // what was asked for last; it may still be loading
  virtual bool IsPlayingBGM() const = 0;
  virtual double PlayTimeBGM() = 0;
  virtual double TotalLengthBGM() const = 0;
  virtual void PlayBGM(int musicId, float volume = 1, float crossFadeTime = 0.25f, bool isLoop = true) = 0;
  virtual void StopBGM(float crossFadeTime = 0.25f) = 0;
  virtual void PauseBGM() = 0;
  virtual void UnPauseBGM() = 0;
  virtual void SetLoopBGM(int musicId, bool isLoop) = 0;
  virtual void SeekPlayingBGM(double time) = 0;
  virtual float GetBGMLength(int musicId) const = 0;

  virtual int VolumeSE() const = 0;
  virtual void SetVolumeSE(int value) = 0;
  virtual void PlaySE(const std::string& fileName, SE::Type type = SE::Type::NONE, float volume = 1,
                      bool isLoop = false) = 0;
  virtual void StopSE(const std::string& fileName, SE::Type type = SE::Type::NONE) = 0;
  virtual void StopSEAll(SE::Type type = SE::Type::NONE) = 0;
  virtual void ChangeModeSE(SE::Mode mode = SE::Mode::DEFAULT) = 0;

  virtual int VolumeVoice() const = 0;
  virtual void SetVolumeVoice(int value) = 0;
  // onFinish hears whether the voice was played to its end.
  virtual void PlayVoice(int64_t unitId, const std::string& fileName, int voiceId = 0,
                         std::function<void(bool)> onFinish = {}) = 0;
  virtual std::shared_ptr<Engine::SoundSource> GetAudioSourceVoice(int64_t unitId,
                                                                   const std::string& fileName) = 0;
  virtual void StopVoice(float fadeTime) = 0;

  virtual int VolumeSong() const = 0;
  virtual void SetVolumeSong(int value) = 0;
  virtual Engine::Task<std::shared_ptr<ISoundMusicHandle>> LoadSong(int songId) = 0;
  virtual void StopSong(float duration) = 0;
  virtual void SetSongTemporaryVolume(float volume) = 0;
  virtual void CleanSongTemporaryVolume() = 0;
};
