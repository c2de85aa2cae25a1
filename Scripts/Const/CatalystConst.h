// Ranks of catalysts and what they apply to.
#pragma once
#include "Engine/Core/Enum.h"

namespace CatalystConst {
ENUM(CatalystRank, RARE = 1, ELITE, EPIC, LEGEND)
ENUM(ApplyType, ALL = 1, CAMP, EQUIP_TYPE, UNIT)
}  // namespace CatalystConst
