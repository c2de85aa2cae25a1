#include <regex>

#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Sample/Server/Matches.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/TourMap.h"
#include "Sample/Server/TourProgress.h"
#include "Sample/Server/WorldClock.h"
#include "Screens/PvpSurvival/AreaInfo.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Const/ConstLegion.h"
#include "Scripts/Const/EventConst.h"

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

// What a table holds is there until the end of its period, which empties it and pays: once, wherever the
// clock has been meanwhile. Only who comes from far ahead doesn't wait for that day.
TEST_F(SamplePeriods, eachPeriodEndsOnceAtItsEndAlsoForSomebodyWhoseClockHasGoneBack) {
  Ask("Home", "index");
  const Row begun = player;
  const DateTime today = now;
  for (auto* table : PeriodTable::All()) {
    player = begun;
    now = today;
    auto own = [&] { return Call{{}, {}, account, player, now}; };
    auto hold = [&] {
      Call call = own();
      (*table)(call)["held"] = 1;
      return table->Of(call).close;
    };
    auto holdsAt = [&](DateTime time) {
      Value kept = player;
      if (time < now) TurnBack(kept, now, time);
      player = kept.AsMap();
      now = time;
      Call call = own();
      EndPeriods(call);
      return (*table)(call).Contains("held");
    };
    const DateTime end = hold();
    SCOPED_TRACE(ToText(end));
    EXPECT_TRUE(holdsAt(end.AddHours(-1)));
    EXPECT_TRUE(holdsAt(end.AddHours(-7)));
    EXPECT_TRUE(holdsAt(end.AddSeconds(-1)));
    EXPECT_FALSE(holdsAt(end));
    const DateTime next = hold();
    for (int hours : {-5, 1, -3, 0}) EXPECT_TRUE(holdsAt(end.AddHours(hours))) << hours;
    EXPECT_TRUE(holdsAt(next.AddSeconds(-1)));
    EXPECT_FALSE(holdsAt(next));
    holdsAt(next.AddDays(1000));
    hold();
    EXPECT_TRUE(holdsAt(today));
    EXPECT_FALSE(holdsAt(end));
  }
}

// The seasons of the tour begin four weeks apart; who has entered in time belongs to a community later on.
TEST_F(SamplePeriods, theTourTakesInWhoEnteredInTimePaysHisPlaceAndBeginsAnew) {
  using enum ConstLegion::ScheduleState;
  Settings::Set("SAMPLE_TOUR_SCHEDULE", "entry");
  auto status = [&] { return Ask("Legion", "getLegionStatus"); };
  EXPECT_EQ(status()["LegionScheduleState"], int(ENTRY));
  const DateTime close = status()["MstLegion"]["close"].Or(now);
  Settings::Set("SAMPLE_TOUR_SCHEDULE", "close");  // says only where a player first comes
  Ask("Legion", "registerLegion", {{"entry_type", int(ConstLegion::EntryType::SERIOUS)}});
  EXPECT_EQ(status()["UserLegionStatus"], Value());

  now = now.AddDays(5);
  EXPECT_EQ(status()["LegionScheduleState"], int(OPEN));
  EXPECT_EQ(status()["UserLegionStatus"]["order_id"], -1);
  Ask("Legion", "selectStartArea", {{"select", 1}});
  EXPECT_EQ(Ask("Legion", "createMap")["result_code"], 0);

  player["UserStatus"].EditMap()["user_id"] = 1;  // who wins the second lot
  player["tour_progress"].EditMap()["lots"] =
      Value::List{Row{{"trade_id", 1}, {"shop_trade_id", 501}, {"bid", 1}, {"my_score", 0}},
                  Row{{"trade_id", 3}, {"shop_trade_id", 503}, {"bid", 1}, {"my_score", 1}}};
  const std::set<std::string> mails{"ドリームツアー 第1回報酬: 1010001 x 1500 1030006 x 2000",
                                    "ドリームツアーの抽選 受け取り忘れの報酬: 1030005 x 50 6170001 x 3"};
  now = now.AddDays(60);  // neither the end of this season nor the next one was seen
  EXPECT_EQ(NewMails(), mails);
  EXPECT_EQ(status()["MstLegion"]["legion_season_id"], 3);
  EXPECT_EQ(status()["MstLegion"]["open"].Or(now), close.AddDays(28)) << "when the second one closed";
  EXPECT_EQ(status()["UserLegionEntry"]["entry_type"], 0);
  EXPECT_EQ(status()["UserLegionStatus"], Value());
}

