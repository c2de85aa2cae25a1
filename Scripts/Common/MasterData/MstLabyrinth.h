#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/GiftData.h"

// A cell of the route and the two that may follow.
struct MstLabyrinthStageLink {
  int map_id = 0;    // route map the link belongs to (the screens look up map 1)
  int stage_id = 0;  // stage number of the cell, the key into MstLabyrinthBattle
  int root_event_cell_id = 0, next_event_cell_id_1 = 0;
  int next_event_cell_id_2 = 0;  // second successor cell; a cell has at most these two successors
  int map_position_x = 0;        // x coordinate of the cell on the drawn map
  int map_position_y = 0;        // y coordinate of the cell on the drawn map
  FIELDS(map_id, stage_id, root_event_cell_id, next_event_cell_id_1, next_event_cell_id_2, map_position_x,
         map_position_y)

  bool IsNextCell(const MstLabyrinthStageLink& other) const {
    return other.root_event_cell_id == next_event_cell_id_1 ||
           other.root_event_cell_id == next_event_cell_id_2;
  }
};

// What is said and shown of a kind of cell.
struct MstLabyrinthCell {
  int map_id = 0;
  int event_cell_type = 0;  // cell kind, a LabyrinthConst::EventType value
  std::string window_title;
  std::string result_message;   // message shown after the cell's event
  std::string detail;           // body text of the cell's window
  std::string cell_image_name;  // asset address of the cell's picture
  FIELDS(map_id, event_cell_type, window_title, result_message, detail, cell_image_name)
};

// The rewards of a battle cell.
struct MstLabyrinthBattle {
  int difficulty = 0;  // LabyrinthConst::DifficultyMode (NORMAL 1, HARD 2)
  int floor_id = 0;    // floor (1 to 3)
  int stage_id = 0;    // stage number (from MstLabyrinthStageLink.stage_id)
  int enemy_rank = 0, reward_id = 0, catalyst_lot_id = 0;
  FIELDS(difficulty, floor_id, stage_id, enemy_rank, reward_id, catalyst_lot_id)

  std::vector<GiftData> GiftDataList;
  // The rewards travel inside the rows.
  static std::vector<MstLabyrinthBattle> GetList(const APIResult& rows);
};

struct MstLabyrinthBattleReward {
  int id = 0, reward_id = 0;
  int gift_type = 0;  // GiftData::GiftType of the reward
  int gift_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0, detail_id_2 = 0;
  FIELDS(id, reward_id, gift_type, gift_id, amount, detail_id_1, detail_id_2)
};

struct MstLabyrinthBossReward {
  int difficulty = 0;  // LabyrinthConst::DifficultyMode
  int floor_id = 0;    // floor whose boss gives the reward
  int gift_type = 0;   // GiftData::GiftType of the reward
  int gift_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0;  // first detail id of the reward (as in GiftData)
  int detail_id_2 = 0;
  int add_level_value = 0;  // level value the reward adds, as the server defines it
  FIELDS(difficulty, floor_id, gift_type, gift_id, amount, detail_id_1, detail_id_2, add_level_value)
};

// The treasure window lists every row of this table in order.
struct MstLabyrinthTreasureRewardLot {
  int gift_type = 0;  // GiftData::GiftType of the content
  int gift_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0, detail_id_2 = 0;
  int ratio = 0;  // the entry's lottery ratio, as the server gives it
  FIELDS(gift_type, gift_id, amount, detail_id_1, detail_id_2, ratio)
};

// A line of a labyrinth shop.
struct MstLabyrinthMarketData {
  int laby_goods_id = 0;  // goods id; the player's shop-goods records point to it
  int market_rank = 0;    // shop rank the line belongs to
  int shelf_index = 0, sale_value = 0;
  int gift_type = 0;  // GiftData::GiftType of what is sold
  int gift_id = 0;    // id of what is sold
  int64_t amount = 0;
  int detail_id_1 = 0, detail_id_2 = 0;
  FIELDS(laby_goods_id, market_rank, shelf_index, sale_value, gift_type, gift_id, amount, detail_id_1,
         detail_id_2)
};

// How the end of a floor is shown.
struct MstLabyrinthRewardDetail {
  int map_id = 0;
  int event_cell_type = 0;    // result kind (LabyrinthConst::EventType value) the row presents
  int condition_count = 0;    // count condition of the row, as the server defines it
  int show_unit_id = 0;       // unit shown as a skeletal figure in the result window
  std::string motion_name;    // motion the figure plays
  std::string face_up_name;   // upper face expression
  std::string face_low_name;  // lower face expression
  std::string main_title, sub_title, detail;
  std::string image_name;  // picture shown beside the text
  FIELDS(map_id, event_cell_type, condition_count, show_unit_id, motion_name, face_up_name, face_low_name,
         main_title, sub_title, detail, image_name)
};

// A reward of a run in the background.
struct BackGroundResultGiftData {
  int gift_type = 0;  // GiftData::GiftType of the reward
  int gift_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0, detail_id_2 = 0;
  FIELDS(gift_type, gift_id, amount, detail_id_1, detail_id_2)

  GiftData GetGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
};
