/*
 * Keeps a piece hidden and blocked until it is built, then lets it grow into view. SetBuilt
 * changes state, passage and release at once, ahead of the show. BridgeOnCamera first flies the
 * camera to the piece, while BridgeOn just waits, and both end in ScaleUp.
 */
#include "Screens/Dungeon/Object/Passage/DungeonBridgeObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

static constexpr float CAMERA_MOVE_IN_WAIT_TIME = 2;

void DungeonBridgeObj::OnInit() {
  Map().ObjBridgeList.Add(this);
  _cell->CellData.ground_id = 0;
  CreateLook();
  ChangeLookByDetail();
  _look->SetActive(IsUsed());
  // Blocked first, then opened again by SetBuilt if the piece was already raised.
  SetPass(false);
  if (IsUsed()) SetBuilt();
}
void DungeonBridgeObj::SetBuilt() {
  State() = BaseCell::STATE_USED;
  SetPass(true);
  _cell->CellData.is_release = 1;
}
Task<> DungeonBridgeObj::BridgeOn() {
  SetBuilt();
  // The wait is as long as the camera flight in BridgeOnCamera, so pieces started together also
  // grow together.
  co_await Seconds(CAMERA_MOVE_IN_WAIT_TIME, token());
  co_await ScaleUp();
}
Task<> DungeonBridgeObj::BridgeOnCamera() {
  SetBuilt();
  co_await CameraController().MoveToTarget(_cell->Position(), CAMERA_MOVE_IN_WAIT_TIME);
  SoundManager::Inst()->PlaySE("se_promotion_panel_appearance");
  co_await ScaleUp();
  Manager().CameraToPlayer(DungeonConst::Message::BRIDGE_APPEAR, CAMERA_MOVE_IN_WAIT_TIME).Forget();
}
Task<> DungeonBridgeObj::ScaleUp() {
  constexpr float DURATION = 0.5f;
  _cell->ReleaseCell();
  // OnInit hid the look, so it has to be switched on before it can be seen growing.
  object()->SetActive(true);
  _look->SetActive(true);
  return Animate(this, 0.01f, 1.f, DURATION,
                 [look = _look->Get<Element>()](float now) { look->scale = {now, now}; })
      .With(token());
}
