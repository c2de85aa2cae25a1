// The windows that tell of a reward belong to features: each registers for the kinds that it explains.
#pragma once
#include "Scripts/Common/GiftData.h"

class GiftDetail {
 public:
  using Open = void (*)(const GiftData& gift, bool isLimitedDateVisible);
  GiftDetail(GiftData::GiftType type, Open open);

  // Nothing opens for a kind that no window explains.
  static void Show(const GiftData& gift, bool isLimitedDateVisible = false);
  static void ShowItem(int itemId, bool isLimitedDateVisible = false);  // with what the player has of it
};
