/*
 * Shows one shop good, or hides itself when there is nothing to sell. Init joins the player's
 * goods record, which holds price, purchase count and read state, with the catalogue line that
 * says what the good is. Paying opens a window chosen by gift type, and the owner's action travels
 * through it to the base window.
 */
#include "Screens/Labyrinth/Shop/LabyrinthMarketIcon.h"

#include "Screens/Labyrinth/LabyrinthAPI.h"
#include "Screens/Labyrinth/Shop/LabyrinthBuyEquipmentWindow.h"
#include "Screens/Labyrinth/Shop/LabyrinthBuyItemWindow.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/GoodsIcon.h"
#include "Scripts/Common/MasterData/MstLabyrinth.h"
#include "Scripts/Common/UserData/UserLabyrinth.h"
#include "Scripts/Common/Window/BuyGoodsWindowBase.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

using GiftType = GiftData::GiftType;

COMPONENT(LabyrinthMarketIcon)
FIELDS_IN(LabyrinthMarketIcon, Component, _goodsIcon, _grayOutObject)

static constexpr int PAYMENT_ITEM = AppConstData::Item::ItemId::FREE_GEM;

void LabyrinthMarketIcon::Init(const UserLabyrinthEventShopGoods& goods, PageIndex index, bool canPurchase,
                               Action<> onClickExecute) {
  auto api = LabyrinthAPI::Inst();
  const bool isMemory = index == PageIndex::UNIT_MEMORY_SHOP;
  // Memories and resale goods are described by separate catalogues, so the page index decides
  // where the id is looked up.
  auto& catalogue = isMemory ? api->MASTER_LABYRINTH_UNIT_MARKET_LIST : api->MASTER_LABYRINTH_MARKET_LIST;
  auto* found = catalogue.Find(&MstLabyrinthMarketData::laby_goods_id, goods.laby_goods_id);
  // A good missing from its catalogue, or bought once already, is not shown. The return below then
  // also keeps the empty pointer from being read.
  object()->SetActive(found && goods.buy_count == 0);
  if (!object()->active()) return;
  // A copy, because the amount may be changed next and the shared catalogue must keep its own.
  MstLabyrinthMarketData line = *found;
  // For memories the amount comes from the player's record instead of the catalogue.
  if (isMemory) line.amount = goods.unit_exchange_count;

  // Made once and reused when Init is called again, so icons do not pile up under the root.
  if (!_giftIcon) _giftIcon = GiftIcon::Create(_goodsIcon->GoodsIconRoot());
  _giftIcon->Init(GiftType(line.gift_type), line.gift_id, line.amount, line.detail_id_1, line.detail_id_2,
                  IconSize::GOODS);
  _goodsIcon->SetItemNameText(GiftData::GetGiftName(GiftType(line.gift_type), line.gift_id));
  // Only goods with a count of 0 get this far, so it reads 1 of 1.
  _goodsIcon->SetLimitText(1 - goods.buy_count, 1);
  _goodsIcon->SetPaymentAmountText(PAYMENT_ITEM, goods.price, false);
  _goodsIcon->SetPaymentIcon(PAYMENT_ITEM).Forget();
  // A good with the constantly discounted inner id takes the common discount value; others use
  // their line's own. It only feeds the sale label: with a sale value of 20 and a price of 80, the
  // price shown and passed on stays 80.
  const int saleValue =
      goods.inner_id == api->ALWAYS_DISCOUNT_INNER_ID ? api->DISCOUNT_VALUE : line.sale_value;
  if (saleValue > 0) _goodsIcon->SetSaleView(saleValue);
  _goodsIcon->ShowBadgeView(canPurchase && !goods.is_read);
  _grayOutObject->SetActive(!canPurchase);
  // The lambda holds copies of the line and price, since both the local line and the goods
  // reference may be gone when the button is pressed.
  if (canPurchase)
    _goodsIcon->SetPayButtonEvent(
        [line, price = goods.price, onClickExecute] { OpenBuyWindow(line, price, onClickExecute); });
}
void LabyrinthMarketIcon::OpenBuyWindow(const MstLabyrinthMarketData& line, int64_t price,
                                        Action<> buyProcess) {
  // Items and equipment each have their own window; other gift types open none.
  if (GiftType(line.gift_type) == GiftType::ITEM)
    ShowWindow<LabyrinthBuyItemWindow>(line, PAYMENT_ITEM, price, buyProcess);
  else if (GiftType(line.gift_type) == GiftType::EQUIP)
    ShowWindow<LabyrinthBuyEquipmentWindow>(line, PAYMENT_ITEM, price, buyProcess);
}
