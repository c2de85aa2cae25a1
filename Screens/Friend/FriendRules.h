// The daily limits on friend points and requests, as they follow from the player's data and the server's
// clock.
#pragma once
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/UserData/UserFriend.h"

namespace FriendRules {
struct DailyCounts {
  int collected = 0, sent = 0;
};
DailyCounts CountToday();  // the larger of the server's counts and of what the list of friends shows

enum class Points { NONE, WAITING, LOCKED };  // those that a friend has sent
Points PointsFrom(const UserFriend& relation, int collectedToday);
bool CanSendPointsTo(const UserFriend& relation);

int RequestsLeftToday();
// Whom one press of a bulk button takes.
std::vector<int64_t> PlayersToAsk(const RecordList<UserFriendParts>& recommendations);
std::vector<int64_t> PlayersToUnblock(const RecordList<UserFriendParts>& blocked);
}  // namespace FriendRules
