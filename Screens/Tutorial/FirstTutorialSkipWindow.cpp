#include "Screens/Tutorial/FirstTutorialSkipWindow.h"

#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;

COMPONENT(FirstTutorialSkipWindow)
FIELDS_IN(FirstTutorialSkipWindow, VantorWindow, _buttonYes, _buttonNo)

void FirstTutorialSkipWindow::Init(OnResult onResult) {
  _buttonYes->clicked.Add(this, [this, onResult] {
    onResult(false);
    Close();
  });
  _buttonNo->clicked.Add(this, [this, onResult] {
    AskYesNo({.Title = "スキップ確認",
              .Message = "冒頭のチュートリアルをスキップします\r\n本当によろしいですか？",
              .YesButtonText = "スキップする",
              .NoButtonText = "キャンセル"})
        .IfYes([me = Ptr<FirstTutorialSkipWindow>(this), onResult] {
          onResult(true);
          if (me) me->Close();
        });
  });
}
void FirstTutorialSkipWindow::OnOpenCompleted() { _buttonBackground->interactable = false; }