TEST_F(SamplePeriods, theFinalLiveOfTheTourCountsAtOnceAndHasAnEncoreAnHourLater) {
  Settings::Set("SAMPLE_TOUR_PLAYER", "veteran");
  Ask("Legion", "getLegionStatus");
  Call call{{}, {}, account, player, now};
  Tour::Standing(call)["class_id"] = ConstLegion::CLASS_MAX;
  for (auto& gate : Tour::Land::Get().bosses)
    if (gate.start_area_id == 1)
      Tour::EditVenue(call, gate.x, gate.y)["state"] = int(ConstLegion::UserCellState::BOSS_DEFEAT);
  player["tour_slots"].EditList().front().EditMap()["user_unit_id"] =
      player["UserUnit"].AsList().front()["user_unit_id"];

  Row live{{"x", 0}, {"y", 0}, {"win_team", int(UnitConst::TeamType::PLAYER)}};
  live["record_json"] = live["battle_stats_param"] = "{}";
  const int boss = Tour::ObjectAt(0, 0)->Get("battle_count").Or(0);
  for (int guard = 1; guard < boss; ++guard)
    player["tour_enemies"].EditMap()["0_0"].EditMap()[std::to_string(guard)] = Row{{"is_defeated", true}};
  live["enemy_index"] = boss;
  live["battle_start_id"] = Ask("Legion", "startBattle", live)["user_battle"]["battle_start_id"];
  EXPECT_EQ(Ask("Legion", "finishBattle", live)["result_code"], 0);
  EXPECT_EQ(Tour::Community(call)["cycle"], 1);
  EXPECT_TRUE(Tour::Progress(call).Contains("mission4"));

  auto isBeaten = [&] {
    const Value map = Ask("Legion", "updateMap");
    return std::ranges::any_of(map["UserMapStatus"].AsList(), [](auto& venue) {
      return venue["x"] == 0 && venue["y"] == 0 &&
             venue["state"] == int(ConstLegion::UserCellState::BOSS_DEFEAT);
    });
  };
  for (int rounds : {1, 2}) {
    EXPECT_TRUE(isBeaten());
    EXPECT_EQ(Tour::Community(call)["cycle"], rounds);
    now = now.AddMinutes(61);
    EXPECT_FALSE(isBeaten());
    EXPECT_EQ(Tour::Community(call)["cycle"], rounds);
    Row& venue = Tour::EditVenue(call, 0, 0);  // as an older world left it, which had not counted yet
    venue["state"] = int(ConstLegion::UserCellState::BOSS_DEFEAT);
    venue["last_battle_time"] = ToText(now);
  }
}

TEST_F(SamplePeriods, theTourPaysWhatItsVenuesShowAndLosesNothingThatHasBegun) {
  Settings::Set("SAMPLE_TOUR_PLAYER", "veteran");
  Ask("Legion", "updateMap");
  Call call{{}, {}, account, player, now};
  const auto venues = Tour::OwnVenues(call);
  for (Row* venue : venues) {
    (*venue)["energy_base_amount_per_hour"] = 360;
    (*venue)["energy_amount_up_rate"] = 12000;
    (*venue)["get_energy_time"] = call.Time(-130);
    (*venue)["get_weapon_time"] = call.Time(-119 * 60);
  }
  EXPECT_EQ(Ask("Legion", "acquireEnergy")["gift_list"].AsList().front()["amount"],
            int(venues.size() * 156 / 10));
  auto materials = [&] {
    size_t count = 0;
    for (auto& venue : Ask("Legion", "acquireWeaponMaterial")["UserGetLegionWeapon"].AsList())
      count += venue["weaponIdArray"].AsList().size();
    return count;
  };
  const size_t first = materials();
  EXPECT_GT(first, 0u);
  EXPECT_EQ(materials(), 0u);
  now = now.AddMinutes(1);
  EXPECT_EQ(materials(), first);
}

