#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "Engine/Core/Fields.h"
#include "Engine/Data/DateTime.h"

// The player's roulette state.
struct UserGiftPackDailyPaymentBonus {
  int64_t user_id = 0;
  int gift_pack_bonus_id = 0;       // campaign the state belongs to; 0 when the player has none
  Engine::DateTime last_gain_time;  // when the player last gained a spin
  std::string draw_order_csv;
  FIELDS(user_id, gift_pack_bonus_id, last_gain_time, draw_order_csv)

  bool IsEmpty() const { return !gift_pack_bonus_id; }
  std::vector<int> DrawOrderIds() const;  // the last one was drawn last
  bool CanGainToday() const;
};
