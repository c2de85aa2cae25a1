#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/Periods.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;

namespace {
struct SamplePeriods : testing::Test {
  Row account, player = Content::Folder("Start");
  DateTime now{2026, 5, 13, 12};

  void SetUp() override {
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    Ask("Mail", "receiveAll");
  }
  void TearDown() override { Settings::Clear(); }
  Value Ask(std::string controller, std::string name, Row parameters = {}) {
    Call call{std::move(parameters), {{"result_code", 0}}, account, player, now};
    EndPeriods(call);
    Operation::Find(controller, name)(call);
    return call.reply;
  }
  // "title: item x amount, ..." of each mail that has come since the last call.
  std::set<std::string> NewMails() {
    std::set<std::string> mails;
    for (auto& mail : Ask("Mail", "index")["mail"].AsList()) {
      if (mail["status"] != 0 || mail["is_remind"] == 1) continue;
      std::string text = mail["title"].ToText() + ":";
      for (auto& gift : mail["gift_list"].AsList())
        text += Format(" {0} x {1}", gift["gift_id"].Or(0), gift["amount"].Or(0));
      mails.insert(text);
    }
    Ask("Mail", "receiveAll");
    return mails;
  }
};
}  // namespace

TEST_F(SamplePeriods, whoComesBackSeasonsLaterFindsWhatHisLastOneHasEarned) {
  Ask("Pvp", "index");  // the first look at every stage
  Ask("PvpGlory", "Index");
  Ask("PvpSurvival", "getTopRankingData");
  const std::pair<const char*, Row> deeds[]{{"arena", {{"battles", 5}, {"point", 5000}, {"received", 1}}},
                                            {"high_league", {{"place", 1}}},
                                            {"star_stage", {{"rank", 3}}},
                                            {"survival_season", {{"gained", 1'000'000}}}};
  for (auto& [table, row] : deeds)
    for (auto& [field, value] : row) player[table].EditMap()[field] = value;

  now = DateTime(2026, 8, 2, 9);
  const std::set<std::string> mails{"チャレンジステージ デイリー報酬: 1030004 x 15200",  // 19 days of May
                                    "チャレンジステージ シーズン29報酬: 1010001 x 3000",
                                    "チャレンジステージ 受け取り忘れの報酬: 1010001 x 100",
                                    "ジャンプアップステージ総合 シーズン29報酬: 1010001 x 2000",
                                    "ジャンプアップステージ 受け取り忘れの報酬: 1030004 x 12000",
                                    "スターステージ シーズン29報酬: 1010001 x 2000",
                                    "スターステージ 受け取り忘れの報酬: 8200025 x 2000",
                                    "サバイバルステージ シーズン29報酬: 1010001 x 3000 1030008 x 2000"};
  EXPECT_EQ(NewMails(), mails);
  EXPECT_EQ(NewMails().size(), 0u);
  const Value hub = Ask("Pvp", "index");
  EXPECT_EQ(hub["SeasonNormal"]["season_id"], 32);
  EXPECT_EQ(hub["SeasonNormal"]["season_battle_count"], 0);
  EXPECT_EQ(hub["SeasonHigh"]["ranking"], "ランク外");
}

TEST_F(SamplePeriods, aTicketThatWasBoughtKeepsUntilItIsUsed) {
  static const MatchTickets tickets("test_tickets", 3);
  Call call{{}, {}, account, player, now};
  tickets.Buy(call, 2);
  for (int i = 0; i < 4; ++i) tickets.Use(call);
  for (int left : {4, 4}) {
    call.now = call.now.AddDays(1);
    EndPeriods(call);
    EXPECT_EQ(tickets.Left(call), left);
    EXPECT_EQ(tickets.Bought(call), 0);  // its price begins anew
  }
}

TEST_F(SamplePeriods, whatGathersIsPaidInWholeStepsAndKeepsTheRest) {
  Call call{{}, {}, account, player, now};
  EXPECT_EQ(Gathering(call, "test_hours", 3600, 2).Steps(), 2);
  call.now = call.now.AddMinutes(90);
  Gathering(call, "test_hours", 3600, 2).Take();
  call.now = call.now.AddMinutes(30);
  EXPECT_EQ(Gathering(call, "test_hours", 3600, 2).Steps(), 1);
}
