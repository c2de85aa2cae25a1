// A layer of a tour map under construction, as the map tools see it: cells that hold a tile, known by its
// name.
#pragma once
#include <string>
#include <vector>

#include "Engine/Data/Map.h"
#include "Screens/Legion/LegionCellPos.h"

class Tilemap {
 public:
  using Tile = std::string;  // empty: none
  using Tiles = std::vector<Tile>;
  using Positions = std::vector<LegionCellPos>;
  struct Bounds {  // of all cells that have held a tile; the far sides are outside
    int xMin = 0, yMin = 0, xMax = 0, yMax = 0;
    bool Contains(LegionCellPos cell) const {
      return cell.x >= xMin && cell.x < xMax && cell.y >= yMin && cell.y < yMax;
    }
    void Include(const Bounds& other);
    Positions ByRows() const;
    Positions ByColumns() const;
  };

  const Tile& GetTile(LegionCellPos cell) const;
  bool Holds(LegionCellPos cell, const Tiles& tiles) const;  // one of these
  void SetTile(LegionCellPos cell, Tile tile);
  void ClearAllTiles() { *this = {}; }
  const Bounds& bounds() const { return _bounds; }

  static int KeyOf(LegionCellPos cell);
  static std::string ToText(LegionCellPos cell);

 private:
  Engine::Map<int, Tile> _tiles;
  Bounds _bounds;
};
