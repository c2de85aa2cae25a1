// The way of the roulette's light: whole rounds over the prizes that are left, slower and slower, up to the
// one before the drawn prize.
#pragma once
#include "Engine/Engine.h"

struct RouletteLighting {
  struct Step {
    int orderId = 0;
    float time = 0;
  };
  std::vector<Step> Steps(const std::vector<int>& undrawnIds, int prizeCount, int selectOrderId) const;
  float PauseBeforeResult(int prizeCount, int extraSteps) const;

  float LightingInterval = .2f, lightingSlowRateCoff = 3, delaySelectedLighting = .5f;
  FIELDS(LightingInterval, lightingSlowRateCoff, delaySelectedLighting)
};
