#include "Scripts/Common/UI/CheckBoxButton.h"

using namespace Engine;

COMPONENT(CheckBoxButton)
FIELDS_IN(CheckBoxButton, Component, _btnSelect, _btnLock, _mark, _txtMessage, _checkBoxType,
          _messageTextColorBlack, _messageTextColorWhite)

void CheckBoxButton::Initialize(bool isOn, std::function<void()> onLockSelectEvent) {
  _btnSelect->OnlyOnClick(this, [this] {
    _isOn.Set(!_isOn.value());
    SelectButton();
  });
  _isOn.Set(isOn);
  SelectButton();
  ShowLockView(std::move(onLockSelectEvent));
}
void CheckBoxButton::ShowLockView(std::function<void()> onSelectEvent) {
  if (!_btnLock) return;
  _btnLock->object()->SetActive(bool(onSelectEvent));
  _btnLock->clicked.Clear();
  if (onSelectEvent) _btnLock->clicked.Add(this, std::move(onSelectEvent));
}
void CheckBoxButton::ApplyCheckBoxType() {
  if (_checkBoxType != CheckBoxType::DEFAULT && _txtMessage)
    _txtMessage->color =
        _checkBoxType == CheckBoxType::MESSAGE_WHITE ? _messageTextColorWhite : _messageTextColorBlack;
}
void CheckBoxButton::SelectButton() { _mark->SetActive(IsOn()); }