TEST_F(SamplePeriods, whoComesToTheTourWithoutIdolsIsGuidedOnceSheHasOne) {
  using enum ConstLegion::Tutorial::Progress;
  Settings::Set("SAMPLE_TOUR_PLAYER", "registered");
  const Value idols = std::exchange(player["UserUnit"], Value::List{});
  auto lesson = [&](const char* operation) { return Ask("Legion", operation)["TutorialProgress"]; };
  Ask("Legion", "selectStartArea", {{"select", 0}});
  EXPECT_EQ(lesson("index"), int(END));
  player["UserUnit"] = idols;
  player["tour_slots"].EditList().front().EditMap()["user_unit_id"] = idols.AsList().front()["user_unit_id"];
  EXPECT_EQ(lesson("acquireEnergy"), int(END));  // she is on the map
  EXPECT_EQ(lesson("index"), int(MAP_INTRODUCTION));
}

TEST_F(SamplePeriods, aGuestTakesPartInTheTourWithTheRankOfHerPartner) {
  constexpr int GUEST = 702801, SSR = 5, SSR_PLUS = 6;
  Settings::Set("SAMPLE_TOUR_PLAYER", "started");
  for (int partner : {0, SSR, SSR_PLUS}) {
    player["UserUnit"] =
        Value::List{Row{{"user_unit_id", 1}, {"unit_id", GUEST}, {"rank", SSR}, {"ref_rank", partner}}};
    const Value reply = Ask("Legion", "updateSlotUnit", {{"slot_id", 1}, {"user_unit_id", 1}});
    EXPECT_EQ(reply["result_code"] == 0, partner == SSR_PLUS) << partner;
  }
}

TEST_F(SamplePeriods, aPassMailsWhatWasLeftAndItsPointsBeginAnew) {
  constexpr int DAILY_PASS = 501, DAILY_POINTS = 8220102;
  player["UserAreaStage"] = Row{{"area_id", 1}, {"stage_id", 3}};  // with the missions, the pass is on sale
  auto pass = [&] { return Ask("GiftPack", "index")["GiftPackData"]["reward_data"].AsList().front(); };
  Call giving{{}, {}, account, player, now};
  giving.Give(1010001, 1800);
  EXPECT_EQ(pass()["is_open_premium"], false);
  giving.Give(DAILY_POINTS, 250);
  Ask("GiftPack", "addGiftReward", {{"gift_pack_id", DAILY_PASS}, {"level", 1}});
  Ask("GiftPack", "purchaseGiftPack", {{"gift_pack_id", DAILY_PASS}});
  EXPECT_EQ(pass()["is_open_premium"], true);

  auto stories = [&] { return Ask("EventChronicle", "index")["ReleasedEpisodeCount"].Or(0); };
  const int before = stories();
  giving.Give(DAILY_POINTS, 50);
  Ask("GiftPack", "addGiftReward", {{"gift_pack_id", DAILY_PASS}, {"level", 3}});
  EXPECT_EQ(stories(), before + 1);
  player["gift_packs"].EditMap()["501"].EditMap().Remove("has_story");  // as an older world has it
  pass();
  EXPECT_EQ(stories(), before + 2);

  now = DateTime(2026, 6, 1);
  const std::set<std::string> mails{
      "デイリーパス 受け取り忘れの報酬: 1010001 x 260 6170001 x 2 2050003 x 40"};
  EXPECT_EQ(NewMails(), mails);
  EXPECT_EQ(pass()["is_open_premium"], false);
  EXPECT_EQ(pass()["reward_detail_data"]["point"], 0);

  const int inJune = stories();
  giving.Give(1010001, 1800);
  Ask("GiftPack", "purchaseGiftPack", {{"gift_pack_id", DAILY_PASS}});
  giving.Give(DAILY_POINTS, 300);
  now = DateTime(2026, 7, 1);
  EXPECT_EQ(stories(), inJune + 1);  // no mail can show it
}

