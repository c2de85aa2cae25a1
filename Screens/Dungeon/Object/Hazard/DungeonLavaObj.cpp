/*
 * Cracks the lava that was hit and cools the line behind it. CreateIceCrack does so step by step
 * with fades, and CreatedIceCrack reaches the same states at once. Only the cold state opens a
 * cell, so cracking alone does not.
 */
#include "Screens/Dungeon/Object/Hazard/DungeonLavaObj.h"

#include "Screens/Dungeon/Gimmick/TP_Lava.h"
#include "Screens/Dungeon/Map/DungeonMap.h"
#include "Screens/Dungeon/MasterData/MstDungeonMap.h"

using namespace Engine;

using enum TP_Lava::ObjectState;

void DungeonLavaObj::OnInit() {
  _tpLava = CreateLookWith<TP_Lava>();
  SetPass(false);
}
void DungeonLavaObj::ChangeState(TP_Lava::ObjectState state, bool isFaded) {
  _tpLava->ChangeState(state, isFaded);
  if (state == LAVA_COLD_STATE) SetPass(true);
}
Ptr<DungeonLavaObj> DungeonLavaObj::Next(const DungeonLavaObj& lava) const {
  // The step uses this object's direction, not that of the lava passed in, so the line stays
  // straight.
  const auto next = Map().ReleaseAndGetNextCell(*lava._cell, DetailID());
  return next && next->CellData.floor != DungeonCell::UPPER_FLOOR ? next->DungeonObj.As<DungeonLavaObj>()
                                                                  : nullptr;
}
Task<> DungeonLavaObj::CreateIceCrack() {
  constexpr float STEP_TIME = 0.1f;
  ChangeState(ICE_CRACK_STATE, true);
  for (auto lava = Next(*this); lava; lava = Next(*lava)) {
    // Lava that is no longer hot is passed over without a pause, and the walk goes on beyond it.
    if (lava->_tpLava->State() != LAVA_STATE) continue;
    lava->ChangeState(LAVA_COLD_STATE, true);
    co_await Seconds(STEP_TIME, token());
  }
}
void DungeonLavaObj::CreatedIceCrack() {
  ChangeState(ICE_CRACK_STATE, false);
  for (auto lava = Next(*this); lava; lava = Next(*lava))
    if (lava->_tpLava->State() == LAVA_STATE) lava->ChangeState(LAVA_COLD_STATE, false);
}
