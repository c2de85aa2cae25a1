// Keeps buttons from being pressed for as long as it lives: while a request is on its way, however that ends.
#pragma once
#include "Engine/Engine.h"

class DisabledButtons {
 public:
  DisabledButtons(std::initializer_list<Engine::Ptr<Engine::Button>> buttons) {
    for (auto& button : buttons)
      if (std::exchange(button->interactable, false)) _buttons.push_back(button);
  }
  ~DisabledButtons() {
    for (auto& button : _buttons)
      if (button) button->interactable = true;
  }
  DisabledButtons(const DisabledButtons&) = delete;

 private:
  std::vector<Engine::Ptr<Engine::Button>> _buttons;
};
