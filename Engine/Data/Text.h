// Texts are UTF-8. The game's rules count characters in units of UTF-16, where a sign beyond the basic plane
// is two: the functions here take and give such counts.
#pragma once
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

int LengthOf(std::string_view text);
// `count` units from unit `start` on; what lies outside the text is left out, and so is half a sign.
std::string Cut(std::string_view text, int start, int count = INT32_MAX);
int IndexOf(std::string_view text, std::string_view of, int from = 0);  // -1 when it isn't there
// Whole characters one by one, each a text of one or two units.
std::vector<std::string_view> Characters(std::string_view text);
std::u16string ToUtf16(std::string_view text);  // broken bytes become U+FFFD
std::string FromUtf16(std::u16string_view text);
void AppendCharacter(std::string& text, char32_t character);
char32_t TakeCharacter(std::string_view& text);  // takes the first character off the front

std::vector<std::string> Split(std::string_view text, std::string_view separator, bool keepEmpty = true);
std::vector<std::string> SplitAtBlanks(std::string_view text);  // wide blanks too; no empty pieces
std::string Trim(std::string_view text);                        // wide blanks too
std::string Replace(std::string_view text, std::string_view what, std::string_view with);
template <class Range>
std::string Join(std::string_view separator, const Range& texts) {
  std::string all;
  bool first = true;
  for (const auto& text : texts) {
    if (!first) all += separator;
    first = false;
    if constexpr (std::is_convertible_v<decltype(text), std::string_view>)
      all += text;
    else
      all += std::to_string(text);
  }
  return all;
}
std::string ToLower(std::string_view text);  // Latin letters only
std::string ToUpper(std::string_view text);
// Authored texts write a line break as a backslash and an n.
std::string WithLineBreaks(std::string_view text);
// Without the characters that take two units: some registries of texts refuse them.
std::string WithoutWideCharacters(std::string_view text);

// A key by which names are sorted as a Japanese dictionary has them, not by code.
std::string NameKey(std::string_view name);
}  // namespace Engine
