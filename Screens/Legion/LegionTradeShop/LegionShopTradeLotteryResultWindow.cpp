/*
 * Shows one lot from a server reply: its prize, how it stands for the player, and who has entered
 * with what score. Init takes the nested block once and hands it to three steps that do not depend
 * on each other. Prize and state are left untouched if their key is absent. The entries are stored
 * in the window, because the list asks for them by index later, as rows come into view.
 */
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
  const APIResult view = result.GetNestResult("BidHistoryViewData");
  SetPrizeView(view);
  SetResultStateView(view);
  SetEntries(view);
}
void LegionShopTradeLotteryResultWindow::SetPrizeView(const APIResult& view) {
  if (!view.ContainsKey("MstShopTradeData")) return;
  const auto prize = FromReply<MstShopTrade>(view["MstShopTradeData"]);
  _textItemName->text = prize.name;
  // The label takes its number from UserItemManager, while the prize's own quantity goes to the
  // icon.
  _textItemAmount->text = std::to_string(UserItemManager::GetAmount(prize.gift_item_id, true));
  _giftIcon->Init({GiftData::GiftType::ITEM, prize.gift_item_id, prize.quantity}, IconSize::GOODS);
}
void LegionShopTradeLotteryResultWindow::SetResultStateView(const APIResult& view) {
  if (!view.ContainsKey("LegionTradeData")) return;
  const ShopTradeLegionTrade lot(view.GetNestResult("LegionTradeData"));
  // Being in progress is tested first, so a player who leads a running lot sees that state and not
  // a win. One object is turned on and none off, so they have to start inactive.
  const bool isRunning = lot.State() == ShopTradeLegionTrade::BidState::IN_PROGRESS;
  (isRunning ? _objInProgress : IsPlayer(lot.TopUserID) ? _objWin : _objLose)->SetActive(true);
}
void LegionShopTradeLotteryResultWindow::SetEntries(const APIResult& view) {
  for (auto& history : view.GetNestResultList("HistoryViewData")) {
    // The rank is the place in the reply, not worked out from the score: the first entry finds
    // size 0 and gets rank 1. Equal scores therefore still get different ranks.
    _entries.push_back({history.GetValue("score", 0), int(_entries.size()) + 1});
    _entries.back().bidder = FromReply<UserStatus>(history["result_user_status"]);
  }
  auto mine = std::ranges::find_if(_entries, [](auto& entry) { return IsPlayer(entry.bidder.user_id); });
  _myItem->object()->SetActive(mine != _entries.end());
  _objNoEntry->SetActive(mine == _entries.end());
  // With no entry of the player's, mine is the end iterator and must not be dereferenced.
  if (mine != _entries.end()) _myItem->Init(*mine);

  _verticalList->Init(_itemTemplate->object());
  _verticalList->OnShowItem.Add(this, [this](Ptr<Element> row, int index) {
    row->Get<LegionShopTradeLotteryResultItem>()->Init(_entries[index]);
  });
  // Comes last, so that the template, the handler and _entries are ready before a row is asked
  // for.
  _verticalList->SetItemCount(int(_entries.size()));
}
