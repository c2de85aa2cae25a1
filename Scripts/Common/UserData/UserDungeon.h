#pragma once
#include <cstdint>
#include <optional>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

class APIResult;

struct MstCatalyst;
struct MstDungeonReward;

// A dungeon in the list.
struct UserAllDungeon {
  int64_t user_id = 0;
  int dungeon_id = 0;
  int progress_rate = 0;  // exploration progress figure, as the server computes it
  int is_progress = 0;    // 1 while a run is under way
  int player_x = 0;       // x coordinate of the player's cell
  int player_y = 0;       // y coordinate of the player's cell
  int adv_step = 0;       // main story scenes played
  int start_level = 0;    // level figure fixed at the run's start
  Engine::DateTime update_time;
  FIELDS(user_id, dungeon_id, progress_rate, is_progress, player_x, player_y, adv_step, start_level,
         update_time)
};

// What battles left of the party on a cell. One without a record is unhurt.
struct UserDungeonEnemyTmp {
  int64_t user_id = 0;
  int dungeon_id = 0;
  int x = 0;     // x coordinate of the enemy's cell
  int y = 0;     // y coordinate of the enemy's cell
  int hp_1 = 0;  // HP of the enemy idol in position 1, 0 to 10000
  int sp_1 = 0;  // its skill gauge, 0 to 1000
  int hp_2 = 0;  // HP of position 2
  int sp_2 = 0;  // skill gauge of position 2
  int hp_3 = 0;  // HP of position 3
  int sp_3 = 0;  // skill gauge of position 3
  int hp_4 = 0;  // HP of position 4
  int sp_4 = 0;  // skill gauge of position 4
  int hp_5 = 0;  // HP of position 5
  int sp_5 = 0;  // skill gauge of position 5
  FIELDS(user_id, dungeon_id, x, y, hp_1, sp_1, hp_2, sp_2, hp_3, sp_3, hp_4, sp_4, hp_5, sp_5)

  bool IsDeadEnemy(int position) const;
};

// A box that has been opened.
struct UserDungeonReward {
  int64_t user_id = 0;
  int dungeon_id = 0;
  int number = 0;  // the box's number in the dungeon's MstDungeonReward rows
  FIELDS(user_id, dungeon_id, number)

  bool IsRare(const std::vector<MstDungeonReward>& mstDungeonRewardList) const;
};

// A catalyst gathered in a dungeon.
struct UserDungeonCatalyst {
  int64_t user_id = 0;
  int dungeon_id = 0, catalyst_id = 0;
  int64_t amount = 0;
  int win_count = 0;  // wins counted for the catalyst
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, dungeon_id, catalyst_id, amount, win_count, create_time, update_time)

  const ::MstCatalyst* MstCatalyst() const;
};

// The catalysts offered by the party on a cell.
struct UserDungeonCatalystLotteryResult {
  int64_t user_id = 0;
  int dungeon_id = 0;
  int x = 0;  // x coordinate of the cell
  int y = 0;  // y coordinate of the cell
  int catalyst_id_1 = 0, catalyst_id_2 = 0, catalyst_id_3 = 0;
  Engine::DateTime create_time, update_time;
  FIELDS(user_id, dungeon_id, x, y, catalyst_id_1, catalyst_id_2, catalyst_id_3, create_time, update_time)
};

// What the idols that a dungeon lends wear: the average of the player's strongest.
struct DungeonMaximumStrengthDetail {
  std::vector<int> unit_id_array, equip_avg_rank, equip_avg_level;
  int exclusive_equip_avg_level = 0, is_exclusive_equip = 0;
  FIELDS(unit_id_array, equip_avg_rank, equip_avg_level, exclusive_equip_avg_level, is_exclusive_equip)
};

// The open run of a dungeon. The map screen moves the player in it.
struct UserDungeon {
  int64_t user_id = 0;
  int dungeon_id = 0, progress_rate = 0, is_progress = 0, player_x = 0, player_y = 0, adv_step = 0,
      start_level = 0;
  FIELDS(user_id, dungeon_id, progress_rate, is_progress, player_x, player_y, adv_step, start_level)
  std::optional<DungeonMaximumStrengthDetail> detail;

  UserDungeon() = default;
  explicit UserDungeon(const APIResult& map);
};
