// A piece on two audio sources that hand over to each other at a loop point.
#pragma once
#include "Engine/Engine.h"
#include "Engine/Sound/Mixer.h"
#include "Scripts/Common/Sound/SoundMusicHandle/ISoundMusicHandle.h"

class AudioSourceMusicHandle final : public ISoundMusicHandle, public Engine::Object {
 public:
  static constexpr double PLAY_SCHEDULE_DELAY = 2;

  AudioSourceMusicHandle(std::shared_ptr<Engine::SoundSource> first,
                         std::shared_ptr<Engine::SoundSource> second, Engine::ClipRef clip);
  ~AudioSourceMusicHandle() override { Dispose(); }
  bool IsPlaying() const override;
  double StartDspClock() const override { return _startDspClock; }
  double PlayTime() override;
  double Length() const override { return _length; }
  void Dispose() override;
  void Seek(double time) override;
  Engine::Task<> Prepare() override;
  void Play(double deltaTime = 0) override;
  void Pause() override;
  void PauseResume() override;
  void Stop() override;
  void ReserveLoop(double startTime, double endTime) override;

  bool IsReservedLoop() const;
  bool IsPaused() const { return _isPause; }
  bool IsPreparing() const { return _isPrepareMute; }
  float Volume() const { return _volume; }
  void SetVolume(float volume);  // kept back while it prepares
  Engine::Task<> FadeOut(float duration, Engine::Token token);

 private:
  double Now() const;
  std::shared_ptr<Engine::SoundSource> _sources[2];
  int _chMain = 0, _chSub = 1;
  double _startDspClock = 0, _nextStartDspClock = 0, _loopEndDspClock = 0, _pauseDspTime = 0, _length = 0;
  bool _isPrepareMute = false, _isPause = false, _disposed = false;
  float _volume = 0;
};
