/*
 * Shows which items the player lacks and offers three ways to get more. Init fills the view and
 * then wires the buttons: two go through Goto, which checks that the content is unlocked before it
 * changes the screen, and the third opens the quick battle window on top. The caller's callback
 * runs when that quick battle window reports that something was received; the two screen changes
 * do not call it.
 */
#include "Screens/Home/ItemMissingWindow.h"

#include "Screens/Home/QuickBattleWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/SceneTemplates/ScreenFlows.h"
#include "Scripts/Common/SceneTemplates/ScreenName.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using AppConstData::Item::ItemId;
namespace ContentID = AppConstData::ContentRelease::ContentID;

COMPONENT(ItemMissingWindow)
FIELDS_IN(ItemMissingWindow, VantorWindow, _itemIcon, _message, _goodsExchangeRoomButton, _shopButton,
          _quickBattleButton)

void ItemMissingWindow::Init(const std::vector<int>& itemIds,
                             std::function<void()> onPossessResourceUpdated) {
  PrepareView(itemIds);
  _goodsExchangeRoomButton->clicked.Add(this, [this] {
    return Goto(ContentID::CONTENT_ID_SHOP, ScreenName::Market, ScreenFlows::How::Single);
  });
  _shopButton->clicked.Add(this, [this] {
    return Goto(ContentID::CONTENT_ID_GIFT_PACK, ScreenName::GiftPack, ScreenFlows::How::Stacked);
  });
  _quickBattleButton->clicked.Add(this, [=, this] { OpenQuickBattleWindow(onPossessResourceUpdated); });
}
void ItemMissingWindow::OpenQuickBattleWindow(std::function<void()> onPossessResourceUpdated) {
  // This window may be gone when the answer comes, so it is held by a pointer that is tested
  // before use. The callback is independent of it and runs first. When nothing was received, this
  // window stays open for another choice.
  ShowWindow<QuickBattleWindow>({nullptr, [self = Ptr(this), onPossessResourceUpdated](bool isReceived) {
                                   if (!isReceived) return;
                                   if (onPossessResourceUpdated) onPossessResourceUpdated();
                                   if (self) self->Close();
                                 }});
}
void ItemMissingWindow::PrepareView(const std::vector<int>& itemIds) {
  // The order must match that of _itemIcon, because both are read with the same index.
  static constexpr ItemId slots[] = {ItemId::GOLD, ItemId::UNIT_EXPERIENCE, ItemId::UNIT_ESSENCE};
  for (size_t i = 0; i < _itemIcon.size(); ++i) {
    const bool isMissing = std::ranges::count(itemIds, int(slots[i])) > 0;
    _itemIcon[i]->object()->SetActive(isMissing);
    if (!isMissing) continue;
    _itemIcon[i]->Init(int(slots[i]), 0);
    _itemIcon[i]->SetDescriptionEvent();
  }
  std::vector<std::string> names;
  // Every id with a master record is named, even one that has no icon slot above; unknown ids are
  // skipped. If no name is found, the label keeps its text.
  for (int id : itemIds)
    if (auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(id)) names.push_back(item->name);
  if (!names.empty()) _message->text = Join("、", names) + "が\n不足しています";
}
Task<> ItemMissingWindow::Goto(int contentId, ScreenName screen, ScreenFlows::How how) {
  auto* release = MasterData::Inst().MASTER_CONTENT_RELEASE_LIST.Find(contentId);
  int area = release ? release->trigger_value_1 : 0, stage = release ? release->trigger_value_2 : 0;
  // A content without a release record counts as unlocked. With trigger values 2 and 5, the player
  // is told to clear stage 2-5 and this window closes without a change of screen.
  if (release && !UserData::Inst().USER_AREA_STAGE->IsStageClear(area, stage)) {
    Tell(Format("ステージ{0}-{1}をクリアすると\n解放されます", area, stage));
    Close();
    co_return;
  }
  co_await ScreenFlows::Open(screen, {}, how);
  Close();
}
