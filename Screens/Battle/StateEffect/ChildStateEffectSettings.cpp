/*
 * Decides whether a child state effect applies, how often and to whom. ApplyChild tests the
 * conditions first, then builds the target list, and returns nothing when either step fails.
 * ConditionOptions.IsMatch requires every enabled option block to pass; some blocks also write to
 * a shared MatchStatus, from which ApplyChild derives the repeat count.
 * DeltaStatusLayerOptions::Apply instead narrows a finished target list by comparing a status with
 * that of a reference unit.
 */
#include "Screens/Battle/StateEffect/ChildStateEffectSettings.h"

#include <limits>

#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/StateEffect/StateEffect.h"
#include "Screens/Battle/StateEffect/StateEffectGlobalManager.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/BaseStateEffectTrigger.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using namespace StateEffectConst;
using Child = ChildStateEffectSettings;

namespace {
// Upper limit handed to IsMatchValueCondition for counts that have no maximum of their own.
constexpr int NO_BOUND = std::numeric_limits<int>::max();

// Stacks are looked up by owner and ID together, so the same effect from another owner is not
// counted. Without an owner the count is 0.
int StackCount(const BattleUnit& unit, const BattleUnit* owner, StateEffectID id) {
  return owner ? unit.StateEffect.GetStackCount({owner->Status.BattleUnitId, id}) : 0;
}
int MaxStack(const BattleUnit& unit, const BattleUnit* owner, StateEffectID id) {
  return owner ? unit.StateEffect.GetMaxStack({owner->Status.BattleUnitId, id}) : 0;
}
}  // namespace

void StackLayer::OnGroupShift(int group) { StateEffectMaster::GroupShift(StateEffectID, group); }

void BattleLayerSettings::OnGroupShift(int group) {
  for (auto& layer : AddnlStackLayerList) layer.OnGroupShift(group);
}

// Keeps the units whose status, less that of the reference unit, meets the condition. The units in
// the list must not be null, as they are read unchecked.
void DeltaStatusLayerOptions::Apply(UnitList& targetList, BattleUnit* owner, BattleUnit* fire,
                                    BattleUnit* self) const {
  auto read = [&](BattleUnit* u) -> double {
    auto& s = u->Status;
    switch (Type) {
      case DeltaStatusLayerType::HP_RATIO:
        return s.HPRatioD();
      case DeltaStatusLayerType::TARGET_PRIORITY:
        return s.TargetPriority();
      case DeltaStatusLayerType::TARGET_PRIORITY_RANK:
        return s.TargetPriorityRank;
      case DeltaStatusLayerType::TARGET_PRIORITY_RANK_R:
        return s.TargetPriorityRankR;
      default:
        return s.SPRatioD();
    }
  };
  // A type outside 1 to 5 leaves the list as it is. The test stands before the first read, because
  // the default case there would take any unknown type as the SP ratio.
  if (int(Type) < 1 || int(Type) > 5) return;
  // The target unit of the method is self here. With no reference, by method or because the
  // pointer is null, the base is 0 and the status is compared as it stands.
  BattleUnit* reference = Method == DeltaStatusLayerMethodType::VALUE_FROM_FIRE_UNIT     ? fire
                          : Method == DeltaStatusLayerMethodType::VALUE_FROM_TARGET_UNIT ? self
                          : Method == DeltaStatusLayerMethodType::VALUE_FROM_OWNER_UNIT  ? owner
                                                                                         : nullptr;
  double base = reference ? read(reference) : 0;
  // Methods from 12 up compare the distance and ignore its direction: 0.3 against a base of 0.5
  // gives 0.2 instead of -0.2.
  bool isAbs = int(Method) >= 12;
  targetList.RemoveIf([&](BattleUnit* u) {
    double d = read(u) - base;
    return !IsMatchValueCondition(Condition, Value, isAbs ? std::abs(d) : d,
                                  std::numeric_limits<double>::lowest(), std::numeric_limits<double>::max());
  });
}

