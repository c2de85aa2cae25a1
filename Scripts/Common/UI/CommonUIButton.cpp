#include "Scripts/Common/UI/CommonUIButton.h"

#include "Engine/Ui/Make.h"

using namespace Engine;

COMPONENT(CommonUIButton)
FIELDS_IN(CommonUIButton, Component, _button, _buttonText, _buttonIcon, _disableButtonMask)

void CommonUIButton::Connect(Ptr<::Button> button, Ptr<Label> text) {
  _button = button;
  _buttonText = text;
}
void CommonUIButton::SetInteractable(bool interactable, bool isApplyView) {
  _button->interactable = interactable;
  if (!isApplyView) {
    _button->dims = false;
    return;
  }
  _button->dims = true;
  _button->pressedScale = interactable ? .96f : 1;
  if (_disableButtonMask) _disableButtonMask->object()->SetActive(!interactable);
}
void CommonUIButton::SetSelectButton(bool isOn) {
  auto face = isOn ? Make::Face::MINT : Make::Face::WHITE;
  if (auto image = _button->Get<Image>()) image->look = Make::FaceOf(face, image->look.radius);
  if (_buttonText) _buttonText->color = Make::InkOn(face);
  if (_buttonIcon) _buttonIcon->color = Make::InkOn(face);
}
