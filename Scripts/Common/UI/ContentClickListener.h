// Taps and long presses on the entries of selection lists. A press that was long is no tap.
#pragma once
#include "Engine/Engine.h"

class ContentClickListener : public Engine::LongPress, public Engine::ClickHandler {
 public:
  static constexpr float WAIT_TIME = 0.5f;
  std::function<void()> LongPressAction, OnPointerUpAction;

 protected:
  static void Perform(std::function<void()> action);  // takes a copy: the action may set another one
  void OnCreate() override;
  void OnPress(const Engine::Pointer& p) override;
  void OnClick(const Engine::Pointer&) override;
};
