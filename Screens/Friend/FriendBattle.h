// A battle against a friend's party, for no reward.
#pragma once
#include "Engine/Engine.h"

namespace FriendBattle {
// Asks for both parties and opens the party screen in place of the friend window.
Engine::Task<> SetUp(int64_t friendId, Engine::Action<> closeWindow, Engine::Token cancel);
}  // namespace FriendBattle
