/*
 * Runs a battle in ticks. The constructor builds the units from the start records and Start fires
 * their opening effects; each tick then moves the clock, judges the end, serves the ex-skill
 * queue, updates the fever and lets the units act. The process in StageStatus tells where the
 * battle stands: ticks go on while it is playing, then OnFinishLine and OnFinishRecord close the
 * battle in that order. The view is only told of events and the battle goes on without it, except
 * while a cut-in holds the lock.
 */
#include "Screens/Battle/Simulation/BattleSimulation.h"

#include <algorithm>
#include <bit>

#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleView.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/Network/APIResult.h"

using StageConst::FinishCondition;
using StageConst::StageProcess;
using StateEffectConst::StateEffectID;
using UnitConst::TeamType;
using UnitConst::UnitCategory;

void BattleSimulation::StartRecords::Apply(const APIResult& reply) {
  Stage.Apply(reply["stage"]);
  UserBattle.Apply(reply["user_battle"]);
  for (auto& unit : reply["unit_list"].Rows()) UnitList.emplace_back().Apply(unit);
}

BattleSimulation::BattleSimulation(const StartRecords& start, const BattleMasters& masters,
                                   const BattleConfig& config, const BattleStageConfig& stageConfig,
                                   const BattleUnitConfig& unitConfig)
    : Config(config),
      StageConfig(stageConfig),
      UnitConfig(unitConfig),
      Masters(masters),
      Settings(start.UserBattle.Settings),
      IsReplay(start.UserBattle.IsReplay()),
      StageStatus(*this, start.Stage, start.UnitList, Settings),
      StateEffectGlobal(std::make_unique<StateEffectGlobalManager>()) {
  // Seeded before the first unit is built, so that anything drawn from here on comes from the
  // seed's table.
  Random.Init(start.UserBattle.RandSeed);
  UnitParams::Record admin;
  if (!UnitConfig.AdminUnitData.IsNil()) admin.Apply(UnitConfig.AdminUnitData);
  AdminUnit = AddUnit(TeamType::ADMIN, UnitCategory::NONE, 1, admin);
  // Records of any other team are passed over and use up no battle unit id.
  for (auto& record : start.UnitList) {
    if (record.Team == TeamType::PLAYER)
      PlayerBattleUnitList.push_back(AddUnit(record.Team, StageStatus.PlayerCategory, record.SlotId, record));
    else if (record.Team == TeamType::ENEMY)
      EnemyBattleUnitList.push_back(AddUnit(record.Team, StageStatus.EnemyCategory, record.SlotId, record));
  }
  // Merging works on a whole team at once, so it waits until all records have become units, and
  // comes before Init.
  for (auto* team : {&PlayerBattleUnitList, &EnemyBattleUnitList}) {
    std::vector<BattleUnitStatus*> statusList;
    for (auto* unit : *team) statusList.push_back(&unit->Status);
    BattleUnitStatus::MergeStatusByTeamUnit(statusList);
  }
  for (auto* unit : BattleUnitList) unit->Init();
  UpdateTargetPriorityRank();
}
BattleSimulation::~BattleSimulation() = default;

BattleUnit* BattleSimulation::AddUnit(TeamType team, UnitCategory category, int slotId,
                                      const UnitParams::Record& data) {
  // Ids count from 1 in the order of creation: the admin unit is 1, the first fielded record 2.
  const int id = int(_units.size()) + 1;
  auto& unit = *_units.emplace_back(std::make_unique<BattleUnit>(
      *this, std::make_unique<BattleUnitStatus>(UnitConfig, team, category, slotId, id, data,
                                                Settings.ItemSkillConfigList)));
  BattleUnitList.push_back(&unit);
  // The admin unit stays out of the field list and gets neither a gauge nor a replay history.
  if (team == TeamType::ADMIN) return &unit;
  FieldBattleUnitList.push_back(&unit);
  // Panels stand in five places on each side; a boss idol has none.
  auto& status = unit.Status;
  status.HasGauge = slotId >= 1 && slotId <= 5 &&
                    (status.UnitCategory == UnitCategory::IDOL || status.UnitCategory == UnitCategory::FAN ||
                     status.UnitCategory == UnitCategory::FAN_BOSS);
  // In a replay the unit takes its recorded ex-skill history, found by team and slot; without a
  // matching record its list stays as it was.
  if (IsReplay)
    for (auto& record : Settings.UnitRecordList)
      if (record.Team == team && record.SlotId == slotId) {
        unit.ExSkillReplayList = record.ExSkillHistoryList;
        break;
      }
  return &unit;
}

