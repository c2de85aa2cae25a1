// Missions: their kinds, lasting bonuses, and how progress is written.
#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Enum.h"
#include "Libraries/Orrel/Utils/ConstMap.h"

namespace MissionConst {
// Not the MissionType of MissionTriggerConst, whose values name what a mission counts. Qualify the
// name where both namespaces are in use.
ENUM(MissionType, MAIN, DAIRY, WEEKLY, ExtendReward)
inline constexpr int DEFAULT_REMAIN_STAGE_COUNT = 4, MISSION_TYPE_MAIN_STAGE = 1;
inline constexpr const char *DAIRY_POINT_IMAGE_PATH = "Screen/Mission/Textures/icon_point_mission_daily.png",
                            *WEEKLY_POINT_IMAGE_PATH =
                                "Screen/Mission/Textures/icon_point_mission_weekly.png";
// MAIN and ExtendReward have no point picture, so a lookup for them needs a fallback.
inline constexpr auto POINT_PATH_DICT = MakeMap<MissionType, const char*>(
    {{MissionType::DAIRY, DAIRY_POINT_IMAGE_PATH}, {MissionType::WEEKLY, WEEKLY_POINT_IMAGE_PATH}});

namespace ExtendRewardMission {
// In the daily and weekly types, the last two digits are the number in the name divided by ten:
// DAIRY_60 is 206 and WEEKLY_100 is 310. Every type has a row in both tables below, one for its
// icon and one for its category, and a new type needs both. If it is a rate, its bare number also
// goes into BuffTypePercentDisplayList, which now holds the six types whose names end in RATE.
ENUM(BuffType, BUFF_TYPE_AUTO_GOLD_ADD = 101, BUFF_TYPE_AUTO_EXP_ADD = 102, BUFF_TYPE_AUTO_ESSENCE_ADD = 103,
     BUFF_TYPE_AUTO_GOLD_RATE = 104, BUFF_TYPE_AUTO_EXP_RATE = 105, BUFF_TYPE_AUTO_ESSENCE_RATE = 106,
     BUFF_TYPE_AUTO_EQUIPMENT_ESSENCE_ADD = 107, BUFF_TYPE_AUTO_EQUIPMENT_RATE = 108,
     BUFF_TYPE_DAIRY_60_GEM = 206, BUFF_TYPE_DAIRY_80_EXP = 208, BUFF_TYPE_DAIRY_100_GOLD = 210,
     BUFF_TYPE_WEEKLY_20_MULTI_POWDER = 302, BUFF_TYPE_WEEKLY_40_INTERIOR_COIN = 304,
     BUFF_TYPE_WEEKLY_60_BASE_IRON = 306, BUFF_TYPE_WEEKLY_80_ADVANCE_IRON = 308,
     BUFF_TYPE_WEEKLY_100_IRON_BOX = 310, BUFF_TYPE_GUILD_BOSS_GUILD_COIN_RATE = 901,
     BUFF_TYPE_LABYRINTH_LABYRINTH_COIN_RATE = 902, BUFF_TYPE_SELECT_GACHA = 999)
ENUM(BuffCategory, BUFF_CATEGORY_GOLD = 1, BUFF_CATEGORY_EXP = 2, BUFF_CATEGORY_ESSENCE = 3,
     BUFF_CATEGORY_EQUIPMENT_ESSENCE = 4, BUFF_CATEGORY_EQUIPMENT_RANK_UP = 5, BUFF_CATEGORY_DAYRY = 6,
     BUFF_CATEGORY_WEEKLY = 7, BUFF_CATEGORY_GUILD_COIN = 8, BUFF_CATEGORY_LABYRINTH_COIN = 9,
     BUFF_CATEGORY_SELECT_GACHA = 10)
inline constexpr auto BUFF_TYPE_ICON_PATH_DICT = MakeMap<BuffType, const char*>(
    {{BuffType::BUFF_TYPE_AUTO_GOLD_ADD, "Screen/Mission/Textures/icon_mission_special_01.png"},
     {BuffType::BUFF_TYPE_AUTO_EXP_ADD, "Screen/Mission/Textures/icon_mission_special_02.png"},
     {BuffType::BUFF_TYPE_AUTO_ESSENCE_ADD, "Screen/Mission/Textures/icon_mission_special_03.png"},
     {BuffType::BUFF_TYPE_AUTO_GOLD_RATE, "Screen/Mission/Textures/icon_mission_special_01.png"},
     {BuffType::BUFF_TYPE_AUTO_EXP_RATE, "Screen/Mission/Textures/icon_mission_special_02.png"},
     {BuffType::BUFF_TYPE_AUTO_ESSENCE_RATE, "Screen/Mission/Textures/icon_mission_special_03.png"},
     {BuffType::BUFF_TYPE_AUTO_EQUIPMENT_ESSENCE_ADD, "Screen/Mission/Textures/icon_mission_special_04.png"},
     {BuffType::BUFF_TYPE_AUTO_EQUIPMENT_RATE, "Screen/Mission/Textures/icon_mission_special_05.png"},
     {BuffType::BUFF_TYPE_DAIRY_60_GEM, "Screen/Mission/Textures/icon_mission_special_08.png"},
     {BuffType::BUFF_TYPE_DAIRY_80_EXP, "Screen/Mission/Textures/icon_mission_special_08.png"},
     {BuffType::BUFF_TYPE_DAIRY_100_GOLD, "Screen/Mission/Textures/icon_mission_special_08.png"},
     {BuffType::BUFF_TYPE_WEEKLY_20_MULTI_POWDER, "Screen/Mission/Textures/icon_mission_special_09.png"},
     {BuffType::BUFF_TYPE_WEEKLY_40_INTERIOR_COIN, "Screen/Mission/Textures/icon_mission_special_09.png"},
     {BuffType::BUFF_TYPE_WEEKLY_60_BASE_IRON, "Screen/Mission/Textures/icon_mission_special_09.png"},
     {BuffType::BUFF_TYPE_WEEKLY_80_ADVANCE_IRON, "Screen/Mission/Textures/icon_mission_special_09.png"},
     {BuffType::BUFF_TYPE_WEEKLY_100_IRON_BOX, "Screen/Mission/Textures/icon_mission_special_09.png"},
     {BuffType::BUFF_TYPE_GUILD_BOSS_GUILD_COIN_RATE, "Screen/Mission/Textures/icon_mission_special_06.png"},
     {BuffType::BUFF_TYPE_LABYRINTH_LABYRINTH_COIN_RATE,
      "Screen/Mission/Textures/icon_mission_special_07.png"},
     {BuffType::BUFF_TYPE_SELECT_GACHA, "Screen/Mission/Textures/icon_mission_special_10.png"}});
// Several types can share a category: the added and the rate bonus for gold, 101 and 104, both map
// to BUFF_CATEGORY_GOLD, and all daily types map to one category, as do all weekly ones. The icons
// above are shared in the same groups, so a type moved to another category may need another icon
// too.
inline constexpr auto BUFF_TYPE_CATEGORY_DICT = MakeMap<BuffType, BuffCategory>(
    {{BuffType::BUFF_TYPE_AUTO_GOLD_ADD, BuffCategory::BUFF_CATEGORY_GOLD},
     {BuffType::BUFF_TYPE_AUTO_EXP_ADD, BuffCategory::BUFF_CATEGORY_EXP},
     {BuffType::BUFF_TYPE_AUTO_ESSENCE_ADD, BuffCategory::BUFF_CATEGORY_ESSENCE},
     {BuffType::BUFF_TYPE_AUTO_GOLD_RATE, BuffCategory::BUFF_CATEGORY_GOLD},
     {BuffType::BUFF_TYPE_AUTO_EXP_RATE, BuffCategory::BUFF_CATEGORY_EXP},
     {BuffType::BUFF_TYPE_AUTO_ESSENCE_RATE, BuffCategory::BUFF_CATEGORY_ESSENCE},
     {BuffType::BUFF_TYPE_AUTO_EQUIPMENT_ESSENCE_ADD, BuffCategory::BUFF_CATEGORY_EQUIPMENT_ESSENCE},
     {BuffType::BUFF_TYPE_AUTO_EQUIPMENT_RATE, BuffCategory::BUFF_CATEGORY_EQUIPMENT_RANK_UP},
     {BuffType::BUFF_TYPE_DAIRY_60_GEM, BuffCategory::BUFF_CATEGORY_DAYRY},
     {BuffType::BUFF_TYPE_DAIRY_80_EXP, BuffCategory::BUFF_CATEGORY_DAYRY},
     {BuffType::BUFF_TYPE_DAIRY_100_GOLD, BuffCategory::BUFF_CATEGORY_DAYRY},
     {BuffType::BUFF_TYPE_WEEKLY_20_MULTI_POWDER, BuffCategory::BUFF_CATEGORY_WEEKLY},
     {BuffType::BUFF_TYPE_WEEKLY_40_INTERIOR_COIN, BuffCategory::BUFF_CATEGORY_WEEKLY},
     {BuffType::BUFF_TYPE_WEEKLY_60_BASE_IRON, BuffCategory::BUFF_CATEGORY_WEEKLY},
     {BuffType::BUFF_TYPE_WEEKLY_80_ADVANCE_IRON, BuffCategory::BUFF_CATEGORY_WEEKLY},
     {BuffType::BUFF_TYPE_WEEKLY_100_IRON_BOX, BuffCategory::BUFF_CATEGORY_WEEKLY},
     {BuffType::BUFF_TYPE_GUILD_BOSS_GUILD_COIN_RATE, BuffCategory::BUFF_CATEGORY_GUILD_COIN},
     {BuffType::BUFF_TYPE_LABYRINTH_LABYRINTH_COIN_RATE, BuffCategory::BUFF_CATEGORY_LABYRINTH_COIN},
     {BuffType::BUFF_TYPE_SELECT_GACHA, BuffCategory::BUFF_CATEGORY_SELECT_GACHA}});
// Shown as percentages.
inline constexpr int BuffTypePercentDisplayList[] = {104, 105, 106, 108, 901, 902};
}  // namespace ExtendRewardMission

// Descriptions of several lines are written smaller.
std::string GetDetailText(const std::string& detail, int defaultFontSize, int multilineFontSize);
}  // namespace MissionConst

