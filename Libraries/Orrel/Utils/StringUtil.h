// Line breaks of authored texts, pieces of texts, and the short text of a total power. Lengths count UTF-16
// units.
#pragma once
#include "Engine/Data/Text.h"

struct StringUtil {
  static std::string RemoveEndLine(std::string_view text);
  static std::string SingleLine(std::string_view text);  // without the written "\n"
  static std::string MultipleLine(std::string_view text) { return Engine::Replace(text, "\\n", "\n"); }
  static std::string ReplaceEndLine(std::string_view text);  // "¥n" is a line break, too
  static std::vector<std::string> SubstringAtLength(std::string_view text, int length);
  static std::string UpperCamelToSnakeCase(std::string_view name);  // every capital begins a word
  static std::u16string ToXOR(std::u16string text, int operand = 7);
  static std::string ToTotalPowerString(int64_t power);  // from 100,000 on in units of 10,000, cut
};
