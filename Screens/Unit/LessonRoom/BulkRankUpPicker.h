// Picks idols or crystals that the owned crystals can raise by one rank each, without giving one crystal
// twice.
#pragma once
#include "Scripts/Common/Unit/UtilRankUp.h"

class BulkRankUpPicker {
 public:
  static constexpr int BULK_RANK_UP_MAX_CANDIDATE_COUNT = 8;
  struct BulkRankUpSelected {
    int64_t TargetId = 0;          // an owned idol, or the item of a crystal
    std::vector<int> MaterialIds;  // one entry for each crystal
    bool operator==(const BulkRankUpSelected&) const = default;
  };
  using List = std::vector<BulkRankUpSelected>;

  static List PickupBulkRankUpUnits(UtilRankUp::Crystals free, bool includeGradeSR);
  static List PickupBulkRankUpItems(UtilRankUp::Crystals free);
  // The idols of two labels are rare: once one is at her highest rank, her crystals stay as they are.
  static bool IsHeldBackByOwner(int itemId);
};
