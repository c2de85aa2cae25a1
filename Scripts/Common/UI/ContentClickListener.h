// Taps and long presses on the entries of selection lists. A press that was long is no tap.
#pragma once
#include "Engine/Engine.h"

class ContentClickListener : public Engine::LongPress, public Engine::ClickHandler {
 public:
  static constexpr float WAIT_TIME = 0.5f;
  std::function<void()> LongPressAction, OnPointerUpAction;

 protected:
  void OnCreate() override;
  void OnPress(const Engine::Pointer& p) override;
  void OnClick(const Engine::Pointer&) override;
};

// For plus and minus: repeats its action faster and faster while it is held. The single step is the button's
// own.
class ContentLongPressValueListener : public Engine::LongPress {
 public:
  static constexpr float WAIT_TIME = 0.5f;
  std::function<void()> LongPressAction;
  void ResetPress();

 protected:
  void OnCreate() override;

 private:
  void Step();
  float _waitTime = 0.6f, _passedTime = 0;
};
