// The lives of the promotions. Both sides keep their HP and SP from one to the next.
#include "Engine/Data/Json.h"
#include "Sample/Server/Battle.h"
#include "Sample/Server/Chronicle.h"
#include "Sample/Server/Content.h"
#include "Sample/Server/DungeonRun.h"
#include "Sample/Server/Mail.h"
#include "Sample/Server/ModeBattle.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Const/DungeonConst.h"

using namespace Engine;

using namespace Sample;
using AppConstData::Unit::UnitRefType;
using Row = Value::Map;
using UnitConst::TeamType;

namespace {
constexpr auto ROSTER = "dungeon_roster", LEFT_OVER = "UserDungeonEnemyTmp";
constexpr int FULL_HP = DungeonRun::FULL_HP;

// A trial dungeon presents all who may go, so it has a party of its own.
bool IsTrial(const DungeonRun& run) {
  return Content::Find("Promotion", "dungeon_id", run.Id())->Get("category") ==
         DungeonConst::DUNGEON_CATEGORY_SAMPLE;
}
const char* PartiesOf(const DungeonRun& run) {
  return IsTrial(run) ? "trial_dungeon_parties" : "dungeon_parties";
}

Team EnemiesOf(const DungeonRun& run) { return DungeonRun::EnemiesOf(run.CalledCell()["detail_id"].Or(1)); }
bool IsDown(const DungeonRun& run, const Value& refId, const char* source = DungeonRun::OWN) {
  return std::ranges::any_of(run.Edit("UserDungeonUserUnit"), [&](auto& member) {
    return (member[source] == refId || member["dungeon_unit_group_id"] == refId) && member["hp"].Or(0) < 1;
  });
}
// Own idols and helpers who are not down, under the ids that parties know them by.
void KeepRoster(Call& call, const DungeonRun& run) {
  auto roster = run.Idols();
  for (auto& helper : run.Edit("UserDungeonHelperUnit"))
    roster.push_back(HelperIdol(helper["dungeon_unit_group_id"], helper));
  std::erase_if(roster, [&](auto& unit) { return IsDown(run, unit["user_unit_id"]); });
  call.Player(ROSTER) = std::move(roster);
}
// HP and SP of one unit of a battle, as the run keeps them.
std::pair<Value*, Value*> GaugesOf(Call& call, DungeonRun& run, TeamType team, int slot) {
  if (team == TeamType::PLAYER) {
    const Value& party = call.Player(PartiesOf(run)).AsList().at(0);
    const bool isOnTrial = party[Format("unit_{0}_ref_type", slot)] == int(UnitRefType::SAMPLE_UNIT);
    auto& member = run.Member(party[Format("unit_{0}_ref_id", slot)].Or(int64_t(0)),
                              isOnTrial ? DungeonRun::ON_TRIAL : DungeonRun::OWN);
    return {member.Find("hp"), member.Find("sp")};
  }
  if (!run.FindAt(LEFT_OVER)) {
    Row unhurt = run.At();
    for (int n = 1; n <= 5; ++n) unhurt[Format("hp_{0}", n)] = FULL_HP, unhurt[Format("sp_{0}", n)] = 0;
    run.Edit(LEFT_OVER).push_back(std::move(unhurt));
  }
  auto& group = *run.FindAt(LEFT_OVER);
  return {group.Find(Format("hp_{0}", slot)), group.Find(Format("sp_{0}", slot))};
}
void DrawCatalysts(Call& call, DungeonRun& run) {
  constexpr int DROP_WAITS = 1;
  auto& catalysts = Content::Table("MstCatalyst");
  const int first = call.Random(int(catalysts.size()));
  Row drawn = run.At();
  for (int n = 1; n <= 3; ++n)
    drawn[Format("catalyst_id_{0}", n)] = catalysts[(first + n) % catalysts.size()]["catalyst_id"];
  run.Edit("UserDungeonCatalystLotteryResult").push_back(std::move(drawn));
  run.SetCellState(DROP_WAITS);
}
}  // namespace

