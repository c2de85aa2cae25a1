// The lives of the tour. A start takes one point of each idol's energy and the finish the rest, so that an
// aborted live costs little. Who has beaten a party rests at that venue for an hour.
#include "Engine/Data/Json.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/TourEnemies.h"
#include "Sample/Server/TourIdols.h"
#include "Sample/Server/TourMap.h"
#include "Sample/Server/TourProgress.h"
#include "Screens/Battle/StateEffect/StateEffectConst.h"
#include "Scripts/Common/Network/ResultCode.h"

using namespace Engine;
using namespace ConstLegion;
using UnitConst::TeamType;

namespace Sample::Tour {
namespace {
constexpr auto PARTIES = "tour_parties", ROSTER = "tour_roster";
constexpr int START_COST = 1, REST_SECONDS = 3600, SMALL_PARTY = 3;

int IndexOf(const Call& call) { return int(call.Number("enemy_index")); }
int CostOf(const Enemies& enemies, int index) {
  return enemies.Object().Get(IsBossType(enemies.TypeOf(index)) ? "boss_use_stamina" : "use_stamina").Or(0);
}
// Fails the request when that enemy cannot be fought.
bool AdmitToBattle(Call& call) {
  if (!AdmitToMap(call)) return false;
  const int x = int(call.Number("x")), y = int(call.Number("y")), index = IndexOf(call);
  const Row venue = VenueAt(call, x, y);
  if (!CanAttack(call, x, y))
    call.Refuse(TEXT_ADJACENT_NOT_CELL);
  else if (venue.At("state") == int(UserCellState::BATTLE) && venue.At("user_id") != PlayerId(call))
    call.Fail(ResultCode::LEGION_BATTLE_STATUS_LOCKED_BY_ANOTHER);
  else if (const Enemies enemies(call); index < 1 || index > enemies.Count() || enemies.IsDefeated(index))
    call.Fail(ResultCode::LEGION_BATTLE_STATUS_ENEMY_DEFEATED);
  else
    return true;
  return false;
}

Value::List Resting(Call& call, const Enemies& enemies) {
  auto& used = enemies.List("used");
  std::erase_if(used, [&](auto& idol) { return idol["until"].Or(call.now) <= call.now; });
  return used;
}
bool CanFight(Call& call, const Enemies& enemies, const Value& userUnitId) {
  auto* slot = SlotOf(call, userUnitId);
  return slot && slot->Get("stamina").Or(0) >= CostOf(enemies, IndexOf(call)) &&
         std::ranges::none_of(Resting(call, enemies),
                              [&](auto& idol) { return idol["user_unit_id"] == userUnitId; });
}
// Those of the first slots, until the player has formed a party.
Row FirstParty(Call& call) {
  Row party{{"party_id", 1}, {"battle_index", 0}};
  for (int slot = 0; auto& idol : Slots(call))
    party[Format("unit_{0}_ref_id", ++slot)] = idol["user_unit_id"];
  return party;
}
// The last party, without those who cannot fight this enemy.
Row PartyFor(Call& call, const Enemies& enemies) {
  using enum AppConstData::Unit::UnitRefType;
  auto* kept = call.Find(PARTIES, "battle_index", 0);
  Row party = kept ? *kept : FirstParty(call);
  for (int slot = 1; slot <= 5; ++slot) {
    const auto key = Format("unit_{0}_ref_id", slot);
    const bool canFight = CanFight(call, enemies, party.Get(key));
    if (!canFight) party[key] = 0;
    party[Format("unit_{0}_ref_type", slot)] =
        !canFight ? 0 : int(IsFirstLive(call) ? LEGION_TUTORIAL_UNIT : LEGION_UNIT);
  }
  return party;
}
Value::List IdolsOf(const Row& party) {
  Value::List ids;
  for (int slot = 1; slot <= 5; ++slot)
    if (const int64_t id = party.Get(Format("unit_{0}_ref_id", slot)).Or(int64_t(0))) ids.push_back(id);
  return ids;
}
void AddStaminaTo(Call& call, const Value::List& idols, int amount) {
  for (auto& id : idols)
    if (auto* slot = SlotOf(call, id)) AddStamina(*slot, amount);
}

// Each gives a point of energy back.
Value::List MissionsOf(const Value& record, size_t idols) {
  const bool hasFallen = std::ranges::any_of(record["UnitRecordList"].AsList(), [](auto& unit) {
    return unit["Team"] == int(TeamType::PLAYER) && unit["KeepHpRatio"].Or(0) < 1;
  });
  return {Row{{"detail", "ライブに成功する"}, {"is_cleared", true}},
          Row{{"detail", "だれも倒れずに成功する"}, {"is_cleared", !hasFallen}},
          Row{{"detail", Format("{0}人以下で成功する", SMALL_PARTY)}, {"is_cleared", idols <= SMALL_PARTY}}};
}
void PayBonus(Call& call, const Value& amount) {
  AddEnergy(call, amount.Or(0));
  call.reply["BonusEnergy"] = amount.Or(0);
}
void FinishParty(Call& call, const Enemies& enemies, const Value::List& idols) {
  const Value record = Json::Read(call.Text("record_json"));
  for (auto& unit : record["UnitRecordList"].AsList()) {
    if (unit["Team"] != int(TeamType::ENEMY)) continue;
    enemies.Kept(IndexOf(call))["hp_" + unit["SlotId"].ToText()] = unit["KeepHpRatio"];
    enemies.Kept(IndexOf(call))["sp_" + unit["SlotId"].ToText()] = unit["KeepSp"];
  }
  if (!HasWon(call)) return;

  const auto missions = MissionsOf(record, idols.size());
  const int recovered =
      int(std::ranges::count_if(missions, [](auto& each) { return each["is_cleared"].Or(false); }));
  AddStaminaTo(call, idols, recovered);
  PayBonus(call, enemies.Object().Get("battle_energy"));
  for (auto& id : idols)
    enemies.List("used").push_back(
        Row{{"user_unit_id", id}, {"x", enemies.x}, {"y", enemies.y}, {"until", call.Time(REST_SECONDS)}});
  call.reply["RecoverStamina"] = recovered;
  call.reply["BattleMissionList"] = missions;
}
// Also when the live is watched once more.
void PraiseAgainstBoss(Call& call) {
  const bool isBoss =
      call.reply["stage_base"]["field_type"] == int(StageConst::StageFieldType::IDOL_VS_FAN_BOSS);
  if (isBoss && DamageIn(call.Text("battle_stats_param")) > 0)
    GiveWordTo(call, Value(call.reply["result_unit_id"]), true);
}
void FinishBoss(Call& call, const Enemies& enemies) {
  const int64_t left = enemies.FullScore() - enemies.Damage();
  const int64_t damage = HasWon(call) ? left : std::min(DamageIn(call.Text("battle_stats_param")), left - 1),
                id = call.NewId();
  enemies.List("log").push_back(Row{{"id", id}, {"user_id", PlayerId(call)}, {"damage", damage}});
  call.Player("tour_boss_stats").EditMap()[std::to_string(id)] = call.reply["related_stats"].AsList().front();
  Standing(call).Set("total_damage", Standing(call).Get("total_damage").Or(int64_t(0)) + damage);
  PayBonus(call, enemies.Object().Get("boss_battle_energy"));
  call.reply["CurrentDamage"] = damage;
  PraiseAgainstBoss(call);
}
void Advance(Call& call, const Enemies& enemies) {
  const bool isCleared = enemies.Defeated() == enemies.Count(), isBoss = BossAt(enemies.x, enemies.y);
  Row& venue = EditVenue(call, enemies.x, enemies.y);
  venue["last_battle_time"] = call.Time();
  if (isBoss) {
    if (isCleared) venue["state"] = int(UserCellState::BOSS_DEFEAT);
    if (isCleared && enemies.TypeOf(enemies.Count()) == BattleType::FINAL_BOSS) enemies.CountRound();
  } else if (isCleared) {
    Occupy(call, enemies.x, enemies.y);
  } else {
    venue["state"] = int(UserCellState::BATTLE);
    venue["user_id"] = PlayerId(call);
    venue["battle_progress"] = enemies.Defeated() + 1;
  }
}
Team WithCores(Call& call, Team team) {
  for (auto& fighter : team)
    if (fighter.unitId) fighter.Gain(CoreStatus(call, BattleFigures(fighter.unitId).Get("job").Or(0)));
  return team;
}
// The skills of the cores, and the curse that lies on the venue.
Value::List ItemSkills(Call& call, const Enemies& enemies, const Value::List& units) {
  using enum StateEffectConst::StateEffectGroup;
  constexpr int CORE = 2;  // see Content/StateEffect/tour_cores.txt
  Value::List skills;
  for (auto& unit : units)
    if (const int level = CoreSkills(call, unit["job"].Or(0)))
      skills.push_back(Row{{"group", int(JOB_BUFF_EXTRA)},
                           {"id", CORE},
                           {"type", int(TeamType::PLAYER)},
                           {"type_id", unit["slot_id"]},
                           {"level", level}});
  if (auto* curse = Content::Find("MstLegionCurse", "legion_curse_id", CellAt(enemies.x, enemies.y)->di))
    skills.push_back(Row{{"group", int(STAGE_GIMMICK)}, {"id", curse->Get("skill_id")}, {"level", 1}});
  return skills;
}
}  // namespace

OPERATION(Legion, getLegionBattleData) {
  if (!AdmitToBattle(call)) return;
  const Enemies enemies(call);
  auto standing = enemies.UnitsOf(IndexOf(call));
  std::erase_if(standing, [](auto& unit) { return unit["hp"] == 0; });
  call.reply["EnemyInfoList"] = std::move(standing);
  call.reply["UserPartyPlayer"] = Value::List{PartyFor(call, enemies)};
  call.reply["UserUnit"] = Roster(call);
  call.reply["UserLegionUsedUnit"] = Resting(call, enemies);
  SendSlots(call);
}
OPERATION(Legion, startBattle) {
  if (AnswerReplay(call) || !AdmitToBattle(call)) return;
  KeepParties(call, PARTIES);
  if (call.Number("is_save_only")) return;
  const Enemies enemies(call);
  const Row party = PartyFor(call, enemies);
  const auto idols = IdolsOf(party);
  if (idols.empty()) return call.Refuse("エネルギーが足りません");
  AddStaminaTo(call, idols, -START_COST);
  call.Player(ROSTER) = Roster(call);
  for (auto& idol : call.Player(ROSTER).EditList())
    idol.EditMap().Remove("potential_level");  // it has no part in the tour
  call.Player("tour_fighters") = idols;

  using enum StageConst::StageFieldType;
  auto start = DescribeBattle(
      call, {.name = enemies.Object().At("name").ToText(),
             .player = WithCores(call, Team::Of(call, party, ROSTER)),
             .enemy = {},
             .fieldType = IsBossType(enemies.TypeOf(IndexOf(call))) ? IDOL_VS_FAN_BOSS : IDOL_VS_IDOL,
             .songId = 10 * CellAt(enemies.x, enemies.y)->a,
             .sceneryId = CellAt(enemies.x, enemies.y)->a});
  start["user_battle"].EditMap()["settings"].EditMap()["item_skill_config_list"] =
      ItemSkills(call, enemies, start["unit_list"].AsList());
  for (auto& unit : enemies.UnitsOf(IndexOf(call)))
    if (unit["hp"] != 0) start["unit_list"].EditList().push_back(unit);
  KeepBattle(call, std::move(start));
}
OPERATION(Legion, finishBattle) {
  if (EndsReplay(call)) return FinishBattle(call), PraiseAgainstBoss(call);
  if (!AdmitToBattle(call)) return;
  FinishBattle(call);
  if (!call.reply.Contains("user_battle")) return;
  const Enemies enemies(call);
  const Value::List idols = call.Player("tour_fighters").AsList();
  AddStaminaTo(call, idols, START_COST - CostOf(enemies, IndexOf(call)));
  if (IsBossType(enemies.TypeOf(IndexOf(call))))
    FinishBoss(call, enemies);
  else
    FinishParty(call, enemies, idols);
  enemies.Kept(IndexOf(call))["is_defeated"] = HasWon(call);
  Advance(call, enemies);

  call.reply["PlayerUserUnitIdList"] = idols;
  enemies.Send();
  SendStatus(call);
  SendVenues(call);
}

OPERATION(Legion, getBossBattleHistory) {
  if (!AdmitToMap(call)) return;
  if (BossAt(int(call.Number("x")), int(call.Number("y")))) call.reply["LegionBossLog"] = Enemies(call).Log();
}
OPERATION(Legion, getBossBattleStats) {
  if (!AdmitToMap(call)) return;
  call.reply["StatsJson"] = call.Player("tour_boss_stats")[call.Text("battle_history_id")].Or("");
}
}  // namespace Sample::Tour
