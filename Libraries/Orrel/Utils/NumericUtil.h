// Digits, and clamping and interpolation in double precision and whole numbers.
// Offered: nothing here uses it.
#pragma once
#include <cstdint>
#include <functional>

struct NumericUtil {
  static constexpr int GetDigit(int64_t value) {  // how many decimal digits it has
    int digits = 1;
    while (value /= 10) ++digits;
    return digits;
  }
  static constexpr int GetDigitNumber(int64_t number,
                                      int targetDigit) {  // 1 = units; negative of a negative number
    while (--targetDigit > 0) number /= 10;
    return int(number % 10);
  }
};

struct MathfUtil {
  template <class T>
  static constexpr T Clamp(T value, T min, T max) {
    return value < min ? min : value > max ? max : value;
  }
  template <class T>
  static constexpr T Clamp01(T value) {
    return Clamp(value, T(0), T(1));
  }
  static constexpr double Lerp(double a, double b, double t) { return (b - a) * Clamp01(t) + a; }
};

// Keeps an action that undoes something; whoever closes it runs that.
class ScopeCloser {
 public:
  explicit ScopeCloser(std::function<void()> action) : _action(std::move(action)) {}
  void Dispose() { _action(); }

 private:
  std::function<void()> _action;
};