TEST_F(SamplePeriods, aBannerThatBeginsAnewHasANewVersionForWhoStaysOverMidnight) {
  const Value before = Ask("Home", "index")["MstHomeBanner"];
  now = DateTime(2026, 6, 1);
  const Value after = Ask("Home", "index")["MstHomeBanner"];
  int renewed = 0;
  for (auto& banner : before.AsList())
    for (auto& next : after.AsList()) {
      if (next["banner_id"] != banner["banner_id"]) continue;
      const bool isNew = next["close"] != banner["close"];
      EXPECT_EQ(next["version"] != banner["version"], isNew) << banner["banner_id"].ToText();
      renewed += isNew;
    }
  EXPECT_GT(renewed, 0);
}

TEST_F(SamplePeriods, whatAnEventStillHeldForThePlayerComesByMail) {
  constexpr int BONUS_OF_A_WEEK = 12;
  Settings::Set("SAMPLE_EVENT_DAY", "1");
  Ask("EventTop", "receiveLoginBonus", {{"event_id", BONUS_OF_A_WEEK}, {"day", 1}});
  now = now.AddDays(1);
  Ask("Home", "index");
  EXPECT_EQ(NewMails().size(), 0u);
  now = now.AddDays(6);
  const Value late = Ask("EventTop", "receiveLoginBonus", {{"event_id", BONUS_OF_A_WEEK}, {"day", 2}});
  EXPECT_TRUE(late["result_body"].ToText().contains("メールで届いています"));
  const std::set<std::string> mails{"クロニクルボーナス 受け取り忘れの報酬: 2050003 x 50"};
  EXPECT_EQ(NewMails(), mails);
  EXPECT_EQ(NewMails().size(), 0u);
}

TEST_F(SamplePeriods, pointsThatNobodyTookCountInTheContestInWhichTheyWereEarned) {
  constexpr int CHEERING = 5, DAYS = 14, POINTS = 8230010;
  Settings::Set("SAMPLE_EVENT_DAY", "1");
  Ask("Home", "index");
  EXPECT_EQ(Ask("EventCheering", "selectCamp", {{"event_id", CHEERING}, {"camp_id", 1}})["result_code"], 0);
  now = now.AddDays(DAYS - 1);
  Ask("Home", "index");
  now = now.AddDays(1);
  EXPECT_TRUE(NewMails().contains("レーベル応援合戦 受け取り忘れの報酬: 1010001 x 1000"));
  EXPECT_EQ((Call{{}, {}, account, player, now}.Amount(POINTS)), 0);
}

TEST_F(SamplePeriods, theRewardForJoiningAGroupIsTakenOnce) {
  const Row event{{"event_id", 13}};
  auto take = [&] { return Ask("EventTop", "receiveEventCampaignJoinGuild", event)["result_code"] == 0; };
  EXPECT_FALSE(take());
  player["UserStatus"].EditMap()["guild_id"] = 10001;
  EXPECT_TRUE(take());
  now = now.AddDays(30);
  EXPECT_FALSE(take());
}

