#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// One content line of a pack, of a reward-pass level or of a stage-progress step.
struct MstGiftPackGiftSet {
  int id = 0;  // line id; a select box's choice is reported against it
  int gift_set_id = 0, gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0, amount = 0;
  int is_bonus = 0;  // 1 marks a bonus line (the growth pages look for a bonus unit line)
  FIELDS(id, gift_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount, is_bonus)
};

// One choice of a select box.
struct MstGiftSelect {
  int id = 0;           // choice id; sent as the chosen value
  int gift_set_id = 0;  // select box the choice belongs to (equals the box line's gift_id)
  int gift_type = 0;    // reward kind of the choice (GiftData::GiftType; UNIT 1 makes it a unit choice)
  int gift_id = 0, detail_id_1 = 0, detail_id_2 = 0, amount = 0;
  int show_recommend = 0;  // > 0 shows a recommended mark on the choice
  FIELDS(id, gift_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount, show_recommend)
};

// One selectable reward of a reward pass, a map of the detail's "select_data" list.
struct MstGiftPackRewardSelect {
  int select_id = 0;  // id of the selectable reward; compared with user_select_id
  int reward_id = 0;
  int gift_type = 0;  // reward kind (GiftData::GiftType)
  int gift_id = 0;
  FIELDS(select_id, reward_id, gift_type, gift_id)
};

// One level of a reward pass, one map of the detail's "items" list.
struct RewardLevelData {
  int level = 0, need_point = 0;
  int is_normal_receive = 0;    // 1 when the level's normal rewards were claimed
  int is_premium_receive = 0;   // 1 when the level's first premium rewards were claimed
  int is_premium2_receive = 0;  // 1 when the level's second premium rewards were claimed
  int is_enough_point = 0;      // non-zero when the player's points reach the level
  FIELDS(level, need_point, is_normal_receive, is_premium_receive, is_premium2_receive, is_enough_point)
};

// The point state and level table of a reward pass, read from the pack map's "reward_detail_data" map.
struct RewardDetailData {
  int item_id = 0;  // item whose amount is shown as the pass's point currency
  int point = 0;    // points the player has earned; a level is reached when point ≥ its need_point
  int min_level = 0, max_level = 0;
  Engine::DateTime reset_time;  // when the pass's points reset
  int user_select_id = 0;       // the selectable reward the player has fixed; 0 when none
  int default_select_id = 0;
  int is_receivable = 0;  // 1 when some reward of the pass can be claimed (drives the shop's badge)
  FIELDS(item_id, point, min_level, max_level, reset_time, user_select_id, default_select_id, is_receivable)
};

// One pack on sale.
struct MstGiftPack {
  int gift_pack_id = 0;  // pack id; the purchase request names the pack by it
  int category = 0;      // shop category, one of GiftPackConst::Category below
  int is_premium = 0, tag_type = 0;
  int payment_type =
      0;          // what the price is paid in: 1 the distribution platform's paid currency, 2 gems, 3 gold
  int price = 0;  // price in that currency; 0 makes the pack free
  int limit_num = 0;  // purchases allowed in the current period; 0 means unlimited
  int limit_time =
      0;  // beginner packs: minutes after the player's account creation until which the pack is sold
  int pack_id = 0;  // group of the pack within its category; matched with MstGiftPackTab::pack_id
  std::string name;
  int priority = 0;  // display order; lists show higher values first
  int image_id = 0;  // id of the pack's banner image
  std::string description;
  Engine::DateTime new_close_time;  // the pack counts as new until this time
  Engine::DateTime close_time;      // end of the pack's sale (shown as a countdown on reward passes)
  int purchase_count = 0;           // purchases the player made in the current period
  bool can_purchase = false;        // the server's verdict that the player may buy the pack now
  FIELDS(gift_pack_id, category, is_premium, tag_type, payment_type, price, limit_num, limit_time, pack_id,
         name, priority, image_id, description, new_close_time, close_time, purchase_count, can_purchase)
};

// One banner tab of the event-pack and gacha-pack pages.
struct MstGiftPackTab {
  int relation_category = 0;  // pack category that the tab shows
  int pack_id = 0;
  int group_id = 0;  // tab group; tabs of one group share a banner row
  std::string tab_name;
  int tab_type = 0;
  std::string banner_path;
  int priority = 0;
  Engine::DateTime open;   // first moment the tab's banner is shown
  Engine::DateTime close;  // moment from which the banner is no longer shown
  FIELDS(relation_category, pack_id, group_id, tab_name, tab_type, banner_path, priority, open, close)
};

// The running daily-purchase roulette campaign.
struct MstGiftPackDailyPaymentBonus {
  int gift_pack_bonus_id = 0;
  int64_t lot_id = 0;       // key of the campaign's roulette cells in MstGiftPackDailyPaymentBonusLot
  int payment_item_id = 0;  // item that one roulette spin costs; its owned amount is the number of spins left
  int image_id = 0;
  Engine::DateTime open, close;
  FIELDS(gift_pack_bonus_id, lot_id, payment_item_id, image_id, open, close)
};

// One roulette cell.
struct MstGiftPackDailyPaymentBonusLot {
  int64_t lot_id = 0;
  int order_id = 0;    // cell number; drawn cells are recorded by it
  int is_feature = 0;  // non-zero highlights the cell as a featured prize
  int gift_type = 0;   // reward kind (GiftData::GiftType)
  int gift_id = 0;     // reward id (the cells show items)
  int detail_id_1 = 0, detail_id_2 = 0, amount = 0;
  FIELDS(lot_id, order_id, is_feature, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};

struct MstGiftPackEvent {
  int id = 0, category = 0, priority = 0, event_item_id = 0;
  std::string name;
  Engine::DateTime display_close_time, open_time, close_time;
  FIELDS(id, category, priority, event_item_id, name, display_close_time, open_time, close_time)
};

struct MstGiftPackTimeSaleGroup {
  int a_set_gift_pack_id = 0, b_set_gift_pack_id = 0, bg_image_id = 0;
  FIELDS(a_set_gift_pack_id, b_set_gift_pack_id, bg_image_id)
};
