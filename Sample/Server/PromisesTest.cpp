// What the sample world says in one place is true in the others.
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/UnitConst.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;

namespace {
struct SamplePromises : testing::Test {
  Row account, player = Content::Folder("Start");
  SamplePromises() { Settings::Load(ProgramFolder() + "Sample/sample.settings"); }
  ~SamplePromises() override { Settings::Clear(); }
  Value Ask(const char* controller, const char* name, Row parameters = {}) {
    Call call{std::move(parameters), {{"result_code", 0}}, account, player, DateTime(2026, 5, 13)};
    Operation::Find(controller, name)(call);
    return call.reply;
  }
};
}  // namespace

TEST_F(SamplePromises, whoeverIsSoldGivenOrShownAsSSRIsOfThatGrade) {
  auto isSSR = [](const Value& unitId) {
    return Content::Find("MstUnit", "unit_id", unitId)->Get("grade") == 3;
  };
  for (auto* folder : {"World", "Master"})
    for (auto& [name, table] : Content::Folder(folder))
      for (auto& row : table.AsList()) {  // a gift of a higher rank than the idol's first would pass her off
        if (row["gift_type"] == 1)
          EXPECT_LE(row["detail_id_1"].Or(0), FirstRankOf(row["gift_id"].Or(0))) << name;
      }
  for (auto* table : {"FirstUnit", "TutorialUnit"})
    for (auto& row : Content::Table(table))
      EXPECT_EQ(row["rank"], FirstRankOf(row["unit_id"].Or(0))) << row["unit_id"].ToText();
  for (auto& page : Content::Table("MstGachaPage"))
    for (auto& unitId : Split(page["pickup_unit_id"].ToText(), ","))
      EXPECT_TRUE(isSSR(std::stoi(unitId))) << unitId;
  for (auto* table : {"MstGachaChoiceGuaranteed", "MstKeepGachaUnitExp"})
    for (auto& row : Content::Table(table)) EXPECT_TRUE(isSSR(row["unit_id"])) << row["unit_id"].ToText();
  for (auto& item : Content::Table("MstItem"))
    if ((item["name"].ToText() + item["description"].ToText()).contains("SSR"))
      for (auto& lot :
           Ask("Item", "getItemLot", {{"item_id", item["item_id"]}})["MasterData"]["MstItemLot"].AsList())
        EXPECT_TRUE(isSSR(lot["gift_id"])) << item["name"].ToText();
}

TEST_F(SamplePromises, aLevelThatALiveBringsIsPaidAndTold) {
  const Row stage{{"stage_area_id", 1}, {"stage_id", 1}};
  auto gems = [&] { return Call{{}, {}, account, player, {}}.Amount(AppConstData::Item::ItemId::FREE_GEM); };
  auto win = [&] {
    Row result = stage;
    result["battle_start_id"] = Ask("MainQuest", "startBattle", stage)["user_battle"]["battle_start_id"];
    result["win_team"] = int(UnitConst::TeamType::PLAYER);
    for (auto* text : {"record_json", "battle_stats_param"}) result[text] = "{}";
    return Ask("MainQuest", "finishBattle", std::move(result));
  };
  player["UserStatus"].EditMap()["exp"] = 29;
  const int64_t before = gems();
  const Value reply = win();
  EXPECT_EQ(reply["PrevLevel"], 1);
  EXPECT_EQ(reply["CurrentLevel"], 2);
  EXPECT_EQ(reply["LevelUpRewardList"].AsList().size(), 1u);
  EXPECT_EQ(gems(), before + 50);
  EXPECT_TRUE(win()["LevelUpRewardList"].IsNil());
}

TEST_F(SamplePromises, theRankingsAgreeWithTheTowerAndWithTheServers) {
  constexpr int TOWER = 5;
  const int floors = Ask("Tower", "index")["UserTower"].AsList().at(0)["max_floor_id"].Or(0);
  auto ranking = [&](int serverId) {
    return Ask("UserRanking", "getRankingData",
               {{"rankingId", TOWER}, {"serverId", serverId}})["UserRanking"];
  };
  for (auto& entry : ranking(0)["RANKING_TOWER"]["RankingList"].AsList())
    EXPECT_LE(entry["tower_floor_id"].Or(0), floors);
  for (auto& prize : ranking(0)["TOWER_PROGRESS_WINNING_PRIZE_CONDITION"].AsList())
    EXPECT_LE(prize["achievement"].Or(0), floors);
  for (auto& entry : ranking(1)["RANKING_TOWER"]["RankingList"].AsList())
    if (Rival::Find(entry["user_id"].Or(0)))
      EXPECT_EQ(Ask("Home", "getProfileData", {{"user_id", entry["user_id"]}})["UserStatus"]["server_id"], 1);
}

