#include "Scripts/Common/UI/CheckBoxButton.h"

#include "Engine/Ui/Make.h"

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
void CheckBoxButton::Build(const std::string& text) {
  auto o = object();
  auto toggle = o->Add<Toggle>();  // only for its look
  Make::DressCheckBox(*toggle, text);
  _mark = toggle->mark;
  _txtMessage = o->Find("Text")->Get<Label>();
  toggle->Destroy();
  _btnSelect = o->Add<Button>();
  auto lock = Make::Box("Lock", o, BoxStyle::Flat({45, 40, 50, 110}, 20));
  lock->Get<Element>()->loose = true;
  lock->Get<Element>()->Fill();
  _btnLock = lock->object()->Add<Button>();
  lock->object()->SetActive(false);
  SelectButton();
}
