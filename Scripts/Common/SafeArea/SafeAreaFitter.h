// Lays its rectangle on the safe area, whatever lies above it.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class SafeAreaFitter : public Engine::Component {
 public:
  void FitSafeArea();

 protected:
  void OnEnable() override { FitSafeArea(); }
};
