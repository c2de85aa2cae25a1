#include "Scripts/Common/UI/SimpleFadeEffect.h"

using namespace Engine;

COMPONENT(SimpleFadeEffect)

void SimpleFadeEffect::OnEnable() {
  _time = 0;
  auto graphic = Get<Graphic>();
  if (graphic && !_baseAlpha) _baseAlpha = float(graphic->color.a) / 255;
  Show();
}

void SimpleFadeEffect::OnUpdate() {
  _time += World::current->delta;
  Show();
  if (_autoDisable && _time > Curve.length()) SetEnabled(false);
}

void SimpleFadeEffect::Show() {
  if (auto graphic = Get<Graphic>())
    graphic->color = graphic->color.Alpha(Curve.Evaluate(_time) * *_baseAlpha);
}
