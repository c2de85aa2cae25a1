// Requests about friends. Replies are merged into the player's data on arrival.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

namespace FriendAPI {
Engine::Task<APIResult> Request(std::string operation, Engine::Value::Map parameters = {});
}
