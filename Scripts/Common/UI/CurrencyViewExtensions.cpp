/*
 * Fills a currency view from an item id: its icon, its amount and what a tap opens. SetupByItem
 * checks the id, runs the three setters, which nest because each hands the view back, and then
 * sets the plus button.
 */
#include "Scripts/Common/UI/CurrencyViewExtensions.h"

#include "Scripts/Common/Icon/GiftDetail.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UI/CurrencyView.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

using View = CurrencyViewExtensions::View;

// OWNED is INT64_MIN, so zero and ordinary amounts pass through unchanged.
static int64_t Owned(int itemId, int64_t amount) {
  return amount == CurrencyViewExtensions::OWNED ? UserItemManager::GetAmount(itemId, true) : amount;
}

View CurrencyViewExtensions::SetupByItem(View view, int itemId, int64_t amount,
                                         CurrencyView::Action onClickPlusButton) {
  auto& items = MasterData::Inst().MASTER_ITEM_LIST;
  // With an empty master list the check is skipped; otherwise an unknown id is logged and the view
  // comes back untouched.
  if (!items.empty() && !items.Contains(itemId)) {
    Log::Write(LogType::ERROR, "mst_itemにitemIdが定義されていません");
    return view;
  }
  SetItemIcon(SetViewEventByItem(SetItemAmount(view, itemId, amount), itemId), itemId);
  view->SetPlusButton(std::move(onClickPlusButton));
  return view;
}

View CurrencyViewExtensions::SetItemIcon(View view, int itemId) {
  view->SetItemIcon(itemId);
  return view;
}

View CurrencyViewExtensions::SetItemAmount(View view, int itemId, int64_t amount) {
  view->SetAmountText(Owned(itemId, amount));
  return view;
}

View CurrencyViewExtensions::SetViewEventByItem(View view, int itemId, int64_t amount) {
  // Owned runs inside the closure, so an OWNED amount is looked up at the tap, not when the view
  // is set up.
  view->SetViewEvent([=] { GiftDetail::Show({GiftData::GiftType::ITEM, itemId, Owned(itemId, amount)}); });
  return view;
}
