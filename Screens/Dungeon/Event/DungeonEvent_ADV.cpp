#include "Screens/Dungeon/Event/DungeonEvent_ADV.h"

#include "Screens/Dungeon/DungeonMapManager.h"
#include "Screens/Dungeon/Event/DungeonMapStories.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/UserData/UserDungeonCell.h"

using namespace Engine;

bool DungeonEvent_ADV::CheckEvent(DungeonMapManager& manager) const {
  const int step = manager.Model.UserDungeon.adv_step;
  if (If == IfType::WIN_BATTLE_AND_HINT) return true;
  return OrderID == (If == IfType::WIN_BATTLE ? step : step + 1);
}
bool DungeonEvent_ADV::CheckSubEvent(DungeonMapManager& manager) const {
  if (!manager.Model.AddAdvLog(UserDungeonAdvLog::CATEGORY_SUB, OrderID)) return false;
  manager.Stories->AdvSubLog(OrderID).Forget();
  return true;
}
void DungeonEvent_ADV::ExecuteEvent(DungeonMapManager& manager) const {
  using enum IfType;
  if (If == WIN_BATTLE_AND_HINT) manager.Stories->AdvSubEventCheck(OrderID, nullptr);
  if (If == WIN_BATTLE_AND_HINT || If == USED_GIMMICK || If == NO_PARTICULAR_ORDER_ENTER_CELL)
    return manager.Stories->PlayAdvSub(OrderID).Forget();
  ExecuteStartEvent(manager);
  if (If != WIN_BATTLE) ++manager.Model.UserDungeon.adv_step;
}
void DungeonEvent_ADV::ExecuteStartEvent(DungeonMapManager& manager) const {
  manager.Stories->PlayAdv(OrderID).Forget();
}
