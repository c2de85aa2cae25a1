#include "Screens/Legion/MapTool/TileErrorVisualizer.h"

using namespace Engine;

Vector2 TileErrorVisualizer::CenterOf(LegionCellPos position) const {
  return Vector2{float(position.x) + .5f, float(position.y) + .5f} * pixelsPerCell;
}
void TileErrorVisualizer::AddErrorTilePosition(LegionCellPos position) {
  if (std::ranges::count(errorTilePositions, position))
    return Log::Write(LogType::LOG, "Position already exists in the list.");
  errorTilePositions.push_back(position);
  Repaint();
  Log::Write(LogType::LOG, "Added error tile position: " + Tilemap::ToText(position));
  MoveCameraToErrorTile(position);
}
void TileErrorVisualizer::MoveCameraToErrorTile(LegionCellPos position) {
  element()->parent()->position = CenterOf(position) * -1;
  Log::Write(LogType::LOG, "Camera moved to error tile position: " + Tilemap::ToText(position));
}
void TileErrorVisualizer::Paint(Painter& painter, Size size) {
  const float radius = .3f * pixelsPerCell;
  for (auto position : errorTilePositions) {
    const Vector2 center = CenterOf(position);
    painter.Box({center.x - radius, size.h - center.y - radius, 2 * radius, 2 * radius},
                BoxStyle::Flat({255, 0, 0}, radius));
  }
}
