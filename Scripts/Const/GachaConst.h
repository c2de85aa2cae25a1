// Kinds of gacha, and how odds are written.
#pragma once
#include <string>

#include "Engine/Core/Enum.h"

namespace GachaConst {
ENUM(Type, TYPE_SINGLE = 1, TYPE_BARRAGE, TYPE_STEPUP, TYPE_FREE, TYPE_PANEL_MISSION)
ENUM(AddGachaType, TYPE_NORMAL, TYPE_GAUGE)
ENUM(Category, CATEGORY_NORMAL = 1, CATEGORY_CAMP, CATEGORY_FRIEND, CATEGORY_SELECT, CATEGORY_CHOICE,
     CATEGORY_EVENT_RELEASE, CATEGORY_EVENT_STEPUP, CATEGORY_JEWEL_BOARD, CATEGORY_EVENT_FREE,
     CATEGORY_EVENT_PANEL_MISSION, CATEGORY_EVENT_1_ST_ANNIVERSARY)
ENUM(PanelMissionStatus, DEFAULT, CLEAR)
ENUM(PanelMissionType, TYPE_UNIT_RANK = 1, TYPE_UNIT_CAMP, TYPE_UNIT_RANK_CAMP, TYPE_UNIT_COUNT, TYPE_UNIT_ID)
inline constexpr int TUTORIAL_END = 100, GACHA_WISHLIST_UNIT_OPEN_DAY = 30, GACHA_WISHLIST_CHECK_BADGE = 1;
inline constexpr int SELECTGACHA_OPEN_STATUS_UP_BY_PROGRESS_1 = 38,
                     SELECTGACHA_OPEN_STATUS_UP_BY_PROGRESS_2 = 39,
                     SELECTGACHA_OPEN_STATUS_UP_BY_PROGRESS_3 = 40,
                     SELECTGACHA_OPEN_STATUS_UP_BY_PROGRESS_4 = 41,
                     SELECTGACHA_OPEN_STATUS_UP_BY_PROGRESS_5 = 42,
                     SELECTGACHA_OPEN_STATUS_UP_BY_PROGRESS_6 = 43,
                     SELECTGACHA_OPEN_STATUS_UP_BY_PROGRESS_7 = 44;
inline constexpr const char *KEY_NOW_GACHA_BOX_PAGE_ID = "KEY_NOW_GACHA_BOX_PAGE_ID_{0}",
                            *SelectPanelKey = "DefaultPanelId";
inline constexpr int PROBABILITY_VIEW_PRECISION = 2;  // decimals
inline constexpr const char* PROBABILITY_ATTENTION_TEXT =
    "それぞれ小数点第3位以下を切り捨てて表示しているため、合算が100%にならない場合があります";

// Odds are cut, not rounded: a fraction to percent with three decimals, and percent to its text with two.
double CalcProbability(double probability);
std::string GetProbabilityText(double probability);
}  // namespace GachaConst
