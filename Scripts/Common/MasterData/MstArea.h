#pragma once
#include <array>
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/MasterData/Table.h"

// One area.
struct MstArea {
  int area_id = 0;        // area number; areas follow each other in ascending number
  std::string area_name;  // chapter title
  int gift_set_id = 0;    // key of the area's extra idle gifts in MstAreaStageGiftSet
  std::string description;
  std::string clear_comment;  // text shown letter by letter in the chapter-clear transition
  int unit_id = 0;            // unit whose portrait stands for the chapter
  std::string tape_color_before_clear;
  std::string tape_color_after_clear;  // the same once the area is cleared
  // Content-catalog address of the chapter thumbnail image while not cleared.
  std::string bg_path_before_clear;
  std::string bg_path_after_clear;  // the same once cleared
  FIELDS(area_id, area_name, gift_set_id, description, clear_comment, unit_id, tape_color_before_clear,
         tape_color_after_clear, bg_path_before_clear, bg_path_after_clear)
  static constexpr auto KEY = &MstArea::area_id;
};

// A stage of the main quest.
struct MstAreaStage {
  int area_id = 0;
  int stage_id = 0;  // stage number within the area, from 1 upward
  int index = 0, pre_stage_id = 0, is_boss = 0;
  std::string enemy_group_id;
  int battle_bg_id = 0;
  int64_t gold = 0;            // gold granted on clear (item GOLD, 2050001)
  int64_t unit_exp = 0;        // unit experience granted on clear (item UNIT_EXPERIENCE, 2050002)
  int64_t party_exp = 0;       // player experience granted on clear (item PARTY_EXP, 2040001)
  int64_t auto_gold = 0;       // idle income of gold per minute while this is the player's stage
  int64_t auto_unit_exp = 0;   // idle income of unit experience per minute
  int64_t auto_party_exp = 0;  // idle income of player experience per minute
  int pre_scenario_id = 0, scenario_id = 0, gift_set_id = 0;
  FIELDS(area_id, stage_id, index, pre_stage_id, is_boss, enemy_group_id, battle_bg_id, gold, unit_exp,
         party_exp, auto_gold, auto_unit_exp, auto_party_exp, pre_scenario_id, scenario_id, gift_set_id)

  bool CheckStage(int areaID, int stageID) const { return area_id == areaID && stage_id == stageID; }
  std::array<int64_t, 3> GetAutoRewardList() const {
    return {auto_gold, auto_unit_exp, auto_party_exp};
  }  // each minute
  void SetPrologueData(int areaID, int stageID, int scenarioID, int preStageID) {
    area_id = areaID;
    stage_id = stageID;
    scenario_id = scenarioID;
    pre_stage_id = preStageID;
  }
  static int getLastStageInArea(const Table<MstAreaStage>& stages, int areaID);
  int GetEnemyGroupCount() const { return int(EnemyGroupIds().size()); }  // one for each battle
  int GetEnemyGroupID(int index) const { return EnemyGroupIds().at(index); }

 private:
  const std::vector<int>& EnemyGroupIds() const;
  mutable std::vector<int> _enemyGroupIds;
};

// One extra idle gift of an area.
struct MstAreaStageGiftSet {
  int id = 0;
  int gift_set_id = 0;  // set key; an area's gifts are the rows whose gift_set_id equals MstArea::gift_set_id
  int gift_type = 0;    // reward kind (GiftData::GiftType)
  int gift_id = 0;
  int64_t amount = 0;
  int detail_id_1 = 0;  // first detail of the reward (for equipment: its rank)
  int detail_id_2 = 0;
  FIELDS(id, gift_set_id, gift_type, gift_id, amount, detail_id_1, detail_id_2)
};

// The single extra idle item reward.
struct MstAutoBattleReward {
  int auto_reward_id = 0, release_if_type = 0, release_id_1 = 0, release_id_2 = 0, remove_if_type = 0,
      remove_id_1 = 0, remove_id_2 = 0;
  int reward_seconds = 0;  // idle seconds per granted portion
  int gift_type = 0;       // reward kind (GiftData::GiftType)
  int gift_id = 0;
  int64_t amount = 0;  // amount granted per reward_seconds of idle time
  int ratio = 0;
  FIELDS(auto_reward_id, release_if_type, release_id_1, release_id_2, remove_if_type, remove_id_1,
         remove_id_2, reward_seconds, gift_type, gift_id, amount, ratio)
};

// The gem price of a quick collection.
struct MstQuickBattleCost {
  int count = 0;     // number of quick collections the player has already taken today
  int64_t cost = 0;  // gems that the next quick collection costs at that count
  FIELDS(count, cost)
};
