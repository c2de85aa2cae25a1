/*
 * Runs one combatant through the fixed ticks of the simulation. A tick advances the state effects,
 * then the cool times, then the ordinary actions, and last the ex-skill. The two action steps
 * share _chantingAction, which holds the one action being chanted; an action that pushes in aborts
 * the old chant first. Changes of HP, SP and target priority come back through callbacks set in
 * Init and are passed on to the effects. What players see is reported to the battle's views and
 * not drawn here.
 */
#include "Screens/Battle/Unit/BattleUnit.h"

#include "Screens/Battle/Action/BaseUnitAction.h"
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/Simulation/BattleView.h"
#include "Screens/Battle/StateEffect/Rounding.h"

using StateEffectConst::StateEffectGroup;
using UnitConst::AliveStateType;
using UnitConst::ReserveExSkillStatusType;
using UnitConst::TeamType;

// Members are built in the order of the header, where the references precede the owning pointers.
// So Status is bound before the move empties the argument, and _stateEffect takes over the manager
// that StateEffect already refers to. Changing the order of the declarations would break this.
BattleUnit::BattleUnit(BattleSimulation& battle, std::unique_ptr<BattleUnitStatus> status)
    : Battle(battle),
      Status(*status),
      StateEffect(*new StateEffectManager(*this)),
      _status(std::move(status)),
      _stateEffect(&StateEffect) {}
// Defined here, where the action and manager types that the owning pointers delete are complete;
// the header only names them.
BattleUnit::~BattleUnit() = default;

void BattleUnit::Init() {
  Speed.Init(Status);
  // The admin unit gets no callbacks, so its changes do not reach the effects' listeners.
  if (Status.Team != TeamType::ADMIN)
    Status.SetChangeEvent([this](int64_t hp, int64_t maxHp) { OnChangeHp(hp, maxHp); },
                          [this](int sp) { OnChangeSp(sp); },
                          [this](double priority) { OnChangeTargetPriority(priority); });
  Position.Init(Status);
  AddMasters();
  _actions.push_back(std::make_unique<NormalAttackUnitAction>(*this, Status.NormalAttack()));
  // Must stay second in the list, because GetExSkillUnitAction takes entry 1 without a check.
  _actions.push_back(std::make_unique<ExSkillUnitAction>(*this, Status.ExSkill()));
  _actions.push_back(std::make_unique<SkillUnitAction>(*this, Status.Skill2()));
  _actions.push_back(std::make_unique<SkillUnitAction>(*this, Status.Skill3()));
  _actions.push_back(std::make_unique<SkillUnitAction>(*this, Status.Skill4()));
  Status.AliveState = AliveStateType::ALIVE;
  _isInited = true;
}

// The order counts: it numbers the triggers, and the first unit to define a shared effect defines it for all.
std::vector<BattleUnit::MasterUse> BattleUnit::GetMasterList() const {
  using enum MasterKey::Kind;
  auto& level = Status.LevelStatus;
  const int job = int(Status.Job);
  std::vector<MasterUse> list{{{UNIT, Status.UnitId}, int(StateEffectGroup::UNIT)},
                              {{COMMON, Status.UnitId}, int(StateEffectGroup::UNIT)}};
  // One level above 0 is enough, and the master is listed once however many of the three are set.
  if (level.JobBuff1 > 0 || level.JobBuff2 > 0 || level.JobBuff3 > 0)
    list.push_back({{JOB, job}, int(StateEffectGroup::JOB_BUFF)});
  if (level.JobBuffExtraSkillId != 0 && level.JobBuffExtra > 0)
    list.push_back({{JOB_EXTRA, level.JobBuffExtraSkillId, job}, int(StateEffectGroup::JOB_BUFF_EXTRA)});
  if (level.Artifact > 0 && Status.Data.ArtifactId != 0)
    list.push_back({{ARTIFACT, Status.Data.ArtifactId}, int(StateEffectGroup::ARTIFACT)});
  // Here the group id is both the key of the master and the number that sets its ids apart.
  for (auto& [group, _] : level.CatalystDic) list.push_back({{CATALYST, group}, group});
  for (auto& [group, _] : level.StageGimmickDic) list.push_back({{STAGE_GIMMICK, group}, group});
  return list;
}
void BattleUnit::AddMasters() {
  for (auto& [key, group] : GetMasterList()) {
    const bool isOwn = key.Of == MasterKey::Kind::UNIT;
    auto* master = Battle.Masters.Find(key);
    // A key without a master is skipped. The unit's own master can also be switched off by its
    // status, while shared ones cannot.
    if (!master || (isOwn && !Status.UseUnitStateEffectMaster)) continue;
    StateEffect.AddMaster(*master, group);
    if (isOwn) Status.ApplyStateEffectUnitMaster(*master);
  }
}

