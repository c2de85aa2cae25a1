/*
 * Plays a loop on one track and one-time motions on a higher one. A one-time motion clears the
 * loop track and keeps its time, and ToLoop starts the loop again from there or from the shared
 * clock. Priority, play mode and the complete flag decide whether a request takes over, waits or
 * is refused. OnUpdate has to run each frame, as it counts down delayed requests and moves the
 * shared clock on.
 */
#include "Scripts/Common/SDCharacter/SDAnimationControl.h"

using namespace Engine;

constexpr float BACK_TO_LOOP_MIX = .2f;

SDAnimationControl::SDAnimationControl(std::shared_ptr<Figure> animationState, float mixDuration,
                                       int danceType)
    : DanceType(danceType), _animationState(std::move(animationState)), _mixDuration(mixDuration) {}
// The callbacks hold a raw this, so they are taken off the two current entries before it dies.
SDAnimationControl::~SDAnimationControl() {  // the figure may live on in its view
  for (auto& e : {_loopTrack, _oneTimeTrack})
    if (e) e->cue.clear(), e->completed.clear();
}

void SDAnimationControl::PlayOneTimeAnimation(const std::string& name, int priority, bool isForce,
                                              bool isHoldEndPose, float trackTime, float timeScale,
                                              float delay) {
  // A delayed request is neither looked up nor weighed by priority until it is due. OnUpdate then
  // calls again without the delay.
  if (delay > 0) {
    _delayPlayList.push_back(
        {delay, name, PlayMode::ONE_TIME, isForce, trackTime, timeScale, priority, isHoldEndPose, true});
    return;
  }
  const FigureMotion* motion = _animationState->motions->Find(name);
  // An equal priority takes over. With 12 in charge, an unforced 11 is dropped, not queued.
  if (!motion || (!isForce && priority < _priority)) return;
  _priority = priority;
  _isComplete = false;
  _playMode = PlayMode::ONE_TIME;
  auto entry = _oneTimeTrack = _animationState->Play(TRACK_ID_ONE_TIME, motion, false, _mixDuration);
  entry->time = trackTime;
  entry->scale = timeScale;
  Publish(entry);
  entry->completed.push_back([this, isHoldEndPose](FigureEntry& e) {
    // An entry that has been replaced may still report its end, and must not touch the state of
    // its successor.
    if (_oneTimeTrack.get() != &e) return;
    _isComplete = true;
    // Falls back even when the pose is held, so a request with DEFAULT can follow a held motion.
    _priority = Priority::DEFAULT;
    if (!isHoldEndPose) ToLoop(BACK_TO_LOOP_MIX);
  });
  PauseLoop();
}

void SDAnimationControl::PlayLoopAnimation(const std::string& name, bool isForce, bool useCrossFade,
                                           float trackTime, float delay) {
  if (delay > 0) {
    _delayPlayList.push_back(
        {delay, name, PlayMode::LOOP, isForce, trackTime, 1, Priority::DEFAULT, false, useCrossFade});
    return;
  }
  const FigureMotion* motion = _animationState->motions->Find(name);
  if (!motion) return;
  // A loop may take over when it is forced, or when no one-time motion is still running. This
  // counts only while the loop track is not paused; a paused one just notes the new motion and its
  // start time.
  const bool free = isForce || _playMode != PlayMode::ONE_TIME || _isComplete;
  if (auto now = _animationState->Now(TRACK_ID_LOOP)) {
    if (now->motion == motion) {
      if (free) ToLoop(_mixDuration);
      return;
    }
    _currentLoopAnimation = motion;
    if (!now->motion) {  // paused: the new loop begins when the loop goes on
      _loopTrackTime = trackTime;
      return;
    }
  }
  _currentLoopAnimation = motion;
  // With the shared clock in use, the trackTime argument has no effect.
  StartLoop(UseSyncElapsedTime ? SyncLoopTrackTime() : std::max(0.f, trackTime),
            useCrossFade ? _mixDuration : 0);
  if (free) ToLoop(_mixDuration);
}

