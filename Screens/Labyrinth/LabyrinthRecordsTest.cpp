#include "Screens/Labyrinth/AutoProgress/LabyrinthAutoProgressStrategy.h"
#include "Screens/Labyrinth/LabyrinthLineFactory.h"
#include "Screens/Labyrinth/LabyrinthRecords.h"
#include "Screens/Labyrinth/LabyrinthTimeLeftView.h"
#include "Screens/Labyrinth/Window/LabyrinthUnitFreeAcquisitionWindow.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;
using namespace LabyrinthConst;

using enum EventType;

// The player stands on 12, from which 21 and 23 can be reached.
static Value RunOn(int open, EventType upper = ENEMY_NORMAL, EventType lower = HEAL) {
  auto cell = [](int id, EventType type, int status, int next1 = 0, int next2 = 0) {
    return Value::Map{{"floor_id", 1},  {"event_cell_id", id},           {"event_type", int(type)},
                      {"open", status}, {"next_event_cell_id_1", next1}, {"next_event_cell_id_2", next2}};
  };
  const Value::List cells{cell(0, START, 3, 12, 14), cell(12, SHOP, open, 21, 23), cell(14, SHOP, 1, 23),
                          cell(21, upper, 1), cell(23, lower, 1)};
  const Value::Map progress{{"status", 1}, {"floor_id", 1}, {"event_cell_id", 12}};
  return Value::Map{
      {"UserData", Value::Map{{"UserLabyrinthStage", cells}, {"UserLabyrinthProgress", progress}}}};
}

TEST(Labyrinth, aReplyReplacesOnlyWhatItBrings) {
  LabyrinthRecords run;
  EXPECT_FALSE(run.GetCurrentCellData() || run.IsEditFullParty() || run.IsClearStage());
  run.Absorb(RunOn(1));
  run.Absorb(Json::Read(
      R"({"Result": {"Labyrinth": {"CloseDay": 3, "RESET_STAGE": 2, "IsEditParty": 1, "REWARD_RATE": 1.5}}})"));
  run.Absorb(Json::Read(R"({"UserData": {"UserLabyrinthStage": []}})"));
  EXPECT_EQ(run.CloseMinuteTime, 4320);
  EXPECT_TRUE(run.IsEditParty && !run.IsResetStage);
  EXPECT_EQ(run.USER_LABYRINTH_PROGRESS.event_cell_id, 12);
  EXPECT_FALSE(run.GetCell());
  EXPECT_EQ(run.WithRewardRate({GiftData::GiftType::ITEM, 1, 3}).Amount, 4);
  EXPECT_EQ(run.WithRewardRate({GiftData::GiftType::ITEM, 1, 5}).Amount, 8);
}

TEST(Labyrinth, leftGoodsAreThoseOfTheVisitedShopOnItsOwnFloor) {
  LabyrinthRecords run;
  run.Absorb(RunOn(3));
  run.Absorb(Json::Read(R"({"UserData": {
      "UserLabyrinthEventShop": [{"floor_id": 2, "event_cell_id": 12, "shop_id": 7},
                                 {"floor_id": 1, "event_cell_id": 12, "shop_id": 8}],
      "UserLabyrinthEventShopGoods": [{"laby_shop_id": 7, "inner_id": 1}, {"laby_shop_id": 8, "inner_id": 0},
                                      {"laby_shop_id": 8, "inner_id": 2},
                                      {"laby_shop_id": 8, "inner_id": 3, "buy_count": 1}]}})"));
  ASSERT_EQ(run.GetOpenShopDatas().size(), 1u);
  EXPECT_EQ(run.GetOpenShopDatas()[0]->inner_id, 2);
}

TEST(Labyrinth, theWayOnOpensWhenTheCellIsDone) {
  LabyrinthRecords run;
  run.Absorb(RunOn(1));
  EXPECT_FALSE(run.CanProceedTo(*run.GetCell(21)));
  EXPECT_EQ(LabyrinthLineFactory::GetLineStatus(run, 0, 12), ObjectType::LINE_ON_01);
  EXPECT_EQ(LabyrinthLineFactory::GetLineStatus(run, 0, 14), ObjectType::LINE_ON_02);
  EXPECT_EQ(LabyrinthLineFactory::GetLineStatus(run, 12, 23), ObjectType::LINE_OFF_02);
  run.Absorb(RunOn(3));
  EXPECT_TRUE(run.CanProceedTo(*run.GetCell(21)));
  EXPECT_FALSE(run.CanProceedTo(*run.GetCell(14)));
  EXPECT_EQ(LabyrinthLineFactory::GetLineStatus(run, 12, 23), ObjectType::LINE_OFF_01);
  EXPECT_EQ(LabyrinthLineFactory::GetLineStatus(run, 14, 23), ObjectType::LINE_OFF_02);
}

TEST(Labyrinth, aShopCanBeLeftUntilItIsDone) {
  for (int open : {1, 2, 3}) {
    LabyrinthRecords run;
    run.Absorb(RunOn(open));
    EXPECT_EQ(run.CanExecute(*run.GetCell(12)), open < 3) << open;
  }
}

TEST(Labyrinth, automaticProgressRestsFirstAndThenFollowsItsMode) {
  using enum AutoProgressMode;
  const struct {
    int open;
    EventType upper, lower;
    LabyrinthAutoProgressStrategy::Orders orders;
    std::optional<int> chosen;
  } cases[] = {{1, ENEMY_NORMAL, HEAL, {AUTO_PRIORITY_LIVE_CELL, 0, true}, 12},
               {1, ENEMY_NORMAL, HEAL, {AUTO_PRIORITY_LIVE_CELL, 0, false}, {}},
               {3, ENEMY_NORMAL, HEAL, {AUTO_PRIORITY_LIVE_CELL, 5001}, 23},
               {3, ENEMY_NORMAL, HEAL, {AUTO_PRIORITY_LIVE_CELL, 5000}, 21},
               {3, ENEMY_ELITE, SHOP, {AUTO_PRIORITY_SHOP_CELL, 9000}, 23},
               {3, UNIT_FREE_ACQUISITION, UNIT_BATTLE_ACQUISITION, {AUTO_PRIORITY_SKIN_CELL}, 21}};
  for (auto& one : cases) {
    LabyrinthRecords run;
    run.Absorb(RunOn(one.open, one.upper, one.lower));
    run.MinHpRatioByPartyUnit = 5000;
    EXPECT_EQ(LabyrinthAutoProgressStrategy::SelectCell(run, {21, 23}, one.orders), one.chosen)
        << "case " << &one - cases;
  }
}

TEST(Labyrinth, theRecommendedCostume) {
  auto recommend = LabyrinthUnitFreeAcquisitionWindow::Recommend;
  EXPECT_EQ(recommend({{}, {}}), 0);
  EXPECT_EQ(recommend({{1, 5}, {2, 9}, {3, 9, DateTime().AddSeconds(1)}, {4, 9}}), 2);
  EXPECT_EQ(recommend({{300, 0}, {200, 0}, {250, 0}, {100, 0}}), 2);
}

TEST(Labyrinth, theBatteryLosesACellWithEveryThird) {
  for (auto [minutesLeft, thirds] : {std::pair{5000.f, 0}, {4320.f, 0}, {2400.f, 1}, {1.f, 2}, {0.f, 3}})
    EXPECT_EQ(LabyrinthTimeLeftView::ElapsedThirds(4320, minutesLeft), thirds) << minutesLeft;
}
