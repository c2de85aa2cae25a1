// The engine's own drop-down, telling of every tap on it. It opens at the chosen row.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Engine.h"

class CommonUIDropdown : public Engine::Dropdown {
 public:
  Engine::Event<> onClick;

 protected:
  void OnClick(const Engine::Pointer& p) override;
};

using CommonUIDropdownRichText = CommonUIDropdown;
