/*
 * Checks the rules of the event pages that can be worked out without a server: times, days that
 * open, sorting, progress bars and exchange limits. Master rows and replies are built in memory,
 * and the fixture sets the server clock to a fixed moment, which some tests then move past
 * midnight.
 */
#include "Engine/Testing.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/EventTop/BeginnerMission/EventBeginnerMissionModel.h"
#include "Screens/EventTop/Campaign/EventGachaTicketCampaignDays.h"
#include "Screens/EventTop/Cheering/EventCheeringMission.h"
#include "Screens/EventTop/Cheering/EventCheeringMissionWindow.h"
#include "Screens/EventTop/Cheering/EventCheeringRankingWindow.h"
#include "Screens/EventTop/EventTimeText.h"
#include "Screens/EventTop/Exchange/EventOffer.h"
#include "Screens/EventTop/ItemCollection/EventItemCollectionAPI.h"
#include "Screens/EventTop/ItemCollection/EventMilestoneStrip.h"
#include "Screens/EventTop/LoginBonus/LoginBonusCalendar.h"
#include "Screens/EventTop/PanelMission/EventPanelMissionManager.h"
#include "Screens/EventTop/UnitCollect/EventUnitCollectGauge.h"
#include "Screens/EventTop/UnitExchange/EventUnitExchangeSelection.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstEventBeginnerMission.h"
#include "Scripts/Common/MasterData/MstEventItemCollection.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;
using Row = Value::Map;
using Rows = Value::List;

namespace {
struct EventRules : testing::Test {
  World world;
  // One second before midnight, so that a test can cross into 12 May by the smallest step.
  EventRules() { ServerTimeKeeper::Inst().Set("2024/05/11 23:59:59"); }
};

// Collects one member or the result of one method per item, so that a whole list is compared at
// once. The cast to int turns flags into 0 and 1.
template <class Items, class Key>
std::vector<int> Each(const Items& items, Key key) {
  std::vector<int> values;
  for (auto& item : items) values.push_back(int(std::invoke(key, item)));
  return values;
}
}  // namespace

// 273906 seconds are 3 days (259200), 4 hours (14400), 5 minutes and 6 seconds. Countdown writes
// all of it, while Rough stops at the hours and does not pad the days. Below one day both agree,
// and a negative time reads as zero.
TEST_F(EventRules, timesLeftAreWrittenInDaysFromOneDayOn) {
  const struct {
    double seconds;
    const char *countdown, *rough;
  } cases[] = {{-5, "00:00:00", "00:00:00"},
               {3545, "00:59:05", "00:59:05"},
               {86400, "01日00:00:00", "1日00時間"},
               {273906, "03日04:05:06", "3日04時間"}};
  for (auto& c : cases) {
    EXPECT_EQ(EventTimeText::Countdown(TimeSpan::FromSeconds(c.seconds)), c.countdown);
    EXPECT_EQ(EventTimeText::Rough(TimeSpan::FromSeconds(c.seconds)), c.rough);
  }
  EXPECT_EQ(EventCheeringMissionWindow::ConvertRemainTimeSecondsToViewFormat(86400), "01日00時間");
  // 3700 seconds are 1 hour, 1 minute and 40 seconds; the seconds are dropped.
  EXPECT_EQ(EventCheeringMissionWindow::ConvertRemainTimeSecondsToViewFormat(3700), "01時間01分");
}

TEST_F(EventRules, loginDaysOpenAtMidnightAndThoseWithoutRewardsAreLeftOut) {
  // Day 4 names gift set 9, but only set 1 exists, so three days remain.
  LoginBonusCalendar calendar{
      {{1, 1, 1}, {1, 2, 1}, {1, 3, 1}, {1, 4, 9}}, {{.gift_set_id = 1}}, {{0, 1, 1}, {0, 2, 2}}};
  const auto days = calendar.Days(DateTime(2024, 5, 10, 15));
  // The start at 15:00 on 10 May counts as the whole of that day: day 2 is open on 11 May, and day
  // 3 waits for midnight.
  EXPECT_EQ(Each(days, &LoginBonusDay::IsOpen), (std::vector{1, 1, 0}));
  EXPECT_EQ(Each(days, &LoginBonusDay::isReceived), (std::vector{1, 0, 0}));
  EXPECT_FALSE(days.back().isMaxDay);
  ServerTimeKeeper::Inst().Set("2024/05/12 00:00:00");
  // The same list is asked again after the clock has moved: IsOpen has to follow the server clock
  // and not the moment at which the list was made.
  EXPECT_TRUE(days.back().IsOpen());
}