BaseUnitAction* BattleUnit::FindAction(UnitConst::ActionCode code) const {
  for (auto& action : _actions)
    if (action->ActionCode() == code) return action.get();
  return nullptr;
}
ExSkillUnitAction& BattleUnit::GetExSkillUnitAction() const {
  // Valid only after Init has filled the list.
  return static_cast<ExSkillUnitAction&>(*_actions[1]);
}

void BattleUnit::OnFixedUpdate(float deltaTime) {
  if (!_isInited) return;
  // Runs before the check for death, so the effects of a fallen unit go on while its clocks and
  // actions stand still.
  StateEffect.OnFixedUpdate(deltaTime);
  if (Status.IsDead()) return;
  Status.Record.LifeTime += deltaTime;

  // The unit's clocks and chants use a step scaled by its speed; the effects and LifeTime take
  // deltaTime as it comes.
  const float dt = Speed.DeltaTime(BattleSimulation::FIXED_DELTA_TIME);
  auto countDown = [dt](float& time) {
    // Stops at exactly 0: 0.02 less a step of 0.03 gives 0, not -0.01. UpdateAction compares
    // WaitTime with 0 and relies on this.
    if (time > 0) time = std::max(time - dt, 0.f);
  };
  countDown(Status.WaitTime);
  for (auto* skill : Status.ValidSkillStatusList) countDown(skill->CoolTime);
  // Freezing halts the ordinary actions, but cool times have already run on and the ex-skill is
  // still looked at below.
  if (!StateEffect.IsFreeze()) UpdateAction(dt);
  if (Status.Team != TeamType::ADMIN) UpdateExSkill();
}

void BattleUnit::UpdateAction(float dt) {
  if (!StateEffect.IsLockTargetPriority())
    Status.TargetPriority(Status.TargetPriority() + Status.TargetPrioritySpeed * double(dt));

  // A stepped-in skill breaks off the current chant and does not wait for WaitTime. It gets a
  // single try: the request is cleared below whether or not the action could start.
  if (auto* stepIn = Status.StepInSkillStatus) {
    // The pointer is cleared before the abort, so whatever the abort sets off no longer finds this
    // action chanting.
    if (_chantingAction) std::exchange(_chantingAction, nullptr)->AbortChanting();
    if (auto* action = FindAction(stepIn->ActionCode())) {
      action->Preload(true);
      if (action->IsPreload())
        StartAction(*action);
      else
        action->AbortChanting();
    }
    Status.StepInSkillStatus = nullptr;
  }
  if (_chantingAction) {
    // True means the chant is over. Either way this tick ends here, so the next action starts in a
    // later tick at the earliest.
    if (_chantingAction->UpdateChanting(dt)) _chantingAction = nullptr;
    return;
  }
  if (Status.WaitTime != 0) return;
  // The order of the list is the priority: the first active skill that can be invoked and
  // preloaded starts, and the rest wait. A failed preload passes the turn to the next skill.
  for (auto* skill : Status.ValidSkillStatusList) {
    if (skill->SkillMode != UnitConst::SkillMode::ACTIVE) continue;
    auto* action = FindAction(skill->ActionCode());
    if (!action || !action->CanInvoke(false)) continue;
    action->Preload(false);
    if (!action->IsPreload()) continue;
    StartAction(*action);
    return;
  }
}
void BattleUnit::StartAction(BaseUnitAction& action) {
  // Kept only if the chant really began; otherwise there is nothing to advance in later ticks.
  if (action.StartChanting(true, false)) _chantingAction = &action;
}

