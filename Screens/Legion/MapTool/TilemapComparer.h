// Finds the cells that hold certain tiles, and paints tiles at random on the same cells of another layer.
// Offered: nothing here uses it.
#pragma once
#include "Screens/Legion/MapTool/Tilemap.h"

struct TilemapComparer {
  enum class PlacementOption { Default, ExpandToAdjacent };  // the second paints their neighbours, too
  std::vector<const Tilemap*> tilemapsA;
  Tilemap* tilemapB = nullptr;
  Tilemap::Tiles tilebasesA, tilebaseB_List;  // looked for; painted
  PlacementOption placementOption = PlacementOption::Default;
  bool showErrorLogs = true;

  void CopyAndPlaceTiles() const;
};
