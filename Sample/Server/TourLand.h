// The island of the territory tour, the same for everybody. Three ridges ring its middle, where the final
// boss waits; from each of the three start areas on the coast a road leads through a gate in every ridge.
#pragma once
#include "Scripts/Common/MasterData/MstLegionBoss.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"

namespace Sample::Tour {
// A ground is ten times its area and a shade, or one of these.
enum Ground { BEACH = 70, SHALLOWS = 80, SEA = 90 };
// The empty lots have the number of their area. A venue is its kind and its level, an obstacle its kind and
// its area, a boss BOSS and its type.
enum ObjectKind {
  LIVE_HOUSE = 100,
  OPEN_STAGE = 200,
  HALL = 300,
  DOME = 400,
  BOSS = 800,
  WOOD = 910,
  MOUNTAIN = 920
};

struct Land {
  static constexpr int MAP_ID = 1, RADIUS = 62, START_AREAS = 3;
  // What a rival holds, once the community has passed so many gates of the start area.
  struct Claim {
    int rival, startPoint, gates;
    bool isCamp = false, isFoughtFor = false;
  };
  Engine::Map<int, LegionCell> cells;  // `RootCell` is set
  Engine::Map<int, Claim> claims;      // by the keys of cells
  std::vector<MstLegionMapStartPosition> starts;
  std::vector<MstLegionBossCell> bosses;  // without their units

  static const Land& Get();
};
}  // namespace Sample::Tour
