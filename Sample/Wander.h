// An impatient player. He taps whatever can be touched, by preference what he has not tried yet; he taps
// twice, holds, drags, types and presses the back key, and seldom waits for the game to come to rest. He
// never quits the game or deletes his account.
#pragma once
#include <functional>
#include <string>

#include "Engine/Core/Task.h"

namespace Sample {
using BreakServer = std::function<void(const std::string& faultAndCount)>;

// Writes each step to the terminal, so that the last ones are known after a crash, too. Fails at the first
// error in the log and in a dead end: nothing can be touched, or nothing that can leads anywhere.
Engine::Task<> Wander(int seed, int steps, BreakServer breakServer = {});
}  // namespace Sample
