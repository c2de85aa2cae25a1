// Reads tables of text line by line: words, and options of the form name=value.
#pragma once
#include <functional>
#include <map>
#include <string>
#include <vector>

#include "Engine/Data/TextLine.h"
#include "Engine/Data/Vector.h"

namespace Engine {
std::vector<std::string> SplitWords(std::string_view text, char by);  // empty pieces are left out
float ToNumber(const std::string& text);                              // 0 if it is none
Vector2 ToPoint(const std::string& text);                             // "x,y"

class WordLine {
 public:
  WordLine(TextLine line, bool options);
  const std::string& operator[](size_t i) const;  // fails when it is missing
  size_t size() const { return _words.size(); }
  float Number(size_t i) const { return ToNumber((*this)[i]); }
  std::string Option(const std::string& name) const;
  [[noreturn]] void Fail(const std::string& why) const;

 private:
  TextLine _line;
  std::vector<std::string> _words;
  std::map<std::string, std::string> _options;
};
// Every line that is not empty; # begins a comment.
void EachWordLine(const std::string& text, const std::function<void(const WordLine&)>& f,
                  bool options = true);
}  // namespace Engine