bool Child::StageOptionsSettings::IsMatch(const BattleUnit& unit) const {
  auto& stage = unit.Battle.StageStatus;
  // Either flag is enough, and with both off nothing matches.
  return (IsWin && stage.IsFinishWinLine) || (IsLose && stage.IsFinishLoseLine);
}

bool Child::TargetOptionsSettings::IsMatch(const BattleUnit* owner, const BattleUnit* fire) const {
  // Without the flag this passes even when there is no owner; with it the owner must exist and
  // have the firing unit as its last target.
  return !IsTargetSelfByOwner || (owner && owner->LastTarget() == fire);
}

bool Child::UnitUpgradeOptionsSettings::UnitSkillLevelOptionsSettings::IsMatch(
    const BattleUnit* owner) const {
  // Stays 0 without an owner or for an Index the switch does not list. Such a unit fails a minimum
  // above 0 but can still pass a maximum.
  int level = 0;
  if (owner) {
    auto& l = owner->Status.LevelStatus;
    using enum UnitConst::SkillLevelType;
    switch (Index) {
      case EX_SKILL:
        level = l.ExSkill;
        break;
      case SKILL_2:
        level = l.Skill2;
        break;
      case SKILL_3:
        level = l.Skill3;
        break;
      case SKILL_4:
        level = l.Skill4;
        break;
      case SKILL_CATALYST:
        level = l.SkillCatalyst;
        break;
      case SKILL_EQUIP:
        level = l.SkillEquip;
        break;
      case SKILL_INTERIOR:
        level = l.SkillInterior;
        break;
      case JOB_BUFF1:
        level = l.JobBuff1;
        break;
      case JOB_BUFF2:
        level = l.JobBuff2;
        break;
      case JOB_BUFF3:
        level = l.JobBuff3;
        break;
      case JOB_BUFF_EXTRA:
        level = l.JobBuffExtra;
        break;
      case ARTIFACT:
        level = l.Artifact;
        break;
      default:
        break;
    }
  }
  using Bound = StateEffectConst::SkillLevelType;
  // Both bounds are inclusive, and NONE switches a bound off.
  if (MinLevel != Bound::NONE && level < int(MinLevel)) return false;
  return MaxLevel == Bound::NONE || level <= int(MaxLevel);
}
bool Child::UnitUpgradeOptionsSettings::IsMatch(const BattleUnit* owner) const {
  // All entries must match; an empty list passes.
  return std::ranges::all_of(UnitSkillLevelOptionsList, [&](auto& o) { return o.IsMatch(owner); });
}

bool Child::DamageOptionsSettings::IsMatch(const BattleDamageStatus* damage) const {
  // Fails without damage. An ActionCode of NONE and a BuffAttachType of UNIT act as wildcards, and
  // the critical and evasion tests accept either of their two marks.
  return damage && (ActionCode == UnitConst::ActionCode::NONE || ActionCode == damage->ActionCode) &&
         (BuffAttachType == StateEffectConst::BuffAttachType::UNIT ||
          BuffAttachType == damage->BuffAttachType) &&
         (!IsCritical || damage->IsCrt || damage->UnderCrt) &&
         (!IsTimesEva || damage->IsTimesEva || damage->UnderTimesEva);
}

bool Child::SkillStatusOptionsSettings::IsMatch(BattleUnit* owner) const {
  auto* skill = owner ? owner->Status.GetSkillStatus(ActionCode) : nullptr;
  // Only the two counting types are supported; any other type fails, as does an owner without that
  // skill.
  if (!skill || (Type != SkillStatusValueType::CHANTING_COUNT && Type != SkillStatusValueType::INVOKE_COUNT))
    return false;
  int count = Type == SkillStatusValueType::CHANTING_COUNT ? skill->ChantingCount : skill->InvokeCount;
  return IsMatchValueCondition(Condition, Value, count, 0, NO_BOUND);
}

