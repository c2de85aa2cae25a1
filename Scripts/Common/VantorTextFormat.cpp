#include "Scripts/Common/VantorTextFormat.h"

#include "Engine/Data/Text.h"
#include "Engine/Motion/Ease.h"
#include "Engine/Ui/Label.h"

static std::string Rounded(int64_t value, int limit, int slice, int plain, const char* const* suffixes) {
  int64_t highest = 1;
  for (int i = 0; i < limit; ++i) highest *= 10;
  if (value >= highest || value <= -highest) value = highest - 1;
  int digits = VantorTextFormat::GetDigit(value < 0 ? -value : value);
  if (digits <= plain) return std::to_string(value);
  int step = (digits - 6) / slice + 1;
  int64_t tenth = 1;
  for (int i = 1; i < step * slice; ++i) tenth *= 10;
  int64_t decimal = value / tenth % 10;
  return std::to_string(value / tenth / 10) + "." + std::to_string(decimal < 0 ? -decimal : decimal) +
         suffixes[step];
}
static constexpr const char* ITEM_DIGIT_TEXTS[] = {"", "万", "億", "兆", "京"};
static constexpr const char* STATUS_DIGIT_TEXTS[] = {"", "k", "M", "G", "T", "P"};

int64_t VantorTextFormat::CalcPowToLong(int64_t value, int64_t pow) {
  uint64_t product = uint64_t(value);
  for (; pow > 0; --pow) product *= uint64_t(value);
  return int64_t(product);
}
int VantorTextFormat::GetDigit(int64_t value) {
  int digits = 1;
  for (; value >= 10; value /= 10) ++digits;
  return digits;
}
std::string VantorTextFormat::ToRoundedItemAmountText(int64_t value) {
  return Rounded(value, MAX_DIGIT_LONG, ITEM_DIGIT_SLICE, START_DIGIT_COUNT_BY_ITEM, ITEM_DIGIT_TEXTS);
}
std::string VantorTextFormat::ToRoundedItemAmountText(int value) {
  return Rounded(value, MAX_DIGIT_INT, ITEM_DIGIT_SLICE, START_DIGIT_COUNT_BY_ITEM, ITEM_DIGIT_TEXTS);
}
std::string VantorTextFormat::ToRoundedStatusText(int64_t value) {
  return Rounded(value, MAX_DIGIT_LONG, STATUS_DIGIT_SLICE, START_DIGIT_COUNT_BY_STATUS, STATUS_DIGIT_TEXTS);
}

void VantorTextFormat::ApplyReverseScaleFitText(const Engine::Ptr<Engine::Label>& text, float rootScaleSize,
                                                float minScale, const Engine::Curve* curve) {
  if (!text) return;
  float kept = curve ? curve->Evaluate(std::clamp(1 - rootScaleSize, 0.f, 1.f)) : 1;
  float reverse = kept > 0 ? 1 / kept : 1;
  auto rect = text->element();
  float wanted = text->preferredWidth(), fit = wanted > 0 ? rect->width() / wanted : reverse;
  rect->scale = {fit < minScale ? minScale : std::min(fit, reverse), reverse};
}

int StringByteCount::GetByteCountUTF8(std::string_view text) {
  int width = 0;
  for (char16_t unit : Engine::ToUtf16(text)) width += unit < 0x80 ? 1 : 2;
  return width;
}
