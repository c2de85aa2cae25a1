// One line of a script: the text that it shows, the commands in brackets by their place in that text, and
// its label. Places count characters.
#pragma once
#include <map>
#include <optional>
#include <string>
#include <vector>

class ScriptLine {
 public:
  using Commands = std::map<int, std::vector<std::string>>;
  static constexpr char STRING_SEP = '"';
  // Blanks in quotes travel as tabs, so that a command can be split at its blanks.
  static constexpr std::string_view REPLACE_FROM[] = {" "}, REPLACE_TO[] = {"\t"};

  explicit ScriptLine(std::string_view line);
  void Reset();                              // to its start, without what was inserted
  void InsertText(const std::string& text);  // at `TextPos`; the commands behind it move along
  std::optional<std::string> TakeCommand();  // the next one at `TextPos`
  void MoveTo(int textPos);

  std::optional<std::string> Label;
  int TextPos = 0, CmdPos = 0;
  std::string Text;
  Commands CmdsDict;

 private:
  std::string _rawText;
  Commands _rawCmdsDict;
};