void BattleSimulation::Start() {
  // A copy, so that an effect which changes BattleUnitList cannot upset the loops. Each phase runs
  // through all units before the next begins, so no stage-start effect meets a unit that is not
  // set up yet.
  const std::vector<BattleUnit*> units = BattleUnitList;
  for (auto* unit : units) unit->InitFollowTarget();
  for (auto* unit : units) unit->StateEffect.OnSetup();
  for (auto* unit : units) unit->StateEffect.OnStageStart();
  StageStatus.Process = StageProcess::PLAYING;
}

bool BattleSimulation::IsPlaying() const {
  return StageStatus.Process == StageProcess::PLAYING || StageStatus.Process == StageProcess::SKIP;
}

bool BattleSimulation::PlayToEnd() {
  IsAutoExSkill = true;
  // While the lock is held a tick returns before UpTime moves, so a cut-in left open here would
  // keep the loop from ever ending.
  EndCutIn();
  while (IsPlaying()) {
    // Bounds the loop even when no finish condition can hold: 3600 seconds at 0.02 each are
    // roughly 180,000 ticks.
    if (StageStatus.UpTime > MAX_UP_TIME) return false;
    OnFixedUpdateAsPlaying(FIXED_DELTA_TIME);
  }
  return true;
}

void BattleSimulation::OnFixedUpdateAsPlaying(float deltaTime) {
  if (IsLockedFixedUpdateByOrderExSkillAction) return;
  auto& status = StageStatus;
  status.UpTime += deltaTime;
  ++status.PlayingFrameCount;
  // Clamped to exactly 0, because the judges of the time test TimeLeft == 0.
  if (status.TimeLeft > 0) status.TimeLeft = std::max(status.TimeLeft - deltaTime, 0.f);
  // Judged before anyone acts: what the units do in this tick counts at the next one, after the
  // clock has moved again.
  if (JudgeFinish()) return;
  // Choosing an ex-skill ends the tick here. UpTime and TimeLeft have already moved, but the
  // fever, StateEffectUpTime and the units stand still.
  if (UpdateOrderExSkill(deltaTime)) return;
  if (status.UseFever) UpdateFever(deltaTime);
  status.StateEffectUpTime += deltaTime;
  // The count is taken beforehand and units are reached by index: one that is added during the
  // loop neither breaks it nor acts before the next tick.
  for (size_t i = 0, count = BattleUnitList.size(); i < count; ++i)
    BattleUnitList[i]->OnFixedUpdate(deltaTime);
  UpdateTargetPriorityRank();
}

