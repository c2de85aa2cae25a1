/*
 * Draws a level as two overlaid bars, one for the true ratio and one that trails it. Set only
 * notes the new numbers; the next update turns them into a ratio, waits out the delay and then
 * moves the trail until both agree. Init skips all this and sets both at once.
 */
#include "Screens/Battle/UI/Unit/BattleGaugeUI.h"

using namespace Engine;

COMPONENT(BattleGaugeUI)
FIELDS_IN(BattleGaugeUI, Component, _imgVisualGauge, _imgColorGauge, _imgEffectGauge, _downColor, _upColor,
          _traceDuration, _traceDelay)

static float RatioOf(double value, double max) {
  // A maximum of zero gives an empty bar instead of a division by zero; 120 of 100 counts as full.
  return max > 0 ? float(std::clamp(value / max, 0., 1.)) : 0;
}

void BattleGaugeUI::Init(double value, double max) {
  _val = value;
  _max = max;
  _ratio = _traceRatio = RatioOf(value, max);
  _isRefresh = false;
  Show();
}
void BattleGaugeUI::Set(double value, double max) {
  // The flag is only ever raised here, so a second call with the same numbers does not lose a
  // waiting change.
  _isRefresh |= value != _val || max != _max;
  _val = value;
  _max = max;
}
void BattleGaugeUI::SetDisplayEffectGauge(bool isOn) {
  if (_imgEffectGauge) _imgEffectGauge->object()->SetActive(isOn);
}
void BattleGaugeUI::Clean(bool isRefresh) {
  Init(0, _max);
  _traceDelayTimeLeft = _effectCycleTime = 0;
  // Init clears the flag, so it has to be set afterwards.
  _isRefresh = isRefresh;
}

void BattleGaugeUI::OnUpdate() {
  const float dt = World::current->delta;
  Pulse(dt);
  if (std::exchange(_isRefresh, false)) Refresh();
  if (_ratio != _traceRatio) Trace(dt);
}
void BattleGaugeUI::Pulse(float dt) {
  constexpr float HALF_CYCLE = .8f, FAINTEST = .2f;
  if (!_imgEffectGauge || !_imgEffectGauge->running()) return;
  // The time runs from -.8 to .8 and its absolute value is used, so the alpha falls from 1 to .2
  // and climbs back without a jump.
  if ((_effectCycleTime += dt) > HALF_CYCLE) _effectCycleTime -= 2 * HALF_CYCLE;
  _imgEffectGauge->color = _imgEffectGauge->color.Alpha(std::min(std::abs(_effectCycleTime) + FAINTEST, 1.f));
}
void BattleGaugeUI::Refresh() {
  _ratio = RatioOf(_val, _max);
  // Any distance takes the same time: a fall from 1 to .5 in half a second gives a speed of 1. A
  // further change starts from where the trail is and waits anew.
  _traceSpeed = std::abs(_ratio - _traceRatio) / _traceDuration;
  _traceDelayTimeLeft = _traceDelay;
  Show();
}
void BattleGaugeUI::Trace(float dt) {
  if (_traceDelayTimeLeft > 0) {
    _traceDelayTimeLeft -= dt;
    return;
  }
  const float step = dt * _traceSpeed;
  // From .8 towards .5 with a step of .1 this gives .7. Within one step it lands exactly on the
  // ratio, which lets the test in OnUpdate end the trail.
  _traceRatio = std::clamp(_ratio, _traceRatio - step, _traceRatio + step);
  Show();
}
// A fall: the bar is at the new level and the trail beyond it. A rise: the bar follows the coloured lead.
void BattleGaugeUI::Show() {
  _imgColorGauge->color = _traceRatio < _ratio ? _upColor : _downColor;
  _imgColorGauge->fillAmount = std::max(_ratio, _traceRatio);
  _imgColorGauge->SetEnabled(_ratio != _traceRatio);
  _imgVisualGauge->fillAmount = std::min(_ratio, _traceRatio);
}
