// Covers the canvas, e.g. a background picture.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class CanvasScaledSizeFitter : public Engine::Component {
 public:
  FIELDS(pivot, anchor, preserveAspect)
  Engine::Vector2 pivot{.5f, .5f}, anchor{.5f, .5f};
  bool preserveAspect = true;
  void FitCanvas(Engine::Ptr<Engine::Canvas> canvas);

 protected:
  void OnEnable() override;
  void OnUpdate() override;

 private:
  Engine::Ptr<Engine::Canvas> _canvas;
  Engine::Vector2 _fittedTo;
};
