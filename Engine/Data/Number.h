// Conversions between numbers whose every case is defined, and numbers read from texts.
#pragma once
#include <cmath>
#include <cstdint>
#include <limits>
#include <string_view>
#include <type_traits>

namespace Engine {

// What lies out of range (an infinity too) becomes the lowest value of T; what is not a number becomes 0.
template <class T = int>
T TowardZero(double x) {
  // Both limits are exact as doubles, and every integer of T lies between them.
  constexpr double LOW = double(std::numeric_limits<T>::min()) - (sizeof(T) < 8 && std::is_signed_v<T>);
  constexpr double HIGH = 2.0 * double(std::numeric_limits<T>::max() / 2 + 1);
  if (x != x) return 0;
  bool within = (sizeof(T) < 8 && std::is_signed_v<T> ? x > LOW : x >= LOW) && x < HIGH;
  return within ? T(x) : std::numeric_limits<T>::min();
}
template <class T = int>
T HalfToEven(double x) {  // to the nearest; 2.5 gives 2, 3.5 gives 4
  return TowardZero<T>(std::nearbyint(x));
}
template <class T = int>
T Down(double x) {  // -2.5 gives -3
  return TowardZero<T>(std::floor(x));
}
template <class T = int>
T Up(double x) {
  return TowardZero<T>(std::ceil(x));
}

// Integer arithmetic that wraps around.
template <class T>
T WrapAdd(T a, T b) {
  return T(std::make_unsigned_t<T>(a) + std::make_unsigned_t<T>(b));
}
template <class T>
T WrapMultiply(T a, T b) {
  return T(uint64_t(a) * uint64_t(b));
}

enum class Conversion { OK, CAST, FORMAT, OVERFLOW };
// A whole decimal number; blanks around it and a sign are allowed.
Conversion ParseInteger(std::string_view text, int64_t& out);
Conversion ParseReal(std::string_view text, double& out);
// The number in a text, or `fallback` when it holds none or one out of range.
int ToInt(std::string_view text, int fallback = 0);
int64_t ToLong(std::string_view text, int64_t fallback = 0);
double ToReal(std::string_view text, double fallback = 0);

}  // namespace Engine
