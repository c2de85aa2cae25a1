// Opens the window of a cell by its event and its state, and tells the map and the screen what came of it.
// It keeps one action for the end of the idol's next walk: mostly, to open the same cell again.
#pragma once
#include "Engine/Engine.h"

class LabyrinthEventLocation;
struct UserLabyrinthStage;

class LabyrinthObjectEventHandler : public Engine::Component {
 public:
  Engine::Event<> OnPlayerMove, OnExecuteHeal, OnCloseShop, OnGetCatalyst, OnReceivedFloorCatalyst;
  Engine::Event<Engine::Vector2> OnMoveWarp;
  Engine::Event<bool> OnReceivedFloorReward;  // true on the last floor

  void OpenCurrentWindowEvent(Engine::Ptr<LabyrinthEventLocation> location);
  void OnInvokeMoveEndAction() { std::exchange(_moveEndAction, {})(); }
  void ResetMoveEndAction() { _moveEndAction = {}; }

 private:
  void ExecuteEnemyInfoWindowEvent(const UserLabyrinthStage& stage);
  void ExecuteUnitFreeAcquisitionWindowEvent(const UserLabyrinthStage& stage);
  void ExecuteShopWindowEvent(const UserLabyrinthStage& stage);
  void ExecuteWarpSelectWindowEvent(Engine::Vector2 warp);
  Engine::Task<> ExecuteWarpNormalWindowEvent(Engine::Vector2 warp);
  template <class Window>
  void OpenBattleWindow(const UserLabyrinthStage& stage);
  template <class Window>
  void OpenRecoveryWindow(const UserLabyrinthStage& stage);
  void OpenCatalystChoice(const UserLabyrinthStage& stage);
  Engine::Task<> TakeCatalyst(int catalystId, bool isBoss);
  Engine::Task<> TakeBossReward(bool isLastFloor);
  void WalkIntoWarp(Engine::Vector2 warp);
  Engine::Action<> Raise(Engine::Event<>& event) {
    return {this, [&event] { event(); }};
  }

  Engine::Action<> _moveEndAction;
  bool _isRequesting = false;  // a cell that needs no window has sent its step
};