TEST_F(SamplePeriods, whoFollowsIsPaidOnTheLadderAfterEightHours) {
  auto coins = [&] { return Ask("PvpGlory", "Index")["AddGift"].AsList(); };
  Ask("PvpGlory", "requestCommon", {{"rank", 1}});
  now = now.AddHours(8).AddSeconds(-1);
  EXPECT_TRUE(coins().empty());
  now = now.AddSeconds(1);
  EXPECT_EQ(coins().at(0)["amount"], 480);
  EXPECT_TRUE(coins().empty());
  EXPECT_EQ(Ask("PvpGlory", "getHallOfFame")["ViewType"], 0);

  Ask("PvpGlory", "requestMutual", {{"rank", 2}});
  Ask("PvpGlory", "requestCommon", {{"rank", 1}});
  now = now.AddDays(1);
  const std::set<std::string> mails{"スターステージ 受け取り忘れの報酬: 1030009 x 480",
                                    "相互フォローのお知らせ:"};
  EXPECT_EQ(NewMails(), mails);
  const Value hall = Ask("PvpGlory", "getHallOfFame");
  EXPECT_EQ(hall["FollowingUserData"]["rank"], 2);
  EXPECT_TRUE(hall["UserData"]["UserPublicPvpGloryFollowRequest"].AsList().empty());
  now = now.AddHours(8);
  EXPECT_EQ(coins().size(), 2u);  // and influence

  player["star_last_rank"] = 2;
  EXPECT_NE(Ask("PvpGlory", "requestMutual", {{"rank", 1}})["result_code"], 0);
  for (int day = 0; day < 2; ++day, now = now.AddDays(1)) {  // she is asked instead, and paid for it
    std::vector<int64_t> asking;
    for (auto& other : Ask("PvpGlory", "getHallOfFame")["UserPublicPvpGloryFollowRequest"].AsList())
      asking.push_back(other["follower_user_id"].Or(int64_t(0)));
    EXPECT_FALSE(asking.empty()) << day;
    const Value reply = Ask("PvpGlory", "acceptMutual", {{"follower_user_id", Join(",", asking)}});
    EXPECT_FALSE(reply["AddGift"].IsNil());
    const auto mutual = std::ranges::count_if(reply["UserPublicFollow"].AsList(),
                                              [](auto& follow) { return follow["follow_type"] == 1; });
    EXPECT_LE(mutual, reply["UserData"]["MutualFollowRequestMaxCount"].Or(0));
  }
}

TEST_F(SamplePeriods, theChronicleBeginsAnewWholeAndPaysItsBossRanking) {
  const Row box{{"dungeon_id", 5}, {"number", 1}};
  Ask("Dungeon", "dungeonStart", box);
  Ask("Dungeon", "receiveReward", {{"dungeon_id", 5}, {"number", 2}});
  Ask("Dungeon", "receiveReward", box);
  EXPECT_EQ(Ask("EventChronicle", "index")["ReleasedEpisodeCount"], 2);
  EXPECT_EQ(Ask("Dungeon", "receiveReward", box)["result_code"], int(ResultCode::SERVER_ERROR));
  player["chronicle"].EditMap()["best_damage"] = 999'999'999;
  now = now.AddDays(20);
  std::set<std::string> mails = NewMails();
  EXPECT_TRUE(mails.contains("クロニクル ボスランキング報酬: 1010001 x 3000 6170001 x 10 2060003 x 30"));
  EXPECT_EQ(Ask("EventChronicle", "index")["ReleasedEpisodeCount"], 2);  // a story that was unlocked stays
  Ask("Dungeon", "dungeonStart", box);
  EXPECT_EQ(Ask("Dungeon", "receiveReward", box)["result_code"], 0);
}

TEST_F(SamplePeriods, aLiveBeforeTheCameraThatWasBegunInTimeCounts) {
  Settings::Set("SAMPLE_LABYRINTH", "1-12");
  const Value idol = player["UserUnit"].AsList().at(0)["user_unit_id"];
  player["labyrinth_parties"] = Value::List{Row{{"battle_index", 0}, {"unit_1_ref_id", idol}}};
  Ask("Labyrinth", "getStage");
  const Value live = Ask("LabyrinthBattle", "startBattle");
  Settings::Set("SAMPLE_LABYRINTH", "");
  now = now.AddDays(1);
  const Value end = Ask("LabyrinthBattle", "finishBattle",
                        {{"battle_start_id", live["user_battle"]["battle_start_id"]},
                         {"win_team", int(UnitConst::TeamType::PLAYER)},
                         {"record_json", "{}"},
                         {"battle_stats_param", "{}"}});
  EXPECT_FALSE(end["Result"]["Labyrinth"]["AcquireItem"].AsList().empty());
  // Its floor is gone all the same.
  for (auto* step : {"closeShop", "acquireBossReward"})
    EXPECT_EQ(Ask("Labyrinth", step)["result_body"].ToText().substr(0, 24), "撮影時間が終わり");
  for (auto* step : {"getBattleReadyData", "startBattle"})
    EXPECT_EQ(Ask("LabyrinthBattle", step)["result_body"].ToText().substr(0, 24), "撮影時間が終わり");
}

