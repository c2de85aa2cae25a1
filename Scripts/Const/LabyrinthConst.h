// The labyrinth.
#pragma once
#include <string>

#include "Engine/Core/Enum.h"
#include "Engine/Draw/Paint.h"
#include "Libraries/Orrel/Utils/ConstMap.h"

namespace LabyrinthConst {
// NONE is -1 and the real modes start at 1, so a zeroed value is none of them.
ENUM(BattleMode, NONE = -1, DEFAULT = 1, LIVE_SKIP, AUTO_BATTLE)
ENUM(AutoProgressMode, NONE, AUTO_PRIORITY_LIVE_CELL, AUTO_PRIORITY_SHOP_CELL, AUTO_PRIORITY_SKIN_CELL)
ENUM(DifficultyMode, NORMAL = 1, HARD)
ENUM(StatusEnum, NOT_STARTED, IN_PROGRESS, CLEARED)
ENUM(ArrowState, NONE, NOW_POS_ARROW)
ENUM(EnemyInfoType, Empty, TypeA, TypeB, TypeC, TypeD, TypeE)
namespace CellStatus {
// Plain ints that start at 1, so 0 matches no status.
inline constexpr int UNEXECUTED = 1, CATALYST_ACQUIRABLE = 2, CATALYST_ACQUIRED = 3, REWARD_RECEIVED = 4;
}
// The three enemy kinds must stay next to each other, because IsEnemy tests the range from
// ENEMY_NORMAL to ENEMY_BOSS. A new enemy kind placed inside it also needs a pattern in
// GetEnemyResourcePath. The value 1 is not used: START is 0 and UNIT_FREE_ACQUISITION is 2.
ENUM(EventType, EMPTY = -1, START, UNIT_FREE_ACQUISITION = 2, HEAL, REVIVAL_LABYRINTH, REVIVAL_DUNGEON, SHOP,
     UNIT_BATTLE_ACQUISITION, TREASURE_BATTLE_ACQUISITION, ENEMY_NORMAL = 101, ENEMY_ELITE, ENEMY_BOSS,
     WARP_NORMAL = 901, WARP_SELECT)
inline constexpr int MAX_FLOOR_ID = 3, LabyUnitGroupIdDefault = 0, SHOW_SHOP_UNIT_ID = 801001,
                     BATTERY_VIEW_COUNT = 3;
// HP and SP have different scales: 500 is a twentieth of full HP but half of full SP.
inline constexpr int GUEST_CAMP_ID = 7, START_CELL_ID = 0, BOSS_CELL_ID = 103, FULL_HP = 10000,
                     FULL_SP = 1000;
// Integer division drops the last digit, which leaves the column: the boss cell 103 is in column
// 10 and the start cell 0 in column 0. Division rounds toward zero, so ids from -9 to -1 would
// also give column 0.
constexpr int ColumnOf(int eventCellId) { return eventCellId / 10; }
// Both ends are included, so this holds for 101 to 103.
constexpr bool IsEnemy(EventType type) {
  return type >= EventType::ENEMY_NORMAL && type <= EventType::ENEMY_BOSS;
}
// Names each kind instead of testing a range, so a new warp kind has to be added here.
constexpr bool IsWarp(EventType type) {
  return type == EventType::WARP_NORMAL || type == EventType::WARP_SELECT;
}
// The two walk times are equal but independent, so a change to one leaves the other as it is.
inline constexpr float WALK_ANIMATION_TIME = 1.5f, CELL_TO_NEXT_STAGE_WALK_ANIMATION_TIME = 1.5f,
                       GRAY_OUT_FADE_TIME = 0.35f;
inline constexpr Engine::Color DIFFICULTY_NORMAL_COLOR{0xEB, 0xFF, 0xB9},
    DIFFICULTY_HARD_COLOR{0xFF, 0xBE, 0xA5};
// Goes from pale green over pale orange to pale red. Valid indices are 0 to 2, and nothing here
// checks them.
inline constexpr Engine::Color LIMIT_TIME_COLOR_LIST[] = {
    {0xE6, 0xFF, 0xAA}, {0xFF, 0xE1, 0xAF}, {0xFF, 0xCD, 0xCD}};
// Stronger shades in the same order, green, orange and red, with as many entries as
// BATTERY_VIEW_COUNT.
inline constexpr Engine::Color BATTERY_COLOR_LIST[] = {
    {0xA0, 0xFF, 0x4B}, {0xFF, 0xBE, 0x37}, {0xFF, 0x50, 0x5F}};

namespace Text {
// The texts with {0} must go through a formatter before they are shown. The line breaks are real
// newline characters, unlike those in mission details, which arrive as a backslash and an n.
inline constexpr const char *HP_HEAL = "アイドルのHPが回復しました",
                            *RESURRECTION_HEAL = "アイドルのHPが全回復し、SPが回復しました",
                            *SP_HP_HEAL = "アイドルのHPとSPが回復しました",
                            *ADD_MEMBER = "アイドルの衣装をレンタルしました",
                            *CAN_NOT_IN_SHOP_ECXEPTION_MESSAGE = "{0}に到達すると購入できます",
                            *BATTLE = "ライブ開始", *GO = "向かう", *EXECUTE = "使用する",
                            *SHOP_OFF_TEXT = "{0}%off", *DO_NOT_PURCHASE = "買い物を終わる",
                            *DAY_CHANGE_TEXT = "動画撮影のシーズンが切り替わりました\nホームに戻ります",
                            *HEADER_TITLE_MAP_1 = "動画撮影\n屋外ロケ";
}
// {0} is the map, {1} a number.
namespace ResourceName {
// D3 pads to three digits, so map 2 reads from labyrinth_object_002. The two paths in
// labyrinth_common hold no placeholder and are the same for every map. TEMPLATE_ARROW needs two
// values: map 1 and number 12 give labyrinth_object_001/ArrowObject012.template.
inline constexpr const char *REVIVAL_LOCATION =
                                "LabyrinthObject/labyrinth_common/LabyrinthRevivalLocation.template",
                            *OBJ_FACTORY = "LabyrinthObject/labyrinth_common/LabyrinthObjFactory.template",
                            *TILEMAP_MANAGER =
                                "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthTilemapManager.template",
                            *TEMPLATE_LABYRINTH_ENEMY_UNIT_NORMAL =
                                "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthEnemyUnitNormal.template",
                            *TEMPLATE_LABYRINTH_ENEMY_UNIT_ELITE =
                                "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthEnemyUnitElite.template",
                            *TEMPLATE_LABYRINTH_ENEMY_UNIT_BOSS =
                                "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthEnemyUnitBoss.template",
                            *TEMPLATE_ARROW =
                                "LabyrinthObject/labyrinth_object_{0:D3}/ArrowObject{1:D3}.template";
}
// For lines and line points, adding 50 to an OFF value gives its ON partner: LINE_OFF_01_UP is 101
// and LINE_ON_01_UP is 151. LINE_POINT_OFF_03, at 202, has no such partner. ARROW and the four
// line types without UP or DOWN have no row in OBJECT_TEMPLATE_NAME_DICT, so they can't be passed
// to GetTemplateObjectPath. The path of an arrow comes from ResourceName::TEMPLATE_ARROW instead.
ENUM(ObjectType, HEAL, SHOP, CRYSTAL, LIFE_FRUIT, WARP_IN_NORMAL, WARP_IN_HARD, BUTTERFLY,
     CURSED_TREASURE_BOX, CURSED_CRYSTAL, TREASURE_BOX, RARE_TREASURE_BOX, BOSS_TREASURE_BOX, WARP_OUT_NORMAL,
     WARP_OUT_HARD, ARROW, LINE_OFF_01 = 100, LINE_OFF_01_UP, LINE_OFF_01_DOWN = 106, LINE_OFF_02 = 110,
     LINE_OFF_02_UP, LINE_OFF_02_DOWN = 116, LINE_ON_01 = 150, LINE_ON_01_UP, LINE_ON_01_DOWN = 156,
     LINE_ON_02 = 160, LINE_ON_02_UP, LINE_ON_02_DOWN = 166, LINE_POINT_OFF_01 = 200, LINE_POINT_OFF_02,
     LINE_POINT_OFF_03, LINE_POINT_ON_01 = 250, LINE_POINT_ON_02)
inline constexpr auto OBJECT_TEMPLATE_NAME_DICT = MakeMap<ObjectType, const char*>(
    {{ObjectType::HEAL, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthHealObj.template"},
     {ObjectType::SHOP, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthCatSpotFirmObj.template"},
     {ObjectType::CRYSTAL, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthCrystalObj.template"},
     {ObjectType::LIFE_FRUIT, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthLifeFruitObj.template"},
     {ObjectType::WARP_IN_NORMAL,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthWarpInNormalObj.template"},
     {ObjectType::WARP_IN_HARD, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthWarpInHardObj.template"},
     {ObjectType::BUTTERFLY, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthImmortalityObj.template"},
     {ObjectType::CURSED_TREASURE_BOX,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthCursedTreasureBoxObj.template"},
     {ObjectType::CURSED_CRYSTAL,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthCursedCrystalObj.template"},
     {ObjectType::TREASURE_BOX, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthTreasureObj.template"},
     {ObjectType::RARE_TREASURE_BOX,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRareTreasureObj.template"},
     {ObjectType::BOSS_TREASURE_BOX,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthBossTreasureObj.template"},
     {ObjectType::WARP_OUT_NORMAL,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthWarpOutNormalObj.template"},
     {ObjectType::WARP_OUT_HARD, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthWarpOutHardObj.template"},
     {ObjectType::LINE_OFF_01_UP, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRoot001_Up.template"},
     {ObjectType::LINE_OFF_01_DOWN, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRoot001_Down.template"},
     {ObjectType::LINE_OFF_02_UP, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRoot002_Up.template"},
     {ObjectType::LINE_OFF_02_DOWN, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRoot002_Down.template"},
     {ObjectType::LINE_ON_01_UP, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRoot003_Up.template"},
     {ObjectType::LINE_ON_01_DOWN, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRoot003_Down.template"},
     {ObjectType::LINE_ON_02_UP, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRoot004_Up.template"},
     {ObjectType::LINE_ON_02_DOWN, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRoot004_Down.template"},
     {ObjectType::LINE_POINT_OFF_01,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRootPoint001.template"},
     {ObjectType::LINE_POINT_OFF_02,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRootPoint002.template"},
     {ObjectType::LINE_POINT_OFF_03,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRootPoint003.template"},
     {ObjectType::LINE_POINT_ON_01, "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRootPoint004.template"},
     {ObjectType::LINE_POINT_ON_02,
      "LabyrinthObject/labyrinth_object_{0:D3}/LabyrinthRootPoint005.template"}});

// The numbers are those of DifficultyMode, 1 for NORMAL and 2 for HARD. Another value gives a
// colour with all four components at zero.
constexpr Engine::Color GetDifficultyTextColor(int difficulty) {
  return difficulty == 1   ? DIFFICULTY_NORMAL_COLOR
         : difficulty == 2 ? DIFFICULTY_HARD_COLOR
                           : Engine::Color{0, 0, 0, 0};
}
// ENEMY_ELITE on map 2 gives
// LabyrinthObject/labyrinth_object_002/LabyrinthEnemyUnitElite.template. IsEnemy tells beforehand
// whether a type has a path.
std::string GetEnemyResourcePath(EventType eventType, int mapId);     // empty for other events
// SHOP on map 1 gives LabyrinthObject/labyrinth_object_001/LabyrinthCatSpotFirmObj.template.
std::string GetTemplateObjectPath(ObjectType objectType, int mapId);  // an error for types that have none
}  // namespace LabyrinthConst