static bool HasNoneAlive(const std::vector<BattleUnit*>& units) {
  return std::ranges::none_of(units, [](auto* unit) { return unit->Status.IsAlive(); });
}
static double SumOfHpRatio(const std::vector<BattleUnit*>& units) {
  double sum = 0;
  for (auto* unit : units) sum += unit->Status.HPRatioD();
  return sum;
}
// The first judge that ends the battle wins; the order counts.
bool BattleSimulation::JudgeFinish() {
  // JudgeResult has the last word on each condition; when it declines, the next one is tried. Dead
  // enemies come before the timeout, so felling the last one as the time runs out is judged by the
  // kill. A side without units counts as having none alive.
  auto& s = StageStatus;
  if (s.IsJudgeDeadEnemyAll && HasNoneAlive(EnemyBattleUnitList) &&
      s.JudgeResult(FinishCondition::DEAD_ENEMY_ALL))
    return true;
  if (s.IsJudgeLimitScore && s.LimitScore != 0 && s.Record.Score >= s.LimitScore &&
      s.JudgeResult(FinishCondition::LIMIT_SCORE))
    return true;
  if (s.IsJudgeTimeout && s.TimeLeft == 0 && s.JudgeResult(FinishCondition::TIME_UP)) return true;
  if (s.IsJudgeDeadPlayerAll && HasNoneAlive(PlayerBattleUnitList) &&
      s.JudgeResult(FinishCondition::DEAD_PLAYER_ALL))
    return true;
  if (!s.IsJudgeTimeUpHpRatio || s.TimeLeft != 0) return false;
  // Sums, not averages: two units at half their HP weigh as much as one at full HP.
  const double player = SumOfHpRatio(PlayerBattleUnitList), enemy = SumOfHpRatio(EnemyBattleUnitList);
  // Ratios of 1.0 against 0.9 give 0.526, which is high, and a tie gives 0.5, which is high too.
  // If both sums are 0 the quotient is NaN, fails the comparison and is judged as low.
  if (player / (player + enemy) >= 0.5)
    return s.IsJudgeTimeUpHpRatioHigh && s.JudgeResult(FinishCondition::HIGH_HP_RATIO_AT_TIME_UP);
  return s.IsJudgeTimeUpHpRatioLow && s.JudgeResult(FinishCondition::LOW_HP_RATIO_AT_TIME_UP);
}

void BattleSimulation::OrderExSkillActionInfo::Invoke() const {
  if (IsSkipChanting)
    UnitAction->Invoke(IsConsumeSp);
  else
    UnitAction->StartChanting(IsConsumeSp, false);
}
void BattleSimulation::AddOrderExSkillAction(ExSkillUnitAction& unitAction, bool isForce, bool isConsumeSp,
                                             bool isSkipChanting) {
  // A forced order replaces any waiting one for the same action and goes to the front; others join
  // the back. InOrder stays set until the order is invoked, dropped or cleared.
  if (isForce) std::erase_if(_orderExSkillActionList, [&](auto& o) { return o.UnitAction == &unitAction; });
  unitAction.InOrder = true;
  _orderExSkillActionList.insert(isForce ? _orderExSkillActionList.begin() : _orderExSkillActionList.end(),
                                 {&unitAction, isForce, isConsumeSp, isSkipChanting});
}
// Empties only the waiting queue: an order already chosen sits in _orderExSkillAction and is still
// invoked at the next tick.
void BattleSimulation::ClearOrderExSkillAction() {
  for (auto& order : _orderExSkillActionList) order.UnitAction->InOrder = false;
  _orderExSkillActionList.clear();
}

// Serves the queue of ex-skills; true when one was chosen, which ends the tick. It is invoked at the start of
// the next one, whether or not its cut-in was shown in between.
bool BattleSimulation::UpdateOrderExSkill(float deltaTime) {
  if (_orderExSkillAction) {
    // The slot is emptied before the order runs, so a chosen order is invoked once.
    auto order = *std::exchange(_orderExSkillAction, std::nullopt);
    order.UnitAction->InOrder = false;
    order.Invoke();
    _orderExSkillActionDelay = Config.ExSkillInterval;
  }
  if (_orderExSkillActionDelay > 0) {
    // The delay starts to run in the tick that set it: an interval of 0.1 is down to 0.08 when
    // this tick ends. Meanwhile the rest of the tick goes on as usual.
    _orderExSkillActionDelay = std::max(_orderExSkillActionDelay - deltaTime, 0.f);
    return false;
  }
  std::erase_if(_orderExSkillActionList, [](auto& order) {
    if (!order.UnitAction->Unit.Status.IsDead()) return false;
    order.UnitAction->InOrder = false;  // a revived unit may order again
    return true;
  });
  // Asks the orders from the front and stops at the first that is ready. One still loading keeps
  // its place but is overtaken, and those behind the chosen one are not asked to preload yet.
  auto chosen = std::ranges::find_if(_orderExSkillActionList, [](auto& order) {
    order.UnitAction->Preload(order.IsForce);
    return order.UnitAction->IsPreload();
  });
  // The relay breaks when a tick finds nothing ready. Ticks spent in the delay above return
  // earlier and leave the count alone.
  if (chosen == _orderExSkillActionList.end()) {
    ExSkillRelayCount = 0;
    return false;
  }
  _orderExSkillAction = *chosen;
  _orderExSkillActionList.erase(chosen);
  ++ExSkillRelayCount;
  // The lock is set inside the call, so only a shown view can stop the battle. The callback holds
  // a weak pointer because the view may answer after the battle is gone.
  const bool isPlayed = Show([this](BattleView& view) {
    IsLockedFixedUpdateByOrderExSkillAction = true;
    view.PlayExSkill(*_orderExSkillAction->UnitAction, [self = std::weak_ptr(_self)] {
      if (auto battle = self.lock()) (*battle)->EndCutIn();
    });
  });
  // Nobody watched, or the view threw after the lock was set; either way the lock must not stay.
  if (!isPlayed) EndCutIn();
  return true;
}

