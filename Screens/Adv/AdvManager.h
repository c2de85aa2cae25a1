// Plays the stories.
#pragma once
#include "Engine/Engine.h"

class AdvManager : public Engine::Component {
 public:
  Engine::Task<> InitializeAsync() { co_return; }
  void CleanTmpEngine() {}
};
