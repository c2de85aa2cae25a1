/*
 * Lets the player choose a number of purchases and buys them for gems. The window counts in
 * purchases, not tickets: the display multiplies by _bulkNum, while the server gets the plain
 * number. Choose is the one place that changes the number, so buttons and prices stay in step with
 * it.
 */
#include "Screens/Pvp/Normal/PvpItemBuyWindow.h"

#include "Screens/Pvp/Shared/PvpTicketPurchaseView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(PvpItemBuyWindow)
FIELDS_IN(PvpItemBuyWindow, VantorWindow, _purchase, _btnFall, _btnRise, _btnBulk, _btnBuy, _btnCancel)

using namespace AppConstData::Pvp::Normal;
static constexpr int HIGH_TICKETS_PER_PURCHASE = 5;

void PvpItemBuyWindow::Init(int itemID, Action<> onBuy) {
  const bool isNormal = itemID == AppConstData::Item::ItemId::ARENA_TICKET_NORMAL;
  _itemID = itemID;
  _onBuy = std::move(onBuy);
  // Two purchases of the high league's ticket show as 10 tickets at twice the price.
  _bulkNum = isNormal ? 1 : HIGH_TICKETS_PER_PURCHASE;
  // Must be set before Choose runs, because Affordable divides by it.
  _price = isNormal ? ITEM_PRICE_NORMAL : ITEM_PRICE_HIGH;
  _btnFall->OnlyOnClick(this, [this] { Choose(_num - 1); });
  _btnRise->OnlyOnClick(this, [this] { Choose(_num + 1); });
  // Stops at what the gems can pay for: if the step were 10, going from 3 with 8 affordable would
  // give 8.
  _btnBulk->OnlyOnClick(this, [this] { Choose(std::min(_num + ITEM_BULK, Affordable())); });
  _btnCancel->OnlyOnClick(this, [this] { Close(); });
  _btnBuy->OnlyOnClick(this, &PvpItemBuyWindow::ItemBuy);
  _purchase->Init(_itemID, UserItemManager::GetAmount(_itemID, true));
  // Starts at 1 even if the gems do not cover it; the buttons that raise the number are then off.
  Choose(1);
}
int64_t PvpItemBuyWindow::Affordable() const { return UserItemManager::GetTotalGemAmount() / _price; }
void PvpItemBuyWindow::Choose(int64_t num) {
  _num = num;
  _btnFall->interactable = _num > 1;
  _btnRise->interactable = _btnBulk->interactable = _num < Affordable();
  _purchase->Show(_num * _bulkNum, _price, _num * _price);
}
Task<> PvpItemBuyWindow::ItemBuy() {
  // A purchase that is not admitted ends here, before the guard below exists, so the window stays
  // open.
  if (!PvpTicketPurchaseView::Admit(_num, ITEM_MAX, _num * _price)) co_return;
  // From here on the window closes even if the request fails. _onBuy runs only after the reply.
  Finally close([this] { Close(); });
  co_await Server::Change("Pvp", "itemBuy", {{"item_id", _itemID}, {"num", _num}}).With(token());
  _onBuy();
  Tell("購入完了", "挑戦券を購入しました。");
}
