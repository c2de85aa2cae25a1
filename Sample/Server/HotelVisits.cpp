// The dorms of the other players, likes, and the gift that a friend's idol brings once a day.
#include "Sample/Server/Daily.h"
#include "Sample/Server/Friends.h"
#include "Sample/Server/Guild.h"
#include "Sample/Server/Hotel.h"
#include "Sample/Server/Rewards.h"
#include "Sample/Server/Rivals.h"
#include "Screens/Hotel/HotelConst.h"
#include "Scripts/Common/AppConstData.h"

using namespace Engine;
using namespace Sample;
using namespace HotelConst;
using Row = Content::Map;
using Rows = Content::List;

namespace {
constexpr auto LIKES = "UserHotelLike";
constexpr int SERIES = 4, PLANS = 3, COINS_FOR_A_LIKE = 10, COINS_FROM_A_VISITOR = 20;

int SeriesOf(const Rival& rival, int roomId) { return int(rival.userId + roomId) % SERIES + 1; }
int RoomsOf(const Rival& rival) { return rival.level >= 80 ? ROOM_COUNT : ROOM_COUNT - 1; }

Rows& LikesOfToday(Call& call) {
  if (TurnDay(call, call.player["hotel_like_day"])) call.Player(LIKES) = Rows{};
  return call.Player(LIKES).EditList();
}
bool CanLike(Call& call, int64_t userId) {
  return IsFriend(call, userId) && std::ssize(LikesOfToday(call)) < LIKE_MAX_COUNT_FRIEND &&
         !call.Find(LIKES, "target_user_id", userId);
}
int LikeCountOf(Call& call, const Rival& rival) {
  return 3 * rival.level + call.Player("hotel_likes_given")[std::to_string(rival.userId)].Or(0);
}
Row SummaryOf(Call& call, const Rival& rival) {
  return {{"user_id", rival.userId},
          {"like_count", LikeCountOf(call, rival)},
          {"total_power", rival.power},
          {"screen_shot_id", rival.userId}};
}
void SendFriendStatus(Call& call) {
  Rows friends;
  for (auto& rival : Rival::All())
    if (IsFriend(call, rival.userId))
      friends.push_back(Row{{"UserStatus", rival.Row()},
                            {"LikedCount", LikeCountOf(call, rival)},
                            {"CanLike", int(CanLike(call, rival.userId))}});
  call.reply["UserData"].EditMap()["FriendStatus"] = std::move(friends);
  LikesOfToday(call);
  call.Send(LIKES);
}
void GiveCoins(Call& call, int amount) {
  Rows gifts;
  if (amount > 0) gifts.push_back(ItemGift(AppConstData::Item::ItemId::INTERIOR_GACHA_COIN, amount));
  for (auto& gift : gifts) Receive(call, gift);
  call.reply["RewardList"] = std::move(gifts);
}
// Those of them who can still be liked.
void Like(Call& call, const std::vector<int64_t>& userIds) {
  int given = 0;
  for (int64_t userId : userIds) {
    if (!CanLike(call, userId)) continue;
    LikesOfToday(call).push_back(Row{
        {"target_user_id", userId}, {"page_id", int(RoomLikePageId::FRIEND)}, {"create_time", call.Time()}});
    Value& total = call.Player("hotel_likes_given").EditMap()[std::to_string(userId)];
    total = total.Or(0) + 1;
    ++given;
  }
  GiveCoins(call, given * COINS_FOR_A_LIKE);
  SendFriendStatus(call);
}
int64_t SecondsInRhythm(const Value& like, DateTime now) {
  return now.ticks / TimeSpan::SECOND + like["second"].Or(int64_t(0));
}
int64_t LikesSinceOpening(Call& call, const Value& like) {
  const DateTime joined = call.Player("UserStatus")["create_time"].Or(call.now);
  const DateTime opened = Dorm(call).Get("create_time").Or(joined.AddSeconds(-WEEK));
  return SecondsInRhythm(like, call.now) / WEEK - SecondsInRhythm(like, opened) / WEEK;
}
Rows LikeHistory(Call& call) {
  Rows history;
  for (auto& like : Content::Table("HotelLike"))
    if (auto* rival = Rival::Find(like["user_id"].Or(int64_t(0))); rival && LikesSinceOpening(call, like) > 0)
      history.push_back(
          rival->Row({{"from_user_id", rival->userId}, {"second", SecondsInRhythm(like, call.now) % WEEK}}));
  SortBy(history, [](const Value& like) { return like["second"].Or(int64_t(0)); });
  return history;
}
}  // namespace

