// The whole main story, day by day.
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Libraries/Orrel/Network/Scripts/EncryptUtil.h"
#include "Sample/BattleContent.h"
#include "Sample/Server/Battle.h"
#include "Sample/Server/ContentPack.h"
#include "Sample/Server/Dice.h"
#include "Sample/Server/Missions.h"
#include "Screens/LevelSync/LevelSyncRules.h"
#include "Screens/PartyEdit/PartyTeams.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserUnit.h"

using namespace Engine;
using Row = Value::Map;

namespace {
// She has what the game gives to everybody, raises her first unit only, and leaves the choice of all units to
// the automatic button.
struct PlainProducer {
  Row account, player = Sample::Content::Folder("Start");
  DateTime now;
  PartyTeams teams;

  explicit PlainProducer(DateTime firstDay) : now(firstDay) {
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    for (auto* table : {"UserUnit", "UserUnitStatus"})
      player[table].EditList().resize(5);  // whom the first tutorial gives
    player["UserStatus"].EditMap()["create_time"] = Value(now).ToText();
    player["UserAreaStage"].EditMap()["receive_auto_reward_time"] = Value(now).ToText();
    auto& master = MasterData::Inst();
    master.Init(Row{{"MasterData", Sample::Content::Folder("Master")}});
    master.InitUnitStatusBase(EncryptUtil::DecryptFile(
        master.CK(), master.CS(),
        Sample::ContentPack::Make("MasterData/eca4390324ec75327f35580a83080095.bytes")));
  }
  ~PlainProducer() {
    OnReset::Run();
    Settings::Clear();
  }

  Value Ask(std::string controller, std::string name, Row parameters = {}) {
    Sample::Call call{std::move(parameters), {{"result_code", 0}}, account, player, now};
    Sample::MissionWatch missions(call);
    Sample::Operation::Find(controller, name)(call);
    missions.Count(controller + "/" + name);
    return std::move(call.reply);
  }
  bool Do(const char* controller, const char* name, Row parameters = {}) {
    return Ask(controller, name, std::move(parameters))["result_code"].Or(-1) == 0;
  }
  int Area() const { return player.Get("UserAreaStage")["area_id"].Or(0); }
  int Stage() const { return player.Get("UserAreaStage")["stage_id"].Or(0); }
  bool IsAtTheEnd() const { return Area() == 8 && Stage() > 12; }

  void Collect() {
    Do("Home", "saveAutoReward");
    Do("Home", "getRewardAutoBattle");
    Do("Home", "getRewardQuickBattle");  // the first one of a day is free
    Do("Mail", "receiveAll");
    const Value board = Ask("Mission", "index");
    for (auto& mission : board["mission"].AsList())
      Do("Mission", "receive", {{"mission_id", mission["mission_id"]}});
    for (int period : {1, 2}) Do("Mission", "receivePointReward", {{"repeat_type", period}});
    while (
        Do("Gacha", "drawGacha", {{"gacha_id", 102}, {"client_show_date", Format("{0:yyyy/MM/dd}", now)}}));
  }
  void FormUnits() {
    auto& user = UserData::Inst();
    user.Init(Ask("User", "getAllUserData"));
    teams.SetUnits(user.USER_UNIT_LIST.Records());
    teams.SetCount(Sample::BattleCountOf(Area(), Stage()));
    for (int team = 0; team < teams.Count(); ++team) teams.Clear(team);
    auto& parties = player["UserPartyMain"].EditList();
    parties.clear();
    for (int team = 0; team < teams.Count(); ++team) {
      teams.AutoEdit(team);
      Row party{{"battle_index", team}};
      for (int slot = 1; auto& idol : teams.At(team))
        party[Format("unit_{0}_ref_id", slot++)] = idol.UserUnitRefId;
      parties.push_back(std::move(party));
    }
  }
  void RaiseFirstUnit() {  // evenly, while there are coins
    for (int level = 2;; ++level)
      for (auto& slot : teams.At(0)) {
        Sample::Call call{{}, {}, account, player, now};
        const int64_t id = slot.UserUnitRefId;
        if (call.Find("UserUnit", "user_unit_id", id)->Get("level").Or(1) < level &&
            !Do("UnitReinforce", "levelUpUnit", {{"user_unit_id", id}, {"toLevel", level}}))
          return;
      }
  }
  void ShareLevel() {  // with the first of the list
    constexpr int MOST_SLOTS = 20;
    while (Do("LevelSync", "acquireSlot"));
    auto idols = LevelSyncRules::Candidates();
    LevelSyncRules::Sort(idols, {});
    auto next = idols.begin();
    for (int slot = 1; slot <= MOST_SLOTS && next != idols.end(); ++slot)
      if (Do("LevelSync", "setUnitToSlot", {{"slot_id", slot}, {"user_unit_id", (*next)->user_unit_id}}))
        ++next;
  }
  void Prepare() {
    FormUnits();
    RaiseFirstUnit();
    if (teams.Count() > 1) ShareLevel();
    FormUnits();
  }
  bool PlayStage() {  // whether it was won
    static const auto assets = Sample::SampleBattleAssets();
    for (int index = 0; index < teams.Count(); ++index) {
      Row stage{{"stage_area_id", Area()}, {"stage_id", Stage()}, {"battle_index", index}};
      const Value reply = Ask("MainQuest", "startBattle", stage);
      BattleSimulation::StartRecords start;
      start.Apply(APIResult(reply));
      BattleSimulation battle(start, *assets->Masters, assets->Config, assets->StageConfig,
                              assets->UnitConfig);
      battle.IsAutoExSkill = true;
      battle.Start();
      if (!battle.PlayToEnd() || !battle.StageStatus.IsWin()) return false;
      stage["battle_start_id"] = reply["user_battle"]["battle_start_id"];
      stage["record_json"] = stage["battle_stats_param"] = "{}";
      stage["win_team"] = int(UnitConst::TeamType::PLAYER);
      Ask("MainQuest", "finishBattle", stage);
    }
    return true;
  }
};
}  // namespace

TEST(MainQuest, WhoeverLeavesHerUnitsToTheAutomaticChoiceReachesTheEnd) {
  constexpr int DAYS = 14, TRIES = 3;
  const DateTime firstDay(2026, 5, 13);
  for (uint32_t luck : {5, 13}) {
    Sample::Dice().seed(luck);
    PlainProducer producer(firstDay);
    std::string way;
    for (int day = 0; day < DAYS && !producer.IsAtTheEnd(); ++day) {
      for (int hour : {8, 13, 21}) {
        producer.now = firstDay.AddDays(day).AddHours(hour);
        producer.Collect();
        for (int lost = 0; lost < TRIES && !producer.IsAtTheEnd();) {
          producer.Prepare();
          lost = producer.PlayStage() ? 0 : lost + 1;
        }
      }
      way += Format(" {0}-{1}", producer.Area(), producer.Stage());
    }
    EXPECT_TRUE(producer.IsAtTheEnd()) << "with luck " << luck << ", after each day:" << way;
  }
}
