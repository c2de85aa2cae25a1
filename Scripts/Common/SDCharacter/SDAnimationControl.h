// Plays the body motions of a small figure: a loop, and one-time motions over it by their priority.
#pragma once
#include "Engine/Figure/Figure.h"
#include "Scripts/Const/SDMotionConst.h"

using SDTrackEntry = Engine::FigureEntryPtr;
using SDAnimationEvent = Engine::FigureMotion::Cue;
using SDEventStream = Engine::Event<SDTrackEntry, SDAnimationEvent>;

class SDAnimationControl {
 public:
  static constexpr int TRACK_ID_LOOP = 1, TRACK_ID_ONE_TIME = 4;
  struct Priority {
    static constexpr int DEFAULT = 1, LIVE_DANCE = 10, LIVE_SKILL = 11, LIVE_EX_SKILL = 12, LIVE_RESULT = 13;
  };
  enum class PlayMode { NONE, ONE_TIME, LOOP };

  SDAnimationControl(std::shared_ptr<Engine::Figure> animationState, float mixDuration, int danceType);
  ~SDAnimationControl();
  SDAnimationControl(const SDAnimationControl&) = delete;

  // Motions that the figure lacks are ignored. `isHoldEndPose`: she keeps the last pose, and the loop waits.
  void PlayOneTimeAnimation(const std::string& animationName, int priority = Priority::DEFAULT,
                            bool isForce = false, bool isHoldEndPose = false, float trackTime = 0,
                            float timeScale = 1, float delay = 0);
  void PlayLoopAnimation(const std::string& animationName, bool isForce = false, bool useCrossFade = true,
                         float trackTime = 0, float delay = 0);
  void OnUpdate();

  float TimeScale() const { return _animationState->timeScale; }
  void SetTimeScale(float timeScale) { _animationState->timeScale = timeScale; }
  PlayMode CurrentPlayMode() const { return _playMode; }

  // Loops of several figures keep in step when all get the same time.
  bool UseSyncElapsedTime = false, IsOnUpdateSyncElapsedTime = true;
  float SyncElapsedTime = 0;
  float ScaledSyncElapsedTime() const { return SyncElapsedTime * TimeScale(); }
  float SyncLoopTrackTime() const;

  int DanceType;
  std::string GetDanceTypeStr() const { return SDUnitMotionFileNameConst::GetDanceTypeStr(DanceType); }
  std::string GetMotionName(SDUnitMotionFileNameConst::LiveMotionMode mode) const {
    return SDUnitMotionFileNameConst::GetMotionName(mode, DanceType);
  }
  SDEventStream OnEventReceived;

 private:
  struct DelayPlayInfo {
    float TimeLeft;
    std::string AnimationName;
    PlayMode Mode;
    bool IsForce;
    float TrackTime, TimeScale;
    int Priority;
    bool IsHoldEndPose, UseCrossFade;
  };
  void ToLoop(float mix);
  void PauseLoop();
  void StartLoop(float trackTime, float mix);
  void Publish(const SDTrackEntry& entry);
  bool LoopIsPaused() const;

  std::shared_ptr<Engine::Figure> _animationState;
  float _mixDuration, _loopTrackTime = 0;
  PlayMode _playMode = PlayMode::NONE;
  int _priority = Priority::DEFAULT;  // of the one-time motion in charge
  bool _isComplete = false;
  SDTrackEntry _loopTrack, _oneTimeTrack;
  const Engine::FigureMotion* _currentLoopAnimation = nullptr;
  std::vector<DelayPlayInfo> _delayPlayList;
};
