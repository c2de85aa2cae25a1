#pragma once
#include <cstdint>
#include <string>

#include "Engine/Core/Fields.h"

// One day of a login bonus.
struct MstLoginBonus {
  int login_bonus_id = 0;
  int day = 0;          // day number, from 1
  int gift_set_id = 0;  // the day's gifts (MstLoginBonusGiftSet::gift_set_id)
  int image_id = 0;
  std::string name;  // day label
  FIELDS(login_bonus_id, day, gift_set_id, image_id, name)
};

// One gift of a day.
struct MstLoginBonusGiftSet {
  int id = 0, gift_set_id = 0;
  int gift_type = 0;  // reward kind (GiftData::GiftType)
  int gift_id = 0, detail_id_1 = 0, detail_id_2 = 0;
  int64_t amount = 0;
  FIELDS(id, gift_set_id, gift_type, gift_id, detail_id_1, detail_id_2, amount)
};
