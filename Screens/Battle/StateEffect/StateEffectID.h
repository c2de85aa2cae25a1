// Ids of state-effect definitions. Most names follow a pattern (a skill slot and a purpose, a free or a
// shared range) and exist only in the name table; the members here are those that rules name.
#pragma once
#include "Engine/Core/Enum.h"

namespace StateEffectConst {
enum class StateEffectID {
  NONE = 0,
  CMN_DEAD = 1,
  CMN_DRAIN = 3,
  CMN_FEVER_POSITIVE = 4,
  CMN_FEVER_NEGATIVE = 5,
  CMN_BOSS_BERSERK = 6,
  CMN_INHERIT_PHYSICS_DAMAGE_100 = 7,
  CMN_INHERIT_MAGIC_DAMAGE_100 = 8,
  SHARED_CMN_FLINCH = -1001,
};
const Engine::EnumTable& NamesOf(StateEffectID);
}  // namespace StateEffectConst
