// What the settings of one damage effect say about a hit.
#pragma once
#include "Screens/Battle/Unit/BattleValue.h"

struct BattleDamageSnapStatus {
  StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
  StateEffectConst::DamageOperationFlags DamageOperation{};
  UnitConst::UnitType KillerUnitType{};  // the kinds of target that take KillerDelta more (or less) damage
  double KillerDelta = 0;

  BattleValue::BaseRatio<double> GetCurrentDamageRatioDelta(UnitConst::UnitType unitType) const;
};
