// The orders in which the candidates for a target are put.
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"
#include "Screens/Battle/Unit/BattleUnit.h"

namespace StateEffectUtil {
using namespace StateEffectConst;
namespace {

// Every key is read once, in list order; equal keys keep that order, in both directions.
template <class F>
UnitList Sorted(UnitList list, F&& key, bool isDescending = false) {
  using Key = decltype(key(list.front()));
  auto less = [](Key a, Key b) {
    if constexpr (std::is_floating_point_v<Key>)
      if (a != a || b != b) return a != a && b == b;  // not-a-number comes before every number
    return a < b;
  };
  ShortList<Key, 16> keys;
  for (auto* u : list) keys.push_back(key(u));
  for (int i = 1; i < list.size(); ++i) {
    auto* u = list[i];
    Key k = keys[i];
    int at = i;
    for (; at > 0 && (isDescending ? less(keys[at - 1], k) : less(k, keys[at - 1])); --at)
      list[at] = list[at - 1], keys[at] = keys[at - 1];
    list[at] = u, keys[at] = k;
  }
  return list;
}

UnitList SortedByChance(UnitList list, BattleRandom& random) {
  return Sorted(std::move(list), [&](BattleUnit*) { return random.Range(0, 100); });
}

}  // namespace

UnitList GetOrderTargetList(UnitList list, BattleUnit* fire, TargetOrder order, int targetCount) {
  if (!fire || order == TargetOrder::DEFAULT) return list;
  auto& random = fire->Battle.Random;
  auto& used = fire->UsedUniqueRandomTargetList;
  auto unused = [&] {
    UnitList left;
    for (auto* u : list)
      if (!used.Contains(u)) left.push_back(u);
    return left;
  };
  auto by = [&](auto key, bool isDescending = false) { return Sorted(list, key, isDescending); };
  auto hp = [](BattleUnit* u) { return u->Status.Hp(); };
  auto attack = [](BattleUnit* u) {
    return u->Status.AttackType == UnitConst::AttackType::PHYSICS ? u->Status.AtkPhs.Org
                                                                  : u->Status.AtkMag.Org;
  };
  auto defPhs = [](BattleUnit* u) { return u->Status.DefPhs.Org; };
  auto defMag = [](BattleUnit* u) { return u->Status.DefMag.Org; };
  auto sp = [](BattleUnit* u) { return u->Status.Sp(); };
  auto priority = [](BattleUnit* u) { return u->Status.TargetPriority(); };
  auto damage = [](BattleUnit* u) { return u->Status.Record.FireData.TotalDamage; };
  double own = fire->Status.TargetPriority();
  auto priorityGap = [own](BattleUnit* u) { return std::abs(u->Status.TargetPriority() - own); };
  auto rank = [](BattleUnit* u) { return u->Status.TargetPriorityRank; };
  auto ccHit = [](BattleUnit* u) { return u->Status.CCHitRatio.Org; };
  auto hpRatio = [](BattleUnit* u) { return u->Status.HPRatio(); };
  auto maxHp = [](BattleUnit* u) { return u->Status.MaxHp.Value(); };
  auto distance = [fire](BattleUnit* u) { return u->Position.GetFirstLayoutDistance(fire->Position); };
  auto id = [](BattleUnit* u) { return u->Status.BattleUnitId; };
  using enum TargetOrder;
  switch (order) {
    case RANDOM:
      return SortedByChance(list, random);
    case UNIQUE_RANDOM_START:
      used.clear();
      return SortedByChance(list, random);
    case UNIQUE_RANDOM:
      return SortedByChance(unused(), random);
    case UNIQUE_RANDOM_CYCLE: {
      auto left = unused();
      if (!left.empty()) return SortedByChance(left, random);
      used.clear();
      return SortedByChance(list, random);
    }
    case RANDOM_LOOP_5:
    case RANDOM_LOOP_10: {
      UnitList alive = list, picks;
      alive.RemoveIf([](BattleUnit* u) { return !u->Status.IsAlive(); });
      for (int i = order == RANDOM_LOOP_5 ? 5 : 10; i > 0 && !alive.empty(); --i)
        picks.push_back(alive[random.Current() % alive.size()]);
      return picks;
    }
    case HP_LOW:
      return by(hp);
    case HP_HIGH:
      return by(hp, true);
    case ATTACK_LOW:
      return by(attack);
    case ATTACK_HIGH:
      return by(attack, true);
    case PHYSICS_DEFENSE_LOW:
      return by(defPhs);
    case PHYSICS_DEFENSE_HIGH:
      return by(defPhs, true);
    case MAGIC_DEFENSE_LOW:
      return by(defMag);
    case MAGIC_DEFENSE_HIGH:
      return by(defMag, true);
    case SP_LOW:
      return by(sp);
    case SP_HIGH:
      return by(sp, true);
    case TARGET_PRIORITY_LOW:
      return by(priority);
    case TARGET_PRIORITY_HIGH:
      return by(priority, true);
    case TOTAL_FIRE_DAMAGE_LOW:
      return by(damage);
    case TOTAL_FIRE_DAMAGE_HIGH:
      return by(damage, true);
    case TARGET_PRIORITY_NEAR_FIRE_UNIT:
      return by(priorityGap);
    case TARGET_PRIORITY_FAR_FROM_FIRE_UNIT:
      return by(priorityGap, true);
    case TARGET_PRIORITY_RANK_LOW:
      return by(rank, true);  // rank 1 is the highest priority
    case TARGET_PRIORITY_RANK_HIGH:
      return by(rank);
    case CC_HIT_RATIO_LOW:
      return by(ccHit);
    case CC_HIT_RATIO_HIGH:
      return by(ccHit, true);
    case HP_RATIO_LOW:
      return by(hpRatio);
    case HP_RATIO_HIGH:
      return by(hpRatio, true);
    case MAX_HP_LOW:
      return by(maxHp);
    case MAX_HP_HIGH:
      return by(maxHp, true);
    case UI_FIRST_LAYOUT_NEAR:
    case UI_FIRST_LAYOUT_FAR:
      if (targetCount > 1) list = SortedByChance(list, random);
      return by(distance, order == UI_FIRST_LAYOUT_FAR);
    case UI_FIRST_LAYOUT_LOW:
      return by(id);
    case UI_FIRST_LAYOUT_HIGH:
      return by(id, true);
    default:
      return list;
  }
}

}  // namespace StateEffectUtil
