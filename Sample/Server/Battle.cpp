#include "Sample/Server/Battle.h"

#include "Engine/Data/Json.h"
#include "Sample/Server/Operation.h"
#include "Sample/Server/Party.h"
#include "Sample/Server/Rewards.h"
#include "Screens/Battle/Data/StageConst.h"
#include "Scripts/Common/UserData/Status.h"

using namespace Engine;
using UnitConst::TeamType;

namespace Sample {
namespace {
constexpr auto ALL_OPTIONS = [] {
  using enum StageConst::BattleOptions;
  return SKIP | BACKGROUND | SPEED_X2 | SPEED_X4 | RETRY | ABORT;
}();
constexpr int PARTY[] = {300301, 400401, 200201, 100101, 500501};  // who plays when the player sends nobody

const Content::Map& Row(const char* table, const char* field, int id) {
  auto* row = Content::Find(table, field, id);
  if (!row)
    throw ContentError(std::string("Battle: ") + table + " has no " + field + " " + std::to_string(id));
  return *row;
}
// Some idols fight in the style of another.
int StyleOf(int unitId) {
  auto* style = Content::Find("IdolStyle", "unit_id", unitId);
  return style ? style->Get("style_unit_id").Or(0) : unitId;
}
bool IsIdol(int unitId) { return Content::Find("BattleIdol", "unit_id", StyleOf(unitId)); }
}  // namespace

Content::Map BattleStage(int area, int stage) {
  for (auto& row : Content::Table("BattleStage"))
    if (row["stage_area_id"].Or(0) == area && row["stage_id"].Or(0) == stage) return row.AsMap();
  Value::List enemies;
  for (int i = 0; i < 5; ++i) enemies.push_back(902001 + (area * 3 + stage + i * (stage % 4 * 2 + 1)) % 8);
  return {{"stage_area_id", area},
          {"stage_id", stage},
          {"stage_name", "ライブバトル"},
          {"field_type", 1},
          {"level", 20 * area - 24 + 2 * stage},
          {"enemies", enemies},
          {"duration", 90},
          {"fever_gauge", 2400},
          {"song_id", 10 * (1 + (area * 3 + stage) % 14)}};
}

Content::Map BattleFigures(int unitId) {
  if (!IsIdol(unitId)) return Row("BattleEnemy", "unit_id", unitId);
  Content::Map unit = Row("BattleIdol", "unit_id", StyleOf(unitId));
  if (StyleOf(unitId) != unitId)
    for (auto* own : {"unit_id", "character_id", "name", "dress_name", "camp_id"})
      unit[own] = Row("MstUnit", "unit_id", unitId).Get(own);
  return unit;
}
std::vector<Content::Map> BattleSkills(int unitId) {
  const char* names[] = {"attack", "ex_skill", "skill_2", "skill_3", "skill_4"};
  auto* table = IsIdol(unitId) ? "BattleSkill" : "BattleEnemySkill";
  auto* style = Content::Find("IdolStyle", "unit_id", unitId);
  std::vector<Content::Map> skills(5);
  for (int i = 0; i < 5; ++i)
    if (auto* skill = Content::Find(table, "skill_id", StyleOf(unitId) * 10 + i)) {
      skills[i] = *skill;
      skills[i]["skill_id"] = unitId * 10 + i;
      if (auto* name = style ? style->Find(names[i]) : nullptr) skills[i]["skill_name"] = *name;
    }
  return skills;
}

// The last stages of the story take more than one team.
static int BattleCountOf(int area, int stage) { return area == 8 && stage >= 11 ? stage - 9 : 1; }

// Against a boss the score counts, in steps that grow. Two teams of idols have names.
static Value Settings(StageConst::StageFieldType fieldType) {
  using enum StageConst::StageFieldType;
  Value::Map settings{{"options", int(ALL_OPTIONS)}};
  if (fieldType == IDOL_VS_IDOL)
    settings["pvp"] = Value::Map{{"player", Value::Map{{"name", "わたしたち"}}},
                                 {"enemy", Value::Map{{"name", "月影プロダクション"}}}};
  if (fieldType == IDOL_VS_FAN_BOSS) {
    Value::List steps;
    for (int i = 1; i <= 5; ++i)
      steps.push_back(Value::Map{{"label", std::to_string(i)}, {"step", i}, {"score", i * (i + 1) * 2000}});
    settings["boss"] = Value::Map{{"score_step_list", std::move(steps)}};
  }
  return settings;
}

Content::Map MakeBattleUnit(int unitId, TeamType team, int slot, int level) {
  Content::Map unit = BattleFigures(unitId);
  const double growth = GrowthAt(level);
  for (auto* figure : {"hp", "atk", "def"})
    unit[figure] = int64_t(std::llround(unit[figure].Or(0.0) * growth));
  unit["total_power"] = Status{.hp = unit["hp"].Or(int64_t(0)),
                               .atk = unit["atk"].Or(int64_t(0)),
                               .def = unit["def"].Or(int64_t(0))}
                            .TotalPower();
  unit["team"] = int(team);
  unit["slot_id"] = slot;
  unit["level"] = level;
  unit["rank"] = 1 + level / 10;
  unit["is_enemy"] = int(!IsIdol(unitId));
  unit["is_skill_valid"] = 1;
  if (unit["is_boss"].Or(0)) unit["is_score"] = 1;
  const char* keys[] = {"attack", "skill_1", "skill_2", "skill_3", "skill_4"};
  auto skills = BattleSkills(unitId);
  for (int i = 0; i < 5; ++i)
    if (!skills[i].empty()) {
      unit[keys[i]] = skills[i];
      if (i) unit["skill_level_" + std::to_string(i)] = SkillLevelAt(i, level);
    }
  return unit;
}

Content::Map BattleStart(int area, int stage, const std::vector<std::pair<int, int>>& idols, int seed) {
  using enum StageConst::FinishCondition;
  auto row = BattleStage(area, stage);
  const auto fieldType = row["field_type"].Or(StageConst::StageFieldType::IDOL_VS_FAN);
  Value::List units;
  int slot = 0;
  for (auto [id, level] : idols)
    if (++slot; id) units.push_back(MakeBattleUnit(id, TeamType::PLAYER, slot, level));
  slot = 0;
  for (auto& id : row["enemies"].AsList())
    units.push_back(MakeBattleUnit(id.Or(0), TeamType::ENEMY, ++slot, row["level"].Or(1)));
  row["stage_mode"] = 1;
  row["stage_detail"] = fieldType == StageConst::StageFieldType::IDOL_VS_FAN_BOSS ? "ボスライブ" : "";
  row["field_bg_battle_id"] = area;
  row["fever_duration"] = 80000;
  row["win_condition"] = int(DEAD_ENEMY_ALL);
  row["lose_condition"] = int(TIME_UP | DEAD_PLAYER_ALL);
  row["song"] = Row("MstSong", "song_id", row["song_id"].Or(0));
  return {{"stage", std::move(row)},
          {"user_battle", Value::Map{{"stage_mode", 1},
                                     {"stage_id", stage},
                                     {"battle_count", 1},
                                     {"rand_seed", seed},
                                     {"settings", Settings(fieldType)}}},
          {"unit_list", std::move(units)}};
}
void MakeFirstTutorial(Content::Map& start) {
  using enum StageConst::BattleOptions;
  start["user_battle"].EditMap()["settings"].EditMap()["options"] = int(FIRST_TUTORIAL | SPEED_X2 | SPEED_X4);
}
std::vector<int> AllBattleIdols() {
  std::vector<int> ids;
  for (auto* table : {"BattleIdol", "IdolStyle"})
    for (auto& row : Content::Table(table)) ids.push_back(row["unit_id"].Or(0));
  return ids;
}

// The party as the client sent it: the idols that the player owns, in their slots.
static std::vector<std::pair<int, int>> Party(Call& call) {
  std::vector<std::pair<int, int>> party(5);
  std::string deck = call.Text("player_deck_json");
  bool any = false;
  if (!deck.empty())
    for (auto& layer : Json::Read(deck)["DeckLayerList"].AsList())
      for (auto& slot : layer["DeckSlotList"].AsList()) {
        int place = slot["SlotId"].Or(0) - 1;
        auto* unit = call.Find("UserUnit", "user_unit_id", slot["UnitRefId"]);
        if (place < 0 || place >= 5 || !unit || layer["BattleIndex"].Or(0) != call.Number("battle_index"))
          continue;
        int id = (*unit)["unit_id"].Or(0);
        if (!IsIdol(id)) continue;
        party[place] = {id, std::max((*unit)["level"].Or(1), 1)};
        any = true;
      }
  auto* kept = any ? nullptr : call.Find("UserPartyMain", "battle_index", call.Number("battle_index"));
  for (int i = 0; kept && i < 5; ++i)
    if (auto* unit =
            call.Find("UserUnit", "user_unit_id", kept->Get("unit_" + std::to_string(i + 1) + "_ref_id"))) {
      party[i] = {(*unit)["unit_id"].Or(0), std::max((*unit)["level"].Or(1), 1)};
      any = true;
    }
  if (!any)
    for (int i = 0; i < 5; ++i) party[i] = {PARTY[i], 5};
  if (int target = int(call.Number("targetUnitId")); IsIdol(target)) {  // a trial of this idol
    auto same = std::find_if(party.begin(), party.end(), [&](auto& slot) { return slot.first == target; });
    if (same == party.end()) party[2].first = target;
  }
  return party;
}

// The party that was formed for a battle stands ready for the next one.
static void KeepParty(Call& call) {
  const std::string deck = call.Text("player_deck_json");
  if (deck.empty()) return;
  for (auto& layer : Json::Read(deck)["DeckLayerList"].AsList()) {
    const int index = layer["BattleIndex"].Or(0);
    auto* party = call.Find("UserPartyMain", "battle_index", index);
    if (!party) {
      call.Player("UserPartyMain")
          .EditList()
          .push_back(Value::Map{{"party_id", index + 1}, {"battle_index", index}});
      party = call.Find("UserPartyMain", "battle_index", index);
    }
    StoreLayer(call, layer, *party);
  }
  call.Send("UserPartyMain");
}

static void SetFollowing(Call& call, Content::Map& battle) {
  const std::string deck = call.Text("player_deck_json");
  if (deck.empty()) return;
  const int index = int(call.Number("battle_index"));
  for (auto& layer : Json::Read(deck)["DeckLayerList"].AsList())
    if (layer["BattleIndex"].Or(0) == index)
      for (auto& slot : layer["DeckSlotList"].AsList())
        for (auto& unit : battle["unit_list"].EditList())
          if (unit["team"].Or(0) == int(TeamType::PLAYER) && unit["slot_id"] == slot["SlotId"]) {
            unit.EditMap()["follow_index"] = slot["FollowSlotId"];
            if (layer["Options"].Or(0) && slot["SdUnitId"].Or(0))
              unit.EditMap()["sd_unit_id"] = slot["SdUnitId"];
          }
}

static void RaiseEnemies(Content::Map& battle, int levels) {
  for (auto& unit : battle["unit_list"].EditList())
    if (unit["team"].Or(0) == int(TeamType::ENEMY))
      unit = MakeBattleUnit(unit["unit_id"].Or(0), TeamType::ENEMY, unit["slot_id"].Or(0),
                            unit["level"].Or(1) + levels);
}

// Each battle is kept until its place is needed, so that it can be replayed from its seed and its orders.
constexpr int KEPT_BATTLES = 20;
void KeepBattle(Call& call, Content::Map battle) {
  int64_t id = call.NewId();
  battle["user_battle"].EditMap()["battle_start_id"] = id;
  auto& battles = call.Player("battles").EditList();
  if (int(battles.size()) >= KEPT_BATTLES) battles.erase(battles.begin());
  battles.push_back(Value::Map{{"id", id}, {"start", battle}});
  for (auto& [key, value] : battle) call.reply[key] = value;
}
static void Start(Call& call) {
  Content::Map battle;
  if (int64_t replay = call.Number("user_replay_id")) {
    auto* kept = call.Find("battles", "id", replay);
    if (!kept) return call.Fail(1001, "このライブの記録は残っていません");
    battle = (*kept)["start"].AsMap();
    auto& userBattle = battle["user_battle"].EditMap();
    userBattle["user_replay_id"] = replay;
    userBattle["settings"].EditMap()["record"] = (*kept)["record"];
  } else {
    battle = BattleStart(int(call.Number("stage_area_id")), int(call.Number("stage_id")), Party(call),
                         call.Random(1 << 30));
    auto& userBattle = battle["user_battle"].EditMap();
    userBattle["battle_index"] = call.Number("battle_index");
    userBattle["battle_count"] =
        BattleCountOf(int(call.Number("stage_area_id")), int(call.Number("stage_id")));
    SetFollowing(call, battle);
    RaiseEnemies(battle, call.player.Get("handicap").Or(0));
    return KeepBattle(call, std::move(battle));
  }
  for (auto& [key, value] : battle) call.reply[key] = value;
}
void FinishBattle(Call& call) {
  const bool isWin = call.Number("win_team") == int(TeamType::PLAYER);
  auto* kept = call.Find("battles", "id", call.Number("battle_start_id"));
  if (!kept) return call.Fail(3, "ライブの記録が見つかりません");
  auto start = (*kept)["start"];
  (*kept)["record"] = Json::Read(call.Text("record_json"));
  auto userBattle = start["user_battle"].AsMap();
  userBattle["final_result"] = isWin ? 1 : 2;
  call.reply["stage_base"] = start["stage"];
  call.reply["user_battle"] = userBattle;
  // Somebody of the party has a word on it.
  auto& speaker =
      start["unit_list"].AsList().at(size_t(call.Random(int(start["unit_list"].AsList().size()) / 2)));
  call.reply["result_unit_id"] = speaker["unit_id"];
  call.reply["result_unit_voice"] = Value::Map{
      {"unit_id", speaker["unit_id"]},
      {"expression", isWin ? "smile" : "sad"},
      {"serif", isWin ? "最高のライブでしたね！" : "くやしいです…。次こそ、いっしょに届けましょう！"}};
  auto stats = Json::Read(call.Text("battle_stats_param")).AsMap();
  stats["UserReplayUserId"] = call.Player("UserStatus")["user_id"];
  stats["UserReplayId"] = (*kept)["id"];
  call.reply["related_stats"] = Value::List{Json::Write(stats)};
}

// The first clear of a stage pays, and opens the next one.
static void ClearStage(Call& call) {
  const int area = int(call.Number("stage_area_id")), stage = int(call.Number("stage_id"));
  auto& now = call.Player("UserAreaStage").EditMap();
  if (now["area_id"].Or(0) != area || now["stage_id"].Or(0) != stage) return;
  if (call.reply["user_battle"]["battle_index"].Or(0) + 1 < BattleCountOf(area, stage)) return;
  const Content::Map* next = nullptr;
  auto& stages = Content::Table("MstAreaStage");
  for (size_t i = 0; i < stages.size(); ++i) {
    auto& row = stages[i];
    if (row["area_id"].Or(0) != area || row["stage_id"].Or(0) != stage) continue;
    GainExp(call, row["party_exp"].Or(int64_t(0)));
    Value::List gifts;
    for (auto [item, field] : {std::pair(2050001, "gold"), std::pair(2050002, "unit_exp")}) {
      gifts.push_back(Value::Map{{"gift_type", 3}, {"gift_id", item}, {"amount", row[field]}});
      Receive(call, gifts.back());
    }
    call.reply["GiftList"] = Value::Map{{"addGift", std::move(gifts)}, {"sendGift", Value::List{}}};
    if (i + 1 < stages.size()) next = &stages[i + 1].AsMap();
  }
  if (!next) return;
  now["area_id"] = next->Get("area_id");
  now["stage_id"] = next->Get("stage_id");
  call.Send("UserAreaStage");
}
}  // namespace Sample

