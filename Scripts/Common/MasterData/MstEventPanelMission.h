#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The settings of one panel event.
struct MstEventPanelMissionInfo {
  int event_id = 0;
  int use_item_id = 0;  // the panel currency item spent in the panel exchange
  int exchange_gold_rate = 0;
  int64_t end_mail_id = 0;
  Engine::DateTime challenge_limit_time;  // end of the period in which missions can be tackled
  FIELDS(event_id, use_item_id, exchange_gold_rate, end_mail_id, challenge_limit_time)

  bool IsEndChallenge() const;
};

// One panel.
struct MstEventPanelMission {
  int event_id = 0, mission_id = 0, mission_type = 0;
  std::string mission_value;
  int64_t clear_condition = 0;  // count to reach
  int gift_set_id = 0;          // key of the panel's rewards in MstEventPanelMissionGiftSet
  std::string detail;
  std::string mission_icon;      // name of the mission-type icon image; empty for none
  std::string scene_transition;  // link to the screen where the mission is done
  FIELDS(event_id, mission_id, mission_type, mission_value, clear_condition, gift_set_id, detail,
         mission_icon, scene_transition)
};

// One reward of a panel.
struct MstEventPanelMissionGiftSet {
  int id = 0, gift_set_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(id, gift_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};

// One entry of the panel exchange.
struct MstEventPanelMissionExchange {
  int event_id = 0, exchange_id = 0;
  int max = 0;  // how often the entry can be taken
  int use_item_id = 0;
  int64_t use_item_amount = 0;  // amount paid per exchange
  int gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(event_id, exchange_id, max, use_item_id, use_item_amount, gift_type, gift_id, detail_id_1,
         detail_id_2, amount)
};
