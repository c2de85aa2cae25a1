// One looping track of a small figure, with a priority of its own.
#pragma once
#include "Scripts/Common/SDCharacter/SDAnimationControl.h"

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
