#include "Screens/Galge/Window/GalgeStoryLogWindow.h"

#include "Screens/Adv/AdvScriptText.h"

using namespace Engine;

COMPONENT(GalgeStoryLogWindow)
FIELDS_IN(GalgeStoryLogWindow, VantorWindow, _textLog)

void GalgeStoryLogWindow::Init(const WindowParam& param) {
  for (auto& [advId, script] : param.AdvScriptDict) {
    if (script.empty()) continue;
    const auto block = _textLog->Clone(_textLog->parent());
    block->SetActive(true);
    block->GetInChildren<Label>()->text = AdvScriptText::ColourSpeakers(GetLogStr(script));
  }
}
std::string GalgeStoryLogWindow::GetLogStr(const std::string& script) {
  std::string log;
  bool hasStarted = false;
  for (auto& line : AdvScriptText::MainLines(script)) {
    if (line.starts_with('[')) {
      if (line.contains("focus")) log += "◆" + AdvScriptText::SpeakerOf(line) + "\n";
      hasStarted = true;
    } else if (hasStarted && !line.empty()) {
      log += line + "\n";
    }
  }
  return log;
}
