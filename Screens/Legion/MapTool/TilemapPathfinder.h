// Checks that a map can be walked: from every start of a group through all of its goals in turn.
#pragma once
#include "Screens/Legion/MapTool/Tilemap.h"

struct TilemapPathfinder {
  using Positions = Tilemap::Positions;
  struct Group {
    Tilemap::Tiles startTiles, goalTiles;
    bool enablePathfinding = true;
    Positions startPositions, goalPositions;  // as they were found
  };
  std::vector<const Tilemap*> tilemapObjects;
  std::array<Group, 3> groups;  // A, B and C
  Tilemap::Tiles excludeTiles;  // block the way
  Tilemap::Tile pathTile;
  Tilemap* outputTilemap = nullptr;

  void SearchTilePositions();  // logs each leg, and paints it on the output
  void ClearPathTiles() const;
  // Both ends are part of it. Empty when there is none within the bounds of the layers.
  Positions AStarPathfinding(LegionCellPos start, LegionCellPos goal) const;
  static std::array<LegionCellPos, 6> GetNeighbors(LegionCellPos position);
  static int HeuristicCostEstimate(LegionCellPos start, LegionCellPos goal);

 private:
  Positions* ListFor(const Tilemap& tilemap, LegionCellPos position);
  void ExecutePathfinding(const std::string& startName, const std::string& goalName,
                          const Group& group) const;
  bool IsExcludedTile(LegionCellPos position) const;
  void PlacePathTiles(const Positions& path, const Group& group) const;
};
