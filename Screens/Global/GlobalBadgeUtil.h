// The red dots of the frame that belong to no screen. The rules only read what the client knows already.
#pragma once
#include <cstdint>

struct MstItem;

struct MstNotice;

struct GlobalBadgeUtil {
  static bool HasPresentWaiting(const MstNotice& notice);  // that can be received now
  static bool CanGrantIdol(const MstItem& item, int64_t amount);
  static bool ShouldBagItemBadge();  // an item that grants an idol can be used
  static bool ShouldEventBadge();    // an event asks for attention, or the present of a notice waits
  static bool ShouldFriendBadge();   // a request or friend points wait
  static bool ShouldRankingBadge();  // once a day
};
