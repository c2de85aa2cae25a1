// The wheel of the label lottery: an accessory of one of the six labels draws among the five others, in their
// order.
#pragma once
#include "Engine/Engine.h"

namespace CampLottery {

inline constexpr int CAMP_COUNT = 6, ROULETTE_CAMP_COUNT = 5, NONE = -1;

constexpr bool IsOnWheel(int camp) { return camp >= 1 && camp <= CAMP_COUNT; }

constexpr int GetSectorIndex(int currentCamp, int nextCamp) {
  if (!IsOnWheel(currentCamp) || !IsOnWheel(nextCamp) || nextCamp == currentCamp) return NONE;
  return nextCamp < currentCamp ? nextCamp - 1 : nextCamp - 2;
}

constexpr int GetCampId(int currentCamp, int sectorIndex) {
  if (!IsOnWheel(currentCamp)) throw std::invalid_argument("this label is not on the wheel");
  if (sectorIndex < 0 || sectorIndex >= ROULETTE_CAMP_COUNT) return NONE;
  return sectorIndex + 1 < currentCamp ? sectorIndex + 1 : sectorIndex + 2;
}

}  // namespace CampLottery
