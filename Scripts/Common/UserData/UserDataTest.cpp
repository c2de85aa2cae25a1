#include "Libraries/Orrel/Utils/Prefs.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstContentRelease.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/Guild.h"
#include "Scripts/Common/UserData/LegionMission.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserContentRelease.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItem.h"
#include "Scripts/Common/UserData/UserMemory.h"
#include "Scripts/Common/UserData/UserMusic.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserTower.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"

using Engine::Value;
using List = Value::List;
using Map = Value::Map;

struct UserDataTest : testing::Test {
  MasterData& master = MasterData::Inst();
  UserData& user = UserData::Inst();
  UserDataChange changes = UserDataChange::NONE;
  UserDataTest() {
    ServerTimeKeeper::Inst().Set("2025/04/01 12:00:00");
    user.Updated.Add(nullptr, [this](UserDataChange c) { changes = c; });
  }
  ~UserDataTest() { user.Updated.Clear(); }
  void Update(Map collections) { user.UpdateData(Map{{"UserData", std::move(collections)}}); }
  static Map Unit(int64_t id) { return {{"user_unit_id", id}, {"unit_id", 1}, {"level", 5}}; }
  static Map Equipment(int64_t id, int64_t wearer) {
    return {{"user_equipment_id", id}, {"equip_user_unit_id", wearer}};
  }
};

TEST_F(UserDataTest, replacesCollectionsAndTellsWhatChanged) {
  Update({{"UserUnit", List{Unit(1), Unit(2)}},
          {"BaseUserUnitIdList", Map{{"0", 7}, {"1", 8}, {"2", 9}}},  // a list may come as a map
          {"UserMusic", List{}}});
  EXPECT_EQ(changes, UserDataChange::UNIT_BADGE);
  EXPECT_EQ(user.LEVEL_SYNC_BASE_USER_UNIT_ID_LIST, (std::array<int64_t, 5>{0, 0, 7, 8, 9}));
  auto held = user.GetUserUnitById(1);
  Update({{"UserUnit", List{Unit(3)}}});
  EXPECT_EQ(user.UnitRankUnitOldCount, 2);
  EXPECT_EQ(user.GetUserUnitById(1), nullptr);
  EXPECT_EQ(held->level, 5);
  Update({{"UserMusic", List{Map{{"music_id", 4}}}}});
  EXPECT_EQ(changes, UserDataChange::NONE);

  // What the first load of another player does not bring is gone.
  Update({{"UserMemory", List{Map{{"memory_id", 1}}}}});
  user.Clean();
  EXPECT_EQ(user.USER_MEMORY_LIST.size(), 1u);
  EXPECT_TRUE(user.USER_UNIT_LIST.empty());
  user.Init(Map{{"UserData", Map{{"UserStatus", Map{{"level", 9}}}}}});
  EXPECT_TRUE(user.USER_MEMORY_LIST.empty());
  EXPECT_EQ(user.USER_STATUS->level, 9);
}

// Else whoever writes one into a name shows it to everybody.
template <class Record>
static std::string ShownName(const char* key, auto Record::* field) {
  return Engine::WithoutTags(APIResult(Map{{key, "<s>あ"}}).As<Record>().*field);
}
TEST_F(UserDataTest, tagsInWhatPeopleWroteHaveNoEffect) {
  for (auto& name : {ShownName("name", &GuildLog::name), ShownName("name", &LegionDamageRanking::name),
                     ShownName("LeftName", &BattleStatsParam::LeftName),
                     ShownName("RightName", &BattleStatsParam::RightName)})
    EXPECT_EQ(Engine::AsTyped(name), "<s>あ");
}

