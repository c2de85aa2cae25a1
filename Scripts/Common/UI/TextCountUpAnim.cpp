#include "Scripts/Common/UI/TextCountUpAnim.h"

#include <charconv>

using namespace Engine;

COMPONENT(TextCountUpAnim)

void TextCountUpAnim::Write(int64_t value) { Text()->text = Format("{0:#,0}", value); }

std::optional<int64_t> TextCountUpAnim::Shown() const {
  std::string digits = Text()->PlainText();
  std::erase(digits, ',');
  int64_t value = 0;
  auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value);
  return error == std::errc() && end == digits.data() + digits.size() ? value : 0;
}
