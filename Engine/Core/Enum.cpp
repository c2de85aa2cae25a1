/*
 * Pairs the counted enum members with names cut from the macro's own text, and turns names back
 * into numbers.
 */
#include "Engine/Core/Enum.h"
namespace Engine {
void EnumTable::Name(const char* text) {
  for (auto& [name, v] : items) {
    size_t n = std::strcspn(text, " =,");
    name.assign(text, n);
    // Skips the value up to a comma outside parentheses: in `a = F(1, 2), b` the inner comma ends
    // nothing.
    int depth = 0;
    for (text += n; *text && !(*text == ',' && !depth); ++text) depth += (*text == '(') - (*text == ')');
    text += std::strspn(text, ", ");
  }
}
int64_t EnumTable::Parse(const std::string& s) const {
  for (auto& [n, v] : items)
    if (n == s) return v;
  if (size_t at = s.find_first_of("|,");
      at != std::string::npos)  // members of a set: A|B, or "A, B" in replies
    return Parse(s.substr(0, at)) | Parse(s.substr(std::min(s.find_first_not_of(' ', at + 1), s.size())));
  return Value(s).To<int64_t>();
}
}  // namespace Engine