TEST_F(SamplePeriods, aLiveOfAPromotionMayOutlastItsMapWhoseTimeIsOverForAllElse) {
  Row rival{{"dungeon_id", 1}, {"x", 3}, {"y", 9}};
  Ask("Home", "index");
  Ask("Dungeon", "dungeonStart", rival);
  now = now.AddDays(14);
  for (auto* text : {"record_json", "battle_stats_param"}) rival[text] = "{}";
  rival["win_team"] = int(UnitConst::TeamType::PLAYER);
  const Value end = Ask("DungeonBattle", "finishBattle", rival);
  EXPECT_TRUE(end["CurrentDungeonId"].IsNil());
  EXPECT_TRUE(NewMails().contains("プロモーション マップ終了のお知らせ:"));
  rival["number"] = 1;
  for (auto* step : {"movePlayer", "receiveReward", "heal"})
    EXPECT_EQ(Ask("Dungeon", step, rival)["result_body"].ToText().substr(0, 24), "開催期間が終わり");

  const Row trial{{"event_id", 9}, {"dungeon_id", 6}};
  Ask("EventTop", "index", trial);
  Ask("Dungeon", "dungeonStart", trial);
  EXPECT_EQ(Ask("Dungeon", "heal", trial)["result_code"], 0);
  now = now.AddDays(10);
  EXPECT_NE(Ask("Dungeon", "heal", trial)["result_code"], 0);
}

