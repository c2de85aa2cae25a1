#include "Screens/Legion/LegionTradeShop/LegionShopTradeLotteryResultWindow.h"

#include "Screens/Legion/LegionTradeShop/ShopTradeRecords.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(LegionShopTradeLotteryResultWindow)
FIELDS_IN(LegionShopTradeLotteryResultWindow, VantorWindow, _verticalList, _itemTemplate, _myItem, _giftIcon,
          _textItemName, _textItemAmount, _objNoEntry, _objWin, _objLose, _objInProgress)

static bool IsPlayer(int64_t userId) { return userId == UserData::Inst().USER_STATUS->user_id; }

void LegionShopTradeLotteryResultWindow::Init(const APIResult& result) {
  const APIResult view = result["BidHistoryViewData"];
  SetPrizeView(view);
  SetResultStateView(view);
  SetEntries(view);
}
void LegionShopTradeLotteryResultWindow::SetPrizeView(const APIResult& view) {
  if (!view.ContainsKey("MstShopTradeData")) return;
  const auto prize = view["MstShopTradeData"].As<MstShopTrade>();
  _textItemName->text = prize.name;
  _textItemAmount->text = std::to_string(UserItemManager::GetAmount(prize.gift_item_id, true));
  _giftIcon->Init({GiftData::GiftType::ITEM, prize.gift_item_id, prize.quantity}, IconSize::GOODS);
}
void LegionShopTradeLotteryResultWindow::SetResultStateView(const APIResult& view) {
  if (!view.ContainsKey("LegionTradeData")) return;
  const ShopTradeLegionTrade lot(view["LegionTradeData"]);
  const bool isRunning = lot.State() == ShopTradeLegionTrade::BidState::IN_PROGRESS;
  (isRunning ? _objInProgress : IsPlayer(lot.TopUserID) ? _objWin : _objLose)->SetActive(true);
}
void LegionShopTradeLotteryResultWindow::SetEntries(const APIResult& view) {
  std::vector<LegionShopTradeLotteryResultItem::Entry> entries;
  for (auto& history : view["HistoryViewData"].Rows()) {
    entries.push_back({history["score"].Or(0), int(entries.size()) + 1});
    entries.back().bidder = history["result_user_status"].As<UserStatus>();
  }
  auto mine = std::ranges::find_if(entries, [](auto& entry) { return IsPlayer(entry.bidder.user_id); });
  _myItem->object()->SetActive(mine != entries.end());
  _objNoEntry->SetActive(mine == entries.end());
  if (mine != entries.end()) _myItem->Init(*mine);

  _verticalList->Init(_itemTemplate->object());
  _verticalList->Show<LegionShopTradeLotteryResultItem>(std::move(entries));
}
