/*
 * Shows the details of an item, or hands over to another window when the item is a memory piece or
 * a box with a choice. Create makes that decision and opens the window, and Init then fills it
 * from master data and the player's stock. The description is joined with optional lines on
 * holding limit, idle yield and time limit, each built by a helper that returns an empty string
 * when it does not apply. Episode rewards use the same layout through a separate initializer that
 * needs no item.
 */
#include "Screens/Bag/ItemDescriptionWindow.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Bag/BagItemProbabilityWindow.h"
#include "Screens/Bag/BagItemSelectItemWindow.h"
#include "Screens/Bag/BoxYield.h"
#include "Screens/Unit/Memory/MemoryPieceDetailWindow.h"
#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstDispatchMission.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UI/CommonUIButton.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItem.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/VantorTextFormat.h"
#include "Scripts/Common/Window/ShowWindow.h"
#include "Scripts/Common/Window/WindowManager.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;
using AppConstData::Item::ItemCategory;
using AppConstData::Item::ItemId;
using AppConstData::Item::ItemType;

COMPONENT(ItemDescriptionWindow)
REGISTER GiftDetail(GiftData::GiftType::ITEM, [](const GiftData& gift, bool isLimitedDateVisible) {
  // The 0 fills the camp id, a parameter that Create does not read.
  ItemDescriptionWindow::Create(gift.ID, gift.Amount, 0, isLimitedDateVisible);
});
FIELDS_IN(ItemDescriptionWindow, VantorWindow, _textName, _rootItemIcon, _itemAmount, _captionRoute,
          _textRoute, _textDescription, _buttonProb)

static const MstItem* Find(int itemId) { return MasterData::Inst().MASTER_ITEM_LIST.Find(itemId); }

// For callers that know only the id: the amount is looked up here, while the longer overload shows
// whatever amount it is given.
void ItemDescriptionWindow::Create(int itemId, bool isItemLimitedDateVisible) {
  Create(itemId, UserItemManager::GetAmount(itemId, true), 0, isItemLimitedDateVisible);
}
bool ItemDescriptionWindow::IsSelectableBox(int itemId) {
  auto* item = Find(itemId);
  return item && item->IsAnySelectBox();
}
// An unknown id opens nothing. The special kinds are sorted out before ShowWindow, so Init sees
// neither of them when the window is opened from here.
void ItemDescriptionWindow::Create(int itemId, int64_t amount, int, bool isItemLimitedDateVisible,
                                   std::function<void()> onClose) {
  auto* item = Find(itemId);
  if (!item) return;
  if (item->IsMemoryPiece()) return void(ShowWindow<MemoryPieceDetailWindow>(itemId));
  if (item->IsAnySelectBox()) return BagItemSelectItemWindow::Create(itemId, {}, true);
  ShowWindow<ItemDescriptionWindow>(itemId, amount, isItemLimitedDateVisible).Then([onClose] {
    // The callback is empty by default, and calling an empty std::function throws.
    if (onClose) onClose();
  });
}
// Stands in for Init when the reward is not an item, so every text comes from the caller. The
// route caption is reworded because that label now carries the unlock condition.
void ItemDescriptionWindow::InitEpisodeReward(std::string imageIconPath, int rank, std::string title,
                                              std::string subTitle, std::string condition) {
  _textName->text = title;
  _textDescription->text = subTitle;
  _captionRoute->text = "解放状況";
  _textRoute->text = condition;
  // Hides the amount's parent rather than the label alone, so that whatever else sits in that row
  // goes with it. An episode has neither an amount nor odds.
  _itemAmount->object()->parent()->SetActive(false);
  _buttonProb->object()->SetActive(false);
  auto icon = ItemIcon::Create(_rootItemIcon, IconSize::GOODS);
  icon->SetFrameImageFromRank(rank);
  ImageAttach::Load(icon->ImageIcon(), ImageAttach::Hide::COLOR, imageIconPath);
}
void ItemDescriptionWindow::Init(int itemId, int64_t amount, bool isItemLimitedDateVisible) {
  auto* item = Find(itemId);
  if (!item) return;
  // Such an item is presented as its base item, and the amount passed in gives way to the stock of
  // that base. If the base is not in master data, the item and amount stay as they were.
  if (auto* base = item->IsLimitedItemInnerEternal() ? Find(item->base_item_id) : nullptr) {
    item = base;
    amount = UserItemManager::GetAmount(base->item_id, true);
  }
  ItemIcon::Create(_rootItemIcon, IconSize::GOODS)->Init(item->item_id, 0);
  _textName->text = item->name;
  _textRoute->text = item->route;
  // The helpers bring their own leading line breaks, so an empty one leaves no gap between the
  // others.
  _textDescription->text = WithLineBreaks(item->description) + HoldingLimitText(*item) +
                           IdleRewardText(*item) + LimitText(*item, amount, isItemLimitedDateVisible);
  _itemAmount->text = AmountText(*item, amount);
  SetProbabilityButton(*item);
}
void ItemDescriptionWindow::SetProbabilityButton(const MstItem& item) {
  static constexpr ItemType boxes[] = {ItemType::GET_RANDOM_UNIT,      ItemType::GET_RANDOM_EQUIPMENT,
                                       ItemType::GET_RANDOM_INTERIOR,  ItemType::GET_RANDOM_ITEM,
                                       ItemType::GET_RANDOM_UNIT_CAMP, ItemType::GET_RANDOM_UNIT_CAMP_GRADE};
  // Only kinds that draw at random have odds to show. For the others the button is hidden, though
  // its handler is still set.
  _buttonProb->object()->SetActive(std::ranges::count(boxes, ItemType(item.type)) > 0);
  _buttonProb->Button()->OnlyOnClick(this, [id = item.item_id] { BagItemProbabilityWindow::Create(id); });
}

