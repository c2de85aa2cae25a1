/*
 * Heals through a request, marks the point as used, plays the effect and the message, and then
 * lets the base class clear the cell.
 */
#include "Screens/Dungeon/Object/DungeonHealObj.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Map/BaseCell.h"
#include "Screens/Dungeon/Map/DungeonPlayerUnit.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

Task<> DungeonHealObj::Use() {
  constexpr float WAIT_EFFECT_TIME = 1;
  const auto hold = Manager().HoldInput();
  co_await Manager().Request("heal", CellParameters());
  State() = BaseCell::STATE_USED;
  // The effect is given 2 seconds but not awaited, so the message comes after 1.
  PlayerUnit().PlayEffect(DungeonPlayerUnit::PlayEffectState::HEAL, EFFECT_TIME).Forget();
  co_await Seconds(WAIT_EFFECT_TIME, token());
  co_await Tell(DungeonConst::Message::HEAL);
  co_await Inactivate();
}
