// The requests of the modes that are fought against other players.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"

namespace PvpRequest {
// Holds the touch guard until the request has ended. The reply is merged even when the token has fired
// meanwhile.
Engine::Task<APIResult> Send(std::string controller, std::string operation, NetManager::Parameters parameters,
                             Engine::Token token, NetManager::ErrorPredicate onError = {});
}  // namespace PvpRequest
