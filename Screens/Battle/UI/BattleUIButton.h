// A button that also tells when it is pressed and let go.
#pragma once
#include "Engine/Engine.h"

class BattleUIButton : public Engine::Button {
 public:
  Engine::Event<> OnPointerDownEvent, OnPointerUpEvent;

 protected:
  void OnPress(const Engine::Pointer& pointer) override {
    Button::OnPress(pointer);
    OnPointerDownEvent();
  }
  void OnRelease(const Engine::Pointer& pointer) override {
    Button::OnRelease(pointer);
    OnPointerUpEvent();
  }
};
