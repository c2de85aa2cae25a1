/*
 * Turns targeting rules into lists of units, and level types into numbers. GetDynamicTargetList is
 * the full path: GetTargetLayerList takes the units of a layer from BaseList and narrows them with
 * the filters, then the orders, the validity check and the cut follow, and a failover rule may
 * step in. GetLevel stands apart and reads nothing but the status it is given. Reading Target() or
 * HealTarget() can itself choose a target, so the moment and the number of these reads must be
 * kept when code is moved.
 */
#include "Screens/Battle/StateEffect/StateEffectUtil.h"

#include <array>
#include <limits>
#include <optional>

#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"

namespace StateEffectUtil {
using namespace StateEffectConst;
namespace {

// lowest() is the most negative double, whereas min() would be the smallest positive one. The pair
// serves as a range without real bounds.
constexpr double LOWEST = std::numeric_limits<double>::lowest(), HIGHEST = std::numeric_limits<double>::max();

template <class List, class F>
UnitList AliveIf(const List& from, F&& match) {
  // Builds a new list in the order of the source. The match is tried only on living units, which
  // AliveWithout relies on.
  UnitList list;
  for (auto* u : from)
    if (u->Status.IsAlive() && match(u)) list.push_back(u);
  return list;
}
template <class List>
UnitList AliveOnly(const List& from) {
  return AliveIf(from, [](BattleUnit*) { return true; });
}
// Drops null but does not ask whether the unit is alive, so layers that name a single unit can
// yield a dead one.
UnitList One(BattleUnit* unit) {
  UnitList list;
  if (unit) list.push_back(unit);
  return list;
}

// Read at most once, while the first candidate is tested: the read may choose a target.
template <class Read>
UnitList AliveWithout(const UnitList& from, Read&& read) {
  BattleUnit* out = nullptr;
  bool isRead = false;
  return AliveIf(from, [&](BattleUnit* u) {
    // Since dead units never get this far, a side with nobody alive leaves the target unread and
    // draws nothing. Reading it ahead of the loop would add a draw in that case and shift the
    // later ones.
    if (!isRead) out = read(), isRead = true;
    return u != out;
  });
}

UnitList BaseList(const Units& units, TargetLayer layer) {
  BattleUnit *fire = units.Fire, *self = units.Self;
  using enum TargetLayer;
  // These layers are settled first because they work without a firing unit. NONE stands for
  // units.Self and SELF for units.Fire, so the two must not be swapped by their names.
  switch (layer) {
    case NONE:
      return One(self);
    case SELF:
      return One(fire);
    case OWNER:
      return One(units.Owner);
    case ATTACK_TARGET_OF_INHERIT_TARGET:
      return One(self ? self->Target() : nullptr);
    default:
      break;
  }
  // From here on sides are seen from the firing unit. Without one even ALL and the ADMIN layers,
  // which depend on no side, come out empty, as the battle is reached through it.
  if (!fire) return {};
  auto& battle = fire->Battle;
  auto attackTargetOf = [](BattleUnit* unit) { return One(unit ? unit->Target() : nullptr); };
  auto byDist = [](UnitList side, UnitConst::AttackDistType type) {
    return AliveIf(side, [=](BattleUnit* u) { return u->Status.AttackDistType == type; });
  };
  auto byLine = [](UnitList side, UnitConst::FormationLine line) {
    return AliveIf(side, [=](BattleUnit* u) { return u->Status.FormationLine == line; });
  };
  // The side is passed by value, so removing the living does not touch the unit's own list.
  auto dead = [](UnitList side) {
    side.RemoveIf([](BattleUnit* u) { return !u->Status.IsDead(); });
    return side;
  };
  switch (layer) {
    case FOLLOW_TARGET:
      return One(fire->FollowTarget());
    case ATTACK_TARGET_OF_FOLLOW_TARGET:
      return attackTargetOf(fire->FollowTarget());
    case ATTACK_TARGET_OF_ATTACK_TARGET:
      return attackTargetOf(fire->Target());
    case ATTACK_TARGET_OF_HEAL_TARGET:
      return attackTargetOf(fire->HealTarget());
    case ATTACK_TARGET:
      return One(fire->Target());
    case ENEMY_ALL:
      return AliveOnly(fire->RivalBattleUnitList());
    case ENEMY_ALL_WITHOUT_TARGET:
      return AliveWithout(fire->RivalBattleUnitList(), [&] { return fire->Target(); });
    case ENEMY_ALL_WITHOUT_SELF:
      return AliveWithout(fire->RivalBattleUnitList(), [&] { return self; });
    case ENEMY_ATTACK_TARGET_IS_SELF:
      // Reads the target of each living rival in list order, and each of these reads may choose.
      return AliveIf(fire->RivalBattleUnitList(), [&](BattleUnit* u) { return u->Target() == fire; });
    case ENEMY_DEAD:
      return dead(fire->RivalBattleUnitList());
    case ENEMY_ALL_WITH_DEAD:
      return fire->RivalBattleUnitList();
    case ENEMY_VANGUARD:
      return byDist(fire->RivalBattleUnitList(), UnitConst::AttackDistType::VANGUARD);
    case ENEMY_MIDDLEGUARD:
      return byDist(fire->RivalBattleUnitList(), UnitConst::AttackDistType::MIDDLEGUARD);
    case ENEMY_REARGUARD:
      return byDist(fire->RivalBattleUnitList(), UnitConst::AttackDistType::REARGUARD);
    case ENEMY_FORMATION_LINE_FRONT:
      return byLine(fire->RivalBattleUnitList(), UnitConst::FormationLine::FRONT);
    case ENEMY_FORMATION_LINE_BACK:
      return byLine(fire->RivalBattleUnitList(), UnitConst::FormationLine::BACK);
    case ENEMY_FRONT: {
      auto list = AliveIf(fire->RivalBattleUnitList(), [&](BattleUnit* u) {
        return u->Position.FirstLayout == fire->Position.RivalFirstLayout;
      });
      // Several living rivals may share the layout position, but at most one is returned.
      list.Cut(1);
      return list;
    }
    case HEAL_TARGET:
      return One(fire->HealTarget());
    case FRIENDLY_ALL:
      return AliveOnly(fire->AllyBattleUnitList());
    case FRIENDLY_OTHERS:
      return AliveWithout(fire->AllyBattleUnitList(), [&] { return fire; });
    case FRIENDLY_ALL_WITHOUT_HEAL_TARGET:
      return AliveWithout(fire->AllyBattleUnitList(), [&] { return fire->HealTarget(); });
    case FRIENDLY_ALL_WITHOUT_SELF:
      return AliveWithout(fire->AllyBattleUnitList(), [&] { return self; });
    case FRIENDLY_DEAD:
      return dead(fire->AllyBattleUnitList());
    case FRIENDLY_ALL_WITH_DEAD:
      return fire->AllyBattleUnitList();
    case FRIENDLY_VANGUARD:
      return byDist(fire->AllyBattleUnitList(), UnitConst::AttackDistType::VANGUARD);
    case FRIENDLY_MIDDLEGUARD:
      return byDist(fire->AllyBattleUnitList(), UnitConst::AttackDistType::MIDDLEGUARD);
    case FRIENDLY_REARGUARD:
      return byDist(fire->AllyBattleUnitList(), UnitConst::AttackDistType::REARGUARD);
    case FRIENDLY_FORMATION_LINE_FRONT:
      return byLine(fire->AllyBattleUnitList(), UnitConst::FormationLine::FRONT);
    case FRIENDLY_FORMATION_LINE_BACK:
      return byLine(fire->AllyBattleUnitList(), UnitConst::FormationLine::BACK);
    case ALL:
      return AliveOnly(battle.FieldBattleUnitList);
    case ALL_OTHERS:
      return AliveIf(battle.FieldBattleUnitList, [&](BattleUnit* u) { return u != fire; });
    case ADMIN:
      return One(battle.AdminUnit);
    case ADMIN_PLAYER_ALL:
      return AliveOnly(battle.PlayerBattleUnitList);
    case ADMIN_ENEMY_ALL:
      return AliveOnly(battle.EnemyBattleUnitList);
    default:
      return {};
  }
}

// The tens of a layer name a trait of the unit, the ones its value: JOB_TANK is 32.
constexpr int TraitOf(AddnlTargetLayer layer) { return int(layer) / 10; }
// NONE and numbers that are not among the enum's names have no rule. GetTargetLayerList skips such
// entries, while IsMatchAddnlTargetLayer answers false for them.
bool HasRule(AddnlTargetLayer layer) {
  return layer != AddnlTargetLayer::NONE && NamesOf(layer).Find(int64_t(layer));
}

void FilterByPriority(UnitList& list, const Units& units, const TargetPriorityLayerOptions& o) {
  // VALUE compares the bare priority, as base stays 0. With a base the difference counts: a
  // priority of 130 against a base of 100 is tested as 30.
  double min = LOWEST, max = HIGHEST, base = 0;
  using enum TargetPriorityLayerMethodType;
  switch (o.Type) {
    case VALUE:
      break;
    case VALUE_FROM_FIRE_UNIT:
      if (units.Fire) base = units.Fire->Status.TargetPriority();
      break;
    case VALUE_FROM_OWNER_UNIT:
      if (units.Owner) base = units.Owner->Status.TargetPriority();
      break;
    case VALUE_FROM_TARGET_UNIT:
      if (!units.Fire || !units.Fire->Target()) return list.clear();
      if (units.Self) base = units.Self->Status.TargetPriority();
      break;
    case RANK: {
      // The ranks must be counted over the full list, but RemoveIf below shrinks it, hence the
      // copy.
      UnitList all = list;
      auto rank = [&](double priority) {
        double r = 1;
        // One plus the number of living units with a strictly higher priority, so equals share a
        // rank: priorities 50, 40, 40 and 10 give ranks 1, 2, 2 and 4.
        for (auto* u : all) r += u->Status.IsAlive() && u->Status.TargetPriority() > priority;
        return r;
      };
      min = 1;
      // The last rank matters only to these two conditions. It is the rank of the lowest living
      // priority, not the number of units: 50, 40 and 40 end at rank 2. If nobody is alive it is
      // 1.
      if (o.Condition == ValueConditionType::MAX || o.Condition == ValueConditionType::NOT_MAX) {
        double smallest = HIGHEST;
        for (auto* u : all)
          if (u->Status.IsAlive()) smallest = std::min(smallest, u->Status.TargetPriority());
        max = rank(smallest);
      }
      return list.RemoveIf([&](BattleUnit* u) {
        return !IsMatchValueCondition(o.Condition, o.Value, rank(u->Status.TargetPriority()), min, max);
      });
    }
    // An unknown method leaves the list unfiltered.
    default:
      return;
  }
  list.RemoveIf([&](BattleUnit* u) {
    return !IsMatchValueCondition(o.Condition, o.Value, u->Status.TargetPriority() - base, min, max);
  });
}

}  // namespace

int AliveCount(const UnitList& list) {
  int n = 0;
  for (auto* u : list) n += u->Status.IsAlive();
  return n;
}

// Each filter can only narrow what the ones before it left, so a unit has to pass them all. The
// loops stop as soon as nobody is left.
UnitList GetTargetLayerList(const Units& units, const BattleLayerSettings& layer) {
  UnitList list = BaseList(units, layer.Layer);
  if (layer.Layer == TargetLayer::ENEMY_FRONT) return list;  // taken as it is
  for (auto addnl : layer.AddnlLayerList) {
    if (list.empty()) break;
    // An entry without a rule has to be skipped here: IsMatchAddnlTargetLayer would refuse every
    // unit for it and empty the list.
    if (HasRule(addnl)) list.RemoveIf([&](BattleUnit* u) { return !IsMatchAddnlTargetLayer(*u, addnl); });
  }
  for (auto& stack : layer.AddnlStackLayerList) {
    if (list.empty()) break;
    // The id pairs the effect with the owner, so the stacks asked for are those of this owner's
    // effect; without an owner the id carries 0. The upper bound is read from each unit on its
    // own.
    GlobalSefID id(units.Owner ? units.Owner->Status.BattleUnitId : 0, stack.StateEffectID);
    list.RemoveIf([&](BattleUnit* u) {
      return !IsMatchValueCondition(stack.Condition, stack.Value, u->StateEffect.GetStackCount(id), 0,
                                    u->StateEffect.GetMaxStack(id));
    });
  }
  for (auto& delta : layer.AddnlDeltaStatusLayerOptionsList) {
    if (list.empty()) break;
    delta.Apply(list, units.Owner, units.Fire, units.Self);
  }
  if (!list.empty() && layer.AddnlTargetPriorityLayerOptions.Enabled)
    FilterByPriority(list, units, layer.AddnlTargetPriorityLayerOptions);
  return list;
}

UnitList GetDynamicTargetList(const Units& units, const BattleTargetSettings& target,
                              const BattleTargetSettings* failover, int targetCount,
                              bool isTargetCountFailover, bool isIgnoreInvalidTarget) {
  UnitList list = GetTargetLayerList(units, target);
  if (!list.empty()) {
    // The main order runs after the second one and so has the last word on who stands in front at
    // the cut.
    list = GetOrderTargetList(std::move(list), units.Fire, target.SecondOrder, targetCount);
    list = GetOrderTargetList(std::move(list), units.Fire, target.Order, targetCount);
    // Invalid units go before the cut below, so that one who is away or hidden does not take up a
    // place. Stealth is judged against the firing unit; without one, neither check is made.
    if (!isIgnoreInvalidTarget && units.Fire)
      list.RemoveIf([&](BattleUnit* u) {
        return u->StateEffect.IsAway() || u->StateEffect.IsStealthValid(units.Fire->Status);
      });
    // A count of 0 or less means no limit.
    if (targetCount > 0) list.Cut(targetCount);
    using enum TargetOrder;
    // Noted after the cut, so only units that were really chosen count as used.
    if (units.Fire && (target.Order == UNIQUE_RANDOM_START || target.Order == UNIQUE_RANDOM ||
                       target.Order == UNIQUE_RANDOM_CYCLE)) {
      for (auto* u : list) units.Fire->UsedUniqueRandomTargetList.push_back(u);
    }
  }
  if (!failover || failover->Layer == TargetLayer::NONE) return list;
  // Kept as a lambda so that the failover is evaluated, with its draws and its notes of used
  // units, only when it is needed. It passes no failover of its own, which ends the recursion
  // after one step.
  auto second = [&] {
    return GetDynamicTargetList(units, *failover, nullptr, targetCount, false, isIgnoreInvalidTarget);
  };
  if (list.empty()) return second();
  if (!isTargetCountFailover || (targetCount > 0 && list.size() >= targetCount)) return list;
  // With a count of 3, a first list A, B and a second list B, C, D give A, B, C. The failover is
  // asked for the full count and not just for the missing places, since some of its units may be
  // duplicates. Without a limit the size never equals the count, and all new units are added.
  for (auto* u : second()) {
    if (list.Contains(u)) continue;
    list.push_back(u);
    if (list.size() == targetCount) break;
  }
  return list;
}

bool IsMatchAddnlTargetLayer(const BattleUnit& unit, AddnlTargetLayer layer) {
  if (!HasRule(layer)) return false;
  auto& s = unit.Status;
  // JOB_TANK, 32, splits into trait 3 and value 2, and so matches a unit whose Job is 2 as a
  // number. The ones digit therefore has to agree with the enum of the status field.
  const int value = int(layer) % 10;
  using enum AddnlTargetLayer;
  switch (TraitOf(layer)) {
    case TraitOf(TYPE_PHYSICS):
      return int(s.AttackType) == value;
    case TraitOf(FORMATION_LINE_FRONT):
      return int(s.FormationLine) == value;
    case TraitOf(JOB_WARRIOR):
      return int(s.Job) == value;
    case TraitOf(EQUIP_PHYSICAL_MELEE):
      return int(s.EquipType) == value;
    // Every remaining trait is compared with Camp, so a new group of tens needs a case of its own.
    default:
      return int(s.Camp) == value;
  }
}

BattleUnit* GetSingleTargetUnit(SingleTargetType type, const Units& units) {
  // Only the unit that the type names is asked for its target, as asking may choose one. A missing
  // unit gives null, and a dead one is returned like a living one.
  auto target = [](BattleUnit* u) { return u ? u->Target() : nullptr; };
  auto healTarget = [](BattleUnit* u) { return u ? u->HealTarget() : nullptr; };
  using enum SingleTargetType;
  switch (type) {
    case SELF_UNIT:
      return units.Self;
    case FIRE_UNIT:
      return units.Fire;
    case OWNER_UNIT:
      return units.Owner;
    case SELF_UNIT_TARGET:
      return target(units.Self);
    case SELF_UNIT_HEAL_TARGET:
      return healTarget(units.Self);
    case FIRE_UNIT_TARGET:
      return target(units.Fire);
    case FIRE_UNIT_HEAL_TARGET:
      return healTarget(units.Fire);
    case OWNER_UNIT_TARGET:
      return target(units.Owner);
    case OWNER_UNIT_HEAL_TARGET:
      return healTarget(units.Owner);
    default:
      return nullptr;
  }
}

int GetLevel(const BattleUnitStatus& status, LevelType type, StateEffectGroup buildGroup) {
  using LevelDic = BattleUnitStatus::BattleUnitLevelStatus;
  auto& l = status.LevelStatus;
  // For types that ask only whether something is owned: 0 from level 1 on, otherwise -1, which
  // marks the effect as unavailable.
  auto present = [](int level) { return level >= 1 ? 0 : -1; };
  using enum LevelType;
  const std::array skills{l.ExSkill, l.Skill2, l.Skill3, l.Skill4};
  const std::array jobs{l.JobBuff1, l.JobBuff2, l.JobBuff3, l.JobBuffExtra};
  // Such types come in rows of four: the level that this one names, if it belongs to the row.
  auto in = [type](LevelType first, const std::array<int, 4>& levels) {
    // Relies on the enumerators of a row being consecutive and in the order of the array: the
    // third type of the EX_SKILL row has place 2 and reads Skill3. Inserting a type inside a row
    // would shift the levels.
    const int place = int(type) - int(first);
    return place >= 0 && place < 4 ? std::optional(levels[size_t(place)]) : std::nullopt;
  };
  if (auto level = in(EX_SKILL, skills)) return *level;
  if (auto level = in(EX_SKILL_ALL, skills)) return present(*level);
  // Two levels are packed into one number: skill level 3 with equip level 2 gives 23.
  if (auto level = in(EX_SKILL_WITH_SKILL_EQUIP, skills)) return *level + 10 * l.SkillEquip;
  // The row serves only to recognise the type; the skill's level is not looked at, so even an
  // unlearned skill gives 10 times the equip level.
  if (in(EX_SKILL_ALL_WITH_SKILL_EQUIP, skills)) return 10 * l.SkillEquip;
  if (auto level = in(EX_SKILL_WITH_SKILL_INTERIOR, skills)) return *level + 10 * l.SkillInterior;
  if (in(EX_SKILL_ALL_WITH_SKILL_INTERIOR, skills)) return 10 * l.SkillInterior;
  // The catalyst counts as owned or not, whatever its level: skill level 4 with catalyst level 3
  // gives 14.
  if (auto level = in(EX_SKILL_WITH_SKILL_CATALYST_ALL, skills))
    return *level + (l.SkillCatalyst >= 1 ? 10 : 0);
  if (auto level = in(JOB_BUFF_1, jobs)) return *level;
  if (auto level = in(JOB_BUFF_1_ALL, jobs)) return present(*level);
  // Both dictionaries are keyed by the build group, and null means that the unit has no entry for
  // it.
  auto* catalyst = LevelDic::Find(l.CatalystDic, int(buildGroup));
  auto* gimmick = LevelDic::Find(l.StageGimmickDic, int(buildGroup));
  switch (type) {
    case ONLY_ZERO:
    case NORMAL_ATTACK:
      return 0;
    case SKILL_EQUIP:
      return l.SkillEquip;
    case SKILL_EQUIP_ALL:
      return present(l.SkillEquip);
    case SKILL_INTERIOR:
      return l.SkillInterior;
    case SKILL_INTERIOR_ALL:
      return present(l.SkillInterior);
    case SKILL_CATALYST:
      return l.SkillCatalyst;
    case SKILL_CATALYST_ALL:
      return present(l.SkillCatalyst);
    case ARTIFACT:
      return l.Artifact;
    case ARTIFACT_WITH_COUNT:
      // Artifact level 5 held twice gives 25. Without a copy the result is 0 and not -1, so the
      // effect still counts as available.
      return l.ArtifactCount >= 1 ? l.Artifact + 10 * l.ArtifactCount : 0;
    case ARTIFACT_ALL:
      return present(l.Artifact);
    case ARTIFACT_ALL_WITH_COUNT:
      return l.Artifact >= 1 ? 10 * l.ArtifactCount : -1;
    case CATALYST:
      // The level is capped at 20, and a missing entry counts as level 0.
      return catalyst ? std::min(*catalyst, 20) : 0;
    case CATALYST_ALL:
      // The entry alone decides here: unlike with present(), a stored level of 0 is enough.
      return catalyst ? 0 : -1;
    case STAGE_GIMMICK:
      return gimmick ? *gimmick : 0;
    case STAGE_GIMMICK_ALL:
      return gimmick ? 0 : -1;
    default:
      return -1;
  }
}

}  // namespace StateEffectUtil
