// The memorial stories: one event a day, and a live at the end of each half.
#include "Sample/Server/GalgeRun.h"
#include "Sample/Server/ModeBattle.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Tutorial.h"
#include "Sample/Server/Values.h"

using namespace Engine;
using namespace Sample;
using namespace GalgeConst;
using Row = Value::Map;
using UnitConst::TeamType;

namespace {
constexpr auto PARTIES = "galge_parties", ROSTER = "galge_roster";

void Refuse(Call& call) { call.Refuse("このイベントは選べません"); }
EventType TypeOf(const Value& position) { return EventType(position["event_type"].Or(0)); }
bool IsBattle(EventType type) { return IsNormalBattle(type) || type == EventType::REWARD_BATTLE; }

// The story that the request names, if its event at the named position stands so.
std::optional<GalgeRun> RunAt(Call& call, EventStatus status) {
  auto run = GalgeRun::Of(call, call.Number("galge_id"));
  if (run && run->Status() == status && run->PosId() == call.Number("pos_id")) return run;
  Refuse(call);
  return {};
}
bool IsOpen(Call& call, const GalgeStory& story) {
  const Value next = call.Player("UserAreaStage");
  const Row& master = story.Master();
  return std::pair(next["area_id"].Or(0), next["stage_id"].Or(0)) >
             std::pair(master.Get("release_area_id").Or(0), master.Get("release_stage_id").Or(0)) &&
         (!GalgeStory::Find(story.Id() - 1) || CanOpenNextGalge(GalgeRun::Received(call, story.Id() - 1)));
}
void SendStories(Call& call) {
  for (auto& story : GalgeStory::All()) {
    const std::string id = std::to_string(story.Id());
    call.reply["MstGalge"].EditList().push_back(story.Master());
    call.reply["UserGalge"].EditList().push_back(GalgeRun::StateOf(call, story.Id()));
    call.reply["AllMstGalgeRewardData"].EditMap()[id] = story.RewardsByStep();
    call.reply["ReceivedRewardIdData"].EditMap()[id] = GalgeRun::ReceivedRewardIds(call, story);
  }
  if (GalgeRun::Received(call, 1) != ReceivedStatus::NONE &&
      !std::exchange(call.Player("galge_charm_told"), true).Or(false))
    call.reply["ContentTutorialArtifact"] = Row{{"adv_script", Story("galge_charm")}};
}

// Own idols and helpers, under the ids that parties know them by.
Team PartyOf(Call& call, const GalgeRun& run) {
  auto roster = call.Player("UserUnit").AsList();
  for (auto& helper : run.Stored("UserGalgeHelperGroupData").AsList())
    roster.push_back(HelperIdol(helper["galge_unit_group_id"], helper));
  call.Player(ROSTER) = std::move(roster);
  auto* party = call.Find(PARTIES, "battle_index", 0);
  return party ? Team::Of(call, Row(*party), ROSTER).With(run.Stored("UserGalgeCatalystData").AsList())
               : Team{};
}
void ApplyCondition(Row& start, const GalgeRun& run) {
  const double factor = 1 - CalcStatusDebuffByStaminaRate(run.Stamina());
  for (auto& unit : start["unit_list"].EditList())
    if (unit["team"] == int(TeamType::PLAYER))
      for (auto* figure : {"hp", "atk", "def"})
        unit.EditMap()[figure] = int64_t(std::llround(unit[figure].Or(0.0) * factor));
}
void PayWin(Call& call, GalgeRun& run) {
  constexpr int FEE = 3000;
  Value::List gifts{ItemGift(GOLD, FEE)};
  if (TypeOf(run.Position()) == EventType::REWARD_BATTLE) {
    gifts = run.WinLive();
  } else if (TypeOf(run.Position()) != EventType::BATTLE || call.Random(2)) {
    auto& catalysts = Content::Table("MstCatalyst");
    const int won = catalysts[call.Random(int(catalysts.size()))]["catalyst_id"].Or(0);
    run.AddCatalyst(won);
    call.reply["ResultData"] = Row{{"RewardCatalyst", won}};
  }
  for (auto& gift : gifts) Receive(call, gift);
  call.reply["RewardList"] = std::move(gifts);
}
}  // namespace

OPERATION(Galge, getGalgeTopData) { SendStories(call); }
OPERATION(Galge, closeEventFromTop) {
  GalgeRun::End(call, call.Number("galge_id"));
  SendStories(call);
}
OPERATION(Galge, closeEvent) { GalgeRun::End(call, call.Number("galge_id")); }
OPERATION(Galge, getAdvData) {
  if (auto script = GalgeStory::Script(int(call.Number("adv_id")))) call.reply["AdvScript"] = *script;
}
OPERATION(Galge, startEvent) {
  const auto story = GalgeStory::Find(call.Number("galge_id"));
  if (!story || !IsOpen(call, *story)) return call.Refuse("このストーリーは開放されていません");
  auto run = GalgeRun::Of(call, story->Id());
  call.reply["IsStartEvent"] = !run;
  call.reply["MasterData"] = story->MasterData();
  if (!run) run = GalgeRun::Begin(call, *story);
  run->Send();
}

