#include "Screens/Assistant/AssistantWindow.h"

#include "Screens/Adv/AdvManager.h"
#include "Screens/Assistant/AssistantDesk.h"
#include "Screens/Assistant/AssistantExecuteWindow.h"
#include "Screens/Assistant/AssistantLogWindow.h"
#include "Screens/Assistant/AssistantWorkParts.h"
#include "Screens/Help/InfoWindow.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(AssistantWindow)
FIELDS_IN(AssistantWindow, AssistantSpeakingWindow, _rootAvailable, _rootNotAvailable, _rootScroll,
          _templateWorkParts, _toggleTab, _buttonInfo, _buttonLog, _buttonExecute, _textNotAvailableTime)

void AssistantWindow::Init(bool isTutorial) { _isTutorial = isTutorial; }
Task<> AssistantWindow::Prepare(Token token) {
  const APIResult reply = co_await Server::Ask("Assistant", "index", {}, token);
  const bool isAvailable =
      reply.GetValue("Available", 0) != 0 || Common::Inst()->AdvManager->IsAnyAdvRunning();
  const int startMinute = reply.GetValue("StartSecond", 0) / 60;
  _desk = std::make_shared<AssistantDesk>(AssistantDesk::Of(reply));
  _rootAvailable->SetActive(isAvailable);
  _rootNotAvailable->SetActive(!isAvailable);
  _textNotAvailableTime->text = Format("{0:D2}:{1:D2}", startMinute / 60, startMinute % 60);
  SetupButtons();
  if (!isAvailable) co_return;
  SetupMenuView();
  if (!_isTutorial) Speak(UtilSystemVoice::ARRAY_ASSISTANT_ACCESS);
}
void AssistantWindow::SetupButtons() {
  _buttonInfo->OnlyOnClick(this, [] { ShowWindow<InfoWindow>("Assistant"); });
  _buttonLog->OnlyOnClick(this, [this] { ShowWindow<AssistantLogWindow>(_desk, _selectTabId); });
  _buttonExecute->OnlyOnClick(this, [this] {
    Speak(UtilSystemVoice::ARRAY_ASSISTANT_EXECUTE);
    ShowWindow<AssistantExecuteWindow>(_desk, _selectTabId);
  });
  _toggleTab->Initialize();
  _toggleTab->OnChangeTab = [this](int index) {
    _selectTabId = index + 1;
    SetupMenuView();
  };
}

void AssistantWindow::SetupMenuView() {
  _rootScroll->DestroyChildren();
  for (auto& chore : _desk->MstAssistantList) {
    if (chore.contents_type != _selectTabId) continue;
    auto row = CopyView(_templateWorkParts, _rootScroll);
    row->Init(chore);
    if (_selectTabId != AssistantConst::ASSIST_TYPE_FIELD || !chore.IsUnlocked()) continue;
    const int index = UserAssistant::SwitchOf(chore.assist_id);
    row->ShowSwitch(_desk->UserAssistant.IsOn(index), [this, index](bool isOn) {
      _desk->UserAssistant.SetExecuteOn(index, isOn);
      UpdateExecuteButton();
    });
  }
  UpdateExecuteButton();
}
void AssistantWindow::UpdateExecuteButton() {
  _buttonExecute->interactable = !_desk->ChoresToRun(_selectTabId).empty();
}