TEST_F(SamplePeriods, theGrandPrixIsDecidedInTheEveningAndItsChampionPaysWhoHasBetOnHim) {
  auto winnerOfBracket = [&] {
    for (auto& row : Ask("PvpExtra", "indexFinal", {{"block_id", 1}})["tournament"].AsList())
      if (row["round_id"] == 6 && row["result"] == 1) return row["user_id"];
    return Value();
  };
  now = DateTime(2026, 5, 27, 20, 59);
  EXPECT_TRUE(winnerOfBracket().IsNil());
  const int64_t gold = Call{{}, {}, account, player, now}.Amount(2050001);
  Call{{}, {}, account, player, now}.Give(2050001, 100'000);
  const Row bet{{"round_id", 6}, {"block_id", 1}, {"position_id", 1}};
  EXPECT_EQ(Ask("Pvp", "bet", bet)["result_code"], 0);
  EXPECT_EQ((Call{{}, {}, account, player, now}.Amount(2050001)), gold);

  now = now.AddMinutes(1);
  EXPECT_NE(Ask("Pvp", "bet", bet)["result_code"], 0);
  const Value state = Ask("PvpExtra", "index")["UserData"]["UserPvpExtra"];  // no mark for a free battle
  EXPECT_GE(state["battle_count"].Or(0), state["qualify_free_battle_count"].Or(0));
  const Value champion = winnerOfBracket(),
              left = Ask("Pvp", "getExtraBet")["user_bet"].AsList().at(0)["left_user"];
  EXPECT_EQ(champion, left["user_id"]);
  now = DateTime(2026, 7, 3);
  EXPECT_EQ(NewMails(), std::set<std::string>{"グランプリのベット 受け取り忘れの報酬: 2050001 x 200000"});
  EXPECT_EQ(Ask("Pvp", "getPastExtraRanking", {{"season_id", 29}})["ranking"].AsList().at(0)["user_id"],
            champion);
}

TEST_F(SamplePeriods, theFinalsOfTheGrandPrixPayWhatTheirWindowLists) {
  const std::string window =
      ReadFile(ProgramFolder() + "Screens/Pvp/Extra/Window/PvpExtraRewardWindow.template");
  for (auto [place, power] : {std::pair("優勝", int64_t(1'000'000'000)), {"ベスト64", int64_t(1)}}) {
    const Value season = Ask("PvpExtra", "index")["PvpExtraSeason"]["season_id"];
    player["grand_prix_finals"].EditMap()[season.ToText()] = power;
    now = now.AddMonths(1);
    std::smatch prize;
    ASSERT_TRUE(
        std::regex_search(window, prize, std::regex(Format("\"{0}\" gems=(\\d+) coins=(\\d+)", place))));
    EXPECT_EQ(NewMails(), std::set{Format("グランプリ シーズン{0}報酬: 1010001 x {1} 1030010 x {2}", season,
                                          prize.str(1), prize.str(2))});
  }
}

TEST_F(SamplePeriods, whoJacksAnAreaGetsWhatItsHolderHadGatheredAtTheStart) {
  constexpr int COIN = 1030008, KEEP_SECONDS = 8 * 3600;
  Row spot{{"page_id", 10}, {"page_index", 1}};
  auto area = [&] {
    AreaInfo area;
    Fill(area, Ask("PvpSurvival", "getBattleData", spot)["PvpSurvival"]["TargetAreaInfo"]);
    return area;
  };
  while (!area().IsHeld()) now = now.AddHours(1);
  now = area().end_time.AddMinutes(-1);
  const int promised = area().GetCurrentAcquireCoinAmount(0, KEEP_SECONDS, now);
  spot["battle_start_id"] = Ask("PvpSurvival", "startBattle", spot)["user_battle"]["battle_start_id"];
  spot["win_team"] = int(UnitConst::TeamType::PLAYER);
  spot["record_json"] = spot["battle_stats_param"] = "{}";
  now = now.AddMinutes(2);
  Ask("PvpSurvival", "finishBattle", spot);
  EXPECT_EQ((Call{{}, {}, account, player, now}.Amount(COIN)), promised);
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

TEST_F(SamplePeriods, eachDayAnotherIdolGreetsThePlayerUntilSheHasBeenHeard) {
  auto greeting = [&](const char* isFromTitle = "False") {
    return Ask("Home", "index", {{"from_title", isFromTitle}})["FirstVisitUnitADVScript"].ToText();
  };
  using AppConstData::Tutorial::Progress;
  auto& status = player["UserStatus"].EditMap();
  status["create_time"] = ToText(now.AddDays(-30));  // in the campaign before the release
  status["tutorial_progress"] = int(Progress::Download);
  Ask("Tutorial", "updateProgress", {{"next", int(Progress::Finish)}});
  EXPECT_EQ(greeting(), "");
  std::set<std::string> heard;
  for (int day = 1; day <= 10; ++day) {
    now = now.AddDays(1);
    const std::string story = greeting();
    EXPECT_TRUE(story.contains("[focus ")) << story;
    EXPECT_EQ(greeting("True"), story) << "the game ended before the greeting did";
    EXPECT_EQ(greeting(), "") << "a topic led away before the offers";
    Ask("Home", "updateGiftPackTimeSaleNotify");
    EXPECT_EQ(greeting(), "");
    heard.insert(story);
  }
  EXPECT_EQ(heard.size(), 10u);
}

TEST_F(SamplePeriods, afterTheLastDayOfAnEventNothingMoreIsEarned) {
  constexpr int COLLECTION = 4, CHEERING = 5, DAILY_MISSION = 10;
  auto collected = [&] {
    return Ask("EventTop", "index",
               {{"event_id", COLLECTION}})["EventItemCollection"]["EventStatus"]["total_get_count"];
  };
  auto cheers = [&] {
    return Ask("EventCheeringMission", "receive",
               {{"event_id", CHEERING}, {"mission_id", DAILY_MISSION}})["result_code"] == 0;
  };
  Ask("Home", "index");
  now = now.AddDays(9);
  EXPECT_TRUE(cheers());
  const Value total = collected();
  now = now.AddDays(2);  // nobody came on the last day
  EXPECT_FALSE(cheers());
  EXPECT_NE(Ask("EventCheering", "selectCamp", {{"event_id", CHEERING}, {"camp_id", 1}})["result_code"], 0);
  EXPECT_EQ(collected(), total);
  now = now.AddDays(3);
  EXPECT_TRUE(cheers());

  player = Content::Folder("Start");
  Settings::Set("SAMPLE_EVENT_DAY", "12");  // who begins so late earns nothing, either
  Ask("Home", "index");
  const Value late = collected();
  now = now.AddDays(1);
  EXPECT_EQ(collected(), late);
}

TEST_F(SamplePeriods, theEventsOfTheFirstDaysComeOnce) {
  constexpr int LOGIN_BONUS = 1, MISSIONS = 2;
  auto isOpen = [&](int eventId) {
    const Value events = Ask("EventTop", "index", {{"event_id", eventId}})["UserData"]["UserEventStatus"];
    for (auto& event : events.AsList())
      if (event["event_id"] == eventId) return event["status"] != EventTopConst::STATUS_EVENT_CLOSE;
    return false;
  };
  for (bool isFirstYear : {true, false, false}) {
    Ask("Home", "index");
    EXPECT_EQ(isOpen(MISSIONS), isFirstYear);
    EXPECT_TRUE(isOpen(LOGIN_BONUS)) << "there is a day left";
    now = now.AddDays(365);
    EXPECT_EQ(std::ranges::count_if(NewMails(), [](auto& mail) { return mail.starts_with("初心者"); }),
              isFirstYear);
  }
  for (int day = 1; day <= 7; ++day, now = now.AddDays(1))
    EXPECT_EQ(Ask("EventTop", "receiveLoginBonus", {{"event_id", LOGIN_BONUS}, {"day", day}})["result_code"],
              0);
  EXPECT_FALSE(isOpen(LOGIN_BONUS));
  EXPECT_NE(Ask("EventBeginnerMission", "receiveMissionReward", {{"event_id", MISSIONS}})["result_code"], 0)
      << "paid by mail";
}

TEST_F(SamplePeriods, theEventsGoOnForSomebodyWhoseClockWasAhead) {
  constexpr int COLLECTION = 4, FESTIVAL = 7;
  auto collected = [&] {
    return Ask("EventTop", "index",
               {{"event_id", COLLECTION}})["EventItemCollection"]["EventStatus"]["total_get_count"]
        .Or(0);
  };
  Ask("Home", "index");
  const DateTime ahead = now.AddDays(12), today = now.AddDays(-1);
  now = ahead;
  Ask("Home", "index");
  Value kept = player;
  TurnBack(kept, ahead, today);
  player = kept.AsMap();
  now = today;
  const int before = collected();
  now = now.AddDays(1);
  EXPECT_GT(collected(), before);
  now = today.AddDays(14);
  EXPECT_EQ(Ask("EventTop", "receiveLoginBonus", {{"event_id", FESTIVAL}, {"day", 1}})["result_code"], 0);
}

TEST_F(SamplePeriods, theLoginBonusOpensByItselfUntilItHasBeenSeenThatDay) {
  constexpr int LOGIN_BONUS = 1;
  auto opens = [&] { return !Ask("Home", "index")["BeginnerLoginBonus"].IsNil(); };
  EXPECT_FALSE(opens());
  now = now.AddDays(1);
  EXPECT_TRUE(opens());
  EXPECT_TRUE(opens()) << "the game ended with the greeting before it";
  Ask("EventTop", "index", {{"event_id", LOGIN_BONUS}});
  EXPECT_FALSE(opens());
}

TEST_F(SamplePeriods, idleRewardsGoOnFromTheOpeningOfTheirBoxAlsoIfItIsEmptiedTwice) {
  auto since = [&] { return player["UserAreaStage"]["receive_auto_reward_time"]; };
  player["UserAreaStage"].EditMap()["receive_auto_reward_time"] = ToText(now.AddHours(-3));
  Ask("Home", "saveAutoReward");
  const std::string opened = ToText(now);
  now = now.AddHours(2);
  for (int request : {1, 2}) {
    Ask("Home", "getRewardAutoBattle");
    EXPECT_EQ(since(), opened) << request;
  }
}
