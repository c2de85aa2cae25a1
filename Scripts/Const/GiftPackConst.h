// The shop of gift packs: tabs, categories and links into it.
#pragma once
#include <string>
#include <utility>

#include "Engine/Core/Enum.h"
#include "Libraries/Orrel/Utils/ConstMap.h"

namespace GiftPackConst {
// ConvertShopScenePathToIndex writes the tab numbers, 0 for INDEX_TIME_SALE to 11 for
// INDEX_SPECIAL, as plain literals. A tab inserted in the middle shifts the values here but not
// there, so both must change together. The same holds for NormalMenuEnum, whose values 0 to 6 are
// the sub-tabs of that function. In Category the hundreds group related packs, so a new one
// belongs at the end of its group, where it moves no other number.
ENUM(MenuEnum, INDEX_TIME_SALE, INDEX_BEGINNER, INDEX_PICK_UP, INDEX_GACHA, INDEX_EVENT, INDEX_NORMAL,
     INDEX_MEMORY, INDEX_LESSON, INDEX_SUBSCRIPTION, INDEX_LIECENSE, INDEX_REWARD, INDEX_SPECIAL)
ENUM(NormalMenuEnum, INDEX_DAILY_PREMIUM, INDEX_DAILY_LEFT, INDEX_DAILY_CENTER, INDEX_WEEKLY, INDEX_MONTHLY,
     INDEX_CAMP7, INDEX_GEM)
ENUM(RewardMenuEnum, INDEX_QUEST = 1, INDEX_LABYLINTH, INDEX_GUILD_RAID)
ENUM(RewardPointType, REWARD_POINT_TYPE_MISSION = 1, REWARD_POINT_TYPE_LABYRINTH,
     REWARD_POINT_TYPE_GUILD_RAID, REWARD_POINT_TYPE_LEGION_CASUAL = 21, REWARD_POINT_TYPE_LEGION_SERIOUS)
ENUM(Category, NORMAL_DAILY = 101, NORMAL_WEEKLY, NORMAL_MONTHLY, NORMAL_SPECIAL, NORMAL_GEM, NORMAL_PASCUE,
     SKIN = 201, UNIT_GROWTH = 301, LICENSE_MONTHLY = 401, LICENSE_CONTINUOUS, REWARD = 501,
     STAGE_PROGRESS = 510, TIME_SALE_NORMAL = 601, TIME_SALE_GROWTH, Beginner = 701, GACHA_DAILY = 801,
     GACHA_WEEKLY, GACHA_MONTHLY, GACHA_LIMITED, SUBSCRIPTION = 901, EVENT_CAT_COIN = 1001)
ENUM(FrameType, NONE, SR, SSR, UR, LR, BEGINNER = 101)
ENUM(FrameSize, DEFAULT = 1, LARGE)
ENUM(TagType, NONE, BARGAIN, RECOMMEND)
// Which list of packs a request asks for.
ENUM(GetDataType, DEFAULT, TIME_SALE, NONE, LEGION_REWARD, EVENT_SCENARIO_REWARD = 5, GACHA_CHOICE_STANDARD,
     GACHA_CHOICE_LIMITED)

namespace StageProgress {
// Each type has its own text below, in which {0} takes the chapter or the floor that was reached.
ENUM(StageType, STORY = 1, TOWER)
inline constexpr const char *TEXT_GET_ALL_REWARD_STORY =
                                "メインストーリーが{0}章に到達したので、\n以下の報酬を受け取ります。",
                            *TEXT_GET_ALL_REWARD_TOWER =
                                "ridezarが{0}階に到達したので、\n以下の報酬を受け取ります。";
}  // namespace StageProgress
namespace Subscription {
ENUM(Status, NONE, CONTINUE, WITHDRAW)
}

// Keys of screen parameters.
inline constexpr const char *SelectMenuKey = "SelectGiftPackMenu",
                            *SelectSubMenuKey = "SelectGiftPackSubMenu",
                            *SelectSubMenuEventKey = "SelectGiftPackEventCategory",
                            *SelectSubMenuUnitTypeKey = "SelectGiftPackUnitType",
                            *SelectSubMenuUnitID = "SelectGiftPackUnitRankUnitID",
                            *PrevSceneKey = "PrevScene";

// The subscription types and the payment types are separate sets of plain ints that overlap: 2 is
// both SUBSCRIPTION_TYPE_PERCENT and PAYMENT_TYPE_GEM. The compiler can't tell them apart, so take
// care which set a value comes from.
inline constexpr int SUBSCRIPTION_TYPE_NORMAL = 1, SUBSCRIPTION_TYPE_PERCENT = 2, PAYMENT_TYPE_GEM = 2,
                     PAYMENT_TYPE_COIN = 3, DEFAULT_CURRENCY_ITEM_ID = 1010001,
                     DISPLAY_CLOSE_TIME_CONDITION = 10, CONSUME_DISPATCH_MISSION_HIGH_RARITY = 980;
// Only gems and coins have a name here, so a lookup for another payment type needs a fallback.
inline constexpr auto PAYMENT_TYPE_STR_DIC =
    MakeMap<int, const char*>({{PAYMENT_TYPE_GEM, "ジェム"}, {PAYMENT_TYPE_COIN, "コイン"}});
inline constexpr const char* OVER_CLOSE_TIME_ERROR_MESSAGE =
    "販売期間を超過しているため、購入できませんでした";

// "GiftPack/Normal/Weekly" to the numbers of tab and sub-tab.
std::pair<int, int> ConvertShopScenePathToIndex(const std::string& scenePath, int defaultMenuIndex,
                                                int defaultSubIndex);
}  // namespace GiftPackConst
