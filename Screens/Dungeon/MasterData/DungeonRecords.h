// The master records of dungeons.
#pragma once

struct MstDungeon {
  int dungeon_id = 0, category = 0;
  std::string name, description;
  FIELDS(dungeon_id, category, name, description)
};

// One gift of a reward box.
struct MstDungeonRewardSet {
  int reward_id = 0, set_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0, is_pick_up = 0;
  int64_t amount = 0;
  FIELDS(reward_id, set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount, is_pick_up)
};
