// Shows what something grants, before or after it has been received, in the window that fits the count.
#pragma once
#include "Scripts/Common/GiftData.h"

struct AcquirableRewardWindowSwitcher {
  static constexpr int LIMIT_GIFT_COUNT_DISPLAYED = 10;
  using Gifts = std::vector<GiftData>;
  static void Create(const Gifts& giftDataList, std::string title, bool isReceived);
  static void CreateWindowS(Gifts giftDataList, std::string title, bool isReceived);
  static void CreateWindowL(Gifts giftDataList, std::string title, bool isReceived);
};
