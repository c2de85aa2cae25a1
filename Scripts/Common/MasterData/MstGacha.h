#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One banner page.
struct MstGachaPage {
  int page_id = 0;
  std::string name;  // page title (also heads the odds window: the title followed by "確率")
  int camp_id = 0;   // idol group of a camp page (selects its banner)
  int tab_type = 0, tab_sale = 0;
  int category = 0;  // page kind (GachaConst::Category); it selects the page layout
  int priority = 0;  // order of the page tabs, higher first
  int time_display_flg = 0;
  std::string pickup_unit_id;  // featured units, decimal unit ids joined by ","
  int ui_type = 0;
  std::string detail;
  FIELDS(page_id, name, camp_id, tab_type, tab_sale, category, priority, time_display_flg, pickup_unit_id,
         ui_type, detail)

  std::vector<int> PickupUnitIds() const;
};

// One open window of a page.
struct MstGachaSchedule {
  int id = 0, page_id = 0;
  Engine::DateTime close_view, open, close;
  FIELDS(id, page_id, close_view, open, close)

  std::string strLimitTime() const;
};

// One draw offered on a page.
struct MstGacha {
  int gacha_id = 0;  // draw id; the draw and odds requests name it as "gacha_id"
  int gacha_type = 0, page_id = 0;
  int lot_id = 0;      // prize table of the draw (the odds window and the select page look it up)
  int64_t amount = 0;  // units drawn at once (the pages pair a single draw with a ten-unit draw)
  int64_t add_bonus_amount = 0;
  int add_bonus_type = 0, payment_type = 0;
  int payment_item_id_main = 0;  // item paid by default (gems are item 1010001)
  int payment_item_id_sub = 0;
  int64_t price_main = 0, price_sub = 0;
  int free_count = 0;  // free draws allowed in the current period
  // Prize tables of the draw's extra (incentive) prizes, decimal ids joined by ",".
  std::string incentive_lot_id;
  // Shop link offered when the player lacks the price; an empty or unknown link offers none.
  std::string scene_path;
  int gift_pack_id = 0;
  std::string title_image_name, sales_copy_image_name;
  int64_t price_balloon_image = 0;
  FIELDS(gacha_id, gacha_type, page_id, lot_id, amount, add_bonus_amount, add_bonus_type, payment_type,
         payment_item_id_main, payment_item_id_sub, price_main, price_sub, free_count, incentive_lot_id,
         scene_path, gift_pack_id, title_image_name, sales_copy_image_name, price_balloon_image)
  static constexpr auto KEY = &MstGacha::gacha_id;

  std::vector<int> IncentiveLotIds() const;
};

// One step of a step-up draw.
struct MstGachaStep {
  int gacha_id = 0;  // step-up draw
  int round = 0;     // round number, from 1
  int step = 0;      // step number within the round, from 1
  int lot_id = 0;    // prize table of the step
  int64_t amount = 0, price_main = 0, price_sub = 0;
  int payment_type = 0, payment_item_id_main = 0, payment_item_id_sub = 0;
  std::string incentive_amount;  // extra prize amounts, joined by ","
  std::string incentive_lot_id;  // extra prize tables, decimal ids joined by ","
  std::string explain_text;
  std::string scene_path;  // shop link
  int next_step = 0;
  int next_round = 0;  // round that follows; 0 or less lets UserGachaStep::NextRoundNum derive it
  int page_id = 0;
  int gacha_type = 0;  // GachaConst::Type
  int64_t add_bonus_amount = 0;
  int gift_pack_id = 0;
  std::string title_image_name;  // title images joined by ","
  std::string sales_copy_image_name;
  int64_t price_balloon_image = 0;
  FIELDS(gacha_id, round, step, lot_id, amount, price_main, price_sub, payment_type, payment_item_id_main,
         payment_item_id_sub, incentive_amount, incentive_lot_id, explain_text, scene_path, next_step,
         next_round, page_id, gacha_type, add_bonus_amount, gift_pack_id, title_image_name,
         sales_copy_image_name, price_balloon_image)

  std::vector<int> IncentiveLotIds() const;
  std::vector<std::string> SplitTitleImageName() const;
};

// The price of switching the camp page.
struct MstGachaCampPrice {
  int page_id = 0, payment_item_id = 0;
  int64_t price = 0;
  std::string open, close;
  FIELDS(page_id, payment_item_id, price, open, close)
};

// One lap of the bonus gauge.
struct MstGachaBonus {
  int lap = 0;        // lap number, from 1
  int max = 0;        // draws that fill the gauge in this lap
  int reward_id = 0;  // reward paid when the gauge fills; key into MstGachaBonusReward
  FIELDS(lap, max, reward_id)
};

// A gauge reward.
struct MstGachaBonusReward {
  int reward_id = 0;  // reward key; the gauge shows the first row of the key
  int item_id = 0;
  int64_t amount = 0;
  FIELDS(reward_id, item_id, amount)
};

// The daily allowance of a choice page.
struct MstGachaChoice {
  int page_id = 0, day_main_item_count = 0;
  FIELDS(page_id, day_main_item_count)
};

// The guarantee for one selectable unit of a choice page.
struct MstGachaChoiceGuaranteed {
  int page_id = 0, unit_id = 0, guaranteed_count = 0;
  FIELDS(page_id, unit_id, guaranteed_count)
};

// One prize of a prize table.
struct MstGachaLot {
  int id = 0;
  int lot_id = 0;  // prize table
  int gift_type = 0, gift_id = 0;
  int detail_id_1 = 0;  // first detail (for a unit: its rank)
  int detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(id, lot_id, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};

// Tickets per login day.
struct MstEventGachaTicketCampaignBonus {
  int event_id = 0, from_day = 0;
  int to_day = 0;      // last login day of the row; the last row's to_day is the campaign's last day
  int64_t amount = 0;  // tickets granted for each day from from_day to to_day
  FIELDS(event_id, from_day, to_day, amount)
};
