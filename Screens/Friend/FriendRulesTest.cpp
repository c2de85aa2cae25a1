#include <gtest/gtest.h>

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Friend/FriendRules.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;
using FriendRules::Points;

namespace {
struct Friends : testing::Test {
  World world;
  Friends() { ServerTimeKeeper::Inst().Set(DateTime(2025, 3, 10, 12)); }
  static DateTime DaysAgo(int days) { return ServerTimeKeeper::Inst().Now().AddDays(-days); }
  static std::string TextOf(int daysAgo) { return Format("{0:yyyy-MM-dd HH:mm:ss}", DaysAgo(daysAgo)); }
};
}  // namespace

TEST_F(Friends, pointsWaitForADayAndUpToTheDailyLimit) {
  const struct {
    std::string received, collected;
    int collectedToday;
    Points expected;
  } cases[] = {{"", "", 0, Points::NONE},
               {"Null", "", 0, Points::NONE},
               {"0000-00-00 00:00:00", "", 0, Points::NONE},
               {TextOf(0), TextOf(1), 19, Points::WAITING},
               {TextOf(0), TextOf(1), 20, Points::LOCKED},
               {TextOf(0), TextOf(0), 1, Points::LOCKED},
               {TextOf(2), "", 0, Points::LOCKED}};
  for (auto& c : cases)
    EXPECT_EQ(FriendRules::PointsFrom({.yell_receive_time = c.received, .yell_get_time = c.collected},
                                      c.collectedToday),
              c.expected)
        << c.received << " / " << c.collected;
}

TEST_F(Friends, afterTheDailyLimitOnlyNewFriendsGetPoints) {
  EXPECT_FALSE(FriendRules::CanSendPointsTo({.yell_send_time = TextOf(0)}));
  EXPECT_TRUE(FriendRules::CanSendPointsTo({.yell_send_time = TextOf(1)}));
  UserData::Inst().USER_FRIEND_STATUS->friend_item_send_count = 40;
  EXPECT_FALSE(FriendRules::CanSendPointsTo({.yell_send_time = TextOf(1)}));
  EXPECT_TRUE(FriendRules::CanSendPointsTo({}));
}

TEST_F(Friends, bulkButtonsTakeWhatIsLeft) {
  RecordList<UserFriendParts> players;
  for (int id = 1; id <= 12; ++id)
    players.Add(
        std::make_shared<UserFriendParts>(UserFriend{.user_id = id, .target_id = id, .state = id <= 2}));
  EXPECT_EQ(Join(",", FriendRules::PlayersToAsk(players)), "3,4,5,6,7,8,9,10");
  EXPECT_EQ(Join(",", FriendRules::PlayersToUnblock(players)), "1,2,3,4,5,6,7");

  auto& sent = UserData::Inst().USER_FRIEND_SENDREQUEST_LIST;
  for (int i = 0; i < 100; ++i)
    sent.Add(std::make_shared<UserFriend>(UserFriend{.create_time = DaysAgo(i < 97 ? 0 : 1)}));
  EXPECT_EQ(Join(",", FriendRules::PlayersToAsk(players)), "3,4,5");
}
