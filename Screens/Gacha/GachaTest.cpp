#include <gtest/gtest.h>

#include "Screens/Gacha/Effect/GachaEffectEventManager.h"
#include "Screens/Gacha/GachaPayment.h"
#include "Screens/Gacha/Page/GachaPageSelect.h"
#include "Screens/Gacha/Window/GachaHistoryParts.h"
#include "Screens/Gacha/Window/GachaHistoryWindow.h"
#include "Screens/KeepGacha/KeepGachaState.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

TEST(GachaPayment, theLastTicketsGoBeforeGemsAndFreeDrawsRunOut) {
  using enum AppConstData::Item::ItemId;
  const MstGacha draw{.gacha_id = 7,
                      .payment_item_id_main = FREE_GEM,
                      .payment_item_id_sub = NORMAL_GACHATICKET,
                      .price_main = 3000,
                      .price_sub = 10,
                      .free_count = 2};
  struct {
    int tickets, freeDraws;
    bool mayUseGems;
    int paidWith, freeDrawsLeft;
  } rows[] = {{10, 0, true, NORMAL_GACHATICKET, 2},
              {9, 1, true, FREE_GEM, 1},
              {9, 2, false, NORMAL_GACHATICKET, 0},
              {0, 3, true, FREE_GEM, 0}};
  for (auto& row : rows) {
    SCOPED_TRACE(row.tickets);
    UserData::Inst().UpdateData(Value::Map{
        {"UserData",
         Value::Map{
             {"UserItem", Value::List{Value::Map{{"item_id", NORMAL_GACHATICKET}, {"amount", row.tickets}}}},
             {"UserGachaFree", Value::List{Value::Map{{"gacha_id", 7}, {"draw_count", row.freeDraws}}}}}}});
    EXPECT_EQ(GachaPayment::Of(draw, row.mayUseGems).ItemId, row.paidWith);
    EXPECT_EQ(GachaPayment::GetRemainingFreeDrawCount(draw), row.freeDrawsLeft);
  }
}

TEST(GachaPageSelect, theResetTimeLeavesOutLeadingZeros) {
  auto timeAt = [](DateTime now) {
    const std::string text = GachaPageSelect::ResetTimeText(now);
    const size_t from = text.find('>') + 1;
    return text.substr(from, text.find('<', from) - from);
  };
  const DateTime newYear(2025, 1, 1);
  EXPECT_EQ(timeAt(newYear.AddSeconds(-59 * 60)), "59分");
  EXPECT_EQ(timeAt(newYear.AddSeconds(-3600)), "1時間0分");
  EXPECT_EQ(timeAt(newYear.AddSeconds(-24 * 3600 - 60)), "1日0時間1分");
  EXPECT_EQ(timeAt(newYear), "31日0時間0分");
}

TEST(GachaHistoryWindow, eachDrawHasAHeadingAndCountsItsOwnRows) {
  std::vector<UserGachaHistory> history(3);
  history[2].create_time = DateTime(2025, 1, 1);
  std::vector<std::pair<int, int>> rows;
  for (auto& row : GachaHistoryWindow::ToRows(history)) rows.emplace_back(row.ViewType, row.IndexInGacha);
  const int heading = GachaHistoryParts::VIEW_TYPE_GACHA_NAME, gift = GachaHistoryParts::VIEW_TYPE_HISTORY,
            space = GachaHistoryParts::VIEW_TYPE_SPACE;
  EXPECT_EQ(rows, (decltype(rows){{heading, 0}, {gift, 0}, {gift, 1}, {space, 0}, {heading, 0}, {gift, 0}}));
}

TEST(GachaEffect, theHighlightIsAnIdolOfTheBestKind) {
  using Rank = AppConstData::Unit::Rank;
  auto idol = [](int unitId, Rank rank) {
    UserGachaResult result;
    result.gift_type = int(GiftData::GiftType::UNIT);
    result.gift_id = unitId;
    result.detail_id_1 = int(rank);
    return result;
  };
  EXPECT_EQ(GachaEffectEventManager::GetHighlightUnitId(
                {idol(1, Rank::RARE), idol(2, Rank::ELITE), idol(3, Rank::RARE)}),
            2);
  EXPECT_EQ(GachaEffectEventManager::GetHighlightUnitId({idol(1, Rank(1)), idol(2, Rank::RARE)}), 2);
  EXPECT_EQ(GachaEffectEventManager::GetHighlightUnitId({idol(1, Rank(1))}), 0);
}

TEST(KeepGachaState, repeatedAndKeptIdolsAreMerged) {
  KeepGachaState state;
  state.Result = UserKeepGachaResult(APIResult(
      Value::Map{{"unit_id_1", 7}, {"unit_id_2", 8}, {"unit_id_3", 7}, {"unit_id_4", 9}, {"unit_id_5", 9}}));
  state.UnitList = {{.slot_id = 2, .unit_id = 9}};
  state.UnitExpList = {{.unit_id = 9, .exp = 120}};
  std::vector<bool> merged;
  for (int index = 1; index <= UserKeepGachaResult::UNIT_COUNT; ++index)
    merged.push_back(state.IsMerged(index));
  EXPECT_EQ(merged, (std::vector{false, false, true, true, true}));
  EXPECT_EQ(state.GetAddExp(2), 240);
  EXPECT_EQ(state.GetAddExp(1), 0);
}

TEST(KeepGachaState, drawsComeBackAtTheEndOfThisPartOfTheDay) {
  const DateTime anyDay(2020, 5, 5), today(2025, 1, 1);
  const int noon = 12 * 3600;
  KeepGachaState state;
  state.RecoverList = {{1, anyDay, anyDay.AddSeconds(noon - 1)},
                       {2, anyDay.AddSeconds(noon), anyDay.AddSeconds(2 * noon - 1)}};
  EXPECT_EQ(state.GetResetTime(today.AddSeconds(noon - 1)), today.AddSeconds(noon));
  EXPECT_EQ(state.GetResetTime(today.AddSeconds(noon)), DateTime(2025, 1, 2));
}
