#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/Testing.h"
#include "Sample/Server/Dice.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Sample/Server/Values.h"

using namespace Engine;
using Row = Value::Map;
using Purse = std::map<int, int64_t>;

namespace {
constexpr int PLAYER = 1, ENEMY = 2;  // who wins

struct SampleTrade : testing::Test {
  Row account, player = Sample::Content::Folder("Start");
  const DateTime now{2030, 5, 6, 9};

  SampleTrade() {
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    Sample::Season(player);
    Sample::Dice().seed();
  }
  ~SampleTrade() override { Settings::Clear(); }
  Value Ask(std::string controller, std::string name, Row parameters = {}) {
    Sample::Call call{std::move(parameters), {{"result_code", 0}}, account, player, now};
    Sample::Operation::Find(controller, name)(call);
    EXPECT_EQ(call.reply["result_code"], 0) << controller << "/" << name;
    return call.reply;
  }
  Purse Items() {
    Purse items;
    for (auto& item : player["UserItem"].AsList())
      items[item["item_id"].Or(0)] = item["amount"].Or(int64_t(0));
    return items;
  }
  // What it changes in the purse.
  Purse Trade(std::string controller, std::string name, Row parameters = {}) {
    Purse before = Items(), change;
    Ask(controller, name, std::move(parameters));
    for (auto [item, amount] : Items())
      if (amount != before[item]) change[item] = amount - before[item];
    return change;
  }
  Row Battle(std::string controller, int winner, Row parameters) {
    const Value start = Ask(controller, "startBattle", parameters);
    parameters["battle_start_id"] = start["user_battle"]["battle_start_id"];
    parameters["win_team"] = winner;
    parameters["record_json"] = parameters["battle_stats_param"] = "{}";
    return parameters;
  }
  Value Draw(int gachaId) {
    Ask("Gacha", "drawGacha", {{"gacha_id", gachaId}, {"client_show_date", ToText(now, "yyyy/MM/dd")}});
    return Ask("Gacha", "getHistory")["UserGachaHistory"];
  }
};
}  // namespace

TEST_F(SampleTrade, WhatChangesInThePurse) {
  using Sample::GEM, Sample::GOLD, Sample::UNIT_EXPERIENCE;
  constexpr int MEDAL = 8990001, GOLD_FOR_GEMS = 1004;
  EXPECT_EQ(Trade("Market", "buy", {{"goods_id", GOLD_FOR_GEMS}, {"buy_count", 3}}),
            (Purse{{GEM, -300}, {GOLD, 150'000}}));
  Sample::Call{{}, {}, account, player, now}.Give(MEDAL, 3);
  EXPECT_EQ(Trade("Item", "ItemSell", {{"item_id", MEDAL}, {"sell_Count", 3}}),
            (Purse{{MEDAL, -3}, {GOLD, 15'000}}));
  EXPECT_EQ(Trade("Mail", "receiveAll"), (Purse{{GEM, 1500}, {GOLD, 128'000}, {UNIT_EXPERIENCE, 12'000}}));
  EXPECT_EQ(Trade("Mail", "receiveAll"), Purse());

  player["UserAreaStage"] = Row{{"area_id", 1}, {"stage_id", 1}};
  const Row end = Battle("MainQuest", PLAYER, {{"stage_area_id", 1}, {"stage_id", 1}});
  EXPECT_GT(Trade("MainQuest", "finishBattle", end)[GOLD], 0);
  EXPECT_EQ(Trade("MainQuest", "finishBattle", end), Purse());
}

TEST_F(SampleTrade, TheGachaKeepsToItsOddsAndItsGuarantee) {
  constexpr int TEN_AT_ONCE = 12, CHOICE_PAGE = 501, CHOICE = 5011, TIMES = 100;
  Sample::Call{{}, {}, account, player, now}.Give(Sample::GEM, 3000 * TIMES);
  int best = 0;
  for (int i = 0; i < TIMES; ++i) {
    const Value drawn = Draw(TEN_AT_ONCE);
    for (size_t prize = 0; prize < 10; ++prize) {
      auto* idol = Sample::Content::Find("MstUnit", "unit_id", drawn.AsList().at(prize)["reward_id"]);
      best += idol && idol->Get("grade") == 3;
    }
  }
  EXPECT_NEAR(best, 10 * TIMES * 4 / 100, 25);  // 4 in 100

  const Value guarantee = *Sample::Content::Find("MstGachaChoiceGuaranteed", "page_id", CHOICE_PAGE);
  player["UserGachaChoice"] =
      Value::List{Row{{"page_id", CHOICE_PAGE},
                      {"selected_unit_id", guarantee["unit_id"]},
                      {"no_guaranteed_count", guarantee["guaranteed_count"].Or(0) - 1}}};
  EXPECT_EQ(Draw(CHOICE).AsList().at(0)["reward_id"], guarantee["unit_id"]);
}

TEST_F(SampleTrade, OnlyAWonMatchRaisesWhoPlaysIt) {
  const Value rival = Ask("PvpHigh", "getPvpHighData")["RivalList"].AsList()[0]["user_id"];
  for (int winner : {ENEMY, PLAYER, PLAYER}) {  // by the last win, the rival stands further down
    const Value before = Ask("PvpNormal", "getPvpData");
    const Row end =
        Battle("PvpNormal", winner, {{"enemy_user_id", before["RivalList"].AsList()[0]["user_id"]}});
    EXPECT_EQ(Trade("PvpNormal", "finishBattle", end).empty(), winner == ENEMY);
    EXPECT_EQ(Ask("PvpNormal", "getPvpData")["user_point"].Or(0) > before["user_point"].Or(0),
              winner == PLAYER);

    const Value coins = Ask("PvpHigh", "getPvpHighData")["pvp_high"]["coin_add"];
    for (int battle : {0, 1})
      Ask("PvpHigh", "finishBattle",
          Battle("PvpHigh", winner, {{"enemy_user_id", rival}, {"battle_index", battle}}));
    const Value high = Ask("PvpHigh", "getPvpHighData")["pvp_high"];
    EXPECT_EQ(high["ranking"].Or(0) > 0, winner == PLAYER);
    EXPECT_GE(high["coin_add"].Or(0), coins.Or(0));
  }
}
