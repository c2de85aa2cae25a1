/*
 * Draws a bar with a trail that shows how much has just changed. New values are only noted; the
 * next update works out the ratio, the speed of the trail and its delay, and the updates after it
 * move the trail until both ratios meet. Init and Clean set both at once, without a trail.
 */
#include "Screens/Battle/UI/BattleGaugeUI.h"

#include "Engine/Ui/Make.h"

using namespace Engine;

Ptr<BattleGaugeUI> BattleGaugeUI::Make(std::string name, Ptr<SceneObject> parent, Color color, Vector2 size) {
  const float radius = size.y / 2;
  auto back = Make::Box(name, parent, BoxStyle::Flat({40, 30, 60, 150}, radius), size);
  auto bar = [&](const char* part, Color c) {
    auto image = Make::Box(part, back->object(), BoxStyle::Flat({255, 255, 255}, radius));
    image->element()->Fill(2, 2, 2, 2);
    image->color = c;
    image->type = ImageType::FILLED;
    image->raycastTarget = false;
    return image;
  };
  auto gauge = back->object()->Add<BattleGaugeUI>();
  // Made before the bar, so that the bar lies above it.
  gauge->_color = bar("Color", gauge->downColor);
  gauge->_visual = bar("Visual", color);
  back->raycastTarget = false;
  return gauge;
}

static float RatioOf(double value, double max) {
  double ratio = max > 0 ? value / max : 0;
  return float(std::clamp(ratio, 0.0, 1.0));
}
void BattleGaugeUI::Init(double value, double max) {
  _value = value;
  _max = max;
  _ratio = _traceRatio = RatioOf(value, max);
  _isRefresh = false;
  Show();
}
// Value and Max may both change in one frame and still lead to a single refresh. An equal value
// does not start the delay again.
void BattleGaugeUI::Set(double& field, double value) {
  if (field == value) return;
  field = value;
  _isRefresh = true;
}
void BattleGaugeUI::Clean(bool isRefresh) {
  _value = 0;
  _ratio = _traceRatio = _traceDelayTimeLeft = 0;
  _isRefresh = isRefresh;
  Show();
}
void BattleGaugeUI::Refresh() {
  _isRefresh = false;
  _ratio = RatioOf(_value, _max);
  // The trail starts from where it is now and needs the same time for any distance: from 1 to 0.4
  // in 0.5 seconds is a speed of 1.2.
  _traceSpeed = std::abs(_ratio - _traceRatio) / traceDuration;
  _traceDelayTimeLeft = traceDelay;
  Show();
}
void BattleGaugeUI::Show() {
  // A fall: the bar is at the new level and the trail above it. A rise: the bar follows the coloured lead.
  const bool isRise = _traceRatio < _ratio;
  _color->color = isRise ? upColor : downColor;
  _color->fillAmount = std::max(_ratio, _traceRatio);
  _visual->fillAmount = std::min(_ratio, _traceRatio);
}
void BattleGaugeUI::OnUpdate() {
  if (_isRefresh) Refresh();
  // An exact comparison is enough, since the step below is cut off at `_ratio` itself.
  if (_ratio == _traceRatio) return;
  const float dt = World::current->delta;
  if (_traceDelayTimeLeft > 0) {
    _traceDelayTimeLeft -= dt;
    return;
  }
  const float step = dt * _traceSpeed;
  _traceRatio =
      _traceRatio < _ratio ? std::min(_traceRatio + step, _ratio) : std::max(_traceRatio - step, _ratio);
  Show();
}
