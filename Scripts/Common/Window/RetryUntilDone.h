// For the steps of the start without which nothing can be shown.
#pragma once
#include "Engine/Engine.h"

// Why something could not be loaded, and what follows: a full disk is no fault of the connection.
std::string LoadFailed(const std::string& whatFollows);

// Runs `attempt` until it ends without an error. The player is told of each failure before the next try.
Engine::Task<> RetryUntilDone(Engine::Ptr<Engine::Component> owner, std::function<Engine::Task<>()> attempt);
