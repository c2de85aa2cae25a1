// The flashes that an effect can show on its unit.
#pragma once
#include "Engine/Core/Enum.h"

ENUM(HitEffectObjectType, NONE, HIT, HIT_EX, HEAL, BUFF, DEBUFF, CC)