bool Child::StackStatusOptionsSettings::IsMatch(BattleUnit* owner) const {
  if (!owner) return false;
  auto& stack = owner->Status.UnitStack;
  // The current maximum of the stack goes along as the upper limit for the condition.
  return IsMatchValueCondition(Condition, Value, stack.Get(StackType), 0, stack.GetMax(StackType));
}

bool Child::StackOptionsSettings::IsMatch(const StateEffect* parent) const {
  return parent &&
         IsMatchValueCondition(Condition, Value, parent->FireStackCount, 0, parent->Status.MaxStack);
}

bool Child::ScanStackOptionsSettings::IsMatch(const Units& units, MatchStatus& match) const {
  // An ID of 0 leaves the unit null, so an unset ID fails the condition.
  auto* unit = int(StateEffectID) ? StateEffectUtil::GetSingleTargetUnit(Target, units) : nullptr;
  if (!unit) return false;
  int count = StackCount(*unit, units.Owner, StateEffectID);
  if (!IsMatchValueCondition(Condition, Value, count, 0, MaxStack(*unit, units.Owner, StateEffectID)))
    return false;
  // Set only after the condition holds, so a failed scan asks for no repeats.
  if (IsChildRepeatByStack) match.IsChildRepeat = true, match.ScanStackCount = count;
  return true;
}
void Child::ScanStackOptionsSettings::OnGroupShift(int group) {
  StateEffectMaster::GroupShift(StateEffectID, group);
}

bool Child::MultiScanStackOptionsSettings::IsMatch(const Units& units) const {
  if (!int(StateEffectID) || !units.Fire) return false;
  UnitList list;
  switch (Target) {
    case MultiTargetType::ALL:
      for (auto* u : units.Fire->Battle.FieldBattleUnitList) list.push_back(u);
      break;
    case MultiTargetType::ALLY_ALL:
      list = units.Fire->AllyBattleUnitList();
      break;
    case MultiTargetType::RIVAL_ALL:
      list = units.Fire->RivalBattleUnitList();
      break;
    default:
      return false;
  }
  int count = 0, max = 0;
  // Only living units add to the count and to the maximum, so both sums cover the same units:
  // three with 2 of 5 stacks each are tested as 6 of 15.
  for (auto* u : list)
    if (u->Status.IsAlive())
      count += StackCount(*u, units.Owner, StateEffectID), max += MaxStack(*u, units.Owner, StateEffectID);
  return IsMatchValueCondition(Condition, Value, count, 0, max);
}
void Child::MultiScanStackOptionsSettings::OnGroupShift(int group) {
  StateEffectMaster::GroupShift(StateEffectID, group);
}

bool Child::TriggerCountOptionsSettings::IsMatch(BattleUnit* owner) const {
  // An incomplete setting passes here, unlike the stack scans, where an ID of 0 fails.
  if (!int(TriggerEvent) || !int(StateEffectID) || !int(StackType)) return true;
  if (!owner) return false;
  // Each trigger found must meet the condition. When none is found the loop does not run and the
  // result is true.
  for (auto* trigger : owner->StateEffect.FindTriggerList(TriggerEvent, StateEffectID)) {
    int count = StackType == TriggerStackType::PULL_COUNT ? trigger->PullCount : trigger->PullStackCount;
    if (!IsMatchValueCondition(Condition, Value, count, 0, NO_BOUND)) return false;
  }
  return true;
}
void Child::TriggerCountOptionsSettings::StateEffectGroupShift(int group) {
  StateEffectMaster::GroupShift(StateEffectID, group);
}

