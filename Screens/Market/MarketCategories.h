// What the client knows of the market's six categories, and the rules of their line-ups.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Market/MarketGoodsData.h"

struct MstMarketCategory;

namespace MarketCategories {

inline constexpr int UNLIMIT_UPDATE_COUNT = -1, UPDATE_TYPE_DAY = 1, UPDATE_TYPE_MONTH = 2;

struct Category {
  int contentId = 0, iconItemId = 0;
  std::vector<int> resourceItemIds;
};
const std::vector<Category>& All();  // by tab

// The next paid refresh of a line-up.
struct Refresh {
  std::optional<int64_t> price;  // none: there is no further one
  int left = 0;
  bool isCounted = false;
  bool operator==(const Refresh&) const = default;
};
Refresh NextRefresh(const MstMarketCategory& category, int updateCount);

std::optional<Engine::DateTime> NextReset(const MstMarketCategory& category, Engine::DateTime today);
void SortGoods(std::vector<MarketGoodsData>& goods);

}  // namespace MarketCategories
