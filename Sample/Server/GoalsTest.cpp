// Whoever has everything at its best reaches every goal that the sample world names.
#include "Engine/Device/Files.h"
#include "Engine/Device/Settings.h"
#include "Sample/Server/Archive.h"
#include "Sample/Server/Events.h"
#include "Sample/Server/Rewards.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Const/EventConst.h"

using namespace Engine;
using namespace Sample;
using namespace AppConstData::Unit;
using EventTopConst::EventType;
using Row = Value::Map;

namespace {
int64_t SumOf(const char* table, const char* field) {
  int64_t sum = 0;
  for (auto& row : Content::Table(table)) sum += row[field].Or(int64_t(0));
  return sum;
}
const Row& EventOf(int type) { return *Content::Find("RunningEvent", "event_type", type); }

struct SampleGoals : testing::Test {
  Row account, player = Content::Folder("Start");
  DateTime now{2026, 5, 13, 12, 0};
  std::vector<std::string> missed;  // by name

  SampleGoals() {
    using enum GiftData::GiftType;
    Settings::Load(ProgramFolder() + "Sample/sample.settings");
    Call call = Own();
    for (auto& unit : Content::Table("MstUnit"))
      if (!unit["is_enemy"].Or(0)) Receive(call, Row{{"gift_type", int(UNIT)}, {"gift_id", unit["unit_id"]}});
    Receive(call, Row{{"gift_type", int(USER_EXP)}, {"amount", SumOf("MstUserLevel", "exp")}});
    Receive(call, Row{{"gift_type", int(VIP_POINT)}, {"amount", SumOf("MstVipLevel", "point")}});
    player["UserMemory"] = Content::Table("MstMemory");
    const Value& last = Content::Table("MstAreaStage").back();
    player["UserAreaStage"] = Row{{"area_id", last["area_id"]}, {"stage_id", last["stage_id"].Or(0) + 1}};
    const Value tower = Ask("Tower", "index")["UserTower"].AsList().at(0);
    player["tower"] = Row{{"0", Row{{"floor", tower["max_floor_id"]}}}};
    RaiseIdols();
  }
  ~SampleGoals() override {
    if (!missed.empty()) ADD_FAILURE() << "out of reach:\n" << Join("\n", missed);
    OnReset::Run();
    Settings::Clear();
  }
  Call Own(Row parameters = {}) {
    return {std::move(parameters), {{"result_code", 0}}, account, player, now};
  }
  Value Ask(const char* controller, const char* name, Row parameters = {}) {
    Call call = Own(std::move(parameters));
    Operation::Find(controller, name)(call);
    return call.reply;
  }
  bool Do(const char* controller, const char* name, Row parameters = {}) {
    return Ask(controller, name, std::move(parameters))["result_code"] == 0;
  }
  template <typename... Names>
  void Expect(bool isReached, const Names&... names) {
    if (!isReached) missed.push_back(Join(" ", std::vector{Value(names).ToText()...}));
  }

  void RaiseIdols() {  // guests rise with a partner
    Value::List guests, others;
    for (auto& idol : player["UserUnit"].EditList()) {
      const int unitId = idol["unit_id"].Or(0), rank = LastRankOf(unitId);
      const bool isGuest = IsGuest(unitId);
      if (!isGuest) {
        idol.EditMap()["rank"] = rank;
        idol.EditMap()["level"] = MaxLevel_RankDict.GetOrDefault(Rank(rank));
      }
      (isGuest ? guests : others).push_back(idol);
    }
    SortBy(others, Descending{[](auto& idol) { return idol["level"].Or(0); }});
    Row party{{"battle_index", 0}};
    for (int slot = 1; auto& idol : std::span(others).first(5)) {
      party[Format("unit_{0}_ref_type", slot)] = int(UnitRefType::SELF);
      party[Format("unit_{0}_ref_id", slot++)] = idol["user_unit_id"];
    }
    player["UserPartyMain"] = Value::List{party};
    for (size_t i = 0; i < guests.size(); ++i)
      ASSERT_TRUE(Do("UnitGrowthSync", "setGrowthSync",
                     {{"base_user_unit_ref_id", guests[i]["user_unit_id"]},
                      {"base_user_unit_ref_type", int(UnitRefType::SELF)},
                      {"link_user_unit_id", others[i]["user_unit_id"]}}));
  }
  // Comes on each day of an event, up to the last on which something can be earned.
  void PlayThrough(const Value& eventId, const std::function<void()>& onEachDay = [] {}) {
    for (;; now = now.AddDays(1)) {
      onEachDay();
      Call call = Own();
      if (now.AddDays(1) >= RunningEvent(call, eventId.Or(0)).LastDay()) return;
    }
  }
};
}  // namespace

