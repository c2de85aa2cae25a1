/*
 * Moves and draws one near fan. Play, PlayEvent and SetPenlight only set goals; OnUpdate brings
 * motion, cheer and colours towards them over time. Draw and DrawLight both build their Figure
 * from that state, so body, sticks and glow agree. Init must come first, as without it nothing is
 * updated or drawn. Timers and fades run on unscaled time, and TimeScale slows only the beat.
 */
#include "Screens/Battle/Stage/Fans/StageFanUnit.h"

#include <span>

#include "Screens/Battle/Stage/Fans/FanLook.h"
#include "Screens/Battle/Stage/Fans/LiveFanManager.h"
#include "Screens/Battle/Stage/StagePictures.h"

using namespace Engine;
using namespace FanLook;

void StageFanUnit::Init(Ptr<LiveFanManager> manager, Ptr<StageFanNode> node, int type) {
  auto& dice = Random::Shared();
  _manager = manager;
  _node = node;
  _type = type;
  _look = dice.Range(0, FAN_LOOKS);
  // One small delay serves three times: it holds back the start of a motion and of a colour fade,
  // and shifts the beat, so the crowd does not move as one.
  _delay = dice.Range(0.f, .1f);
  _penlights = dice.Range(0, 5);
  _beat = 0;
  Play(FanCommand::FAN_WAIT, PenlightCommand::PEN_NONE);
  _isInited = _isMoving = true;
}
void StageFanUnit::Play(FanCommand fanCmd, PenlightCommand penCmd) {
  _next = {fanCmd, penCmd};
  // Never zero, because OnUpdate takes the next motion only when a positive delay runs out. A
  // second order before that replaces the first.
  _playDelay = std::max(.0001f, _delay);
}
void StageFanUnit::PlayEvent(EventCommand evtCmd, float normalizedTransitionDuration) {
  _eventTo = evtCmd == EventCommand::EVENT_IDLE ? 0 : 1;
  _eventTime = std::max(.05f, normalizedTransitionDuration);
  // Only EVENT_CHEERS_EX ends by itself; other events last until the next order.
  _cheerTimeLeft = evtCmd == EventCommand::EVENT_CHEERS_EX ? EX_CHEER_TIME : 0;
}
void StageFanUnit::SetPenlight(Tint right, Tint left, float fadeTime) {
  _fadeTo[0] = right, _fadeTo[1] = left;
  // Starts from the colours shown now, so a new order during a fade makes no jump.
  _fadeFrom[0] = _colors[0], _fadeFrom[1] = _colors[1];
  _fadeDelay = _delay;
  _fadeDuration = _fadeTimeLeft = fadeTime;
}
void StageFanUnit::OnUpdate() {
  if (!_isInited) return;
  const float dt = World::current->unscaledDelta;
  _beat += dt * TimeScale * BEATS_PER_SECOND;
  if (_playDelay > 0 && (_playDelay -= dt) <= 0) {
    _before = std::exchange(_now, _next);
    _mixed = 0;
  }
  _mixed = std::min(1.f, _mixed + dt * 3);
  if (_cheerTimeLeft > 0 && (_cheerTimeLeft -= dt) <= 0) _eventTo = 0;
  // Moves by an even step: with a time of .5 and dt .1 that is .2 an update, five in all.
  _event += std::clamp(_eventTo - _event, -dt / _eventTime, dt / _eventTime);
  if (_fadeTimeLeft > 0) {
    if (_fadeDelay > 0)
      _fadeDelay -= dt;
    else
      _fadeTimeLeft = std::max(0.f, _fadeTimeLeft - dt);
    // While the delay runs the ratio stays 1, which keeps the old colours.
    for (int i : {0, 1}) _colors[i] = Mix(_fadeTo[i], _fadeFrom[i], _fadeTimeLeft / _fadeDuration);
  }
  if (_isMoving) Separate();
}
// Pushes the fan away from others in the whole crowd, once an update, until none is within
// DISTANCE; clearing _isMoving then spares the search over all fans.
void StageFanUnit::Separate() {
  Vector3 at = object()->worldPosition();
  bool close = false;
  for (auto& other : _manager->FanList) {
    if (!other || other.get() == this) continue;
    const Vector3 o = other->object()->worldPosition();
    const float dx = at.x - o.x, dz = at.z - o.z, d = std::sqrt(dx * dx + dz * dz);
    if (d >= DISTANCE) continue;
    close = true;
    // Half the overlap and a little more, leaving the rest to the other fan: an overlap of .2
    // gives .11.
    const float push = (DISTANCE - d) * .5f + .01f;
    // Two fans on one spot have no direction between them, so this one goes back.
    if (d == 0)
      at.z -= push;
    else if (d > .00001f)
      at.x += dx / d * push, at.z += dz / d * push;
  }
  object()->SetWorldPosition(at);
  // A fan put back at the border keeps moving, since it may be close to others again there.
  if (_node && object()->position.z > _node->FrontBorderZ)
    object()->position.z = _node->FrontBorderZ;
  else if (!close)
    _isMoving = false;
}
StageFanUnit::Pose StageFanUnit::PoseOf(const Motion& m) const {
  // A slow cycle lasts four beats and a quick one two, so up peaks once a beat. The delay times 3
  // turns seconds into beats.
  const float b = _beat - _delay * 3, slow = std::sin(TURN * b / 4), quick = std::sin(TURN * b / 2),
              up = std::fabs(quick);
  Pose p;
  p.lift = (m.fan == FanCommand::FAN_WAIT ? .06f : m.fan == FanCommand::FAN_HIGH_JUMP ? .8f : .4f) * up;
  switch (m.pen) {
    case PenlightCommand::PEN_UP:
      p.raise = 1, p.left = p.right = .18f;
      break;
    case PenlightCommand::PEN_CHEERS:
      p.raise = .7f + .3f * up, p.left = p.right = .3f - .2f * up;
      break;
    case PenlightCommand::PEN_SWING:
      // Opposite signs make both arms lean the same way, since FigureFor mirrors the left; equal
      // ones make a mirrored pose.
      p.raise = 1, p.right = .5f * slow, p.left = -.5f * slow;
      break;
    case PenlightCommand::PEN_SWING_CROSS:
      p.raise = 1, p.left = p.right = .2f + .6f * quick;
      break;
    case PenlightCommand::PEN_SWING_WIDE:
      p.raise = .9f, p.right = .1f + .9f * slow, p.left = .1f - .9f * slow;
      break;
    default:
      break;
  }
  return p;
}

