// A number whose plain bits never lie in memory: it is kept under a mask that is drawn once per run.
#pragma once
#include <bit>

#include "Engine/Data/Format.h"
#include "Engine/Data/Random.h"

template <class T>
class SecretNumber {
 public:
  SecretNumber(T value = 0) { Set(value); }
  T Value() const { return std::bit_cast<T>(_valueXOR ^ Seed()); }
  void Set(T value) { _valueXOR = std::bit_cast<uint64_t>(value) ^ Seed(); }
  operator T() const { return Value(); }
  SecretNumber& operator++() { return Set(Value() + 1), *this; }
  SecretNumber& operator--() { return Set(Value() - 1), *this; }
  std::string ToString() const { return Engine::ToText(Value()); }

 private:
  static uint64_t Seed() {
    static const uint64_t seed = Engine::Random(uint64_t(Engine::DateTime::UtcNow().ticks)).Next() | 1;
    return seed;
  }
  uint64_t _valueXOR;
};
using SecretLong = SecretNumber<int64_t>;
using SecretDouble = SecretNumber<double>;
