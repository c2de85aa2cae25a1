/*
 * Feeds hand-made replies to a store and checks the badges that come out, then tests the claim
 * mask by itself. The fixture opens the ranking content, sets the player's id and marks the screen
 * as visited, so that the root badge can come only from the rankings. The tests build on the order
 * of replies, since each one is compared with what earlier ones left behind.
 */
#include <gtest/gtest.h>

#include "Screens/UserRanking/UserRankingAPI.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using namespace UserRankingConst;
using enum MenuEnum;
using Row = Value::Map;
using List = Value::List;

namespace {
// ME is the player whose badges are checked; OTHER takes the only place in the list when ME is to
// be absent.
constexpr int64_t ME = 123, OTHER = 7;

APIResult Reply(Row rankings) { return APIResult(Row{{"UserRanking", std::move(rankings)}}); }
// The condition for reward 1 is always present, but without logs nobody has reached it, so a badge
// can then stem only from entering the list.
APIResult TowerLedBy(int64_t userId, List logs = {}) {
  return Reply({{"RANKING_TOWER", Row{{"RankingList", List{Row{{"user_id", userId}}}}, {"RankingLog", logs}}},
                {"TOWER_PROGRESS_WINNING_PRIZE_CONDITION", List{Row{{"reward_id", 1}}}}});
}
struct Rankings : testing::Test {
  // A store of the test's own, not the shared one from Inst(), so each test starts with empty
  // boards.
  UserRankingAPI store;
  Rankings() {
    MasterData::Inst().MASTER_CONTENT_RELEASE_LIST = {MstContentRelease{
        .content_id = AppConstData::ContentRelease::ContentID::CONTENT_ID_USER_RANKING,
        .trigger_type = AppConstData::ContentRelease::TRIGGER_TYPE::TRIGGER_TYPE_PLAYER_LEVEL}};
    UserData::Inst().USER_STATUS->user_id = ME;
    store.Transited();
  }
};
}  // namespace

TEST_F(Rankings, eachEntryIntoAListIsAnnouncedOnce) {
  store.GetUserRankingAPIResult(TowerLedBy(ME));
  EXPECT_TRUE(store.HasBadge(CONTENTS_TOWER) && store.RootContentBadgeFlag());
  store.MoveToRanking(CONTENTS_TOWER);
  // Replaces the board on display but not the own server's, where the player is still listed. The
  // reply after it is thus no new entry.
  store.GetUserRankingAPIResult(TowerLedBy(OTHER), false);
  store.GetUserRankingAPIResult(TowerLedBy(ME));
  EXPECT_FALSE(store.HasBadge(CONTENTS_TOWER)) << "a look at all servers is no dropping out";
  // The same list, now from the own server, is a real drop-out, and the next reply brings a second
  // entry.
  store.GetUserRankingAPIResult(TowerLedBy(OTHER));
  store.GetUserRankingAPIResult(TowerLedBy(ME));
  EXPECT_TRUE(store.HasBadge(CONTENTS_TOWER));
}

TEST_F(Rankings, aPrizeOfTheOwnServerKeepsTheBadgeUntilItIsClaimed) {
  const APIResult won = TowerLedBy(OTHER, {Row{{"reward_id", 1}}});
  store.GetUserRankingAPIResult(won, false);
  EXPECT_FALSE(store.HasBadge(CONTENTS_TOWER));
  store.GetUserRankingAPIResult(won);
  EXPECT_TRUE(store.HasBadge(CONTENTS_TOWER));
  // "2" is binary 10, so bit 1 is set and reward 1 is claimed. The reply carries no tower board;
  // the one read before is checked against the new status.
  const Row status{{"ranking_id", int(CONTENTS_TOWER)}, {"reward_received_info", "2"}};
  store.GetUserRankingAPIResult(Reply({{"RewardStatus", List{status}}, {"CanLikeTopUser", 1}}));
  EXPECT_FALSE(store.RootContentBadgeFlag());
  EXPECT_TRUE(store.UserRankingContentBadgeFlag());
}

TEST(RankingRewardStatus, theMaskHasAnySize) {
  // The number is 2 to the power of 70, plus 2, which is too large for 64 bits. Asking up to 79
  // also covers places above the highest bit.
  const RankingRewardStatus status{.reward_received_info = "1180591620717411303426"};  // bits 70 and 1
  for (int rewardId = 0; rewardId < 80; ++rewardId)
    EXPECT_EQ(status.IsObtained(rewardId), rewardId == 1 || rewardId == 70) << rewardId;
  // Without the check for digits, the final 3 would be odd and reward 0 would pass as claimed.
  EXPECT_FALSE(RankingRewardStatus{.reward_received_info = "x3"}.IsObtained(0));
}
