// What the server tells of the board game. None of it goes into the stores of master and player data.
#pragma once
#include "Engine/Data/Written.h"
#include "Engine/Engine.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/GiftData.h"

namespace Sugoroku = AppConstData::Sugoroku;

// ---------------------------------------------------------------- tables
struct MstSugorokuMapLevelStatus {
  int map_level = 0;
  int exp = 0;  // in all, at which the level begins
  int dice_recover = 0, dice_max = 0;
  int dice_buy = 0;  // a day
  FIELDS(map_level, exp, dice_recover, dice_max, dice_buy)
};
struct MstSugorokuSpaceExp {
  Sugoroku::SpaceType space_type{};
  int level = 0, exp = 0;
  FIELDS(space_type, level, exp)
};
struct MstSugorokuSpaceType {
  Sugoroku::SpaceType space_type{};
  int exp = 0;
  int breakable = 0;  // the way in which it breaks
  std::string name, detail;
  FIELDS(space_type, exp, breakable, name, detail)

  bool IsEnableLevelUp() const { return exp > 0; }
  bool IsBreakable() const { return breakable > 0; }
};
// One thing that a level of the map brings.
struct MstSugorokuMapLevelDetail {
  int level = 0, effect_index = 0;
  int status = 0;  // which of three marks it has
  std::string image_key;
  float scale = 0;
  std::string title, detail;
  FIELDS(level, effect_index, status, image_key, scale, title, detail)
};
struct MstSugorokuAchievement {
  int series_id = 0, receive_id = 0, count = 0, condition_count = 0, max_recieve_id = 0;
  std::string condition;  // {0} is the count that it takes
  FIELDS(series_id, receive_id, count, condition_count, max_recieve_id, condition)
  std::vector<GiftData> GiftList;

  bool IsAchieved() const { return count >= condition_count; }
  bool IsReceivable() const { return IsAchieved() && receive_id < max_recieve_id; }
};

// ---------------------------------------------------------------- the player
struct UserSugoroku {
  int map_id = 0, self_map_id = 0, space_id = 0, self_space_id = 0;
  int visit_other_count = 0, visit_other_revenge_count = 0;  // tickets
  int next_other_map_id = 0;
  int64_t other_user_id = 0;  // whose map this is: 0 the own one, else a special map or another player
  int other_start_space_id = 0, is_revenge_other = 0, camouflaged = 0;
  int level = 0, exp = 0, dice = 0;
  Sugoroku::DiceEffect dice_effect{};
  int dice_effect_count = 0;  // rolls that it still lasts
  int buy_dice_count = 0, reward_score = 0;
  FIELDS(map_id, self_map_id, space_id, self_space_id, visit_other_count, visit_other_revenge_count,
         next_other_map_id, other_user_id, other_start_space_id, is_revenge_other, camouflaged, level, exp,
         dice, dice_effect, dice_effect_count, buy_dice_count, reward_score)

  bool IsOnOwnMap() const { return other_user_id == 0; }
  bool IsOnOtherUserMap() const { return other_user_id > Sugoroku::OtherUserMapIDMin; }
  // The fans' surprise: spaces of experience hold gems.
  bool IsSurprised() const { return dice_effect == Sugoroku::DiceEffect::Surprise && dice_effect_count > 0; }
  bool HasDiceOrTickets() const { return dice > 0 || visit_other_count > 0 || visit_other_revenge_count > 0; }
};
// One space of the map that the player stands on.
struct UserSugorokuMap {
  static constexpr int START_SPACE_ID = 1;
  int space_id = 0;
  Sugoroku::SpaceType space_type{};
  float x = 0, y = 0;  // on the grid
  int breakable = 0, broken = 0, unit_place_id = 0;
  int64_t break_user_id = 0;
  Engine::Written break_user_name;
  int break_favorite_unit_id = 0, break_favorite_frame_id = 0;
  FIELDS(space_id, space_type, x, y, breakable, broken, unit_place_id, break_user_id, break_user_name,
         break_favorite_unit_id, break_favorite_frame_id)

  bool IsBreakable() const { return breakable > 0; }
  bool IsBroken() const { return broken > 0; }
  bool IsGuarded() const { return unit_place_id >= 1; }
};
struct UserSugorokuSpaceLevel {
  Sugoroku::SpaceType space_type{};
  int level = 1, exp = 0;
  FIELDS(space_type, level, exp)
};
struct UserSugorokuMarketGoods {
  int goods_index = 0, goods_id = 0, payment_item_id = 0, payment_amount = 0;
  GiftData::GiftType item_type{};
  int item_id = 0;
  int64_t amount = 0;
  int camp_id = 0, image_id = 0;
  int sale_value = 0;  // per cent off
  int limit_second = 0;
  Engine::DateTime create_time;
  FIELDS(goods_index, goods_id, payment_item_id, payment_amount, item_type, item_id, amount, camp_id,
         image_id, sale_value, limit_second, create_time)

  Engine::DateTime EndTime() const { return create_time.AddSeconds(limit_second); }
};
// What visitors have left, or what is kept for the player during a visit.
struct UserSugorokuVisitorReward {
  GiftData::GiftType gift_type{};
  int gift_id = 0, amount = 0;
  FIELDS(gift_type, gift_id, amount)
};

// ---------------------------------------------------------------- other players
struct SugorokuOtherUserData {
  int64_t user_id = 0;
  int favorite_unit_id = 0, favorite_frame_id = 0;
  Engine::Written name;
  int sugoroku_level = 0;
  Engine::DateTime login_time;
  FIELDS(user_id, favorite_unit_id, favorite_frame_id, name, sugoroku_level, login_time)
};
struct UserSugorokuVisitLog {
  int64_t visitor_user_id = 0;
  int sugoroku_level = 0, favorite_unit_id = 0, favorite_frame_id = 0;
  Sugoroku::LogType log_type{};
  Engine::Written name;
  Engine::DateTime create_time;
  FIELDS(visitor_user_id, sugoroku_level, favorite_unit_id, favorite_frame_id, log_type, name, create_time)
};

// ---------------------------------------------------------------- what happens
// One outcome of a roll.
struct SugorokuReward {
  Sugoroku::EventType event_type{};
  int space_id = 0;
  Sugoroku::SpaceType space_type{};
  int item_id = 0;
  int64_t amount = 0;
  std::string detail;  // its form depends on the event
  FIELDS(event_type, space_id, space_type, item_id, amount, detail)

  GiftData Gift() const { return {GiftData::GiftType::ITEM, item_id, amount}; }
};
struct SugorokuQuiz {
  struct QuizAnswer {
    int answer_id = 0;
    int64_t user_id = 0;
    Engine::Written name;
    int favorite_unit_id = 0, favorite_frame_id = 0;  // of a player
    int64_t total_power = 0;
    int unit_id = 0;  // of an idol
    FIELDS(answer_id, user_id, name, favorite_unit_id, favorite_frame_id, total_power, unit_id)
  };
  int quiz_type = 0;
  std::string question;
  std::vector<QuizAnswer> answer;
  FIELDS(quiz_type, question, answer)
};
// One item that the reward score can be exchanged for.
struct SugorokuRewardScoreData {
  int item_id = 0;
  int64_t amount = 0;
  FIELDS(item_id, amount)
};