// For a time-limited item the amount passed in is ignored and the batches under its base id are
// added up, so 4 and 4 show as 8. Thousands are grouped: 12345 becomes 12,345.
std::string ItemDescriptionWindow::AmountText(const MstItem& item, int64_t amount) {
  if (item.item_id == ItemId::PARTY_EXP) return "-";
  if (item.IsLimitedItem()) {
    amount = 0;
    for (auto& batch : UserItemManager::GetItemLimitedIList(item.base_item_id)) amount += batch->amount;
  }
  return Format("{0:#,0}", amount);
}
// The limit depends on the player's VIP level. Without a master row for that level the warning is
// left out rather than shown with a wrong number.
std::string ItemDescriptionWindow::HoldingLimitText(const MstItem& item) {
  if (item.item_id != ItemId::DISPATCH_MISSION_ITEM_ID) return "";
  auto* level = MasterData::Inst().MASTER_DISPATCH_MISSION_LEVEL.Find(
      &MstDispatchMissionLevel::vip_level, UserData::Inst().USER_STATUS->vip_level);
  if (!level) return "";
  return Format(
      "\n<size=24><color=#ff4b78>最大数({0})を超えて所持できない。\n"
      "最大数を超えた場合もメールに送られない。</color></size>",
      level->item_max);
}

// What one ticket for idle rewards brings at the stage that the player has cleared last.
std::string ItemDescriptionWindow::IdleRewardText(const MstItem& item) {
  // A gift id of 0 or less names no single gift, so there is no one yield to print.
  if (item.type != int(ItemType::GET_ITEM) || item.category != int(ItemCategory::ITEM_GET_DECISION) ||
      item.gift_id <= 0)
    return "";
  // Asks for one box exactly, so fractions are lost here that several boxes used together might
  // still bring. A yield that cannot be told shows as 0.
  const int64_t yield = BoxYield::Of(item, 1).value_or(0);
  return Format("\n<color=#6e647dbf><size=24>1つ分の使用時獲得量(端数切り捨て)</size></color> {0}",
                VantorTextFormat::ToRoundedItemAmountText(yield));
}
std::string ItemDescriptionWindow::LimitText(const MstItem& item, int64_t amount, bool preview) {
  if (!item.IsLimitedItem()) return "";
  auto& time = ServerTimeKeeper::Inst();
  // A preview concerns an item not yet received, so the time is counted from today. With a limit
  // of 7 days, at 18:00 the end is midnight eight days after today began, 7 days and 6 hours away,
  // and the text says 7.
  if (preview)
    return Format(REMAIN_TIME_TEXT, (time.Today().AddDays(item.limit_day + 1) - time.Now()).Days());
  if (amount <= 0) return "";
  // The first batch in list order that still has stock decides; later ones are not compared, so
  // the order of the list matters. With 26 hours left it shows 1 day, with 5 hours a clock time.
  for (auto& batch : UserItemManager::GetItemLimitedIList(item.base_item_id)) {
    if (batch->amount < 1) continue;
    TimeSpan left = batch->LeftTime();
    if (left.Days() >= 1) return Format(REMAIN_TIME_TEXT, left.Days());
    return Format("\n<size=24><color=#ff4b78>使用期限{0}</color></size>",
                  TimeSpanExtensions::ToClockString(left));
  }
  return "";
}