void BattleSimulation::UpdateFever(float deltaTime) {
  auto& s = StageStatus;
  if (!s.IsFever) {
    // Outside a fever the delay runs down first, and only then does the value drain, never below
    // 0.
    if (s.FeverDownTimeLeft > 0)
      s.FeverDownTimeLeft -= deltaTime;
    else if (s.FeverValue > 0)
      s.FeverValue = std::max(s.FeverValue - Config.FeverDownValue * double(deltaTime), 0.0);
  } else if (s.FeverTimeLeft > 0) {
    s.FeverTimeLeft -= deltaTime;
    // With a FeverDuration of 11 the value is still full at 10 left and half at 5.
    float t = std::clamp(s.FeverTimeLeft / s.FeverDuration * 1.1f, 0.f, 1.f);  // full for the first eleventh
    s.FeverValue = s.MaxFeverValue * double(t);
  } else {
    s.IsFever = false;
    s.FeverValue = 0;
    ShowEnd([](BattleView& view) { view.OnFever(false); });
  }
}
bool BattleSimulation::ChageFever(int feverValue) {
  auto& s = StageStatus;
  // Charges during a fever are lost, including those made by the effects invoked below, since
  // IsFever is set before them.
  if (s.IsFever) return false;
  s.FeverValue += feverValue;
  // Each charge restarts the wait before the value begins to drain.
  s.FeverDownTimeLeft = Config.FeverDownDelay;
  if (s.FeverValue < s.MaxFeverValue) return false;
  s.FeverValue = s.MaxFeverValue;
  s.IsFever = true;
  s.FeverTimeLeft = s.FeverDuration;
  Show([&](BattleView& view) { view.OnFever(true); });
  auto invoke = [this](std::vector<BattleUnit*> units, StateEffectID id) {
    for (auto* unit : units)
      unit->StateEffect.Invoke(*Arena.New<InvokeInfo>(), *unit, *unit, id, 1,
                               Arena.New<BattleDamageStatus>());
  };
  invoke(PlayerBattleUnitList, StateEffectID::CMN_FEVER_POSITIVE);
  invoke(EnemyBattleUnitList, StateEffectID::CMN_FEVER_NEGATIVE);
  return true;
}

