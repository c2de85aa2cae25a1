/*
 * Fills the prompt for a gimmick from its parameters, with a clone of the gimmick as the picture.
 */
#include "Screens/Dungeon/Window/DungeonGimmickObjectWindow.h"

#include "Scripts/Common/Window/VantorWindow.h"

using namespace Engine;

COMPONENT(DungeonGimmickObjectWindow)
FIELDS_IN(DungeonGimmickObjectWindow, VantorWindow, TxtHeader, TxtMessage, _yesButtonText, _yesButton,
          _noButton, _gimmickIcon)

void DungeonGimmickObjectWindow::Init(const WindowParam& param) {
  TxtHeader->text = param.Header;
  TxtMessage->text = param.Message;
  // The clone is activated explicitly, whatever the state of the object it came from.
  if (param.Gimmick) param.Gimmick->Clone(_gimmickIcon)->SetActive(true);
  for (auto& button : {_yesButton, _noButton}) button->object()->SetActive(bool(param.OnResultYes));
  _yesButtonText->text = param.YesText;
  // An unavailable action keeps its button visible but not clickable.
  _yesButton->interactable = param.IsAvailable;
  // Copies the action, since param is only a reference.
  _yesButton->OnlyOnClick(this, [this, use = param.OnResultYes] {
    use();
    Close();
  });
}
