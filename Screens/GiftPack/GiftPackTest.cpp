#include "Screens/GiftPack/GiftPackCatalog.h"
#include "Screens/GiftPack/Page/GiftPackBanner.h"
#include "Screens/GiftPack/Reward/RewardPass.h"
#include "Screens/GiftPack/Roulette/RouletteLighting.h"
#include "Screens/GiftPack/Vip/VipProgress.h"
#include "Scripts/Common/MasterData/MstGiftPack.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UI/Countdown.h"
#include "Scripts/Const/GiftPackConst.h"

using namespace Engine;
using List = Value::List;
using Row = Value::Map;
using Ids = std::vector<int>;
using enum GiftPackConst::MenuEnum;

namespace {
Ids IdsOf(const std::vector<MstGiftPack>& packs) {
  Ids ids;
  for (auto& pack : packs) ids.push_back(pack.gift_pack_id);
  return ids;
}

Row Pack(int id, int category, Row more = {}) {
  more["gift_pack_id"] = id;
  more["category"] = category;
  return more;
}

// Three levels of 10 points each, of which two are reached and the free gift of the first is received.
Row Pass(bool isOpen, Row detail = {}) {
  auto gift = [](int id) { return List{Row{{"gift_type", 3}, {"gift_id", id}, {"amount", 1}}}; };
  for (int level = 1; level <= 3; ++level)
    detail["items"].EditList().push_back(Row{{"level", level},
                                             {"need_point", 10 * level},
                                             {"is_normal_receive", int(level == 1)},
                                             {"normal", gift(1)},
                                             {"premium", gift(2)}});
  detail["point"] = 20;
  return Pack(9, 501, {{"is_open_premium", isOpen}, {"reward_detail_data", detail}});
}
const Row CHOICES{{"select_data", List{Row{{"select_id", 1}}}}};
}  // namespace

TEST(GiftPack, theCatalogueDecidesTabsAndBadges) {
  GiftPackCatalog catalog;
  const List normal{Pack(1, 101, {{"price", 5}}), Pack(2, 101, {{"pack_id", 1}, {"can_purchase", true}}),
                    Pack(3, 102, {{"priority", 9}, {"price", 5}})};
  catalog.Update(Row{{"GiftPackData", Row{{"normal_data", Row{{"items", normal}}},
                                          {"beginner_data", List{}},
                                          {"reward_data", List{Pass(false, CHOICES)}}}}});
  catalog.Update(Row{});  // a reply without one changes nothing

  EXPECT_EQ(IdsOf(catalog.PacksOf(INDEX_NORMAL)), (Ids{3, 1}));
  EXPECT_EQ(IdsOf(catalog.PacksOf(INDEX_EVENT)), Ids{2});
  EXPECT_FALSE(catalog.HasBadge(INDEX_NORMAL));
  EXPECT_EQ(catalog.ShownOrFallback(INDEX_REWARD), INDEX_REWARD);
  EXPECT_EQ(catalog.ShownOrFallback(INDEX_TIME_SALE), INDEX_EVENT);
  EXPECT_EQ(catalog.ShownOrFallback(GiftPackConst::MenuEnum(40)), INDEX_EVENT);
  EXPECT_TRUE(catalog.HasBadge(INDEX_REWARD));
  catalog.MarkChosen(9);
  EXPECT_FALSE(catalog.HasBadge(INDEX_REWARD));
}

TEST(GiftPack, aRewardPassGivesWhatIsReachedAndOpen) {
  auto amounts = [](const Row& pass, bool inReceive) {
    const auto tracks = RewardPass::GetActiveGifts(MstGiftPack(pass), inReceive);
    auto of = [](auto& gifts) { return gifts.empty() ? 0 : int(gifts[0].Amount); };
    return Ids{of(tracks.normal), of(tracks.premium)};
  };
  EXPECT_EQ(amounts(Pass(false), false), (Ids{1, 0}));
  EXPECT_EQ(amounts(Pass(true), false), (Ids{1, 2}));
  EXPECT_EQ(amounts(Pass(false), true), (Ids{2, 2}));
  EXPECT_EQ(amounts(Pass(true, CHOICES), true), (Ids{0, 0}));
  EXPECT_EQ(amounts(Pass(true, {{"user_select_id", 1}}), false), (Ids{1, 2}));
}

TEST(GiftPack, bannersGatherThePacksOfTheirRecords) {
  const Table<MstGiftPackTab> tabs{{1001, 9, 1}, {1001, 1, 2}, {1002, 1, 3}, {1003, 1, 2}};
  const auto groups = GiftPackBanner::GroupsOf(
      tabs,
      GiftPackCatalog::PacksOf(Value(List{Pack(1, 1003, {{"pack_id", 1}}), Pack(2, 1002, {{"pack_id", 1}}),
                                          Pack(3, 1001, {{"pack_id", 1}})})));
  ASSERT_EQ(groups.size(), 2u);
  EXPECT_EQ(IdsOf(groups[0].MstGiftPackList), (Ids{3, 1}));
  EXPECT_EQ(groups[1].GroupId(), 3);
}

TEST(GiftPack, countdownsShowDaysAboveTwentyFourHours) {
  for (auto [hours, text] : {std::pair(0.0, "00:00:00"), {24.5, "24:30:00"}, {25.0, "01日01:00"}})
    EXPECT_EQ(Countdown::SaleText(TimeSpan::FromHours(hours)), text);
}

TEST(GiftPack, theLightStopsJustBeforeTheDrawnPrize) {
  const auto steps = RouletteLighting().Steps({2, 5, 7}, 7, 7);
  Ids lit;
  for (auto& step : steps) lit.push_back(step.orderId);
  EXPECT_EQ(lit, (Ids{2, 5, 7, 2, 5, 7, 2, 5}));
  EXPECT_NEAR(steps[2].time, .452f, .001f);
  EXPECT_TRUE(RouletteLighting().Steps({}, 7, 1).empty());
}

TEST(GiftPack, vipProgressCountsFromTheStartOfTheLevel) {
  const auto progress = VipProgress::Of(2, 450, {{0, 100}, {1, 200}, {2, 400}});
  EXPECT_EQ(progress.Missing(), 250);
  EXPECT_EQ(progress.Ratio(), .375f);
  EXPECT_EQ(VipProgress::Of(0, 0, {{0, 0}}).Ratio(), 1);
}
