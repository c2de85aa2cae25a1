// What the sample world says in one place is true in the others.
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Sample/Server/LabyrinthRun.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Sample/Server/Values.h"
#include "Screens/Battle/Data/StageConst.h"
#include "Screens/Equipment/UserEquipmentManager.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Const/UnitConst.h"

using namespace Engine;
using namespace Sample;
using Row = Value::Map;

namespace {
struct SamplePromises : testing::Test {
  Row account, player = Content::Folder("Start");
  DateTime now{2026, 5, 13};
  SamplePromises() { Settings::Load(ProgramFolder() + "Sample/sample.settings"); }
  ~SamplePromises() override {
    OnReset::Run();
    Settings::Clear();
  }
  Value Ask(const char* controller, const char* name, Row parameters = {}) {
    Call call{std::move(parameters), {{"result_code", 0}}, account, player, now};
    Operation::Find(controller, name)(call);
    return call.reply;
  }
  Value Win(int area, int stageId) {
    const Row stage{{"stage_area_id", area}, {"stage_id", stageId}};
    Row result = stage;
    result["battle_start_id"] = Ask("MainQuest", "startBattle", stage)["user_battle"]["battle_start_id"];
    result["win_team"] = int(UnitConst::TeamType::PLAYER);
    for (auto* text : {"record_json", "battle_stats_param"}) result[text] = "{}";
    return Ask("MainQuest", "finishBattle", std::move(result));
  }
  Call Own() { return {{}, {}, account, player, now}; }
  static Value Accessory(const Value& type, int rank) {  // of the first place
    for (auto& one : Content::Table("MstEquipment"))
      if (one["equip_type"] == type && one["rank"] == rank) return one["equipment_id"];
    return {};
  }
};
}  // namespace

TEST_F(SamplePromises, theFieldIsMarkedOnlyForWhatThePlayerCanStillDoThere) {
  auto mark = [&](const char* name) {
    return Ask("Home", "getIndexDataSeparatedAsync")["UserData"][name].Or(0);
  };
  EXPECT_EQ(mark("UserEventDungeonIsBadge"), 1);
  for (auto& box : Content::Table("PromotionBox"))
    player["dungeon_boxes"].EditList().push_back(
        Row{{"dungeon_id", box["dungeon_id"]}, {"number", box["number"]}});
  EXPECT_EQ(mark("UserEventDungeonIsBadge"), 0);

  EXPECT_EQ(mark("UserLegionIsBadge"), 0)
      << "only the map puts it out, where nobody comes who doesn't take part";
  Settings::Set("SAMPLE_TOUR_PLAYER", "veteran");
  player = Content::Folder("Start");
  EXPECT_EQ(mark("UserLegionIsBadge"), 2);
  Ask("Legion", "createMap");
  EXPECT_EQ(mark("UserLegionIsBadge"), 0);
}
TEST_F(SamplePromises, aLessonIsMarkedOnlyWhereItCanBeTaken) {
  using enum AppConstData::Item::ItemId;
  auto isMarkedAt = [&](int stage) {
    player["UserAreaStage"] = Row{{"area_id", 5}, {"stage_id", stage}};
    return Ask("Home", "getIndexDataSeparatedAsync")["IsJobBuffBadgeActive"] == 1;
  };
  Own().Give(RODEZO_POWDER, 100);
  EXPECT_FALSE(isMarkedAt(1));
  EXPECT_TRUE(isMarkedAt(2));
  player["UserItem"] = {};
  player["UserJobBuff"] = Row{{"job_all_level", 1}};
  Own().Give(MULTI_POWDER, 100);
  EXPECT_FALSE(isMarkedAt(4)) << "the positions open later";
  EXPECT_TRUE(isMarkedAt(5));

  auto isBlessingMarkedAt = [&](int area) {
    player["UserAreaStage"] = Row{{"area_id", area}, {"stage_id", 1}};
    return Ask("Home", "getIndexDataSeparatedAsync")["IsPvpGloryBuffBadgeActive"] == 1;
  };
  for (int item : {INFLUENCE_POINT, PVP_GLORY_COIN}) Own().Give(item, 1000);
  EXPECT_FALSE(isBlessingMarkedAt(7));
  EXPECT_TRUE(isBlessingMarkedAt(8));
}
TEST_F(SamplePromises, aMarkThatAsksForAVisitGoesOutWithIt) {
  auto home = [&] { return Ask("Home", "getIndexDataSeparatedAsync"); };
  EXPECT_EQ(home()["IsPvpGloryBadgeActive"], 1);
  EXPECT_EQ(home()["IsPvpSurvivalBadgeActive"], 1);
  EXPECT_EQ(home()["Labyrinth"]["IsUpdateDate"], true);
  Ask("PvpGlory", "Index");
  Ask("PvpSurvival", "index");
  Ask("Labyrinth", "getStage");
  EXPECT_EQ(home()["IsPvpGloryBadgeActive"], 0);
  EXPECT_EQ(home()["IsPvpSurvivalBadgeActive"], 0);
  EXPECT_EQ(Ask("Pvp", "index")["SeasonGlory"]["badge"], 0);
  EXPECT_EQ(home()["Labyrinth"]["IsUpdateDate"], false);
  now = now.AddDays(1);
  EXPECT_EQ(home()["IsPvpGloryBadgeActive"], 1);
  EXPECT_EQ(Ask("Pvp", "index")["SeasonSurvival"]["badge"], 1);
}
TEST_F(SamplePromises, aFreeSlotIsMarkedUntilAnIdolTakesIt) {
  const auto levelSync = std::to_string(AppConstData::ContentRelease::ContentID::CONTENT_ID_LEVEL_SYNC);
  auto isMarked = [&] { return Ask("Territory", "index")["BadgeData"][levelSync] == 1; };
  Ask("LevelSync", "index");
  for (int slot = 1; slot <= 3; ++slot) {
    EXPECT_TRUE(isMarked()) << slot;
    Value idol = player["UserUnit"].AsList().at(size_t(slot + 5))["user_unit_id"];
    Ask("LevelSync", "setUnitToSlot", {{"slot_id", slot}, {"user_unit_id", idol}});
  }
  EXPECT_FALSE(isMarked());
}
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
  for (auto& idol : Content::Table("TrialDungeonIdol"))  // beyond her last rank she has no power to show
    EXPECT_LE(idol["rank"].Or(0), LastRankOf(idol["unit_id"].Or(0))) << idol["unit_id"].ToText();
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

