// The player's idol on the map: walks paths, stops where an object or a story wants her to, and saves every
// stop.
#pragma once
#include "Screens/Dungeon/Event/DungeonEvent.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"

class BaseCell;
class DungeonMapManager;
class DungeonUnitModelController;

class DungeonPlayerUnit : public Engine::Component {
 public:
  HAS_FIELDS
  enum class PlayEffectState { HEAL, REVIVE };
  Engine::Ptr<DungeonUnitModelController> ModelController;
  bool IsMove = false;  // from the start of a walk until it is saved

  Engine::Task<> Init(Engine::Ptr<DungeonMapManager> manager, UserDungeonPoint startPos, int unitId);
  Engine::Ptr<BaseCell> CurrentCell() const { return _currentCell; }
  bool IsCurrentPos(const BaseCell& cell) const { return _currentCell.get() == &cell; }
  int CurrentPlayerFloor() const { return _currentPlayerFloor; }
  bool IsConnected() const { return _isConnected; }  // a save waits for its reply
  Engine::Vector2 Position() const { return _position; }
  void SetPosition(Engine::Vector2 position);
  static Engine::Vector2 CalcPosition(const BaseCell& cell);

  // `onCompleted` is not called when something on the way ends the walk.
  void MovePath(std::vector<Engine::Ptr<BaseCell>> path, Engine::Action<> onCompleted, bool isSave);
  void StopMove(Engine::Ptr<BaseCell> cell, bool isSave);
  void SaveUserData();  // not while she is hidden
  Engine::Task<> SaveUserDataCoroutine();
  void MovePlayerFloorIfNeeded(int nextFloor) { _currentPlayerFloor = nextFloor; }
  void RotateToTargetCell(const BaseCell& cell);
  Engine::Task<> PlayEffect(PlayEffectState state, float hideTime);

 private:
  std::shared_ptr<DungeonEvent> CutAtFirstStop(std::vector<Engine::Ptr<BaseCell>>& path) const;
  Engine::Task<> Walk(std::vector<Engine::Ptr<BaseCell>> path, Engine::Action<> onCompleted, bool isSave);
  Engine::Tween Step(const BaseCell& from, const BaseCell& to, bool isFirst, bool isLast);
  void StandOn(Engine::Ptr<BaseCell> cell);

  float _movePlayerSec = 0.25f;
  Engine::Ptr<Engine::SceneObject> _healEffectObject, _reviveEffectObject;
  Engine::Ptr<DungeonMapManager> Manager;
  Engine::Ptr<BaseCell> _currentCell;
  Engine::Vector2 _position;
  int _currentPlayerFloor = 1;
  bool _isConnected = false;
};
