// Lays its rectangle on the safe area, whatever lies above it.
#pragma once
#include "Engine/Engine.h"

class SafeAreaFitter : public Engine::Component {
 public:
  void FitSafeArea();

 protected:
  void OnEnable() override { FitSafeArea(); }
};
