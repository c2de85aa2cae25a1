// The kinds of line that a unit speaks.
#pragma once
#include "Engine/Core/Enum.h"

namespace UnitSerifConst {
ENUM(SerifType, RESERVED, EX_SKILL, EX_SKILL_SHORT, SKILL, DAMAGE, HEAL, DEAD, BUFF, DEBUFF,
     BATTLE_FINISH_WIN = 101, BATTLE_FINISH_LOSE, NEW_UNIT_SEQUENSE = 201)
}
