#include "Screens/Adv/AdvScriptText.h"

#include "Engine/Engine.h"

using namespace Engine;

std::vector<std::string> AdvScriptText::MainLines(const std::string& script) {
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
std::vector<std::string> AdvScriptText::Words(const std::string& commandLine) {
  return Split(Replace(Replace(commandLine, "[", ""), "]", ""), " ");
}
std::string AdvScriptText::SpeakerOf(const std::string& focusLine) {
  constexpr std::string_view ALIAS = "alias=";
  const auto words = Words(focusLine);
  if (words.size() < 2) return "";
  std::string name = words[1];
  for (size_t i = 2; i < words.size(); ++i)
    if (words[i].starts_with(ALIAS)) name = words[i].substr(ALIAS.size());
  return Replace(name, "\t", " ");
}
std::string AdvScriptText::ColourSpeakers(const std::string& log) {
  auto lines = Split(log, "\n");
  for (auto& line : lines)
    if (line.starts_with("◆")) line = Format("<color=#ff438c>{0}</color>", line);
  return Join("\n", lines);
}
