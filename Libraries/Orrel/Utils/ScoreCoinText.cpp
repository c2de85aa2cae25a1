/*
 * Counts the shown number towards the target, frame by frame, and raises an event at the start and
 * at the end.
 */
#include "Libraries/Orrel/Utils/ScoreCoinText.h"

using namespace Engine;

COMPONENT(ScoreCoinText)
FIELDS_IN(ScoreCoinText, Label, TextFormat)

void ScoreCoinText::SetValue(int64_t value) {
  if (value == _value) return;
  _value = std::max<int64_t>(0, value);
  _delay = 0.5f;
  _speed = float(_value - _display);  // the whole way in about a second
  OnChangeStart();
}
void ScoreCoinText::SetValueNoDelay(int64_t value) {
  _value = _display = value;
  text = Format(TextFormat, value);
}
void ScoreCoinText::Clear() {
  _value = 0;
  _display = -1;
}
void ScoreCoinText::OnUpdate() {
  float dt = World::current->delta;
  if (IsPause || dt <= 0 || _display == _value) return;
  if (_delay > 0) {
    _delay -= dt;
    return;
  }
  // From 100 to 150 the speed is 50, so a frame of 0.1 seconds adds 5. Each step is at least 1, or
  // short frames would stand still, and stops at the target.
  if (_speed > 0)
    _display = std::min<int64_t>(_value, _display + TowardZero<int64_t>(std::max(dt * _speed, 1.f)));
  else
    _display = std::max<int64_t>(_value, _display + TowardZero<int64_t>(std::min(dt * _speed, -1.f)));
  text = Format(TextFormat, _display);
  if (_display == _value) OnChangeEnd();
}
