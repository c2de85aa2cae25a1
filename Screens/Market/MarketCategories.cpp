#include "Screens/Market/MarketCategories.h"

#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MstMarket.h"

using namespace Engine;
using namespace AppConstData::ContentRelease::ContentID;
using enum AppConstData::Item::ItemId;

namespace MarketCategories {

const std::vector<Category>& All() {
  static const std::vector<Category> categories = {
      {CONTENT_ID_SHOP, FREE_GEM, {GOLD}},
      {CONTENT_ID_GUILD_COIN_SHOP, GUILD_COIN, {GUILD_COIN}},
      {CONTENT_ID_UNIT_COIN_SHOP, UNIT_COIN, {UNIT_COIN}},
      {CONTENT_ID_LABYRINTH_COIN_SHOP, LABYRINTH_COIN, {LABYRINTH_COIN}},
      {CONTENT_ID_ARENA_COIN_SHOP, ARENA_COIN, {ARENA_COIN, PVP_GLORY_COIN, PVP_SURVIVAL_COIN}},
      {CONTENT_ID_SUGOROKU_COIN_SHOP, SUGOROKU_COIN, {SUGOROKU_COIN}}};
  return categories;
}

Refresh NextRefresh(const MstMarketCategory& category, int updateCount) {
  const bool isUnlimited = category.update_max == UNLIMIT_UPDATE_COUNT;
  const int made = isUnlimited ? 0 : updateCount;
  Refresh next{.left = category.update_max - made};
  next.isCounted = next.left >= 0 && category.update_max > 0;
  if ((isUnlimited || next.left > 0) && made < std::ssize(category.reset_item_amounts))
    next.price = category.reset_item_amounts[made];
  return next;
}

std::optional<DateTime> NextReset(const MstMarketCategory& category, DateTime today) {
  if (category.update_type == UPDATE_TYPE_DAY) return today.AddDays(1);
  if (category.update_type == UPDATE_TYPE_MONTH) return DateTime(today.Year(), today.Month(), 1).AddMonths(1);
  return {};
}

void SortGoods(std::vector<MarketGoodsData>& goods) {
  SortBy(goods, Descending{&MarketGoodsData::CanBuy}, Descending{&MarketGoodsData::priority},
         &MarketGoodsData::goods_id);
}

}  // namespace MarketCategories
