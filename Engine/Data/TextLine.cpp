/*
 * Cuts a text into trimmed lines that keep their place and indent, so that parsers can name the
 * line in an error.
 */
#include "Engine/Data/TextLine.h"

#include "Engine/Data/Text.h"

namespace Engine {
std::vector<TextLine> LinesOf(std::string_view text, const std::string& file) {
  std::vector<TextLine> lines;
  int number = 0;
  for (size_t from = 0; from < text.size();) {
    const size_t end = std::min(text.find('\n', from), text.size());
    const std::string_view line = text.substr(from, end - from);
    from = end + 1;
    // Counted before the skip below, so comments and empty lines still move the number on.
    ++number;
    std::string words = Trim(line);
    if (words.empty() || words[0] == '#') continue;
    lines.push_back({file + ":" + std::to_string(number), std::move(words), line.find_first_not_of(" \t")});
  }
  return lines;
}
}  // namespace Engine
