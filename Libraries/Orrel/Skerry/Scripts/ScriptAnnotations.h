// What a script adds to the words of a line.
#pragma once
#include <string>

struct ScriptTip {  // a word that the backlog explains
  static constexpr const char* TipTextColorCode = "#41b932";
  int TextPos = 0;
  std::string Name, Tip;
};

struct ScriptRuby {  // the reading that stands above a word
  int TextPos = 0;   // just behind the word
  std::string Name, Ruby;
};
