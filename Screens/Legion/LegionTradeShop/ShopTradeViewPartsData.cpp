/*
 * Lays the goods of a trade page out as rows for a vertical list, up to four goods to a row, with
 * a padding row before and after each group. Exchanges form one group; lots are split into open
 * and finished ones, with a heading between.
 */
#include "Screens/Legion/LegionTradeShop/ShopTradeViewPartsData.h"

using Row = ShopTradeViewPartsData;
using enum Row::ViewType;

template <class Goods>
static void AddGroup(Row::Rows& rows, const std::vector<Goods>& group, std::vector<Goods> Row::* cells) {
  if (group.empty()) return;
  rows.push_back({PADDING});
  for (size_t i = 0; i < group.size(); ++i) {
    // Six goods give one row of four and one of two; the last row is not filled up.
    if (i % Row::HORIZONTAL_ITEM_COLUMN_COUNT == 0) rows.push_back({ITEM});
    (rows.back().*cells).push_back(group[i]);
  }
  rows.push_back({PADDING});
}

Row::Rows Row::OfExchanges(const std::vector<ShopTradeExchange>& entries) {
  Rows rows;
  AddGroup(rows, entries, &Row::exchangeDataList);
  return rows;
}
Row::Rows Row::OfLots(const std::vector<ShopTradeLegionTrade>& lots) {
  auto byOpen = Engine::GroupBy(lots, &ShopTradeLegionTrade::IsOpen);
  Rows rows;
  AddGroup(rows, byOpen[true], &Row::lotteryDataList);
  // The heading depends on the finished lots alone, so it also appears when no lot is open.
  if (!byOpen[false].empty()) rows.push_back({HEADER});
  AddGroup(rows, byOpen[false], &Row::lotteryDataList);
  return rows;
}
