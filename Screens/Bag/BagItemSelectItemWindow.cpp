#include "Screens/Bag/BagItemSelectItemWindow.h"

#include "Screens/Bag/ItemLots.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItem.h"
#include "Scripts/Common/UserData/UserMemory.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(BagItemSelectItemWindow)
FIELDS_IN(BagItemSelectItemWindow, VantorWindow, textTitle, textDescription, textItemName, textItemAmount,
          rootItemIcon, scrollContent)

static constexpr float ICON_SCALE = .728f;

void BagItemSelectItemWindow::Create(int itemId) {
  auto windows = Common::Inst()->WindowManager;
  for (auto name : {WindowName::BAG_ITEM_SELECT_ITEM, WindowName::BAG_ITEM_SELECT_ITEM2,
                    WindowName::BAG_ITEM_SELECT_ITEM3}) {
    if (windows->GetWindow(LayerName::MAIN, name)) continue;
    windows->Open<BagItemSelectItemWindow>(
        LayerName::MAIN, name, [itemId](Ptr<BagItemSelectItemWindow> w) { w->Init(itemId).Forget(); });
    return;
  }
}
// A piece of a memory is of no use to whoever has one, or the memory itself.
bool BagItemSelectItemWindow::CanShowItem(const MstItemLot& lot) {
  if (lot.gift_type != int(GiftData::GiftType::ITEM)) return true;
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(lot.gift_id);
  if (!item || !item->IsMemoryPiece()) return true;
  return UserItemManager::GetAmount(item->item_id, true) < 1 &&
         !UserData::Inst().USER_MEMORY_LIST.Find(&UserMemory::memory_id, item->gift_id);
}
Task<> BagItemSelectItemWindow::Init(int itemId) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
  if (!item) co_return;
  ItemIcon::Create(rootItemIcon, ICON_SCALE)->Init(itemId, 0);
  textItemName->text = item->name;
  textItemAmount->text = Format("{0:#,0}", UserItemManager::GetAmount(itemId, true));

  auto lots = co_await ItemLots::Load(itemId, token());
  bool isUnit = !lots.empty() && lots.front().gift_type == int(GiftData::GiftType::UNIT);
  textTitle->text = isUnit ? "アイドル選択" : "アイテム選択";
  textDescription->text =
      isUnit ? "下記のアイドルから1人選んで獲得できます" : "下記のアイテムから1つ選んで獲得できます";
  for (auto& lot : lots)
    if (CanShowItem(lot)) GiftIcon::Create(scrollContent)->Init(ItemLots::GiftOf(lot), ICON_SCALE);
}
