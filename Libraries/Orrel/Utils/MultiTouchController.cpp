/*
 * Turns touches, or the mouse when there are none, into swipes, flicks, long taps and taps.
 * OnUpdate feeds each point to TouchMain, which keeps one TouchInfo per finger in _touchList from
 * BEGAN until TouchFinaly removes it. OnTouchBegan receives the new TouchInfo, so a listener can
 * put its gesture handlers on it there. Moved and Released decide which gesture fits and call it
 * through Raise; a handler that returns true claims the finger, and no further gesture is tried
 * for it.
 */
#include "Libraries/Orrel/Utils/MultiTouchController.h"

#include "Engine/Engine.h"
#include "Engine/Ui/Interface.h"

using namespace Engine;

COMPONENT(MultiTouchController)
FIELDS_IN(MultiTouchController, Component, CanInput, LongTapTime, SwipeAndFlickRatio, IsTouchSimulation,
          _isDebugLogging)

namespace {
// The one of four handlers that fits the direction of a movement.
template <class T>
T ByDirection(Vector2 by, const T& left, const T& right, const T& up, const T& down) {
  // A tie counts as vertical, so (-4, 4) is up; no movement at all gives down.
  if (std::fabs(by.x) > std::fabs(by.y)) return by.x < 0 ? left : right;
  return by.y > 0 ? up : down;
}

}  // namespace

double MultiTouchController::TouchInfo::TouchingTime() const {
  return World::current->now[int(Clock::REAL)] - StartTime;
}
float MultiTouchController::TouchInfo::TouchingDistance() const {
  return std::hypot(LastPos.x - StartPos.x, LastPos.y - StartPos.y);
}
Vector2 MultiTouchController::TouchInfo::TouchingAxis() const {
  return {(LastPos.x - StartPos.x) / Interface::WIDTH, (LastPos.y - StartPos.y) / Interface::HEIGHT};
}
// Divides both axes by the mean of width and height, so the direction is not distorted as it would
// be in TouchingAxis. On an area of 1000 by 500, a move of 75 gives 0.1 either way.
Vector2 MultiTouchController::TouchInfo::TouchingAxisAvg() const {
  return (LastPos - StartPos) * (2 / (Interface::WIDTH + Interface::HEIGHT));
}
// Tests the longer axis, not the length: with a ratio of 0.1, a move of (0.08, 0.08) is not yet
// far.
bool MultiTouchController::IsFar(const TouchInfo& info) const {
  Vector2 by = info.TouchingAxisAvg();
  return std::max(std::fabs(by.x), std::fabs(by.y)) > SwipeAndFlickRatio;
}

