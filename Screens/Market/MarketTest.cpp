#include "Screens/Market/MarketCategories.h"
#include "Screens/Market/MarketFallRiseButton.h"
#include "Screens/Market/MarketGoodsData.h"
#include "Scripts/Common/MasterData/MstMarket.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Utils/TextExtensions.h"

using namespace Engine;
using namespace MarketCategories;

TEST(Market, goodsInStockComeFirst) {
  std::vector<MarketGoodsData> goods;
  for (auto [canBuy, priority, id] : {std::tuple(0, 9, 1), {1, 1, 7}, {1, 5, 3}, {1, 5, 2}})
    goods.push_back({.goods_id = id, .can_buy = canBuy, .priority = priority});
  SortGoods(goods);
  std::vector<int> ids;
  for (auto& row : goods) ids.push_back(row.goods_id);
  EXPECT_EQ(ids, (std::vector{2, 3, 7, 1}));
}

TEST(Market, aRefreshCostsMoreEachTimeUntilNoneIsLeft) {
  auto next = [](int most, int made) {
    return NextRefresh(
        MstMarketCategory(Value::Map{{"update_max", most}, {"reset_item_amount", "50,100,200"}}), made);
  };
  EXPECT_EQ(next(3, 0), (Refresh{50, 3, true}));
  EXPECT_EQ(next(3, 2), (Refresh{200, 1, true}));
  EXPECT_EQ(next(3, 3), (Refresh{{}, 0, true}));
  EXPECT_EQ(next(0, 0), (Refresh{{}, 0, false}));
  EXPECT_EQ(next(-1, 9), (Refresh{50, -1, false}));
}

TEST(Market, countsDownToTheNextDayOrMonth) {
  const DateTime now(2030, 4, 20, 12);
  auto reset = [&](int type) {
    return NextReset(MstMarketCategory(Value::Map{{"update_type", type}}), now.Date());
  };
  EXPECT_EQ(TimeSpanExtensions::ToDaysAndClock(*reset(UPDATE_TYPE_DAY) - now), "12:00:00");
  EXPECT_EQ(TimeSpanExtensions::ToDaysAndClock(*reset(UPDATE_TYPE_MONTH) - now), "10日 12:00:00");
  EXPECT_FALSE(reset(9));
}

TEST(Market, theCountIsWhatCanBePaidWithinTheLimit) {
  using Button = MarketFallRiseButton;
  EXPECT_EQ(Button::CountRange(-1, 5, 1000, 300), (Button::Range{1, 3}));
  EXPECT_EQ(Button::CountRange(5, 3, 1000, 100), (Button::Range{1, 2}));
  EXPECT_EQ(Button::CountRange(5, 0, 99, 100), (Button::Range{0, 0}));
  EXPECT_EQ(Button::CountRange(5, 0, 99, 0), (Button::Range{0, 0}));
}