OPERATION(MainQuest, getQuestData) {
  auto& now = call.Player("UserAreaStage");
  const int area = now["area_id"].Or(1), stageId = now["stage_id"].Or(1);
  auto stage = Sample::BattleStage(area, stageId);
  Value::List enemies;
  for (auto& id : stage["enemies"].AsList())
    enemies.push_back(
        Sample::MakeBattleUnit(id.Or(0), TeamType::ENEMY, int(enemies.size()) + 1, stage["level"].Or(1)));
  Value::Map groups;
  for (int i = 1; i <= Sample::BattleCountOf(area, stageId); ++i) groups[std::to_string(i)] = enemies;
  call.reply["MasterData"] =
      Value::Map{{"MstEnemyGroup", std::move(groups)},
                 {"PartyEditTutorial", Sample::UnwatchedPartyHint(call, area, stageId)}};
  for (auto& row : Sample::Content::Table("StageEpisode"))
    if (row["area_id"].Or(0) == area && row["stage_id"].Or(0) == stageId)
      call.reply["pre_episode_id"] = row["episode_id"];
}
OPERATION(MainQuest, startBattle) {
  Sample::KeepParty(call);
  if (!call.Number("is_save_only")) Sample::Start(call);
}
OPERATION(MainQuest, finishBattle) {
  Sample::FinishBattle(call);
  if (call.Number("win_team") == int(TeamType::PLAYER)) Sample::ClearStage(call);
}
OPERATION(Battle, startBattle) { Sample::Start(call); }
OPERATION(Battle, finishBattle) { Sample::FinishBattle(call); }
