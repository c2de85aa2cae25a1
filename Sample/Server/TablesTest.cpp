// The sample world as the client receives it: everything loads, and nothing points nowhere.
#include "Engine/Device/Background.h"
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Engine/StepUntil.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/AssetCatalogManager.h"
#include "Libraries/Orrel/AssetCatalog/Scripts/CachingBundle.h"
#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Sample/Server/GameServer.h"
#include "Sample/Server/Lines.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Seasoned.h"
#include "Sample/Server/Team.h"
#include "Sample/Server/Tutorial.h"
#include "Scripts/Common/Environment.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstArea.h"
#include "Scripts/Common/MasterData/MstCharacter.h"
#include "Scripts/Common/MasterData/MstEquipment.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstMemory.h"
#include "Scripts/Common/MasterData/MstMusic.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstStage.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/MasterData/MstUnitPotential.h"
#include "Scripts/Common/MasterData/MstUnitStatusBase.h"
#include "Scripts/Common/Network/NetManager.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserAreaStage.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserPartyVantor.h"
#include "Scripts/Common/UserData/UserSampleUnit.h"
#include "Scripts/Common/UserData/UserSharedPrefs.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/UserData/UserUnit.h"
#include "Scripts/Common/UserData/UserUnitEquipment.h"
#include "Scripts/Utils/UnitStatusCalcUtil.h"

using namespace Engine;

namespace {
struct SampleTables : testing::Test, Object {
  World world;
  std::unique_ptr<Sample::GameServer> server;
  UserSharedPrefs prefs;
  Ptr<NetManager> net;
  Ptr<AssetCatalogManager> catalog;
  UserAccount account;
  MasterData& master = MasterData::Inst();
  UserData& user = UserData::Inst();

  SampleTables() {
    Settings::Clear();
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    Settings::Set("SAMPLE_TUTORIAL", "no");
    server = Sample::StartSampleWorld();
    Environment::Reset();
    auto hub = SceneObject::Create("Common");
    net = hub->Add<NetManager>();
    net->SharedPrefs = &prefs;
    net->TimeoutSeconds = 0;  // a busy machine takes its time
    net->SetDefaultErrorHandler(
        {nullptr, [this](const NetManager::ResultInfo& result, const NetManager::Request& request) {
           ADD_FAILURE() << request->Op << ": " << result.Body << " " << int(result.Code);
           net->RecoverFromError(false);
         }});
    catalog = hub->Add<AssetCatalogManager>();
    CachingBundle::Reset();
    BackgroundJob::atOnce = false;
  }
  ~SampleTables() override {
    BackgroundJob::atOnce = true;
    OnReset::Run();
    CachingBundle::Reset();
    Environment::Reset();
    Settings::Clear();
  }
  static void Await(Task<> task) {
    ASSERT_TRUE(StepUntil([&] { return task.done(); }));
  }
  Task<> LogIn() {
    auto login = co_await net->LoadAsync("Index", "nativeInit", {{"vuvir_user_id", 1}});
    Environment::LoginToken = login["login_token"].Or("");
    CachingBundle::AbHashKey = login["ab_hash_key"].Or("");
    co_await catalog->Initialize(Settings::Folder("CONTENT_ROOT") + "1/AssetCatalog/Android/catalog_1.json");
    co_await catalog->UpdateCatalog();
    co_await account.LoadData(net);
    co_await MasterData::LoadAll(net, catalog);
    co_await UserData::LoadAll(net);
  }
};
}  // namespace

