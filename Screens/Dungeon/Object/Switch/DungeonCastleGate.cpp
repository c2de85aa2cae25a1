/*
 * Builds the gate open or shut when the map loads, and later opens it in a short scene. OnInit
 * registers the gate with the map and chooses the look; Inactivate then frees the cell, flies the
 * camera there, plays the opening and flies back.
 */
#include "Screens/Dungeon/Object/Switch/DungeonCastleGate.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Gimmick/TP_CastleGate.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Object/DungeonObjectBase.h"

using namespace Engine;

void DungeonCastleGate::OnInit() {
  Map().ObjCastleGate = this;
  _tpGate = CreateLookWith<TP_CastleGate>();
  // Either a passable cell or a used state is enough to start open.
  LoadCastleGate(_cell->CellData.is_pass > 0 || IsUsed());
}
void DungeonCastleGate::LoadCastleGate(bool isOpen) {
  _tpGate->Init(isOpen);
  SetPass(isOpen);
}
void DungeonCastleGate::OnClick() {
  if (_cell->CellData.is_pass > 0) return DungeonObjectBase::OnClick();
  OpenPrompt({});
}
Task<> DungeonCastleGate::Inactivate() {
  constexpr float FLIGHT_TIME = 2;
  const auto hold = Manager().HoldInput();
  // Freed and marked used before the first wait, so the cell's state does not depend on the scene
  // reaching its end.
  _cell->Free();
  State() = BaseCell::STATE_USED;
  Manager().CellChangeState().Forget();
  co_await CameraController().MoveToTarget(_cell->Position(), FLIGHT_TIME);
  co_await _tpGate->CastleGateOpenAnimation();
  co_await CameraController().MoveToPlayer(FLIGHT_TIME);
}
