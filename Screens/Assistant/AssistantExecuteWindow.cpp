/*
 * Plays a run of chores and adds each line to the list as it comes in. Init only makes the run;
 * OnOpenCompleted starts it, and Execute subscribes to OnLine before the run begins so that no
 * line is missed. The interrupt button and Close both stop it through the run's own Interrupt. The
 * closing words come only if the run finished and the window is not closing.
 */
#include "Screens/Assistant/AssistantExecuteWindow.h"

#include "Screens/Assistant/AssistantDesk.h"
#include "Screens/Assistant/AssistantLogParts.h"
#include "Scripts/Common/Sound/Voice/UtilSystemVoice.h"
#include "Scripts/Common/UI/ViewPool.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Const/MissionConst.h"

using namespace Engine;

COMPONENT(AssistantExecuteWindow)
FIELDS_IN(AssistantExecuteWindow, AssistantSpeakingWindow, _textTitle, _textMessage, _textDone, _rootScroll,
          _scrollRect, _buttonClose, _buttonInterrupt, _templateLogParts)

void AssistantExecuteWindow::Init(std::shared_ptr<AssistantDesk> desk, int assistType) {
  _run = std::make_shared<AssistantRun>(desk);
  _assistType = assistType;
  _textTitle->text = assistType == AssistantConst::ASSIST_TYPE_QUICK ? "クイックアシスト" : "お仕事アシスト";
}
void AssistantExecuteWindow::OnOpenCompleted() {
  if (_run) Execute().Forget();
}
void AssistantExecuteWindow::Close() {
  if (_run) _run->Interrupt();
  AssistantSpeakingWindow::Close();
}

Task<> AssistantExecuteWindow::Execute() {
  _buttonInterrupt->OnlyOnClick(this, &AssistantExecuteWindow::Interrupt);
  _run->OnLine.Add(this, [this](const AssistantRun::Line& line) {
    CopyView(_templateLogParts, _rootScroll)->Init(line);
    _hasNewLine = true;
  });
  ShowWorking(true);
  // Restores the buttons on every way out of the coroutine, the early return included. The window
  // may be destroyed by then, hence the check.
  Finally rest([this] {
    if (!destroyed()) ShowWorking(false);
  });
  const bool isDone = co_await AssistantRun::Execute(_run, _assistType).With(token());
  if (!isDone || IsCloseCalled()) co_return;
  _textDone->text = "アシスト終了です。日報を提出しました";
  Speak(UtilSystemVoice::ARRAY_ASSISTANT_FINISH);
}
void AssistantExecuteWindow::Interrupt() {
  _buttonInterrupt->interactable = false;
  _run->Interrupt();
  Tell("アシスト中断", "アシスト業務を中断しました");
}
void AssistantExecuteWindow::ShowWorking(bool isWorking) {
  _buttonInterrupt->object()->SetActive(isWorking);
  _textMessage->object()->SetActive(isWorking);
  _buttonClose->object()->SetActive(!isWorking);
  _buttonBackground->interactable = !isWorking;
}
void AssistantExecuteWindow::OnLateUpdate() {
  // Lines only raise the flag, so several in one frame cost a single layout. Layout precedes the
  // scroll, which then works with the new height.
  if (!std::exchange(_hasNewLine, false)) return;
  _scrollRect->Get<Element>()->LayOut();
  _scrollRect->SetVerticalNormalizedPosition(0);
}
