/*
 * Decides when one trigger may fire and carries the firing out. After Init has tied it to its
 * units and settings, GetPresetTargetList checks the timing and finds the targets, and Pull
 * invokes the child on them and books the firing. Pull itself tests neither cool time, count nor
 * cycle, so the question has to come first. The methods share LastPullUpTime, PullCount and Cycle,
 * and time is read from the UpTime of TriggerUnit.
 */
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"

#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using StateEffectConst::TriggerCycleControlType;

bool BaseStateEffectTrigger::Init(int triggerNumber, const TriggerSettings& settings, BattleUnit& ownerUnit,
                                  BattleUnit& triggerUnit, bool isInterval) {
  TriggerNumber = triggerNumber;
  // Only the address is kept, so the settings and both units must outlive the trigger.
  Settings = &settings;
  OwnerUnit = &ownerUnit;
  TriggerUnit = &triggerUnit;
  IsInterval = isInterval;
  GlobalSefID = {ownerUnit.Status.BattleUnitId, settings.ChildSettings.StateEffectID};
  MaxCoolTime = {settings.CoolTime, 0};
  if (!ownerUnit.Battle.StateEffectGlobal->Find(GlobalSefID)) return false;
  // With FirstCoolTime 3 and CoolTime 10 this is -7, so CoolTimeLeft gives 3 at UpTime 0 and
  // reaches 0 at UpTime 3.
  LastPullUpTime = settings.FirstCoolTime - MaxCoolTime.Value();  // ready when the first cool time has passed
  MaxPullCount = settings.PullQuantity;
  return true;
}

float BaseStateEffectTrigger::CoolTimeLeft() const {
  return std::max(0.f, LastPullUpTime + MaxCoolTime.Value() - TriggerUnit->StateEffect.UpTime);
}

bool BaseStateEffectTrigger::VerifyCondition() const {
  // A default id means that Init has not given the trigger a child to fire.
  if (GlobalSefID == ::GlobalSefID()) return false;
  if (MaxPullCount >= 1 && PullCount >= MaxPullCount) return false;
  return MaxCoolTime.Value() <= 0 || CoolTimeLeft() <= 0;
}

std::optional<BaseStateEffectTrigger::PresetTargetInfo> BaseStateEffectTrigger::GetPresetTargetList(
    BattleUnit* inheritTargetUnit, const BattleDamageStatus* damage, bool isVerifyCondition) const {
  if (isVerifyCondition && !VerifyCondition()) return {};
  int index = Settings->CycleIndex;
  // With CycleIndex 2 and CycleMax 3, EQUAL fires in cycle 2, FOLLOWING in 2 and 3, and ABOVE in 1
  // and 2.
  switch (Settings->CycleControl) {
    case TriggerCycleControlType::EQUAL:
      if (index != Cycle) return {};
      break;
    case TriggerCycleControlType::FOLLOWING:
      if (index > Cycle) return {};
      break;
    case TriggerCycleControlType::ABOVE:
      if (index < Cycle) return {};
      break;
  }
  return Settings->ChildSettings.ApplyChild(nullptr, {OwnerUnit, TriggerUnit, inheritTargetUnit}, damage);
}

bool BaseStateEffectTrigger::Pull(InvokeInfo* invokeInfo, StateEffectConst::TriggerEvent triggerEvent,
                                  UnitList* presetTargetList, int repeatCount, BattleDamageStatus& damage) {
  if (presetTargetList) {
    auto& arena = TriggerUnit->Battle.Arena;
    if (!invokeInfo) invokeInfo = arena.New<InvokeInfo>();
    invokeInfo->TriggerEvent = triggerEvent;
    // Edits the caller's list, which afterwards holds just the units that were invoked.
    presetTargetList->RemoveIf(
        [&](BattleUnit* u) { return !u || (!Settings->IsIgnoreIsDead && u->Status.IsDead()); });
    if (auto& trace = TriggerUnit->Battle.StateEffectGlobal->Trace; trace && !presetTargetList->empty())
      trace->OnTrigger(triggerEvent, *TriggerUnit, *presetTargetList);
    // Walks a copy, so the loop stays valid should an invoked effect lead to a change of the list.
    for (auto* unit : UnitList(*presetTargetList))
      unit->StateEffect.Invoke(*invokeInfo, *OwnerUnit, *TriggerUnit, GlobalSefID, repeatCount,
                               damage.CreateSubInstance(arena));
  }
  // Without a target nothing is booked: neither the cool time nor one of the limited firings is
  // spent.
  if (!IsInterval && (!presetTargetList || presetTargetList->empty())) return false;
  ++PullCount;
  ++PullStackCount;
  LastPullUpTime = TriggerUnit->StateEffect.UpTime;
  return true;
}

void BaseStateEffectTrigger::NextCycle() {
  // With CycleMax 3 the positions run 1, 2, 3, 1; below 2 the cycle stays where it is.
  if (Settings->CycleMax >= 2 && ++Cycle > Settings->CycleMax) Cycle = 1;
}

bool BaseStateEffectTrigger::IsAttack(const BattleDamageStatus& damage) {
  return damage.ActionCode == UnitConst::ActionCode::NORMAL_ATTACK;
}
bool BaseStateEffectTrigger::IsActiveSkill1(const BattleDamageStatus& damage) {
  return damage.ActionCode == UnitConst::ActionCode::EX_SKILL;
}
bool BaseStateEffectTrigger::IsActiveSkill2(const BattleDamageStatus& damage) {
  return damage.ActionCode == UnitConst::ActionCode::SKILL_2;
}