TEST_F(SampleGoals, TrustAndPostersOpenEveryEpisode) {
  for (auto& character : Content::Table("MstCharacter")) {
    const Value &id = character["character_id"], &name = character["short_name"];
    while (Do("UnitTrust", "updateTrustLevel", {{"character_id", id}}));
    const Value page = Ask("TheaterRoom", "getCharacterAllData", {{"category_id", id}});
    const int level = page["UserCharacter"]["trust_level"].Or(0);
    for (auto& content : page["TrustContent"].AsList())
      Expect(level >= content["trust_level"].Or(0), name, "trust level", content["trust_level"]);
    for (auto& voice : page["VoiceData"].AsList())
      Expect(voice["lock_message"] == "", name, voice["title"], voice["lock_message"]);
  }
  for (auto& place : Content::Table("MstUnitDiaryUnit")) {
    const Value &id = place["diary_unit_id"], idol = *Own().Find("UserUnit", "unit_id", place["unit_id"]);
    Ask("UnitDiary", "setDiaryUnit", {{"diary_unit_id", id}, {"user_unit_id", idol["user_unit_id"]}});
    for (auto& step : Content::Table("MstUnitDiaryStatus"))
      if (step["diary_id"] == place["diary_id"])
        Expect(idol["rank"].Or(0) >= step["step"].Or(0), "poster place", id, "step", step["step"]);
    Expect(Ask("UnitDiary", "checkDiary", {{"diary_unit_id", id}})["is_unit_open"] == 1, "poster place", id);
  }
  Call call = Own();
  for (auto& item : Content::Table("MstItem")) call.Give(item["item_id"].Or(0), 9999);
  for (auto& episode : Archive::Episodes())
    if (!episode.Find("galge_id"))  // those are earned in the memorial stories
      Expect(Archive::IsUnlocked(call, episode), "episode", episode["episode_id"], episode["title"]);
}

TEST_F(SampleGoals, EveryCrystalBelowTheHighestRankCanRise) {
  constexpr int HIGHEST = 8;
  Value::List crystals = Content::Table("MstItem");
  std::erase_if(crystals,
                [](auto& item) { return item["type"] != int(AppConstData::Item::ItemType::RANK_UP_ITEM); });
  auto labelOf = [](const Value& crystal) {
    return Content::Find("MstUnit", "unit_id", crystal["gift_id"])->Get("camp_id").Or(0);
  };
  std::set<std::pair<int, int>> there;
  for (auto& crystal : crystals) there.emplace(labelOf(crystal), crystal["rank"].Or(0));
  for (auto& crystal : crystals)
    for (auto& material : Content::Table("MstUnitRankUpMaterial"))
      if (material["camp_id"] == labelOf(crystal) && material["base_rank"] == crystal["rank"])
        Expect(crystal["rank"].Or(0) >= HIGHEST ||
                   there.contains({labelOf(crystal), material["material_rank"].Or(0)}),
               crystal["name"], crystal["rank"]);
}

