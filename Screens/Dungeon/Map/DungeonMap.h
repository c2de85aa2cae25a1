// The grid of cells: builds it from its description, opens what can be seen, and finds paths.
#pragma once
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"

class BaseCell;
class DungeonBridgeObj;
class DungeonCastleGate;
class DungeonGateObj;
class DungeonIceCanonObj;
class DungeonIronBall;
class DungeonMagumaObj;
class DungeonMapManager;
class DungeonMoveFloorObj;
class DungeonOnceMoveFloorObj;
class DungeonOnceSwitchObj;
class DungeonRotationDoorObj;
class DungeonTorchObj;
class DungeonTrapDamageObj;
class DungeonUnitObj;
class DungeonWarpEndObj;

class DungeonMap : public Engine::Component {
 public:
  HAS_FIELDS
  using Path = std::vector<Engine::Ptr<BaseCell>>;  // from the unit's own cell; empty when there is none
  enum class Depth { GROUND, PLAYER, FRONT };       // in a row
  static constexpr int DIRECTIONS = 6;

  UserDungeonPoint PlayerStartPos;
  Engine::Vector2 DragMinPos, DragMaxPos;
  // The objects enter themselves.
  Engine::Ptr<DungeonGateObj> ObjGate;
  Engine::Ptr<DungeonCastleGate> ObjCastleGate;
  Engine::PtrList<DungeonWarpEndObj> WarpEndList;
  Engine::PtrList<DungeonMoveFloorObj> MoveFloorList;
  Engine::PtrList<DungeonOnceMoveFloorObj> OnceMoveFloorList;
  Engine::PtrList<DungeonTrapDamageObj> ObjTrapList;
  Engine::PtrList<DungeonBridgeObj> ObjBridgeList;
  Engine::PtrList<DungeonUnitObj> ObjUnitList;
  Engine::PtrList<DungeonTorchObj> ObjTorchList;
  Engine::PtrList<DungeonIronBall> ObjIronBallList;
  Engine::PtrList<DungeonMagumaObj> ObjMagumaList;
  Engine::PtrList<DungeonIceCanonObj> ObjIceCanonList;
  Engine::PtrList<DungeonRotationDoorObj> ObjRotationList;
  Engine::PtrList<DungeonOnceSwitchObj> ObjOnceSwitchList;

  void CreateMap(Engine::Ptr<DungeonMapManager> manager, const DungeonMapDetail& detail);  // once
  // Puts something on the map, in front of the cells of a row and behind those of the next.
  void Place(Engine::Ptr<Engine::SceneObject> thing, Engine::Vector2 position, int row, Depth depth);

  Engine::Ptr<BaseCell> GetCell(int x, int y) const;  // none outside of the grid
  Engine::Ptr<BaseCell> GetCellAt(Engine::Vector2 place) const;
  Engine::Ptr<BaseCell> GetNextCell(const BaseCell& cell,
                                    int direction) const;  // none where the map has no cell
  Engine::Ptr<BaseCell> ReleaseAndGetNextCell(const BaseCell& cell, int direction) const;
  std::vector<Engine::Ptr<BaseCell>> GetNextCellList(const BaseCell& cell) const;
  void ForEachAllActiveCell(const std::function<void(BaseCell&)>& action) const;  // those with a ground

  void ReleaseCell(int x, int y);  // opens what the unit sees from there
  void TorchReleaseCell(const BaseCell& torch);
  void DayOpenCell(int day);

  Path GetPathGoal(Engine::Ptr<BaseCell> goalCell, bool isStopPrevGoal);
  bool MoveGoal(Engine::Ptr<BaseCell> goalCell);

 private:
  void CreateCell(int x, int y, const DungeonCell* description);
  void MeasureDragBounds();
  void RestoreGimmicks();
  bool OpenAroundNode(BaseCell& current, const BaseCell& goal);  // true when the goal is among them

  Engine::Ptr<Engine::SceneObject> _templateRow;  // a child for each depth
  Engine::Ptr<BaseCell> _templateHexCell;
  Engine::Ptr<DungeonMapManager> Manager;
  int _maxX = 0, _maxY = 0;
  std::vector<Engine::Ptr<Engine::SceneObject>> _rows;
  std::vector<Engine::Ptr<BaseCell>> _hexCellArray;  // row by row
  std::vector<BaseCell*> _openNodeList;
};
