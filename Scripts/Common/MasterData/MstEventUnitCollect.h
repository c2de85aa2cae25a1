#pragma once
#include <cstdint>

#include "Engine/Core/Fields.h"
#include "Scripts/Common/GiftData.h"

// One reward of the idol collection.
struct MstEventUnitCollectRewardSet {
  int id = 0, event_id = 0;
  int need_unit_count = 0;  // idols to collect for this reward
  int gift_type = 0, gift_id = 0, detail_id_1 = 0, detail_id_2 = 0, image_id = 0;
  int64_t amount = 0;
  FIELDS(id, event_id, need_unit_count, gift_type, gift_id, detail_id_1, detail_id_2, image_id, amount)

  GiftData ToGiftData() const {
    return {GiftData::GiftType(gift_type), gift_id, amount, detail_id_1, detail_id_2};
  }
};
