/*
 * Hands out a battle's chances from one table of numbers. Draws go through Current, which moves
 * the index on and counts them. One draw more or less therefore shifts all that follow.
 */
#include "Screens/Battle/Simulation/BattleRandom.h"

#include <cmath>
#include <stdexcept>

#include "Engine/Data/Random.h"
#include "Screens/Battle/Unit/BattleUnit.h"

void BattleRandom::Init(int seed) {
  _seed = seed;
  Engine::Random generator{uint64_t(int64_t(seed))};  // its own: whoever else draws numbers changes nothing
  for (int& value : _values) value = generator.Range(1, RANDOM_RANGE);
}
void BattleRandom::InitForTest(std::vector<int> values) {
  _values = std::move(values);
  // Current steps before it reads, so entry 0 is passed over at first; this filler keeps the
  // test's first value first.
  _values.insert(_values.begin(), 0);
  _index = _drawCount = 0;
  _isTest = true;
}

int BattleRandom::Current() {
  if (++_index >= int(_values.size())) {
    if (_isTest) throw std::logic_error("the battle draws more random values than the test gives");
    _index = 0;
  }
  ++_drawCount;
  return _values[_index];
}
bool BattleRandom::DrawLots(double value) {
  if (!(value > 0)) return false;
  // A chance of 0.00005 gives ceil(0.5) = 1: a drawn 1 hits, a 2 misses.
  return value >= 1 || int(std::ceil(value * RANDOM_RANGE)) >= Current();
}
bool BattleRandom::DrawLotsPercent(double value) {
  if (!(value > 0)) return false;
  return value >= 100 || int(std::ceil(value * RANDOM_RANGE_AS_PERCENT)) >= Current();
}
int BattleRandom::Range(int minInclusive, int maxExclusive) {
  // Draws even for an empty range, so the number of draws does not depend on the bounds.
  int r = Current(), count = maxExclusive - minInclusive;
  return count ? minInclusive + r % count : minInclusive;
}
BattleUnit* BattleRandom::GetUnit(const UnitList& unitList, bool isOnlyAlive) {
  if (!isOnlyAlive) return unitList.empty() ? nullptr : unitList[Current() % unitList.size()];
  UnitList alive;
  for (auto* unit : unitList)
    if (unit->Status.IsAlive()) alive.push_back(unit);
  return GetUnit(alive, false);
}