TEST_F(SampleTables, LoadsAtTheTitle) {
  Await(LogIn());
  EXPECT_GT(account.CurrentUserID(), 0);
  EXPECT_EQ(user.USER_STATUS->user_id, account.CurrentUserID());
  ASSERT_EQ(user.USER_UNIT_LIST.size(), Sample::Content::Table("UserUnit").size());
  for (auto& unit : user.USER_UNIT_LIST) EXPECT_GT(UnitStatusCalcUtil::GetTotalPower(*unit), 0);
  ASSERT_EQ(user.USER_PARTY_MAIN.size(), 1u);
  EXPECT_GT(user.TryGetUserPartyMain(0)->GetPartyTotalPower(), 0);
  EXPECT_EQ(user.USER_AREA_STAGE->stage_id, 1);
  Await(account.CreateNewUser(net));  // has one already
  EXPECT_EQ(account.GetServerNameAndPrefix(-1), "S1");
  Await(account.ChangeServer(net, 3));
  EXPECT_EQ(account.GetServerNameAndPrefix(-1), "S3");
  EXPECT_EQ(account.AccountDataList.size(), 2u);

  auto& units = master.MASTER_UNIT_LIST;
  int idols = 0;
  for (auto& unit : units) {
    if (unit.is_enemy) continue;
    ++idols;
    EXPECT_TRUE(unit.MstCharacter()) << unit.unit_id;
    EXPECT_EQ(unit.unit_id / 100'000, unit.camp_id);
    for (int number = 0; number <= 4; ++number)
      EXPECT_TRUE(master.MASTER_SKILL_LIST.Find(&MstSkill::unit_id, unit.unit_id, &MstSkill::number, number))
          << unit.unit_id << " " << number;
    int first = int(AppConstData::Unit::BaseRank_Grade.GetOrDefault(unit.grade));
    EXPECT_EQ(master.GetUnitStatusBaseByUnitIdAndRank(unit.unit_id, first).size(), 2u) << unit.unit_id;
  }
  EXPECT_GE(idols, 40);
  for (auto& character : master.MstCharacterDict) EXPECT_TRUE(units.Find(character.default_unit_id));
  for (auto& page : master.MASTER_GACHA_PAGE_LIST)
    for (int id : page.PickupUnitIds()) EXPECT_TRUE(units.Find(id)) << id;
  for (auto& gacha : master.MASTER_GACHA_LIST) {
    EXPECT_TRUE(master.MASTER_GACHA_PAGE_LIST.Find(&MstGachaPage::page_id, gacha.page_id));
    EXPECT_TRUE(master.MASTER_ITEM_LIST.Find(gacha.payment_item_id_main));
  }
  for (auto& area : master.MASTER_AREA_LIST) {
    EXPECT_TRUE(units.Find(area.unit_id));
    EXPECT_GE(MstAreaStage::getLastStageInArea(master.MASTER_AREA_STAGE_LIST, area.area_id), 5);
  }
  for (auto& stage : master.MASTER_AREA_STAGE_LIST) {
    auto enemies = master.GetMstEnemyGroupList(stage.GetEnemyGroupID(0));
    EXPECT_GE(enemies.size(), 3u);
    for (auto* enemy : enemies) EXPECT_TRUE(stage.is_boss || enemy->MstUnit()->is_enemy);
  }
  for (auto& song : master.MASTER_SONG_LIST) EXPECT_TRUE(units.Find(song.unit_id_center)) << song.song_id;
  for (auto& memory : master.MASTER_MEMORY_LIST)
    EXPECT_TRUE(master.MASTER_MEMORY_STATUS_LIST.Find(memory.status_id));
  for (auto& equipment : master.MASTER_EQUIPMENT_LIST) EXPECT_NE(equipment.GetStatus(1), Status::Empty);
  for (int job = 1; job <= 5; ++job) EXPECT_EQ(master.MASTER_UNIT_POTENTIAL_LIST.Find(job)->size(), 30u);
}

TEST_F(SampleTables, GiftsReachThePlayer) {
  Await(LogIn());
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Call call{{}, {}, account, player, DateTime(2026, 5, 13)};
  auto give = [&](int type, int id, int64_t amount) {
    Sample::Receive(call, Value::Map{{"gift_type", type}, {"gift_id", id}, {"amount", amount}});
  };
  give(3, 2050001, 500);
  constexpr int IDOL = 100702, GUEST = 702801;
  for (int id : {IDOL, GUEST}) give(1, id, 2);  // the second is her crystal, but guests need none
  give(2, 1101, 1);
  give(4, 0, 100);
  call.Send("UserItem");  // as the server does after each operation
  user.UpdateData(call.reply);
  EXPECT_EQ(user.ITEM.GetAmount(2050001, false), 50500);
  EXPECT_EQ(user.USER_UNIT_LIST.size(), Sample::Content::Table("UserUnit").size() + 2);
  EXPECT_EQ(user.ITEM.GetAmount(Sample::CrystalOf(IDOL, 5), false), 1);
  EXPECT_TRUE(master.MASTER_ITEM_LIST.Find(Sample::CrystalOf(IDOL, 5)));
  EXPECT_EQ(user.ITEM.GetAmount(AppConstData::Item::ItemId::UNIT_ESSENCE, false), 60 + 300);
  EXPECT_EQ(user.USER_UNIT_EQUIPMENT_LIST.size(), 1u);
  EXPECT_EQ(user.USER_STATUS->level, 2);  // which takes 30, the next one 85 more
}

TEST_F(SampleTables, IdolsFightAsStrongAsTheyAreShown) {
  constexpr int GUEST = 12, PARTNER = 1, ON_TRIAL = 2;
  Await(LogIn());
  Settings::Set("SAMPLE_EVENT_DAY", "1");
  const DateTime now(2026, 5, 13, 23, 0);
  ServerTimeKeeper::Inst().Set(now);
  Value::Map account, player = Sample::Content::Folder("Start");
  Sample::Season(player);
  auto ask = [&](const char* controller, const char* name, Value::Map parameters = {}) {
    Sample::Call call{std::move(parameters), {{"result_code", 0}}, account, player, now};
    Sample::Operation::Find(controller, name)(call);
    EXPECT_EQ(call.reply["result_code"], 0) << name;
    return Value(call.reply);
  };
  const std::pair<const char*, std::function<void()>> cases[]{
      {"at first", [] {}},
      {"levels and potentials of all kinds, and memories",
       [&] {
         player["UserMemory"] = Sample::Content::Table("MstMemory");
         for (int level = 20; auto& idol : player["UserUnit"].EditList()) {
           idol.EditMap()["level"] = level += 9;
           if (!Sample::IsGuest(idol["unit_id"].Or(0))) idol.EditMap()["potential_level"] = level % 30;
         }
       }},
      {"an accessory of her label",
       [&] {
         player["UserUnitEquipment"] = Value::List{Value::Map{{"user_equipment_id", 1},
                                                              {"equip_user_unit_id", PARTNER},
                                                              {"equipment_id", 1112},
                                                              {"level", 3},
                                                              {"camp", 1}}};
       }},
      {"a bond",
       [&] {
         ask("UnitGrowthSync", "setGrowthSync",
             {{"base_user_unit_ref_id", GUEST}, {"link_user_unit_id", PARTNER}});
       }},
      {"a bond from before potentials were shared",
       [&] {
         for (auto& idol : player["UserUnit"].EditList())
           if (idol["user_unit_id"] == GUEST) idol.EditMap().Remove("potential_level");
       }},
      {"a step of the common level", [&] { player["LevelSyncStatus"].EditMap()["step"] = 7; }},
      {"a spare accessory and a trial",
       [&] {
         player["UserUnitEquipment"].EditList().push_back(
             Value::Map{{"user_equipment_id", 2}, {"equipment_id", 1112}, {"level", 3}});
         ask("EventSampleUnit", "activateSampleUnit", {{"event_unit_id", ON_TRIAL}});
       }},
      {"lessons, the dorm, accessories, costumes, a charm and a blessing",
       [&] {
         player["UserJobBuff"] = Value::Map{{"job_all_level", 3}};
         for (int job = 1; job <= 5; ++job)
           player["UserJobBuff"].EditMap()[Format("job_{0}_level", job)] = 13;
         player["UserHotelRoom"] = Value::List{Value::Map{{"room_id", 1}}};
         for (auto& bonus : Sample::Content::Table("MstHotelInteriorBonus"))
           player["UserHotelInterior"].EditList().push_back(
               Value::Map{{"interior_id", bonus["interior_id"]}, {"amount", 3}});
         const Value charm = Sample::Content::Table("MstArtifact").front()["artifact_id"];
         player["UserArtifact"] = Value::List{Value::Map{{"artifact_id", charm}, {"level", 4}}};
         player["UserArtifactEquip"] =
             Value::List{Value::Map{{"user_unit_id", PARTNER}, {"artifact_id", charm}}};
         for (int level = 0; auto& idol : player["UserUnit"].EditList()) {
           idol.EditMap()["is_exclusive_equip"] = 1;
           idol.EditMap()["exclusive_equ_level"] = ++level;
           player["UserUnitEquipment"].EditList().push_back(
               Value::Map{{"user_equipment_id", 100 + level},
                          {"equip_user_unit_id", idol["user_unit_id"]},
                          {"equipment_id", 1112},
                          {"level", level}});
         }
         player["UserPvpGloryBuff"] =
             Value::Map{{"level", 2}, {"hp", 100}, {"atk", 10}, {"hp_rate", 130}, {"atk_rate", 170}};
       }},
      {"a poster of the character on trial",
       [&] {
         for (int place : {21, 22, 23, 24, 25})
           player["UserUnitDiary"].EditList().push_back(
               Value::Map{{"diary_unit_id", place}, {"unit_open", 1}});
       }},
      {"a partner whose rank was reset below that of the guest", [&] {
         constexpr int BEGINNER = 3;
         for (auto& bond : player["UserUnitGrowthSync"].EditList())
           bond.EditMap()["link_user_unit_id"] = BEGINNER;
       }}};
  for (auto& [what, change] : cases) {
    change();
    user.Init(ask("User", "getAllUserData"));
    Sample::Call call{{}, {}, account, player, {}};
    auto expectSame = [&](const UserUnit& shown, const Value::Map& sent) {
      const Sample::Team alone{{Sample::Fighter::Of(call, sent)}};
      EXPECT_EQ(alone.Power(), UnitStatusCalcUtil::GetTotalPower(shown)) << what << ": " << shown.unit_id;
      const Value told = Json::Read(ToJson(shown.GetTotalStatusByRefType())),
                  fights = alone[0].Describe(UnitConst::TeamType::PLAYER, 1);
      for (auto* inborn : {"critical_rate", "agi", "avoidance_rate", "insight", "tenacity"})
        EXPECT_EQ(told[inborn].Or(0), fights[inborn].Or(0)) << what << ": " << inborn << shown.unit_id;
    };
    for (auto& idol : user.USER_UNIT_LIST)
      expectSame(*idol, *call.Find("UserUnit", "user_unit_id", idol->user_unit_id));
    for (auto& idol : user.USER_SAMPLE_UNIT_LIST)
      expectSame(*idol->ToUserUnit(), *call.Find("UserSampleUnitList", "event_unit_id", idol->event_unit_id));
  }
}

TEST(SampleLines, TalkNeedsEverybodyWhoSpeaks) {
  auto alone = Sample::HomeScenes({100101}), together = Sample::HomeScenes({100101, 500502});
  EXPECT_EQ(alone.size(), 7u);
  ASSERT_EQ(together.size(), 15u);
  EXPECT_EQ(together.back()["serif_type"], 4);
  EXPECT_EQ(together.back()["serif_progress_data"].AsList().size(), 3u);
  EXPECT_EQ(together.back()["serif_progress_data"].AsList()[1]["unit_id"], 500502);
  for (auto& character : Sample::Content::Table("MstCharacter"))
    for (auto* words : {"IdolLine", "IdolStory"})
      EXPECT_TRUE(Sample::Content::Find(words, "character_id", character["character_id"])) << words;
}
TEST(SampleLines, WhoWalksHomeWithThePlayerSpeaks) {
  auto expectWords = [](const Value& idol, const char* story) {
    EXPECT_EQ(Sample::StoryWith(idol["unit_id"].Or(0), story).find("]\n[w]"), std::string::npos)
        << idol["unit_id"].ToText();
  };
  for (auto& first : Sample::Content::Table("FirstUnit")) expectWords(first, "trust_60");
  for (auto& guest : Sample::Content::Table("EventTrialIdol"))
    if (!guest["sample_adv_text"].IsNil()) expectWords(guest, "event_trial");
}
