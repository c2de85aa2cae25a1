// Pictures by number: the grounds, the obstacles, or the backgrounds of encounters.
#pragma once
#include "Engine/Engine.h"

struct DungeonAssetDataTable {
  std::vector<int> Ids;
  std::string Asset;  // their address, with a place for the number
  FIELDS(Ids, Asset)

  // Empty for a number that has no picture.
  std::string GetAsset(int id) const { return std::ranges::count(Ids, id) ? Engine::Format(Asset, id) : ""; }
};
