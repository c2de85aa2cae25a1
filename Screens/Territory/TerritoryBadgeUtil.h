// The red dots of the territory's facilities, and of its tab.
#pragma once

struct TerritoryBadgeUtil {
  static bool ShouldAssistantBadge();  // once a day, during her hours
  static void UpdateAssistantBadge();  // her window was opened
  static bool ShouldTheaterRoomBadge();
  static bool ShouldTheaterRoomOrTrustBadge();
  static bool ShouldUnitRankUpBadge();
  static bool ShouldGuildBadge();
  static bool ShouldMarketBadge();
  static bool ShouldFooterBadge();
};
