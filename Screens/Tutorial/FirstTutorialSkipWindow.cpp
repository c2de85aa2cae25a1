#include "Screens/Tutorial/FirstTutorialSkipWindow.h"

#include "Scripts/Common/Window/YesNoWindow.h"

using namespace Engine;

COMPONENT(FirstTutorialSkipWindow)
FIELDS_IN(FirstTutorialSkipWindow, VantorWindow, _buttonYes, _buttonNo)

void FirstTutorialSkipWindow::Init(OnResult onResult) {
  _buttonYes->clicked.Add(this, [this, onResult] {
    onResult(false);
    Close();
  });
  _buttonNo->clicked.Add(this, [this, onResult] {
    YesNoWindow::Create({.Title = "スキップ確認",
                         .Message = "冒頭のチュートリアルをスキップします\r\n本当によろしいですか？",
                         .OnResultYes =
                             [me = Ptr<FirstTutorialSkipWindow>(this), onResult] {
                               onResult(true);
                               if (me) me->Close();
                             },
                         .YesButtonText = "スキップする",
                         .NoButtonText = "キャンセル"});
  });
}
void FirstTutorialSkipWindow::OnOpenCompleted() { _buttonBackground->interactable = false; }
