// What is seen and heard of a hit. It is decided where the hit is worked out; a display only plays it.
#pragma once
#include <cstdint>

#include "Scripts/Const/UnitConst.h"

struct BattleHit {
  enum class Result { DAMAGE, CRITICAL, EVADED, NO_DAMAGE, ZERO_DAMAGE_P, ZERO_DAMAGE_M, FIXED_DEAD };
  Result What = Result::DAMAGE;
  int64_t Shown = 0;   // what got through and what shields took
  int64_t Damage = 0;  // what got through
  UnitConst::ActionCode ActionCode{};
};
