#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"

// One stage of the chronicle map.
struct MstEventScenarioStage {
  int event_id = 0;
  int stage_id = 0;  // stage number, shown as "ステージ{0}"
  int is_boss = 0;   // 1 for a boss stage (the stage carries a boss label)
  std::string enemy_group_id, variable_enemy_group_id;
  int battle_bg_id = 0;
  int beginner_fixed_gift_set_id = 0;      // fixed reward set shown when the stage has no variable enemies
  int intermediate_fixed_gift_set_id = 0;  // fixed reward set shown when it has variable enemies
  int pre_scenario_id = 0;                 // story scene before the battle; 0 for none
  int scenario_id = 0;                     // story scene of the stage; 0 for none
  int gift_set_id = 0;
  std::string open;
  int pre_stage_id = 0;
  bool is_open = false;
  bool is_clear = false;           // the player has cleared it
  bool is_reach = false;           // the player has reached it on the map and may fight it
  bool is_variable_enemy = false;  // the stage uses its variable enemies
  std::string until_open_time;     // text telling when a closed stage opens, shown as sent
  FIELDS(event_id, stage_id, is_boss, enemy_group_id, variable_enemy_group_id, battle_bg_id,
         beginner_fixed_gift_set_id, intermediate_fixed_gift_set_id, pre_scenario_id, scenario_id,
         gift_set_id, open, pre_stage_id, is_open, is_clear, is_reach, is_variable_enemy, until_open_time)
  static constexpr auto KEY = &MstEventScenarioStage::stage_id;

  bool CheckStage(int stageID) const { return stage_id == stageID; }
  void SetPrologueData(int stageID, int scenarioID, int preStageID) {
    stage_id = stageID;
    scenario_id = scenarioID;
    pre_stage_id = preStageID;
  }
  int GetEnemyGroupCount() const { return int(EnemyGroupIds().size()); }
  int GetEnemyGroupID(int index) const { return EnemyGroupIds().at(index); }

  int GetVariableEnemyGroupCount() const { return int(VariableEnemyGroupIds().size()); }
  int GetVariableEnemyGroupID(int index) const { return VariableEnemyGroupIds().at(index); }

 private:
  const std::vector<int>& EnemyGroupIds() const;
  const std::vector<int>& VariableEnemyGroupIds() const;
  mutable std::vector<int> _enemyGroupIds, _variableEnemyGroupIds;
};

// One reward of a stage reward set.
struct MstEventScenarioStageGiftSet {
  int id = 0, gift_set_id = 0;
  int gift_type = 0;  // reward kind (GiftData::GiftType)
  int gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(id, gift_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};

// The chronicle boss.
struct MstEventScenarioBoss {
  int event_id = 0, boss_id = 0, dungeon_area_id = 0;
  std::string group_id;  // enemy groups of the boss battles, decimal ids joined by "#"
  int reward_id = 0, open_pass_day = 0;
  bool is_open = false, is_cool_time = false;
  std::string recover_time, open_time;
  FIELDS(event_id, boss_id, dungeon_area_id, group_id, reward_id, open_pass_day, is_open, is_cool_time,
         recover_time, open_time)
  static constexpr auto KEY = &MstEventScenarioBoss::boss_id;

  bool CheckBoss(int bossID) const { return boss_id == bossID; }
  int GetEnemyGroupCount() const { return int(EnemyGroupIds().size()); }
  int GetEnemyGroupID(int index) const { return EnemyGroupIds().at(index); }

 private:
  const std::vector<int>& EnemyGroupIds() const;
  mutable std::vector<int> _enemyGroupIds;
};

// Links a boss reward to its lot.
struct MstEventScenarioBossReward {
  int id = 0, reward_id = 0, lot_id = 0;
  FIELDS(id, reward_id, lot_id)
};

// One possible reward of a lot.
struct MstEventScenarioBossRewardLot {
  int id = 0, lot_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0, use_amount = 0;
  int ratio = 0;
  FIELDS(id, lot_id, gift_type, gift_id, detail_id_1, detail_id_2, amount, use_amount, ratio)
};

// One chronicle mission.
struct MstEventScenarioMission {
  int dungeon_id = 0;  // scenario map of the mission
  int mission_id = 0, mission_type = 0;
  int64_t clear_condition = 0;  // count to reach
  int priority = 0;
  int recommendation_priority = 0;  // order among recommended missions, ascending; 0 = never recommended
  // Days after the chronicle's opening from which the mission may be recommended.
  int recommendation_open_pass_day = 0;
  int reward_set_id = 0;  // key of its rewards in MstEventScenarioMissionRewardSet
  int detail_id = 0;
  std::string detail;
  FIELDS(dungeon_id, mission_id, mission_type, clear_condition, priority, recommendation_priority,
         recommendation_open_pass_day, reward_set_id, detail_id, detail)
};

// One reward of a mission: id, reward_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount.
struct MstEventScenarioMissionRewardSet {
  int id = 0, reward_set_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(id, reward_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};

// One entry of the chronicle exchange shop.
struct MstEventScenarioExchange {
  int event_id = 0, exchange_id = 0;
  int exchange_max = 0;  // how often the entry can be taken
  int use_item_id = 0;
  int64_t use_item_amount = 0;  // amount paid per exchange
  int gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(event_id, exchange_id, exchange_max, use_item_id, use_item_amount, gift_type, gift_id, detail_id_1,
         detail_id_2, amount)
};

struct MstEventScenarioMultipleBuyRewardSet {
  int id = 0, event_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(id, event_id, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};

// A story scene entry of an event.
struct MstEventScenario {
  int event_scenario_id = 0;
  int scenario_id = 0;  // story scene
  int type = 0;         // EventTopConst::EventScenario::Type: NoneCondition 0, Condition 1
  int event_id = 0;
  int item_id = 0;  // item tied to the entry
  int priority = 0;
  std::string name, condition, scene_name;
  std::string scene_param;  // parameters of that screen
  FIELDS(event_scenario_id, scenario_id, type, event_id, item_id, priority, name, condition, scene_name,
         scene_param)
};
