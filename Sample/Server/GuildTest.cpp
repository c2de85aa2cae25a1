#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Testing.h"
#include "Sample/Server/Periods.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using Row = Value::Map;

namespace {
// A member of the first rival group, with a party for the bosses, on a Monday morning.
struct SampleGuild : testing::Test {
  static constexpr int ME = 7;
  Row account, player = Sample::Content::Folder("Start");
  DateTime now{2030, 5, 6, 9};

  SampleGuild() {
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    for (auto [key, value] : {std::pair("user_id", ME), {"level", 20}})
      player["UserStatus"].EditMap()[key] = value;
    const Value idol = player["UserUnit"].AsList().at(0)["user_unit_id"];
    player["guild_hunt_parties"] = Value::List{Row{{"battle_index", 0}, {"unit_1_ref_id", idol}}};
    player["guild_raid_parties"] = Value(player["guild_hunt_parties"]);
    Sample::Call{{}, {}, account, player, now}.Give(2050001, 100'000);
    Ask("Guild", "joinGuild", {{"guild_id", 10001}});
  }
  ~SampleGuild() override { Settings::Clear(); }
  Value Ask(std::string controller, std::string name, Row parameters = {}) {
    Sample::Call call{std::move(parameters), {{"result_code", 0}}, account, player, now};
    Sample::EndPeriods(call);
    Sample::Operation::Find(controller, name)(call);
    return call.reply;
  }
  bool Fight(std::string controller, int damage) {
    const Value start = Ask(controller, "startBattle", {{"stage_id", 1}});
    if (start["result_code"] != 0) return false;
    const Row stats{{"LeftStatusList", Value::List{Row{{"FireTotalDamage", damage}}}}};
    return Ask(controller, "finishBattle",
               {{"stage_id", 1},
                {"battle_start_id", start["user_battle"]["battle_start_id"]},
                {"record_json", "{}"},
                {"battle_stats_param", Json::Write(stats)}})["result_code"] == 0;
  }
  Value NewestMail() { return Ask("Mail", "index")["mail"].AsList().at(0); }
};
}  // namespace

TEST_F(SampleGuild, anApplicationIsAcceptedByTheNextDay) {
  Ask("Guild", "resignGuild");
  now = now.AddHours(2);
  player["UserStatus"].EditMap()["level"] = 30;
  Ask("Guild", "joinGuild", {{"guild_id", 10004}});
  EXPECT_EQ(player["UserStatus"]["guild_id"], 0);
  now = now.AddDays(1);
  EXPECT_EQ(NewestMail()["title"], "グループ加入のお知らせ");
  EXPECT_EQ(Ask("Home", "index")["UserData"]["UserStatus"]["guild_id"], 10004);
}

// Groups open early in the third chapter: somebody must take whoever has come there on the first evening.
TEST_F(SampleGuild, aBeginnerFindsAGroupAlsoWithTheLowestChoiceOfTheSearch) {
  Ask("Guild", "resignGuild");
  now = now.AddDays(1);
  player["UserStatus"].EditMap()["level"] = 5;
  const Value groups = Ask("Guild", "searchGuild", {{"join_type", 1}, {"join_level", 10}})["GuildList"];
  const Value first = groups.AsList().at(0);
  EXPECT_EQ(Ask("Guild", "joinGuild", {{"guild_id", first["guild_id"]}})["result_code"], 0);
  EXPECT_EQ(player["UserStatus"]["guild_id"], first["guild_id"]);
}

TEST_F(SampleGuild, investmentsComeBackAtNoonAndOthersAchieveTheProjectOvernight) {
  const Value fundId = Ask("GuildFund", "index")["GuildData"]["GuildFund"]["fund_id"];
  auto invest = [&] { return Ask("GuildFund", "invest", {{"fund_id", fundId}, {"type", 1}})["result_code"]; };
  for (int i = 0; i < 3; ++i) EXPECT_EQ(invest(), 0);
  EXPECT_NE(invest(), 0);
  now = now.AddHours(4);
  EXPECT_EQ(invest(), 0);

  now = now.AddDays(1);
  EXPECT_EQ(invest(), int(ResultCode::GUILD_FUND_UPDATE_CONFLICT));
  EXPECT_FALSE(Ask("GuildFund", "index")["AchievedGift"].IsNil());
  EXPECT_TRUE(Ask("GuildFund", "index")["AchievedGift"].IsNil());
}

TEST_F(SampleGuild, aNewSeasonOfTheHuntPaysItsBonusAndKeepsTheLastDamage) {
  auto quick = [&] { return Ask("GuildHunt", "expulsion", {{"stage_id", 1}})["result_code"] == 0; };
  EXPECT_FALSE(quick());
  EXPECT_TRUE(Fight("GuildHunt", 2'000'000));
  EXPECT_TRUE(quick());
  EXPECT_FALSE(quick() || Fight("GuildHunt", 1));
  now = now.AddDays(1);
  EXPECT_TRUE(quick());
  EXPECT_EQ(NewestMail()["gift_list"].AsList().at(0)["amount"], 200'000);
}

TEST_F(SampleGuild, aBossLiveCountsUpTheGiftBoxesThatItPays) {
  constexpr int DAMAGE = 1'000'000'000, BOSS_STAGE = 5;
  player["chronicle_parties"] = Value(player["guild_hunt_parties"]);
  const std::array<const char*, 3> lives[]{{"GuildHunt", "startBattle", "finishBattle"},
                                           {"GuildRaid", "startBattle", "finishBattle"},
                                           {"EventChronicle", "startBossBattle", "finishBossBattle"},
                                           {"MainQuest", "startBattle", "finishBattle"}};
  for (auto [controller, start, finish] : lives) {
    const Value live = Ask(controller, start, {{"stage_area_id", 1}, {"stage_id", BOSS_STAGE}});
    ASSERT_EQ(live["stage"]["field_type"], 3) << controller;
    const Row stats{{"LeftStatusList", Value::List{Row{{"FireTotalDamage", DAMAGE}}}}};
    const Value end = Ask(controller, finish,
                          {{"battle_start_id", live["user_battle"]["battle_start_id"]},
                           {"record_json", "{}"},
                           {"battle_stats_param", Json::Write(stats)}});
    EXPECT_EQ(live["user_battle"]["settings"]["boss"]["score_step_list"].AsList().empty(),
              end["Result"]["GuildHunt"]["GuildHuntTreasure"].AsList().empty())
        << controller;
  }
}

TEST_F(SampleGuild, theRaidPaysThePlaceThatThePlayersBattlesHaveWon) {
  EXPECT_TRUE(Fight("GuildRaid", 100'000) && Fight("GuildRaid", 400'000));
  EXPECT_FALSE(Fight("GuildRaid", 1));
  now = now.AddDays(7);
  EXPECT_TRUE(Ask("GuildRaid", "getUserRecord")["GuildRaid"]["RecordData"].AsList().empty());
  EXPECT_TRUE(NewestMail()["message"].ToText().contains("2位"));
}

TEST_F(SampleGuild, aPaidResetOfTheRaidOutlastsTheDay) {
  constexpr int GEM = 1010001, DAILY = 2;
  Sample::Call{{}, {}, account, player, now}.Give(GEM, 1000);
  auto state = [&](const char* operation) {
    return Ask("GuildRaid", operation)["GuildRaid"]["UserRaidData"];
  };
  for (int i = 0; i < DAILY; ++i) EXPECT_TRUE(Fight("GuildRaid", 1));
  EXPECT_EQ(state("recoveryChallengeCount")["challenge_count"], DAILY);
  EXPECT_TRUE(Fight("GuildRaid", 1));
  now = now.AddDays(1);
  EXPECT_EQ(state("index")["challenge_count"], DAILY + 1);
  EXPECT_EQ(state("index")["recovery_count"], 0);
}

TEST_F(SampleGuild, aResetOfTheRaidThatWasPaidInAnOlderWorldOutlastsTheDay) {
  constexpr int DAILY = 2;
  auto left = [&] { return Ask("GuildRaid", "index")["GuildRaid"]["UserRaidData"]["challenge_count"]; };
  EXPECT_EQ(left(), DAILY);
  player["guild_raid_today"].EditMap()["challenges"] = DAILY;
  EXPECT_EQ(left(), 0);
  player["guild_raid_today"].EditMap()["resets"] = 1;
  EXPECT_EQ(left(), DAILY);
  now = now.AddDays(1);
  EXPECT_EQ(left(), 2 * DAILY);

  // Worlds that came to the new count in mid-day could fight twice as often. They owe nothing for that.
  player["guild_raid_today"].EditMap()["challenges"] = 2 * DAILY;
  player["guild_raid_today"].EditMap()["used"] = DAILY;
  for (int day = 1; day <= 2; ++day) {
    now = now.AddDays(1);
    EXPECT_EQ(left(), DAILY);
  }
}

TEST_F(SampleGuild, whoLeavesKeepsTheRewardOfTheRaid) {
  EXPECT_TRUE(Fight("GuildRaid", 400'000));
  player["guild_raid"].EditMap().Remove("groups");  // as in older worlds
  Ask("Guild", "resignGuild");
  now = now.AddDays(7);
  Ask("Home", "index");
  EXPECT_TRUE(NewestMail()["message"].ToText().contains("位になりました"));
}

TEST_F(SampleGuild, whoHasNeverHadAGroupCanAskToLeave) {
  player = Sample::Content::Folder("Start");
  EXPECT_EQ(Ask("Guild", "resignGuild")["result_code"], 0);
}

TEST_F(SampleGuild, whoGoesOverToAnotherGroupGetsAllThatWasPromised) {
  auto mailsOf = [&](std::string_view sender) {
    Value::List mails = Ask("Mail", "index")["mail"].AsList();
    std::erase_if(mails, [&](auto& mail) { return !mail["title"].ToText().starts_with(sender); });
    return mails;
  };
  Ask("GuildFund", "index");
  now = now.AddDays(1);  // the others achieve the project overnight
  EXPECT_TRUE(Fight("GuildHunt", 2'000'000) && Fight("GuildRaid", 1));
  const Value bonus = Ask("GuildHunt", "getHuntBonusAmount", {{"stage_id", 1}})["Result"]["GuildHunt"];
  Ask("Guild", "resignGuild");
  ASSERT_EQ(mailsOf("グループファンド").size(), 1u);
  ASSERT_EQ(mailsOf("VRグループライブ").size(), 1u);
  EXPECT_EQ(mailsOf("VRグループライブ")[0]["gift_list"].AsList().at(0)["amount"],
            bonus["GuildHuntBonus"]["coin"]);

  now = now.AddHours(2);
  Ask("Guild", "joinGuild", {{"guild_id", 10003}});
  EXPECT_TRUE(Fight("GuildRaid", 4'000'000));
  now = now.Date().AddDays(6).AddHours(-1);
  const Value groups = Ask("GuildRaid", "index")["GuildRaid"]["GuildRaidMatching"];
  const auto place = std::ranges::count_if(groups.AsList(), [&](auto& group) {
    return group["total_damage"].Or(0) >= groups.AsList()[0]["total_damage"].Or(0);
  });
  EXPECT_TRUE(mailsOf("対バンLIVE").empty());
  now = now.AddDays(1);
  ASSERT_EQ(mailsOf("対バンLIVE").size(), 1u);
  EXPECT_TRUE(mailsOf("対バンLIVE")[0]["message"].ToText().contains(Format("{0}位", place)));
}

TEST_F(SampleGuild, theOthersAreAheadOfEachGroupThatThePlayerGoesOverTo) {
  Ask("GuildRaid", "index");
  for (int guildId : {10003, 10001, 10003}) {
    Ask("Guild", "resignGuild");
    now = now.AddHours(2);
    Ask("Guild", "joinGuild", {{"guild_id", guildId}});
    Ask("GuildRaid", "index");
  }
  EXPECT_TRUE(Fight("GuildRaid", 1));
  now = now.AddDays(7);
  EXPECT_TRUE(NewestMail()["message"].ToText().contains("3位"));
}

TEST_F(SampleGuild, whoComesBackFindsHerDamageAndHerSupportAndAllScoresGoOn) {
  auto has = [&](const Value& entries) {
    return std::ranges::count_if(entries.AsList(), [](auto& entry) { return entry["user_id"] == ME; }) == 1;
  };
  Map<std::string, int64_t> scores;
  auto noteScores = [&] {
    const Value raid = Ask("GuildRaid", "index")["GuildRaid"];
    for (auto& group : raid["GuildRaidMatching"].AsList()) {
      auto& score = scores[group["name"].ToText()];
      EXPECT_GE(group["total_damage"].Or(int64_t(0)), score) << group["name"].ToText();
      score = group["total_damage"].Or(int64_t(0));
    }
  };
  const Value fundId = Ask("GuildFund", "index")["GuildData"]["GuildFund"]["fund_id"];
  Ask("GuildFund", "invest", {{"fund_id", fundId}, {"type", 1}});
  EXPECT_TRUE(Fight("GuildRaid", 400'000));
  noteScores();
  for (auto [guildId, isHers] : {std::pair(10001, true), {10003, false}, {10001, true}}) {
    Ask("Guild", "resignGuild");
    now = now.AddHours(2);
    EXPECT_EQ(Ask("Guild", "joinGuild", {{"guild_id", guildId}})["ResultType"], Value());
    EXPECT_EQ(has(Ask("GuildRaid", "getUserRecord")["GuildRaid"]["RecordData"]), isHers);
    EXPECT_EQ(has(Ask("GuildFund", "getInvestedInfo")["GuildData"]["GuildFundLog"]), isHers);
    noteScores();
  }
  now = now.AddDays(7);
  Ask("Home", "index");
  const Value mails = Ask("Mail", "index")["mail"];
  EXPECT_EQ(std::ranges::count_if(
                mails.AsList(), [](auto& mail) { return mail["title"].ToText().starts_with("対バンLIVE"); }),
            1);
}

TEST_F(SampleGuild, aProfileNamesTheGroupThatListsThePlayer) {
  auto named = [&](const Value& userId) {
    return Ask("Home", "getProfileData", {{"user_id", userId}})["GuildName"].ToText();
  };
  const Value groups = Ask("Guild", "searchGuild")["GuildList"];
  for (auto& guild : groups.AsList()) {
    const Value data = Ask("Guild", "getGuildData", {{"guild_id", guild["guild_id"]}})["GuildData"];
    for (auto& member : data["Member"].AsList()) EXPECT_EQ(named(member["user_id"]), guild["name"]);
  }
  EXPECT_EQ(named(ME), "放課後ライブ");
  Ask("Guild", "resignGuild");
  EXPECT_EQ(named(ME), "");
}

TEST_F(SampleGuild, eachGroupHasItsOwnChat) {
  constexpr int ROOM = 2;
  auto chat = [&] {
    const Value posts = Ask("Chat", "getChatData")["ChatResult"]["GuildChatData"];
    std::string texts;
    for (auto& post : posts.AsList()) texts += post["post_content"].ToText() + "/";
    return texts;
  };
  Ask("Chat", "postChat", {{"chatType", ROOM}, {"post_content", "おはよう"}});
  for (auto& post : player["chat_posts"].EditList()) post.EditMap().Remove("guild_id");  // as in older worlds
  const std::string first = chat();
  EXPECT_TRUE(first.starts_with("おはよう/"));
  for (auto [guildId, isFirst] : {std::pair(10003, false), {10001, true}}) {
    Ask("Guild", "resignGuild");
    now = now.AddHours(2);
    Ask("Guild", "joinGuild", {{"guild_id", guildId}});
    EXPECT_EQ(chat() == first, isFirst);
    EXPECT_EQ(chat().contains("おはよう"), isFirst);
  }
}

TEST_F(SampleGuild, overTheYearsOnlyTheNewestPostsAndProjectsAreKept) {
  constexpr int WORLD = 1, POSTS = 220, KEPT = 200, DAYS = 60;
  Ask("Chat", "getChatData");
  for (int i = 0; i < POSTS; ++i) Ask("Chat", "postChat", {{"chatType", WORLD}, {"post_content", i}});
  int64_t oldest = INT64_MAX;
  int read = 0;
  while (true) {  // as the client pages back
    const Value page =
        Ask("Chat", "getChatTracebackPosts", {{"chatType", WORLD}, {"start_post_id", oldest}})["ChatResult"];
    if (page["WorldChatData"].AsList().empty()) break;
    for (auto& post : page["WorldChatData"].AsList()) {
      EXPECT_EQ(post["post_content"].ToText(), std::to_string(POSTS - ++read));
      EXPECT_LT(post["post_id"].Or(int64_t(0)), std::exchange(oldest, post["post_id"].Or(int64_t(0))));
    }
  }
  EXPECT_EQ(read, KEPT);

  Value running;
  for (int day = 0; day < DAYS; ++day, now = now.AddDays(1))
    running = Ask("GuildFund", "index")["GuildData"]["GuildFund"]["fund_id"];
  const Value history = Ask("GuildFund", "getHistory")["GuildFundHistory"];
  EXPECT_EQ(history.AsList().size(), 20u);
  EXPECT_EQ(history.AsList().back()["fund_id"].Or(0) + 1, running.Or(0));
}
