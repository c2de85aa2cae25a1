// A box to tick, with a message beside it and an optional cover that says why it cannot be ticked.
#pragma once
#include "Engine/Engine.h"

class CheckBoxButton : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(CheckBoxType, DEFAULT, MESSAGE_BLACK, MESSAGE_WHITE)  // the colour of the message
  bool IsOn() const { return _isOn.value(); }
  Engine::Reactive<bool>& OnChangeMode() { return _isOn; }  // tells who watches it the present value at once
  void Initialize(bool isOn, std::function<void()> onLockSelectEvent = {});
  void ShowLockView(std::function<void()> onSelectEvent);
  void SelectButton();                             // shows the value
  void SetCheckOn(bool isOn) { _isOn.Set(isOn); }  // without showing it
  void SetButtonEnabled(bool isEnabled) { _btnSelect->SetEnabled(isEnabled); }
  Engine::Ptr<Engine::Label> Message() const { return _txtMessage; }
  void ApplyCheckBoxType();

 protected:
  void OnCreate() override { ApplyCheckBoxType(); }

 private:
  Engine::Ptr<Engine::Button> _btnSelect, _btnLock;
  Engine::Ptr<Engine::SceneObject> _mark;
  Engine::Ptr<Engine::Label> _txtMessage;
  CheckBoxType _checkBoxType = CheckBoxType::DEFAULT;
  Engine::Color _messageTextColorBlack{110, 100, 125}, _messageTextColorWhite{250, 250, 250};
  Engine::Reactive<bool> _isOn{false};
};
