#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// Free draws used.
struct UserGachaFree {
  int64_t user_id = 0;
  int gacha_id = 0, draw_count = 0;
  FIELDS(user_id, gacha_id, draw_count)
};

// The bonus gauge.
struct UserGachaBonus {
  int lap = 0;  // current lap (1 when the player has no row)
  // Draws counted in the current lap; the gauge shows amount / MstGachaBonus::max of the lap.
  int64_t amount = 0;
  FIELDS(lap, amount)
};

// The player's camp pages.
struct UserGachaCamp {
  int64_t user_id = 0;
  int page_id = 0;         // camp page; the four camp pages are 211, 221, 231 and 241
  int state = 0;           // 1 marks the camp page the player has selected for the current period
  Engine::DateTime open;   // start of the page's availability to the player
  Engine::DateTime close;  // end of it; the camp window counts down to it and reloads when it is reached
  Engine::DateTime close_view;
  FIELDS(user_id, page_id, state, open, close, close_view)
};

// The player's choice-page state.
struct UserGachaChoice {
  int64_t user_id = 0;
  int page_id = 0, selected_unit_id = 0;
  int no_guaranteed_count = 0;       // draws made toward the guarantee of the selected unit
  int last_day_main_item_count = 0;  // main-item draws made on the current day
  Engine::DateTime last_draw_time;
  FIELDS(user_id, page_id, selected_unit_id, no_guaranteed_count, last_day_main_item_count, last_draw_time)
};

// The player's select-page state.
struct UserSelectGacha {
  int64_t user_id = 0;
  int unit_id = 0;     // the unit the player aims for; 0 when none is set
  int lot_id = 0;      // prize table the state belongs to (matched with the page's draw lot_id)
  int64_t amount = 0;  // draws made on it; the page compares it with its own limit
  int check_page = 0;
  FIELDS(user_id, unit_id, lot_id, amount, check_page)
};

// The player's progress on a step-up draw.
struct UserGachaStep {
  int64_t user_id = 0;
  int gacha_id = 0;    // step-up draw
  int count = 0;       // draws made
  int last_round = 0;  // round of the last step drawn; 0 before the first
  int last_step = 0;   // last step drawn; 0 before the first
  Engine::DateTime last_gacha_time;
  FIELDS(user_id, gacha_id, count, last_round, last_step, last_gacha_time)

  int NextRoundNum(int gachaId) const;
  int NextStepNum(int gachaId) const;
};

// One unit or item drawn.
struct UserGachaResult {
  int gift_type = 0;  // reward kind (GiftData::GiftType: 1 unit, 3 item)
  int gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  bool bonusflag = false;
  int is_new = 0;  // non-zero when the unit is new to the player
  int rank_up_item_id = 0;
  std::string serif;  // line spoken on the result (tutorial draw)
  std::string voice_path;
  FIELDS(gift_type, gift_id, detail_id_1, detail_id_2, amount, bonusflag, is_new, rank_up_item_id, serif,
         voice_path)

  void SetIsNew(bool isNew) { is_new = isNew; }
};

// One prize of the odds window.
struct UserGachaProb {
  int lot_id = 0;  // prize table (the draw's own lot_id or one of its incentive tables)
  int gift_type = 0, gift_id = 0;
  int detail_id_1 = 0;  // first detail (for a unit: its rank)
  int detail_id_2 = 0;
  int64_t amount = 0;
  double ratio = 0;              // weight of the prize (not shown)
  std::string probability_text;  // the prize's probability as display text
  FIELDS(lot_id, gift_type, gift_id, detail_id_1, detail_id_2, amount, ratio, probability_text)
};

// The probability of one category.
struct GachaCategoryProb {
  int gift_type = 0;             // 1 for units, 3 for items
  int detail_id_1 = 0;           // for units the rank of the category (5 elite, 3 rare)
  std::string probability_text;  // the category's probability as display text
  FIELDS(gift_type, detail_id_1, probability_text)
};

// One past draw result.
struct UserGachaHistory {
  int64_t user_id = 0;
  int history_id = 0;
  int reward_type = 0;  // reward kind (GiftData::GiftType)
  int reward_id = 0;
  int64_t amount = 0;
  int rank = 0, level = 0;
  std::string gacha_name;
  Engine::DateTime create_time;
  FIELDS(user_id, history_id, reward_type, reward_id, amount, rank, level, gacha_name, create_time)
};

// The player's campaign progress.
struct UserEventGachaTicketCampaignStatus {
  int64_t user_id = 0;
  int event_id = 0;
  int login_day = 0;     // login days counted in the campaign
  int received_day = 0;  // last login day whose tickets were received
  Engine::DateTime last_login_time;
  FIELDS(user_id, event_id, login_day, received_day, last_login_time)

  bool isReceivable() const { return received_day < login_day; }
  int ReceivableDay() const { return isReceivable() ? received_day + 1 : 0; }
};

// A line of the odds window: a heading or two prizes.
struct GachaProbParts {
  static constexpr int VIEW_TYPE_RARITY = 0, VIEW_TYPE_RARITY_TITLE = 1, VIEW_TYPE_GIFT = 2,
                       VIEW_TYPE_ITEM_TITLE = 3, VIEW_TYPE_TOTAL_RARITY = 4;
  int viewType = 0, rarity = 0;
  float probability = 0;
  std::string probabilityText;
  bool isIncentive = false;
  int indexIncentive = 0;
  int gift_type_1 = 0, gift_id_1 = 0, detail_id_1_1 = 0, detail_id_2_1 = 0;
  int64_t amount_1 = 0;
  double ratio_1 = 0;
  std::string probability_text_1;
  int gift_type_2 = 0, gift_id_2 = 0, detail_id_1_2 = 0, detail_id_2_2 = 0;
  int64_t amount_2 = 0;
  double ratio_2 = 0;
  std::string probability_text_2;
  bool bg_index = false;  // every other line is darker
  std::vector<GachaProbParts> TotalDataList;
};
