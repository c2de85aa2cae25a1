// Tells when the screen has another size.
#pragma once
#include "Engine/Engine.h"

class ScreenResizeEvent : public Engine::Component {
 public:
  Engine::Event<> ResizeEvent;

 protected:
  void OnStart() override { _windowSize = Now(); }
  void OnUpdate() override {
    if (std::exchange(_windowSize, Now()) != Now()) ResizeEvent();
  }

 private:
  static std::pair<int, int> Now() { return {Engine::World::current->screenWidth, Engine::World::current->screenHeight}; }
  std::pair<int, int> _windowSize;
};
