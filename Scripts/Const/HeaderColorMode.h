// The colour of the band behind a screen's title.
#pragma once
#include "Engine/Core/Enum.h"

ENUM(HeaderColorMode, HOME, UNIT, FIELD, TERRITORY, GACHA, BATTLE)
