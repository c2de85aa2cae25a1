/*
 * Sends a player who steps on it to the matching end. Warp plays the effect, hides the player,
 * waits 1.5 s and hands over to the target's WarpEnd, which shows the player again.
 */
#include "Screens/Dungeon/Object/Passage/DungeonWarpObj.h"

#include "Screens/Dungeon/DungeonAPI.h"
#include "Screens/Dungeon/Gimmick/TP_Warp.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Screens/Dungeon/MasterData/DungeonRecords.h"
#include "Screens/Dungeon/Object/Passage/DungeonWarpEndObj.h"
#include "Scripts/Common/Sound/SoundManager.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

float DungeonWarpObj::OffsetPosBackward() const {
  using namespace DungeonConst::ObjectBackwardDiff;
  return IsBus() ? FRONT_OBJECT : CARPET_OBJECT;
}
void DungeonWarpObj::OnReached() {
  _cell->ReleaseCell();
  // The first end with the same inner_id is taken. Without a match the player just stops here.
  for (auto& end : Map().WarpEndList)
    if (end->MstDungeonObj.inner_id == MstDungeonObj.inner_id) return Warp(end).Forget();
  PlayerUnit().StopMove(_cell, true);
}
Task<> DungeonWarpObj::Warp(Ptr<DungeonWarpEndObj> target) {
  constexpr float WAIT_TIME = 1.5f;
  DungeonAPI::OnUseGimmickId(_cell->CellData.object_id);
  if (auto visual = _look->Get<TP_Warp>()) visual->PlayEffect().Forget();
  if (IsBus()) SoundManager::Inst()->PlaySE("se_adv_single_car_driving");
  PlayerUnit().object()->SetActive(false);
  co_await Seconds(WAIT_TIME, token());
  // The story loads alongside the arrival, and the warp is over when both are done.
  co_await WhenAll(target->WarpEnd(), LoadAdvSub());
}
