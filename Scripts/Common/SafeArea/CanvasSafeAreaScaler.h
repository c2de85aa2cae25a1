// Scales a canvas so that a design of its reference size fits the safe part of the screen, the one without
// notches, round corners and system bars.
#pragma once
#include "Engine/Engine.h"

class CanvasSafeAreaScaler : public Engine::Component {
 public:
  ENUM_IN_CLASS(ScreenMatchMode, MatchWidthOrHeight, Expand, Shrink)
  HAS_FIELDS
  Engine::Vector2 ReferenceResolution{1920, 1080};
  ScreenMatchMode MatchMode = ScreenMatchMode::Expand;
  float MatchWidthOrHeight = 0;
  float ScaleFactor() const;  // for the present safe area
  void HandleScaleWithScreenSize();

  static Engine::Size ScreenSize();
  // A corner of the safe area in parts of the screen: the lower left one or the upper right one.
  static Engine::Vector2 GetAnchorMinMax(bool isMin);
  static Engine::Rect GetSafeAreaRect();  // in whole pixels, from the bottom left

 protected:
  void OnCreate() override;
};
