// Using or selling an item: one request, whose rewards are then presented.
#pragma once
#include "Engine/Engine.h"

struct MstItem;

namespace ItemUse {

enum class Idols { AS_SENT, AT_FIRST_LEVEL, NEW_AS_ELITE };  // how those among the rewards are shown

// Ends when the rewards are on their way and `onUsed` has run. No touch gets through meanwhile.
Engine::Task<> Send(std::string operation, Engine::Value::Map parameters, Engine::Action<> onUsed,
                    Engine::Token cancel, Idols idols = Idols::AS_SENT);

// How many the player can use; a time-limited item stands for all limited stock of its kind.
int64_t OwnedAmount(const MstItem& item);

}  // namespace ItemUse
