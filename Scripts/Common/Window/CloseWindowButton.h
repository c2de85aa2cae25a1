// Makes the button of its object close the window that it lies in.
#pragma once
#include "Scripts/Common/Window/AbstractWindow.h"

class CloseWindowButton : public Engine::Component {
 protected:
  void OnStart() override {
    auto window = object()->GetInParents<AbstractWindow>();
    if (auto button = Get<Engine::Button>(); button && window)
      button->clicked.Add(this, [window] {
        if (window) window->Close();
      });
  }
};

// Lets its object grow from nothing when it first shows.
class WindowOpenAnimation : public Engine::Component {
 protected:
  void OnCreate() override { Get<Engine::Element>()->scale = {0, 0}; }
  void OnStart() override {
    auto e = Get<Engine::Element>();
    Engine::Animate(this, 0.f, 1.f, .05f, [e](float v) { e->scale = {v, v}; }).SetEase(Engine::Ease::IN_SINE);
  }
};
