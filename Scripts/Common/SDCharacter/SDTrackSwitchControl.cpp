/*
 * Plays a looping motion on one track and guards it by priority, passing its events on to
 * OnEventReceived.
 */
#include "Scripts/Common/SDCharacter/SDTrackSwitchControl.h"

using namespace Engine;

void SDTrackSwitchControl::Set(const std::string& animationName, float mixDuration, int priority,
                               bool force) {
  // An equal priority replaces the motion; after Reset the bar is -1, so 0 gets through.
  if (!force && priority < _nowPriority) return;
  const FigureMotion* motion = _animationState->motions->Find(animationName);
  if (!motion) return Log::Write(LogType::WARNING, "no such face: " + animationName);
  _nowPriority = priority;
  auto entry = _animationState->Play(_trackIndex, motion, true, mixDuration);
  // The callback is stored in the entry itself, so a strong pointer would keep the entry alive for
  // good.
  entry->cue.push_back([this, weak = std::weak_ptr(entry)](FigureEntry&, const SDAnimationEvent& event) {
    if (auto shared = weak.lock()) OnEventReceived(shared, event);
  });
}
void SDTrackSwitchControl::Reset(float mixDuration) {
  _nowPriority = -1;
  _animationState->Clear(_trackIndex, mixDuration);
}
