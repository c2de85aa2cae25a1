// Plays the song of a live and repeats a part of it.
#pragma once
#include "Engine/Core/Scene.h"

class ISoundMusicHandle;

class LiveSongManager : public Engine::Component {
 public:
  // END_DURATION is the margin by which IsEnd comes before the full Length.
  static constexpr double RESERVE_LOOP_TIME = 2, END_DURATION = .1;
  using TimeEvent = std::function<void(double playTime)>;
  bool IsPlaying = false, IsPause = false, IsLoop = false;
  double Length = 0;

  Engine::Task<> InitAsync(int songId);
  Engine::Task<> Prepare();
  void Play(double deltaTime, TimeEvent onPlay, TimeEvent onPauseResume, TimeEvent onLoopBack);
  void Stop();
  void Pause(), PauseResume();
  void Dispose();
  // A loopCount of 0 means no limit, so a caller that wants no loop must not pass 0 for it.
  void SetLoop(double startTime, double endTime, int loopCount);  // 0: until the loop is switched off
  void SetSongTemporaryVolume(float volume);
  void CleanSongTemporaryVolume();
  double PlayTime() const;
  double StartDspClock() const;
  // Turns true shortly before the song is over: with a Length of 90, from a PlayTime of 89.9 on.
  // While Length is still 0, a PlayTime of 0 already counts as the end.
  bool IsEnd() const { return PlayTime() >= Length - END_DURATION; }

 protected:
  void OnUpdate() override;
  void OnDestroy() override { Dispose(); }

 private:
  std::shared_ptr<ISoundMusicHandle> Handle;
  double _loopStartTime = 0, _loopEndTime = 0, _prevPlayTime = 0;
  float _loopCoolTime = 0;
  int _loopCount = 0;
  TimeEvent _onPauseResumeEvent, _onLoopBackEvent;
};
