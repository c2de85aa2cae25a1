#include <gtest/gtest.h>

#include "Screens/Guild/GuildRaid/GuildRaidAPI.h"

using namespace Engine;

static void Merge(GuildRaidAPI& store, const std::string& raid) {
  store.SetResult(APIResult(Json::Read(R"({"GuildRaid": {)" + raid + "}}")));
}

TEST(GuildRaid, groupsThatAreLevelKeepTheirOrderAndShareTheLowerRank) {
  GuildRaidAPI store;
  Merge(store, R"("GuildRaidMatching": [{"guild_id": 3, "match_index": 2, "total_damage": 250},
                                        {"guild_id": 2, "match_index": 1, "total_damage": 250},
                                        {"guild_id": 1, "match_index": 3, "total_damage": 500}])");
  for (int id = 1; auto& group : store.GuildRaidMatching) EXPECT_EQ(group.guild_id, id++);
  for (auto [id, rank] : {std::pair{1, 1}, {2, 3}, {3, 3}, {9, 0}}) EXPECT_EQ(store.RankOf(id), rank);
  EXPECT_FLOAT_EQ(store.ShareOf(2), .25f);

  Merge(store, R"("GuildRaidMatching": [{"guild_id": 1}, {"guild_id": 2}])");
  EXPECT_FLOAT_EQ(store.ShareOf(0), .5f);
  EXPECT_FLOAT_EQ(store.ShareOf(2), 0);
}

TEST(GuildRaid, aCampaignRaisesAllRewardsButTheSymbols) {
  GuildRaidAPI store;
  Merge(store, R"("RewardRate": 1.5, "MstGuildRaidReward": [{"rank": 1, "item_id": 5, "amount": 3},
                    {"rank": 2, "item_id": 5, "amount": 1}, {"rank": 1, "item_id": 8200004, "amount": 3}])");
  constexpr auto ITEM = GiftData::GiftType::ITEM;
  EXPECT_EQ(store.RewardsOf(1), (std::vector<GiftData>{{ITEM, 5, 4, 0, 0, false, true}, {ITEM, 8200004, 3}}));
  EXPECT_TRUE(store.RewardsOf(0).empty());
}

TEST(GuildRaid, aChallengeIsRefusedForTheFirstReasonThatHolds) {
  GuildRaidAPI store;
  Merge(store, R"("MaxChallengeResetTimes": 2, "UserRaidData": {"is_penalty": 1, "recovery_count": 3})");
  EXPECT_STREQ(store.ChallengeRefusal(), "マッチングされていません\n次回のマッチングをお待ちください");
  Merge(store, R"("GuildRaidMatching": [{"guild_id": 1}])");
  EXPECT_STREQ(store.ChallengeRefusal(), "次回まで挑戦できません");
  Merge(store, R"("UserRaidData": {"recovery_count": 3})");
  EXPECT_STREQ(store.ChallengeRefusal(), "次回までリセットできません");
  for (auto* state : {R"("recovery_count": 1)", R"("recovery_count": 2, "challenge_count": 1)"}) {
    Merge(store, std::string(R"("UserRaidData": {)") + state + "}");
    EXPECT_EQ(store.ChallengeRefusal(), nullptr) << state;
  }
}
