// How buffs and debuffs work out their amounts and put them on a unit's values.
#pragma once
#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

// `against` may narrow it to one unit or to kinds of units.
template <class Stat, class T>
void Delta(Stat& stat, bool isDebuff, T value, StateEffectConst::BuffAttachType attach, auto... against) {
  if (isDebuff)
    stat.DebuffDelta(value, attach, against...);
  else
    stat.BuffDelta(value, attach, against...);
}

inline void Delta(BattleValue::CachedValueDouble& cached, bool isDebuff, double value) {
  if (isDebuff)
    cached.Debuff(cached.Debuff() + value);
  else
    cached.Buff(cached.Buff() + value);
}

// The amount itself, or a share of the same stat's base of one of the units.
double RatioAmount(StateEffectConst::RatioValueType type, double value, BattleUnit& fire, BattleUnit& self,
                   const BattleDamageStatus& damage, auto&& baseOf) {
  using enum StateEffectConst::RatioValueType;
  switch (type) {
    case DELTA_RATIO:
      return value;
    case DELTA_RATIO_BY_FIRE_UNIT:
      return baseOf(fire.Status) * value;
    case DELTA_RATIO_BY_PREV_SELF_UNIT:
      return damage.LastSelfUnit ? baseOf(damage.LastSelfUnit->Status) * value : 0;
    case DELTA_RATIO_BY_SELF_UNIT:
      return baseOf(self.Status) * value;
    default:
      return 0;
  }
}
