#include "Engine/Data/WordLine.h"

#include <cstdlib>
#include <stdexcept>

namespace Engine {
std::vector<std::string> SplitWords(std::string_view text, char by) {
  std::vector<std::string> out;
  for (size_t at = 0; at <= text.size();) {
    size_t end = std::min(text.find(by, at), text.size());
    if (end > at) out.emplace_back(text.substr(at, end - at));
    at = end + 1;
  }
  return out;
}
float ToNumber(const std::string& text) { return std::strtof(text.c_str(), nullptr); }
Vector2 ToPoint(const std::string& text) {
  char* end;
  float x = std::strtof(text.c_str(), &end);
  return {x, *end ? std::strtof(end + 1, nullptr) : 0};
}
WordLine::WordLine(std::string_view line, int number, bool options) : _line(line), _number(number) {
  for (auto& w : SplitWords(line.substr(0, line.find('#')), ' '))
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
  throw std::runtime_error(why + " in line " + std::to_string(_number) + ": " + _line);
}
void EachWordLine(const std::string& text, const std::function<void(const WordLine&)>& f, bool options) {
  int number = 0;
  for (size_t at = 0; at < text.size();) {
    size_t end = std::min(text.find('\n', at), text.size());
    WordLine words(std::string_view(text).substr(at, end - at), ++number, options);
    if (words.size()) f(words);
    at = end + 1;
  }
}
}  // namespace Engine
