/*
 * Fills one icon for either of two kinds of goods, an exchange entry or a lottery lot. Both Init
 * methods start with Setup, which hides the optional parts and fills the common ones, and then
 * switch on what their state needs. Lots go on to ShowRunning or ShowFinished. Presses lead to
 * callbacks or open a window, so the icon itself exchanges nothing.
 */
#include "Screens/Legion/LegionTradeShop/LegionShopTradeGoodsIcon.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeBuyItemWindow.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeLotteryItemWindow.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Icon/GoodsIcon.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;

COMPONENT(LegionShopTradeGoodsIcon)
FIELDS_IN(LegionShopTradeGoodsIcon, Component, _goodsIcon, _giftIcon, _timer, _textLimitLabel,
          _textLotteryNumber, _textUserName, _buttonResult, _favoriteIcon, _objLimit, _objBuy, _objLeading,
          _objLose, _objTopUser, _objNoEntry, _objFinished)

static constexpr auto GOODS_ITEM_TYPE = GiftData::GiftType::ITEM;

static std::string TimeLeftText(TimeSpan left) { return "あと" + TimeSpanExtensions::ToClockString(left); }

void LegionShopTradeGoodsIcon::Setup(const MstShopTrade& goods, bool isBadge, bool isInStock) {
  // The optional parts go off first, so an icon filled a second time keeps none of its last state.
  for (auto& part : {_objLimit, _objBuy, _objLeading, _objLose, _objTopUser, _objNoEntry, _objFinished,
                     _buttonResult->object()})
    part->SetActive(false);
  _timer->Hide();
  _textLimitLabel->text = _textLotteryNumber->text = "";
  _giftIcon->Init({GOODS_ITEM_TYPE, goods.gift_item_id, goods.quantity}, IconSize::GOODS);
  _goodsIcon->SetItemNameText(GiftData::GetGiftName(GOODS_ITEM_TYPE, goods.gift_item_id));
  _goodsIcon->ShowBadgeView(isBadge);
  _goodsIcon->ShowRootBoughtView(!isInStock);
  _goodsIcon->SetPaymentIcon(goods.item_id).Forget();
  _goodsIcon->SetPaymentAmountText(goods.item_id, goods.price, isInStock);
}

void LegionShopTradeGoodsIcon::Init(const ShopTradeExchange& entry, const ShopTradeActions& actions) {
  const MstShopTrade& goods = entry.MstShopTradeData;
  object()->name = Format("Goods{0}", goods.shop_trade_id);
  Setup(goods, entry.IsBadge, entry.CanPurchase());
  _objBuy->SetActive(true);
  if (entry.HasLimit()) {
    _objLimit->SetActive(true);
    _textLimitLabel->text = "交換上限";
    // What is left is shown, not what was bought: a limit of 5 with 2 bought gives 3.
    _goodsIcon->SetLimitText(goods.limit_num - entry.PurchaseCount(), goods.limit_num);
  }
  // The goods are copied into the handler, which can run after entry is gone.
  _goodsIcon->SetPayButtonEvent([goods, buy = actions.buyProcess] {
    ShowWindow<LegionShopTradeBuyItemWindow>(goods, {nullptr, [buy, id = goods.shop_trade_id] { buy(id); }});
  });
}

void LegionShopTradeGoodsIcon::Init(const ShopTradeLegionTrade& lot, const ShopTradeActions& actions) {
  object()->name = Format("Lot{0}", lot.TradeID);
  // Lots are passed as in stock, so the bought view stays off.
  Setup(lot.MstShopTradeData, lot.IsBadge, true);
  lot.IsOpen() ? ShowRunning(lot) : ShowFinished(lot);
  // Runs after the state is shown: only a finished lot without a winner leaves the number empty
  // and so goes without the label.
  if (!_textLotteryNumber->text.empty()) _textLimitLabel->text = "抽選番号";
  _buttonResult->OnlyOnClick(this, [open = actions.openLotteryResult, id = lot.TradeID] { open(id); });
  _goodsIcon->SetPayButtonEvent([lot, actions] {
    ShowWindow<LegionShopTradeLotteryItemWindow>(lot, actions.maxTradeScore, actions.lotteryProcess);
  });
}
void LegionShopTradeGoodsIcon::ShowRunning(const ShopTradeLegionTrade& lot) {
  _timer->TextFunction = TimeLeftText;
  _timer->CountTo(lot.LimitTime);
  // Before a bid the buy part shows. After it, 80 against a top score of 80 leads, and 60 against
  // 80 loses.
  _textLotteryNumber->text = lot.Bid ? std::to_string(lot.MyScore) : "未参加";
  _buttonResult->object()->SetActive(lot.Bid);
  (!lot.Bid ? _objBuy : lot.TopScore == lot.MyScore ? _objLeading : _objLose)->SetActive(true);
}
void LegionShopTradeGoodsIcon::ShowFinished(const ShopTradeLegionTrade& lot) {
  _objFinished->SetActive(true);
  auto& winner = lot.TopUserStatus;
  // Without a top user the icon stops here, with the winner and the result button still hidden.
  if (!winner) return _objNoEntry->SetActive(true);
  _textLotteryNumber->text = std::to_string(lot.MyScore);
  _objTopUser->SetActive(true);
  _buttonResult->object()->SetActive(true);
  _favoriteIcon->Init(winner->favorite_unit_id, winner->favorite_frame_id);
  _favoriteIcon->SetClickEvent([id = winner->user_id] { ShowWindow<PlayerInfoWindow>(id); });
  _textUserName->text = winner->name;
}
