// Pictures of idols by their number.
#pragma once
#include "Engine/Engine.h"

class UnitIllustLoader : public Engine::Object {
 public:
  Engine::Task<Engine::Picture> LoadIllustAsync(int unitId, Engine::Token token = {});
};