TEST_F(EventRules, ticketDaysAddUpTheirBands) {
  auto band = [](int from, int to, int amount) {
    return Row{{"from_day", from}, {"to_day", to}, {"amount", amount}};
  };
  auto reply = [](Row block) { return APIResult(Row{{"EventGachaTicketCampaign", block}}); };
  EventGachaTicketCampaignDays days;
  days.SetAPIResult(
      reply({{"MstEventGachaTicketCampaignBonusList", Rows{band(1, 3, 1), band(4, 6, 2), band(7, 7, 5)}}}));
  // The second reply carries only the player's status, so the bonus list of the first must survive
  // it.
  days.SetAPIResult(
      reply({{"UsrEventGachaTicketCampaignStatus", Row{{"login_day", 5}, {"received_day", 2}}}}));
  // Five days logged in and two received leave days 3 to 5 to be claimed. The two received days
  // gave 1 each, and the bands add up to 3 x 1 + 3 x 2 + 5 = 14.
  EXPECT_EQ(Each(days.RewardList, &EventGachaTicketCampaignDays::BonusData::isReceivable),
            (std::vector{0, 0, 1, 1, 1, 0, 0}));
  EXPECT_EQ(days.BonusReceivedAmount, 2);
  EXPECT_EQ(days.BonusAmountMax, 14);
  EXPECT_EQ(days.FocusDay(), 3);
}

TEST_F(EventRules, beginnerMissionsWaitForTheirDay) {
  auto mission = [](int id, int dayNeed, int status, int giftId, int amount) {
    return Row{{"mission_id", id}, {"day_need", dayNeed}, {"status", status}, {"reward_set_id", id},
               {"gift_type", 3},   {"gift_id", giftId},   {"amount", amount}};
  };
  // Each row carries the columns of all three tables, so the same list can serve as missions,
  // reward sets and the player's progress.
  const Rows rows{mission(1, 2, 2, 7, 10), mission(2, 2, 0, 7, 30), mission(3, 2, 1, 5, 1),
                  mission(4, 2, 0, 7, 20)};
  EventBeginnerMissionModel model;
  model.StartDate = DateTime(2024, 5, 10);
  model.SetData(APIResult(
      Row{{"MasterData", Row{{"MstEventBeginnerMission", rows}, {"MstEventBeginnerMissionRewardSet", rows}}},
          {"UserData", Row{{"UserEventBeginnerMission", rows}}}}));
  // A day_need of 2 puts the missions on day 3. Status 1 comes first, then status 0, and status 2
  // last.
  EXPECT_EQ(Each(model.MissionsOf(3), &MstEventBeginnerMission::mission_id), (std::vector{3, 2, 4, 1}));
  // Gift 7 comes from three missions with 10, 30 and 20; the preview lists it once, with 30 and
  // not the sum of 60.
  EXPECT_EQ(Each(model.PreviewOf(3), &GiftData::Amount), (std::vector{1, 30}));
  // Mission 3 has status 1, but with a start on 10 May its day begins only on 12 May, so nothing
  // can be received one second earlier.
  EXPECT_FALSE(model.CanReceiveAnyMission());
  ServerTimeKeeper::Inst().Set("2024/05/12 00:00:00");
  EXPECT_TRUE(model.CanReceiveAnyMission());
}

TEST_F(EventRules, theBarOfCollectedIdolsRisesFromStepToStep) {
  const EventUnitCollectGauge::Rewards rewards{
      {.need_unit_count = 10}, {.need_unit_count = 20}, {.need_unit_count = 40}};
  // Between two steps the bar moves evenly: 30 idols lie halfway from 20 to 40, hence halfway from
  // 300 to 600, at 450. Counts beyond the last step stay at its position.
  for (auto [count, position] : {std::pair{0, 0.f}, {5, 50.f}, {20, 300.f}, {30, 450.f}, {99, 600.f}})
    EXPECT_FLOAT_EQ(EventUnitCollectGauge::BarPosition(rewards, count, {0, 100, 300, 600}), position)
        << count;
}

TEST_F(EventRules, theBalloonAndTheGaugeFollowTheTotal) {
  std::vector<MstEventItemCollectionTotalReward> milestones;
  for (int total = 100; total <= 500; total += 100) milestones.push_back({.total_get_count = total});
  const struct {
    // The balloon starts at 50, reaches 120 at the first milestone and then moves 120 for each
    // further one, so a total of 250 gives 2.5 x 120 = 300. The fill stays 0 until the first
    // milestone, starts there at .0295 and gains about .2426 per milestone: 1.5 more give .3934.
    // Both stop at the last milestone.
    int total;
    float x, fill;
  } cases[] = {{0, 50, 0}, {50, 85, 0}, {100, 120, .0295f}, {250, 300, .3934f}, {600, 600, 1}};
  for (auto& c : cases) {
    const EventMilestoneProgress progress(milestones, c.total);
    EXPECT_EQ(progress.BalloonX(100, 20), c.x) << c.total;
    EXPECT_NEAR(progress.Fill(), c.fill, 1e-4) << c.total;
  }
}

