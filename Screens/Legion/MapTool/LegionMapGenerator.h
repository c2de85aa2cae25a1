// Turns a picture with one pixel for each cell into tiles, and back. Row 0 is the picture's lowest.
#pragma once
#include "Engine/Draw/Picture.h"
#include "Screens/Legion/MapTool/Tilemap.h"

struct LegionMapGenerator {
  struct MapTile {
    Engine::Color color;
    Tilemap::Tile tile;
  };
  Engine::Picture mapImage;
  Tilemap* tilemap = nullptr;
  std::vector<MapTile> _tileList;  // of two entries for one colour or tile the later counts
  bool showErrorLogs = true;

  void GenerateMap() const;
  Engine::Picture OutputAsTexture() const;  // as large as `mapImage`; none without the settings
};