int Sample::LikesReceived(Call& call) {
  int64_t likes = 0;
  for (auto& like : Content::Table("HotelLike")) likes += LikesSinceOpening(call, like);
  return int(likes);
}
bool Sample::HasVisitGift(Call& call) { return call.player["hotel_gift_day"] != Value(Today(call)); }
Row Sample::RivalRoom(const Rival& rival, int roomId) {
  Row room = BareRoom(roomId, SeriesOf(rival, roomId));
  std::vector<int> idols;
  for (auto& idol : rival.TeamFor(roomId - 1)) idols.push_back(idol.unitId);
  room["unit_ids"] = Join(",", idols);
  return room;
}
Rows Sample::RivalLayouts(const Rival& rival, int roomId) {
  return Furnish(roomId, int(rival.userId + roomId) % PLANS + 1, SeriesOf(rival, roomId));
}
void Sample::SendDormNeighbours(Call& call) {
  Rows friendDorms, members, memberDorms;
  for (auto& rival : Rival::All()) {
    if (IsFriend(call, rival.userId)) friendDorms.push_back(SummaryOf(call, rival));
    if (Guilds::IsInGuild(call) && call.Find("guild_members", "user_id", rival.userId)) {
      members.push_back(rival.Row());
      memberDorms.push_back(SummaryOf(call, rival));
    }
  }
  SendFriendStatus(call);
  Row& data = call.reply["UserData"].EditMap();
  data["FriendHotel"] = std::move(friendDorms);
  data["GuildMemberUserStatus"] = std::move(members);
  data["GuildMemberHotel"] = std::move(memberDorms);
  data["LikeHistory"] = LikeHistory(call);
  data["CanReceiveVisitGift"] = int(HasVisitGift(call));
}

OPERATION(Hotel, visitToOtherPlayer) {
  auto* rival = Rival::Find(call.Number("target_user_id"));
  if (!rival) return call.Refuse("プレイヤーが見つかりません");
  Rows rooms, layouts;
  for (int roomId = ROOM1_ID; roomId <= RoomsOf(*rival); ++roomId) {
    rooms.push_back(RivalRoom(*rival, roomId));
    std::ranges::copy(RivalLayouts(*rival, roomId), std::back_inserter(layouts));
  }
  call.reply["UserData"] = Row{{"UserHotel", SummaryOf(call, *rival)},
                               {"UserHotelRoom", std::move(rooms)},
                               {"UserHotelRoomLayout", std::move(layouts)}};
  call.reply["TargetUserStatus"] = rival->Row();
}
OPERATION(Hotel, sendLike) {
  const int64_t userId = call.Number("target_user_id");
  if (!CanLike(call, userId)) return call.Refuse("このプレイヤーには、いまはいいね！できません");
  Like(call, {userId});
}
OPERATION(Hotel, sendBulkLike) { Like(call, call.Numbers("target_user_ids")); }
OPERATION(Hotel, sendLikeToAllFriends) {
  std::vector<int64_t> everybody;
  for (auto& rival : Rival::All()) everybody.push_back(rival.userId);
  Like(call, everybody);
}
OPERATION(Hotel, resetLikeCount) { call.reply[LIKES] = LikesOfToday(call); }
OPERATION(Hotel, getLikeHistory) { call.reply["LikeHistory"] = LikeHistory(call); }
OPERATION(Hotel, receiveVisitGift) {
  if (!HasVisitGift(call)) return call.Refuse("今日のプレゼントは受け取り済みです");
  call.player["hotel_gift_day"] = Today(call);
  GiveCoins(call, COINS_FROM_A_VISITOR);
  call.reply["UserData"].EditMap()["CanReceiveVisitGift"] = 0;
}
