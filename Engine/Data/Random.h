// Random numbers for looks. Battles have a generator of their own, so that nothing shown can change a result.
#pragma once
#include <cstdint>
#include <utility>
#include <vector>

namespace Engine {

class Random {
 public:
  explicit Random(uint64_t seed = 0) { Seed(seed); }
  static Random& Shared();  // seeded by the clock; tests seed it

  void Seed(uint64_t seed) { _state = seed; }
  uint64_t Next() {
    uint64_t z = _state += 0x9e3779b97f4a7c15u;
    z = (z ^ z >> 30) * 0xbf58476d1ce4e5b9u;
    z = (z ^ z >> 27) * 0x94d049bb133111ebu;
    return z ^ z >> 31;
  }
  // From `low` up to but not `high`; `low` when there is nothing between them.
  int Range(int low, int high) {
    if (high <= low) return low;
    uint64_t width = uint64_t(int64_t(high) - low);
    return int(low + int64_t((unsigned __int128)Next() * width >> 64));
  }
  float Range(float low, float high) {  // both ends included
    return low + (high - low) * float(double(Next() >> 40) / 0xffffff);
  }
  float Unit() { return Range(0.f, 1.f); }
  template <class T>
  void Shuffle(std::vector<T>& items) {  // from the end down
    for (size_t i = items.size(); i > 1; --i) std::swap(items[i - 1], items[Range(0, int(i))]);
  }

 private:
  uint64_t _state;
};

}  // namespace Engine
