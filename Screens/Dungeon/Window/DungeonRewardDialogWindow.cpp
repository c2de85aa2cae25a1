/*
 * Lists a dungeon's gifts on two pages, rare and normal. Create fetches the gifts, and Init gives
 * each one an icon under the parent that fits its rarity, then hands the pages to the tab.
 */
#include "Screens/Dungeon/Window/DungeonRewardDialogWindow.h"

#include "Screens/Dungeon/DungeonRewardLists.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

COMPONENT(DungeonRewardDialogWindow)
FIELDS_IN(DungeonRewardDialogWindow, VantorWindow, _tab, _rarePage, _normalPage, _rootRareIconParent,
          _rootIconParent)

void DungeonRewardDialogWindow::Create(int dungeonID, const DungeonRewardLists& rewards) {
  ShowWindow<DungeonRewardDialogWindow>(rewards.GetGifts(dungeonID));
}
void DungeonRewardDialogWindow::Init(const std::vector<DungeonRewardLists::Gift>& gifts) {
  for (auto& gift : gifts) {
    const auto icon = GiftIcon::Create(gift.IsRare ? _rootRareIconParent : _rootIconParent);
    icon->Init(gift.Data, IconSize::GOODS);
    // Marks the gifts already received; they stay in the list with the others.
    icon->SetSelectIndicatorActive(gift.IsReceived);
  }
  // The rare page comes first, so the order of the tab's buttons has to match.
  _tab->SetContents({_rarePage, _normalPage});
}