TEST_F(SampleGoals, EventsPayAllTheirRewards) {
  const Row before = player;
  const DateTime firstDay = now;
  for (auto [type, table] : {std::pair(EventType::UnitCollect, "EventUnitCollectReward"),
                             {EventType::PanelBeginnerMission, "EventBeginnerMission"},
                             {EventType::PanelMission, "EventPanelMission"}}) {
    player = before, now = firstDay;
    const Value event = EventOf(int(type)).Get("event_id");
    PlayThrough(event);
    Call call = Own();
    for (auto& mission : Content::Table(table))
      Expect(RunningEvent(call, event.Or(0)).IsAchieved(mission), table, Json::Write(mission));
  }
  for (auto& step : Content::Table("EventBeginnerPoint"))
    Expect(step["point"].Or(0) <= SumOf("EventBeginnerMission", "mission_point"), "beginner's points",
           step["point"]);

  player = before, now = firstDay;
  const Value collection = EventOf(int(EventType::ItemCollection)).Get("event_id");
  PlayThrough(collection);
  const Value page = Ask("EventTop", "index", {{"event_id", collection}})["EventItemCollection"];
  const Value total = page["EventStatus"]["total_get_count"];
  for (auto& step : Content::Table("EventCollectionMilestone"))
    Expect(step["total_get_count"].Or(0) <= total.Or(0), "star shards", step["total_get_count"], "of", total);

  constexpr int CHEERING = 16;
  const Value event = EventOf(CHEERING).Get("event_id");
  std::vector<int64_t> all;
  for (auto& mission : Content::Table("EventCheeringMission")) all.push_back(mission["mission_id"].Or(0));
  const Row receiveAll{{"event_id", event}, {"mission_ids", Join(",", all)}};
  for (auto& leader : Content::Table("EventCheeringLeader")) {
    player = before, now = firstDay;
    Ask("EventCheering", "selectCamp", {{"event_id", event}, {"camp_id", leader["camp_id"]}});
    PlayThrough(event, [&] { while (Do("EventCheeringMission", "receiveAll", receiveAll)); });
    const Value missions = Ask("EventCheeringMission", "index", {{"event_id", event}})["mission"];
    for (auto& mission : missions.AsList())
      Expect(mission["receive_mission_id"] != 0, leader["name"], mission["detail"], mission["clear_count"]);
  }
}

TEST_F(SampleGoals, RankingsAndVipLevelsPayAllTheirRewards) {
  for (int id = 0; Do("UserRanking", "getRankingData", {{"rankingId", id}, {"serverId", 1}}); ++id)
    for (int prize = 1; auto& goals : Content::Table("RankingPrize"))
      Expect(Do("UserRanking", "getRankingReward", {{"rankingId", id}, {"rewardId", prize++}}), "ranking", id,
             Json::Write(goals));
  for (auto& band : Content::Table("MstLegionBossDamageRanking")) {
    auto& emblem = *Content::Find("MstGuildEmblem", "emblem_id", band["guild_emblem_id"]);
    Expect(emblem.Get("unlock_type") != 0, "everybody has the emblem for place", band["ranking_upper"]);
  }
  for (auto& level : Content::Table("MstVipLevel"))
    Expect(level["level"] == 0 || Do("GiftPack", "addVipReward", {{"vip_level", level["level"]}}), "VIP",
           level["level"]);
  Expect(Content::Table("MstVipLevel").back()["point"] == 0, "the level after the last VIP level");
}

TEST_F(SampleGoals, WhoeverReachesAGoalOfARankingFirstDidSoWhenSheDid) {
  const Value boards = Ask("UserRanking", "index")["UserRanking"];
  const Value goal = boards["RANKING_TOTAL_POWER"]["RankingLog"].AsList().back();  // beyond all others
  const Value first = Json::Read(goal["top5_log_json"].ToText())["top5_log_data"].AsList().at(0);
  EXPECT_EQ(first["user_id"], player["UserStatus"]["user_id"]);
  EXPECT_EQ(first["time"].Or(DateTime()), now);
}