TEST_F(SamplePromises, aLevelIsPaidAndTold) {
  auto gems = [&] { return Own().Amount(AppConstData::Item::ItemId::FREE_GEM); };
  player["UserStatus"].EditMap()["exp"] = 29;
  const int64_t before = gems();
  const Value reply = Win(1, 1);
  EXPECT_EQ(reply["PrevLevel"], 1);
  EXPECT_EQ(reply["CurrentLevel"], 2);
  EXPECT_EQ(reply["LevelUpRewardList"].AsList().size(), 1u);
  EXPECT_EQ(gems(), before + 50);
  EXPECT_TRUE(Win(1, 1)["LevelUpRewardList"].IsNil());

  // Of levels that come in other ways the player is told with the next idle rewards.
  const Value box = *Content::Find("PromotionBox", "set_id", 1);
  Ask("Dungeon", "dungeonStart", box.AsMap());
  for (auto& [controller, name, parameters] :
       {std::tuple("Home", "getRewardQuickBattle", Row()), {"Dungeon", "receiveReward", box.AsMap()}}) {
    auto& status = player["UserStatus"].EditMap();
    status["level"] = 1;
    status["exp"] = 29;
    Ask(controller, name, parameters);
    const int64_t untold = gems();
    const Value told = Ask("Home", "getRewardAutoBattle");
    EXPECT_EQ(told["PrevLevel"], 1) << name;
    EXPECT_GT(told["CurrentLevel"].Or(0), 1) << name;
    EXPECT_EQ(gems() - untold, told["LevelUpRewardList"].AsList().at(0)["amount"].Or(0)) << name;
  }
}

