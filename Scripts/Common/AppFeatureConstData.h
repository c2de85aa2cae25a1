// More of AppConstData: what belongs to single features.
#pragma once
#include <cstdint>

#include "Engine/Core/Enum.h"

namespace AppConstData {

namespace Party {
inline constexpr int MAX_EDIT_UNIT_COUNT = 5, PARTY_UNIT_MAX = 5;
inline constexpr const char* MESSAGE_REMOVE_PARTY = "このアイドルは編成解除できません";
}  // namespace Party
namespace Battle {
inline constexpr int ENABLE_REPLAY_BATTLE_VERSION = 2;
}
namespace Skill {
inline constexpr int SKILL_BUFF_MAX_INDEX = 5, SKILL_COUNT_MAX = 4;
}
namespace OrderInLayer {
inline constexpr int BATTLE_EX_SD_BACK_FADE = 100, WINDOW = 2000, TUTORIAL = 5000;
}
namespace UI {
namespace CanvasSize {
inline constexpr int WIDTH = 1920, HEIGHT = 1080;
}
namespace AnimationTime {
inline constexpr float FADE_IN = 0.05f, FADE_OUT = 0.05f;  // seconds
}
}  // namespace UI

namespace LevelSync {
ENUM(SortType, SORT_BY_RANK_ASCENDING = 1, SORT_BY_RANK_DESCENDING, SORT_BY_POWER_ASCENDING,
     SORT_BY_POWER_DESCENDING, SORT_BY_GOT_TIME_ASCENDING, SORT_BY_GOT_TIME_DESCENDING)
inline constexpr int LEVEL_LIMIT_MAX = 650, DEFAULT_LEVEL_LIMIT = 245, LEVEL_BEGINNING_CHANGE = 240,
                     STEP_MIN = 1, STEP_MAX = 10, LEVEL_LIMIT_FROM_REF_LEVEL = 40, EMPTY_SLOT_ID = -1;
}  // namespace LevelSync

namespace Market {
namespace Category {
inline constexpr int SHOP = 1, GUILD = 2, UNIT = 3, LABYRINTH = 4, ARENA = 5, SUGOROKU = 6;
}
inline constexpr int UNLIMIT_UPDATE_COUNT = -1, UPDATE_TYPE_DAY = 1, UPDATE_TYPE_MONTH = 2, CAMP_NONE = 0,
                     CAMP_RANDOM = 99, CHECK_SHOP = 1, UPDATE_NAVI_SERIF_MILLISECONDS = 15000,
                     LIMIT_NUM_INFINITY = -1;
}  // namespace Market
namespace ShopTrade {
namespace Category {
inline constexpr int EXCHANGE = 1, LEGION_TRADE = 2, AUCTION = 3;
}
namespace PaymentType {
inline constexpr int CAT_COIN = 1, FISH_COIN = 2;
}
inline constexpr int MAX_SCORE_MINI_GAME = 999;
inline constexpr const char* LAST_SHOP_TRADE_TIME_KEY = "GET_LAST_SHOP_TRADE_TIME_FOR_BADGE";
}  // namespace ShopTrade

namespace Pvp {
namespace Grade {
inline constexpr int NORMAL = 1, HIGH = 2, EXTRA = 3, SPECIAL = 4;
}
namespace Party {
inline constexpr int PVP_DEFFENSE = 1, PVP_HIGH_ATTACK_1 = 2, PVP_HIGH_ATTACK_2 = 3, PVP_HIGH_ATTACK_3 = 4,
                     PVP_HIGH_DEFFENSE_1 = 5, PVP_HIGH_DEFFENSE_2 = 6, PVP_HIGH_DEFFENSE_3 = 7,
                     PVP_EXTRA_1 = 8, PVP_EXTRA_2 = 9, PVP_EXTRA_3 = 10;
}
namespace ExtraPhase {
inline constexpr int EXTRA_WAIT_QUALIFY = 0, EXTRA_PHASE_QUALIFY = 1, EXTRA_PHASE_WAIT_TOURNAMENT = 2,
                     EXTRA_PHASE_WAIT_LOCK_PARTY = 3, EXTRA_PHASE_WAIT_OPEN_ROUND_1 = 4,
                     EXTRA_PHASE_WAIT_OPEN_ROUND_2 = 5, EXTRA_PHASE_WAIT_OPEN_ROUND_3 = 6,
                     EXTRA_PHASE_WAIT_OPEN_ROUND_4 = 7, EXTRA_PHASE_WAIT_OPEN_ROUND_5 = 8,
                     EXTRA_PHASE_WAIT_OPEN_ROUND_6 = 9, EXTRA_PHASE_ROUND_OVER = 10;
}
namespace Normal {
inline constexpr int ITEM_BULK = 10, ITEM_MAX = 999, ITEM_PRICE_NORMAL = 100, ITEM_PRICE_HIGH = 300;
inline constexpr const char* TEXT_TITLE_POINT = "チャレンジポイント";
inline constexpr const char* TEXT_INFO_POINT =
    "相手に挑戦して勝つとポイントが増加する\r\nポイントが高いほどデイリー報酬とシーズン報酬が多くなる";
}  // namespace Normal
inline constexpr const char* PVP_SEASON_OVER_ERROR_STRING =
    "シーズンが変わったため、このライブは無効になります。\n無料挑戦回数及びチケットは消費されません。";
inline constexpr int HIGH_MAX_LEAGUE_RANK = 7;
}  // namespace Pvp

namespace Chat::Type {
inline constexpr int WORLD = 1, GUILD = 2, PRIVATE = 3, LEGION = 4, PERSONAL_BORDER = 1000;
}
namespace UnitReset {
ENUM(MenuTabEnum, TAB_LEVEL, TAB_RANK, TAB_CHANGE)
inline constexpr int CHA_ID = 97;
}  // namespace UnitReset
namespace support {
namespace State {
inline constexpr int SENDREQUEST = 0, WAITREQUEST = 1, SUPPORT = 2, SUPPORT_DONE = 3;
}
inline constexpr int FRIEND_SUPPORT_MAX = 3, FRIEND_SENDREQUEST_MAX = 5, FRIEND_SUPPORT_GETITEM_MAX = 50,
                     FRIEND_SUPPORT_CHECK_BADGE_OFF = 0, FRIEND_SUPPORT_CHECK_BADGE_ON = 1;
}  // namespace support
namespace museum {
namespace JobBuff {
inline constexpr int USE_RESET_ITEM_NUM = 300;
}
namespace UnitDiary {
inline constexpr int UNIT_DIARY_OPEN = 1;
}
}  // namespace museum
namespace DispatchMission {
inline constexpr int CONSUME_DISPATCH_MISSION_ITEM = 1500, CONSUME_ITEM_UPDATE_LINE_UP = 1,
                     CONSUME_GEM_UPDATE_LINE_UP = 50, CONSUME_GEM_ADD_LINE_UP = 50,
                     CONSUME_GEM_FINISH_IMMEDIATELY = 50, FREE_UPDATE_COUNT_BY_DAY = 3, TUTORIAL_LEVEL = 1,
                     MAX_LEVEL_DISPATCH_MISSION = 19, MAX_MISSIONS_COUNT = 30;
}
namespace ExchangeRankUpItem {
inline constexpr int COST_AMOUNT_NORMAL = 2, COST_AMOUNT_SPECIAL = 3, NEED_DAY_COUNT_UNIT_RELEASED = 60;
}

namespace Tutorial {
// How far the first tutorial has come, as the server counts it.
ENUM(Progress, GameStart, Adv1 = 10, CheckSkip = 15, Adv2 = 20, DemoBattle = 30, Adv3 = 40, SelectUnit = 50,
     SelectUnitOnSkip, Adv4 = 60, Adv5 = 70, Adv6 = 80, Home = 90, ReinforceUnit = 100, Equip = 110,
     HomeLesson = 120, Gacha = 130, Download = 140, Finish = 150)
ENUM(Navi, Normal, Laugh, Shy, Serious, Talk)
inline constexpr int PARTY_EDIT_UNIT_MOVE_INDEX_FROM = 1, PARTY_EDIT_UNIT_MOVE_INDEX_TO = 2,
                     REINFORCE_TARGET_USER_UNIT_ID = 1;
inline constexpr float WAIT_UPDATE_DURATION = 0.25f, REINFORCE_EFFECT_PLAY_SECONDS = 2,
                       REINFORCE_TIME_OUT_SECONDS = 10, EQUIP_EFFECT_PLAY_SECONDS = 1.5f,
                       EQUIP_TIME_OUT_SECONDS = 10;
}  // namespace Tutorial
namespace ContentTutorial {
ENUM(Type, Window = 1, Instruction)
}

namespace Sugoroku {
ENUM(SpaceType, NORMAL, START, EXP, OTHER_MAP, MARKET = 7, REROLL, ASSISTANT, SURPRISE, GATHER,
     OTHER_MAP_REVENGE, RANDOM_1 = 41, RANDOM_2, RANDOM_3, RANDOM_4, MERCH_1 = 51, MERCH_2, MERCH_3,
     PRESENT_BOX_1 = 61, PRESENT_BOX_2, PRESENT_BOX_3, MINI_LIVE_1 = 101, MINI_LIVE_2, MINI_LIVE_3,
     WAITING_ROOM = 111, QUIZ_1 = 121, QUIZ_2, QUIZ_3, GEM = 201, GOLD, MINUS_GEM)
ENUM(EventType, GetItem = 1, Reroll, Surprise, Merch, PresentBox, Random, Quiz, Gather, Market, WaitingRoom,
     Assistant, Captured = 101, BreakSpace = 201, MinusGem = 203)
ENUM(DiceEffect, Normal, Surprise, LowOnly, HighOnly, X5)
ENUM(RandomEvent, GetItem = 1, DiceLowOnly, DiceHighOnly, JumpToStart, JumpToMiniLive, DiceX5)
ENUM(LogType, Normal, Revenge, Steal, Break, Captured)
inline constexpr int DicePrice = 20, QuizTypeRanking = 1, QuizTypeUnit = 2, SpecialMapIDOtherUser = 200,
                     SpecialMapIDGem = 201, SpecialMapIDGold = 202, SpecialMapIDMinusGem = 203,
                     OtherUserMapIDMin = 10000, ReleaseGemPriceOnCaptured = 100,
                     ReleaseItemIDOnCaptured = 8240001, CamouflageItemID = 8240002, RepairGem = 10,
                     BreakTypeSteal = 1, BreakTypeBomb = 2;
}  // namespace Sugoroku

namespace EventScenario {
ENUM(MissionStatus, DEFAULT, CLEAR, GET_GIFT)
ENUM(MissionTypeTag, DEFAULT, BOSS, EVENT_DUNGEON, TAG_EVENT_STAGE)
inline constexpr int BATTLE_TYPE_STAGE = 1, BATTLE_TYPE_BOSS = 2;
}  // namespace EventScenario

namespace Mission::MissionType {
inline constexpr int MAIN_QUEST_AREA = 2, ARENA_POINT = 3, TOWER = 4, TOWER_CAMP = 5, UNIT_LEVEL = 6,
                     USER_LEVEL = 7, UNIT_COUNT = 8, AUTO_BATTLE_GOLD = 9, CLEAR_LABYLINTH = 10,
                     LEVEL_SYNC_SLOT = 11, LEVEL_SYNC_LEVEL = 12, WIN_ARENA = 13,
                     VUVIR_GAMES_PLAYER_PLAY = 14, VUVIR_GAMES_PLAYER_PLAY_LIMITED = 15, ACCOUNT_LINK = 16,
                     PLAY_AUTO_BATTLE = 1001, PLAY_QUICK_BATTLE = 1002, SEND_FRIEND_POINT = 1003,
                     PLAY_MAIN_QUEST = 1004, UNIT_LEVEL_UP = 1005, EQUIPMENT_REINFORCE = 1006,
                     PLAY_TOWER = 1007, PLAY_GUILD_HUNT = 1008, PLAY_ARENA = 1009, GACHA_DAILY = 1010,
                     DISPATCH_MISSION_DAILY = 1011, GACHA_WEEKLY = 2001, DISPATCH_MISSION_WEEKLY = 2002,
                     BUY_IN_LABYLINTH = 2003, BUY_IN_SHOP = 2004, BUY_IN_GUILD_SHOP = 2005,
                     WIN_ARENA_WEEKLY = 2006, CLEAR_LABYLINTH_1F_WEEKLY = 2007,
                     CLEAR_LABYLINTH_3F_WEEKLY = 2008, CHARA_RANK_UP_WEEKLY = 2009;
}

// Keys of the preferences that the server keeps.
namespace SharedPrefsKey {
inline constexpr const char *ASSITANT_WINDOW_OPEN_DAY = "assistant_window_open_day",
                            *GUILD_RAID_SCENE_OPEN_DAY = "guild_raid_scene_open_day",
                            *GUILD_HUNT_TAB_1_OPEN_TIME = "guild_hunt_tab_1_open_time",
                            *GUILD_HUNT_TAB_2_OPEN_TIME = "guild_hunt_tab_2_open_time",
                            *PVP_GLORY_SCENE_OPEN_DAY = "pvp_glory_scene_open_day",
                            *PVP_SURVIVAL_SCENE_OPEN_DAY = "pvp_survival_scene_open_day",
                            *RANK_UP_SCENE_OPEN_DAY = "rank_up_scene_open_day",
                            *NEWS_WINDOW_OPEN_DAY = "news_window_open_day",
                            *USER_RANKING_OPEN_DAY = "user_ranking_open_day",
                            *UNIT_RANK_UP_INCLUDE_GRADE_SSR_UNIT = "unit_rank_up_exist_grade_ssr_unit";
}

}  // namespace AppConstData
