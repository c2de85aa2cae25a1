// The records of the pre-registration campaign. It keeps them apart from those of the game.
#pragma once
#include "Scripts/Common/DownloadTextureManager.h"
#include "Scripts/Common/GiftData.h"

struct MstPreregisterCharacter {
  int character_id = 0;
  std::string short_name, furigana;
  int default_unit_id = 0, camp_id = 0;
  std::string height;
  Engine::DateTime birthday;
  std::string like, dislike, word;
  std::string voice_paths;  // separated by ","
  FIELDS(character_id, short_name, furigana, default_unit_id, camp_id, height, birthday, like, dislike, word,
         voice_paths)
};

// An idol who can be drawn.
struct MstPreregisterGachaLot {
  int unit_id = 0, rank = 0;
  int ratio = 0;  // her weight among all
  FIELDS(unit_id, rank, ratio)
};

struct MstPreregisterGachaUnitExp {
  int level = 0;
  int exp = 0;  // from this level to the next
  FIELDS(level, exp)
};

struct MstPreregisterPlayerLevelReward {
  int level = 0;
  std::string title;
  int gacha_count = 0;  // the draws of this step alone
  std::vector<GiftData> gift_set;

  explicit MstPreregisterPlayerLevelReward(const Engine::Value& map)
      : level(map["level"].Or(0)),
        title(map["title"].ToText()),
        gacha_count(map["gacha_count"].Or(0)),
        gift_set(GiftData::SetGiftDataListFromAPIResultList(map["gift_set"])) {}
};

struct MstPreregisterTopic : DownloadTextureManager::DownloadTextureData {
  int topic_id = 0, priority = 0;
  Engine::DateTime open, close;
  FIELDS_OF(DownloadTextureData, topic_id, priority, open, close)
};

// The draw and its periods of recovery as the server defines them; no reply brings them so far.
struct MstPreregisterGacha {
  int keep_gacha_id = 0;
  std::string name;
  int lot_id = 0, unit_exp_id = 0;
  Engine::DateTime open, close;
  FIELDS(keep_gacha_id, name, lot_id, unit_exp_id, open, close)
};
struct MstPreregisterGachaRecover {
  int id = 0;
  Engine::DateTime period_from, period_to;
  FIELDS(id, period_from, period_to)
};

struct UserPreregisterGachaStatus {
  int64_t user_id = 0;
  int gacha_count_total = 0, gacha_count_today = 0, gacha_max_today = 0;
  bool is_perform_skip = false, is_confirmation_skip = false;
  bool is_accessed_x = false;  // today's recovery by a post has been used
  FIELDS(user_id, gacha_count_total, gacha_count_today, gacha_max_today, is_perform_skip,
         is_confirmation_skip, is_accessed_x)

  int DrawsLeft() const { return gacha_max_today - gacha_count_today; }
};

// An idol whom the player holds.
struct UserPreregisterGachaUnit {
  int64_t user_id = 0;
  int keep_number = 0;  // 1 goes to the game at its launch, 2 and 3 are kept, 4 waits for a decision
  int unit_id = 0, rank = 0, level = 0;
  int exp = 0, current_lv_exp = 0, next_lv_exp = 0;  // all counted from level 1
  FIELDS(user_id, keep_number, unit_id, rank, exp, level, current_lv_exp, next_lv_exp)

  // Full at the highest level, which has no next one.
  float ExpRatio() const {
    const int span = next_lv_exp - current_lv_exp;
    return span > 0 ? float(exp - current_lv_exp) / float(span) : 1;
  }
};

struct UserPreregisterStatus {
  int64_t user_id = 0;
  Engine::DateTime auto_receive_time;  // of the last collection
  int star_mod_sec = 0;                // gathered before it toward the next essence
  int current_level = 0;
  int current_gacha_count = 0, next_gacha_count_max = 0;  // toward the next level; 0 at the highest
  int total_gacha_count = 0;
  int auto_gold = 0, auto_unit_exp = 0;  // an hour
  int auto_star_second = 0;              // for one essence; below 1 there is none
  bool is_received_vuvir_ticket = false;
  FIELDS(user_id, auto_receive_time, star_mod_sec, current_level, current_gacha_count, next_gacha_count_max,
         total_gacha_count, auto_gold, auto_unit_exp, auto_star_second, is_received_vuvir_ticket)
};
