// The floor map: builds it from the run, keeps its looks in step, walks the idol, and hands taps on cells to
// the dispatcher.
#pragma once
#include "Engine/Engine.h"

class LabyrinthAPI;
class LabyrinthCameraController;
class LabyrinthEventLocation;
class LabyrinthLineFactory;
class LabyrinthObjFactory;
class LabyrinthObjectBase;
class LabyrinthObjectEventHandler;
class LabyrinthPlayerUnit;
class LabyrinthTilemapManager;
struct UserLabyrinthStage;

class LabyrinthMapManager : public Engine::Component {
 public:
  HAS_FIELDS
  using Location = Engine::Ptr<LabyrinthEventLocation>;
  // Sets _api and fills the list of cells. Before that the list is empty, so
  // GetCurrentEventLocation returns an empty pointer.
  Engine::Task<> Initialize();

  void OpenCurrentWindowEvent(Location location);
  Location GetCurrentEventLocation() const;
  std::vector<Location> GetNextEventLocations() const;
  // Drops what was stored for the end of the walk, so the walker arrives and no window opens.
  void ResetMoveEvent();
  // Shows the chest without the checks UpdateMapView makes, and does nothing on a floor that has
  // none. The next refresh decides anew.
  void ShowBossEnemyTreasureBox();
  Engine::Event<float>& OnChangedCameraRatio();
  Engine::Ptr<LabyrinthObjectEventHandler> EventDispatcher() const { return _labyrinthObjectEventHandler; }
  bool IsPlayerMove() const { return _isPlayerMove; }

 private:
  void CreateMap();
  Location CreateLocation(int cellId, Engine::Vector2 position);
  void CreateObject(LabyrinthEventLocation& location, const UserLabyrinthStage& cell);
  void CreateEnemyUnit(LabyrinthEventLocation& location, const UserLabyrinthStage& cell);
  void CreateLines();
  void StartSubscribe();
  void OnTap(Location location);

  Engine::Vector2 PlayerPosition() const;
  // isWarp keeps the camera still and leaves out the refresh at the end.
  Engine::Task<> MovePlayer(Engine::Vector2 target, bool isWarp);
  void UpdateMapView();
  void TryShowEnableEventView(LabyrinthEventLocation& location, const UserLabyrinthStage& cell);
  void TryShowEnemyView(LabyrinthPlayerUnit& enemy, const UserLabyrinthStage& cell);
  void TryGrayOutEventView(LabyrinthObjectBase& thing, const UserLabyrinthStage& cell);
  void ShowClearStaging(bool isClear);

  Engine::Ptr<LabyrinthCameraController> _cameraController;
  Engine::Ptr<LabyrinthTilemapManager> _tilemapManager;
  Engine::Ptr<LabyrinthLineFactory> _labyrinthLineFactory;
  Engine::Ptr<LabyrinthObjFactory> _labyrinthObjFactory;
  Engine::Ptr<LabyrinthObjectEventHandler> _labyrinthObjectEventHandler;
  Engine::Ptr<LabyrinthPlayerUnit> _playerUnit;
  Engine::Ptr<Engine::SceneObject> _mapObjectRoot;
  Engine::Vector2 PlayerOffsetPosByOnce, PlayerOffsetPosByPare, StartCellOffsetPosition;

  Engine::Ptr<LabyrinthAPI> _api;
  std::vector<Location> _labyrinthEventLocations;  // row by row from the top
  // Set when the floor has a boss cell. In the list above it would be a second match for the
  // boss's id and would draw its lines twice.
  Location _bossEnemyTreasureBox;
  // True from the start of MovePlayer until the walker has arrived.
  bool _isPlayerMove = false;
};
