// The kinds and ranks of the boosts that idols pick up on their way through a map.
#pragma once
#include "Engine/Core/Enum.h"

namespace CatalystConst {
ENUM(CatalystId, NONE, MEDAL_VALKYRIE_1 = 8, MEDAL_VALKYRIE_2, MEDAL_VALKYRIE_3, MEDAL_GUARDIAN_1,
     MEDAL_GUARDIAN_2, MEDAL_GUARDIAN_3, UNITE_SEED = 21, CATCH_EYE_SCOPE_1 = 29, CATCH_EYE_SCOPE_2,
     MIRAGE_CAPE_1 = 33, MIRAGE_CAPE_2, FLAME_LION_CLOAK_1 = 74, FLAME_LION_CLOAK_2, FLAME_LION_CLOAK_3)
ENUM(CatalystRank, RARE = 1, ELITE, EPIC, LEGEND)
ENUM(ApplyType, ALL = 1, CAMP, EQUIP_TYPE, UNIT)
}  // namespace CatalystConst
