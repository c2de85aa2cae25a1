// What logos and title do for the game, for the developer's scenes, which begin without them.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

namespace DebugLaunch {
Engine::Task<> Launch(Engine::Token token);    // the hub, against the development server of this build
Engine::Task<> LoadGame(Engine::Token token);  // after the title's initialisation: all that screens count on
// An operation that only development servers have. Production is never asked: its answer is none.
Engine::Task<std::optional<APIResult>> Request(std::string operation, Engine::Value::Map parameters,
                                               Engine::Token token);
}  // namespace DebugLaunch
