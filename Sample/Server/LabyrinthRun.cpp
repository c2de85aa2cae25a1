#include "Sample/Server/LabyrinthRun.h"

#include "Engine/Device/Settings.h"
#include "Sample/Server/Battle.h"
#include "Sample/Server/GiftPacks.h"
#include "Sample/Server/Hubs.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Scripts/Common/UserData/Status.h"

using namespace Engine;
using namespace LabyrinthConst;
using namespace LabyrinthConst::CellStatus;
using enum EventType;
using EventRewardUpConst::ContentID;
using Row = Value::Map;

namespace Sample {
namespace {
constexpr int HELPER = 6, FIRST_HELPER_GROUP = 9000, MEMORY_SHOP = 1, SHELVES = 4, OFFERS = 4,
              LAST_COLUMN = 9, PASS = 502, BACKGROUND_SECONDS = 120,
              BACKGROUND_FIRST_STEPS = 6;  // and then one every second
constexpr auto LAST_RUN = "last_recording";
void TellOfRecording(Call& call, const Period&);
const PeriodTable Recording(
    "recording",
    [](Call& call) { return Period::Since(DateTime(2024, 1, 1), LabyrinthRun::SEASON_DAYS, call); },
    TellOfRecording);

int RankOf(int type) { return IsEnemy(EventType(type)) ? type - int(ENEMY_NORMAL) + 1 : 1; }
Value::List RewardsOf(int difficulty, int floor, int rank) {
  Value::List gifts;
  for (auto& reward : Content::Table("LabyrinthReward"))
    if (reward["rank"] == rank)
      gifts.push_back(ItemGift(reward["item_id"].Or(0), reward["amount"].Or(0) * (floor + difficulty - 1)));
  return gifts;
}
bool IsPreferredBy(AutoProgressMode mode, const LabyrinthRun::Cell& cell) {
  if (mode == AutoProgressMode::AUTO_PRIORITY_SHOP_CELL) return cell.Is(SHOP);
  if (mode == AutoProgressMode::AUTO_PRIORITY_SKIN_CELL)
    return cell.Is(UNIT_BATTLE_ACQUISITION) || cell.Is(UNIT_FREE_ACQUISITION);
  return cell.HasBattle();
}
Row MemberRow(int group, int position, Fighter idol) {
  auto unit = MakeBattleUnit(idol.unitId, UnitConst::TeamType::ENEMY, position, idol.level);
  Row figures;
  for (auto* figure : {"hp", "atk", "def", "agi", "critical_rate", "avoidance_rate", "insight", "tenacity"})
    figures[figure] = unit[figure];
  // Who is for hire is compared by HP, attack and defence.
  figures["inborn_power"] = Status{.agi = unit["agi"].Or(0),
                                   .critical_rate = unit["critical_rate"].Or(0),
                                   .avoidance_rate = unit["avoidance_rate"].Or(0)}
                                .TotalPower();
  return {{"unit_group_id", group},    {"position", position},     {"unit_id", idol.unitId},
          {"unit_rank", unit["rank"]}, {"unit_level", idol.level}, {"status_json", Json::Write(figures)}};
}
}  // namespace

// ---------------------------------------------------------------- cells and goods
bool LabyrinthRun::Cell::HasBattle() const {
  return IsEnemy(EventType(type)) || Is(UNIT_BATTLE_ACQUISITION) || Is(TREASURE_BATTLE_ACQUISITION);
}
Team LabyrinthRun::Cell::Idols() const {
  const int level = 6 * floor + ColumnOf(id) + 2 * RankOf(type) + 12 * (difficulty - 1);
  if (IsEnemy(EventType(type))) return SomeTeam(Group(), level);
  Team team = SomeTeam(Group(), 2 * level + 10);
  std::fill(team.begin() + (HasBattle() ? 1 : OFFERS), team.end(), Fighter());
  return team;
}
std::vector<int> LabyrinthRun::Cell::Catalysts() const {
  auto& all = Content::Table("MstCatalyst");
  std::vector<int> drawn;
  for (size_t i = 0; i < 3; ++i)
    drawn.push_back(all[(size_t(Group()) + i * all.size() / 3) % all.size()]["catalyst_id"].Or(0));
  return drawn;
}
// The last digit of an id is the cell's row, 1 to 5 from the top. A way leads one row up or down.
std::vector<int> LabyrinthRun::Cell::Next() const {
  if (id == START_CELL_ID) return {12, 14};
  if (id == BOSS_CELL_ID) return {112, 114};
  if (id > BOSS_CELL_ID) return {0, 0};
  if (ColumnOf(id) == LAST_COLUMN) return {BOSS_CELL_ID, 0};
  if (id % 10 == 1) return {id + 11, 0};
  return {id + 9, id % 10 == 5 ? 0 : id + 11};
}
const Row& LabyrinthRun::Goods::Line() const {
  return *Content::Find(shelf ? "LabyrinthMarket" : "LabyrinthUnitMarket", "laby_goods_id", line);
}
int64_t LabyrinthRun::Goods::Price() const {
  return Line().Get("price").Or(0) *
         (100 - (shelf == DISCOUNT_SHELF ? DISCOUNT : Line().Get("sale_value").Or(0))) / 100;
}

// ---------------------------------------------------------------- the run
namespace {
void TellOfRecording(Call& call, const Period&) {
  LabyrinthRun run(call);
  run.CatchUp();
  if (run.state.floor == 1 && run.state.cell == START_CELL_ID) return;
  call.player[LAST_RUN] = Recording(call)["run"];
  SendMail(
      call, "動画撮影 撮影終了のお知らせ",
      Format(
          "撮影時間が終わりました。今回は{0}つ目のロケ地まで進みました。\n新しいロケ地でお待ちしています！",
          run.state.floor),
      {});
}
}  // namespace
bool LabyrinthRun::IsUnderWay(Call& call) { return Recording(call).Contains("run"); }
LabyrinthRun::LabyrinthRun(Call& call) : _call(call) {
  const std::string kept = Recording(call)["run"].ToText();
  if (!kept.empty()) Fill(state, Json::Read(kept));
  for (auto& idol : state.idols)  // who is gone after her trial needs no care
    if (idol.trial && !_call.Find("UserSampleUnitList", "event_unit_id", idol.trial)) idol.hp = FULL_HP;
  isNew = kept.empty();
  if (!isNew) return;
  BeginFloor(int(DifficultyMode::NORMAL));
  // For play scripts: "2-103" begins on that floor and cell.
  if (const auto start = Split(Settings::Text("SAMPLE_LABYRINTH"), "-"); start.size() == 2)
    SkipTo(ToInt(start[0]), ToInt(start[1]));
}
void LabyrinthRun::ReturnToLive() {
  const std::string last = _call.Player(LAST_RUN).ToText();
  if (!isNew || last.empty()) return;
  state = {};
  Fill(state, Json::Read(last));
  _isOver = true;
}
void LabyrinthRun::BeginFloor(int difficulty) {
  ++state.floor;
  state.cell = START_CELL_ID;
  for (auto& plan : Content::Table("LabyrinthPlan")) {
    Cell cell{difficulty, state.floor, plan["cell"].Or(0), plan[Format("floor_{0}", state.floor)].Or(-1)};
    if (cell.Is(EMPTY)) continue;
    if (cell.Is(START)) cell.open = CATALYST_ACQUIRED;
    const int lines = int(Content::Table("LabyrinthMarket").size());
    for (int shelf = 1; cell.Is(SHOP) && shelf <= SHELVES; ++shelf)
      state.goods.push_back({cell.Group(), shelf, (cell.Group() + shelf) % lines + 1});
    state.cells.push_back(cell);
  }
}
void LabyrinthRun::SkipTo(int floor, int cellId) {
  while (state.floor < std::min(floor, MAX_FLOOR_ID)) BeginFloor(int(DifficultyMode::NORMAL));
  while (ColumnOf(state.cell) < std::min(ColumnOf(cellId), ColumnOf(BOSS_CELL_ID))) {
    Here().open = CATALYST_ACQUIRED;
    const auto next = Here().Next();
    state.cell = next[1] && next[1] % 10 <= cellId % 10 ? next[1] : next[0];
  }
}
LabyrinthRun::Cell* LabyrinthRun::Find(int id) {
  auto cell = std::ranges::find(state.cells, state.floor * 1000 + id, &Cell::Group);
  return cell != state.cells.end() ? &*cell : nullptr;
}
bool LabyrinthRun::IsCleared() { return state.floor == MAX_FLOOR_ID && Here().open == REWARD_RECEIVED; }

bool LabyrinthRun::Enter(int id) {
  if (Here().open != CATALYST_ACQUIRED || id <= START_CELL_ID || id > BOSS_CELL_ID ||
      !std::ranges::count(Here().Next(), id))
    return false;
  state.cell = id;
  return true;
}
bool LabyrinthRun::Hire(int position) {
  if (position < 1 || position > OFFERS) return false;
  const Fighter idol = Here().Idols()[size_t(position - 1)];
  state.idols.push_back({.unit = idol.unitId, .level = idol.level});
  hired.push_back(Row{{"unit_id", idol.unitId}, {"rank", FirstRankOf(idol.unitId)}, {"level", idol.level}});
  if (Content::Find("LabyrinthUnitMarket", "laby_goods_id", idol.unitId))
    state.goods.push_back({.shop = MEMORY_SHOP + int(state.goods.size()), .line = idol.unitId});
  Here().open = CATALYST_ACQUIRED;
  return true;
}
bool LabyrinthRun::TakeCatalyst(int catalystId) {
  if (Here().open != CATALYST_ACQUIRABLE || !std::ranges::count(Here().Catalysts(), catalystId)) return false;
  state.catalysts.push_back(catalystId);
  Here().open = CATALYST_ACQUIRED;
  return true;
}
bool LabyrinthRun::TakeBossReward() {
  if (!Here().Is(ENEMY_BOSS) || Here().open != CATALYST_ACQUIRED) return false;
  Pay(RewardsOf(Here().difficulty, state.floor, 0), "br");
  Here().open = REWARD_RECEIVED;
  return true;
}
bool LabyrinthRun::Warp(int difficulty) {
  const int hardest = int(state.floor == MAX_FLOOR_ID - 1 ? DifficultyMode::HARD : DifficultyMode::NORMAL);
  if (Here().open != REWARD_RECEIVED || IsCleared() || difficulty < 1 || difficulty > hardest) return false;
  BeginFloor(difficulty);
  return true;
}
void LabyrinthRun::Heal() {
  for (auto& idol : state.idols)
    if (idol.hp > 0) idol.hp = std::min(FULL_HP, idol.hp + FULL_HP / 2);
  Here().open = CATALYST_ACQUIRED;
}
void LabyrinthRun::Revive() {
  Here().open = CATALYST_ACQUIRED;
  if (state.idols.empty()) return;
  auto weakest = std::ranges::min_element(state.idols, {}, &Idol::hp);
  _call.reply["ReviveEvent"] = weakest->hp > 0 ? 1 : 2;
  weakest->hp = FULL_HP;
  weakest->sp = FULL_SP;
  _call.reply["UserLabyrinthUserUnit"] = IdolRow(size_t(weakest - state.idols.begin()));
}
void LabyrinthRun::Pay(Value::List rewards, const char* key) {
  Row log = Here().rewards.empty() ? Row() : Json::Read(Here().rewards).AsMap();
  for (auto& gift : rewards) {
    Receive(_call, gift);
    gifts.push_back(gift);
    log[key].EditList().push_back(Row{{"i", gift["gift_id"]}, {"n", gift["amount"]}});
  }
  Here().rewards = Json::Write(log);
}

// ---------------------------------------------------------------- battles
Row LabyrinthRun::Party() {
  for (auto* table : {PARTIES, "UserPartyMain"})  // that of the story, until one is made for here
    if (auto* party = _call.Find(table, "battle_index", 0)) return *party;
  return {{"party_id", 1}, {"battle_index", 0}};
}
LabyrinthRun::Idol* LabyrinthRun::InSlot(int slot) {
  const Row party = Party();
  const int64_t id = party.Get(Format("unit_{0}_ref_id", slot)).Or(int64_t(0));
  auto idol = state.idols.end();
  if (party.Get(Format("unit_{0}_ref_type", slot)) == HELPER) {
    const int64_t index = id - FIRST_HELPER_GROUP;
    if (index >= 0 && index < std::ssize(state.idols) && state.idols[size_t(index)].IsHired())
      idol = state.idols.begin() + index;
  } else if (auto* unit = MemberIn(_call, party, size_t(slot))) {
    const auto source = unit->Contains("event_unit_id") ? &Idol::trial : &Idol::own;
    idol = std::ranges::find(state.idols, id, source);
    if (idol == state.idols.end()) {
      idol = state.idols.insert(idol, {.sp = state.fruits ? FULL_SP : 0});
      (*idol).*source = id;
    }
    idol->unit = unit->Get("unit_id").Or(0);
    idol->level = Fighter::LevelOf(*unit);
  }
  return idol != state.idols.end() && idol->hp > 0 ? &*idol : nullptr;
}
Team LabyrinthRun::PlayerTeam() {
  Team team = Team::Of(_call, Party());
  for (int slot = 0; auto& fighter : team) {
    auto* idol = InSlot(++slot);
    fighter.unitId = idol ? idol->unit : 0;
    fighter.level = idol ? idol->level : 1;
  }
  return team.With(HeldCatalysts());
}
Value::List LabyrinthRun::HeldCatalysts() const {
  Value::List held;
  for (int id : state.catalysts) held.push_back(Row{{"catalyst_id", id}, {"amount", 1}});
  return held;
}
void LabyrinthRun::Win() {
  if (Here().Is(UNIT_BATTLE_ACQUISITION)) {
    Hire(1);
    return;
  }
  const bool isTreasure = Here().Is(TREASURE_BATTLE_ACQUISITION);
  auto& lots = Content::Table("LabyrinthTreasure");
  Value::List rewards = isTreasure ? Value::List{lots[size_t(_call.Random(int(lots.size())))]}
                                   : RewardsOf(Here().difficulty, state.floor, RankOf(Here().type));
  for (auto& gift : rewards)
    gift.EditMap()["amount"] = HalfToEven<int64_t>(gift["amount"].Or(1.f) * RewardRate(ContentID::LABYRINTH));
  Pay(std::move(rewards), "r");
  Here().open = isTreasure ? CATALYST_ACQUIRED : CATALYST_ACQUIRABLE;
}
// Opponents as strong as the party cost each idol a quarter of her HP.
void LabyrinthRun::SettleBattle() {
  const int64_t loss = FULL_HP / 4 * Here().Idols().Power() / std::max<int64_t>(PlayerTeam().Power(), 1);
  for (int slot = 1; slot <= int(Team().size()); ++slot)
    if (auto* idol = InSlot(slot)) {
      idol->hp = int(std::max<int64_t>(0, idol->hp - loss));
      idol->sp = std::min(FULL_SP, idol->sp + FULL_SP / 5);
      isAnyDown |= idol->hp == 0;
    }
  Win();
}
bool LabyrinthRun::StepAlone(AutoProgressMode mode) {
  if (IsCleared() || isAnyDown) return false;
  if (Here().open == CATALYST_ACQUIRABLE) return TakeCatalyst(Here().Catalysts()[0]);
  if (Here().open == REWARD_RECEIVED) return Warp(int(DifficultyMode::NORMAL));
  if (Here().open == CATALYST_ACQUIRED) {
    auto isLiked = [&](int id) { return id && IsPreferredBy(mode, *Find(id)); };
    const auto next = Here().Next();
    return TakeBossReward() || Enter(!isLiked(next[0]) && isLiked(next[1]) ? next[1] : next[0]);
  }
  if (Here().Is(UNIT_FREE_ACQUISITION)) return Hire(1);
  if (Here().HasBattle()) {
    if (PlayerTeam().IsEmpty()) return false;
    SettleBattle();
  } else if (Here().Is(HEAL)) {
    Heal();
  } else if (Here().Is(REVIVAL_LABYRINTH)) {
    Revive();
  } else {
    Here().open = CATALYST_ACQUIRED;
  }
  return true;
}

static int64_t SecondsOf(int64_t ticks) { return ticks / 10'000'000; }
void LabyrinthRun::GoOnAlone(AutoProgressMode mode) {
  state.backgroundSince = SecondsOf(_call.now.ticks);
  state.backgroundMode = int(mode);
}
int LabyrinthRun::BackgroundLeft() const {
  int64_t end = SecondsOf(_call.now.ticks);
  for (auto& live : _call.Player("battles").AsList())  // another live ends it
    if (const int64_t start = SecondsOf(live["ticks"].Or(int64_t(0))); start > state.backgroundSince)
      end = std::min(end, start);
  return int(std::max<int64_t>(0, state.backgroundSince + BACKGROUND_SECONDS - end));
}
void LabyrinthRun::CatchUp() {
  if (!state.backgroundSince) return;
  int steps = BACKGROUND_FIRST_STEPS + BACKGROUND_SECONDS - BackgroundLeft();
  while (steps-- > 0 && StepAlone(AutoProgressMode(state.backgroundMode))) {
  }
  state.backgroundSince = 0;
}

// ---------------------------------------------------------------- what the client is told
Row LabyrinthRun::HelperRow(size_t index) const {
  return MemberRow(FIRST_HELPER_GROUP + int(index), 1, {state.idols[index].unit, state.idols[index].level});
}
Row LabyrinthRun::IdolRow(size_t index) const {
  auto& idol = state.idols[index];
  return {{"laby_user_unit_id", int(index) + 1},
          {"ref_user_unit_id", idol.own},
          {"sample_unit_event_id", idol.trial},
          {"laby_unit_group_id", idol.IsHired() ? FIRST_HELPER_GROUP + int(index) : 0},
          {"position", 1},
          {"hp", idol.hp},
          {"sp", idol.sp}};
}
void LabyrinthRun::SendCells(Row& user) {
  for (auto& cell : state.cells) {
    auto add = [&](const char* table, Row row) {
      row["difficulty"] = cell.difficulty;
      row["floor_id"] = cell.floor;
      row["event_cell_id"] = cell.id;
      user[table].EditList().push_back(std::move(row));
    };
    add("UserLabyrinthStage", {{"event_type", cell.type},
                               {"next_event_cell_id_1", cell.Next()[0]},
                               {"next_event_cell_id_2", cell.Next()[1]},
                               {"open", cell.open},
                               {"any_json", cell.rewards}});
    if (cell.Is(SHOP)) add("UserLabyrinthEventShop", {{"shop_id", cell.Group()}});
    if (cell.floor != state.floor || !(cell.HasBattle() || cell.Is(UNIT_FREE_ACQUISITION))) continue;

    add(cell.HasBattle() ? "UserLabyrinthEventEnemy" : "UserLabyrinthEventUnit",
        {{"unit_group_id", cell.Group()}, {"enemy_rank", RankOf(cell.type)}});
    if (const auto drawn = cell.Catalysts(); cell.open == CATALYST_ACQUIRABLE)
      add("UserLabyrinthCatalystLotteryResult",
          {{"catalyst_id_1", drawn[0]}, {"catalyst_id_2", drawn[1]}, {"catalyst_id_3", drawn[2]}});
    const Team team = cell.Idols();
    add("UserLabyrinthTotalPowerSetData", {{"unit_group_id", cell.Group()}, {"total_power", team.Power()}});
    for (int i = 0; i < std::ssize(team) && team[size_t(i)].unitId; ++i) {
      add("UserLabyrinthUnitGroup", MemberRow(cell.Group(), i + 1, team[size_t(i)]));
      if (const int hp = cell.hp[size_t(i)]; hp < FULL_HP)
        add("UserLabyrinthEnemyUnit",
            {{"laby_unit_group_id", cell.Group()}, {"position", i + 1}, {"hp", hp}});
    }
  }
}
void LabyrinthRun::Finish() {
  int lowestHp = FULL_HP;
  for (int slot = 1; slot <= int(Team().size()); ++slot)
    if (auto* idol = InSlot(slot)) lowestHp = std::min(lowestHp, idol->hp);
  auto& user = _call.reply["UserData"].EditMap();
  for (auto* table : {"UserLabyrinthUserUnit", "UserLabyrinthEnemyUnit"}) user[table] = Value::List{};
  SendCells(user);
  for (size_t i = 0; i < state.idols.size(); ++i) {
    user["UserLabyrinthUserUnit"].EditList().push_back(IdolRow(i));
    if (state.idols[i].IsHired()) user["UserLabyrinthUnitGroup"].EditList().push_back(HelperRow(i));
  }
  user["UserLabyrinthCatalyst"] = HeldCatalysts();
  for (auto& goods : state.goods)
    user["UserLabyrinthEventShopGoods"].EditList().push_back(
        Row{{"laby_shop_id", goods.shop},
            {"inner_id", goods.shelf},
            {"laby_goods_id", goods.line},
            {"buy_count", goods.bought},
            {"price", goods.Price()},
            {"is_read", goods.read},
            {"unit_exchange_count", goods.Line().Get("amount")}});
  user["UserLabyrinthProgress"] =
      Row{{"status", int(IsCleared() ? StatusEnum::CLEARED : StatusEnum::IN_PROGRESS)},
          {"difficulty", Here().difficulty},
          {"floor_id", state.floor},
          {"event_cell_id", state.cell},
          {"unit_heal_count", state.fruits},
          {"reward_result_event_cell_type", int(ENEMY_NORMAL)}};
  user["UserPartyVantor"] = Party();

  const Value hasPassReward = Shop::Describe(
      _call, *Content::Find("GiftPack", "gift_pack_id", PASS))["reward_detail_data"]["is_receivable"];
  _call.reply["Result"].EditMap()["Labyrinth"] = Row{{"CurrentMapId", 1},
                                                     {"LeftTime", Recording.Of(_call).close},
                                                     {"CloseDay", SEASON_DAYS},
                                                     {"ALWAYS_DISCOUNT_INNER_ID", DISCOUNT_SHELF},
                                                     {"DISCOUNT_VALUE", DISCOUNT},
                                                     {"REWARD_RATE", RewardRate(ContentID::LABYRINTH)},
                                                     {"MinHpRatioByPartyUnit", lowestHp},
                                                     {"IsEditParty", int(!PlayerTeam().IsEmpty())},
                                                     {"AnyPlayerDefeatedUnit", int(isAnyDown)},
                                                     {"OpenRewardPack", 1},
                                                     {"ReceivableRewardPack", hasPassReward},
                                                     {"AcquireItem", gifts},
                                                     {"AcquireUnit", hired}};
  if (!_isOver) Recording(_call)["run"] = ToJson(state);
}
void LabyrinthRun::SendTables() {
  auto& master = _call.reply["MasterData"].EditMap();
  master["MstLabyrinthCell"] = Content::Table("LabyrinthCell");
  master["MstLabyrinthMarket"] = Content::Table("LabyrinthMarket");
  master["MstLabyrinthUnitMarket"] = Content::Table("LabyrinthUnitMarket");
  master["MstLabyrinthTreasureRewardLot"] = Content::Table("LabyrinthTreasure");
  master["MstLabyrinthRewardDetail"] = Content::Table("LabyrinthVideo");
  for (auto& plan : Content::Table("LabyrinthPlan")) {
    const Cell cell{.id = plan["cell"].Or(0)};
    master["MstLabyrinthStageLink"].EditList().push_back(
        Row{{"map_id", 1},
            {"stage_id", ColumnOf(cell.id)},
            {"root_event_cell_id", cell.id},
            {"next_event_cell_id_1", cell.Next()[0]},
            {"next_event_cell_id_2", cell.Next()[1]},
            {"map_position_x", ColumnOf(cell.id)},
            {"map_position_y", cell.id ? 3 - cell.id % 10 : 0}});
  }
  for (auto& cell : state.cells)
    if (IsEnemy(EventType(cell.type)))
      master["MstLabyrinthBattle"].EditList().push_back(
          Row{{"difficulty", cell.difficulty},
              {"floor_id", cell.floor},
              {"stage_id", ColumnOf(cell.id)},
              {"enemy_rank", RankOf(cell.type)},
              {"rewardDataList", RewardsOf(cell.difficulty, cell.floor, RankOf(cell.type))}});
}
}  // namespace Sample
