// One row of a page of the trade shop.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Legion/LegionTradeShop/ShopTradeRecords.h"

struct ShopTradeViewPartsData {
  enum class ViewType { HEADER, ITEM, PADDING };
  using Rows = std::vector<ShopTradeViewPartsData>;
  static constexpr int HORIZONTAL_ITEM_COLUMN_COUNT = 4;

  static Rows OfExchanges(const std::vector<ShopTradeExchange>& entries);
  static Rows OfLots(const std::vector<ShopTradeLegionTrade>& lots);  // the finished ones below a heading
  float Height() const { return viewType == ViewType::ITEM ? 336 : viewType == ViewType::HEADER ? 52 : 1; }

  ViewType viewType;
  std::vector<ShopTradeExchange> exchangeDataList;
  std::vector<ShopTradeLegionTrade> lotteryDataList;
};

// What the goods of a page lead to.
struct ShopTradeActions {
  Engine::Action<int> buyProcess;                         // with the id of the entry
  Engine::Action<int> lotteryProcess, openLotteryResult;  // with the id of the lot
  int maxTradeScore = 0;
};
