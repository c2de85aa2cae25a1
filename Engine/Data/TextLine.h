// The lines of files that people write: tables, templates, settings, scripts.
#pragma once
#include <string>
#include <vector>

namespace Engine {
struct TextLine {
  std::string place;  // "file:line"
  std::string text;   // without the blanks around it
  size_t indent = 0;  // how many stood before it
};
// Without those that are empty or a comment, which "#" begins.
std::vector<TextLine> LinesOf(std::string_view text, const std::string& file);
}  // namespace Engine
