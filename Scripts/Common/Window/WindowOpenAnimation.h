// Lets its object grow from nothing when it first shows.
#pragma once
#include "Engine/Engine.h"

class WindowOpenAnimation : public Engine::Component {
 public:
  static constexpr float DURATION = .05f;

 protected:
  void OnCreate() override;
};
