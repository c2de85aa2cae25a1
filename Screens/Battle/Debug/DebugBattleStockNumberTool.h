// A queue of numbers to deal out: the idols of test battles, say.
#pragma once
#include <deque>
#include <span>

#include "Engine/Engine.h"

class DebugBattleStockNumberTool {
 public:
  DebugBattleStockNumberTool& Clear();
  DebugBattleStockNumberTool& AddStock(int number);
  DebugBattleStockNumberTool& AddStockRange(std::span<const int> numbers);
  DebugBattleStockNumberTool& Shuffle();
  bool TryGetStock(int& number);  // takes the first; 0 when there is none
  int GetStock(int defaultValue);

 private:
  std::deque<int> _stockList;
};