TEST_F(UserDataTest, aRecordWithAnUnreadableValueStaysWhole) {
  Update({{"UserStatus", Map{{"user_id", 7}, {"level", 5}}}});
  Update({{"UserStatus", Map{{"user_id", "seven"}, {"level", 6}}}, {"UserAreaStage", Map{{"area_id", 3}}}});
  EXPECT_EQ(user.USER_STATUS->user_id, 7);
  EXPECT_EQ(user.USER_STATUS->level, 5);
  EXPECT_EQ(user.USER_AREA_STAGE->area_id, 3);
  const auto errors = Engine::Errors::Take();
  ASSERT_EQ(errors.size(), 1u);
  EXPECT_TRUE(errors[0].contains("UserStatus: user_id")) << errors[0];
}

TEST_F(UserDataTest, knowsWhatEachIdolWears) {
  Update({{"UserUnitEquipment", List{Equipment(1, 100), Equipment(2, 100), Equipment(3, 0)}}});
  Update({{"UserUnitEquipmentAdd", List{Equipment(2, 200), Equipment(4, 100), Equipment(4, 100)}}});
  auto worn = user.GetEquipListByUserUnitId(100);
  ASSERT_EQ(worn.size(), 3u);
  EXPECT_EQ(worn[2]->user_equipment_id, 4);
  EXPECT_TRUE(user.GetEquipListByUserUnitId(200).empty());
  Update({{"UserUnitEquipment", List{Equipment(5, 0), Equipment(5, 0)}}});
  EXPECT_EQ(Engine::Errors::Take().size(), 1u);
  EXPECT_EQ(user.USER_UNIT_EQUIPMENT_LIST.size(), 4u);
}

TEST_F(UserDataTest, countsItemsUntilTheyExpire) {
  master.MASTER_ITEM_LIST = {{.item_id = 1010001, .limit_amount = 999},
                             {.item_id = 11, .base_item_id = 1010001}};
  auto batch = [](const char* limit, int amount) {
    return Map{{"item_id", 11}, {"limit_date", limit}, {"amount", amount}};
  };
  Update({{"UserItem", List{Map{{"item_id", 1010001}, {"amount", 100}}}},
          {"UserItemLimited", List{batch("2025/04/03 00:00:00", 30), batch("2025/04/01 12:00:00", 50),
                                   batch("2025/04/02 00:00:00", 7)}}});
  EXPECT_EQ(UserItemManager::GetTotalGemAmount(), 137);
  EXPECT_EQ(UserItemManager::GetAmount(1010001, false), 100);
  EXPECT_EQ(UserItemManager::GetItemLimitedIList(1010001)[0]->amount, 7);
  EXPECT_EQ(UserItemManager::GetMaximumAcquirableAmount(1010001), 862);
  EXPECT_EQ(UserItemManager::GetAmount(5, true), 0);
}

TEST_F(UserDataTest, releasesContents) {
  struct {
    int type, value1, value2, value3;
    int area, stage, level, vip;
    bool released;
  } rows[] = {
      {1, 10, 0, 0, 0, 0, 10, 0, true}, {2, 3, 5, 0, 3, 5, 0, 0, false},  {2, 3, 5, 0, 3, 6, 0, 0, true},
      {2, 3, 5, 0, 4, 1, 0, 0, true},   {4, 3, 5, 2, 4, 1, 0, 1, false},  {5, 3, 5, 2, 1, 1, 0, 2, true},
      {6, 3, 5, 9, 4, 1, 8, 0, false},  {11, 3, 5, 0, 4, 1, 9, 9, false}, {8, 0, 0, 0, 9, 9, 9, 9, false}};
  for (auto& r : rows) {
    master.MASTER_CONTENT_RELEASE_LIST = {{.content_id = 26,
                                           .trigger_type = r.type,
                                           .trigger_value_1 = r.value1,
                                           .trigger_value_2 = r.value2,
                                           .trigger_value_3 = r.value3,
                                           .name = "ドリーム\\nツアー",
                                           .trigger_string = "3章"}};
    user.USER_AREA_STAGE->area_id = r.area, user.USER_AREA_STAGE->stage_id = r.stage;
    user.USER_STATUS->level = r.level, user.USER_STATUS->vip_level = r.vip;
    EXPECT_EQ(UserContentRelease::IsContentRelease(26), r.released) << &r - rows;
  }
  EXPECT_TRUE(UserContentRelease::IsContentRelease(0));
  EXPECT_FALSE(UserContentRelease::IsContentRelease(27));
  EXPECT_EQ(UserContentRelease::GetConditionContentRelease(26), "ドリーム\nツアーは\n3章\nで開放されます");

  // Some wait for the first idol of rank STAR★1.
  master.MASTER_CONTENT_RELEASE_LIST = {{.content_id = 26, .trigger_type = 12}};
  for (auto [rank, released] : {std::pair(11, false), {12, true}}) {
    user.SetUnits({{.user_unit_id = 1, .rank = rank}});
    EXPECT_EQ(UserContentRelease::IsContentRelease(26), released) << rank;
  }
}

