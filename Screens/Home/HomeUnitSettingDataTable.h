// Where the idols stand on the home screen, for each distance.
#pragma once
#include <algorithm>
#include <vector>

#include "Engine/Data/Vector.h"

struct HomeUnitSettingData {
  float UnitScale = 1;
  Engine::Vector3 BasePos;                 // of the first one
  std::vector<Engine::Vector3> OffSetPos;  // of the others, seen from her
};

struct HomeUnitSettingDataTable {
  // By ConstHomeSetting::DistanceMode: one, two, three or five of them.
  static inline const std::vector<HomeUnitSettingData> RecordList{
      {.2f, {-1.5f, -.5f, 0}, {}},
      {.15f, {-4.4f, -.2f, 0}, {{8.8f, 0, 0}}},
      {.125f, {0, .5f, 0}, {{-6.6f, -.3f, 1}, {6.6f, -.3f, 1}}},
      // Two stand behind the others and look over their shoulders.
      {.088f, {.2f, -.2f, 1}, {{-4.1f, 1.8f, -1}, {4.1f, 1.8f, -1}, {-8, .3f, 0}, {8, .3f, 0}}},
  };
  static const HomeUnitSettingData& Of(int distanceMode) {
    return RecordList[size_t(std::clamp(distanceMode, 0, int(RecordList.size()) - 1))];
  }
};
