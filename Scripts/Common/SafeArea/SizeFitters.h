// Size rectangles by their canvas or by what they lie in.
#pragma once
#include "Engine/Engine.h"

// The bars round a design that is smaller than its canvas. Each is a picture of 512, stretched; its pattern
// keeps its own scale.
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

// Covers the canvas, e.g. a background picture.
class CanvasScaledSizeFitter : public Engine::Component {
 public:
  FIELDS(pivot, anchor, preserveAspect)
  Engine::Vector2 pivot{.5f, .5f}, anchor{.5f, .5f};
  bool preserveAspect = true;
  void FitCanvas(Engine::Ptr<Engine::Canvas> canvas);

 protected:
  void OnEnable() override;
};

// Follows the width, the height or both of its parent or another rectangle.
class ParentSizeFitter : public Engine::Component {
 public:
  HAS_FIELDS
  void UpdateLayout();

 protected:
  void OnCreate() override;
  void OnStart() override { UpdateLayout(); }

 private:
  Engine::Ptr<Engine::Element> _remoteParent;
  bool _horizontalFit = false, _verticalFit = false, _isKeepAspectRatio = false, _isOnlyExpand = false;
  Engine::Vector2 _rect;
  float _aspectRatio = 1;
};

// Enlarges the image of its object on screens that are wider than the design.
class ImageScaler : public Engine::Component {
 public:
  FIELDS(DefaultScreenWidth, DefaultScreenHeight)
  float DefaultScreenWidth = 1920, DefaultScreenHeight = 1080;
  static float FactorFor(Engine::Size design, Engine::Size screen);

 protected:
  void OnStart() override;
};
