// Tells when its object is pressed and let go, for buttons that act all the while between.
#pragma once
#include "Engine/Engine.h"

class PressEvents : public Engine::Component, public Engine::PressHandler {
 public:
  Engine::Event<> OnPointerDown, OnPointerUp;

 protected:
  void OnPress(const Engine::Pointer&) override { OnPointerDown(); }
  void OnRelease(const Engine::Pointer&) override { OnPointerUp(); }
};
