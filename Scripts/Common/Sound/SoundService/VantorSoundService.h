// The game's sounds: music with loop points, concert songs, effects, voices, and the clips they play from.
#pragma once
#include "Libraries/Orrel/AssetCatalog/Scripts/ILoadAssetOperation.h"
#include "Scripts/Common/ResourceLoadingQueueManager.h"
#include "Scripts/Common/Sound/SoundMusicHandle/AudioSourceMusicHandle.h"
#include "Scripts/Common/Sound/SoundService/AudioGroup.h"
#include "Scripts/Common/Sound/SoundService/ISoundService.h"

struct MusicLoopPoint;

class VantorSoundService : public ISoundService, public Engine::Object {
 public:
  static constexpr const char* ADDRESS_STATIC_BGM = "Sound/BGM/bgm_{0:D4}.ogg";
  static constexpr const char* ADDRESS_STATIC_SONG = "Sound/Song/song_{0:D4}.ogg";
  static constexpr double RESERVE_LOOP_TIME = 2;

  explicit VantorSoundService(Engine::Ptr<Engine::Component> executor);

  void Init() override;
  void Clean() override;
  void UpdateProc() override;
  void Abort() override { _voiceLoadingQueueManager.Abort(); }
  void OnSceneChange() override;
  double getDspClock() override { return Engine::Mixer::Main().Clock(); }
  void SetMuteUnFocused(bool isMute) override { _isMuteUnFocused = isMute; }

  Engine::Task<> PreloadBGM(int musicId, std::string overrideAddress = "") override;
  Engine::Task<> PreloadSE(std::string fileName, bool isPermanent = false) override;
  Engine::Task<> PreloadVoice(std::string address, bool isPermanent = false) override;
  void UnloadBGMCache(int musicId) override;
  void UnloadSECache(const std::string& fileName) override;
  void UnloadVoiceCache(const std::string& address) override;
  void UnloadAllVoiceCache() override;
  void UnloadCacheAll() override;
  void UnloadPermanentCache() override;

  int VolumeBGM() const override { return PercentOf(_audioGroupBGM); }
  void SetVolumeBGM(int value) override;
  int CurrentBGMMusicID() const override { return _currentBGMMusicID; }
  int WantedBGMMusicID() const override { return _wantedBGMMusicID; }
  bool IsPlayingBGM() const override { return _bgmHandle && _bgmHandle->IsPlaying(); }
  double PlayTimeBGM() override { return _bgmHandle ? _bgmHandle->PlayTime() : 0; }
  double TotalLengthBGM() const override { return _bgmHandle ? _bgmHandle->Length() : 0; }
  void PlayBGM(int musicId, float volume = 1, float crossFadeTime = 0.25f, bool isLoop = true) override;
  void StopBGM(float crossFadeTime = 0.25f) override;
  void PauseBGM() override;
  void UnPauseBGM() override;
  void SetLoopBGM(int musicId, bool isLoop) override;
  void SeekPlayingBGM(double time) override;
  float GetBGMLength(int musicId) const override;

  int VolumeSE() const override;
  void SetVolumeSE(int value) override;
  void PlaySE(const std::string& fileName, SE::Type type = SE::Type::NONE, float volume = 1,
              bool isLoop = false) override;
  void StopSE(const std::string& fileName, SE::Type type = SE::Type::NONE) override;
  void StopSEAll(SE::Type type = SE::Type::NONE) override;
  void ChangeModeSE(SE::Mode mode = SE::Mode::DEFAULT) override;

  int VolumeVoice() const override { return PercentOf(_audioGroupVoice); }
  void SetVolumeVoice(int value) override;
  void PlayVoice(int64_t unitId, const std::string& fileName, int voiceId = 0,
                 std::function<void(bool)> onFinish = {}) override;
  std::shared_ptr<Engine::SoundSource> GetAudioSourceVoice(int64_t unitId,
                                                           const std::string& fileName) override;
  void StopVoice(float fadeTime) override;

