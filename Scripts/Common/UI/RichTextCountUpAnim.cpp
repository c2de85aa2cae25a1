#include "Scripts/Common/UI/RichTextCountUpAnim.h"

#include <charconv>

#include "Scripts/Common/VantorTextFormat.h"

using namespace Engine;

COMPONENT(RichTextCountUpAnim)

void RichTextCountUpAnim::OutputToText(const std::string& format, int64_t value) {
  if (auto output = _overrideOutputAction)
    output(value);
  else {
    Text()->text = Format(format, VantorTextFormat::ToRoundedStatusText(value));
    _currentTextValue = value;
  }
  int digits = VantorTextFormat::GetDigit(value);
  if (std::exchange(_lastValueDigit, digits) != digits) OnDigitChanged(digits);
}
