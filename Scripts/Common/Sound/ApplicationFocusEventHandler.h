// Passes on whether the program is in front.
#pragma once
#include "Engine/Engine.h"

class ApplicationFocusEventHandler : public Engine::Component {
 public:
  Engine::Event<bool> OnFocus;

 protected:
  void OnCreate() override {
    Engine::World::current->focusChanged.Add(this, [this](bool focus) { OnFocus(focus); });
  }
};
