#include "Libraries/Orrel/Skerry/Scripts/ScriptLine.h"

#include "Libraries/Orrel/Skerry/Scripts/ScriptEngineUtil.h"

using namespace Engine;

ScriptLine::ScriptLine(std::string_view line) : _rawText(WithLineBreaks(line)) {
  for (size_t at = 0;;) {
    const size_t open = _rawText.find('[', at), close = _rawText.find(']', open);
    if (close == _rawText.npos) break;
    const std::string contents = _rawText.substr(open + 1, close - open - 1);
    if (contents.empty()) {
      at = close + 1;
      continue;
    }
    if (contents[0] == ':')
      Label = contents.substr(1);
    else
      _rawCmdsDict[LengthOf(_rawText.substr(0, open))].push_back(
          ScriptEngineUtil::EscapeSpecialString(contents, STRING_SEP, REPLACE_FROM, REPLACE_TO, true));
    _rawText.erase(open, close - open + 1);
    at = open;
  }
  Reset();
}

void ScriptLine::Reset() {
  MoveTo(0);
  Text = _rawText;
  CmdsDict = _rawCmdsDict;
}

void ScriptLine::InsertText(const std::string& text) {
  Text = Cut(Text, 0, TextPos) + text + Cut(Text, TextPos);
  Commands moved;
  for (auto& [place, commands] : CmdsDict)
    moved[place > TextPos ? place + LengthOf(text) : place] = std::move(commands);
  CmdsDict = std::move(moved);
}

std::optional<std::string> ScriptLine::TakeCommand() {
  auto here = CmdsDict.find(TextPos);
  if (here == CmdsDict.end() || CmdPos >= int(here->second.size())) return {};
  return here->second[CmdPos++];
}

void ScriptLine::MoveTo(int textPos) {
  TextPos = textPos;
  CmdPos = 0;
}
