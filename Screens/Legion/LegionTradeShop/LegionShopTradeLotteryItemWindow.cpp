/*
 * Asks before the player joins a lottery. Init lays out the goods, the price, the rule and the
 * current leader, and shows the balance before and after paying. The lottery button hands the
 * trade id to the callback and closes the window; the close button does only the latter.
 */
#include "Screens/Legion/LegionTradeShop/LegionShopTradeLotteryItemWindow.h"

#include "Screens/Legion/LegionTradeShop/ShopTradeRecords.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/UI/CurrencyFluctuationView.h"
#include "Scripts/Common/UserData/UserItemManager.h"

using namespace Engine;

COMPONENT(LegionShopTradeLotteryItemWindow)
FIELDS_IN(LegionShopTradeLotteryItemWindow, VantorWindow, _iconRoot, _rootNoTopUser, _rootTopUser,
          _textDescription, _textGoodsName, _textGoodsAmount, _textTopUserName, _textTopScore, _textRule,
          _favoriteIcon, _costItemView, _btnLottery, _btnClose)

void LegionShopTradeLotteryItemWindow::Init(const ShopTradeLegionTrade& lot, int maxTradeScore,
                                            Action<int> lotteryProcess) {
  using enum GiftData::GiftType;
  const MstShopTrade& goods = lot.MstShopTradeData;
  _textDescription->text = Format("{0:#,0}{1}を消費して\n抽選を開始します", goods.price,
                                  GiftData::GetGiftName(ITEM, goods.item_id));
  _textGoodsName->text = GiftData::GetGiftName(ITEM, goods.gift_item_id);
  _textGoodsAmount->text = Format("{0:#,0}", UserItemManager::GetAmount(goods.gift_item_id, true));
  GiftIcon::Create(_iconRoot)->Init({ITEM, goods.gift_item_id, goods.quantity}, IconSize::GOODS);
  SetTopUserInfo(lot);
  _textRule->text = Format(
      "最も大きい数字（最大{0}）を出したプロデューサーが獲得できます。\n負けた場合コインは返却されます。",
      maxTradeScore);

  const int64_t owned = UserItemManager::GetAmount(goods.item_id, true);
  _costItemView->SetItemIcon(goods.item_id);
  // The second amount falls below zero when the player owns too little; the lottery button is then
  // off. Owning exactly the price is enough.
  _costItemView->Output(owned, owned - goods.price);
  _btnLottery->interactable = owned >= goods.price;
  // Copies the id and the callback, because lot is only a reference and the press comes later.
  _btnLottery->OnlyOnClick(this, [this, lotteryProcess, id = lot.TradeID] {
    lotteryProcess(id);
    Close();
  });
  _btnClose->OnlyOnClick(this, [this] { Close(); });
}
void LegionShopTradeLotteryItemWindow::SetTopUserInfo(const ShopTradeLegionTrade& lot) {
  auto& leader = lot.TopUserStatus;
  // Exactly one of the two roots is shown. Without a leader the name, icon and score are left as
  // they are, out of sight.
  _rootNoTopUser->SetActive(!leader);
  _rootTopUser->SetActive(leader.has_value());
  if (!leader) return;
  _favoriteIcon->Init(leader->favorite_unit_id, leader->favorite_frame_id);
  _textTopUserName->text = leader->name;
  _textTopScore->text = std::to_string(lot.TopScore);
}
