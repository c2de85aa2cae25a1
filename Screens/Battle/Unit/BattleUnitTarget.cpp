// How a unit finds whom to attack, to heal and to follow.
#include <limits>

#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using StateEffectConst::TargetLayer;
using UnitConst::TeamType;

UnitList BattleUnit::FieldUnits(TeamType team) const {
  if (team != TeamType::PLAYER && team != TeamType::ENEMY) return {};
  auto& units = team == TeamType::PLAYER ? Battle.PlayerBattleUnitList : Battle.EnemyBattleUnitList;
  return UnitList(units.begin(), units.end());
}
UnitList BattleUnit::TruthAllyBattleUnitList() const { return FieldUnits(Status.Team); }
UnitList BattleUnit::TruthRivalBattleUnitList() const { return FieldUnits(Status.EnemyTeam()); }
UnitList BattleUnit::AllyBattleUnitList() const {
  return StateEffect.IsReverseTarget() ? TruthRivalBattleUnitList() : TruthAllyBattleUnitList();
}
UnitList BattleUnit::RivalBattleUnitList() const {
  return StateEffect.IsReverseTarget() ? TruthAllyBattleUnitList() : TruthRivalBattleUnitList();
}
UnitList BattleUnit::VisibleOnly(UnitList units) const {
  units.RemoveIf([this](BattleUnit* unit) {
    return !unit->Status.IsAlive() || unit->StateEffect.IsAway() || unit->StateEffect.IsStealthValid(Status);
  });
  return units;
}

static bool IsAlive(const BattleUnit* unit) { return unit && unit->Status.IsAlive(); }

BattleUnit* BattleUnit::Target() {
  BattleUnit* target = ForceTarget;
  if (!IsAlive(target)) {
    if (!IsAlive(TargetRaw)) {
      TargetRaw = nullptr;
      if (!_targetRule || _targetRule->Layer == TargetLayer::ATTACK_TARGET)
        SetDefaultTarget();
      else
        ChangeTarget(this, this, this, *_targetRule, *_targetFailover);
    }
    target = TargetRaw;
  }
  if (target != _prevTarget) {
    _prevTarget = target;
    StateEffect.OnChangeTarget();
  }
  return target;
}
BattleUnit* BattleUnit::LastTarget() const {
  if (IsAlive(ForceTarget)) return ForceTarget;
  return IsAlive(TargetRaw) ? TargetRaw : nullptr;
}

// The rival that draws most attention, and of equals the nearest.
void BattleUnit::SetDefaultTarget() {
  UnitList candidates = VisibleOnly(RivalBattleUnitList());
  if (candidates.empty()) return;
  if (candidates.size() > 1) {
    double best = -std::numeric_limits<double>::infinity();
    for (auto* unit : candidates) {
      auto& value = unit->Status.TargetOrderValue;
      value = unit->Status.TargetPriority() * 100.0 - double(Position.GetFirstLayoutDistance(unit->Position));
      best = std::max(best, value);
    }
    candidates.RemoveIf([best](BattleUnit* unit) { return unit->Status.TargetOrderValue != best; });
  }
  TargetRaw = candidates.size() == 1 ? candidates[0] : Battle.Random.GetUnit(candidates, false);
}
void BattleUnit::ResetTarget() {
  TargetRaw = nullptr;
  Target();
}

BattleUnit* BattleUnit::ChooseByRule(BattleUnit* ownerUnit, BattleUnit* fireUnit, BattleUnit* selfUnit,
                                     const BattleTargetSettings& rule, const BattleTargetSettings* failover) {
  // The selection takes the firing unit for the receiver and the other way round. Recorded battles rest on
  // it.
  ChildStateEffectSettings::Units units{.Owner = ownerUnit, .Fire = selfUnit, .Self = fireUnit};
  UnitList found = StateEffectUtil::GetDynamicTargetList(units, rule, failover, 1, false, false);
  return found.empty() ? nullptr : found[0];
}

void BattleUnit::ChangeTarget(BattleUnit* ownerUnit, BattleUnit* fireUnit, BattleUnit* selfUnit,
                              const BattleTargetSettings& rule, const BattleTargetSettings& failover) {
  if (_isRunningChangeTarget) {  // the choice itself reads this target
    SetDefaultTarget();
    return;
  }
  _isRunningChangeTarget = true;
  TargetRaw = nullptr;
  _targetRule = &rule;
  _targetFailover = &failover;
  if (auto* target = ChooseByRule(ownerUnit, fireUnit, selfUnit, rule, &failover)) TargetRaw = target;
  _isRunningChangeTarget = false;
}

BattleUnit* BattleUnit::HealTarget() {
  if (IsAlive(HealTargetRaw)) return HealTargetRaw;
  HealTargetRaw = nullptr;
  if (!_healTargetRule || _healTargetRule->Layer == TargetLayer::HEAL_TARGET)
    SetDefaultHealTarget();
  else
    ChangeHealTarget(this, this, this, *_healTargetRule);
  return HealTargetRaw;
}
// The ally with the least of its HP left.
void BattleUnit::SetDefaultHealTarget() {
  UnitList candidates = VisibleOnly(AllyBattleUnitList());
  double least = std::numeric_limits<double>::infinity();
  for (auto* unit : candidates) least = std::min(least, unit->Status.HPRatioD());
  candidates.RemoveIf([least](BattleUnit* unit) { return unit->Status.HPRatioD() != least; });
  HealTargetRaw = candidates.size() == 1 ? candidates[0] : Battle.Random.GetUnit(candidates, false);
}
void BattleUnit::ChangeHealTarget(BattleUnit* ownerUnit, BattleUnit* fireUnit, BattleUnit* selfUnit,
                                  const BattleTargetSettings& rule) {
  if (_isRunningChangeHealTarget) {
    SetDefaultHealTarget();
    return;
  }
  _isRunningChangeHealTarget = true;
  HealTargetRaw = nullptr;
  _healTargetRule = &rule;
  if (auto* target = ChooseByRule(ownerUnit, fireUnit, selfUnit, rule, nullptr)) HealTargetRaw = target;
  _isRunningChangeHealTarget = false;
}

BattleUnit* BattleUnit::FollowTarget() {
  if (!FollowTargetRaw) {
    if (!_followTargetRule || _followTargetRule->Layer == TargetLayer::FOLLOW_TARGET)
      FollowTargetRaw = FollowTargetOrg;
    else
      ChangeFollowTarget(this, this, this, *_followTargetRule);
  }
  return IsAlive(FollowTargetRaw) ? FollowTargetRaw : nullptr;
}
void BattleUnit::ChangeFollowTarget(BattleUnit* ownerUnit, BattleUnit* fireUnit, BattleUnit* selfUnit,
                                    const BattleTargetSettings& rule) {
  if (_isRunningChangeFollowTarget) {
    FollowTargetRaw = FollowTargetOrg;
    return;
  }
  _isRunningChangeFollowTarget = true;
  FollowTargetRaw = nullptr;
  _followTargetRule = &rule;
  if (auto* target = ChooseByRule(ownerUnit, fireUnit, selfUnit, rule, nullptr)) FollowTargetRaw = target;
  _isRunningChangeFollowTarget = false;
}
void BattleUnit::InitFollowTarget() {
  if (Status.FollowSlotId == 0) return;
  FollowTargetOrg = FollowTargetRaw = nullptr;
  for (auto* unit : TruthAllyBattleUnitList())
    if (unit->Status.SlotId == Status.FollowSlotId) {
      FollowTargetOrg = FollowTargetRaw = unit;
      return;
    }
}