bool Child::UnitOptionsSettings::UnitOptionDiffStatusRepeatSettings::IsMatch(const BattleUnit& unit,
                                                                             const Units& units,
                                                                             MatchStatus& match) const {
  // A RepeatDiff of 0 fails the whole condition and also keeps the division below from dividing by
  // zero.
  auto* target = RepeatDiff != 0 ? StateEffectUtil::GetSingleTargetUnit(Target, units) : nullptr;
  if (!target) return false;
  auto read = [](const BattleUnit& u, UnitDiffStatusType type) {
    return type == UnitDiffStatusType::CC_HIT_RATIO     ? u.Status.CCHitRatio.Org
           : type == UnitDiffStatusType::CC_EVADE_RATIO ? u.Status.CCEvadeRatio.Org
                                                        : 0.0;
  };
  double a = read(unit, Status), b = read(*target, TargetStatus);
  double diff = Method == UnitDiffMethodType::GREATER_TARGET  ? b - a
                : Method == UnitDiffMethodType::LESSER_TARGET ? a - b
                                                              : 0;
  // Counts the full steps in the difference: 0.35 with a RepeatDiff of 0.1 gives 3. The clamp
  // keeps the result within int before the cast, and a difference of zero or less gives 0 steps.
  int steps = diff > 0 ? int(std::clamp(std::floor(diff / RepeatDiff), 0.0, 1e9)) : 0;
  match.IsChildRepeat = true;
  // One is added after the limit, so 3 steps give 4, or 3 when MaxRepeat is 2. A MaxRepeat of 0 or
  // less sets no limit. The result is at least 1, so a unit without an advantage still matches.
  match.DiffStatusCount = (MaxRepeat > 0 ? std::min(MaxRepeat, steps) : steps) + 1;
  return true;
}

bool Child::UnitOptionsSettings::IsMatch(BattleUnit* unit, const Units& units, MatchStatus& match) const {
  if (!unit) return false;
  auto& s = unit->Status;
  // A mask with any high bit lets through each kind it does not exclude: 65536 rejects type 1,
  // since 1 << 16 is in the mask, and accepts type 2. A mask below 65536 needs a shared low bit.
  int wanted = int(UnitType), type = int(s.UnitType);
  // The high half of the mask excludes kinds, the low half selects them.
  if (wanted && !(wanted & type) && (wanted < 65536 || wanted & type << 16)) return false;
  if (int(CampMask) && !UnitConst::HasCampInMask(int(CampMask), int(s.Camp))) return false;
  if (int(AttackType) && AttackType != s.AttackType) return false;
  if (int(FormationLine) && FormationLine != s.FormationLine) return false;
  // All listed status conditions must hold.
  for (auto& o : StatusConditionList)
    if (!IsMatchValueConditionStatus(unit, o.StatusType, o.Condition, o.Value)) return false;
  return !DiffStatusRepeat.Enabled || DiffStatusRepeat.IsMatch(*unit, units, match);
}

