#include <gtest/gtest.h>

#include "Screens/TheaterRoom/Request/RequestFromTheaterRoomViaServer.h"

using namespace Engine;

using Requests = RequestFromTheaterRoomViaServer;
using Row = Value::Map;
using Rows = Value::List;

TEST(TheaterReplies, eachListSaysItsOwnWayWhatLocksAnEpisode) {
  const std::string usual = "特定の条件を満たすと解放されます";
  auto extra = [](int kind, const char* own) {
    return Requests::ReadExtraEpisodes(
        APIResult(Row{{"ExtraCategoryType", kind}, {"Episodes", Rows{Row{{"lock_message", own}}}}}))[0];
  };
  auto memorial = [](int status) {
    return Requests::ReadGalgeEpisodes(
        APIResult(Row{{"Episodes", Rows{Row{{"galge_received_status", status}}}}}))[0];
  };
  EXPECT_EQ(extra(0, "own").GetLockReasonText(), usual);
  EXPECT_EQ(extra(1, "own").GetLockReasonText(), "特定のアイドルポスターをそろえると開放");
  EXPECT_EQ(extra(2, "own").GetLockReasonText(), "own");
  EXPECT_EQ(extra(2, "").GetLockReasonText(), usual);
  EXPECT_EQ(memorial(5).GetLockReasonText(), "中間ライブクリアで開放");
  EXPECT_EQ(memorial(9).GetLockReasonText(), "最終ライブクリアで開放");
  EXPECT_EQ(memorial(0).GetLockReasonText(), usual);
}

TEST(TheaterReplies, aTrustEpisodeWithoutALevelIsLeftOut) {
  const Rows gifts{Row{{"gift_type", 3}, {"gift_id", 10}, {"amount", 5}}};
  const auto data = Requests::ReadCharacterData(
      APIResult(Row{{"Episodes", Rows{Row{{"episode_id", 3}, {"Gift", gifts}}, Row{{"episode_id", 2}},
                                      Row{{"episode_id", 1}, {"is_unlocked", true}}}},
                    {"TrustContent", Rows{Row{{"episode_id", 1}, {"trust_level", 1}},
                                          Row{{"episode_id", 3}, {"trust_level", 4}}}}}));
  ASSERT_EQ(data.EpisodeDetailList.size(), 2u);
  auto& locked = data.EpisodeDetailList[0];
  EXPECT_EQ(locked.GetLockReasonText(), "信頼度Lv4で開放");
  EXPECT_EQ(locked.GiftList, std::vector{GiftData(GiftData::GiftType::ITEM, 10, 5)});
  EXPECT_FALSE(locked.IsNew());
  EXPECT_TRUE(data.EpisodeDetailList[1].IsNew());
}

TEST(TheaterReplies, rewardsAreShownOnlyWhenTheReplyNamesSome) {
  EXPECT_FALSE(Requests::ReadRewards(APIResult(Row{})));
  const auto mailed = Requests::ReadRewards(
      APIResult(Row{{"SendGift", Rows{Row{{"gift_type", 3}, {"gift_id", 10}, {"amount", 5}}}}}));
  ASSERT_TRUE(mailed);
  EXPECT_TRUE(mailed->added.empty());
  EXPECT_EQ(mailed->sent.size(), 1u);
}
