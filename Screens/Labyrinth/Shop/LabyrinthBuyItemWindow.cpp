/*
 * Fills the purchase window for an item by handing the base its texts, the amount owned, the price
 * and the buy action, then adding the icon.
 */
#include "Screens/Labyrinth/Shop/LabyrinthBuyItemWindow.h"

#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MstLabyrinth.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(LabyrinthBuyItemWindow)

void LabyrinthBuyItemWindow::Init(const MstLabyrinthMarketData& line, int paymentItemId,
                                  int64_t paymentAmount, Action<> buyProcess) {
  // The stock is read once, when the window is filled.
  BuyGoodsWindowBase::Init(
      "購入確認", PriceText(paymentItemId, paymentAmount) + "を消費して\nアイテムを購入します",
      GiftData::GetGiftName(GiftData::GiftType::ITEM, line.gift_id),
      UserItemManager::GetAmount(line.gift_id, true), paymentItemId, paymentAmount, buyProcess);
  SetLimitText(0, 1);
  // This amount is how many pieces one purchase gives, not the price.
  ItemIcon::Create(_iconRoot, IconSize::GOODS)->Init(line.gift_id, line.amount);
}
