/*
 * Shows the stored report of one kind of run at a time, read from the shared desk. A tab change
 * goes through SetupLog, which empties the list and builds it again from the JSON. Tab ids count
 * from 1 and double as the assist type, while the tab view counts from 0.
 */
#include "Screens/Assistant/AssistantLogWindow.h"

#include "Screens/Assistant/AssistantDesk.h"
#include "Screens/Assistant/AssistantLogParts.h"
#include "Screens/Assistant/UserAssistantLog.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

COMPONENT(AssistantLogWindow)
FIELDS_IN(AssistantLogWindow, AssistantSpeakingWindow, _tab, _templateLogParts, _rootScroll, _rootNotExist)

void AssistantLogWindow::Init(std::shared_ptr<AssistantDesk> desk, int tabID) {
  _desk = std::move(desk);
  _tab->Initialize();
  _tab->SetTabSelect(tabID - 1);
  _tab->OnChangeTab = [this](int index) { SetupLog(index + 1); };
  SetupLog(tabID);
}
void AssistantLogWindow::SetupLog(int tabID) {
  _rootScroll->DestroyChildren();
  auto lines = UserAssistantLog::Read(_desk->UserAssistant.LogJson(tabID)).lines;
  // Lines with neither detail nor gifts are dropped first, so a report made up of such lines shows
  // the empty notice and plays no voice.
  std::erase_if(lines, [](auto& line) { return line.detail.empty() && line.gifts.empty(); });
  for (auto& line : lines) CopyView(_templateLogParts, _rootScroll)->Init(line);
  _rootNotExist->SetActive(lines.empty());
  if (!lines.empty()) Speak(UtilSystemVoice::ARRAY_ASSISTANT_FINISH);
}
