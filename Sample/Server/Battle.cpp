#include "Sample/Server/Battle.h"

#include "Engine/Data/Json.h"
#include "Sample/Server/Archive.h"
#include "Sample/Server/Home.h"
#include "Sample/Server/Lines.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Operation.h"
#include "Sample/Server/Party.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Team.h"
#include "Screens/Battle/Data/StageConst.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/UserData/Status.h"
#include "Scripts/Const/BattleConst.h"

using namespace Engine;
using UnitConst::TeamType;

namespace Sample {
namespace {
// A live can go on in the background if a page leads back to it. Only such a one has the footer.
StageConst::BattleOptions OptionsIn(BattleConst::StageMode mode) {
  using enum StageConst::BattleOptions;
  using Mode = BattleConst::StageMode;
  const bool canBeLeft =
      mode == Mode::AREA || mode == Mode::TOWER || mode == Mode::GUILD_HUNT || mode == Mode::GUILD_RAID;
  return SKIP | SPEED_X2 | SPEED_X4 | RETRY | ABORT | (canBeLeft ? BACKGROUND : NONE);
}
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

// It rises evenly through a chapter.
static int LevelOf(int area, int stage) {
  auto& chapter = Row("AreaLength", "area_id", area);
  const int first = chapter.Get("first_level").Or(1), last = chapter.Get("last_level").Or(1);
  return first + (last - first) * (stage - 1) / std::max(chapter.Get("stages").Or(1) - 1, 1);
}
// Each battle of a stage has a party of its own. The player's second and third units are far weaker: the
// automatic choice fills their rows with idols whom nobody has raised.
Content::Map BattleStage(int area, int stage, int battle) {
  for (auto& row : Content::Table("BattleStage"))
    if (row["stage_area_id"].Or(0) == area && row["stage_id"].Or(0) == stage) return row.AsMap();
  Value::List enemies;
  for (int i = 0; i < 5; ++i)
    enemies.push_back(902001 + (area * 3 + stage + 3 * battle + i * (stage % 4 * 2 + 1)) % 8);
  return {{"stage_area_id", area},
          {"stage_id", stage},
          {"stage_name", "ライブバトル"},
          {"field_type", 1},
          {"level", LevelOf(area, stage) - 75 * battle},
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
  // Of equals the first cards are the stronger ones: who forms a unit by power meets each girl once.
  unit["hp"] = unit["hp"].Or(0) - 50 * (unitId % 100 - 1);
  return unit;
}
std::vector<Content::Map> BattleSkills(int unitId) {
  constexpr int UNIT_ICON = 1;
  const char* names[] = {"attack", "ex_skill", "skill_2", "skill_3", "skill_4"};
  auto* table = IsIdol(unitId) ? "BattleSkill" : "BattleEnemySkill";
  auto* style = Content::Find("IdolStyle", "unit_id", unitId);
  std::vector<Content::Map> skills(5);
  for (int i = 0; i < 5; ++i)
    if (auto* skill = Content::Find(table, "skill_id", StyleOf(unitId) * 10 + i)) {
      skills[i] = *skill;
      skills[i]["skill_id"] = unitId * 10 + i;
      skills[i]["icon_type"] = UNIT_ICON;
      skills[i]["icon_id"] = i;
      if (auto* name = style ? style->Find(names[i]) : nullptr) skills[i]["skill_name"] = *name;
    }
  return skills;
}

// The last stages of the story take more than one team.
int BattleCountOf(int area, int stage) { return area == 8 && stage >= 11 ? stage - 9 : 1; }
const Value& StageOfPlayer(Call& call) {
  const Value& now = call.Player("UserAreaStage");
  auto& stages = Content::Table("MstAreaStage");
  auto found = std::ranges::find_if(stages, [&](auto& stage) {
    return stage["area_id"] == now["area_id"] && stage["stage_id"] == now["stage_id"];
  });
  return found == stages.end() ? stages.back() : *found;
}
int ClearedChapters(Call& call) {
  const Value &now = call.Player("UserAreaStage"), &stage = StageOfPlayer(call);
  return now["area_id"].Or(1) - (now["stage_id"].Or(1) <= stage["stage_id"].Or(1));
}

// Two teams of idols have names.
static Value Settings(StageConst::StageFieldType fieldType, BattleConst::StageMode mode) {
  using enum StageConst::StageFieldType;
  Value::Map settings{{"options", int(OptionsIn(mode))}};
  if (fieldType == IDOL_VS_IDOL)
    settings["pvp"] = Value::Map{{"player", Value::Map{{"name", "わたしたち"}}},
                                 {"enemy", Value::Map{{"name", "月影プロダクション"}}}};
  return settings;
}

Content::Map MakeBattleUnit(int unitId, TeamType team, int slot, int level) {
  Content::Map unit = BattleFigures(unitId);
  const double growth = GrowthAt(level);
  for (auto* figure : {"hp", "atk", "def"})
    unit[figure] = int64_t(std::llround(unit[figure].Or(0.0) * growth));
  // The speed of a battle is no part of an idol's own figures.
  const int64_t power = Status{.hp = unit["hp"].Or(int64_t(0)),
                               .atk = unit["atk"].Or(int64_t(0)),
                               .def = unit["def"].Or(int64_t(0)),
                               .critical_rate = unit["critical_rate"].Or(0)}
                            .TotalPower();
  // Fans make less of theirs: counted like this, equal powers are an even match.
  unit["total_power"] = IsIdol(unitId) ? power : power * 5 / 6;
  unit["team"] = int(team);
  unit["slot_id"] = slot;
  unit["level"] = level;
  unit["rank"] = std::max(FirstRankOf(unitId), 1 + level / 10);
  unit["is_enemy"] = int(!IsIdol(unitId));
  unit["is_skill_valid"] = 1;
  if (unit["is_boss"].Or(0)) unit["is_score"] = 1;
  constexpr int FROM_THOUSANDTHS = 10;
  if (auto* camp = Content::Find("MstCamp", "camp_id", unit.Get("camp_id")))
    for (int other = 1; other <= int(UnitConst::Camp::GUEST); ++other) {
      const std::string field = Format("damage_ratio_{0}", other);
      unit["camp_damage_ratio"].EditMap()[field] = FROM_THOUSANDTHS * camp->Get(field).Or(0);
    }
  const char* keys[] = {"attack", "skill_1", "skill_2", "skill_3", "skill_4"};
  auto skills = BattleSkills(unitId);
  for (int i = 0; i < 5; ++i)
    if (!skills[i].empty()) {
      unit[keys[i]] = skills[i];
      if (i) unit["skill_level_" + std::to_string(i)] = SkillLevelAt(i, level);
    }
  return unit;
}

Content::Map BattleOn(Content::Map stage, Content::List units, int seed) {
  using enum StageConst::FinishCondition;
  const auto fieldType = stage["field_type"].Or(StageConst::StageFieldType::IDOL_VS_FAN);
  stage["stage_detail"] = fieldType == StageConst::StageFieldType::IDOL_VS_FAN_BOSS ? "ボスライブ" : "";
  stage["fever_duration"] = 80000;
  stage["win_condition"] = int(DEAD_ENEMY_ALL);
  stage["lose_condition"] = int(TIME_UP | DEAD_PLAYER_ALL);
  stage["song"] = Row("MstSong", "song_id", stage["song_id"].Or(0));
  Value::Map userBattle{
      {"stage_mode", stage["stage_mode"]},
      {"stage_id", stage["stage_id"]},
      {"battle_count", 1},
      {"rand_seed", seed},
      {"settings", Settings(fieldType, stage["stage_mode"].Or(BattleConst::StageMode::NONE))}};
  return {
      {"stage", std::move(stage)}, {"user_battle", std::move(userBattle)}, {"unit_list", std::move(units)}};
}
// A fan is weaker than an idol of her level would be, so a lower one is shown.
int ShownLevel(const Content::Map& stage) {
  const int level = stage.Get("level").Or(1);
  const bool isIdol = stage.Get("field_type") == int(StageConst::StageFieldType::IDOL_VS_IDOL);
  return isIdol ? level : level * 9 / 20 + 1;
}
Content::Map StageEnemy(const Content::Map& stage, const Value& unitId, int slot) {
  auto unit = MakeBattleUnit(unitId.Or(0), TeamType::ENEMY, slot, stage.Get("level").Or(1));
  unit["level"] = ShownLevel(stage);
  return unit;
}
static Content::Map MainQuestBattle(int area, int stage, const Team& team, int seed, int battle = 0,
                                    int handicap = 0) {
  auto row = BattleStage(area, stage, battle);
  row["level"] = std::max(row["level"].Or(1) + handicap, 1);
  row["stage_mode"] = 1;
  row["field_bg_battle_id"] = area;
  auto units = team.Describe(TeamType::PLAYER);
  for (int slot = 0; auto& id : row["enemies"].AsList()) units.push_back(StageEnemy(row, id, ++slot));
  auto start = BattleOn(std::move(row), std::move(units), seed);
  auto& series = start["user_battle"].EditMap();
  series["battle_index"] = battle;
  series["battle_count"] = BattleCountOf(area, stage);
  return start;
}
Content::Map BattleStart(int area, int stage, const std::vector<std::pair<int, int>>& idols, int seed,
                         int handicap) {
  Team team{};
  for (size_t slot = 0; auto [id, level] : idols) team.at(slot++) = {id, level};
  return MainQuestBattle(area, stage, team, seed, 0, handicap);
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

static Team MainParty(Call& call) {
  Team team = SavedTeam(call, "UserPartyMain", int(call.Number("battle_index")));
  if (team.IsEmpty())
    for (size_t slot = 0; slot < team.size(); ++slot) team[slot] = {PARTY[slot], 5};
  const int onTrial = int(call.Number("targetUnitId"));
  if (IsIdol(onTrial) && !std::ranges::count(team, onTrial, &Fighter::unitId))
    team[2] = {onTrial, team[2].level};
  return team;
}

// Each battle is kept until its place is needed, so that it can be replayed from its seed and its orders. As
// a text it takes a fraction of the memory.
constexpr int KEPT_BATTLES = 20;
static Value StartOf(const Call::Map& kept) {
  const Value& start = kept.Get("start");
  return start.AsMap().empty() ? Json::Read(start.ToText()) : start;  // older worlds hold it unpacked
}
void KeepBattle(Call& call, Content::Map battle) {
  int64_t id = call.NewId();
  battle["user_battle"].EditMap()["battle_start_id"] = id;
  auto& battles = call.Player("battles").EditList();
  if (int(battles.size()) >= KEPT_BATTLES) battles.erase(battles.begin());
  battles.push_back(Value::Map{{"id", id}, {"ticks", call.now.ticks}, {"start", Json::Write(battle)}});
  for (auto& [key, value] : battle) call.reply[key] = value;
}
bool AnswerReplay(Call& call) {
  const int64_t replay = call.Number("user_replay_id");
  if (!replay) return false;
  auto* kept = call.Find("battles", "id", replay);
  if (!kept) return call.Fail(ResultCode::BATTLE_REPLAY_NO_DATA, "このライブの記録は残っていません"), true;
  auto battle = StartOf(*kept).AsMap();
  auto& userBattle = battle["user_battle"].EditMap();
  userBattle["user_replay_id"] = replay;
  userBattle["settings"].EditMap()["record"] = (*kept)["record"];
  for (auto& [key, value] : battle) call.reply[key] = value;
  return true;
}
static void KeepInForeground(Content::Map& start) {
  auto& options = start["user_battle"].EditMap()["settings"].EditMap()["options"];
  options = options.Or(0) & ~int(StageConst::BattleOptions::BACKGROUND);
}
static void Start(Call& call) {
  if (AnswerReplay(call)) return;
  const int area = int(call.Number("stage_area_id"));
  auto battle = MainQuestBattle(area, int(call.Number("stage_id")), MainParty(call), call.Random(1 << 30),
                                int(call.Number("battle_index")), call.player.Get("handicap").Or(0));
  if (area == 1) KeepInForeground(battle);  // the first lives have the whole stage: little else is open yet
  KeepBattle(call, std::move(battle));
}
void GiveWordTo(Call& call, const Value& unitId, bool isContent) {
  using enum UnitSerifConst::SerifType;
  call.reply["result_unit_id"] = unitId;
  const auto lines = IdolLines({unitId.Or(int64_t(0))}, isContent ? BATTLE_FINISH_WIN : BATTLE_FINISH_LOSE);
  if (!lines.empty()) call.reply["result_unit_voice"] = lines.front();
}
void FinishBattle(Call& call) {
  const bool isWin = call.Number("win_team") == int(TeamType::PLAYER) ||
                     BattleConst::IsForcedWinStageMode(BattleConst::StageMode(call.Number("stage_mode")));
  auto* kept = call.Find("battles", "id", call.Number("battle_start_id"));
  if (!kept) return call.Refuse("ライブの記録が見つかりません");
  const Value start = StartOf(*kept);
  (*kept)["record"] = Json::Read(call.Text("record_json"));
  auto userBattle = start["user_battle"].AsMap();
  const bool isLast = userBattle["battle_index"].Or(0) + 1 >= userBattle["battle_count"].Or(1);
  userBattle["final_result"] = int(!isWin   ? FinalResult::LOSE
                                   : isLast ? FinalResult::WIN
                                            : FinalResult::CONTINUE);
  call.reply["stage_base"] = start["stage"];
  call.reply["user_battle"] = userBattle;
  // Somebody of the party has a word on it.
  auto& units = start["unit_list"].AsList();  // the player's come first
  const auto party =
      std::ranges::count_if(units, [](auto& unit) { return unit["team"] == int(TeamType::PLAYER); });
  GiveWordTo(call, units.at(size_t(call.Random(int(party))))["unit_id"], isWin);
  auto stats = Json::Read(call.Text("battle_stats_param")).AsMap();
  stats["UserReplayUserId"] = call.Player("UserStatus")["user_id"];
  stats["UserReplayId"] = (*kept)["id"];
  call.reply["related_stats"] = Value::List{Json::Write(stats)};
}

static void SendEpisode(Call& call, const char* key, int area, int stage, bool isAfter) {
  for (auto& row : Content::Table("StageEpisode"))
    if (row["area_id"] == area && row["stage_id"] == stage && row["is_after"].Or(0) == isAfter &&
        !(isAfter && Archive::WasRead(call, row)))
      call.reply[key] = call.player[Archive::STAGE_EPISODE] = row["episode_id"];
}
// The first clear of a stage pays, and opens the next one. After the last the player stands on a stage that
// does not exist.
static void ClearStage(Call& call) {
  const int area = int(call.Number("stage_area_id")), stage = int(call.Number("stage_id"));
  auto& now = call.Player("UserAreaStage").EditMap();
  if (now["area_id"].Or(0) != area || now["stage_id"].Or(0) != stage) return;
  if (call.reply["user_battle"]["battle_index"].Or(0) + 1 < BattleCountOf(area, stage)) return;
  now["stage_id"] = stage + 1;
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
    if (i + 1 < stages.size())
      for (auto* key : {"area_id", "stage_id"}) now[key] = stages[i + 1][key];
  }
  RewardLevels(call);
  call.Send("UserAreaStage");
  SendEpisode(call, "clear_episode_id", area, stage, true);
  AnnounceContents(call);  // the player goes home to see what has opened
}
}  // namespace Sample

OPERATION(MainQuest, getQuestData) {
  auto& now = call.Player("UserAreaStage");
  const int area = now["area_id"].Or(1), stageId = now["stage_id"].Or(1);
  Value::Map groups;
  for (int battle = 0; battle < Sample::BattleCountOf(area, stageId); ++battle) {
    auto stage = Sample::BattleStage(area, stageId, battle);
    auto& enemies = groups[std::to_string(battle + 1)].EditList();
    for (auto& id : stage["enemies"].AsList())
      enemies.push_back(Sample::StageEnemy(stage, id, int(enemies.size()) + 1));
  }
  call.reply["MasterData"] =
      Value::Map{{"MstEnemyGroup", std::move(groups)},
                 {"PartyEditTutorial", Sample::UnwatchedPartyHint(call, area, stageId)}};
  Sample::SendEpisode(call, "pre_episode_id", area, stageId, false);
}
OPERATION(MainQuest, startBattle) {
  Sample::KeepParties(call, "UserPartyMain");
  call.Send("UserPartyMain");
  if (!call.Number("is_save_only")) Sample::Start(call);
}
OPERATION(MainQuest, finishBattle) {
  Sample::FinishBattle(call);
  if (call.Number("win_team") == int(TeamType::PLAYER)) Sample::ClearStage(call);
}
OPERATION(Battle, startBattle) { Sample::Start(call); }
OPERATION(Battle, finishBattle) { Sample::FinishBattle(call); }
