// Moves the opacity of its graphic along a curve, each time it is shown.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/UI/AuthoredCurve.h"

class SimpleFadeEffect : public Engine::Component {
 public:
  FIELDS(_autoDisable, Curve)
  AuthoredCurve Curve;

 protected:
  void OnEnable() override;
  void OnUpdate() override;

 private:
  void Show();
  bool _autoDisable = false;
  std::optional<float> _baseAlpha;
  float _time = 0;
};
