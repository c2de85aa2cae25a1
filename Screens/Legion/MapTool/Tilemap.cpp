#include "Screens/Legion/MapTool/Tilemap.h"

#include "Engine/Data/Format.h"
#include "Scripts/Common/MasterData/MstLegionMap.h"

void Tilemap::Bounds::Include(const Bounds& other) {
  if (other.xMin == other.xMax) return;
  *this = xMin == xMax ? other
                       : Bounds{std::min(xMin, other.xMin), std::min(yMin, other.yMin),
                                std::max(xMax, other.xMax), std::max(yMax, other.yMax)};
}
Tilemap::Positions Tilemap::Bounds::ByRows() const {
  Positions cells;
  for (int y = yMin; y < yMax; ++y)
    for (int x = xMin; x < xMax; ++x) cells.push_back({x, y});
  return cells;
}
Tilemap::Positions Tilemap::Bounds::ByColumns() const {
  Positions cells = ByRows();
  std::ranges::stable_sort(cells, {}, &LegionCellPos::x);
  return cells;
}

const Tilemap::Tile& Tilemap::GetTile(LegionCellPos cell) const {
  static const Tile none;
  auto* tile = _tiles.Find(KeyOf(cell));
  return tile ? *tile : none;
}
bool Tilemap::Holds(LegionCellPos cell, const Tiles& tiles) const {
  return std::ranges::count(tiles, GetTile(cell));
}
void Tilemap::SetTile(LegionCellPos cell, Tile tile) {
  if (!tile.empty()) _bounds.Include({cell.x, cell.y, cell.x + 1, cell.y + 1});
  _tiles.Set(KeyOf(cell), std::move(tile));
}
int Tilemap::KeyOf(LegionCellPos cell) { return LegionCell::GetHashCode(cell.x, cell.y); }
std::string Tilemap::ToText(LegionCellPos cell) { return Engine::Format("({0}, {1}, 0)", cell.x, cell.y); }
