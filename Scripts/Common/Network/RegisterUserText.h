// Registers what the player writes for others to see with the platform, which inspects it. The game server is
// then told only its id there.
#pragma once
#include "Engine/Engine.h"

struct RegisteredText {  // an earlier one, which the new text takes the place of where the platform allows it
  int64_t appId = 0, textId = 0;
};

// Gives the id. After a refusal the player is told `failure`, and the caller ends as cancelled.
Engine::Task<std::string> RegisterUserText(std::string text, RegisteredText before = {},
                                           std::string failure = "テキストを登録できませんでした");