OPERATION(Galge, selectEventPos) {
  auto run = GalgeRun::Of(call, call.Number("galge_id"));
  if (!run) return Refuse(call);
  const int posId = int(call.Number("pos_id"));
  const EventType type = TypeOf(run->Story().PositionAt(run->Step(), posId));
  const bool isDraw = type == EventType::GET_CATALYST;
  if (IsBattle(type) ||
      !run->Choose(posId, isDraw ? EventStatus::WAIT_SELECT_CATALYST : EventStatus::READY_ADV))
    return Refuse(call);
  if (isDraw) run->DrawCatalysts();
  run->Send();
}
OPERATION(Galge, readAdvEvent) {
  auto run = RunAt(call, EventStatus::READY_ADV);
  if (!run) return;
  const Value position = run->Position();
  run->Conclude();
  if (TypeOf(position) == EventType::GET_UNIT)
    run->AddHelper(position["show_unit_id"].Or(0));
  else
    run->Heal(position["detail_id_1"].Or(0));
  run->Send();
}
OPERATION(Galge, acquireCatalyst) {
  auto run = RunAt(call, EventStatus::WAIT_SELECT_CATALYST);
  if (!run) return;
  const int catalystId = int(call.Number("catalyst_id"));
  const Value drawn = run->Stored("UserGalgeCatalystLotteryResultData").AsList().at(0);
  if (drawn["catalyst_id_1"] != catalystId && drawn["catalyst_id_2"] != catalystId &&
      drawn["catalyst_id_3"] != catalystId)
    return Refuse(call);
  run->AddCatalyst(catalystId);
  run->Conclude();
  run->Send();
}

OPERATION(Galge, getEnemyGroupData) {
  const auto story = GalgeStory::Find(call.Number("galge_id"));
  if (!story) return Refuse(call);
  const int step = int(call.Number("progress")), posId = int(call.Number("pos_id"));
  const Team rivals = story->RivalsAt(step, posId);
  for (auto& unit : rivals.Describe(TeamType::ENEMY))
    call.reply["EnemyGroupList"].EditList().push_back(
        Row{{"unit_id", unit["unit_id"]}, {"rank", unit["rank"]}, {"level", unit["level"]}});
  call.reply["EnemyTotalPower"] = rivals.Power();
  call.reply["CatalystDetailText"] = TypeOf(story->PositionAt(step, posId)) == EventType::BATTLE
                                         ? "成功すると、カタリストが手に入ることがあります"
                                         : "成功すると、ライブのあとカタリストがかならず手に入ります";
  call.reply["RewardData"] = story->RewardsByStep();
  call.reply["RewardReceiveData"] = GalgeRun::ReceivedRewardIds(call, *story);
}
OPERATION(GalgeBattle, getBattleReadyData) {
  auto run = GalgeRun::Of(call, call.Number("galge_id"));
  const int posId = int(call.Number("pos_id"));
  if (!run || !IsBattle(TypeOf(run->Story().PositionAt(run->Step(), posId)))) return Refuse(call);
  const bool isAgain = run->Status() == EventStatus::READY_BATTLE && run->PosId() == posId;
  if (!isAgain && !run->Choose(posId, EventStatus::READY_BATTLE)) return Refuse(call);
  run->Send();

  const Team rivals = run->Story().RivalsAt(run->Step(), posId);
  auto parties = call.Player(PARTIES).AsList();
  if (parties.empty()) parties.push_back(Row{{"party_id", 1}, {"battle_index", 0}});
  call.reply["UserPartyPlayer"] = std::move(parties);
  call.reply["EnemyUnitInfoList"] = rivals.Describe(TeamType::ENEMY);
  call.reply["EnemyTotalPower"] = rivals.Power();
  call.reply["GalgeUserUnitList"] = call.Player("UserUnit");
  call.reply["GalgeUserSampleUnitRefIDList"] = IdolsOnTrial(call);
  for (auto* table : {"UserGalgeUserUnitData", "UserGalgeHelperGroupData"})
    call.reply[table] = run->Stored(table);
}
OPERATION(GalgeBattle, startBattle) {
  if (AnswerReplay(call)) return;
  const auto run = RunAt(call, EventStatus::READY_BATTLE);
  if (!run) return;
  KeepParties(call, PARTIES);
  const Team party = PartyOf(call, *run);
  if (party.IsEmpty()) return call.Refuse("ユニットが編成されていません");
  auto start = DescribeBattle(call, {.name = run->Position()["name"].ToText(),
                                     .player = party,
                                     .enemy = run->Story().RivalsAt(run->Step(), run->PosId()),
                                     .songId = run->Story().Master().Get("song_id").Or(0),
                                     .sceneryId = run->Story().Id()});
  ApplyCondition(start, *run);
  KeepBattle(call, std::move(start));
}
// A lost battle costs its day; a lost live ends the story.
OPERATION(GalgeBattle, finishBattle) {
  if (EndsReplay(call)) return FinishBattle(call);
  auto run = RunAt(call, EventStatus::READY_BATTLE);
  if (!run) return;
  FinishBattle(call);
  if (call.reply.Get("result_code").Or(0)) return;
  call.reply["CurrentGalgeId"] = run->Story().Id();
  if (HasWon(call)) PayWin(call, *run);
  const bool isOver = !HasWon(call) && TypeOf(run->Position()) == EventType::REWARD_BATTLE;
  run->Conclude(isOver ? EventStatus::REWARD_BATTLE_LOSE : EventStatus::CLEAR);
}
