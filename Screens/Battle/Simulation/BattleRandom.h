// The battle's chances: one table drawn in advance from the server's seed. What draws, and in which order, is
// part of the battle's result.
#pragma once
#include <vector>

class BattleUnit;
class UnitList;

class BattleRandom {
 public:
  static constexpr int RANDOM_RANGE = 10000, RANDOM_RANGE_AS_PERCENT = 100, CACHE_SIZE = 5000;

  void Init(int seed);
  void InitForTest(std::vector<int> values);  // handed out in this order; a draw beyond them throws
  int Seed() const { return _seed; }
  int Index() const { return _index; }
  int DrawCount() const { return _drawCount; }

  int Current();                       // the next value, 1 to 9999
  bool DrawLots(double value);         // a chance from 0 to 1; certain and impossible ones draw nothing
  bool DrawLotsPercent(double value);  // the same from 0 to 100
  int Range(int minInclusive, int maxExclusive);
  BattleUnit* GetUnit(const UnitList& unitList, bool isOnlyAlive);

 private:
  int _seed = 0, _index = 0, _drawCount = 0;
  bool _isTest = false;
  std::vector<int> _values = std::vector<int>(CACHE_SIZE);
};
