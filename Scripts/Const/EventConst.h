// Kinds and states of events, and what their pages share.
#pragma once
#include "Engine/Core/Enum.h"
#include "Engine/Draw/Paint.h"
#include "Libraries/Orrel/Utils/ConstMap.h"
#include "Scripts/Const/BattleConst.h"

namespace EventCheeringConst {
ENUM(MissionCategory, DAIRY, MAIN, USER_POINT, TOTAL_CAMP_POINT)
inline constexpr int RANK_TOP_3 = 3;
inline constexpr const char
    *PATH_RANK_ICON = "Screen/CommonUI/UI/Texture/ui_cmn_icon_ranking02.png[cmn_icon_ranking02_{0:D2}]",
    *PATH_IMAGE_LEADER = "ScreenPrefab/EventTop/EventCheering/Texture/vtuber_leader_img{0:D2}.png",
    *PATH_CAMP_LOGO = "Screen/CommonUI/UI/Texture/cmn_logo_camp_{0:D3}.png";
inline constexpr int RANK_ICON_SPRITE[] = {1, 2, 3, 4};  // by rank - 1
// By camp id - 1.
inline constexpr Engine::Color ARRAY_CAMP_COLOR_PLATE[] = {{0xFF, 0x50, 0xAA}, {0xC3, 0x00, 0x28},
                                                           {0xFF, 0x91, 0x00}, {0x00, 0x82, 0xFF},
                                                           {0xBE, 0xA5, 0x46}, {0x8C, 0x46, 0xBE}};
inline constexpr Engine::Color ARRAY_CAMP_COLOR_GAUGE[] = {{0xFF, 0x87, 0xC3}, {0xF5, 0x4B, 0x64},
                                                           {0xFF, 0xBE, 0x50}, {0x82, 0xCD, 0xFF},
                                                           {0xFF, 0xE6, 0x78}, {0xB4, 0x91, 0xFF}};
inline constexpr Engine::Color ARRAY_COLOR_RANKING_PLATE[] = {{0xFF, 0xF0, 0xF5}, {0xFF, 0xE6, 0xEB},
                                                              {0xFF, 0xF5, 0xEB}, {0xF0, 0xFA, 0xFF},
                                                              {0xFF, 0xFF, 0xF0}, {0xFA, 0xF5, 0xFF}};
}  // namespace EventCheeringConst

namespace EventRewardUpConst {
ENUM(ContentID, DISPATCH_MISSION = 1, GUILD_RAID, LABYRINTH, QUICK_BATTLE = 5)
// The release that a content needs before its marker shows; the others need none.
inline constexpr auto ContentReleaseDict = MakeMap<ContentID, int>(
    {{ContentID::DISPATCH_MISSION, 23}, {ContentID::GUILD_RAID, 37}, {ContentID::LABYRINTH, 13}});
}  // namespace EventRewardUpConst

namespace EventTopConst {
inline constexpr const char *SceneParamKey = "DefaultEventId",
                            *SceneParamForceLoginBonusCallBackKey = "ForceLoginbonusCallBackKey",
                            *SceneParamPlaySceneCutinKey = "PlayEventTopSceneCutin";
inline constexpr int STATUS_EVENT_OPEN_OFF = 0, STATUS_EVENT_OPEN_ON = 1, STATUS_EVENT_CLOSE = 2,
                     EVENT_STATUS_REWARD_OBTAIN = 3, EVENT_STATUS_REWARD_FIRST_TIME_THAT_DAY = 4;
ENUM(EventType, UnitCollect = 1, BeginnerLoginBonus, DungeonScenarioLoginBonus, UnitExchange, PanelMission,
     PanelMissionExchange, UnitShare, PanelBeginnerMission, SampleUnit, ItemCollection, DungeonScenario,
     CampaignEventType12, LoginBonusLimited)
namespace EventScenario {
ENUM(Type, NoneCondition, Condition)
}
namespace PanelMisson {
inline constexpr int PANEL_NUM_HORIZONTAL = 5, PANEL_NUM_VERTICAL = 3, PANEL_TYPE_NORMAL = 1,
                     PANEL_TYPE_VERTICAL_LINE = 16, PANEL_TYPE_HORIZONTAL_LINE = 19, PANEL_TYPE_COMP = 24;
inline constexpr const char* KEY_PANEL_JOB_DO_NOT_SHOW_CHECK = "KEY_PANEL_JOB_DO_NOT_SHOW_CHECK_{0}";
ENUM(Status, Default, Badge, End)
ENUM(MissionType, None, FriendPoint, QuickBattle, DispatchMission, JobBattle, CampUnit, GuildBoss, Labyrinth,
     Dungeon)
constexpr bool ClearCountStageType(BattleConst::StageMode mode) {
  using enum BattleConst::StageMode;
  return mode == AREA || mode == TOWER || mode == LABYRINTH || mode == PVP_ATTACK;
}
}  // namespace PanelMisson
}  // namespace EventTopConst

namespace EventUnitCollectConst {
ENUM(TimeState, Close, Open, Extension)
inline constexpr int EVENT_GET_REWARD_NONE = 0, EVENT_GET_REWARD = 1;
}  // namespace EventUnitCollectConst
namespace EventBeginnerMissionConst {
ENUM(Status, Default, Clear, GetReward)
ENUM(TimeState, Close, Open, Extension)
}  // namespace EventBeginnerMissionConst
