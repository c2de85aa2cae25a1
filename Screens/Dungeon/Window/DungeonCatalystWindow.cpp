/*
 * Gathers the ids of the catalysts held for one dungeon, leaving out those without a master
 * record, and opens the list window with them, even when none remain.
 */
#include "Screens/Dungeon/Window/DungeonCatalystWindow.h"

#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/Window/ShowWindow.h"

COMPONENT(DungeonCatalystWindow)

void DungeonCatalystWindow::Create(int dungeonId) {
  std::vector<int> ids;
  for (auto& held :
       UserData::Inst().USER_DUNGEON_CATALYST_LIST.All(&UserDungeonCatalyst::dungeon_id, dungeonId))
    if (held.MstCatalyst()) ids.push_back(held.catalyst_id);
  ShowWindow<DungeonCatalystWindow>(ids);
}
