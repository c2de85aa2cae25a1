// The ground of a floor, and the grid on which its cells stand. Places count from the middle of its left
// edge.
#pragma once
#include "Engine/Engine.h"

struct MstLabyrinthStageLink;

class LabyrinthTilemapManager : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Vector2 BossTreasureBoxOffset;
  void Init(int mapId, int floorId);
  Engine::Vector2 GetCellCenter(const MstLabyrinthStageLink& link) const;

 private:
  std::vector<Engine::Ptr<Engine::Image>> _groundTiles;
  Engine::Ptr<Engine::SceneObject> _lastFloorObj;
  Engine::Vector2 _origin, _cellSize;
};
