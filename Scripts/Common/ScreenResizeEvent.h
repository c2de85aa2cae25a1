// Tells when the size of the window has changed.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Scene.h"
#include "Engine/Ui/Screen.h"

class ScreenResizeEvent : public Engine::Component {
 public:
  Engine::Event<> ResizeEvent;

 protected:
  void OnStart() override { _windowSize = Now(); }
  void OnUpdate() override {
    if (std::exchange(_windowSize, Now()) != _windowSize) ResizeEvent();
  }

 private:
  static std::pair<int, int> Now() { return {Engine::Screen::width, Engine::Screen::height}; }
  std::pair<int, int> _windowSize;
};
