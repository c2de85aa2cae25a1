#include "Screens/Dungeon/Window/DungeonCatalystWindow.h"

#include "Screens/Catalyst/CatalystViewItem.h"
#include "Scripts/Common/MasterData/MstCatalyst.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserDungeon.h"
#include "Scripts/Common/Window/OpenWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"
#include "Scripts/Common/Window/WindowName.h"

using namespace Engine;

COMPONENT(DungeonCatalystWindow)
FIELDS_IN(DungeonCatalystWindow, VantorWindow, _itemTemplate, _objNotExistIndicator)

void DungeonCatalystWindow::Create(int dungeonId) {
  OpenWindow<DungeonCatalystWindow>(WindowName::DUNGEON_CATALYST_WINDOW,
                                    [dungeonId](auto window) { window->SetView(dungeonId); });
}
void DungeonCatalystWindow::SetView(int dungeonId) {
  if (dungeonId < 1) return;
  std::vector<std::pair<int, int>> order;  // the negative rank, and the id
  for (auto& held :
       UserData::Inst().USER_DUNGEON_CATALYST_LIST.All(&UserDungeonCatalyst::dungeon_id, dungeonId))
    if (auto* catalyst = held.MstCatalyst())
      order.emplace_back(-int(catalyst->catalyst_rank), held.catalyst_id);
  std::ranges::sort(order);
  _objNotExistIndicator->SetActive(order.empty());
  for (auto [rank, catalystId] : order) {
    const auto item = _itemTemplate->object()->Clone(_itemTemplate->object()->parent());
    item->SetActive(true);
    item->Get<CatalystViewItem>()->Set(catalystId, false).Forget();
  }
}