namespace MissionTriggerConst {
// Holds only the one type that GetProgressData treats apart. Mission types reach that function as
// plain ints, and the rest need no entry here.
ENUM(MissionType, MainQuestStage = 1102)  // stages count as chapter x 1000 + stage

struct Progress {
  // Both are ready to show, either as rounded amounts or as "chapter-stage". For amounts, progress
  // equals condition once the goal is reached. For stages it keeps the real position, which may
  // lie past the goal.
  std::string condition, progress;
  // Is 1 once the goal is reached. With a positive goal and a count not below zero it stays
  // between 0 and 1.
  float ratio = 0;
};
// Sends MainQuestStage to the stage version and every other type to the plain one, so an unknown
// type is read as an amount.
Progress GetProgressData(int64_t mstClearCondition, int64_t userClearCount, int missionType);
// The ratio is count divided by condition, so 30 of 120 gives 0.25.
Progress GetNormalProgressData(int64_t condition, int64_t count);
// Both arguments are stage codes. Goal 3005 with count 3002 gives "3-5", "3-2" and 0.4. A count
// below 1 is read as 1000.
Progress GetMainQuestProgressData(int64_t condition, int64_t count);

// The same as one coloured text.
struct ProgressText {
  // Current value, slash and goal, with colour tags inside, so it has to be drawn by something
  // that reads them. When done, the goal stands on both sides: "3-5/3-5" even if the player is
  // already at 4-1.
  std::string text;
  float ratio = 0;
};
// Chooses by type just as GetProgressData does, so a type that gets its own way there needs one
// here too.
ProgressText GetProgressDataOld(int64_t mstClearCondition, int64_t userClearCount, int missionType);
// Whether it is done is decided from the two counts and not from the ratio.
ProgressText GetNormalProgressDataOld(int64_t condition, int64_t count);
// Takes a ratio of 1 as done, so it relies on GetMainQuestProgressData giving 1 for a later
// chapter as well.
ProgressText GetMainQuestProgressDataOld(int64_t condition, int64_t count);
}  // namespace MissionTriggerConst

namespace AssistantConst {
inline constexpr int ASSIST_TYPE_QUICK = 1, ASSIST_TYPE_FIELD = 2;
}
