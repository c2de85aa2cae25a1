// The vocabulary of the territory tour.
#pragma once
#include <array>
#include <string>

#include "Engine/Core/Enum.h"
#include "Engine/Data/DateTime.h"
#include "Scripts/Common/AppConstData.h"

namespace ConstLegion {
ENUM(ScheduleState, NONE, ENTRY, MATCHING, OPEN, REENTRY_CLOSE, CLOSE)
ENUM(EntryType, NONE, CASUAL, SERIOUS)
ENUM(BattleType, NORMAL, GUARD, GATE_BOSS, FINAL_BOSS)
ENUM(EnemyState, NONE, BATTLE, DEFEAT)
ENUM(CellDifficulty, EASY, NORMAL, HARD)
ENUM(UserCellState, NONE, BATTLE, OCCUPIED, BOSS_DEFEAT, DISCARD = 5)
ENUM(LEGION_GROUND_CELL_STATE, NONE, OCCUPANCY, OTHER_OCCUPANCY_ADJACENCY, OTHER_OCCUPANCY_NONADJACENCY,
     BOSSDEFEAT, SELECT, UNSELECT, CLOSE, DISCARD)
ENUM(MiniMapCell, MINE = 1, OTHER_OCCUPY, ADJACENCY, CAMP, GATE_BOSS, FINAL_BOSS)
ENUM(ObjectType, FLAT = 1, GATE_BOSS1, GATE_BOSS2, GATE_BOSS3, FINAL_BOSS)
ENUM(BadgeType, OFF, ON, ON_CONDITION)
ENUM(PositionType, MEMBER = 1, SUB_LEADER, LEADER)
ENUM(ShopTradePageIndex, EXCHANGE = 1, TRADE)
namespace Tutorial {
ENUM(Progress, MAP_INTRODUCTION = 20, BATTLE = 30, SET_CAMP = 40, END = 50)
}

inline constexpr const char *SCENE_PARAM_REPLAY_TUTORIAL = "SceneParamLegionIsReplayTutorial",
                            *SCENE_PARAM_IS_DEFAULT_CELL = "SceneParamIsLegionCell",
                            *SCENE_PARAM_DEFAULT_CELL = "SceneParamLegionCell",
                            *SCENE_PARAM_IS_DEFAULT_OPEN_CELL_MENU = "SceneParamIsOpenCellMenu",
                            *SCENE_PARAM_WEAPON_JOB_ON_SELECT_TAB = "SceneParamLegionWeaponJobOnSelectTab",
                            *SCENE_PARAM_OPEN_WEAPON_WINDOW = "OpenLegionWeaponWindow",
                            *SCENE_PARAM_BOSS_CHECK_ONLY = "legionBossCheckOnly",
                            *SHOP_TRADE_LAST_CHECK_TIME_KEY = "shop_trade_last_check_time",
                            *LEGION_KEY_LAST_TIME_ON_MAP = "LEGION_KEY_LAST_TIME_ON_MAP_{0}";

// ---- the map
inline constexpr float CELL_SIZE_X = 3.95f, CELL_SIZE_Y = 2.9625f;  // in world units
inline constexpr int MIN_X_SIZE = -150, MAX_X_SIZE = 149, MIN_Y_SIZE = -150, MAX_Y_SIZE = 149;
inline constexpr int MULTIPLE_CELL_THREE = 3, MULTIPLE_CELL_SIX = 6, NONE_AREA_ID = 0;

// ---- idols and weapons
inline constexpr int MIN_UNIT_LEVEL = 240, MIN_STAMINA = 0, DEFAULT_STAMINA = 60,
                     DEFAULT_STAMINA_RECOVER_SPEED = 4;
inline constexpr int EMPTY_USER_UNIT_ID = 0, MAX_UNIT_SLOT_COUNT = 25;
inline constexpr int WEAPON_SLOT_COUNT = 6, WEAPON_CORE_LEVEL_MAX = 5, EMPTY_WEAPON_LINK_POSITION = -1;
// With so many materials set, a venue one core level above counts as normal.
inline constexpr int CELL_DIFFICULTY_NORMAL_WEAPON_CORE_SET_COUNT = 3;
inline constexpr int CLASS_MAX = 8, MISSION_TYPE_WEAPON_LEVEL = 40, MISSION_TYPE_WEAPON_LEVEL_ALL = 41;

inline constexpr int CONDITION_TIME_ELAPSED = 30, OPEN_OPEN_LEGION_BOX = 5, BOSS_HP_DIV = 3600000;
inline constexpr int MINIMUM_ACQUISITION_ENERGY_TIME = 300;  // seconds
inline constexpr int CHANGE_LEGION_NAME_COOLDOWN_HOURS = 24;
inline constexpr int MAP_BGM_ID = 16, BOSS_MENU_BGM_ID = 46;

inline constexpr const char* TEXT_REACH_OCCUPANCY_LIMIT = "占有できる会場の上限数に達しています";
inline constexpr const char* TEXT_ADJACENT_NOT_CELL = "占有済みの会場と隣接していないためライブができません";
inline constexpr const char* TEXT_GATE_BOSS_DEFEATED = "このマイルストーンライブはクリア済みです";
inline constexpr const char* TEXT_FINAL_BOSS_DEFEATED =
    "このファイナルライブはクリア済みです\n一定時間後にアンコール公演が開始します";
inline constexpr const char* TEXT_FINAL_BOSS_RESURRECT_TIME =
    "ファイナルライブはクリア済みです\nアンコール公演まで残り{0:D2}:{1:D2}:{2:D2}";
inline constexpr const char* TEXT_FINAL_BOSS_RESURRECTED =
    "ファイナルライブのアンコール公演が開始しました\nマップを更新します";
inline constexpr const char* TEXT_ANOTHER_PLAYER_IS_IN_BATTLE = "現在、他のプロデューサーがライブ中です";
inline constexpr const char* TEXT_CELL_IS_START_POSITION = "他のプロデューサーの初期会場は占有できません";
inline constexpr const char* TEXT_CLASS_OPEN_CELL = "「{0}」にランクアップすると解放されます";
inline constexpr const char* TEXT_BATTLE_ABORT_ADDITIONAL_MESSAGE =
    "※中断をした場合でも、少量のエネルギーを消費します";
inline constexpr const char* TEXT_BATTLE_RETRY_ADDITIONAL_MESSAGE =
    "※やり直しをした場合でも、少量のエネルギーを消費します";
inline constexpr const char* TEXT_WEAPON_CORE_MAX_LEVEL = "最大レベル";
inline constexpr const char* TEXT_WEAPON_CORE_NOT_SET_ALL_MATERIAL = "夢のかけらを\n全て装備";
inline constexpr const char* TEXT_WEAPON_CORE_NEED_RANK_UP = "{0}で解放";

namespace Ranking {
inline constexpr int LOWER_RANK_DISPLAY = 100, LOWER_RANK_DISPLAY_ICON = 5,
                     MEMBER_COUNT_GUILD_REWARD_CONDITION = 36;
inline constexpr const char* STR_FORMAT_RANKING_CONDITION = "ランキング{0}位の報酬";
inline constexpr const char* STR_FORMAT_RANKING_LOWER_CONDITION = "ランキング{0}位以内の報酬";
inline constexpr const char* STR_FORMAT_NOT_ENOUGH_GUILD_MEMBER =
    "ギルドメンバーが36人に達していないため、\nギルド報酬を受け取ることができません(現在：{0}人)";
inline constexpr const char* STR_FORMAT_REENTRY_GUILD_MEMBER =
    "ギルドメンバーが36人に達していないため、\nギルド報酬を受け取ることができません";
}  // namespace Ranking

inline constexpr auto TEXT_DIFFICULTY = MakeMap<CellDifficulty, const char*>(
    {{CellDifficulty::EASY, "楽勝"}, {CellDifficulty::NORMAL, "普通"}, {CellDifficulty::HARD, "困難"}});
// The rank whose colour and frame show a material of a level.
inline constexpr auto WeaponLevelRankDict = [] {
  using enum AppConstData::Unit::Rank;
  return MakeMap<int, AppConstData::Unit::Rank>({{1, COMMON}, {2, RARE}, {3, ELITE}, {4, EPIC}, {5, LEGEND}});
}();
// In the order in which they fall due.
inline constexpr std::array BOSS_OBJECT_TYPE_LIST = {ObjectType::GATE_BOSS1, ObjectType::GATE_BOSS2,
                                                     ObjectType::GATE_BOSS3, ObjectType::FINAL_BOSS};
inline constexpr auto BossBgPath =
    MakeMap<BattleType, const char*>({{BattleType::GATE_BOSS, "Bg/common/dream_bg02.png"},
                                      {BattleType::FINAL_BOSS, "Bg/common/dream_bg03.png"}});
inline constexpr auto BossStagePanelTitle = MakeMap<BattleType, const char*>(
    {{BattleType::GATE_BOSS, "マイルストーンライブ"}, {BattleType::FINAL_BOSS, "ファイナルライブ"}});

std::string GetEnemyName(BattleType type);
std::string GetMessageForChangeNameNonAvailable(Engine::TimeSpan remaining);
constexpr bool IsBossType(BattleType type) {
  return type == BattleType::GATE_BOSS || type == BattleType::FINAL_BOSS;
}
}  // namespace ConstLegion