OPERATION(Dungeon, getEnemyGroupData) {
  const Team enemies = DungeonRun::EnemiesOf(int(call.Number("enemy_group_id")));
  for (auto& unit : enemies.Describe(TeamType::ENEMY))
    call.reply["EnemyGroupList"].EditList().push_back(Row{{"unit_id", unit["unit_id"]},
                                                          {"rank", unit["rank"]},
                                                          {"level", unit["level"]},
                                                          {"position", unit["slot_id"]}});
  call.reply["EnemyTotalPower"] = enemies.Power();
  call.reply["CatalystDetailText"] = "勝利すると、カタリストをひとつ選べます";
}
OPERATION(DungeonBattle, getBattleReadyData) {
  const DungeonRun run(call);
  if (!run.Admit()) return;
  auto parties = call.Player(PartiesOf(run)).AsList();
  if (parties.empty()) parties.push_back(Row{{"party_id", 1}, {"battle_index", 0}});
  call.reply["UserPartyPlayer"] = std::move(parties);
  call.reply["EnemyUnitInfoList"] = EnemiesOf(run).Describe(TeamType::ENEMY);
  call.reply["EnemyTotalPower"] = EnemiesOf(run).Power();
  call.reply["StageID"] = 1;
  for (auto& unit : run.Idols())
    if (!IsDown(run, unit["user_unit_id"])) call.reply["DungeonUserUnitList"].EditList().push_back(unit);
  if (!IsTrial(run))
    for (auto& id : IdolsOnTrial(call))
      if (!IsDown(run, id, DungeonRun::ON_TRIAL))
        call.reply["DungeonUserSampleUnitRefIDList"].EditList().push_back(id);
  for (auto& member : run.Edit("UserDungeonUserUnit"))
    if (member["friend_user_id"].Or(int64_t(0)) && member["hp"].Or(0) > 0)
      call.reply["DungeonUserUnitSupportList"].EditList().push_back(member);
}
OPERATION(DungeonBattle, startBattle) {
  if (AnswerReplay(call)) return;
  if (Chronicle::StageOf(call)) return Chronicle::StartStage(call);
  DungeonRun run(call);
  KeepParties(call, PartiesOf(run));
  if (call.Number("is_save_only")) return;
  if (!run.Admit()) return;
  KeepRoster(call, run);
  const Team player = Team::Of(call, Row(call.Player(PartiesOf(run)).AsList().at(0).AsMap()), ROSTER)
                          .With(run.Edit("UserDungeonCatalyst"));
  if (player.IsEmpty()) return call.Refuse("ユニットが編成されていません");

  auto start =
      DescribeBattle(call, {.name = "プロモーションライブ", .player = player, .enemy = EnemiesOf(run)});
  auto& units = start["unit_list"].EditList();
  for (auto& unit : units) {
    const auto [hp, sp] = GaugesOf(call, run, TeamType(unit["team"].Or(0)), unit["slot_id"].Or(0));
    const int64_t maxHp = unit["hp"].Or(int64_t(0));
    unit.EditMap()["max_hp"] = maxHp;
    unit.EditMap()["hp"] = (maxHp * hp->Or(0) + FULL_HP - 1) / FULL_HP;
    unit.EditMap()["sp"] = *sp;
  }
  std::erase_if(units, [](auto& unit) { return unit["hp"] == 0; });
  KeepBattle(call, std::move(start));
}
OPERATION(DungeonBattle, finishBattle) {
  if (EndsReplay(call)) return FinishBattle(call);
  if (Chronicle::StageOf(call)) return Chronicle::FinishStage(call);
  FinishBattle(call);
  DungeonRun run(call);
  // The live outlasted its map. The client, told of none, returns to the list.
  if (!run.IsInProgress())
    return SendMail(call, "プロモーション マップ終了のお知らせ",
                    "ライブのあいだに、マップが終了しました。\n新しいマップでお待ちしています！", {});
  const Value record = Json::Read(call.Text("record_json"));
  for (auto& unit : record["UnitRecordList"].AsList()) {
    const int slot = std::clamp(unit["SlotId"].Or(1), 1, int(Team().size()));
    const auto [hp, sp] = GaugesOf(call, run, TeamType(unit["Team"].Or(0)), slot);
    *hp = unit["KeepHpRatio"];
    *sp = unit["KeepSp"];
  }
  if (HasWon(call)) DrawCatalysts(call, run);
  call.reply["CurrentDungeonId"] = run.Id();
  call.reply["SelectPosX"] = call.Number("x");
  call.reply["SelectPosY"] = call.Number("y");
}
