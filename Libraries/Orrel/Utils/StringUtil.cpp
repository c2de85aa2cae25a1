/*
 * Text helpers without state, which return new texts. Some treat real line break characters,
 * others the marks that authors write for them.
 */
#include "Libraries/Orrel/Utils/StringUtil.h"

using namespace Engine;

std::string StringUtil::RemoveEndLine(std::string_view text) {
  std::string out(text);
  // Takes out real breaks only; a written "\n" stays, which is what SingleLine removes.
  std::erase_if(out, [](char c) { return c == '\r' || c == '\n'; });
  return out;
}
std::string StringUtil::SingleLine(std::string_view text) { return Replace(text, "\\n", ""); }
std::string StringUtil::ReplaceEndLine(std::string_view text) {
  return Replace(MultipleLine(text), "¥n", "\n");
}
std::vector<std::string> StringUtil::SubstringAtLength(std::string_view text, int length) {
  std::vector<std::string> pieces;
  // A length of 0 or less would never move on, so it gives no pieces. Five units cut by 2 give
  // pieces from 0, 2 and 4.
  if (length > 0)
    for (int at = 0, all = LengthOf(text); at < all; at += length) pieces.push_back(Cut(text, at, length));
  return pieces;
}
std::string StringUtil::UpperCamelToSnakeCase(std::string_view name) {
  std::string out;
  for (char c : name) {
    bool capital = c >= 'A' && c <= 'Z';
    // The first character gets no underscore: "MaxHp" becomes "max_hp", and "HPBar" becomes
    // "h_p_bar".
    if (capital && !out.empty()) out += '_';
    out += capital ? char(c - 'A' + 'a') : c;
  }
  return out;
}
std::u16string StringUtil::ToXOR(std::u16string text, int operand) {
  // Applying the same operand again gives the text back.
  for (auto& c : text) c = char16_t(c ^ operand);
  return text;
}
std::string StringUtil::ToTotalPowerString(int64_t power) {
  // 123,456 becomes "12万", while 99,999 is written in full.
  return power >= 100'000 ? std::to_string(power / 10'000) + "万" : std::to_string(power);
}
