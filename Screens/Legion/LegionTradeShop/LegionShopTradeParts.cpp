/*
 * Shows one row by switching its heading and filling its fixed set of icons with either exchange
 * goods or lots.
 */
#include "Screens/Legion/LegionTradeShop/LegionShopTradeParts.h"

#include "Screens/Legion/LegionTradeShop/LegionShopTradeGoodsIcon.h"

using namespace Engine;

COMPONENT(LegionShopTradeParts)
FIELDS_IN(LegionShopTradeParts, Component, _headerParts, _goodsIcons)

void LegionShopTradeParts::UpdateItemData(const ShopTradeViewPartsData& row,
                                          const ShopTradeActions& actions) {
  _headerParts->SetActive(row.viewType == ShopTradeViewPartsData::ViewType::HEADER);
  // Runs over the icons, not the goods: with one lot in the row, icon 0 is shown and the rest are
  // hidden. Goods beyond the last icon would not appear.
  for (size_t i = 0; i < _goodsIcons.size(); ++i) {
    const bool isExchange = i < row.exchangeDataList.size(), isLot = i < row.lotteryDataList.size();
    _goodsIcons[i]->object()->SetActive(isExchange || isLot);
    if (isExchange) _goodsIcons[i]->Init(row.exchangeDataList[i], actions);
    if (isLot) _goodsIcons[i]->Init(row.lotteryDataList[i], actions);
  }
}