TEST_F(SamplePromises, theBadgeOfBulkEquipTellsWhatTheButtonDoes) {
  constexpr int IDOL = 1, WORN = 1, SPARE = 2, PLACE = 1, OTHER_LABEL = 0;
  const Row unit =
      *Content::Find("MstUnit", "unit_id", Own().Find("UserUnit", "user_unit_id", IDOL)->Get("unit_id"));
  const int ownLabel = unit.Get("camp_id").Or(0);
  auto accessory = [&](int id, int rank, int level, int camp) {
    return Row{{"user_equipment_id", id},
               {"equipment_id", Accessory(unit.Get("equip_type"), rank)},
               {"equip_user_unit_id", id == WORN ? IDOL : 0},
               {"position_index", PLACE},
               {"level", level},
               {"camp", camp}};
  };
  MasterData::Inst().Init(Row{{"MasterData", Content::Folder("Master")}});
  auto hasBadge = [&] {
    UserData::Inst().Init(Ask("User", "getAllUserData"));
    return UserEquipmentManager::CanBetterEquipEquipment(IDOL, PLACE);
  };
  for (auto [rank, level, camp, isStronger] : {std::tuple(9, 0, OTHER_LABEL, false),
                                               {9, 25, OTHER_LABEL, true},
                                               {8, 20, OTHER_LABEL, false},
                                               {8, 20, ownLabel, true}}) {
    player["UserUnitEquipment"] =
        Value::List{accessory(WORN, 8, 20, OTHER_LABEL), accessory(SPARE, rank, level, camp)};
    EXPECT_EQ(hasBadge(), isStronger);
    Ask("UnitReinforce", "bulkEquip", {{"user_unit_id", IDOL}});
    EXPECT_EQ(player["UserUnitEquipment"].AsList()[1]["equip_user_unit_id"], isStronger ? IDOL : 0);
    EXPECT_FALSE(hasBadge());
  }
}

TEST_F(SamplePromises, unwantedAccessoriesComeAsWhatTheyAreDismantledInto) {
  constexpr int TYPE = 1, SR_PLUS = 4, COUNT = 8;
  const Row gift{{"gift_type", 2}, {"gift_id", Accessory(TYPE, SR_PLUS)}, {"amount", 1}};
  auto gained = [&, before = int64_t(0)]() mutable {
    int64_t worth = 0;
    for (auto& item : Content::Table("MstEquipmentExpMaterial"))
      worth += Own().Amount(item["item_id"].Or(0)) * item["exp"].Or(0);
    return worth - std::exchange(before, worth);
  };
  auto receive = [&] {
    Call call = Own();
    for (int i = 0; i < COUNT; ++i) Receive(call, gift);
    std::vector<int64_t> ids;
    for (auto& one : player["UserUnitEquipment"].AsList())
      ids.push_back(one["user_equipment_id"].Or(int64_t(0)));
    return ids;
  };
  gained();
  const auto ids = receive();
  ASSERT_EQ(ids.size(), size_t(COUNT));
  Ask("UnitReinforce", "disassembleEquipment", {{"material_user_equipment_id_list", Join(",", ids)}});
  const int64_t byHand = gained();
  EXPECT_GT(byHand, 0);
  Ask("UnitReinforce", "saveEquipmentAutoDisassembleSetting",
      {{"rank_setting", UserEquipmentAutoDisassembleSetting::GetRankFlag(1)},
       {"equip_type_setting", UserEquipmentAutoDisassembleSetting::GetEquipTypeFlag(TYPE)}});
  EXPECT_TRUE(receive().empty());
  EXPECT_EQ(gained(), byHand);

  constexpr int GOODS = 1007, PRICE = 60000;  // one of the second group
  Ask("UnitReinforce", "saveEquipmentAutoDisassembleSetting",
      {{"rank_setting", UserEquipmentAutoDisassembleSetting::GetRankFlag(2)},
       {"equip_type_setting", UserEquipmentAutoDisassembleSetting::GetEquipTypeFlag(TYPE)}});
  Own().Give(int(AppConstData::Item::ItemId::GOLD), PRICE);
  Ask("Market", "buy", {{"goods_id", GOODS}, {"buy_count", 1}});
  EXPECT_EQ(player["UserUnitEquipment"].AsList().size(), 1u);  // what is bought stays whole
}

