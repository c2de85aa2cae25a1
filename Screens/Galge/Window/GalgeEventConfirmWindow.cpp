#include "Screens/Galge/Window/GalgeEventConfirmWindow.h"

#include "Scripts/AssetCatalog/Loader/SpriteLoad.h"

using namespace Engine;

COMPONENT(GalgeEventConfirmWindow)
FIELDS_IN(GalgeEventConfirmWindow, VantorWindow, _decideButton, _decideButtonText, _txtMessage, _txtHeader,
          _eventImage)

void GalgeEventConfirmWindow::Init(const WindowParam& param) {
  _txtHeader->text = param.TxtHeader;
  _txtMessage->text = param.TxtMessage;
  _eventImage->object()->SetActive(!param.BgPath.empty());
  if (!param.BgPath.empty()) ImageAttach::Load(_eventImage, ImageAttach::Hide::COLOR, param.BgPath);
  _decideButtonText->text = param.IsAvailable ? param.TxtDecide : "不可";
  _decideButton->interactable = param.IsAvailable;
  _decideButton->OnlyOnClick(this, [this, onDecide = param.OnDecide] {
    onDecide();
    Close();
  });
}