bool Child::ConditionOptionsSettings::IsMatch(const StateEffect* parent, const Units& units,
                                              const BattleDamageStatus* damage, MatchStatus& match) const {
  auto* fire = units.Fire;
  // Without a firing unit the draw is skipped and the other options decide. Moving the draw behind
  // them would change how often Random is asked, and with it the results of later draws.
  if (IsPercent && fire) {  // drawn before anything else is looked at
    double percent = Percent;
    // The unit's delta for the chosen slot is added to the percentage, not multiplied: 30 with a
    // delta of 10 draws at 40.
    if (PercentSlot == FirePercentSlotType::SLOT_1) percent += fire->Status.FirePercentDelta1.GetCurrent();
    if (PercentSlot == FirePercentSlotType::SLOT_2) percent += fire->Status.FirePercentDelta2.GetCurrent();
    if (!fire->Battle.Random.DrawLotsPercent(percent)) return false;
  }
  // Evaluation stops at the first block that fails. Self, fire and owner options write to the same
  // match, so if several use DiffStatusRepeat, the last of them sets DiffStatusCount.
  return (!StageOptions.Enabled || (fire && StageOptions.IsMatch(*fire))) &&
         (!TargetOptions.Enabled || TargetOptions.IsMatch(units.Owner, fire)) &&
         (!UnitUpgradeOptions.Enabled || UnitUpgradeOptions.IsMatch(units.Owner)) &&
         (!DamageOptions.Enabled || DamageOptions.IsMatch(damage)) &&
         (!SelfOptions.Enabled || SelfOptions.IsMatch(units.Self, units, match)) &&
         (!FireOptions.Enabled || FireOptions.IsMatch(fire, units, match)) &&
         (!OwnerOptions.Enabled || OwnerOptions.IsMatch(units.Owner, units, match)) &&
         (!SkillStatusOptions.Enabled || SkillStatusOptions.IsMatch(units.Owner)) &&
         (!StackStatusOptions.Enabled || StackStatusOptions.IsMatch(units.Owner)) &&
         (!StackOptions.Enabled || StackOptions.IsMatch(parent)) &&
         (!ScanStackOptions.Enabled || ScanStackOptions.IsMatch(units, match)) &&
         (!MultiScanStackOptions.Enabled || MultiScanStackOptions.IsMatch(units)) &&
         (!TriggerCountOptions.Enabled || TriggerCountOptions.IsMatch(units.Owner));
}

std::optional<Child::PresetTargetInfo> Child::ApplyChild(const BaseBasicEffect* route, const Units& units,
                                                         const BattleDamageStatus* damage) const {
  if (!int(StateEffectID)) return {};
  // Starts fresh on each call, so repeat counts do not carry over from an earlier attempt.
  MatchStatus match;
  if (ConditionOptions.Enabled &&
      !ConditionOptions.IsMatch(route ? route->Parent : nullptr, units, damage, match))
    return {};
  PresetTargetInfo info;
  // The fixed count is multiplied by the one from the conditions: 2 and 3 give 6. If no condition
  // asked for repeats, the factor is 1.
  info.RepeatCount = ChildRepeatCount * (match.IsChildRepeat ? match.RepeatCount() : 1);
  auto& list = info.PresetTargetList;
  // With a layer the targets are searched by status and can fall back on Failover, and the around
  // search spreads from the units found. Without one they come from GetTargetLayerList, and the
  // around search goes by formation.
  if (Target.Layer != TargetLayer::NONE) {
    list = StateEffectUtil::GetDynamicTargetList(units, Target, &Failover, TargetCount, IsTargetCountFailover,
                                                 IsIgnoreInvalidTarget);
    if (!list.empty() && AroundOptions.Enabled)
      list = StateEffectUtil::GetDynamicAroundListByTargetList(units, list, AroundOptions,
                                                               IsIgnoreInvalidTarget);
  } else {
    list = StateEffectUtil::GetTargetLayerList(units, Target);
    // The list found first only decides whether the search runs; its result then replaces that
    // list.
    if (!list.empty() && AroundOptions.Enabled)
      list = StateEffectUtil::GetDynamicAroundListByFormation(units, AroundOptions, IsIgnoreInvalidTarget);
  }
  // Tested after the around search, which can also come back empty.
  if (list.empty()) return {};
  return info;
}

// Shifts the ID of the child and those nested in its options, whether or not the options are
// enabled. An option block that gains an ID needs its call here too, or it would keep pointing to
// the old group.
void Child::OnGroupShift(int group) {
  StateEffectMaster::GroupShift(StateEffectID, group);
  ConditionOptions.ScanStackOptions.OnGroupShift(group);
  ConditionOptions.MultiScanStackOptions.OnGroupShift(group);
  ConditionOptions.TriggerCountOptions.StateEffectGroupShift(group);
  AroundOptions.Target.OnGroupShift(group);
  AroundOptions.Failover.OnGroupShift(group);
  Target.OnGroupShift(group);
  Failover.OnGroupShift(group);
}
