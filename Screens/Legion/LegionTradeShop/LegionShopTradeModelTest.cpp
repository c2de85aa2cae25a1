/*
 * Checks the path from a server reply through the model to the rows of a page. Receive feeds the
 * model a reply with a single key, and Picture turns the resulting rows into a short string, so
 * that order, headings and room are compared in one go. The server clock is fixed, which makes
 * lots past or coming regardless of the day the tests run.
 */
#include <gtest/gtest.h>

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Legion/LegionTradeShop/LegionShopTradeModel.h"
#include "Screens/Legion/LegionTradeShop/ShopTradeViewPartsData.h"

using namespace Engine;
using Row = Value::Map;

namespace {
struct TradeShop : testing::Test {
  // Declared before model, so that it exists when the scene object is created and outlives the
  // model.
  World world;
  Ptr<LegionShopTradeModel> model = SceneObject::Create("Shop")->Add<LegionShopTradeModel>();
  TradeShop() { ServerTimeKeeper::Inst().Set(DateTime(2025, 5, 10)); }

  void Receive(const char* key, Value::List goods) { model->SetResult(APIResult(Row{{key, goods}})); }
  static Row Entry(int id, int priority, int limit, int bought) {
    return {{"shop_trade_id", id},
            {"priority", priority},
            {"limit_num", limit},
            {"user_shop_trade", Row{{"purchase_count", bought}}}};
  }
  static Row Lot(int id, bool canBid, const char* limitTime, int topScore) {
    return {{"shop_trade_id", id}, {"CanBid", canBid}, {"limit_time", limitTime}, {"top_score", topScore}};
  }
  // "-" is room, "#" the heading, and digits are the ids of a line's goods.
  static std::string Picture(const ShopTradeViewPartsData::Rows& rows) {
    std::vector<std::string> lines;
    for (auto& row : rows) {
      using enum ShopTradeViewPartsData::ViewType;
      // Goods lines start empty and get their ids below. Keep ids to one digit, or neighbours
      // can't be told apart.
      auto& line = lines.emplace_back(row.viewType == HEADER ? "#" : row.viewType == PADDING ? "-" : "");
      for (auto& entry : row.exchangeDataList) line += ToText(entry.MstShopTradeData.shop_trade_id);
      for (auto& lot : row.lotteryDataList) line += ToText(lot.MstShopTradeData.shop_trade_id);
    }
    return Join(" ", lines);
  }
};
}  // namespace

TEST_F(TradeShop, whatIsSoldOutComesLastAndOnlyPurchasesCanBeRenewed) {
  EXPECT_EQ(Picture(ShopTradeViewPartsData::OfExchanges({})), "");
  Receive("ExchangeItemList", {Entry(1, 0, 3, 0)});
  EXPECT_FALSE(model->CanReset());

  Receive("ExchangeItemList",
          {Entry(1, 9, 3, 3), Entry(5, 0, 3, 2), Entry(4, 0, 0, 7), Entry(3, 1, 1, 0), Entry(2, 0, 1, 0)});
  // Names only the lots, so the goods received before must survive it.
  Receive("TradeItemList", {});
  // Goods 3 leads by priority; 2, 4 and 5 tie and go by id. Goods 4 has limit 0, so seven
  // purchases don't sell it out, while 1 is at 3 of 3.
  EXPECT_EQ(Picture(ShopTradeViewPartsData::OfExchanges(model->ShopTradeExchangeList)), "- 3245 1 -");
  EXPECT_TRUE(model->CanReset());
}

TEST_F(TradeShop, lotsPastTheirTimeStandAmongTheFinishedOnes) {
  constexpr auto PAST = "2025-05-09 00:00:00", COMING = "2025-05-11 00:00:00";
  auto page = [&](Value::List lots) {
    Receive("TradeItemList", std::move(lots));
    return Picture(ShopTradeViewPartsData::OfLots(model->ShopTradeLegionTradeList));
  };
  EXPECT_EQ(page({Lot(1, true, COMING, 0)}), "- 1 -");
  EXPECT_EQ(page({Lot(1, false, PAST, 0)}), "# - 1 -");
  // Lot 3 may still be bid on by its flag, but its time is over, so it joins the finished ones.
  // Lot 2 precedes 1 because it closed without an entry.
  EXPECT_EQ(page({Lot(1, false, PAST, 500), Lot(2, false, PAST, 0), Lot(3, true, PAST, 9),
                  Lot(4, true, COMING, 9)}),
            "- 4 - # - 321 -");
}

TEST_F(TradeShop, theWinnersIdIsReadWhole) {
  // Too large for 32 bits, where it would be cut to 705,032,705.
  constexpr int64_t ID = 5'000'000'001;
  EXPECT_EQ(ShopTradeLegionTrade(APIResult(Row{{"top_user_id", ID}})).TopUserID, ID);
}
