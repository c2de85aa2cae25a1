// Keep parts of a screen inside the safe area.
#pragma once
#include "Engine/Engine.h"

// Anchors its rectangle to the safe area, and again when that changes.
class SafeAreaAdjuster : public Engine::Component {
 public:
  Engine::Vector2 OffsetMin, OffsetMax;  // for those that leave the area at an edge
  Engine::Event<> OnAdjusted;
  void AdjustSafeArea();

 protected:
  void OnStart() override;
};

// For a part below it that goes on to the edge of the screen, e.g. a bar's background.
class InvalidSafeAreaAdjuster : public Engine::Component {
 public:
  struct SafeAreaDisabled {
    FIELDS(IsMaxXCorrection, IsMinXCorrection, IsMaxYCorrection, IsMinYCorrection)
    bool IsMaxXCorrection = false, IsMinXCorrection = false, IsMaxYCorrection = false,
         IsMinYCorrection = false;
  };
  FIELDS(_safeAreaDisabled)
  void Init();

 protected:
  void OnStart() override;

 private:
  SafeAreaDisabled _safeAreaDisabled;
  Engine::Vector2 _added, _subtracted;  // what the last adjustment has put on
};

// Lays its rectangle on the safe area, whatever lies above it.
class SafeAreaFitter : public Engine::Component {
 public:
  void FitSafeArea();

 protected:
  void OnEnable() override { FitSafeArea(); }
};