TEST_F(EventRules, anExchangeCountStaysWithinWhatIsLeftAndPaidFor) {
  EventExchangeCount choice{.price = 50, .owned = 180, .left = 5};
  choice.Set(choice.Max());
  choice.Set(4);
  choice.Set(-1);
  // 180 buys three at 50, although five are left. The count stays 3 after the attempts at 4 and
  // -1, so 180 - 150 = 30 remain. The -1 is ignored, not raised to 0, which would leave 180.
  EXPECT_EQ(choice.OwnedAfter(), 30);
  EXPECT_FALSE(choice.CanCountUp());
  EXPECT_EQ((EventExchangeCount{.price = 10, .owned = 1000, .left = 2}.Max()), 2);
  // A price of 0 gives a maximum of 0 instead of a division by zero.
  EXPECT_EQ((EventExchangeCount{.price = 0, .owned = 1000, .left = 2}.Max()), 0);
}

TEST_F(EventRules, anOfferNeedsTheOneBeforeItAndCostsItsSpecialPrice) {
  auto store = SceneObject::Create("Page")->Add<EventItemCollectionAPI>();
  const MstEventItemCollectionReward offer{.reward_id = 2,
                                           .prev_reward_id = 1,
                                           .use_item_amount = 50,
                                           .sp_use_item_amount = 30,
                                           .exchange_count_limit = 5};
  // No exchange is known yet, so the offer waits for reward 1; its cost is already the special
  // price of 30 and not 50.
  EXPECT_FALSE(store->StateOf(offer).isUnlocked);
  EXPECT_EQ(store->StateOf(offer).cost.Amount, 30);
  const Rows exchanged{Row{{"reward_id", 1}, {"exchange_count", 1}},
                       Row{{"reward_id", 2}, {"exchange_count", 7}}};
  store->SetAPIResult(APIResult(Row{{"EventItemCollection", Row{{"EventRewardData", exchanged}}}}));
  EXPECT_TRUE(store->StateOf(offer).isUnlocked);
  // Seven exchanges against a limit of 5 leave 0, not -2.
  EXPECT_EQ(store->StateOf(offer).Left(), 0);
}

TEST_F(EventRules, coinsBuyNoMoreJewelsThanAreMissing) {
  EventUnitExchangeSelection selection{
      .Coins = {{{1, 500, 10, 30}, {2, 500, 10, 30}}}, .OwnedJewels = 20, .Goal = 60};
  selection.SetUseAmount(0, true, true);
  selection.SetUseAmount(1, true, true);
  // 60 - 20 = 40 jewels are missing. The first coin takes 30 of them, and the second gets only the
  // remaining 10.
  EXPECT_EQ(Each(selection.Coins, &EventUnitExchangeSelection::Coin::selected), (std::vector{30, 10, 0, 0}));
  EXPECT_TRUE(selection.IsEnough());
  selection.SetUseAmount(1, false, false);
  EXPECT_FALSE(selection.IsEnough());

  EventUnitExchangeSelection done{
      .Coins = {{{1, 500, 10, 30}}}, .OwnedJewels = 60, .ExchangedJewels = 60, .Goal = 60};
  // The owned jewels already reach the goal, so even a single step up selects nothing.
  done.SetUseAmount(0, true, false);
  EXPECT_EQ(done.Selected(), 0);
}

TEST_F(EventRules, campsWithEqualPointsShareARank) {
  using Camp = EventCheeringRankingWindow::RankingData;
  // The largest score does not fit into 32 bits, so points have to be kept in a wider type all the
  // way.
  const auto ranked =
      EventCheeringRankingWindow::Ranked({{0, 4, 300}, {0, 6, 5'000'000'000}, {0, 2, 300}, {0, 3, 0}});
  // Camps 2 and 4 tie at 300 and stand in the order of their IDs, although 4 was given first. They
  // share rank 2, and the next camp gets rank 4, as rank 3 is skipped.
  EXPECT_EQ(Each(ranked, &Camp::camp_id), (std::vector{6, 2, 4, 3}));
  EXPECT_EQ(Each(ranked, &Camp::rank), (std::vector{1, 2, 2, 4}));
}

TEST_F(EventRules, cheeringMissionsThatWaitStandFirstAndDoneOnesLast) {
  auto mission = [](int id, int priority, int count, int received) {
    return EventCheeringMission{.mission_id = id,
                                .receive_mission_id = received,
                                .clear_count = count,
                                .clear_condition = 1,
                                .priority = priority};
  };
  // Mission 40 is cleared but not received, so it waits. Mission 8 waits as well in spite of its
  // clear count of 0: its receive_mission_id is 7, which the second argument lists. Open missions
  // follow by rising priority, 30 before 20. Missions 50 and 10 carry their own ID as received and
  // come last.
  const auto ordered =
      EventCheeringMission::Ordered({mission(10, 1, 1, 10), mission(20, 5, 0, 0), mission(30, 3, 0, 0),
                                     mission(40, 9, 1, 0), mission(8, 7, 0, 7), mission(50, 2, 1, 50)},
                                    {7});
  EXPECT_EQ(Each(ordered, &EventCheeringMission::mission_id), (std::vector{8, 40, 30, 20, 50, 10}));
}

TEST_F(EventRules, linesOfPanelsShineFromTheirMiddle) {
  EXPECT_EQ(EventPanelMissionManager::MiddlePanelOf(17), 7);
  EXPECT_EQ(EventPanelMissionManager::MiddlePanelOf(22), 8);
}
