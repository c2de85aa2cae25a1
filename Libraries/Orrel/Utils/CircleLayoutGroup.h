// Places its children on a circle or an arc, and on further rings when an angle between them is set.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Ui/Element.h"

class CircleLayoutGroup : public Engine::Component {
 public:
  HAS_FIELDS
  // Angles go to the left from the right-hand side, in degrees.
  float _radius = 100, _intervalRadius = 30, _startAngle = 0, _rangeAngle = 360;
  float _intervalAngle = 0;  // 0 spreads the children over the whole range
  bool _isStartFromCenter = false, _isIgnoreCanvasGroupAlpha0 = false;
  float GetStartFromCenterAngle(float span, float step, int count) const;
  void Arrange();

 protected:
  void OnEnable() override { _changed = true; }
  void OnChildrenChanged() override { _changed = true; }
  void OnLateUpdate() override;

 private:
  bool _changed = true;
};
