// Player names, rankings and other small values of single screens.
#pragma once
#include "Engine/Core/Enum.h"

namespace PlayerInfoConst {
inline constexpr int MIN_INPUT_NAME_LENGTH = 2, MAX_INPUT_NAME_LENGTH = 12;
}
namespace UserRankingConst {
ENUM(MenuEnum, TOTAL_POWER, CAMP_VESTRAL, CAMP_GANNOT, CAMP_TULMARE, CAMP_HESPELL, CONTENTS_TOWER,
     CONTENTS_STAGE, MAX)
inline constexpr const char *SCENE_PARAM_UI_MODE = "SceneParamUIMode",
                            *SCENE_PARAM_SELECT_MENU = "ScenaParamShowMenu";
inline constexpr int RANK_OUT_OF_RANGE = 50;
}  // namespace UserRankingConst
namespace LevelSyncConst {
inline constexpr int BASE_UNIT_COUNT = 5;
}
namespace InfoConst::Name {
inline constexpr const char* EVENT_CHRONICLE = "EventChronicle";
}
