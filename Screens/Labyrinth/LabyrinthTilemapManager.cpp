/*
 * Dresses the ground for one map and floor and turns a cell's grid position into a point on it.
 * Init picks the pictures and the last floor's extra object; GetCellCenter depends only on the
 * bound origin and cell size.
 */
#include "Screens/Labyrinth/LabyrinthTilemapManager.h"

#include "Scripts/Common/MasterData/MstLabyrinth.h"
#include "Scripts/Const/LabyrinthConst.h"

using namespace Engine;
using namespace LabyrinthConst;

FIELDS_IN(LabyrinthTilemapManager, Component, BossTreasureBoxOffset, _groundTiles, _lastFloorObj, _origin,
          _cellSize)

void LabyrinthTilemapManager::Init(int mapId, int floorId) {
  // All tiles share one picture. Map 7, floor 2 gives labyrinth/ground_007_2.png.
  for (auto& tile : _groundTiles) tile->address = Format("labyrinth/ground_{0:D3}_{1}.png", mapId, floorId);
  _lastFloorObj->SetActive(floorId == MAX_FLOOR_ID);
}
// With origin (10, 20) and cells of 100 by 80, position (2, -1) gives (210, -60).
Vector2 LabyrinthTilemapManager::GetCellCenter(const MstLabyrinthStageLink& link) const {
  return _origin +
         Vector2{_cellSize.x * float(link.map_position_x), _cellSize.y * float(link.map_position_y)};
}
