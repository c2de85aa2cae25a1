#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptStageEffect/ScriptStageEffectRootMove.h"

#include "Libraries/Orrel/Skerry/Scripts/Controller/ScriptImageController.h"

using namespace Engine;

ScriptStageEffectRootMove::ScriptStageEffectRootMove(const Timing& timing, Vector3 from, Vector3 to)
    : BaseScriptStageEffect(timing, {TypeName::pos}), _from(from), _to(to) {}
void ScriptStageEffectRootMove::Update(Controller& controller, float progress) {
  Offer(controller, Between(_from, _to, Eased(progress)));
}
void ScriptStageEffectRootMove::Offer(Controller& controller, Vector3 rootPosition) {
  dynamic_cast<ScriptImageController&>(controller).AddOneTimeRootPosition(rootPosition);
}

ScriptStageEffectRootJump::ScriptStageEffectRootJump(float start, float duration, float height)
    : ScriptStageEffectRootMove({start, duration / 2, EasingType::quadOut}, {}, {0, height, 0}) {
  Then<ScriptStageEffectRootMove>(Timing{0, duration / 2, EasingType::quadIn}, Vector3{0, height, 0},
                                  Vector3{});
}

// It begins at rest, in the middle of a swing.
ScriptStageEffectRootQuake::ScriptStageEffectRootQuake(const Timing& timing, Vector3 power, float interval,
                                                       bool isRandom)
    : ScriptStageEffectRootMove(timing, {}, {}),
      _interval(interval),
      _delay(interval / 2),
      _isRandom(isRandom),
      _power(power),
      _nextPos(power) {
  Turn();
}
void ScriptStageEffectRootQuake::Turn() {
  constexpr float LEAST_SWING = .1f;
  _prevPos = _nextPos;
  _nextPos = _power = _power * -1;
  if (!_isRandom) return;
  _nextPos.x *= Random::Shared().Range(LEAST_SWING, 1.f);
  _nextPos.y *= Random::Shared().Range(LEAST_SWING, 1.f);
}
void ScriptStageEffectRootQuake::Update(Controller& controller, float) {
  if (_delay <= 0) {
    Turn();
    _delay += _interval;
  }
  _delay -= World::current->delta;
  const float swing = _delay > 0 ? 1 - _delay / _interval : 1;
  Offer(controller, Between(_prevPos, _nextPos, Eased(swing)));
}
