// The requests of the modes that are fought against other players.
#pragma once
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/NetManager.h"

namespace PvpRequest {
// Holds the touch guard until the request has ended. The reply is merged even when the token has fired
// meanwhile.
Engine::Task<APIResult> Send(std::string controller, std::string operation, NetManager::Parameters parameters,
                             Engine::Token token, NetManager::ErrorPredicate onError = {});

// A record of a reply; an empty one where the reply has none.
template <class Record>
Record Read(const Engine::Value& map) {
  Record record;
  if (!map.IsNil()) Engine::Fill(record, map);
  return record;
}
}  // namespace PvpRequest
