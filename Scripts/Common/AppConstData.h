// The shared vocabulary of the client, by domain: scenes, idols, items and contents. Numbers and texts are
// those of the server's data.
#pragma once
#include <cstdint>

#include "Engine/Core/Enum.h"
#include "Engine/Draw/Paint.h"
#include "Libraries/Orrel/Utils/ConstMap.h"

namespace AppConstData {

namespace SceneName {
// The text counts, not the constant's name: Gacha holds "GachaScene", and Battle and Battle_3D
// both hold "Battle", so those two cannot be told apart. These are plain pointers, so == compares
// addresses; compare the characters instead, for example through std::string_view.
// SceneNameKeyContentIDValueDic repeats some of these texts as literals, so a scene renamed here
// must be renamed there too, or it will count as always open.
inline constexpr const char *Common = "Common", *AppLaunch = "AppLaunch", *Title = "Title", *Home = "Home",
                            *Unit = "Unit", *UnitReinforce = "UnitReinforce", *UnitRankUp = "UnitRankUp",
                            *Gacha = "GachaScene", *GachaTutorial = "GachaTutorial", *Battle = "Battle",
                            *Battle_3D = "Battle", *Territory = "Territory", *Field = "Field",
                            *Tower = "Tower", *LevelSync = "LevelSync", *Guild = "Guild",
                            *Dungeon = "Dungeon", *GalgeTop = "GalgeTop", *Labyrinth = "Labyrinth",
                            *DungeonEventTop = "DungeonEventTop", *Shop = "Shop", *ShopTrade = "ShopTrade",
                            *PvpTop = "PvpTop", *Pvp = "Pvp", *PvpHigh = "PvpHigh", *PvpExtra = "PvpExtra",
                            *MemorialRoom = "MemorialRoom", *UnitReset = "UnitReset",
                            *GuildHunt = "GuildHunt", *GuildRaid = "GuildRaid", *Hotel = "Hotel",
                            *GiftPack = "GiftPack", *TheaterRoom = "TheaterRoom", *JobBuff = "JobBuff",
                            *StatusUpByDiary = "StatusUpByDiary", *StatusUpByProgress = "StatusUpByProgress",
                            *Scenario = "Scenario", *PartyEdit = "PartyEdit",
                            *PartyRegister = "PartyRegister", *DispatchMission = "DispatchMission",
                            *EventTop = "EventTop", *EmptyForUnload = "EmptyForUnload", *Legion = "Legion",
                            *LegionBoss = "LegionBoss", *KeepGacha = "KeepGacha", *Main = "Main";
}

namespace Unit {
namespace StatusId {
// Keys rather than a closed range: 17 and 24 have no name here, so a loop from hp to
// cut_damage_rate meets numbers without a constant. From 18 to 23 the rates of hp, atk and def
// come in pairs, the base rate first: def, 3, has its base rate at 22 and its other rate at 23.
inline constexpr int hp = 1, atk = 2, def = 3, critical_rate = 4, hit_rate = 5, avoidance_rate = 6, agi = 7,
                     drain = 8, physical_resistance = 9, magical_resistance = 10, critical_damage = 11,
                     critical_resist = 12, insight = 13, tenacity = 14, heal = 15, sp_heal = 16,
                     base_hp_rate = 18, hp_rate = 19, base_atk_rate = 20, atk_rate = 21, base_def_rate = 22,
                     def_rate = 23, cut_damage_rate = 25;
}
// A name without a number takes the one before plus one, so the order of these lists is part of
// the data. Rank goes from NONE 0 over RARE_PLUS 4 and LEGEND_PLUS 10 to MYTH_TIER_5 16; a name
// put in between would shift the rest and upset IsPlusRank. Job repeats the roles under the same
// numbers: Job::ROLE_TANK and Role::TANK_ROLE are both 14, while Job::TANK is 2. The sprite tables
// also rely on the values of Camp, Type, Job and Role.
ENUM(Rank, NONE, COARSE, COMMON, RARE, RARE_PLUS, ELITE, ELITE_PLUS, EPIC, EPIC_PLUS, LEGEND, LEGEND_PLUS,
     MYTH, MYTH_TIER_1, MYTH_TIER_2, MYTH_TIER_3, MYTH_TIER_4, MYTH_TIER_5)
ENUM(Grade, Grade1 = 1, Grade2, Grade3)
ENUM(Camp, ALL, VESTRAL, GANNOT, TULMARE, HESPELL, OMBRIC, KELDRA, PASCUE, RANDOM_CAMP_ID = 99,
     SPECIAL_3_CAMP = 567)
ENUM(Type, ALL, PHYSICAL_FRONT, PHYSICAL_BACK, MAGICAL)
ENUM(Job, ALL, WARRIOR, TANK, RANGER, MAGE, SUPPORT, ROLE_CONTINUOUS_DAMAGE = 11, ROLE_BURST_DAMAGE,
     ROLE_AREA_OF_EFFECT, ROLE_TANK, ROLE_CONTROL, ROLE_ASSASSIN, ROLE_HEALER, ROLE_BUFFER, ROLE_DEBUFFER,
     SUB_ROLE = 99)
ENUM(Role, CONTINUOUS_DAMAGE = 11, BURST_DAMAGE, AREA_OF_EFFECT, TANK_ROLE, CONTROL, ASSASSIN, HEALER, BUFFER,
     DEBUFFER)
// Where an idol shown in a party comes from.
ENUM(UnitRefType, NONE, SELF, FRIEND_SUPPORT, SAMPLE_UNIT, HELPER_LABYRINTH_UNIT = 6, HELPER_DUNGEON_UNIT,
     HELPER_GALGE_UNIT, TUTORIAL_UNIT, LEGION_UNIT, LEGION_TUTORIAL_UNIT)
inline constexpr int LEVEL_CAP_BY_LEVEL_SYNC = 40, UNIT_SKILL_CLOSE = 0, UNIT_SKILL_OPEN = 1,
                     MULTI_STATUS_TYPE_ALL = 1, MULTI_STATUS_TYPE_BASE = 2, MULTI_STATUS_TYPE_EQUIP = 3;

// The plus is the full-width character, so a comparison with an ASCII "+" fails and a font needs
// that glyph. MYTH and its five tiers share one text, so a text cannot be turned back into a rank.
// NONE has no entry.
inline constexpr auto RankTextDict = MakeMap<Rank, const char*>({{Rank::COARSE, "N"},
                                                                 {Rank::COMMON, "R"},
                                                                 {Rank::RARE, "SR"},
                                                                 {Rank::RARE_PLUS, "SR＋"},
                                                                 {Rank::ELITE, "SSR"},
                                                                 {Rank::ELITE_PLUS, "SSR＋"},
                                                                 {Rank::EPIC, "UR"},
                                                                 {Rank::EPIC_PLUS, "UR＋"},
                                                                 {Rank::LEGEND, "LR"},
                                                                 {Rank::LEGEND_PLUS, "LR＋"},
                                                                 {Rank::MYTH, "STAR"},
                                                                 {Rank::MYTH_TIER_1, "STAR"},
                                                                 {Rank::MYTH_TIER_2, "STAR"},
                                                                 {Rank::MYTH_TIER_3, "STAR"},
                                                                 {Rank::MYTH_TIER_4, "STAR"},
                                                                 {Rank::MYTH_TIER_5, "STAR"}});
// A plus rank repeats the colour of the rank below it, and the tiers repeat that of MYTH. Each
// rank needs its own entry, since nothing here falls back from one rank to another; change such a
// pair together.
inline constexpr auto RankColorDict =
    MakeMap<Rank, Engine::Color>({{Rank::COARSE, Engine::Color{0x6D, 0x63, 0x61}},
                                  {Rank::COMMON, Engine::Color{0x9D, 0x55, 0x3F}},
                                  {Rank::RARE, Engine::Color{0x6A, 0x66, 0x9F}},
                                  {Rank::RARE_PLUS, Engine::Color{0x6A, 0x66, 0x9F}},
                                  {Rank::ELITE, Engine::Color{0xCB, 0x7E, 0x1C}},
                                  {Rank::ELITE_PLUS, Engine::Color{0xCB, 0x7E, 0x1C}},
                                  {Rank::EPIC, Engine::Color{0xFB, 0x41, 0xDF}},
                                  {Rank::EPIC_PLUS, Engine::Color{0xFB, 0x41, 0xDF}},
                                  {Rank::LEGEND, Engine::Color{0x91, 0x3C, 0xFF}},
                                  {Rank::LEGEND_PLUS, Engine::Color{0x91, 0x3C, 0xFF}},
                                  {Rank::MYTH, Engine::Color{0xFF, 0xFF, 0xFF}},
                                  {Rank::MYTH_TIER_1, Engine::Color{0xFF, 0xFF, 0xFF}},
                                  {Rank::MYTH_TIER_2, Engine::Color{0xFF, 0xFF, 0xFF}},
                                  {Rank::MYTH_TIER_3, Engine::Color{0xFF, 0xFF, 0xFF}},
                                  {Rank::MYTH_TIER_4, Engine::Color{0xFF, 0xFF, 0xFF}},
                                  {Rank::MYTH_TIER_5, Engine::Color{0xFF, 0xFF, 0xFF}}});
// The cap stays at 100 up to ELITE, then grows by 20 a rank to 200 at LEGEND_PLUS, and jumps to
// 240 at MYTH, where the tiers add nothing. NONE and COARSE have no entry, so a look-up must allow
// for a missing rank.
inline constexpr auto MaxLevel_RankDict = MakeMap<Rank, int>({{Rank::COMMON, 100},
                                                              {Rank::RARE, 100},
                                                              {Rank::RARE_PLUS, 100},
                                                              {Rank::ELITE, 100},
                                                              {Rank::ELITE_PLUS, 120},
                                                              {Rank::EPIC, 140},
                                                              {Rank::EPIC_PLUS, 160},
                                                              {Rank::LEGEND, 180},
                                                              {Rank::LEGEND_PLUS, 200},
                                                              {Rank::MYTH, 240},
                                                              {Rank::MYTH_TIER_1, 240},
                                                              {Rank::MYTH_TIER_2, 240},
                                                              {Rank::MYTH_TIER_3, 240},
                                                              {Rank::MYTH_TIER_4, 240},
                                                              {Rank::MYTH_TIER_5, 240}});
// Keyed by the enum, while the two maps below take the plain number of the grade. The text for
// grade 2 is "UR" without a plus, although its highest rank is EPIC_PLUS.
inline constexpr auto GradeTextDict =
    MakeMap<Grade, const char*>({{Grade::Grade1, "R"}, {Grade::Grade2, "UR"}, {Grade::Grade3, "STAR"}});
// The highest and the first rank of an idol, by the number of its grade.
inline constexpr auto MaxRank_Grade =
    MakeMap<int, Rank>({{1, Rank::COMMON}, {2, Rank::EPIC_PLUS}, {3, Rank::MYTH}});
// Together with the map above it gives the way an idol can climb. Grade 1 starts and ends at
// COMMON. Grade 2 goes from RARE, 3, to EPIC_PLUS, 8, in five steps, which lifts the level cap
// from 100 to 160. Grade 3 goes from ELITE, 5, to MYTH, 11, in six steps, from 100 to 240; the
// tiers lie above that highest rank.
inline constexpr auto BaseRank_Grade =
    MakeMap<int, Rank>({{1, Rank::COMMON}, {2, Rank::RARE}, {3, Rank::ELITE}});
// Their numbers are 5, 6 and 7, the digits of SPECIAL_3_CAMP, which stands for the three together
// in a camp choice and has its own icon.
inline constexpr Camp Special3Camp[] = {Camp::OMBRIC, Camp::KELDRA, Camp::PASCUE};

// The even ranks from 4 to 10: RARE_PLUS, ELITE_PLUS, EPIC_PLUS and LEGEND_PLUS. Both limits are
// needed, because COMMON, 2, and MYTH_TIER_1, 12, are even as well.
constexpr bool IsPlusRank(Rank rank) { return int(rank) >= 4 && int(rank) <= 10 && int(rank) % 2 == 0; }
}  // namespace Unit

namespace Catalyst {
// A scale of its own: RARE is 1 here but 3 in Unit::Rank, and LEGEND is 4, which is RARE_PLUS
// there. Never carry a number from one to the other.
ENUM(Rank, RARE = 1, ELITE, EPIC, LEGEND)
}

namespace Item {
// Plain numbers: an item goes by its number everywhere.
enum ItemId : int {
  // The list is not sorted, and a name without a value takes the one before plus one. A name put
  // into the middle of such a run renumbers those after it, up to the next written value, so give
  // a new item its own number.
  FREE_GEM = 1010001,
  PAID_GEM = 1020001,
  PARTY_EXP = 2040001,
  GOLD = 2050001,
  // Counts on to ARENA_COIN, 1030004. The numbers after that are taken as well: CAT_COIN and
  // FISH_COIN, further down, are 1030005 and 1030006.
  GUILD_COIN = 1030001,
  UNIT_COIN,
  LABYRINTH_COIN,
  ARENA_COIN,
  // Starts after FISH_COIN and counts on to PVP_EXTRA_COIN, 1030010.
  SUGOROKU_COIN = 1030007,
  PVP_SURVIVAL_COIN,
  PVP_GLORY_COIN,
  PVP_EXTRA_COIN,
  // The number after GOLD. The run ends with DISPATCH_MISSION_ITEM_ID at 2050004, far from the
  // update item of the same missions.
  UNIT_EXPERIENCE = 2050002,
  UNIT_ESSENCE,
  DISPATCH_MISSION_ITEM_ID,
  DISPATCH_MISSION_UPDATE_ITEM_ID = 8220001,
  ALTER_HAMMER = 2060009,
  // The three tickets are 6170001 to 6170003.
  NORMAL_GACHATICKET = 6170001,
  CAMP_GACHATICKET,
  STANDARD_CHOICE_GACHATICKET,
  JEWEL_BOARD_GACHATICKET_BASE = 6179000,
  FRIEND_GACHAPOINT = 6180001,
  // The powders follow as 8200002 and 8200003, right before RAID_SYMBOL_ID, so this run has no
  // room for another name.
  SYMPATHY_DROP = 8200001,
  RODEZO_POWDER,
  MULTI_POWDER,
  INFLUENCE_POINT = 8200025,
  ARENA_TICKET_NORMAL = 8210001,
  // This is 8210002. The next number belongs to LIFE_FRUIT, which is why the glory ticket needs a
  // written value.
  ARENA_TICKET_HIGH,
  ARENA_TICKET_GLORY = 8210006,
  ARTIFACT_REINFORCE_GENERIC_MATERIAL = 2062018,
  // Follows FRIEND_GACHAPOINT in number, though it stands apart from it here.
  INTERIOR_GACHA_COIN = 6180002,
  CAT_COIN = 1030005,
  FISH_COIN,
  // In the order of the camps, so a card is 5130001 plus the camp: TULMARE, 3, has 5130004. Only
  // camps 1 to 4 have one.
  VESTRAL_RANDOM_CARD = 5130002,
  GANNOT_RANDOM_CARD,
  TULMARE_RANDOM_CARD,
  HESPELL_RANDOM_CARD,
  // The same order again, from 5130006: HESPELL, 4, has 5130010. The number 5130006 itself has no
  // name here.
  VESTRAL_RANDOM_SSR_BOX = 5130007,
  GANNOT_RANDOM_SSR_BOX,
  TULMARE_RANDOM_SSR_BOX,
  HESPELL_RANDOM_SSR_BOX,
  RANDOM_UNIT_CAMP_CARD = 5240001,
  // 5240002, a different item from the card above.
  RANDOM_UNIT_CAMP_CARD_GACHA,
  UR_INTERIOR_ORDER_TICKET = 4110001,
  LR_INTERIOR_ORDER_TICKET,
  LIFE_FRUIT = 8210003,
  // The three symbols are 8200004 to 8200006, directly after MULTI_POWDER.
  RAID_SYMBOL_ID = 8200004,
  KNIGHT_SYMBOL_ID,
  BRAVE_SYMBOL_ID,
  // Seven colours in a row, 8201001 to 8201007; light blue comes before blue, so their order
  // matters to code that counts through them.
  TREE_DROP_RED = 8201001,
  TREE_DROP_ORANGE,
  TREE_DROP_YELLOW,
  TREE_DROP_GREEN,
  TREE_DROP_LIGHT_BLUE,
  TREE_DROP_BLUE,
  TREE_DROP_PURPLE,
  SPIRIT_WATER = 8200019,
  // The basic point plus the camp gives that camp's point: OMBRIC, 5, has 8230015. The run stops
  // at KELDRA, 6, so the sum for PASCUE has no name here.
  EVENT_CHEERING_POINT_BASIC = 8230010,
  EVENT_CHEERING_POINT_VESTRAL,
  EVENT_CHEERING_POINT_GANNOT,
  EVENT_CHEERING_POINT_TULMARE,
  EVENT_CHEERING_POINT_HESPELL,
  EVENT_CHEERING_POINT_OMBRIC,
  EVENT_CHEERING_POINT_KELDRA,
  PERSONAL_FRAGMENT_BASE = 8274000
};
// These also count on from the last written number. The category starts at 3, so a zero matches
// none of its names. In ItemType 2 and 19 are left out, and RANK_UP_ITEM ends up at 31 before the
// jump to 99. ItemRank is yet another scale: SR is 3 as in the rank texts of idols, but SSR is 4
// here and 5 there.
ENUM(ItemCategory, ITEM_GET_DECISION = 3, ITEM_GET_ANY, ITEM_GET_RAND)
ENUM(ItemType, NONE, FREE_GEM, COIN = 3, USER_POWER_UP, UNIT_POWER_UP, EQUIPMENT_POWER_UP, GET_ITEM, GET_GEM,
     GET_SELECT_UNIT, GET_SELECT_EQUIPMENT_CAMP, GET_SELECT_INTERIOR, GET_SELECT_ITEM, GET_RANDOM_UNIT,
     GET_RANDOM_EQUIPMENT, GET_RANDOM_INTERIOR, GET_RANDOM_ITEM, GACHA_TICKET, GACHA_POINT,
     TERRITORY_CONTENTS = 20, FIELD_CONTENTS, GIFT_PACK, EVENT, GET_RANDOM_UNIT_CAMP, GET_SELECT_EQUIPMENT,
     GET_SELECT_INTERIOR_UNIT, FRAGMENT, GET_SELECT_EQUIPMENT_NO_TYPE, GET_RANDOM_UNIT_CAMP_GRADE,
     MEMORY_PIECE, RANK_UP_ITEM, OTHER = 99)
ENUM(ItemRank, SR = 3, SSR, UR, LR)
inline constexpr int RANDOM_UNIT_USE_ITEM_NUM = 60;
// A preference of this device, by user: the day of the last warning about items that are about to expire.
inline constexpr const char* KEY_ITEM_LIMITED_CHECK_LAST_TIME = "ITEM_LIMITED_CHECK_LAST_TIME_{0}";
}  // namespace Item

namespace ContentRelease {
namespace ContentID {
// Keys with gaps, such as 19 and 29, and not quite in order: 104 stands before 103. Look for a
// free number in the whole list, not only at its end. Only some of them belong to a scene in the
// map below; CONTENT_ID_MAIL, for one, cannot be found by a scene name. Two scenes may share one,
// as PvpTop and Pvp both wait for CONTENT_ID_PVP_TOP.
inline constexpr int CONTENT_ID_TERRITORY = 1, CONTENT_ID_MEMORIAL_ROOM = 2, CONTENT_ID_THEATER_ROOM = 3,
                     CONTENT_ID_STORY = 4, CONTENT_ID_GACHA = 5, CONTENT_ID_GACHA_CAMP = 6,
                     CONTENT_ID_MAIL = 7, CONTENT_ID_GIFT_PACK = 8, CONTENT_ID_MISSION = 9,
                     CONTENT_ID_UNIT_RANK_UP = 10, CONTENT_ID_UNIT_RESET = 11, CONTENT_ID_FIELD = 12,
                     CONTENT_ID_LABYRINTH = 13, CONTENT_ID_SHOP = 14, CONTENT_ID_UNIT_COIN_SHOP = 15,
                     CONTENT_ID_LABYRINTH_COIN_SHOP = 16, CONTENT_ID_GUILD_COIN_SHOP = 17,
                     CONTENT_ID_TOWER = 18, CONTENT_ID_UNIT_DIARY = 20, CONTENT_ID_GUILD = 21,
                     CONTENT_ID_PVP_TOP = 22, CONTENT_ID_DISPATCH_MISSION = 23, CONTENT_ID_LEVEL_SYNC = 24,
                     CONTENT_ID_USER_RANKING = 25, CONTENT_ID_HOTEL_TOP = 26, CONTENT_ID_GALGE_TOP = 27,
                     CONTENT_ID_DUNGEON_EVENT_TOP = 28, CONTENT_ID_JOB_BUFF = 30, CONTENT_ID_PVP_HIGH = 31,
                     CONTENT_ID_ARENA_COIN_SHOP = 33, CONTENT_ID_LABYRINTH_HARD = 34,
                     CONTENT_ID_SPECIAL_MISSION = 36, CONTENT_ID_GUILD_RAID = 37,
                     CONTENT_ID_TOWER_CAMP_OPEN = 38, CONTENT_ID_LEGION = 39, CONTENT_ID_SHOP_TRADE = 40,
                     CONTENT_ID_HOTEL_ROOM = 43, CONTENT_ID_PVP_SURVIVAL = 44,
                     CONTENT_ID_LABYRINTH_EXTRA = 45, CONTENT_ID_DUNGEON_EXTRA = 46,
                     CONTENT_ID_ALL_DISPATCH_MISSION = 47, CONTENT_ID_GUILD_HUNT_EXPULSION = 48,
                     CONTENT_ID_JOB_BUFF_JOB = 49, CONTENT_ID_MISSION_ALL_RECEIVE = 50,
                     CONTENT_ID_GUILD_TREE = 51, CONTENT_ID_UNIT_POTENTIAL = 53,
                     CONTENT_ID_EVENT_SCENARIO = 55, CONTENT_ID_SUGOROKU = 57,
                     CONTENT_ID_TOWER_CAMP_HIGH_OPEN = 58, CONTENT_ID_TALK = 61,
                     CONTENT_ID_SUGOROKU_COIN_SHOP = 64, CONTENT_ID_ASSISTANT = 104,
                     CONTENT_ID_LABYRINTH_AUTO_PROGRESS = 103, CONTENT_ID_LABYRINTH_LIVE_SKIP = 109,
                     CONTENT_ID_GALGE_LIVE_SKIP = 110, CONTENT_ID_AUTO_DISPATCH_MISSION = 111,
                     CONTENT_ID_PVP_LIVE_SKIP = 113, CONTENT_ID_PVP_EXTRA = 121, CONTENT_ID_PVP_GLORY = 123,
                     CONTENT_ID_PVP_GLORY_BUFF = 124, CONTENT_ID_PREREGISTER_RECEIVE_REWARD = 126,
                     CONTENT_ID_MUSIC_LIST = 127, CONTENT_ID_END_OF_FIRST_TUTORIAL = 128,
                     CONTENT_ID_BAG_ITEM = 129, CONTENT_ID_ARTIFACT = 130,
                     CONTENT_ID_SUGOROKU_AUTO_PROGRESS = 131;
}
namespace TRIGGER_TYPE {
// Codes, not bits: each combination has its own number and cannot be made from its parts. Story
// with VIP level exists in both forms, 4 when both are needed and 5 when one is enough. The
// numbers 7 to 10 and 14 have no name here.
inline constexpr int TRIGGER_TYPE_PLAYER_LEVEL = 1, TRIGGER_TYPE_STORY = 2, TRIGGER_TYPE_VIP_LEVEL = 3,
                     TRIGGER_TYPE_STORY_AND_VIP_LEVEL = 4, TRIGGER_TYPE_STORY_OR_VIP_LEVEL = 5,
                     TRIGGER_TYPE_STORY_AND_PLAYER_LEVEL = 6, TRIGGER_TYPE_STORY_AND_GUILD = 11,
                     TRIGGER_TYPE_STORY_AND_MYTH_TIER_1 = 12, TRIGGER_TYPE_STORY_AND_JOB_BUFF = 13,
                     TRIGGER_TYPE_STORY_AND_PVP_GLORY_OPEN = 15;
}
// Plain ints like the states below, and both start at 0, so the compiler does not notice when one
// is compared with the other. A zeroed value means no notice.
inline constexpr int CONTENT_TYPE_NOT_NOTIFY = 0, CONTENT_TYPE_NOTIFY = 1,
                     CONTENT_TYPE_NOTIFY_IGNORE_TUTORIAL = 2;
// The numbers rise from not released to the end of the tutorial, so a test for at least
// CONTENT_STATE_RELEASED also takes in the notified and finished states, while a test for equality
// leaves those out.
inline constexpr int CONTENT_STATE_NOT_RELEASE = 0, CONTENT_STATE_RELEASED = 1, CONTENT_STATE_NOTIFIED = 2,
                     CONTENT_STATE_END_TUTORIAL = 3;
// The first is a text to show. The second is a key, so the side that passes the value and the side
// that reads it must both use this constant.
inline constexpr const char *CONTENT_NOT_OPEN_TEXT = "coming soon...",
                            *KEY_TUTORIAL =
                                "tutorial_content_id";  // to a screen: whose tutorial it opens for

// What must be released before a scene opens. Scenes that are not listed are always open.
inline constexpr auto SceneNameKeyContentIDValueDic =
    MakeMap<std::string_view, int>({{"Territory", ContentID::CONTENT_ID_TERRITORY},
                                    {"MemorialRoom", ContentID::CONTENT_ID_MEMORIAL_ROOM},
                                    {"GachaScene", ContentID::CONTENT_ID_GACHA},
                                    {"Shop", ContentID::CONTENT_ID_SHOP},
                                    {"ShopTrade", ContentID::CONTENT_ID_SHOP_TRADE},
                                    {"UnitReset", ContentID::CONTENT_ID_UNIT_RESET},
                                    {"UnitRankUp", ContentID::CONTENT_ID_UNIT_RANK_UP},
                                    {"TheaterRoom", ContentID::CONTENT_ID_THEATER_ROOM},
                                    {"Guild", ContentID::CONTENT_ID_GUILD},
                                    {"LevelSync", ContentID::CONTENT_ID_LEVEL_SYNC},
                                    {"Labyrinth", ContentID::CONTENT_ID_LABYRINTH},
                                    {"Tower", ContentID::CONTENT_ID_TOWER},
                                    {"DungeonEventTop", ContentID::CONTENT_ID_DUNGEON_EVENT_TOP},
                                    {"GalgeTop", ContentID::CONTENT_ID_GALGE_TOP},
                                    {"PvpTop", ContentID::CONTENT_ID_PVP_TOP},
                                    {"Pvp", ContentID::CONTENT_ID_PVP_TOP},
                                    {"DispatchMission", ContentID::CONTENT_ID_DISPATCH_MISSION},
                                    {"Hotel", ContentID::CONTENT_ID_HOTEL_TOP},
                                    {"Field", ContentID::CONTENT_ID_FIELD},
                                    {"Legion", ContentID::CONTENT_ID_LEGION}});
}  // namespace ContentRelease

}  // namespace AppConstData
