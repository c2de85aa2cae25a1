// A request that changes what the player owns. Its reply is merged on arrival, whatever has become of the one
// who asked; only then does a token that has fired end the call. A dropped request ends it as cancelled, too.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/NetManager.h"

Engine::Task<APIResult> LoadAndMerge(std::string controller, std::string operation,
                                     Engine::Value::Map parameters = {}, Engine::Token cancel = {},
                                     NetManager::ErrorPredicate onError = {});
