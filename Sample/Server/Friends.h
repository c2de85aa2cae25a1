// What other features ask of the player's relations.
#pragma once
#include "Sample/Server/Rivals.h"

namespace Sample {
bool IsFriend(Call& call, int64_t userId);
bool IsBlocked(Call& call, int64_t userId);
Call::List FriendIds(Call& call);
// The rival's row, with the marks of a friend and of a member of the player's group.
Call::Map RelatedRow(Call& call, const Rival& rival, Call::Map more = {});
void SendFriendMarks(Call& call);  // with the home screen's reply
}  // namespace Sample
