#pragma once
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

struct MstCatalyst;

// Where the player stands.
struct UserLabyrinthProgress {
  int64_t user_id = 0;
  int status = 0, difficulty = 0, floor_id = 0, event_cell_id = 0;
  int seed = 0;  // seed of the client's random generator for the floor's decoration
  int unit_heal_count = 0, reward_result_event_cell_type = 0;
  Engine::DateTime bg_play_start_time;  // start of the server-side background run
  int bg_play_auto_progress_mode = 0;   // strategy of that run, a LabyrinthConst::AutoProgressMode
  FIELDS(user_id, status, difficulty, floor_id, event_cell_id, seed, unit_heal_count,
         reward_result_event_cell_type, bg_play_start_time, bg_play_auto_progress_mode)
};

// The state of a cell.
struct UserLabyrinthStage {
  int64_t user_id = 0;
  int difficulty = 0, floor_id = 0, event_cell_id = 0, event_type = 0, next_event_cell_id_1 = 0,
      next_event_cell_id_2 = 0, open = 0;
  std::string any_json;  // JSON text of the cell's rewards
  FIELDS(user_id, difficulty, floor_id, event_cell_id, event_type, next_event_cell_id_1, next_event_cell_id_2,
         open, any_json)

  struct Item {
    int i = 0;
    int64_t n = 0;
    FIELDS(i, n)
    int item_id() const { return i; }
    int64_t amount() const { return n; }
  };
  struct Reward {
    std::vector<Item> r, br;
    FIELDS(r, br)
    const std::vector<Item>& ClearItem() const { return r; }
    const std::vector<Item>& FloorClearItem() const { return br; }
  };
  const Reward& RewardData() const;  // read from any_json once

 private:
  mutable std::optional<Reward> _reward;
};

// The party that waits on a cell.
struct UserLabyrinthEventEnemy {
  int64_t user_id = 0;
  int difficulty = 0, floor_id = 0, event_cell_id = 0;
  int unit_group_id = 0;  // the unit group that forms the enemy party; its members are ordered by position
  int enemy_rank = 0;
  FIELDS(user_id, difficulty, floor_id, event_cell_id, unit_group_id, enemy_rank)
};

// What a battle left of an opponent. One without a record is unhurt.
struct UserLabyrinthEnemyUnit {
  int64_t user_id = 0;
  int laby_enemy_unit_id = 0;
  int laby_unit_group_id = 0;  // the enemy party's unit group
  int position = 0, hp = 0, sp = 0;
  FIELDS(user_id, laby_enemy_unit_id, laby_unit_group_id, position, hp, sp)
};

// Idols that can be hired on a cell.
struct UserLabyrinthEventUnit {
  int64_t user_id = 0;
  int difficulty = 0, floor_id = 0, event_cell_id = 0;
  int acquisition_type = 0;  // how the idols are obtained, as the server defines it
  int unit_group_id = 0;     // the unit group whose members are offered
  FIELDS(user_id, difficulty, floor_id, event_cell_id, acquisition_type, unit_group_id)
};

// The shop placed at a cell.
struct UserLabyrinthEventShop {
  int64_t user_id = 0;
  int difficulty = 0, floor_id = 0, event_cell_id = 0, shop_id = 0;
  FIELDS(user_id, difficulty, floor_id, event_cell_id, shop_id)
};

// One goods line of a shop.
struct UserLabyrinthEventShopGoods {
  int64_t user_id = 0;
  int laby_shop_id = 0;
  int inner_id = 0;  // line id inside the shop
  int laby_goods_id = 0;
  int buy_count = 0;  // times bought; a line can be bought once (remaining = 1 − buy_count)
  int64_t price = 0;
  int is_read = 0;  // 0 until the player has seen the line; unseen lines raise the shop badge
  int unit_exchange_count = 0;
  FIELDS(user_id, laby_shop_id, inner_id, laby_goods_id, buy_count, price, is_read, unit_exchange_count)
};

// A catalyst gathered in the labyrinth.
struct UserLabyrinthCatalyst {
  int64_t user_id = 0;
  int catalyst_id = 0;
  int64_t amount = 0;
  int win_count = 0;  // wins counted for the catalyst
  FIELDS(user_id, catalyst_id, amount, win_count)

  const ::MstCatalyst* MstCatalyst() const;
};

// The catalysts offered on a cell.
struct UserLabyrinthCatalystLotteryResult {
  int64_t user_id = 0;
  int difficulty = 0, floor_id = 0, event_cell_id = 0, catalyst_id_1 = 0, catalyst_id_2 = 0,
      catalyst_id_3 = 0;
  FIELDS(user_id, difficulty, floor_id, event_cell_id, catalyst_id_1, catalyst_id_2, catalyst_id_3)
};

// Server-computed power of a unit group.
struct UserLabyrinthTotalPowerSetData {
  int unit_group_id = 0;
  int64_t total_power = 0;
  FIELDS(unit_group_id, total_power)
  static constexpr auto KEY = &UserLabyrinthTotalPowerSetData::unit_group_id;
};