void BattleUnit::UpdateExSkill() {
  using enum ReserveExSkillStatusType;
  auto& exSkill = GetExSkillUnitAction();
  auto chant = [&](bool isConsumeSp) {
    if (_chantingAction) std::exchange(_chantingAction, nullptr)->AbortChanting();
    if (exSkill.StartChanting(isConsumeSp, false)) _chantingAction = &exSkill;
  };
  const bool hasChanting = exSkill.SkillStatus.ChantingTime.Value() > 0;

  // The comparison relies on the step-in states standing behind RESERVED_STEP_IN in the enum. Such
  // an order stays reserved until the ex-skill can be invoked, and goes before the usual checks
  // for replay, auto mode and the player's order.
  if (Status.ReservedExSkillStatus >= RESERVED_STEP_IN && exSkill.CanInvoke(true)) {
    auto reserved = std::exchange(Status.ReservedExSkillStatus, NONE);
    if (reserved == RESERVED_STEP_IN_SKIP_CHANTING)
      Battle.AddOrderExSkillAction(exSkill, true, true, true);
    else if (hasChanting)
      chant(reserved == RESERVED_STEP_IN_WITH_CONSUME_SP);
    else
      Battle.AddOrderExSkillAction(exSkill, true, reserved == RESERVED_STEP_IN_WITH_CONSUME_SP, false);
    return;
  }
  if (!exSkill.CanInvoke(false) || exSkill.InOrder) {
    // Only a panel that shows full SP takes the player's order back.
    if (Status.HasGauge && Status.IsSPFull) {
      Status.IsSPFull = false;
      Status.ReservedExSkillStatus = NONE;
    }
    return;
  }
  if (Status.HasGauge) Status.IsSPFull = true;
  const int frame = Battle.StageStatus.PlayingFrameCount;
  // A replay follows its recorded frames alone: with 120 and 300 in the list it waits for frame
  // 120, fires, and then waits for 300. A frame that is missed blocks the later ones, as the index
  // moves on only on a match.
  if (Battle.IsReplay) {
    if (_exSkillReplayIndex >= ExSkillReplayList.size() || ExSkillReplayList[_exSkillReplayIndex] != frame)
      return;
    ++_exSkillReplayIndex;
  } else if (!Battle.IsAutoExSkill && Status.ReservedExSkillStatus != RESERVED &&
             Status.Team != TeamType::ENEMY) {
    // Without auto mode, a unit that is not on the enemy side waits for a plain reservation.
    return;
  }
  // With a chanting time the ex-skill becomes the current chant and replaces any other; without
  // one it goes straight into the battle's order.
  if (hasChanting) {
    chant(true);
  } else {
    Status.ReservedExSkillStatus = NONE;
    Battle.AddOrderExSkillAction(exSkill, false, true, false);
  }
  // Notes the frame at which the chant or order began, not the one at which the skill takes
  // effect.
  Status.Record.ExSkillHistoryList.push_back(frame);
}
bool BattleUnit::ReserveExSkill() {
  auto& exSkill = GetExSkillUnitAction();
  if (Status.Team != TeamType::PLAYER || Battle.IsReplay || !exSkill.CanInvoke(false) || exSkill.InOrder)
    return false;
  // An order that already stands, a step-in included, is kept as it is, and the answer is still
  // true.
  if (Status.ReservedExSkillStatus == ReserveExSkillStatusType::NONE)
    Status.ReservedExSkillStatus = ReserveExSkillStatusType::RESERVED;
  return true;
}

