// Dungeon exploration and the scenario dungeon of the chronicle event.
#pragma once
#include <utility>

#include "Engine/Core/Enum.h"
#include "Scripts/Const/BattleConst.h"

namespace DungeonConst {
inline constexpr int DUNGEON_CATEGORY_NORMAL = 1, DUNGEON_CATEGORY_HARD = 2, DUNGEON_CATEGORY_EVENT = 5,
                     DUNGEON_CATEGORY_SCENARIO = 7, DUNGEON_CATEGORY_SAMPLE = 8,
                     DUNGEON_HARD_TIMELIMIT_DAY = 14;
inline constexpr int OBJECT_ID_FOREST = 2101, OBJECT_ID_CATALYST = 15003,
                     OBJECT_ID_GROUND_SWITCH_NONACTIVE = 3140, OBJECT_ID_GROUND_SWITCH_ACTIVE = 3141;
inline constexpr int OBJECT_MOVE_FLOOR_ID_LIST[] = {13103, 13104, 13105, 13107};
inline constexpr const char *TITLENAME_DUNGEON = "星装探索", *TITLENAME_DUNGEONEVENT = "プロモーション",
                            *TITLENAME_DUNGEONSCENARIO = "イベント", *TITLENAME_DUNGEONSAMPLE = "イベント",
                            *TITLENAME_DUNGEONSAMPLEJEWELBOARD = "イベント";

ENUM(DungeonObjCategory, NONE, GROUND, OBJECT, GIMIC, ENEMY, TREASURE, CATALYST, CHARA)
ENUM(DungeonObjSubCategory, HEAL = 1, REVIVE, SWITCH, MOVE_FLOOR, WARP, WARP_END, HELPER, GATE, ONCESWITCH,
     ONCEMOVE_FLOOR, TRAP_DAMAGE, BRIDGE, TORCH, HAMMER = 15, IRON_BALL, BREAK_BOX, MAGUMA, LAVA, ICE_CANNON,
     ICE_CRACK, ROTATION_DOOR, ROTATION_DOOR_SWITCH, CASTLE_GATE)

// What is drawn in front of what.
namespace ObjectBackwardDiff {
inline constexpr float UNIT = 0.03125f, LAYER = 0.0001f, BASE_CELL = 0, CARPET_OBJECT = 0.0001f,
                       SELECTED_GROUND_EFFECT = 0.0002f, SECOND_FLOOR = 0.21875f, FRONT_CELL = 0.25f,
                       BASE_OBJECT = 0.375f, CHARA_OBJECT_ADD = 0.4375f, PLAYER_OBJECT = 0.4375f,
                       FRONT_OBJECT = 0.4376f;
}
inline constexpr float SECOND_FLOOR_UP_DIR_DIFF = 0.5f, SELECTED_GROUND_EFFECT_UP_DIR_DIFF = 0.1f,
                       IRON_BALL_UP_DIR_ADD_DIFF = 0.4f;

// The six neighbours of a cell.
inline constexpr std::pair<int, int> NextGridList[] = {{1, -1}, {2, 0}, {1, 1}, {-1, 1}, {-2, 0}, {-1, -1}};
constexpr std::pair<int, int> GetDirection(int directionIndex) { return NextGridList[directionIndex]; }

namespace Message {
inline constexpr const char *HEAL = "アイドルのHPが回復しました", *NOT_EXISTS_CELL = "進むことができません",
                            *REVIVE_UNIT = "アイドルのHPが全回復し、SPが回復しました",
                            *NOT_REVIVE_UNIT = "対象のアイドルがいません",
                            *BORROW_UNIT = "アイドルが応援に駆け付けました", *BATTLE_ACTION = "ライブ開始",
                            *NOT_EXISTS_CELL_ACTION = "到達不可", *BORROW_UNIT_ACTION = "確定",
                            *SWITCH_ACTION = "操作する", *SWITCH_SECURITY_GUARD_ACTION = "連絡する",
                            *OPEN_HIDDEN_AISLE = "新しい道が開放されました",
                            *OPEN_CELL_DAY = "エリアが解放されました", *GET_KEY_ITEM = "オーブを獲得しました",
                            *BRIDGE_APPEAR = "新たな通路が出現しました",
                            *ON_SWITCH = "どこかで仕掛けが起動しました",
                            *ON_TORCH = "たいまつに火をつけました", *ON_STATE_TORCH_ACTION = "点灯",
                            *OFF_STATE_TORCH_ACTION = "消灯", *ON_STATE_TORCH = "たいまつが点灯している",
                            *OFF_STATE_TORCH = "たいまつが消灯している",
                            *ON_TRAP = "{0}レーベルに所属するアイドルのHPが減少しました",
                            *BREAK_TRAP = "{0}レーベルのトラップを解除しました",
                            *ALREADY_FLOOR = "すでにこのフロアにいます",
                            *ALL_RECIEVE_REWARD_FLOOR = "このフロアの報酬はすべて獲得済みです",
                            *NOT_ALREADY_FLOOR = "このフロアには到達していないため移動できません",
                            *CLEAR_FLOOR_PLAYER = "該当プレイヤーはこのフロアをクリア済みです",
                            *NOT_RECIEVE_REWARD = "到達していません",
                            *SELECT_RECIEVE_REWARD = "報酬を選択してください",
                            *ALREADY_RECIEVE_REWARD = "報酬を受取済みです",
                            *CONFIRM_SWITCH_DOOR_ROTATION = "見えない壁に阻まれています",
                            *SWITCH_DOOR_ROTATION = "扉が回転しました";
}

constexpr bool IsEventDungeon(int category) {
  return category == DUNGEON_CATEGORY_HARD || category == DUNGEON_CATEGORY_EVENT ||
         category == DUNGEON_CATEGORY_SCENARIO;
}
constexpr BattleConst::StageMode GetStageModeFromCategory(int category) {
  return category == DUNGEON_CATEGORY_SCENARIO ? BattleConst::StageMode::EVENT_CHRONICLE
                                               : BattleConst::StageMode::DUNGEON;
}
constexpr const char* GetTitleName(int category) {
  return category == DUNGEON_CATEGORY_EVENT ? TITLENAME_DUNGEONEVENT
         : category == DUNGEON_CATEGORY_SCENARIO || category == DUNGEON_CATEGORY_SAMPLE
             ? TITLENAME_DUNGEONSCENARIO
             : TITLENAME_DUNGEON;
}
// Whether a map object (`MstDungeonObj`) is drawn as if it stood on the first floor.
template <class Object>
constexpr bool JudgeIsVisuallyFirstFloorGimmick(const Object& mstDungeonObj) {
  for (int id : OBJECT_MOVE_FLOOR_ID_LIST)
    if (mstDungeonObj.object_id == id) return true;
  return mstDungeonObj.category == int(DungeonObjCategory::GIMIC) &&
         mstDungeonObj.sub_category == int(DungeonObjSubCategory::IRON_BALL);
}
}  // namespace DungeonConst
