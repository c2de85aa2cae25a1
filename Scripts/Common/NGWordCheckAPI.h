// Asks the server whether texts that the player has typed hold a forbidden word, and tells the player if so.
#pragma once
#include "Engine/Engine.h"

struct NGWordCheckAPI {
  // Whether all of them have passed.
  static Engine::Task<bool> CheckAsync(bool isStrict, std::vector<std::string> texts, Engine::Token token);
};
