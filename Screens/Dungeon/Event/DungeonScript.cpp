#include "Screens/Dungeon/Event/DungeonScript.h"

using namespace Engine;

namespace {
constexpr std::string_view COMMAND_MARK = "DungeonEvent=";

std::vector<std::string> MainLines(const std::string& script) {
  const std::string text = WithLineBreaks(Replace(Replace(script, "\r\n", "\n"), "\r", "\n"));
  std::vector<std::string> lines;
  bool hasBegun = false;
  for (auto& line : Split(text, "\n"))
    if (line.contains("---Main"))
      hasBegun = true;
    else if (hasBegun)
      lines.push_back(line);
  return lines;
}
std::vector<std::string> Words(const std::string& line) {
  return Split(Replace(Replace(line, "[", ""), "]", ""), " ");
}
int NumberIn(std::vector<std::string> pieces, size_t index) {
  if (index >= pieces.size()) return 0;
  std::erase_if(pieces[index], [](char c) { return c < '0' || c > '9'; });
  return Value(pieces[index]).Or(0);
}
std::string WithoutCommands(std::string line) {
  for (size_t open; (open = line.find('[')) != line.npos;) {
    const size_t close = line.find(']', open);
    if (close == line.npos) break;
    line.erase(open, close - open + 1);
  }
  return line;
}
std::string SpeakerOf(const std::string& line, const std::string& playerName) {
  constexpr std::string_view ALIAS = "alias=";
  const auto words = Words(line);
  if (words.size() < 2) return "";
  std::string name = words[1] == "$_APP.PLAYER_NAME" ? playerName : words[1];
  for (size_t i = 2; i < words.size(); ++i)
    if (words[i].starts_with(ALIAS)) name = words[i].substr(ALIAS.size());
  return Replace(name, "\t", " ");
}
}  // namespace

int DungeonScript::Command::Number() const { return NumberIn(Words(Line), 1); }
int DungeonScript::Command::Argument(size_t index) const { return NumberIn(Split(Line, ","), index); }

std::vector<DungeonScript::Command> DungeonScript::GetCommands(const std::string& script) {
  std::vector<Command> commands;
  for (auto& line : MainLines(script))
    if (line.starts_with('[') && line.contains(COMMAND_MARK)) commands.push_back({line});
  return commands;
}
std::string DungeonScript::WithoutMapCommands(std::string script) {
  for (size_t mark; (mark = script.find(COMMAND_MARK)) != script.npos;) {
    const size_t open = script.rfind('[', mark), close = script.find(']', mark);
    if (open == script.npos || close == script.npos) break;
    script.erase(open, close - open + 1);
  }
  return script;
}
std::string DungeonScript::GetLogStr(const std::string& script, const std::string& playerName) {
  std::string log, speaker, writtenSpeaker;
  for (auto& line : MainLines(script)) {
    const std::string words = WithoutCommands(line);
    if (line.starts_with('[')) {
      if (line.contains("focus") && line.contains("IsDungeonLog")) speaker = SpeakerOf(line, playerName);
      if (!line.contains("delay") || words.empty()) continue;
    }
    if (std::exchange(writtenSpeaker, speaker) != speaker) log += "◆" + speaker + "\n";
    log += words + "\n";
  }
  return log;
}
