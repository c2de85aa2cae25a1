#include "Engine/Device/Settings.h"
#include "Engine/Testing.h"
#include "Sample/Server/Battle.h"
#include "Sample/Server/Idols.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/Operation.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Sample/Server/Team.h"
#include "Sample/Server/Values.h"

using namespace Engine;

// A raised idol costs what the tables say, and stands on the next stage with her new level.
TEST(SampleIdols, RaisedIdolsAreStrongerInTheNextConcert) {
  Value::Map account, player = Sample::Content::Folder("Start");
  auto call = [&](const char* controller, const char* name, Value::Map parameters) {
    Sample::Call c{std::move(parameters), {{"result_code", 0}}, account, player, DateTime(2026, 5, 13)};
    Sample::Operation::Find(controller, name)(c);
    return Value(c.reply);
  };
  auto hp = [&] {
    const Value start = call("Battle", "startBattle", {{"stage_area_id", 1}, {"stage_id", 1}});
    for (auto& unit : start["unit_list"].AsList())
      if (unit["unit_id"].Or(0) == 100101) return unit["hp"].Or(int64_t(0));
    return int64_t(0);
  };
  const std::pair<int, const char*> prices[]{
      {Sample::GOLD, "gold"}, {Sample::UNIT_EXPERIENCE, "exp"}, {Sample::ESSENCE, "essence"}};
  Sample::Call purse{{}, {}, account, player, DateTime(2026, 5, 13)};
  for (auto& [item, column] : prices) purse.Give(item, 100'000 - purse.Amount(item));
  const int64_t before = hp();
  EXPECT_GT(before, 0);
  const Value raised = call("UnitReinforce", "levelUpUnit", {{"user_unit_id", 1}, {"toLevel", 21}});
  EXPECT_EQ(raised["result_code"].Or(-1), 0);
  EXPECT_EQ(raised["UserData"]["ReferenceLevel"].Or(0), 1);
  EXPECT_GT(hp(), before);
  for (auto [item, column] : prices) {
    int64_t price = 0;
    for (auto& step : Sample::Content::Table("MstUnitExp"))
      if (step["level"].Or(0) < 21) price += step[column].Or(0);
    EXPECT_EQ(purse.Amount(item), 100'000 - price) << column;
  }

  const Value items = player["UserItem"];
  EXPECT_NE(
      call("UnitReinforce", "levelUpUnit", {{"user_unit_id", 1}, {"toLevel", 100}})["result_code"].Or(0), 0);
  EXPECT_NE(call("UnitReinforce", "levelUpUnit", {{"user_unit_id", 1}, {"toLevel", 5}})["result_code"].Or(0),
            0);
  EXPECT_EQ(Json::Write(player["UserItem"]), Json::Write(items));  // a refusal takes nothing
}

TEST(SampleIdols, AResetReturnsWhatThePotentialTook) {
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Season(player);
  auto potential = [&](const char* name, int level) {
    Sample::Call c{{{"user_unit_id", 1}, {"target_level", level}},
                   {{"result_code", 0}},
                   account,
                   player,
                   DateTime(2026, 5, 13)};
    Sample::Operation::Find("UnitPotential", name)(c);
    return c.reply["result_code"].Or(-1) == 0;
  };
  auto gold = [&] { return Sample::Call{{}, {}, account, player, DateTime(2026, 5, 13)}.Amount(2050001); };
  ASSERT_TRUE(potential("reset", 0));
  const int64_t before = gold();
  EXPECT_FALSE(potential("levelUp", 2));  // one at a time
  EXPECT_TRUE(potential("levelUp", 1));
  EXPECT_TRUE(potential("levelUp", 2));
  EXPECT_LT(gold(), before);
  EXPECT_TRUE(potential("reset", 0));
  EXPECT_EQ(gold(), before);
  EXPECT_FALSE(potential("reset", 0));  // the two pens are spent
}

// Her number on trial is also that of an idol whom the player owns.
TEST(SampleIdols, AGuestOnTrialIsBondedUntilThatOrHerTrialEnds) {
  using Row = Value::Map;
  constexpr int ON_TRIAL = 3, GUEST = 1, OWNED_GUEST = 12, PARTNER = 2;
  Settings::Set("SAMPLE_EVENT_DAY", "1");
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Season(player);
  Sample::Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  auto ask = [&](const char* controller, const char* name, Row parameters) {
    call.parameters = std::move(parameters);
    call.reply = {{"result_code", 0}};
    Sample::Operation::Find(controller, name)(call);
    return call.reply["result_code"] == 0;
  };
  auto bond = [&](const char* change, int guest, int type) {
    return ask("UnitGrowthSync", change,
               {{"base_user_unit_ref_id", guest},
                {"base_user_unit_ref_type", type},
                {"link_user_unit_id", PARTNER}});
  };
  auto standsAt = [&](int rank, int level) {
    const Row& lent = *call.Find("UserSampleUnitList", "event_unit_id", GUEST);
    return lent.Get("rank") == rank && lent.Get("level") == level;
  };
  const Value namesake = *call.Find("UserUnit", "user_unit_id", GUEST);
  ASSERT_TRUE(ask("EventSampleUnit", "activateSampleUnit", {{"event_unit_id", GUEST}}));
  EXPECT_TRUE(standsAt(5, 1));
  EXPECT_TRUE(bond("setGrowthSync", GUEST, ON_TRIAL));
  EXPECT_TRUE(standsAt(9, 60));
  EXPECT_FALSE(bond("setGrowthSync", OWNED_GUEST, 1));  // one partner follows nobody else
  EXPECT_TRUE(bond("unsetGrowthSyncUsingGem", GUEST, ON_TRIAL));
  EXPECT_TRUE(standsAt(5, 1));
  EXPECT_FALSE(bond("unsetGrowthSyncUsingGem", GUEST, ON_TRIAL));
  EXPECT_TRUE(bond("setGrowthSync", GUEST, ON_TRIAL));
  EXPECT_EQ(Value(*call.Find("UserUnit", "user_unit_id", GUEST)), namesake);
  call.now = call.now.AddDays(30);
  Sample::EndPeriods(call);
  EXPECT_TRUE(bond("setGrowthSync", OWNED_GUEST, 1));

  // A world in which the namesake was bonded gives her back what is her own.
  player["UserUnitGrowthSync"] =
      Value::List{Row{{"base_user_unit_id", GUEST}, {"link_user_unit_id", PARTNER}}};
  Row& ruined = *call.Find("UserUnit", "user_unit_id", GUEST);
  for (auto& [field, value] : Row{{"ref_rank", 9}, {"ref_level", 60}, {"potential_level", 0}})
    ruined[field] = value;
  ask("User", "getAllUserData", {});
  EXPECT_TRUE(player["UserUnitGrowthSync"].AsList().empty());
  const Row& idol = *call.Find("UserUnit", "user_unit_id", GUEST);
  EXPECT_EQ(idol.Get("ref_rank"), 0);
  EXPECT_GE(idol.Get("potential_level").Or(0), namesake["potential_level"].Or(0));
  Settings::Clear();
}

TEST(SampleIdols, APosterCountsARankAsSoonAsItIsReached) {
  using Row = Value::Map;
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  auto hp = [&] {
    const Sample::Team team{
        {Sample::Fighter::Of(call, {{"user_unit_id", 1}, {"unit_id", 100101}, {"rank", 5}})}};
    return team.Describe(UnitConst::TeamType::PLAYER).at(0)["hp"].Or(int64_t(0));
  };
  Sample::Operation::Find("UnitDiary", "index")(call);
  for (auto [place, idol] : {std::pair(11, 1), {12, 3}, {13, 5}})
    player["UserUnitDiary"].EditList().push_back(Row{
        {"diary_unit_id", place}, {"target_id", player["UserStatus"]["user_id"]}, {"user_unit_id", idol}});
  const int64_t before = hp();
  for (auto& idol : player["UserUnit"].EditList()) idol.EditMap()["rank"] = 7;
  Sample::SendIdols(call);
  EXPECT_GT(hp(), before);
}

TEST(SampleIdols, AnIdolOfARankIsAsStrongWhetherRaisedToItOrBornWithIt) {
  Value::Map account, player;
  Sample::Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  auto growth = [&](int unitId) {  // beyond her own figures
    const Sample::Team team{Sample::Fighter::Of(call, {{"unit_id", unitId}, {"rank", 5}})};
    return team.Describe(UnitConst::TeamType::PLAYER).at(0)["atk"].Or(0.0) /
           Sample::BattleFigures(unitId).Get("atk").Or(0.0);
  };
  constexpr int BORN_SR = 300301, BORN_SSR = 100101;
  EXPECT_NEAR(growth(BORN_SR), growth(BORN_SSR), 0.001);
}

TEST(SampleIdols, EveryWayOfRaisingAnIdolCountsInBattle) {
  using Row = Value::Map;
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  Row idol{{"user_unit_id", 1}, {"unit_id", 100101}, {"rank", 5}, {"level", 20}};
  Value::List catalysts;
  int64_t last = 0;
  auto hasGrown = [&] {
    const auto team = Sample::Team{{Sample::Fighter::Of(call, idol)}}.With(catalysts);
    const int64_t atk = team.Describe(UnitConst::TeamType::PLAYER).at(0)["atk"].Or(int64_t(0));
    return std::exchange(last, atk) < atk;
  };
  ASSERT_TRUE(hasGrown());
  idol["rank"] = 9;
  EXPECT_TRUE(hasGrown());
  const Value accessory = Sample::Content::Table("MstEquipmentStatus").at(0)["equipment_id"];
  for (int level : {0, 3}) {
    player["UserUnitEquipment"] =
        Value::List{Row{{"equip_user_unit_id", 1}, {"equipment_id", accessory}, {"level", level}}};
    EXPECT_TRUE(hasGrown());
  }
  idol["is_exclusive_equip"] = 1;
  EXPECT_TRUE(hasGrown());
  idol["exclusive_equ_level"] = 10;
  EXPECT_TRUE(hasGrown());
  player["UserArtifact"] = Value::List{Row{{"artifact_id", 1}, {"level", 2}}};
  EXPECT_FALSE(hasGrown());  // until she wears it
  player["UserArtifactEquip"] = Value::List{Row{{"user_unit_id", 1}, {"artifact_id", 1}}};
  EXPECT_TRUE(hasGrown());
  idol["potential_level"] = 4;
  EXPECT_TRUE(hasGrown());
  player["UserCharacter"] = Value::List{Row{{"character_id", 1001}, {"trust_level", 9}}};
  EXPECT_TRUE(hasGrown());
  player["UserJobBuff"] = Row{{"job_1_level", 3}};
  EXPECT_TRUE(hasGrown());
  player["UserPvpGloryBuff"] = Row{{"level", 1}, {"atk", 15}, {"atk_rate", 25}};
  EXPECT_TRUE(hasGrown());
  player["UserMemory"] = Value::List{Row{{"memory_id", 2}}};
  EXPECT_FALSE(hasGrown());  // it is another idol's
  player["UserMemory"] = Value::List{Row{{"memory_id", 1}}, Row{{"memory_id", 2}}};
  EXPECT_TRUE(hasGrown());
  player["UserMemory"] =
      Value::List{Row{{"memory_id", 1}}, Row{{"memory_id", 2}}, Row{{"memory_id", 3}}, Row{{"memory_id", 4}}};
  EXPECT_TRUE(hasGrown());  // the series is complete
  for (int place : {11, 12, 13}) {
    EXPECT_FALSE(hasGrown());
    player["UserUnitDiary"].EditList().push_back(Row{{"diary_unit_id", place}, {"unit_open", 1}});
  }
  EXPECT_TRUE(hasGrown());  // every place of the poster is filled
  catalysts.push_back(Row{{"catalyst_id", 105}, {"amount", 1}});
  EXPECT_FALSE(hasGrown());  // it serves another camp
  catalysts.push_back(Row{{"catalyst_id", 102}, {"amount", 1}});
  EXPECT_TRUE(hasGrown());
}

TEST(SampleIdols, AnIdolWhoseGradeHasRisenBeginsAtHerFirstRankWithAllHerCrystals) {
  using namespace Sample;
  constexpr int IDOL = 302001, BELOW = 2;
  Value::Map account, player = Content::Folder("Start");
  player["UserUnit"] = Value::List{Value::Map{{"user_unit_id", 1}, {"unit_id", IDOL}, {"rank", BELOW}}};
  player["UserUnitStatus"] = Value::List{Value::Map{{"unit_id", IDOL}, {"max_rank", BELOW}}};
  Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  call.Give(CrystalOf(IDOL, BELOW), 4);
  Operation::Find("User", "getAllUserData")(call);
  const int first = FirstRankOf(IDOL);
  EXPECT_EQ(player["UserUnit"].AsList()[0]["rank"], first);
  EXPECT_EQ(player["UserUnitStatus"].AsList()[0]["max_rank"], first);
  EXPECT_EQ(call.Amount(CrystalOf(IDOL, BELOW)), 0);
  EXPECT_EQ(call.Amount(CrystalOf(IDOL, first)), 4);
}

TEST(SampleIdols, ARankResetReturnsTheCrystalsThatWereSpent) {
  using namespace Sample;
  using Row = Value::Map;
  using Purse = std::map<int, int64_t>;
  constexpr int IDOL = 100101, SAME_GIRL = 100102, FELLOW = 100701, CHEAPEST = 101301, SSR = 5, LR = 9;
  Value::Map account, player = Content::Folder("Start");
  Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  auto ask = [&](const char* controller, const char* name, Row parameters = {}) {
    parameters["user_unit_id"] = 1;
    Call one{std::move(parameters), {{"result_code", 0}}, account, player, call.now};
    Operation::Find(controller, name)(one);
    return Value(one.reply);
  };
  auto crystals = [&] {
    Purse owned;
    for (auto& item : player["UserItem"].AsList())
      if (item["item_id"].Or(0) >= CrystalOf(100'000, 1) && item["amount"].Or(0) > 0)
        owned[item["item_id"].Or(0)] = item["amount"].Or(int64_t(0));
    return owned;
  };
  auto rank = [&] { return call.Find("UserUnit", "user_unit_id", 1)->Get("rank"); };
  auto reset = [&] {  // what it promises is what it gives
    Purse promised = crystals();
    for (auto& gift : ask("UnitReset", "getRankResetReturnGifts")["UnitReset"].AsList())
      promised[gift["gift_id"].Or(0)] += gift["amount"].Or(int64_t(0));
    EXPECT_EQ(ask("UnitReset", "unitRankReset")["result_code"], 0);
    EXPECT_EQ(crystals(), promised);
  };
  auto raise = [&](std::vector<std::vector<int>> steps) {
    for (auto& step : steps) {
      std::string list;
      for (int crystal : step) list += (list.empty() ? "" : ",") + std::to_string(crystal);
      EXPECT_EQ(ask("UnitReinforce", "rankUp", {{"material_item_list", list}})["result_code"], 0) << list;
    }
  };
  call.Give(GEM, 10'000);

  // A world that has kept no account of them.
  (*call.Find("UserUnit", "user_unit_id", 1))["rank"] = LR;
  ask("User", "getAllUserData");
  reset();
  EXPECT_EQ(rank(), SSR);
  EXPECT_EQ(crystals(), (Purse{{CrystalOf(IDOL, 5), 1},
                               {CrystalOf(CHEAPEST, 5), 2},
                               {CrystalOf(IDOL, 7), 1},
                               {CrystalOf(CHEAPEST, 7), 2}}));

  // Round and round, nothing is won or lost.
  call.Give(CrystalOf(SAME_GIRL, 5), 1);
  call.Give(CrystalOf(FELLOW, 5), 1);
  const Purse before = crystals();
  for (int times = 0; times < 2; ++times) {
    raise({{CrystalOf(IDOL, 5)}, {CrystalOf(SAME_GIRL, 5), CrystalOf(FELLOW, 5)}, {CrystalOf(IDOL, 7)}});
    ask("User", "getAllUserData");
    reset();
    EXPECT_EQ(rank(), SSR);
    EXPECT_EQ(crystals(), before);
  }
  EXPECT_NE(ask("UnitReset", "unitRankReset")["result_code"], 0);

  // A seasoned player has spent nothing on the ranks that she began with, and keeps them.
  player = Content::Folder("Start");
  Season(player);
  const Value begun = rank();
  ask("User", "getAllUserData");
  EXPECT_NE(ask("UnitReset", "getRankResetReturnGifts")["result_code"], 0);
  const Purse seasoned = crystals();
  raise({{CrystalOf(IDOL, 8)}});
  reset();
  EXPECT_EQ(rank(), begun);
  EXPECT_EQ(crystals(), seasoned);
}

TEST(SampleIdols, SavedPartiesFollowWhatBecomesOfTheirIdols) {
  using Row = Value::Map;
  constexpr int GUEST = 12, PARTNER = 1, OTHER = 2;
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Season(player);
  auto ask = [&](const char* controller, const char* name, Row parameters) {
    Sample::Call call{std::move(parameters), {{"result_code", 0}}, account, player, DateTime(2026, 5, 13)};
    Sample::Operation::Find(controller, name)(call);
    EXPECT_EQ(call.reply["result_code"], 0) << name;
    return Value(call.reply);
  };
  auto saved = [&](int page = 1) {
    return ask("Party", "index", {{"is_party_register", page}})["UserData"]["UserPartyStock"].AsList().at(0);
  };
  auto powerOf = [](const Value& party) {
    return Json::Read(party["settings_json"].ToText())["total_power"].Or(int64_t(0));
  };
  Value::List slots;
  for (int id : {PARTNER, OTHER, GUEST})
    slots.push_back(Row{{"SlotId", slots.size() + 1}, {"UnitRefType", 1}, {"UnitRefId", id}});
  const Row deck{{"DeckLayerList", Value::List{Row{{"DeckSlotList", slots}}}}};
  ask("Party", "partyEdit", {{"party_id", 1}, {"player_deck_json", Json::Write(deck)}});
  const int64_t power = powerOf(saved());
  ask("UnitReset", "unitLevelReset", {{"user_unit_id", OTHER}});
  EXPECT_LT(powerOf(saved()), power);

  ask("UnitGrowthSync", "setGrowthSync", {{"base_user_unit_ref_id", GUEST}, {"link_user_unit_id", PARTNER}});
  const Value parted = saved(0);  // to be loaded before a live
  EXPECT_EQ(parted["unit_1_ref_id"], PARTNER);
  EXPECT_EQ(parted["unit_3_ref_id"], 0);
  EXPECT_TRUE(saved()["settings_json"].ToText().contains("is_removed_sync_unit"));
  EXPECT_FALSE(saved()["settings_json"].ToText().contains("is_removed_sync_unit"));  // told once

  Sample::Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  for (auto& party : Sample::MatchParties(call, "test_parties", 3))
    for (int slot = 1; slot <= 5; ++slot) EXPECT_NE(party[Format("unit_{0}_ref_id", slot)], GUEST);
}

// Whoever raises the common level takes back what the idols' own ones have cost.
TEST(SampleIdols, TheCommonLevelStandsInForOwnOnesThatWereReset) {
  using Row = Value::Map;
  Settings::Set("SAMPLE_EVENT_DAY", "1");
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Season(player);
  player["common_level_open"] = true;
  Sample::Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  auto ask = [&](const char* controller, const char* name, Row parameters = {}) {
    call.parameters = std::move(parameters);
    call.reply = {{"result_code", 0}};
    Sample::Operation::Find(controller, name)(call);
    EXPECT_EQ(call.reply["result_code"], 0) << name;
  };
  for (auto& idol : Value(player["UserUnit"]).AsList())
    ask("UnitReset", "unitLevelReset", {{"user_unit_id", idol["user_unit_id"]}});
  ask("LevelSync", "setUnitToSlot", {{"slot_id", 1}, {"user_unit_id", 2}});
  ask("EventSampleUnit", "activateSampleUnit", {{"event_unit_id", 2}});
  EXPECT_EQ(call.Find("UserSampleUnitList", "event_unit_id", 2)->Get("level"), 240);
  EXPECT_EQ(Sample::MatchParties(call, "test_parties")[0]["unit_1_ref_id"], 2);

  player["LevelSyncStatus"].EditMap()["level"] = 600;  // reached with star idols who are none any more
  ask("LevelSync", "index");
  auto& prices = call.reply["Result"]["LevelSync"]["ReinforceMaterialData"].AsList();
  ASSERT_FALSE(prices.empty());  // else it would count as the last level of all
  EXPECT_EQ(prices[0]["level"], 600);
  Settings::Clear();
}
