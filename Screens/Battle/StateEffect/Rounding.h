// Whole numbers from the results of the rules: out of range gives the nearest limit, no number gives 0.
#pragma once
#include <cmath>
#include <cstdint>
#include <limits>

template <class T>
T Truncate(double x) {
  if (x != x) return 0;
  if (x >= double(std::numeric_limits<T>::max())) return std::numeric_limits<T>::max();
  if (x <= double(std::numeric_limits<T>::min())) return std::numeric_limits<T>::min();
  return T(x);
}
inline int64_t CeilLong(double x) { return Truncate<int64_t>(std::ceil(x)); }
inline int CeilInt(double x) { return Truncate<int>(std::ceil(x)); }
