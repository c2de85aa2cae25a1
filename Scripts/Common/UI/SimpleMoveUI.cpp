#include "Scripts/Common/UI/SimpleMoveUI.h"

using namespace Engine;

COMPONENT(SimpleMoveUI)

void SimpleMoveUI::OnEnable() {
  _time = 0;
  _isSentEvent = false;
  Place();
}

void SimpleMoveUI::Place() {
  Vector2 from = IsReverse ? To : From, to = IsReverse ? From : To;
  Get<Element>()->position = from + (to - from) * std::clamp(Curve.Evaluate(_time), 0.f, 1.f);
}

void SimpleMoveUI::OnUpdate() {
  _time += World::current->delta;
  Place();
  if (_time > Curve.length() && !std::exchange(_isSentEvent, true)) OnFinish();
}
