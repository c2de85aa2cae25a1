/*
 * Keeps a queue of numbers that is filled at the back and dealt from the front, so they come out
 * in the order of adding unless Shuffle is called. Duplicates stay separate entries.
 */
#include "Screens/Battle/Debug/DebugBattleStockNumberTool.h"

#include "Engine/Data/Random.h"

DebugBattleStockNumberTool& DebugBattleStockNumberTool::Clear() {
  _stockList.clear();
  return *this;
}
DebugBattleStockNumberTool& DebugBattleStockNumberTool::AddStock(int number) {
  _stockList.push_back(number);
  return *this;
}
DebugBattleStockNumberTool& DebugBattleStockNumberTool::AddStockRange(std::span<const int> numbers) {
  _stockList.insert(_stockList.end(), numbers.begin(), numbers.end());
  return *this;
}
DebugBattleStockNumberTool& DebugBattleStockNumberTool::Shuffle() {
  // With fewer than two entries the loop is skipped and no random number is drawn.
  for (int count = int(_stockList.size()); count > 1; --count)
    std::swap(_stockList[count - 1], _stockList[Engine::Random::Shared().Range(0, count)]);
  return *this;
}
bool DebugBattleStockNumberTool::TryGetStock(int& number) {
  // Must be read before GetStock, which removes the entry: with one number left, a later check
  // would report none.
  const bool hasStock = !_stockList.empty();
  number = GetStock(0);
  return hasStock;
}
int DebugBattleStockNumberTool::GetStock(int defaultValue) {
  if (_stockList.empty()) return defaultValue;
  const int number = _stockList.front();
  _stockList.pop_front();
  return number;
}
