#include "Screens/Friend/FriendRules.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Const/GuildConst.h"

using namespace Engine;
using namespace FriendConst;

namespace FriendRules {
static constexpr int UNBLOCK_AT_ONCE = 7;

// A time that was never set comes as an empty text, as "Null", or as zeros: none of them reads as a date.
static std::optional<DateTime> TimeOf(const std::string& text) { return DateTime::Parse(text); }
static bool IsToday(std::optional<DateTime> time) {
  return time && time->Date() == ServerTimeKeeper::Inst().Now().Date();
}

DailyCounts CountToday() {
  auto& user = UserData::Inst();
  DailyCounts seen;
  for (auto& relation : user.USER_FRIEND_TOP_LIST) {
    const auto collectedAt = TimeOf(relation->yell_get_time);
    if (!collectedAt) continue;
    seen.collected += IsToday(collectedAt);
    seen.sent += IsToday(TimeOf(relation->yell_send_time));
  }
  return {std::max(seen.collected, user.USER_FRIEND_STATUS->friend_item_get_count),
          std::max(seen.sent, user.USER_FRIEND_STATUS->friend_item_send_count)};
}
Points PointsFrom(const UserFriend& relation, int collectedToday) {
  const auto receivedAt = TimeOf(relation.yell_receive_time);
  if (!receivedAt) return Points::NONE;
  const bool isExpired = ServerTimeKeeper::Inst().Now() > receivedAt->AddDays(1);
  const bool isLocked =
      isExpired || IsToday(TimeOf(relation.yell_get_time)) || collectedToday >= FRIENDPOINT_GET_MAX;
  return isLocked ? Points::LOCKED : Points::WAITING;
}
bool CanSendPointsTo(const UserFriend& relation) {
  const auto sentAt = TimeOf(relation.yell_send_time);
  if (!sentAt) return true;
  return !IsToday(sentAt) &&
         UserData::Inst().USER_FRIEND_STATUS->friend_item_send_count < FRIENDPOINT_SEND_MAX;
}

int RequestsLeftToday() {
  const auto sent = std::ranges::count_if(UserData::Inst().USER_FRIEND_SENDREQUEST_LIST,
                                          [](auto& request) { return IsToday(request->create_time); });
  return std::max(FRIEND_SENDREQUEST_MAX - int(sent), 0);
}
std::vector<int64_t> PlayersToAsk(const RecordList<UserFriendParts>& recommendations) {
  const int most = std::min(FRIEND_SENDREQUEST_ALL, RequestsLeftToday());
  std::vector<int64_t> ids;
  for (auto& player : recommendations)
    if (player->state == State::SENDREQUEST && std::ssize(ids) < most) ids.push_back(player->user_id);
  return ids;
}
std::vector<int64_t> PlayersToUnblock(const RecordList<UserFriendParts>& blocked) {
  std::vector<int64_t> ids;
  for (auto& player : blocked)
    if (std::ssize(ids) < UNBLOCK_AT_ONCE) ids.push_back(player->target_id);
  return ids;
}
}  // namespace FriendRules
