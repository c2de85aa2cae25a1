/*
 * Works out when the light stands on which prize and how long it rests before the result, with
 * gaps that grow by a logarithm: quickly at first, then less and less.
 */
#include "Screens/GiftPack/Roulette/RouletteLighting.h"

using namespace Engine;

static float Logarithm(float base, float value) { return std::log(value) / std::log(base); }

std::vector<RouletteLighting::Step> RouletteLighting::Steps(const std::vector<int>& undrawnIds,
                                                            int prizeCount, int selectOrderId) const {
  const auto selected = std::ranges::find(undrawnIds, selectOrderId);
  // Also catches an empty list, so the division below never has a zero divisor.
  if (selected == undrawnIds.end()) return {};
  // With 8 prizes, 3 of them left and the drawn one at index 1, this gives 3 * (8 / 3) + 1 = 7
  // steps. The last has k = 6 and lights index 0, just before the drawn prize.
  const int left = int(undrawnIds.size()),
            count = left * (prizeCount / left) + int(selected - undrawnIds.begin());
  std::vector<Step> steps;
  float time = 0;
  for (int k = 0; k < count; ++k) {
    steps.push_back({undrawnIds[k % left], time});
    time += LightingInterval * Logarithm(lightingSlowRateCoff, lightingSlowRateCoff + float(k));
  }
  return steps;
}

float RouletteLighting::PauseBeforeResult(int prizeCount, int extraSteps) const {
  return delaySelectedLighting + LightingInterval * Logarithm(3, float(prizeCount + extraSteps));
}