StageFanUnit::Pose StageFanUnit::PresentPose() const {
  const Pose before = PoseOf(_before), now = PoseOf(_now),
             cheer = PoseOf({FanCommand::FAN_HIGH_JUMP, PenlightCommand::PEN_CHEERS});
  Pose pose;
  for (auto part : {&Pose::lift, &Pose::raise, &Pose::left, &Pose::right})
    pose.*part = std::lerp(std::lerp(before.*part, now.*part, _mixed), cheer.*part, _event);
  return pose;
}
StageFanUnit::Figure StageFanUnit::FigureFor(const Projection& view) const {
  const Pose pose = PresentPose();
  const Vector3 across{view.right.x, 0, view.right.z};
  Figure figure{.foot = object()->worldPosition() + Vector3{0, pose.lift, 0}};
  constexpr float LOWEST_RAISE = .3f, ARM = 1.1f, STICK = .95f;
  constexpr int ONE_ARMED = 2;
  if (pose.raise < LOWEST_RAISE) return figure;
  for (const float side : {-1.f, 1.f}) {
    const bool isLeft = side < 0;
    if (isLeft && _type == ONE_ARMED) continue;
    const float angle = (isLeft ? pose.left : pose.right) * side;
    const Vector3 shoulder = figure.foot + across * (side * .36f) + Vector3{0, .87f, .01f};
    const Vector3 hand = shoulder + across * (std::sin(angle * .7f + side * .2f) * ARM) +
                         Vector3{0, std::cos(angle * .7f) * ARM * pose.raise, 0};
    figure.arms[figure.armCount++] = {shoulder, hand};
    const bool holdsTwo =
        _penlights == BOTH_HOLD_TWO || _penlights == (isLeft ? LEFT_HOLDS_TWO : RIGHT_HOLDS_TWO);
    for (int i = 0; i < 1 + holdsTwo; ++i) {
      const float lean = angle * 1.25f + float(i) * .34f * side;
      // The first stick has the colour of its own hand, a second one that of the other hand: right
      // takes 0, then 1; left 1, then 0.
      const Tint& color = _colors[isLeft == (i == 0)];
      const Vector3 tip = hand + across * (std::sin(lean) * STICK) + Vector3{0, std::cos(lean) * STICK, 0};
      const Vector3 end = hand - (tip - hand) * .2f;  // below the fist
      if (IsLit(color)) figure.sticks[figure.stickCount++] = {end, tip, {color.r, color.g, color.b, 1}};
    }
  }
  return figure;
}

bool StageFanUnit::IsSeen(const Projection& view) const {
  constexpr float NEAREST = 3;
  return _isInited && view.Depth(object()->worldPosition()) >= NEAREST;
}
constexpr float BODY_WIDTH = 1.84f, BODY_HEIGHT = 2.65f;
void StageFanUnit::Draw(DrawList& list, const Camera&) {
  if (!IsSeen(list.view)) return;
  constexpr Tint BODY{.42f, .36f, .55f, 1}, SLEEVE{.38f, .29f, .55f, 1}, RIM{.57f, .36f, .6f, 1};
  const Figure figure = FigureFor(list.view);
  const int order = Order();
  for (auto& arm : std::span(figure.arms, figure.armCount))
    list.Strip(StagePicture("arm"), arm.from, arm.to, .3f, .3f, SLEEVE, order);
  for (auto& stick : std::span(figure.sticks, figure.stickCount)) {
    list.Strip(StagePicture("stick"), stick.from, stick.to, .12f, .12f, stick.color, order);
    list.Strip(StagePicture("stick"), stick.from, stick.to, .06f, .06f, Mix(stick.color, {}, .72f), order);
  }
  list.Sprite(StagePicture("fan", _look), figure.foot, BODY_WIDTH, BODY_HEIGHT, BODY, order);
  list.Sprite(StagePicture("fanrim", _look), figure.foot, BODY_WIDTH, BODY_HEIGHT, RIM, order);
}
void StageFanUnit::DrawLight(DrawList& list, const Camera&) {
  if (!IsSeen(list.view)) return;
  constexpr Tint GLOW{.55f, .55f, .55f, 1}, SHADOW{0, 0, 0, .8f};
  const Figure figure = FigureFor(list.view);
  for (auto& stick : std::span(figure.sticks, figure.stickCount)) {
    // Half a stick more at each end makes the glow twice as long as the stick.
    const Vector3 half = (stick.to - stick.from) * .5f;
    list.Strip(StagePicture("soft"), stick.from - half, stick.to + half, .84f, .84f, stick.color * GLOW, 0);
  }
  list.Sprite(StagePicture("fan", _look), figure.foot, BODY_WIDTH, BODY_HEIGHT, SHADOW, 0);
}
