#include "Screens/Battle/Action/BaseUnitAction.h"

#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/Simulation/BattleView.h"
#include "Screens/Battle/Unit/BattleUnit.h"

BaseUnitAction::BaseUnitAction(BattleUnit& unit, BattleUnitSkillStatus& skillStatus)
    : Unit(unit), SkillStatus(skillStatus) {}

UnitConst::ActionCode BaseUnitAction::ActionCode() const { return SkillStatus.ActionCode(); }
StateEffectConst::TriggerEvent BaseUnitAction::TriggerEvent() const {
  return StateEffectConst::TriggerEvent(int(ActionCode()) + 90);  // 11 → 101, 21 → 111
}
bool BaseUnitAction::IsLocked() const {
  auto& effects = Unit.StateEffect;
  switch (ActionCode()) {
    using enum UnitConst::ActionCode;
    case NORMAL_ATTACK:
      return effects.IsLockedNormalAttack();
    case EX_SKILL:
      return effects.IsLockedExSkill();
    case SKILL_2:
      return effects.IsLockedSkill2();
    case SKILL_3:
      return effects.IsLockedSkill3();
    case SKILL_4:
      return effects.IsLockedSkill4();
    default:
      return false;
  }
}
bool BaseUnitAction::CanInvoke(bool isForce) const {
  if (Unit.Status.IsDead() || !SkillStatus.IsValid || IsLocked()) return false;
  if (isForce) return true;
  const int sp = Unit.Status.Sp();
  return !(SkillStatus.CoolTime > 0) && sp >= SkillStatus.NeedSp.Value() && sp >= SkillStatus.CostSp.Value();
}
void BaseUnitAction::Preload(bool isForce) {
  PreloadInfo = CanInvoke(isForce) ? Unit.StateEffect.OnActivateTriggerPreload(TriggerEvent()) : nullptr;
}
bool BaseUnitAction::IsPreload() const { return Unit.Status.IsAlive() && PreloadInfo; }

bool BaseUnitAction::StartChanting(bool isConsumeSp, bool isIgnoreExistsWaitTime) {
  Unit.ApplySkillCost(SkillStatus.SkillIndex, PreloadInfo ? PreloadInfo->DamageStatus : nullptr, isConsumeSp);
  ++SkillStatus.ChantingCount;
  const float time = SkillStatus.ChantingTime.Value();
  if (!(time > 0)) {
    Invoke(isIgnoreExistsWaitTime);
    return false;
  }
  ChantingStatus = {true, time, isIgnoreExistsWaitTime};
  Unit.OnStartChanting(TriggerEvent());
  return true;
}
bool BaseUnitAction::UpdateChanting(float deltaTime) {
  if (!ChantingStatus.IsEnabled) return true;
  ChantingStatus.TimeLeft -= deltaTime;
  if (ChantingStatus.TimeLeft > 0) return false;
  if (ActionCode() == UnitConst::ActionCode::EX_SKILL) {
    Unit.Status.ReservedExSkillStatus = UnitConst::ReserveExSkillStatusType::RESERVED_STEP_IN_SKIP_CHANTING;
  } else {
    Preload(true);
    if (!IsPreload() || !Invoke(ChantingStatus.IsIgnoreExistsWaitTime)) {
      AbortChanting();
      return true;
    }
  }
  Unit.OnFinishChanting(TriggerEvent());
  ChantingStatus.IsEnabled = false;
  return true;
}
void BaseUnitAction::AbortChanting() {
  if (!ChantingStatus.IsEnabled) return;
  Unit.OnAbortChanting(TriggerEvent());
  ChantingStatus.IsEnabled = false;
}

bool BaseUnitAction::Invoke(bool isIgnoreExistsWaitTime) {
  if (!PreloadInfo) return false;
  InOrder = false;
  const float wait = SkillStatus.WaitTime * SkillStatus.Speed.Value();
  Unit.Status.WaitTime = isIgnoreExistsWaitTime ? wait : Unit.Status.WaitTime + wait;
  ++SkillStatus.InvokeCount;
  Unit.StateEffect.OnActivateTriggerPreloadInvoke(*PreloadInfo);
  PreloadInfo = nullptr;
  return true;
}
bool SkillUnitAction::Invoke(bool isIgnoreExistsWaitTime) {
  if (!BaseUnitAction::Invoke(isIgnoreExistsWaitTime)) return false;
  Unit.Battle.Show([&](BattleView& view) { view.OnSkill(Unit, TriggerEvent()); });
  return true;
}
