// For the steps of the start without which nothing can be shown.
#pragma once
#include "Engine/Engine.h"

// Runs `attempt` until it ends without an error. The player is told of each failure before the next try.
Engine::Task<> RetryUntilDone(Engine::Ptr<Engine::Component> owner, std::function<Engine::Task<>()> attempt);
