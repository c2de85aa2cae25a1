/*
 * Checks the rules behind the bag screens without opening a window. The cases share the GrowthTest
 * fixture under the name Bag: they fill its master tables and player data, then call static or
 * free functions that read the same data. They cover which window a tapped item opens, how
 * time-limited stock is merged, how many idle tickets can be used, and how a slider position
 * becomes a count.
 */
#include "Screens/Bag/BagDataInfo.h"
#include "Screens/Bag/BagItemIcon.h"
#include "Screens/Bag/BoxYield.h"
#include "Screens/Bag/ItemCountSlider.h"
#include "Screens/Bag/ItemUse.h"
#include "Screens/Unit/GrowthTest.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/UserData/UserAreaStage.h"

using namespace Engine;
using List = Value::List;
using Row = Value::Map;
using Bag = GrowthTest;

TEST_F(Bag, aTapOpensTheWindowOfTheItemsKind) {
  using enum BagItemIcon::ItemWindow;
  struct Case {
    int category, type, giftId, price;
    BagItemIcon::ItemWindow window;
  };
  // Category and type alone do not settle the window. For 4/9 the gift id decides between a box, a
  // choice and a plain description, and for 0/31 a price of 9 means selling while 0 leads to the
  // crystal window.
  for (auto c : {Case{3, 7, 0, 9, BOX},
                 {4, 10, 1, 0, SELECT_EQUIPMENT},
                 {4, 28, 0, 0, SELECT_EQUIPMENT},
                 {4, 9, 1, 0, BOX},
                 {4, 9, 0, 0, SELECT_ITEM},
                 {4, 9, -1, 0, DESCRIPTION},
                 {5, 24, 0, 0, RANDOM_UNIT_CAMP},
                 {5, 13, 0, 0, BOX},
                 {0, 30, 0, 9, MEMORY_PIECE},
                 {0, 31, 0, 9, SELL},
                 {0, 31, 0, 0, CRYSTAL},
                 {0, 5, 0, 0, DESCRIPTION}})
    EXPECT_EQ(BagItemIcon::WindowOf(
                  {.category = c.category, .type = c.type, .gift_id = c.giftId, .sell_amount = c.price}),
              c.window)
        << c.category << "/" << c.type;
}

TEST_F(Bag, limitedStockOfOneKindIsOneUsableEntry) {
  master.MASTER_ITEM_LIST = {{.item_id = 1, .priority = 5},
                             {.item_id = 2, .priority = 0},
                             {.item_id = 3, .type = 31, .priority = 1},
                             {.item_id = 4, .priority = 2, .base_item_id = 2, .limit_day = 7},
                             {.item_id = 5, .priority = 2, .base_item_id = 2, .limit_day = 3}};
  Own({{1, 10}, {2, 10}, {3, 1}});
  auto batch = [&](int id, int days) {
    return Row{{"item_id", id}, {"amount", 4}, {"limit_date", ToText(now.AddDays(days))}};
  };
  // The two valid batches of 4 add up to 8, although they belong to items 4 and 5, because both
  // items have base item 2. The batch that ended a day ago does not count.
  user.ITEM.UpdateUserItemLimitedData(List{batch(4, 1), batch(5, 2), batch(5, -1)});

  // Order matters in this comparison: the limited entry is expected ahead of item 1 despite the
  // lower priority number. Item 2 has stock but priority 0, and gets no entry.
  std::vector<std::pair<int, int64_t>> entries;
  for (auto& entry : BagDataInfo::ListOf(BagDataInfo::Tab::ALL)) entries.emplace_back(entry.Id, entry.Amount);
  EXPECT_EQ(entries, (decltype(entries){{4, 8}, {1, 10}, {3, 1}}));
  EXPECT_EQ(ItemUse::OwnedAmount(*master.MASTER_ITEM_LIST.Find(4)), 8);
}

TEST_F(Bag, idleTicketsStopAtTheHoldingLimit) {
  constexpr int GOLD = 2050001;
  master.MASTER_ITEM_LIST = {{.item_id = GOLD, .limit_amount = 5000}};
  master.MASTER_AREA_STAGE_LIST =
      Table<MstAreaStage>(Value(List{Row{{"area_id", 1}, {"stage_id", 2}, {"auto_gold", 10}}}));
  user.USER_AREA_STAGE->area_id = 1;
  user.USER_AREA_STAGE->stage_id = 3;
  Own({{GOLD, 1000}});
  // On stage 3 the income is that of stage 2: 10 a minute for 2 hours makes 1200 a ticket, so
  // three bring 3600.
  const MstItem ticket{.gift_id = GOLD, .result_wait_hour = 2};
  EXPECT_EQ(BoxYield::Of(ticket, 3), 3600);
  // The room left is 5000 - 1000 = 4000, enough for three whole tickets of 1200. With only two
  // owned, the stock is the tighter bound.
  EXPECT_EQ(BoxYield::GetMaxUseCount(ticket, 9), 3);
  EXPECT_EQ(BoxYield::GetMaxUseCount(ticket, 2), 2);
  EXPECT_EQ(BoxYield::OperationOf({.gift_id = 99}), nullptr);
}

TEST_F(Bag, theSliderReachesBothEnds) {
  constexpr auto SALE = TowardZero<int64_t>, USE = HalfToEven<int64_t>;
  for (auto round : {SALE, USE})
    for (int64_t owned : {int64_t(1), int64_t(8), int64_t(5'000'000'001)}) {
      EXPECT_EQ(ItemCountSlider::CountAt(0, owned, round), 1);
      EXPECT_EQ(ItemCountSlider::CountAt(1, owned, round), owned);
    }
  EXPECT_EQ(ItemCountSlider::CountAt(.99f, 10, SALE), 9);  // only its end is all
  // With 5 owned there are 4 steps: .625 gives 2.5, which goes to the even 2 and so to count 3,
  // while .875 gives 3.5, which goes to 4 and so to count 5.
  for (auto [value, count] : {std::pair(.5f, 3), {.625f, 3}, {.875f, 5}})
    EXPECT_EQ(ItemCountSlider::CountAt(value, 5, USE), count) << value;
}
