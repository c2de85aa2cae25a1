// The amount of SP that a value stands for, for the kinds that give or take SP.
#pragma once
#include "Screens/Battle/Damage/BattleDamageStatus.h"
#include "Screens/Battle/Unit/BattleUnitStatus.h"

inline double GetSpAmount(StateEffectConst::DamageSpValueType type, double value,
                          const BattleUnitStatus& self, const BattleDamageStatus& damage) {
  using enum StateEffectConst::DamageSpValueType;
  switch (type) {
    case TOTAL_VALUE:
      return value;
    case SP_RATIO:
      return value * self.Sp();
    case MAX_SP_RATIO:
      return value * self.MaxSp;
    case INHERIT_LOST_SP_RATIO:
      return value * double(damage.UnderLostSp);
    case INHERIT_HEAL_SP_RATIO:
      return value * double(damage.UnderHealSp);
    case INHERIT_OVERHEAL_MAX_HP_RATIO:
      return value * double(damage.UnderOverHeal) / double(self.MaxHp.Value());
    default:
      return 0;
  }
}
