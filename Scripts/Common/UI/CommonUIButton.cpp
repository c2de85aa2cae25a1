#include "Scripts/Common/UI/CommonUIButton.h"

#include "Engine/Ui/Make.h"
#include "Scripts/Common/UI/MousePush.h"

using namespace Engine;

COMPONENT(CommonUIButton)
FIELDS_IN(CommonUIButton, Component, _button, _buttonText, _buttonIcon, _disableButtonMask, _selectedMark,
          _onSelectButtonSprite, _offSelectButtonSprite, _onButtonTextColor, _offButtonTextColor,
          _onButtonIconColor, _offButtonIconColor)

void CommonUIButton::Connect(Ptr<::Button> button, Ptr<Label> text) {
  _button = button;
  if (text) _buttonText = text;
}
void CommonUIButton::SetInteractable(bool interactable, bool isApplyView) {
  _button->interactable = interactable;
  if (!isApplyView) {
    _button->dims = false;
    return;
  }
  _button->dims = true;
  _button->pressedScale = interactable ? MousePush::SCALE_RATIO : 1;
  if (_disableButtonMask) _disableButtonMask->object()->SetActive(!interactable);
}
void CommonUIButton::SetSelectButton(bool isOn) {
  ShowFace(isOn);
  if (_buttonText) _buttonText->color = isOn ? _onButtonTextColor : _offButtonTextColor;
  if (_buttonIcon) _buttonIcon->color = isOn ? _onButtonIconColor : _offButtonIconColor;
}
void CommonUIButton::ShowFace(bool isOn) {
  if (_selectedMark) return _selectedMark->SetActive(isOn);
  auto image = _button->Get<Image>();
  if (!image) return;
  if (_onSelectButtonSprite)
    image->sprite = isOn ? _onSelectButtonSprite : _offSelectButtonSprite;
  else
    image->look = Make::FaceOf(isOn ? Make::Face::MINT : Make::Face::WHITE, image->look.radius);
}