bool SDAnimationControl::LoopIsPaused() const {
  auto now = _animationState->Now(TRACK_ID_LOOP);
  // An entry without a motion means paused; no entry at all means that there is no loop to go on
  // with.
  return now && !now->motion;
}
void SDAnimationControl::StartLoop(float trackTime, float mix) {
  _loopTrack = _animationState->Play(TRACK_ID_LOOP, _currentLoopAnimation, true, mix);
  _loopTrack->time = trackTime;
  _loopTrack->cue.push_back([this](FigureEntry& e, const SDAnimationEvent& event) {
    if (event.name == "end_anim" && UseSyncElapsedTime) e.time = SyncLoopTrackTime();
  });
  Publish(_loopTrack);
}
void SDAnimationControl::PauseLoop() {
  if (!_loopTrack || LoopIsPaused()) return;
  // Taken before the track is cleared: a loop stopped at 1.3 s goes on at 1.3 s, unless the shared
  // clock is used.
  _loopTrackTime = _loopTrack->time;
  _animationState->Clear(TRACK_ID_LOOP, 0)->last = std::numeric_limits<float>::max();
}
void SDAnimationControl::ToLoop(float mix) {
  _playMode = PlayMode::LOOP;
  // The member is emptied before the track is cleared, so a completed callback of that entry finds
  // no match and returns.
  if (std::exchange(_oneTimeTrack, nullptr)) {
    _animationState->Clear(TRACK_ID_ONE_TIME, mix);
    _priority = Priority::DEFAULT;  // also when it was cut off: weaker ones must not be refused for ever
  }
  if (LoopIsPaused() && _currentLoopAnimation)
    StartLoop(UseSyncElapsedTime ? SyncLoopTrackTime() : _loopTrackTime, 0);
}
float SDAnimationControl::SyncLoopTrackTime() const {
  // The scale goes in before the remainder: 7.5 s at scale 2 is 15, which leaves 1 s on a loop of
  // 2 s.
  return _currentLoopAnimation ? std::fmod(ScaledSyncElapsedTime(), _currentLoopAnimation->length) : 0;
}

void SDAnimationControl::Publish(const SDTrackEntry& entry) {
  // Held weakly, because a strong pointer in the entry's own callback would keep the entry alive
  // for ever.
  entry->cue.push_back([this, weak = std::weak_ptr(entry)](FigureEntry& e, const SDAnimationEvent& event) {
    auto top = _animationState->Now(TRACK_ID_ONE_TIME);
    if (e.track == TRACK_ID_LOOP && top && top->motion) return;  // it runs unseen
    if (auto shared = weak.lock()) OnEventReceived(shared, event);
  });
}

void SDAnimationControl::OnUpdate() {
  const float dt = World::current->unscaledDelta;
  if (!_delayPlayList.empty()) {
    std::vector<DelayPlayInfo> due;
    for (auto& p : _delayPlayList)
      if ((p.TimeLeft -= dt * TimeScale()) <= 0) due.push_back(p);
    // Due requests are copied out and erased before any is played, so one that is added meanwhile
    // cannot upset the loop. They play in the order they were asked for, not by their time left.
    std::erase_if(_delayPlayList, [](auto& p) { return p.TimeLeft <= 0; });
    for (auto& p : due)
      if (p.Mode == PlayMode::LOOP)
        PlayLoopAnimation(p.AnimationName, p.IsForce, p.UseCrossFade, p.TrackTime);
      else if (p.Mode == PlayMode::ONE_TIME)
        PlayOneTimeAnimation(p.AnimationName, p.Priority, p.IsForce, p.IsHoldEndPose, p.TrackTime,
                             p.TimeScale);
  }
  // Added unscaled, as ScaledSyncElapsedTime puts the time scale in on reading.
  if (IsOnUpdateSyncElapsedTime) SyncElapsedTime += dt;
}
