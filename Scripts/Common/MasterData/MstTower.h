#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/GiftData.h"

// One stage.
struct MstTowerStage {
  int camp_id = 0;  // the camp whose road holds the stage
  int floor_id = 0, section_id = 0;
  std::string enemy_group_id;
  int reward_set_id = 0;  // the stage's clear rewards (MstTowerClearReward.reward_set_id)
  FIELDS(camp_id, floor_id, section_id, enemy_group_id, reward_set_id)

  const std::vector<int>& GetEnemyGroupIdList() const;  // one for each battle
  int GetEnemyGroupCount() const { return int(GetEnemyGroupIdList().size()); }
  int GetEnemyGroupId(int index) const { return GetEnemyGroupIdList().at(index); }

 private:
  mutable std::vector<int> _enemyGroupIds;
};

// One section of a road.
struct MstTowerArea {
  int section_id = 0;
  std::string name;
  std::string bg_path;  // background picture address
  std::string first_stage_icon_path, middle_stage_icon_path, last_stage_icon_path;
  int is_max_section = 0;  // 1 for the road's last section
  int is_min_section = 0;  // 1 for the road's first section
  FIELDS(section_id, name, bg_path, first_stage_icon_path, middle_stage_icon_path, last_stage_icon_path,
         is_max_section, is_min_section)

  std::vector<GiftData> RewardList;  // of the whole section

  MstTowerArea() = default;
  explicit MstTowerArea(const APIResult& map);  // with its rewards
};

// One idol of an enemy group.
struct MstTowerEnemyGroup {
  int enemy_group_id = 0;
  int position = 0;  // the idol's place in the party
  int unit_id = 0, rank = 0, level = 0, equip_rank = 0, equip_level = 0, is_exclusive_equip = 0,
      exclusive_equ_level = 0;
  int interior_count = 0;  // as the server gives it
  FIELDS(enemy_group_id, position, unit_id, rank, level, equip_rank, equip_level, is_exclusive_equip,
         exclusive_equ_level, interior_count)
};

// One reward line.
struct MstTowerClearReward {
  int reward_set_id = 0;
  int gift_type = 0;  // GiftData::GiftType of the reward
  int gift_id = 0;
  int64_t amount = 0;
  FIELDS(reward_set_id, gift_type, gift_id, amount)

  GiftData ToGiftData() const { return {GiftData::GiftType(gift_type), gift_id, amount}; }
};
