/*
 * Answers conditions and translates between the engine's codes. Comparisons funnel into one
 * template, Match; IsMatchValueConditionStatus first reads a figure from the unit and supplies the
 * bounds that give MIN and MAX their meaning. The other functions turn triggers, levels,
 * state-effect ids and attack types into codes of another enumeration, several of them by number
 * ranges, so they depend on the numeric values in the header. No state is kept between calls.
 */
#include "Screens/Battle/StateEffect/StateEffectConst.h"

#include <limits>

#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"
#include "Screens/Battle/Unit/BattleUnit.h"

namespace StateEffectConst {
namespace {
// FOLLOWING and ABOVE include the value, UNDER and UPPER leave it out: with value 3 and current 3
// the first two match and the last two do not. Doubles are compared exactly, without a tolerance.
template <class T>
bool Match(ValueConditionType type, T value, T current, T min, T max) {
  switch (type) {
    case ValueConditionType::EQUAL:
      return current == value;
    case ValueConditionType::FOLLOWING:
      return current <= value;
    case ValueConditionType::ABOVE:
      return current >= value;
    case ValueConditionType::UNDER:
      return current < value;
    case ValueConditionType::UPPER:
      return current > value;
    case ValueConditionType::MIN:
      return current == min;
    case ValueConditionType::MAX:
      return current == max;
    case ValueConditionType::NOT_MIN:
      return current != min;
    case ValueConditionType::NOT_MAX:
      return current != max;
  }
  // Reached only by a number outside the enumeration, which therefore passes.
  return true;
}
}  // namespace

bool IsMatchValueCondition(ValueConditionType type, int value, int current, int min, int max) {
  return Match(type, value, current, min, max);
}
bool IsMatchValueCondition(ValueConditionType type, double value, double current, double min, double max) {
  return Match(type, value, current, min, max);
}
bool IsMatchValueCondtionCompare(ValueConditionCompareType type, double value, double diff) {
  // The first five numbers mean the same in both enumerations, so a cast is enough. Others fail
  // here instead of reaching Match, which would accept some of them. The zero bounds are not read
  // by these five.
  return int(type) >= 0 && int(type) <= 4 && Match(ValueConditionType(int(type)), value, diff, 0.0, 0.0);
}

bool IsMatchValueConditionStatus(BattleUnit* unit, ValueConditionStatusType statusType,
                                 ValueConditionType condition, double value) {
  if (!unit) return false;
  auto& status = unit->Status;
  auto match = [&](double current, double min, double max) {
    return IsMatchValueCondition(condition, value, current, min, max);
  };
  constexpr double highest = std::numeric_limits<double>::max();
  switch (statusType) {
    case ValueConditionStatusType::HP_RATIO:
      return match(status.HPRatioD(), 0, 1);
    case ValueConditionStatusType::SP_VALUE:
      return match(status.Sp(), 0, status.MaxSp);
    case ValueConditionStatusType::TARGET_PRIORITY_VALUE:
      return match(status.TargetPriority(), 0, highest);
    case ValueConditionStatusType::TARGET_PRIORITY_RANK_WITHIN_ALLY: {
      int alive = 0;
      for (auto* u : unit->Battle.FieldBattleUnitList)
        alive += u->Status.Team == status.Team && u->Status.IsAlive();
      // With four living allies on the field, rank 1 matches MIN and rank 4 matches MAX.
      return match(status.TargetPriorityRank, 1, alive);
    }
    case ValueConditionStatusType::TARGETING_SELF_RIVAL_COUNT: {
      int alive = 0, targeting = 0;
      for (auto* u : unit->RivalBattleUnitList())
        if (u->Status.IsAlive()) ++alive, targeting += u->Target() == unit;
      // MAX means that every living rival targets this unit. Without a living rival both bounds
      // are 0, so MIN and MAX both match.
      return match(targeting, 0, alive);
    }
    case ValueConditionStatusType::TOTAL_SHIELD_HP_VALUE:
      return match(double(unit->StateEffect.Shield.LastTotalShieldHp), 0, highest);
    default:
      // A status that is not handled counts as 0 with both bounds 0, so MIN, MAX and EQUAL with
      // value 0 match.
      return match(0, 0, 0);
  }
}

UnitConst::ActionCode GetActionCodeFromTriggerEvent(TriggerEvent type) {
  int v = int(type);
  // For example, 112 - 90 = 22, the action code of the second skill.
  if (v >= 111 && v <= 114) return UnitConst::ActionCode(v - 90);
  return type == TriggerEvent::ATTACK ? UnitConst::ActionCode::NORMAL_ATTACK : UnitConst::ActionCode::NONE;
}

UnitConst::SkillIndex GetSkillIndexFromLevelType(LevelType type) {
  int v = int(type);
  if (v >= 11 && v <= 14) return UnitConst::SkillIndex(v + 10);
  if (v >= 21 && v <= 24) return UnitConst::SkillIndex(v);
  // A combined level belongs to the equipment, not to the skill: 112 gives SKILL_EQUIP, and 1012
  // below gives SKILL_INTERIOR.
  if (v == 100 || v == 200 || (v >= 111 && v <= 124)) return UnitConst::SkillIndex::SKILL_EQUIP;
  if (v == 1000 || v == 2000 || (v >= 1011 && v <= 1024)) return UnitConst::SkillIndex::SKILL_INTERIOR;
  return {};
}

UnitConst::SkillIndex GetSkillIndexFromStateEffectID(StateEffectID stateEffectID) {
  if (int(stateEffectID) > 9999) return {};
  // Only the hundreds and tens digits count: 3125 % 1000 = 125, and 125 / 10 = 12 gives SKILL_2.
  switch (int(stateEffectID) % 1000 / 10) {
    case 10:
      return UnitConst::SkillIndex::NORMAL_ATTACK;
    case 11:
      return UnitConst::SkillIndex::EX_SKILL;
    case 12:
      return UnitConst::SkillIndex::SKILL_2;
    case 13:
      return UnitConst::SkillIndex::SKILL_3;
    case 14:
      return UnitConst::SkillIndex::SKILL_4;
    case 20:
      return UnitConst::SkillIndex::SKILL_EQUIP;
    case 21:
      return UnitConst::SkillIndex::SKILL_INTERIOR;
    default:
      return {};
  }
}

BuffAttackType ToBuffAttackType(UnitConst::AttackType type) {
  return type == UnitConst::AttackType::PHYSICS ? BuffAttackType::PHYSICS
         : type == UnitConst::AttackType::MAGIC ? BuffAttackType::MAGIC
                                                : BuffAttackType::BOTH;
}
RefBuffAttackType AttackTypeToBuffAttackType(UnitConst::AttackType type) {
  return type == UnitConst::AttackType::PHYSICS ? RefBuffAttackType::PHYSICS
         : type == UnitConst::AttackType::MAGIC ? RefBuffAttackType::MAGIC
                                                : RefBuffAttackType::NONE;
}

}  // namespace StateEffectConst