TEST_F(SamplePromises, theRecordingGivesWhatItShows) {
  using AppConstData::Item::ItemId;
  constexpr int RANDOM_LABEL = 99, PASS = 502, PASS_POINTS = 8220103;
  Settings::Set("SAMPLE_LABYRINTH", "1-45");  // a live for one of the treasures
  player["UserPartyMain"] =
      Value::List{Row{{"battle_index", 0}, {"unit_1_ref_id", 1}, {"unit_1_ref_type", 1}}};
  Call purse{{}, {}, account, player, {}};
  auto state = [&] { return Ask("Labyrinth", "getStage")["Result"]["Labyrinth"]; };

  const Value stage = Ask("Labyrinth", "getStage");
  const double rate = stage["Result"]["Labyrinth"]["REWARD_RATE"].Or(1.0);
  std::map<int64_t, double> shown;
  for (auto& lot : stage["MasterData"]["MstLabyrinthTreasureRewardLot"].AsList())
    shown[lot["gift_id"].Or(0)] = rate * lot["amount"].Or(0);
  const Value won = Ask("LabyrinthBattle", "skipBattle")["Result"]["Labyrinth"]["AcquireItem"].AsList().at(0);
  EXPECT_EQ(won["amount"].Or(0.), shown.at(won["gift_id"].Or(0)));

  purse.Give(ItemId::FREE_GEM, 500);
  for (auto& goods : stage["UserData"]["UserLabyrinthEventShopGoods"].AsList())
    if (Content::Find("LabyrinthMarket", "laby_goods_id", goods["laby_goods_id"])->Get("detail_id_1") ==
        RANDOM_LABEL)
      Ask("Labyrinth", "buyGoods",
          {{"laby_shop_id", goods["laby_shop_id"]}, {"inner_id", goods["inner_id"]}});
  const Value labels = Ask("Labyrinth", "getEquipmentCampRate")["MasterData"]["CampBonusLot"];
  ASSERT_FALSE(player["UserUnitEquipment"].AsList().empty());
  for (auto& accessory : player["UserUnitEquipment"].AsList())
    EXPECT_TRUE(
        std::ranges::any_of(labels.AsList(), [&](auto& lot) { return lot["camp_id"] == accessory["camp"]; }));

  EXPECT_EQ(state()["OpenRewardPack"], 1);
  purse.Give(PASS_POINTS, 100);
  EXPECT_EQ(state()["ReceivableRewardPack"], 1);
  EXPECT_EQ(Ask("GiftPack", "getAllGift", {{"gift_pack_id", PASS}})["AddGift"].AsList().size(), 1u);
  EXPECT_EQ(state()["ReceivableRewardPack"], 0);
}

TEST_F(SamplePromises, anIdolOnTrialIsListedAndSingsInEveryMode) {
  constexpr int TRIAL = 2;
  player["UserAreaStage"] = Row{{"area_id", 9}, {"stage_id", 1}};
  Settings::Set("SAMPLE_LABYRINTH", "1-12");  // at its first live
  Ask("EventSampleUnit", "activateSampleUnit", {{"event_unit_id", TRIAL}});
  Ask("Galge", "startEvent", {{"galge_id", 1}});
  Ask("Dungeon", "dungeonStart", {{"dungeon_id", 1}});
  Ask("Labyrinth", "getStage");
  const struct {
    const char *controller, *preparation, *list;
    Row live;
  } modes[] = {
      {"Tower", "getPartyEditData", "UserTowerSampleUnitRefIDList", {{"stage_id", 1}}},
      {"GalgeBattle", "getBattleReadyData", "GalgeUserSampleUnitRefIDList", {{"galge_id", 1}, {"pos_id", 5}}},
      {"DungeonBattle",
       "getBattleReadyData",
       "DungeonUserSampleUnitRefIDList",
       {{"dungeon_id", 1}, {"x", 9}, {"y", 3}}},
      {"LabyrinthBattle", "getBattleReadyData", "LabyrinthUserSampleUnitList", {}}};
  for (auto& [controller, preparation, list, live] : modes) {
    const Value listed = Ask(controller, preparation, live)[list].AsList().at(0);
    EXPECT_EQ(listed.Find("event_unit_id") ? listed["event_unit_id"] : listed, TRIAL) << controller;
    Row start = live;
    start["player_deck_json"] =
        R"({"DeckLayerList": [{"DeckSlotList": [{"SlotId": 1, "UnitRefType": 3, "UnitRefId": 2}]}]})";
    const Value singers = Ask(controller, "startBattle", start)["unit_list"];
    EXPECT_EQ(singers.AsList().at(0)["unit_id"], 200202) << controller;
  }
}

TEST_F(SamplePromises, aMissionOfTheChronicleKeepsItsWinsWhenTheMapIsReset) {
  constexpr int WIN_ONCE = 13;
  const Row rival{{"dungeon_id", 5}, {"x", 9}, {"y", 3}};
  auto status = [&] {
    const Value missions =
        Ask("EventScenario", "getMissionData")["DungeonScenario"]["UserEventScenarioMission"];
    for (auto& mission : missions.AsList())
      if (mission["mission_id"] == WIN_ONCE) return mission["status"].Or(0);
    return -1;
  };
  Row end = rival;
  end["win_team"] = int(UnitConst::TeamType::PLAYER);
  end["record_json"] = "{}";
  EXPECT_EQ(status(), 0);
  Ask("DungeonBattle", "finishBattle", end);
  EXPECT_EQ(status(), 1);
  Ask("Dungeon", "closeDungeon", rival);
  EXPECT_EQ(status(), 1);
  EXPECT_EQ(Ask("EventScenario", "receive", {{"mission_id", WIN_ONCE}})["result_code"], 0);
}

TEST_F(SamplePromises, theIdolOfTheCampaignBringsHerLevelsAlsoToWhoHasHer) {
  player["preregister"] =
      Row{{"units", Value::List{Row{{"keep_number", 1}, {"unit_id", 100101}, {"rank", 5}, {"level", 12}}}},
          {"items", Row()}};
  const Value promised = Ask("Home", "getPreregisterReward")["GiftList"].AsList().at(0);
  Ask("Home", "receivePreregisterReward");
  EXPECT_EQ(player["UserUnit"].AsList().at(0)["level"], promised["detail_id_2"]);
}
