/*
 * Trades one item for another, at a price set by the item that is taken. Init reads the owned
 * amount and binds the buttons, and each change of the count goes through SetCount, which limits
 * it and redraws what depends on it. OK asks first if the unit is already at the top rank, and
 * ExecuteExchange then sends the trade, reports it to the opener and closes.
 */
#include "Screens/ExchangeRankUpItem/ExchangeRankUpItemWindow.h"

#include "Screens/Bag/ItemDescriptionWindow.h"
#include "Screens/ResetRankUpItem/ResetRankUpItemAPI.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/Unit/UtilRankUp.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;
using namespace AppConstData::ExchangeRankUpItem;
using namespace AppConstData::Unit;

COMPONENT(ExchangeRankUpItemWindow)
FIELDS_IN(ExchangeRankUpItemWindow, VantorWindow, _textDescription, _textGetItemName, _textGetItemAmount,
          _textExchangeCount, _btnOK, _btnRise, _btnFall, _btnBulkRise, _btnBulkFall, _getRankUpItemIcon,
          _costRankUpItemIcon, _currencyFluctuationView, _bulkValue)

static std::string NameOf(int itemId) { return GiftData::GetGiftName(GiftData::GiftType::ITEM, itemId); }

// The camp of the item taken decides the price, not that of the item paid: OMBRIC and KELDRA have
// a special one.
int ExchangeRankUpItemWindow::CostAmountPerOnce(int getItemId) {
  const auto camp = Camp(UtilRankUp::ItemCamp(getItemId));
  return camp == Camp::OMBRIC || camp == Camp::KELDRA ? COST_AMOUNT_SPECIAL : COST_AMOUNT_NORMAL;
}

void ExchangeRankUpItemWindow::Init(int costItemId, int getItemId, Action<> onExchanged) {
  _costItemId = costItemId;
  _getItemId = getItemId;
  _onExchanged = std::move(onExchanged);
  // Read once here. SetCount works from this amount for as long as the window is open.
  _userCostItemAmount = UserItemManager::GetAmount(costItemId, true);
  _textDescription->text = NameOf(costItemId) + TEXT_DESCRIPTION_BASE;
  _textGetItemName->text = NameOf(getItemId);
  _textGetItemAmount->text = std::to_string(UserItemManager::GetAmount(getItemId, true));
  _getRankUpItemIcon->Init(getItemId, 0, [getItemId] { ItemDescriptionWindow::Create(getItemId); });
  _costRankUpItemIcon->Init(costItemId, 0);
  _currencyFluctuationView->SetItemIcon(costItemId);
  // The step is fixed when the button is bound, but the count is read at the click. With a bulk
  // value of 10, a bulk rise from 1 asks for 11, and SetCount cuts that down to what can be paid.
  for (auto [button, step] :
       {std::pair(_btnRise, 1), {_btnFall, -1}, {_btnBulkRise, _bulkValue}, {_btnBulkFall, -_bulkValue}})
    button->OnlyOnClick(this, [this, step] { SetCount(_exchangeCount + step); });
  _btnOK->OnlyOnClick(this, &ExchangeRankUpItemWindow::OnClickOK);
  SetCount(1);
}
void ExchangeRankUpItemWindow::SetCount(int64_t count) {
  const int price = CostAmountPerOnce(_getItemId);
  const int64_t most = _userCostItemAmount / price;
  // The lower bound is applied last, so it wins when not even one trade can be paid. At a price of
  // 10, owning 25 gives `most` = 2, so asking for 11 yields 2, costs 20 and leaves 5. Owning 5
  // gives `most` = 0, yet the count stays 1 and the view gets -5 as the remainder.
  _exchangeCount = std::max<int64_t>(std::min(count, most), 1);
  const int64_t cost = price * _exchangeCount;
  _textExchangeCount->text = std::to_string(_exchangeCount);
  _costRankUpItemIcon->SetTextAmount(cost);
  _currencyFluctuationView->Output(_userCostItemAmount, _userCostItemAmount - cost);
  // False only in the case where the count was held at 1 although `most` is 0.
  _btnOK->interactable = _exchangeCount <= most;
  _btnFall->interactable = _btnBulkFall->interactable = _exchangeCount > 1;
  _btnRise->interactable = _btnBulkRise->interactable = _exchangeCount < most;
}

void ExchangeRankUpItemWindow::OnClickOK() {
  const Action<> exchange(this, &ExchangeRankUpItemWindow::ExecuteExchange);
  auto owner = UserData::Inst().USER_UNIT_LIST.Find(&UserUnit::unit_id, UtilRankUp::ItemUnitId(_getItemId));
  // A unit the player does not own, or one below the top rank, can still use the item, so the
  // trade goes ahead without a question.
  if (!owner || Rank(owner->rank) != Rank::MYTH_TIER_5) return exchange();
  // Answering no closes this window as well, not just the question.
  AskYesNo({.Title = "確認",
            .Message = Format("{0}【{1}】は最大ランクです\n結晶を交換しますか？", owner->MstUnit()->name,
                              owner->MstUnit()->dress_name),
            .OnResultNo = Action<>(this, [this] { Close(); })})
      .IfYes(exchange);
}
Task<> ExchangeRankUpItemWindow::ExecuteExchange() {
  // The server is sent the number of trades, not the cost. The opener is told only after the
  // request has returned.
  co_await ResetRankUpItemAPI::ExchangeItem(_costItemId, _getItemId, _exchangeCount).With(token());
  _onExchanged();
  IsPlayCloseSE = false;
  Close();
}
