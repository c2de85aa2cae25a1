#include "Screens/Market/MarketGoods.h"

#include "Screens/Market/MarketBuyEquipmentWindow.h"
#include "Screens/Market/MarketBuyItemWindow.h"
#include "Screens/Market/MarketGoodsData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/EquipmentIcon.h"
#include "Scripts/Common/Icon/GoodsIcon.h"
#include "Scripts/Common/Icon/ItemIcon.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(MarketGoods)
FIELDS_IN(MarketGoods, Component, _goodsIcon)

void MarketGoods::Init(const MarketGoodsData& goods, Action<int64_t> buyProcess) {
  _goodsIcon->ShowBadgeView(false);
  _goodsIcon->SetPaymentIcon(goods.payment_item_id).Forget();
  if (goods.item_type == int(GiftData::GiftType::ITEM)) ShowItem(goods, buyProcess);
  if (goods.item_type == int(GiftData::GiftType::EQUIP)) ShowEquipment(goods, buyProcess);

  _goodsIcon->SetPaymentAmountText(goods.payment_item_id, goods.payment_amount, goods.CanBuy());
  if (goods.limit_num == MarketGoodsData::LIMIT_NUM_INFINITY)
    _goodsIcon->SetInfinityLimitText();
  else
    _goodsIcon->SetLimitText(goods.limit_num - goods.bought_count, goods.limit_num);
  _goodsIcon->ShowRootBoughtView(!goods.CanBuy());
  _goodsIcon->SetSaleView(goods.CanBuy(), goods.sale_value);
}

void MarketGoods::ShowItem(const MarketGoodsData& goods, Action<int64_t> buyProcess) {
  auto icon = ItemIcon::Create(_goodsIcon->GoodsIconRoot(), IconSize::GOODS);
  icon->Init(goods.item_id, goods.amount);
  icon->SetDescriptionEvent();
  _goodsIcon->SetItemNameText(GiftData::GetGiftName(GiftData::GiftType::ITEM, goods.item_id));
  _goodsIcon->SetPayButtonEvent([=, this] {
    UtilSystemVoice::PlayVoice(UtilSystemVoice::MARKET_SELECT_GOODS, token());
    ShowWindow<MarketBuyItemWindow>(goods, buyProcess);
  });
}

void MarketGoods::ShowEquipment(const MarketGoodsData& goods, Action<int64_t> buyProcess) {
  auto* equipment = MasterData::Inst().MASTER_EQUIPMENT_LIST.Find(goods.item_id);
  if (!equipment) return;
  auto icon = EquipmentIcon::Create(_goodsIcon->GoodsIconRoot(), IconSize::GOODS);
  icon->Set(goods.item_id, goods.amount, 0, 0, goods.camp_id);
  icon->SetDescriptionEvent();
  _goodsIcon->SetItemNameText(equipment->name);
  _goodsIcon->ShowBadgeView(goods.is_marked == 1);
  _goodsIcon->SetPayButtonEvent([=, this] {
    UtilSystemVoice::PlayVoice(UtilSystemVoice::MARKET_SELECT_GOODS, token());
    ShowWindow<MarketBuyEquipmentWindow>(goods, *equipment, buyProcess);
  });
}
