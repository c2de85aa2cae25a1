/*
 * Lets the player choose how many extra challenges to buy and passes that number to the opener's
 * callback. Init finds the highest number on offer, Choose redraws price and buttons at each step,
 * and ItemBuy checks the choice once more before it calls back and closes. Prices depend on how
 * many were bought before.
 */
#include "Screens/PvpGlory/Ladder/PvpGloryItemBuyWindow.h"

#include "Screens/Pvp/Shared/PvpTicketPurchaseView.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(PvpGloryItemBuyWindow)
FIELDS_IN(PvpGloryItemBuyWindow, VantorWindow, _purchase, _btnBulkFall, _btnFall, _btnRise, _btnBulkRise,
          _btnBuy, _btnCancel)

static constexpr int CHALLENGE_TICKET = AppConstData::Item::ItemId::ARENA_TICKET_GLORY;

// Sums the rows after `bought`: with 2 bought and 3 wanted, those for purchases 3, 4 and 5. A
// `targetNum` below 1 is priced as 1.
int64_t PvpGloryItemBuyWindow::GetPrice(const Costs& costList, int bought, int targetNum) {
  int64_t price = 0;
  for (int purchase = bought + 1; purchase <= bought + std::max(targetNum, 1); ++purchase)
    if (auto* row = costList.Find(&MstPvpGloryAddBattleCountCost::recover_count, purchase))
      price += row->cost;
  return price;
}
void PvpGloryItemBuyWindow::Init(const UserPvpGlory& userPvpGlory, const Costs& costList, Action<int> onBuy) {
  _costList = costList;
  _bought = userPvpGlory.added_battle_count;
  _onBuy = std::move(onBuy);
  // Counts up from the initial 1 while the next number is both left in the table and payable. A
  // choice of 1 therefore stays open even without enough gems, and Admit decides at the purchase.
  while (_max < PurchasesLeft() &&
         GetPrice(_costList, _bought, _max + 1) <= UserItemManager::GetTotalGemAmount())
    ++_max;
  _btnBulkFall->OnlyOnClick(this, [this] { Choose(1); });
  _btnFall->OnlyOnClick(this, [this] { Choose(_num - 1); });
  _btnRise->OnlyOnClick(this, [this] { Choose(_num + 1); });
  _btnBulkRise->OnlyOnClick(this, [this] { Choose(_max); });
  _btnCancel->OnlyOnClick(this, [this] { Close(); });
  _btnBuy->OnlyOnClick(this, &PvpGloryItemBuyWindow::ItemBuy);
  // Comes before the first Choose, which already calls Show on the same view.
  _purchase->Init(CHALLENGE_TICKET, userPvpGlory.ChallengesLeft());
  Choose(1);
}
// Takes each row as one purchase, so the rows must be numbered from 1 without gaps: 10 rows and 2
// bought leave 8.
int PvpGloryItemBuyWindow::PurchasesLeft() const { return int(_costList.size()) - _bought; }
void PvpGloryItemBuyWindow::Choose(int num) {
  const int64_t price = GetPrice(_costList, _bought, num);
  _num = num;
  // These switches keep the number between 1 and `_max`; Choose itself does not clamp.
  _btnBulkFall->interactable = _btnFall->interactable = _num > 1;
  _btnBulkRise->interactable = _btnRise->interactable = _num < _max;
  _purchase->Show(_num, price, price);
}
void PvpGloryItemBuyWindow::ItemBuy() {
  if (!PvpTicketPurchaseView::Admit(_num, PurchasesLeft(), GetPrice(_costList, _bought, _num))) return;
  _onBuy(_num);
  Close();
}
