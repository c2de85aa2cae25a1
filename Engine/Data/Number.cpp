/*
 * Reads numbers from texts with std::from_chars, which knows no locale. Bare first removes what
 * from_chars would refuse, and Parse then insists that the whole rest is a number.
 */
#include "Engine/Data/Number.h"

#include <charconv>

namespace Engine {
namespace {
std::string_view Bare(std::string_view text) {  // without blanks and without a plus sign
  while (!text.empty() && (text.front() == ' ' || (text.front() >= 9 && text.front() <= 13)))
    text.remove_prefix(1);
  while (!text.empty() && (text.back() == ' ' || (text.back() >= 9 && text.back() <= 13)))
    text.remove_suffix(1);
  // "+-5" keeps its plus and so is refused; without it, it would pass as -5.
  if (text.size() > 1 && text[0] == '+' && text[1] != '-') text.remove_prefix(1);
  return text;
}
template <class T>
Conversion Parse(std::string_view text, T& out) {
  text = Bare(text);
  T value{};
  auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), value);
  // Tested before the range, so digits followed by a letter are a FORMAT error even when the
  // number is too large.
  if (error == std::errc::invalid_argument || end != text.data() + text.size()) return Conversion::FORMAT;
  if (error != std::errc()) return Conversion::OVERFLOW;
  out = value;
  return Conversion::OK;
}
}  // namespace
Conversion ParseInteger(std::string_view text, int64_t& out) { return Parse(text, out); }
Conversion ParseReal(std::string_view text, double& out) { return Parse(text, out); }
// Parse leaves its target alone on failure, so `fallback` holds either the number or what the
// caller gave.
int64_t ToLong(std::string_view text, int64_t fallback) { return Parse(text, fallback), fallback; }
int ToInt(std::string_view text, int fallback) { return Parse(text, fallback), fallback; }
double ToReal(std::string_view text, double fallback) { return Parse(text, fallback), fallback; }
}  // namespace Engine
