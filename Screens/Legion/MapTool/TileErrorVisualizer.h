// Marks problem cells on a picture of the map, and brings a new one into the middle of the view. It lies on
// the picture, whose pivot is its bottom left corner.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Legion/MapTool/Tilemap.h"

class TileErrorVisualizer : public Engine::Graphic {
 public:
  float pixelsPerCell = 1;
  void AddErrorTilePosition(LegionCellPos position);
  void MoveCameraToErrorTile(LegionCellPos position);
  void Paint(Engine::Painter& painter, Engine::Size size) override;

 private:
  Engine::Vector2 CenterOf(LegionCellPos position) const;
  Tilemap::Positions errorTilePositions;
};