void BattleUnit::ApplySkillCost(UnitConst::SkillIndex skillIndex, BattleDamageStatus* damage,
                                bool isConsumeSp) {
  auto* skill = Status.GetSkillStatus(UnitConst::ActionCode(skillIndex));
  if (!skill) return;
  skill->CoolTime = skill->MaxCoolTime.Value();
  if (isConsumeSp) {
    const int cost = skill->CostSp.Value();
    // Paid before the gain below is added, so listeners see two separate changes of SP.
    Status.Sp(Status.Sp() - cost);
    Status.Record.TotalConsumeSp += cost;
  }
  // Blocks the gain only; the cool time and the cost above stand.
  if (StateEffect.IsNoActionSp()) return;
  // Rounded up: a ratio of 1.5 on 15 SP gives 22.5 and so 23.
  const int gain = CeilInt(Status.ActionSpRatio.Value() * skill->ActionSp);
  Status.Sp(Status.Sp() + gain);
  // The result object below exists only for triggers, so it is not built when nothing was gained
  // or nobody listens.
  if (gain < 1 || !StateEffect.HasTriggers(StateEffectConst::TriggerEvent::DEFENSE_HEAL_SP)) return;
  auto* healSp =
      damage ? damage->CreateSubInstance(Battle.Arena, this, this) : Battle.Arena.New<BattleDamageStatus>();
  // A fresh object knows no action yet, so the code is filled in by hand.
  if (!damage) healSp->ActionCode = skill->ActionCode();
  healSp->IsDoneDefenseHealSp = true;
  healSp->ResultHealSp = gain;
  healSp->ApplyDamageResult(*healSp, this, this);
  StateEffect.OnDefenseHealSp(nullptr, this, *healSp);
}

void BattleUnit::AbortChanting() {
  // Leaves _chantingAction set; UpdateAction drops it once UpdateChanting returns true or another
  // action takes over. Readers of ChantingAction should therefore check that its chant is enabled.
  if (_chantingAction) _chantingAction->AbortChanting();
}
void BattleUnit::OnStartChanting(StateEffectConst::TriggerEvent route) {
  Battle.Show([&](BattleView& view) { view.OnChanting(*this, route, true); });
}
void BattleUnit::OnFinishChanting(StateEffectConst::TriggerEvent route) {
  Battle.Show([&](BattleView& view) { view.OnChanting(*this, route, false); });
}
void BattleUnit::OnAbortChanting(StateEffectConst::TriggerEvent route) {
  auto* damage = Battle.Arena.New<BattleDamageStatus>();
  damage->ActionCode = StateEffectConst::GetActionCodeFromTriggerEvent(route);
  StateEffectManager::InvokeInfo info(route);
  // The abort triggers run before the views hear that the chant has ended.
  StateEffect.OnAttackAbort(&info, *damage);
  Battle.Show([&](BattleView& view) {
    view.OnChanting(*this, route, false);
    view.OnSkillAbort(*this);
  });
}

void BattleUnit::OnChangeHp(int64_t hp, int64_t maxHp) {
  // Walks a snapshot, since a listener may add or remove listeners while it handles the change.
  for (auto* effect : Snapshot<DotEventListener>(StateEffect.DotEventHook.OnChangeHpList))
    effect->OnChangeHp(hp, maxHp);
  StateEffect.OnChangeHp();
}
void BattleUnit::OnChangeSp(int sp) {
  for (auto* effect : Snapshot<DotEventListener>(StateEffect.DotEventHook.OnChangeSpList))
    effect->OnChangeSp(sp);
  StateEffect.OnChangeSp();
}
void BattleUnit::OnChangeTargetPriority(double targetPriority) {
  auto& listeners = StateEffect.DotEventHook.OnChangeTargetPriorityList;
  if (listeners.empty()) return;  // the priority changes every tick
  for (auto* effect : Snapshot<DotEventListener>(listeners)) effect->OnChangeTargetPriority(targetPriority);
}

void BattleUnit::OnDead() {
  // Clears away what is shown of the unit before its fall is reported.
  Clean();
  Status.IsSPFull = false;
  Battle.ShowEnd([&](BattleView& view) { view.OnDead(*this); });
}
void BattleUnit::OnRevive() {
  Battle.ShowEnd([&](BattleView& view) { view.OnRevive(*this); });
}
void BattleUnit::Clean() {
  Battle.ShowEnd([&](BattleView& view) { view.OnClean(*this); });
}
