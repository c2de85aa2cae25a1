/*
 * Offers to reset a unit's potential, listing the items spent on it and the price in reset items.
 * Init disables the button, and ShowPrice enables it if the player owns enough. Reset waits for
 * the server, calls onReset and tells the player; when that message is done, the window closes and
 * onCloseMsg is called.
 */
#include "Screens/UnitPotential/UnitPotentialResetWindow.h"

#include "Screens/UnitPotential/UnitPotentialUtil.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/UnitPotentialConst.h"

using namespace Engine;
using UnitPotentialConst::ItemIDReset;

COMPONENT(UnitPotentialResetWindow)
FIELDS_IN(UnitPotentialResetWindow, VantorWindow, _iconTemplate, _textMessage, _resetItemView, _buttonReset)

int UnitPotentialResetWindow::PriceOf(const ResetCosts& resetCosts, int potentialLevel) {
  // The bounds must come in rising order. With {5: 1, 10: 3}, level 4 costs 1 and level 7 costs 3,
  // while level 11 fits no bound and gives 0.
  for (auto& [bound, price] : resetCosts)
    if (bound >= potentialLevel) return price;
  return 0;
}

void UnitPotentialResetWindow::Init(int64_t userUnitID, Action<> onReset, const ResetCosts& resetCosts,
                                    Action<> onCloseMsg) {
  _buttonReset->interactable = false;
  auto unit = UserData::Inst().GetUserUnitById(userUnitID);
  if (!unit) return;
  ShowReturnedItems(*unit);
  // A price of 0 skips ShowPrice, the one place that enables the button, so it stays disabled.
  if (const int price = PriceOf(resetCosts, unit->potential_level())) ShowPrice(price);
  _buttonReset->OnlyOnClick(this, [=, this] { return Reset(userUnitID, onReset, onCloseMsg); });
}
void UnitPotentialResetWindow::ShowReturnedItems(const UserUnit& unit) {
  // Costs are summed by item over the steps already taken, so an item that two steps cost gets one
  // icon: 10 and 20 make 30.
  Map<int, int64_t> spent;
  for (auto& step : UnitPotentialUtil::StepsOf(int(unit.JobId())))
    if (step.potential_level <= unit.potential_level())
      for (auto& cost : UnitPotentialUtil::GetCosts(step, unit.unit_id)) spent[cost.itemId] += cost.amount;
  for (auto& [itemId, amount] : spent) {
    auto icon = CopyView(_iconTemplate);
    icon->Init(itemId, amount, {}, false, true);
    icon->SetDescriptionEvent();
  }
}
void UnitPotentialResetWindow::ShowPrice(int price) {
  auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(ItemIDReset);
  const int64_t owned = UserItemManager::GetAmount(ItemIDReset, true);
  _textMessage->text =
      Format("{0}を{1}消費して、\n開花レベルをリセットします", item ? item->name : "", price);
  _resetItemView->object()->SetActive(true);
  _resetItemView->SetItemIcon(ItemIDReset);
  _resetItemView->Output(owned, owned - price);
  _buttonReset->interactable = owned >= price;
}
Task<> UnitPotentialResetWindow::Reset(int64_t userUnitID, Action<> onReset, Action<> onCloseMsg) {
  co_await Server::Change("UnitPotential", "reset", {{"user_unit_id", userUnitID}});
  onReset();
  // The window may be gone by the time the message is done, hence the test; onCloseMsg is called
  // either way.
  Tell("確認", "才能をリセットしました").Then([window = Ptr(this), onCloseMsg] {
    if (window) window->Close();
    onCloseMsg();
  });
}
