// Where the idols stand on the home screen, for each distance.
#pragma once
#include <vector>

#include "Engine/Data/Vector.h"

struct HomeUnitSettingData {
  float UnitScale = 1;
  Engine::Vector3 BasePos;                 // of the first one
  std::vector<Engine::Vector3> OffSetPos;  // of the others, seen from her
};
struct HomeUnitSettingDataTable {
  std::vector<HomeUnitSettingData> RecordList;  // by ConstHomeSetting::DistanceMode
};
