/*
 * Shows a value as the fill of a main bar that jumps at once, while one trace bar follows rises
 * and another follows falls. Init brings the bars to the same fill, Delta changes the value and
 * starts a trace, and OnUpdate moves the traces towards the main bar. The trial pictures are set
 * by SetTrialValue alone, so they show the value as it was at that call.
 */
#include "Libraries/Orrel/Utils/TraceGauge.h"

#include "Libraries/Orrel/Utils/ScoreCoinText.h"

using namespace Engine;

COMPONENT(TraceGauge)
FIELDS_IN(TraceGauge, Component, DownDelay, TraceDownDelay, UpDelay, TraceUpDelay, _imgValue, _imgUpTrace,
          _imgDownTrace, _imgTrialValue, _imgTrialCover, _imgTrialOver, _txtValue)

void TraceGauge::Init(int64_t max, int64_t value, Action<> onEmpty, TextFormatType format) {
  Max = std::max<int64_t>(0, max);
  value = std::max<int64_t>(0, value);
  _value = std::min(value, Max);
  if (_txtValue) {
    if (format == TextFormatType::PERCENT) _txtValue->TextFormat = "{0:0}%";
    if (format == TextFormatType::LIFE) _txtValue->TextFormat = "{0:#,0}/" + ToText(Max, "#,0");
    _txtValue->SetValueNoDelay(value);
  }
  _imgValue->fillAmount = _imgUpTrace->fillAmount = _imgDownTrace->fillAmount = Part(_value);
  _up = _down = {};
  SetTrialValue(0);
  _onEmpty = std::move(onEmpty);
}
std::string TraceGauge::TextFormat() const { return _txtValue ? _txtValue->TextFormat : ""; }
void TraceGauge::SetTextFormat(std::string format) {
  if (_txtValue) _txtValue->TextFormat = std::move(format);
}
// Changes the number and its text; the fills are moved by Delta.
void TraceGauge::SetValue(int64_t value) {
  _value = value;
  if (_txtValue) _txtValue->SetValue(value);
}
void TraceGauge::Delta(int64_t by) {
  if (by == 0 || (by > 0 ? IsMax() : IsMin())) return;
  SetValue(std::clamp<int64_t>(_value + by, 0, Max));
  float now = _imgValue->fillAmount = Part(_value);
  if (by > 0) {
    // The speed is the gap spread over the moving time: from 0.2 to 0.6 in 0.5 seconds makes 0.8
    // per second.
    _up = {UpDelay, (now - _imgUpTrace->fillAmount) / TraceUpDelay};
    // Keeps the falling trace from lying below the new fill; a fall likewise pulls the rising
    // trace down.
    _imgDownTrace->fillAmount = std::max(_imgDownTrace->fillAmount, now);
  } else {
    _down = {DownDelay, (now - _imgDownTrace->fillAmount) / TraceDownDelay};
    _imgUpTrace->fillAmount = std::min(_imgUpTrace->fillAmount, now);
    // Runs once per arrival at 0, since further falls return at the top.
    if (IsMin()) _onEmpty();
  }
}
// The direction, 1 or -1, makes the distance left positive for both traces. With 2 seconds in all
// and 1.6 of moving, the trace rests for the first 0.4, then moves, and is put exactly on the goal
// when the time is up or nothing is left.
void TraceGauge::Follow(Image& trace, Trace& state, float moving, float direction) {
  if (state.time <= 0) return;
  float dt = World::current->delta, goal = _imgValue->fillAmount,
        left = (goal - trace->fillAmount) * direction;
  state.time -= dt;
  if (state.time <= 0 || left <= 0) {
    state.time = 0;
    trace->fillAmount = goal;
  } else if (state.time < moving)
    trace->fillAmount += direction * std::min(left, std::fabs(dt * state.speed));
}
void TraceGauge::OnUpdate() {
  Follow(_imgUpTrace, _up, TraceUpDelay, 1);
  Follow(_imgDownTrace, _down, TraceDownDelay, -1);
}
void TraceGauge::SetTrialValue(int value) {
  _trialValue = value;
  // The cost is stored before this, so IsTrialOver answers even without the pictures.
  if (!_imgTrialValue) return;
  bool shown = value > 0, over = IsTrialOver();
  _imgTrialValue->object()->SetActive(shown && !over);
  if (_imgTrialCover) _imgTrialCover->object()->SetActive(shown && !over);
  if (_imgTrialOver) _imgTrialOver->object()->SetActive(shown && over);
  _imgTrialValue->fillAmount = _imgValue->fillAmount;
  // The cover is filled to what would remain. At 70 of 100 and a cost of 20, the trial bar has 0.7
  // and the cover 0.5, and the 0.2 between them is the cost.
  if (_imgTrialCover) _imgTrialCover->fillAmount = Part(_value - value);
  if (_imgTrialOver) _imgTrialOver->fillAmount = Part(value);
}