void MultiTouchController::OnUpdate() {
  if (auto touches = Input::touches(); !touches.empty()) {
    for (auto& touch : touches) TouchMain(touch, touch.finger, touch.phase, touch.position);
    // A real touch ends the simulation for good unless something sets the flag again, so one tap
    // is not also handled as a mouse click.
    IsTouchSimulation = false;
  } else if (IsTouchSimulation) {
    // The mouse plays the finger -1. A held button is sent as MOVED even when it rests, which lets
    // a long tap ripen.
    Vector2 mouse = Input::position();
    if (Input::Down())
      TouchMain({}, -1, TouchPhase::BEGAN, mouse);
    else if (Input::Up())
      TouchMain({}, -1, TouchPhase::ENDED, mouse);
    else if (Input::Held())
      TouchMain({}, -1, TouchPhase::MOVED, mouse);
    if (float turn = Input::wheel().y; turn != 0 && OnWheelUpdate) OnWheelUpdate(turn);
  }
}
void MultiTouchController::TouchMain(const TouchPoint& touch, int fingerId, TouchPhase phase, Vector2 pos) {
  if (!CanInput) return;
  auto* tracked = _touchList.Find(fingerId);
  if (!tracked) {
    // A finger that starts over the interface is never tracked, and its later phases end here too,
    // since they are not BEGAN.
    if (phase != TouchPhase::BEGAN || IsPointerOverUi(pos)) return;
    auto info = std::make_shared<TouchInfo>();
    info->FingerId = fingerId;
    info->StartTime = World::current->now[int(Clock::REAL)];
    info->StartPos = info->LastPos = pos;
    info->StartPosRatio = {pos.x / Interface::WIDTH, pos.y / Interface::HEIGHT};
    _touchList.Add(fingerId, info);
    if (OnTouchBegan) OnTouchBegan(*info, touch);
    return;
  }
  auto info = *tracked;  // a handler may end the finger
  info->LastPos = pos;
  if (phase == TouchPhase::MOVED || phase == TouchPhase::STATIONARY) {
    // A claimed finger is dropped at once; what it does until its next BEGAN is ignored.
    if (!Moved(*info, touch)) TouchFinaly(fingerId, touch);
  } else if (phase == TouchPhase::ENDED) {
    Released(*info, touch);
    TouchFinaly(fingerId, touch);
  } else if (phase == TouchPhase::CANCELLED)
    TouchFinaly(fingerId, touch);
}
// True only if there is a handler and it claims the finger. With debug logging on, the name is
// written even when no handler is set.
bool MultiTouchController::Raise(Gesture gesture, TouchInfo& info, const TouchPoint& touch) const {
  if (_isDebugLogging) Log::Write(LogType::LOG, gesture.name);
  return gesture.handler && gesture.handler(info, touch);
}
bool MultiTouchController::Moved(TouchInfo& info, const TouchPoint& touch) {
  if (OnTouchMove) OnTouchMove(info, touch);
  if (info.OnTouchMove) info.OnTouchMove(info, touch);
  if (!info.Swiped && IsFar(info)) {
    // Set before the handlers run, so a finger swipes at most once. The general handler goes
    // first, and the one for the direction is asked only if that does not claim it.
    info.Swiped = true;
    if (Raise({"OnSwipe", info.OnSwipe}, info, touch)) return false;
    if (Raise(ByDirection<Gesture>(info.TouchingAxisAvg(), {"OnSwipeLeft", info.OnSwipeLeft},
                                   {"OnSwipeRight", info.OnSwipeRight}, {"OnSwipeUp", info.OnSwipeUp},
                                   {"OnSwipeDown", info.OnSwipeDown}),
              info, touch))
      return false;
  }
  // Fires while the finger is still down, at the first update past LongTapTime. A swipe that
  // nobody claimed does not prevent it.
  if (info.LongTapped || info.TouchingTime() <= LongTapTime) return true;
  info.LongTapped = true;
  return !Raise({"OnLongTap", info.OnLongTap}, info, touch);
}
// Measures from the start to the point of release. A flick that no handler claims still counts as
// a tap, as does an unclaimed long tap.
void MultiTouchController::Released(TouchInfo& info, const TouchPoint& touch) {
  if (IsFar(info)) {
    if (Raise({"OnFlick", info.OnFlick}, info, touch)) return;
    if (Raise(ByDirection<Gesture>(info.TouchingAxisAvg(), {"OnFlickLeft", info.OnFlickLeft},
                                   {"OnFlickRight", info.OnFlickRight}, {"OnFlickUp", info.OnFlickUp},
                                   {"OnFlickDown", info.OnFlickDown}),
              info, touch))
      return;
  }
  Raise({"OnTap", info.OnTap}, info, touch);
}
void MultiTouchController::TouchFinaly(int fingerId, const TouchPoint& touch) {
  auto* tracked = _touchList.Find(fingerId);
  if (!tracked) return;
  auto info = *tracked;
  // Stops a second round when a handler ends the same finger again, for instance by calling Clean.
  if (std::exchange(info->IsEnding, true)) return;
  // Runs on leaving the function, so the finger is removed even if a handler throws, and can still
  // be found while the handlers run.
  Finally remove([&] { _touchList.Remove(fingerId); });
  if (info->OnTouchFinaly) info->OnTouchFinaly(*info, touch);
  if (OnTouchFinaly) OnTouchFinaly(*info, touch);
}
// Ends the fingers with an empty touch and without a tap or flick; just the final handlers are
// called.
void MultiTouchController::Clean() {
  for (int finger : _touchList.Keys()) TouchFinaly(finger, {});
}
bool MultiTouchController::IsPointerOverUi(Vector2 pos) const { return bool(Interface::Hit(pos)); }
