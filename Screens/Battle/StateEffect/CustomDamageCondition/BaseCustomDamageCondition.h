// A rule that answers yes or no for one hit.
#pragma once
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"

class BaseCustomDamageCondition {
 public:
  using Units = ChildStateEffectSettings::Units;
  virtual ~BaseCustomDamageCondition() = default;
  virtual std::string Name() const = 0;
  // `units`: the owner of the effect that asks, the unit that deals the damage, the unit that takes it.
  virtual bool IsMatch(const Units& units, const BattleDamageStatus& damage) const = 0;
  bool IsOrCondition = false;  // begins a new group
  virtual Engine::Fields GetFields() const;
  using FieldsDeclared = void;

  using List = std::vector<std::shared_ptr<BaseCustomDamageCondition>>;
  // Null for an unknown name.
  static std::shared_ptr<BaseCustomDamageCondition> Create(const std::string& kind);
  // Some group must match; all conditions of a group must. What is not needed is not asked: it may draw.
  static bool IsMatchCustomDamageCondition(const List& list, const Units& units,
                                           const BattleDamageStatus& damage);
  static std::string Names(const List& list);
};