  int VolumeSong() const override { return PercentOf(_audioGroupSong); }
  void SetVolumeSong(int value) override;
  Engine::Task<std::shared_ptr<ISoundMusicHandle>> LoadSong(int songId) override;
  void StopSong(float duration) override;
  void SetSongTemporaryVolume(float volume) override;
  void CleanSongTemporaryVolume() override;

  static inline int VoiceMaxRunners = 5;                // voices loaded at once; of the app configuration
  int VoiceRefCount(const std::string& address) const;  // -1 when it is not known

 protected:
  using Group = std::shared_ptr<AudioGroup>;
  void InitSong();
  Group CreateAudioGroup(SoundData::Category category, int audioSourceNum, int attenuationNum = 0,
                         float attenuationRatio = 0.8f);

 private:
  enum class LoadFlag { NONE, LOADING, LOADED, ERROR, RELEASE };
  struct VoiceInfo {
    std::string Address;
    LoadFlag Flag = LoadFlag::LOADING;
    Engine::ClipRef Clip;
    int RefCount = 1;
    LoadAssetOperation<Engine::ClipRef> Handle;
    Engine::Completion<> Loaded{nullptr};
  };
  struct PendingSE {
    std::string fileName;
    SE::Type type;
    bool stopped = false;
  };
  static int PercentOf(const Group& group) { return group ? group->Percent() : 0; }
  void OnFocus(bool focus);
  AudioGroup* GroupOf(SE::Type type) const;
  Engine::ClipRef SEClip(const std::string& fileName) const;
  std::string MusicAddress(int musicId) const;

  Engine::Task<> StartBGM(int musicId, float volume, float crossFadeTime, Engine::Token run);
  Engine::Task<> EndBGM(float crossFadeTime, Engine::Token run);
  Engine::Task<> SetupLoop(int musicId);
  void StepLoop();
  Engine::Task<> PlaySELater(std::shared_ptr<PendingSE> pending, float volume, bool isLoop);
  Engine::Routine LoadVoice(std::shared_ptr<VoiceInfo> info);
  Engine::Routine WaitForVoiceFinish(std::shared_ptr<AudioSourceChannel> channel,
                                     std::function<void(bool)> onFinish);

  std::map<SoundData::Category, Group> _audioGroupDic;
  Engine::Ptr<Engine::Component> _executor;
  bool _isMuteUnFocused = true;

  std::map<int, Engine::ClipRef> _audioClipBGMList;
  std::map<int, int> _refCountBGMList;
  Group _audioGroupBGM;
  std::shared_ptr<AudioSourceMusicHandle> _bgmHandle;
  int _currentBGMMusicID = 0;
  int _wantedBGMMusicID = 0;  // what the last call asked for
  int _bgmAskedInFrame = -1;
  Engine::CancelSource _bgmRun;
  bool _isLoopBGM = false, _isStartingBGM = false;
  std::shared_ptr<MusicLoopPoint> _loopPointSo;
  double _loopStartTime = 0, _loopEndTime = 0;
  float _loopCoolTime = 0;
  int _loopCount = 0, _loopMusicId = 0;

  Group _audioGroupSong;
  std::shared_ptr<AudioSourceMusicHandle> _songHandle;
  Engine::CancelSource _cts;

  std::map<std::string, Engine::ClipRef> _audioClipSEList, _audioClipSEListPermanent;
  std::map<std::string, int> _refCountSEList;
  std::map<SE::Type, Group> _audioGroupSEDic;
  std::vector<std::shared_ptr<PendingSE>> _pendingSE;

  std::map<std::string, std::shared_ptr<VoiceInfo>> _voiceDict;
  ResourceLoadingQueueManager _voiceLoadingQueueManager;
  Group _audioGroupVoice;
  Engine::Running _waitForVoiceFinish;
};