void BattleSimulation::UpdateTargetPriorityRank() {
  UpdateTargetPriorityRank(PlayerBattleUnitList);
  UpdateTargetPriorityRank(EnemyBattleUnitList);
}
void BattleSimulation::UpdateTargetPriorityRank(const std::vector<BattleUnit*>& unitList) {
  struct Keyed {
    double key;
    BattleUnitStatus* status;
  };
  ShortList<Keyed, 16> sorted;
  for (auto* unit : unitList) {
    auto& s = unit->Status;
    Keyed entry{(10000.0 - s.TargetPriorityForFormation()) * 100.0 + int(s.FormationLine) * 10.0 + s.SlotId,
                &s};
    int i = sorted.size();
    // Insertion sort: the entry is pushed to make room and larger keys move up one place. Equal
    // keys keep their list order, so ranks do not vary between runs.
    for (sorted.push_back(entry); i > 0 && entry.key < sorted[i - 1].key; --i) sorted[i] = sorted[i - 1];
    sorted[i] = entry;
  }
  const int n = sorted.size();
  for (int i = 0; i < n; ++i) sorted[i].status->TargetPriorityRank = i + 1;
  // Runs from the last rank to the first: the living count up from 1 and the dead count down from
  // n, so every dead unit ranks behind all living ones here as well.
  for (int i = n, alive = 1, dead = n; i-- > 0;)
    sorted[i].status->TargetPriorityRankR = sorted[i].status->IsDead() ? dead-- : alive++;
}
void BattleSimulation::UpdateStageEffect() {
  ShowEnd([&](BattleView& view) { view.OnUpdateStageEffect(); });
}

void BattleSimulation::OnFinishLine() {
  const bool isWin = StageStatus.IsWin();
  (isWin ? StageStatus.IsFinishWinLine : StageStatus.IsFinishLoseLine) = true;
  // The flag above is set before these hooks run and the process changes after them; the list is
  // copied in case a hook alters it.
  const std::vector<BattleUnit*> units = BattleUnitList;
  for (auto* unit : units) unit->StateEffect.OnFinishLine();
  StageStatus.Process = isWin ? StageProcess::FINISH_WIN_RECORD : StageProcess::FINISH_LOSE_RECORD;
}
void BattleSimulation::OnFinishRecord() {
  const bool isWin = StageStatus.IsWin();
  const float upTime = StageStatus.UpTime;
  for (auto* unit : PlayerBattleUnitList) unit->Status.Record.OnFinishRecord(isWin, upTime);
  for (auto* unit : EnemyBattleUnitList) unit->Status.Record.OnFinishRecord(!isWin, upTime);
  // Comes after both loops, so the tags are worked out on records that are already finished.
  BattleUnitRecord::ApplyActivityTag(StageConfig, StageStatus, FieldBattleUnitList);
  StageStatus.Process = isWin ? StageProcess::FINISH_WIN : StageProcess::FINISH_LOSE;
}

uint64_t BattleSimulation::Digest() const {
  uint64_t hash = 1469598103934665603u;
  // Floating-point values go in by their bits, since a cast to an integer would turn 0.02 into 0.
  // Each step mixes in the hash so far, so the order of the add calls is part of the result.
  auto add = [&hash](auto value) {
    uint64_t bits = 0;
    if constexpr (std::is_same_v<decltype(value), double>)
      bits = std::bit_cast<uint64_t>(value);
    else if constexpr (std::is_same_v<decltype(value), float>)
      bits = std::bit_cast<uint32_t>(value);
    else
      bits = uint64_t(value);
    hash = (hash ^ bits) * 0x9E3779B97F4A7C15u;
    hash ^= hash >> 32;
  };
  auto& s = StageStatus;
  add(s.PlayingFrameCount), add(s.UpTime), add(s.TimeLeft), add(s.FeverValue), add(s.Record.Score);
  // The number of draws stands for the place in the random table, so a battle that drew once too
  // often shows up at once.
  add(int(s.ResultReason)), add(Random.DrawCount()), add(int(_orderExSkillActionList.size()));
  for (auto* unit : BattleUnitList) {
    auto& u = unit->Status;
    add(u.Hp()), add(u.Sp()), add(u.TargetPriority()), add(u.WaitTime), add(int(u.AliveState));
    add(int(u.ReservedExSkillStatus)), add(unit->Speed.CurrentSpeed()), add(u.MaxHp.Value());
    for (auto& skill : u.SkillStatusDic) add(skill.CoolTime), add(skill.InvokeCount);
    add(int(unit->StateEffect.ActiveStateEffects().size()));
    add(u.Record.FireData.TotalDamage), add(u.Record.TargetData.TotalRecovery);
  }
  return hash;
}
