// The face of a small figure: its upper and its lower half play on tracks of their own.
#pragma once
#include "Screens/Unit/SDCharacter/SDAnimationControl.h"

class SDTrackSwitchControl {
 public:
  SDTrackSwitchControl(std::shared_ptr<Engine::Figure> animationState, int trackIndex)
      : _animationState(std::move(animationState)), _trackIndex(trackIndex) {}
  ~SDTrackSwitchControl() {
    if (auto now = _animationState->Now(_trackIndex)) now->cue.clear();
  }
  void Set(const std::string& animationName, float mixDuration, int priority, bool force);
  void Reset(float mixDuration);
  SDEventStream OnEventReceived;

 private:
  std::shared_ptr<Engine::Figure> _animationState;
  int _trackIndex, _nowPriority = -1;
};

class SDFacialControl {
 public:
  static constexpr int FacialUpTrack = 2, FacialLowTrack = 3;
  explicit SDFacialControl(const std::shared_ptr<Engine::Figure>& animationState)
      : FacialUpTrackControl(animationState, FacialUpTrack),
        FacialLowTrackControl(animationState, FacialLowTrack) {}
  SDTrackSwitchControl FacialUpTrackControl, FacialLowTrackControl;
};

// Waits for what a motion tells.
struct SkeletonAwaiter {
  static Engine::Task<SDTrackEntry> WaitStart(SDTrackEntry trackEntry, Engine::Token cancellation);
  static Engine::Task<SDTrackEntry> WaitEnd(SDTrackEntry trackEntry, Engine::Token cancellation);
  static Engine::Task<SDTrackEntry> WaitComplete(SDTrackEntry trackEntry, Engine::Token cancellation);
  // All events that came with the first one of these names.
  static Engine::Task<std::vector<SDAnimationEvent>> WaitTriggeredEvent(SDTrackEntry trackEntry,
                                                                        std::vector<std::string> eventNames,
                                                                        Engine::Token cancellation);
};
