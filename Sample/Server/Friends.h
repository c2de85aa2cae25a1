// What other features ask of the player's relations.
#pragma once
#include "Sample/Server/Operation.h"

namespace Sample {
bool IsFriend(Call& call, int64_t userId);
bool IsBlocked(Call& call, int64_t userId);
void SendFriendMarks(Call& call);  // with the home screen's reply
}  // namespace Sample
