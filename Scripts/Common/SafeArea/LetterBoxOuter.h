// The bars round a design that is smaller than its canvas. Each is a picture of 512, stretched; its pattern
// keeps its own scale.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class LetterBoxOuter : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Vector2 ReferenceResolution{1920, 1080};
  void RefreshOuter();
  void SetOuterScaling(Engine::Vector2 canvasSize);

 protected:
  void OnStart() override { RefreshOuter(); }

 private:
  Engine::Ptr<Engine::Element> _leftOuter, _rightOuter, _topOuter, _bottomOuter, _leftOuterDot,
      _rightOuterDot, _topOuterDot, _bottomOuterDot;
};