TEST_F(UserDataTest, aMapVisitedTodayHasNothingNew) {
  const char* key = "LEGION_KEY_LAST_TIME_ON_MAP_7";
  auto badge = [&] {
    Update({{"UserStatus", Map{{"user_id", 7}}}, {"UserLegionIsBadge", 2}});
    return user.USER_LEGION_IS_BADGE;
  };
  EXPECT_EQ(badge(), 2);
  Prefs::Save(key, Engine::DateTime(2025, 3, 31, 23, 0, 0));
  EXPECT_EQ(badge(), 2);
  Prefs::Save(key, Engine::DateTime(2025, 4, 1, 1, 0, 0));
  EXPECT_EQ(badge(), 0);
  Prefs::Save(key, 5);  // no date at all
  EXPECT_EQ(badge(), 2);
  Prefs::DeleteKey(key);
}

TEST(UserPartyVantor, readsWhomSlotsFollow) {
  for (auto& [text, indexes] : std::map<std::string, std::array<int, 5>>{
           {"0,0,0,0,0,", {}}, {"0,1,0,0", {0, 1, 0, 0, 0}}, {"3,x,2,0,0,4", {3, 0, 2, 0, 0}}, {"", {}}}) {
    UserPartyVantor party;
    party.array_follow_index = text;
    party.settings_json = R"({"options":1,"total_power":5000000000,"more":[]})";
    EXPECT_EQ(party.FollowIndexList(), indexes) << text;
    EXPECT_EQ(party.Settings().total_power, 5000000000);
    EXPECT_TRUE(party.Settings().IsMatchOptions(StageConst::BattleDeckLayerOptions::CUSTOM_SD_UNIT));
  }
}

TEST(UserTower, onlyTheNextStageCanBeChallenged) {
  UserTower road;
  road.is_open_day = road.is_unlock = 1, road.next_floor_id = 5, road.max_floor_id = 6;
  EXPECT_TRUE(road.CanChallengeStage(5));
  EXPECT_FALSE(road.CanChallengeStage(4));
  road.has_challenge_count_limit = true;
  EXPECT_FALSE(road.CanChallengeStage(5));
  road.left_stage_count = 1;
  EXPECT_TRUE(road.CanChallengeStage(5));
  road.next_floor_id = 7;
  EXPECT_FALSE(road.CanChallengeStage(7));
}

TEST(GiftData, mergesEqualRewardsButNoIdols) {
  using enum GiftData::GiftType;
  GiftData unit(UNIT, 1, 1, 9), received(ITEM, 5, 1, 0, 0, true);
  auto merged = GiftData::MergeSameGift({unit, {ITEM, 5, 3}, unit, {ITEM, 5, 2}, received});
  EXPECT_EQ(merged, (std::vector<GiftData>{unit, unit, {ITEM, 5, 5}, received}));
  EXPECT_EQ(GiftData(Map{{"gift_id", 5}, {"amount", 5000000000}}), GiftData(ITEM, 5, 5000000000));
}
