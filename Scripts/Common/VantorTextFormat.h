// Short texts for large numbers: item amounts in steps of ten thousand (12.3万), stats in steps of a thousand
// (12.3k). Nothing is rounded up.
#pragma once
#include <cstdint>
#include <string>
#include <string_view>

namespace Engine {
template <class T>
class Ptr;
class Curve;
class Label;
}  // namespace Engine

struct VantorTextFormat {
  static constexpr int MAX_DIGIT_LONG = 18, MAX_DIGIT_INT = 9, ITEM_DIGIT_SLICE = 4,
                       START_DIGIT_COUNT_BY_ITEM = 5, STATUS_DIGIT_SLICE = 3, START_DIGIT_COUNT_BY_STATUS = 5;

  static int GetDigit(int64_t value);  // 1 below 10
  // `value` multiplied by itself `pow` more times; an overflow wraps.
  static int64_t CalcPowToLong(int64_t value, int64_t pow);
  static int CalcPowToInt(int value, int pow) { return int(CalcPowToLong(value, pow)); }
  static std::string ToRoundedItemAmountText(int64_t value);
  static std::string ToRoundedItemAmountText(int value);
  static std::string ToRoundedStatusText(int64_t value);

  // For a label inside an icon that has been scaled: gives it back some of its size by the curve (none: all
  // of the icon's scale stays), then makes it as narrow as it must be.
  static void ApplyReverseScaleFitText(const Engine::Ptr<Engine::Label>& text, float rootScaleSize,
                                       float minScale, const Engine::Curve* curve);
};

struct StringByteCount {
  // The width on the screen: 1 for a Latin letter, 2 for any other.
  static int GetByteCountUTF8(std::string_view text);
};
