// Reports how many cells hold each kind of tile. Totals and shares run on over all layers.
// Offered: nothing here uses it.
#pragma once
#include "Screens/Legion/MapTool/Tilemap.h"

struct TilemapCounter {
  std::vector<const Tilemap*> tilemapsA;
  Tilemap::Tiles tilebasesA;  // the first is rank 1
  Tilemap::Tile tilebaseB;    // never counted
  bool showDebugLogs = true;

  std::string CountTiles() const;  // the report

 private:
  int64_t Count(const Tilemap& tilemap, size_t kind) const;
};
