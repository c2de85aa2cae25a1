/*
 * Parses lines into words by position and name=value options, and names the line in its errors.
 */
#include "Engine/Data/WordLine.h"

#include <cstdlib>
#include <stdexcept>

#include "Engine/Data/Text.h"

namespace Engine {
std::vector<std::string> SplitWords(std::string_view text, char by) {
  return Split(text, std::string_view(&by, 1), false);
}
float ToNumber(const std::string& text) { return std::strtof(text.c_str(), nullptr); }
Vector2 ToPoint(const std::string& text) {
  char* end;
  float x = std::strtof(text.c_str(), &end);
  // Whatever single character ends the first number is skipped: "3,4" gives 3 and 4, and "3" alone
  // gives 3 and 0.
  return {x, *end ? std::strtof(end + 1, nullptr) : 0};
}
WordLine::WordLine(TextLine line, bool options) : _line(std::move(line)) {
  // Without a '#', npos makes substr take the whole line. A repeated option replaces the earlier
  // one; with `options` off, "a=b" stays a word.
  for (auto& w : SplitWords(_line.text.substr(0, _line.text.find('#')), ' '))
    if (size_t e = w.find('='); options && e != w.npos)
      _options[w.substr(0, e)] = w.substr(e + 1);
    else
      _words.push_back(w);
}
const std::string& WordLine::operator[](size_t i) const {
  if (i >= _words.size()) Fail("a word is missing");
  return _words[i];
}
std::string WordLine::Option(const std::string& name) const {
  auto o = _options.find(name);
  return o == _options.end() ? "" : o->second;
}
void WordLine::Fail(const std::string& why) const {
  throw std::runtime_error(_line.place + ": " + why + ": " + _line.text);
}
void EachWordLine(const std::string& text, const std::function<void(const WordLine&)>& f, bool options) {
  // "line" stands in place of a file name, so errors begin like "line:3: ".
  for (auto& line : LinesOf(text, "line")) f(WordLine(std::move(line), options));
}
}  // namespace Engine
