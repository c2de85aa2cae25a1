/*
 * Completes a warp by placing the hidden player here, moving the camera over and then showing the
 * player.
 */
#include "Screens/Dungeon/Object/Passage/DungeonWarpEndObj.h"

#include "Screens/Dungeon/DungeonAPI.h"
#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Gimmick/TP_Warp.h"
#include "Screens/Dungeon/Map/DungeonCameraController.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"

using namespace Engine;

void DungeonWarpEndObj::OnInit() {
  Map().WarpEndList.Add(this);
  CreateLook();
}
Task<> DungeonWarpEndObj::WarpEnd() {
  // Position and floor are set before the camera moves, since it heads for the player.
  PlayerUnit().StopMove(_cell, false);
  PlayerUnit().MovePlayerFloorIfNeeded(_cell->CellData.floor);
  _cell->ReleaseCell();
  co_await CameraController().MoveToPlayer();
  DungeonAPI::OnUseGimmickId(_cell->CellData.object_id);
  if (auto visual = _look->Get<TP_Warp>()) visual->PlayEffect().Forget();
  PlayerUnit().object()->SetActive(true);
  // The arrival cell joins the route before the user data is saved.
  Manager().Model.UserDungeonCellRootList.RootList.push_back(_cell->Point());
  PlayerUnit().SaveUserData();
}
