#include "Screens/Tutorial/FirstTutorialSkipWindow.h"

#include "Scripts/Common/Window/AskYesNo.h"

using namespace Engine;

COMPONENT(FirstTutorialSkipWindow)
FIELDS_IN(FirstTutorialSkipWindow, VantorWindow, _buttonYes, _buttonNo)

void FirstTutorialSkipWindow::Init() {
  _buttonYes->clicked.Add(this, [this] { Close(); });
  _buttonNo->clicked.Add(this, [this] {
    AskYesNo({.Title = "スキップ確認",
              .Message = "冒頭のチュートリアルをスキップします\r\n本当によろしいですか？",
              .YesButtonText = "スキップする",
              .NoButtonText = "キャンセル"})
        .IfYes(this, [this] {
          _isSkipped = true;
          Close();
        });
  });
}
void FirstTutorialSkipWindow::OnOpenCompleted() { _buttonBackground->interactable = false; }