TEST_F(SamplePromises, aLegendaryAccessoryKeepsItsLevelInItsNextForm) {
  constexpr int LEGEND = 9, LEVEL = 25, COST = 2063001, SMALL_MATERIAL = 2060001;
  Call purse = Own();
  for (int item : {COST, SMALL_MATERIAL, int(AppConstData::Item::ItemId::GOLD)}) purse.Give(item, 1'000'000);
  player["UserUnitEquipment"] =
      Value::List{Row{{"user_equipment_id", 1}, {"equipment_id", Accessory(1, LEGEND)}, {"level", LEVEL}}};
  for (int form = LEGEND + 1; form <= LEGEND + 3; ++form) {
    Ask("UnitReinforce", "rankUpLegendaryEquipment", {{"user_equipment_id", 1}});
    Ask("UnitReinforce", "acquireEquipmentExp",
        {{"base_user_equipment_id", 1},
         {"exp_material_list", UserEquipmentManager::Serialize({{SMALL_MATERIAL, 1}})}});
    const Value accessory = player["UserUnitEquipment"].AsList()[0];
    EXPECT_EQ(accessory["equipment_id"], Accessory(1, form));
    EXPECT_EQ(accessory["level"], LEVEL);
  }
}

TEST_F(SamplePromises, aMemoryIsOfferedUntilThePlayerHasIt) {
  constexpr int TEN_AT_ONCE = 12;
  auto piecesInTheGacha = [&] {
    size_t count = 0;
    double all = 0;
    const Value odds =
        Ask("Gacha", "getGachaProb", {{"gacha_id", TEN_AT_ONCE}})["GachaProb"]["UserGachaProb"];
    for (auto& prize : odds.AsList()) {
      count += Content::Find("MstMemory", "memory_id", prize["gift_id"].Or(0) - PieceOf(0)) != nullptr;
      all += std::stod(prize["probability_text"].ToText());
    }
    EXPECT_NEAR(all, 100, 1);  // their texts are cut
    return count;
  };
  auto packs = [&] { return Ask("GiftPack", "index")["GiftPackData"]["memory_data"].AsList().size(); };
  auto featured = [&] {
    return Ask("EventTop", "index", {{"event_id", 4}})["EventItemCollection"]["MemoryItemId"].Or(0);
  };
  EXPECT_EQ(piecesInTheGacha(), Content::Table("MstMemory").size());
  EXPECT_EQ(packs(), 2u);
  EXPECT_GT(featured(), 0);
  Own().Give(AppConstData::Item::ItemId::FREE_GEM, 3'000'000);
  for (int i = 0; i < 1000 && piecesInTheGacha() > 0; ++i)
    Ask("Gacha", "drawGacha", {{"gacha_id", TEN_AT_ONCE}, {"client_show_date", "2026/05/13"}});
  for (auto& memory : Content::Table("MstMemory"))
    EXPECT_EQ(Own().Amount(PieceOf(memory["memory_id"].Or(0))), 1) << memory["name"].ToText();
  EXPECT_EQ(packs(), 0u);
  EXPECT_EQ(featured(), 0);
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

TEST_F(SamplePromises, aContentThatOpensIsExplained) {
  player["UserAreaStage"] = Row{{"area_id", 8}, {"stage_id", 1}};
  std::map<std::string, std::string> explained;  // by the title of the page
  for (auto& opened : Ask("Home", "index")["NotifyContentRelease"].AsList()) {
    const Value &content = opened["content_release"], &guide = opened["content_tutorial"];
    EXPECT_TRUE(Content::Find("ReleaseLandmark", "image_id", content["image_id"]))
        << content["name"].ToText();
    if (guide["info_name"].IsNil()) continue;
    EXPECT_EQ(guide["tutorial_type"], 1);
    EXPECT_EQ(guide["content_id"], content["content_id"]);
    explained[content["name"].ToText()] =
        Ask("Info", "get", {{"info_name", guide["info_name"]}})["title"].ToText();
  }
  for (auto* name : {"ミッション", "シアタールーム", "タワー", "営業", "アイドル寮"})
    EXPECT_EQ(explained[name], name);
  for (auto& [name, title] : explained) EXPECT_NE(title, "ヘルプ") << name;
}

TEST_F(SamplePromises, thePostersCanBeMarkedAsSoonAsTheyOpen) {
  using namespace AppConstData::ContentRelease::ContentID;
  const Value posters = *Content::Find("MstContentRelease", "content_id", CONTENT_ID_UNIT_DIARY);
  const int area = posters["trigger_value_1"].Or(0), stage = posters["trigger_value_2"].Or(0);
  player["UserAreaStage"] = Row{{"area_id", area}, {"stage_id", stage}};
  EXPECT_FALSE(Win(area, stage)["UserData"]["UserUnitDiaryEntryUnitList"].AsList().empty());
}

TEST_F(SamplePromises, theTerritoryIsNoNewsToWhoHasBeenThere) {
  using namespace AppConstData::ContentRelease::ContentID;
  player["UserAreaStage"] = Row{{"area_id", 8}, {"stage_id", 1}};
  player["UserContentRelease"] =
      Value::List{Row{{"content_id", CONTENT_ID_THEATER_ROOM}, {"progress", 2}, {"progress_end", 2}}};
  for (auto& opened : Ask("Home", "index")["NotifyContentRelease"].AsList())
    EXPECT_NE(opened["content_release"]["content_id"], CONTENT_ID_TERRITORY);
}

TEST_F(SamplePromises, everyHelpPageIsShown) {
  for (auto& page : Content::Table("HelpPage")) {
    const Value told = Ask("Info", "get", {{"info_name", page["info_name"]}});
    EXPECT_TRUE((told["title"].ToText() + told["text"].ToText()).contains(page["title"].ToText()))
        << page["title"].ToText();
  }
}

TEST_F(SamplePromises, anIdolIntroducesHerselfOnlyOnce) {
  constexpr int TEN_AT_ONCE = 12, TIMES = 50;
  std::set<std::string> known;
  for (auto& one : player["UserCharacter"].AsList()) known.insert(one["character_id"].ToText());
  Own().Give(AppConstData::Item::ItemId::FREE_GEM, 3000 * TIMES);
  for (int i = 0; i < TIMES; ++i)
    for (auto& prize :
         Ask("Gacha", "drawGacha",
             {{"gacha_id", TEN_AT_ONCE}, {"client_show_date", "2026/05/13"}})["UserData"]["UserGachaResult"]
             .AsList()) {
      if (!prize["is_new"].Or(0)) continue;
      const Value character = Content::Find("MstUnit", "unit_id", prize["gift_id"])->Get("character_id");
      const bool isFirst = known.insert(character.ToText()).second;
      EXPECT_EQ(prize["serif"] == Content::Find("IdolLine", "character_id", character)->Get("join"), isFirst);
    }

  constexpr int NEW_DRESS = 100102, JOINING = 201;  // also when she comes another way
  EXPECT_EQ(Ask("UnitSerif", "getSerif", {{"unit_id", NEW_DRESS}, {"serif_type", JOINING}})["MstUnitSerif"]
                .AsList()
                .at(0)["serif"],
            Content::Find("MstCharacter", "character_id", 1001)->Get("word"));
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

TEST_F(SamplePromises, theRecordingGoesOnWithoutThePlayerUntilAnotherLive) {
  auto columnAfter = [&](bool isLive) {
    player = Content::Folder("Start");
    player["UserUnit"].EditList().front().EditMap()["level"] = 200;
    player["UserPartyMain"] =
        Value::List{Row{{"battle_index", 0}, {"unit_1_ref_id", 1}, {"unit_1_ref_type", 1}}};
    Ask("Labyrinth", "getStage");
    Ask("Labyrinth", "startBackGroundAutoProgress", {{"auto_progress_mode", 1}});
    now = now.AddSeconds(1);
    if (isLive) Ask("MainQuest", "startBattle", {{"stage_area_id", 1}, {"stage_id", 1}});
    now = now.AddSeconds(10);
    const Value cell = Ask("Labyrinth", "getStage")["UserData"]["UserLabyrinthProgress"]["event_cell_id"];
    return LabyrinthConst::ColumnOf(cell.Or(0));
  };
  const int withLive = columnAfter(true);
  EXPECT_GT(withLive, 0);
  EXPECT_GT(columnAfter(false), withLive);
}

TEST_F(SamplePromises, theRecordingLeavesNobodyBeforeCostumesWithoutOne) {
  Settings::Set("SAMPLE_LABYRINTH", "1-21");  // where progress in the background may end
  Ask("Labyrinth", "getStage");
  EXPECT_EQ(Ask("Labyrinth", "proceedToNextEventCell", {{"event_cell_id", 32}})["result_code"], 0);
}

TEST_F(SamplePromises, aFeaturedLiveIsNeverWeakerThanAnOrdinaryOneBesideIt) {
  using enum LabyrinthConst::EventType;
  Settings::Set("SAMPLE_LABYRINTH", "3-12");  // all floors
  Call call = Own();
  const auto cells = LabyrinthRun(call).state.cells;
  for (auto featured : cells)
    for (auto ordinary : cells) {
      if (!featured.Is(ENEMY_ELITE) || !ordinary.Is(ENEMY_NORMAL) || featured.floor != ordinary.floor ||
          LabyrinthConst::ColumnOf(featured.id) != LabyrinthConst::ColumnOf(ordinary.id))
        continue;
      for (int difficulty : {1, 2}) {
        featured.difficulty = ordinary.difficulty = difficulty;
        EXPECT_GE(featured.Idols().Power(), ordinary.Idols().Power()) << featured.Group();
      }
    }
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
  Ask("Dungeon", "dungeonStart", rival);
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

TEST_F(SamplePromises, theSelectGachaOffersAHigherLimitUntilItsMissionsAreDone) {
  for (auto& idol : player["UserUnit"].EditList())
    idol.EditMap()["rank"] = int(AppConstData::Unit::Rank::MYTH);
  auto isHighest = [&] { return Ask("Gacha", "getSelectGachaData")["IsMaxExtendRewardMission"].Or(false); };
  for (int mission : {4051, 4052}) {
    EXPECT_FALSE(isHighest());
    Ask("Mission", "openExtendRewardMission", {{"mission_id", mission}});
  }
  EXPECT_TRUE(isHighest());
}

TEST_F(SamplePromises, nobodyChoosesAGuestToComeAgainAndAgain) {
  constexpr int LOT = 30, SELECT_ONCE = 301, GUEST = 702801, IDOL = 100702;
  for (auto& unitId : Ask("Gacha", "getSelectGachaData")["SelectableUnitIdList"].AsList())
    EXPECT_FALSE(IsGuest(unitId.Or(0))) << unitId.ToText();
  auto choose = [&](int unitId) {
    return Ask("Gacha", "setSelectGachaUnitId", {{"lotId", LOT}, {"unitId", unitId}})["result_code"] == 0;
  };
  EXPECT_FALSE(choose(GUEST));
  // Who has chosen one before is asked anew, and pays for nothing until then.
  player["UserSelectGacha"] = Value::List{Row{{"lot_id", LOT}, {"unit_id", GUEST}}};
  Own().Give(GEM, 10'000);
  auto draw = [&] {
    return Ask("Gacha", "drawGacha",
               {{"gacha_id", SELECT_ONCE}, {"client_show_date", "2026/05/13"}})["result_code"] == 0;
  };
  const int64_t before = Own().Amount(GEM);
  EXPECT_FALSE(draw());
  EXPECT_EQ(Own().Amount(GEM), before);
  EXPECT_TRUE(choose(IDOL));
  EXPECT_TRUE(draw());
}

TEST_F(SamplePromises, aTicketTellsThatSecondGuestsComeAsStarPieces) {
  constexpr int TICKET = 4090001, GUEST = 702801, STAR_PIECE = AppConstData::Item::ItemId::UNIT_ESSENCE;
  Own().Give(TICKET, 4);
  const int64_t before = Own().Amount(STAR_PIECE);
  using Told = std::vector<std::pair<int, int64_t>>;
  auto choose = [&](int times) {
    Told told;
    const Row choice{{"item_id", TICKET}, {"get_item_id", GUEST}, {"use_count", times}};
    for (auto& gift : Ask("Item", "GetSelectItem", choice)["UserData"]["UserRandomItemResult"].AsList())
      told.emplace_back(gift["gift_id"].Or(0), gift["amount"].Or(int64_t(0)));
    return told;
  };
  EXPECT_EQ(choose(3), (Told{{GUEST, 1}, {STAR_PIECE, 600}}));
  EXPECT_EQ(choose(1), (Told{{STAR_PIECE, 300}}));
  EXPECT_EQ(Own().Amount(STAR_PIECE), before + 900);
}

TEST_F(SamplePromises, noMatchBeginsAnewAtTheCostOfAnotherAttemptButItsReplayMay) {
  const Value rival = Ask("PvpNormal", "getPvpData")["RivalList"].AsList().at(0)["user_id"];
  auto start = [&](const char* field, const Value& id) {
    return Ask("PvpNormal", "startBattle", {{field, id}})["user_battle"];
  };
  auto canRetry = [](const Value& battle) {
    return (battle["settings"]["options"].Or(0) & int(StageConst::BattleOptions::RETRY)) != 0;
  };
  const Value match = start("enemy_user_id", rival);
  EXPECT_FALSE(canRetry(match));
  EXPECT_TRUE(canRetry(start("user_replay_id", match["battle_start_id"])));
}

TEST_F(SamplePromises, aTicketOffersNoGuestToWhoHasHer) {
  constexpr int TICKET = 4090001, GUEST = 702801;
  auto isOffered = [&] {
    const Value lots = Ask("Item", "getItemLot", {{"item_id", TICKET}})["MasterData"]["MstItemLot"];
    return std::ranges::any_of(lots.AsList(), [](auto& lot) { return lot["gift_id"] == GUEST; });
  };
  EXPECT_TRUE(isOffered());
  Call call = Own();
  Receive(call, Row{{"gift_type", 1}, {"gift_id", GUEST}});
  EXPECT_FALSE(isOffered());
}

TEST_F(SamplePromises, noGuestIsSoldToWhoHasHer) {
  constexpr int GUEST = 702801, PACK = 151;
  auto isOnSale = [&] {
    return std::ranges::any_of(Ask("GiftPack", "index")["GiftPackData"]["normal_data"]["items"].AsList(),
                               [](auto& pack) { return pack["gift_pack_id"] == PACK; });
  };
  EXPECT_TRUE(isOnSale());
  Call call = Own();
  Receive(call, Row{{"gift_type", 1}, {"gift_id", GUEST}});
  EXPECT_FALSE(isOnSale());
  for (auto& certain : Content::Table("MstGachaChoiceGuaranteed"))
    EXPECT_FALSE(IsGuest(certain["unit_id"].Or(0))) << certain["page_id"].ToText();
  for (auto& choice : Content::Table("MstGiftSelect"))
    EXPECT_FALSE(IsGuest(choice["gift_id"].Or(0))) << choice["id"].ToText();
}

TEST_F(SamplePromises, theSpecialPageShowsItsGuestAlsoToWhoHasHer) {
  auto shown = [&] {
    return Ask("GiftPack", "index")["GiftPackData"]["special_data"].AsList().at(0)["gift_set_data"];
  };
  const Value before = shown();
  Call call = Own();
  for (auto& gift : before.AsList()) Receive(call, gift);
  EXPECT_EQ(shown(), before);
}

TEST_F(SamplePromises, whereTheGameSendsForACoinThereIsSome) {
  using AppConstData::Item::ItemId;
  for (auto [item, table, field] : {std::tuple(ItemId::INTERIOR_GACHA_COIN, "LabyrinthReward", "item_id"),
                                    {ItemId::INTERIOR_GACHA_COIN, "GiftPackGift", "gift_id"},
                                    {ItemId::UNIT_COIN, "GachaItem", "gift_id"}})
    EXPECT_TRUE(Content::Find(table, field, int(item))) << table;
}

TEST_F(SamplePromises, aNewLineUpOfHandPickedPacksSellsThemAgain) {
  constexpr int PACK = 111;
  auto canBuy = [&] {
    const Value packs = Ask("GiftPack", "index")["GiftPackData"]["normal_data"]["items"];
    return std::ranges::any_of(packs.AsList(), [](auto& pack) {
      return pack["gift_pack_id"] == PACK && pack["can_purchase"].Or(false);
    });
  };
  Ask("GiftPack", "purchaseGiftPack", {{"gift_pack_id", PACK}});
  EXPECT_FALSE(canBuy());
  for (int turn = 0; turn < 2; ++turn) Ask("GiftPack", "resetDailyCount");
  EXPECT_TRUE(canBuy());
}

TEST_F(SamplePromises, aPassIsSoldOnceItsPointsCanBeEarned) {
  auto passes = [&](int area, int stage) {
    player["UserAreaStage"] = Row{{"area_id", area}, {"stage_id", stage}};
    return Ask("GiftPack", "index")["GiftPackData"]["reward_data"].AsList().size();
  };
  EXPECT_EQ(passes(1, 2), 0u);
  EXPECT_EQ(passes(1, 3), 1u);
  EXPECT_EQ(passes(4, 1), 2u);
  EXPECT_EQ(passes(6, 1), 3u);
}

TEST_F(SamplePromises, aNewLineUpOfTheMarketIsOnlySoldWhenItBringsSomethingBack) {
  constexpr int STAR_PIECES = 1005, PRICE = 50;
  Own().Give(GEM, 1000);
  auto cost = [&] {
    const int64_t before = Own().Amount(GEM);
    Ask("Market", "updateLineup", {{"market_category", 1}});
    return before - Own().Amount(GEM);
  };
  EXPECT_EQ(cost(), 0);
  Ask("Market", "buy", {{"goods_id", STAR_PIECES}, {"buy_count", 1}});
  EXPECT_EQ(cost(), PRICE);
  EXPECT_EQ(cost(), 0);
}

TEST_F(SamplePromises, nobodyHasLikedADormBeforeItOpened) {
  const Value dorm = Ask("Hotel", "index")["UserData"];
  EXPECT_EQ(dorm["LikeHistory"].AsList().size(), 0u);
}

TEST_F(SamplePromises, presentsOfTheDayBringWhatTheEventCollects) {
  auto collected = [&] {
    return Ask("EventTop", "index",
               {{"event_id", 4}})["EventItemCollection"]["EventStatus"]["total_get_count"]
        .Or(0);
  };
  constexpr int STAR_SHARD = 8250001, DAILY = 1;
  const int before = collected();
  const int64_t owned = Own().Amount(STAR_SHARD);
  player["missions_1"] = Row{{"start", "2026/05/13 00:00:00"}, {"point", 20}};
  Ask("Mission", "receivePointReward", {{"repeat_type", DAILY}});
  EXPECT_GT(collected(), before);
  EXPECT_EQ(Own().Amount(STAR_SHARD) - owned, collected() - before);
}

TEST_F(SamplePromises, anOlderWorldKeepsItsStarIdols) {
  constexpr int THREE_STARS = 4051;
  player["UserUnit"] = Value::List(3, Row{{"unit_id", 100102}, {"rank", 5}});
  for (bool isOlder : {false, true}) {
    if (isOlder) player.Remove("missions_0");
    EXPECT_EQ(Ask("Mission", "openExtendRewardMission", {{"mission_id", THREE_STARS}})["result_code"] == 0,
              isOlder);
  }
}
TEST_F(SamplePromises, theFirstPagesOfThePartyGuideAreShownOnceAlsoInAnOlderWorld) {
  const Row start = player;
  auto guide = [&](int area) {
    player["UserAreaStage"] = Row{{"area_id", area}, {"stage_id", 1}};
    return Ask("MainQuest", "getQuestData")["MasterData"]["PartyEditTutorial"];
  };
  for (int shownAt : {1, 2}) {
    player = start;
    EXPECT_FALSE(guide(shownAt).IsNil());
    Ask("MainQuest", "updateWatchedPartyEditTutorial", {{"area_id", shownAt}, {"stage_id", 1}});
    for (int area : {1, 2}) EXPECT_TRUE(guide(area).IsNil()) << area;
  }
}
TEST_F(SamplePromises, theFirstStoryComesLaterToWhoPassedItBy) {
  for (bool wasRead : {false, true}) {
    player["UserAreaStage"] = Row{{"area_id", 1}, {"stage_id", 5}};
    if (wasRead) player["read_episodes"] = Value::List{101};
    EXPECT_EQ(Win(1, 5)["clear_episode_id"].Or(0), wasRead ? 0 : 101);
  }
}

TEST_F(SamplePromises, aStoryPaysByMailWhereItsScreenShowsNoRewards) {
  const Row start = player;
  auto mails = [&] { return Ask("Mail", "index")["mail"].AsList().size(); };
  for (bool isSkipped : {false, true}) {  // then it is read in the theater room
    player = start;
    player["UserAreaStage"] = Row{{"area_id", 1}, {"stage_id", 3}};
    const Row story{{"episode_id", Win(1, 3)["clear_episode_id"]}};
    if (isSkipped) Ask("TheaterRoom", "getStoryEpisodeDetails", {{"category_id", 1}});
    const size_t before = mails();
    const int64_t gems = Own().Amount(GEM);
    EXPECT_EQ(Ask("Episode", "noticeReadEnd", story)["AddGift"].IsNil(), !isSkipped);
    EXPECT_TRUE(Ask("Episode", "noticeReadEnd", story)["AddGift"].IsNil());
    EXPECT_EQ(mails(), before + !isSkipped);
    EXPECT_EQ(Own().Amount(GEM) > gems, isSkipped);
  }
}
