#include "Screens/Dungeon/Event/DungeonScript.h"

#include "Screens/Adv/AdvScriptText.h"

using namespace Engine;
using AdvScriptText::MainLines;
using AdvScriptText::Words;

namespace {
constexpr std::string_view COMMAND_MARK = "DungeonEvent=";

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
  const std::string name = AdvScriptText::SpeakerOf(line);
  return name == "$_APP.PLAYER_NAME" ? playerName : name;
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
