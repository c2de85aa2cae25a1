// The chat: what the rivals wrote before the player came, the player's own posts, and a partner's answer to
// each private one.
#include "Sample/Server/Chat.h"

#include <ranges>

#include "Sample/Server/Friends.h"
#include "Sample/Server/Guild.h"
#include "Sample/Server/Periods.h"
#include "Sample/Server/Rivals.h"
#include "Sample/Server/Tour.h"
#include "Sample/Server/WrittenText.h"
#include "Screens/Chat/ConstChat.h"
#include "Scripts/Common/AppFeatureConstData.h"

using namespace Engine;
using namespace Sample;
using namespace AppConstData::Chat::Type;
using Row = Value::Map;

namespace {
constexpr auto POSTS = "chat_posts", ROOMS = "chat_rooms";
constexpr int TALKATIVE_HOURS = 5 * 24, HOURS_BETWEEN = 7, KEPT_IN_ROOM = 200;

int64_t MyUserId(Call& call) { return call.Player("UserStatus")["user_id"].Or(int64_t(0)); }
Value OwnGuildId(Call& call) { return call.Player("guild")["guild_id"]; }  // the last one's, after leaving
const char* KeyOf(int64_t chatId) {
  if (chatId == LEGION) return "LegionChatData";
  return chatId == WORLD ? "WorldChatData" : chatId == GUILD ? "GuildChatData" : "PrivateChatData";
}

void AddPost(Call& call, int64_t chatId, int64_t userId, std::string text, int stampId = 0,
             int minutesAgo = 0) {
  auto& posts = call.Player(POSTS).EditList();
  const int64_t lastId = posts.empty() ? 0 : posts.back()["post_id"].Or(int64_t(0));
  auto isHere = [=](const Value& post) { return post["chat_id"] == chatId; };
  auto surplus = std::ranges::count_if(posts, isHere) + 1 - KEPT_IN_ROOM;
  std::erase_if(posts, [&](auto& post) { return isHere(post) && surplus-- > 0; });
  posts.push_back(Row{{"post_id", lastId + 1},
                      {"chat_id", chatId},
                      {"user_id", userId},
                      {"post_content", std::move(text)},
                      {"stamp_id", stampId},
                      {"action_id", int(stampId ? ConstChat::Stamp : ConstChat::TextMessage)},
                      {"create_time", call.Time(-60. * minutesAgo)}});
  if (chatId == GUILD && userId == MyUserId(call)) posts.back().EditMap()["guild_id"] = OwnGuildId(call);
}
// A group reads what its members wrote, and the player only what she wrote to it.
bool IsReadHere(Call& call, const Value& post) {
  if (post["chat_id"] != GUILD) return true;
  return post["user_id"] == MyUserId(call)
             ? post["guild_id"] == OwnGuildId(call)
             : call.Find("guild_members", "user_id", post["user_id"]) != nullptr;
}
void SetRoom(Call& call, int64_t partnerId, bool isOpen, bool isDeleted) {
  if (!call.Find(ROOMS, "target_user_id", partnerId))
    call.Player(ROOMS).EditList().push_back(Row{{"target_user_id", partnerId}});
  auto& room = *call.Find(ROOMS, "target_user_id", partnerId);
  room["is_open"] = int(isOpen);
  room["is_delete"] = int(isDeleted);
  room["update_time"] = call.Time();
}
// While the player is away, the others go on talking.
void TalkOn(Call& call, const Period&) {
  auto& topics = Content::Table("ChatTopic");
  const Value posts = call.Player(POSTS);
  const DateTime last = posts.AsList().empty() ? call.now : posts.AsList().back()["create_time"].Or(call.now);
  const int silentHours = std::min(int((call.now - last).TotalHours()), TALKATIVE_HOURS);
  for (int hoursAgo = silentHours; hoursAgo > 0; hoursAgo -= HOURS_BETWEEN) {
    const auto number = size_t(call.now.AddHours(-hoursAgo).ticks / TimeSpan::HOUR / HOURS_BETWEEN);
    AddPost(call, WORLD, Rival::All()[number * 7 % Rival::All().size()].userId,
            topics[number % topics.size()]["text"].ToText(), 0, 60 * hoursAgo - int(number * 13 % 60));
  }
}
const PeriodTable Today("chat_today", Period::Day, TalkOn);
void WriteHistory(Call& call) {
  Today(call);
  for (auto& post : call.Player(POSTS).EditList())  // older worlds name no group
    if (post["chat_id"] == GUILD && post["user_id"] == MyUserId(call) && post["guild_id"].IsNil())
      post.EditMap()["guild_id"] = OwnGuildId(call);
  if (!call.Player(POSTS).AsList().empty()) return;
  for (auto& line : Content::Table("ChatHistory")) {
    const auto chatId = line["chat_id"].Or(int64_t(0));
    if (Rival::Find(chatId)) SetRoom(call, chatId, true, false);
    AddPost(call, chatId, line["user_id"].Or(int64_t(0)), line["text"].ToText(), line["stamp_id"].Or(0),
            line["minutes_ago"].Or(0));
  }
}
// The newest of a room's posts between two ids, the newest first.
Value::List Page(Call& call, int64_t chatId, int64_t after = 0, int64_t before = INT64_MAX) {
  Value::List page;
  for (auto& post : call.Player(POSTS).AsList() | std::views::reverse) {
    const auto postId = post["post_id"].Or(int64_t(0));
    if (post["chat_id"] == chatId && postId > after && postId < before &&
        page.size() < ConstChat::GET_POST_LIMIT && IsReadHere(call, post))
      page.push_back(post);
  }
  return page;
}
Value::List Rooms(Call& call, bool deleted) {
  Value::List rooms;
  for (const Value stored = call.Player(ROOMS); Value room : stored.AsList()) {
    if (room["is_delete"].Or(0) != int(deleted)) continue;
    const auto partnerId = room["target_user_id"].Or(int64_t(0));
    const Row partner = RelatedRow(call, *Rival::Find(partnerId));
    room.EditMap()["name"] = partner.Get("name");
    room.EditMap()["isFriend"] = partner.Get("is_friend");
    room.EditMap()["isGroup"] = partner.Get("is_same_guild");
    rooms.push_back(std::move(room));
  }
  return rooms;
}
Value::List Users() {
  Value::List users;
  for (auto& rival : Rival::All()) users.push_back(rival.Row({{"user_name", rival.name}}));
  return users;
}
void SendChat(Call& call) {
  WriteHistory(call);
  const auto rooms = Rooms(call, false);
  Row privatePosts;
  for (auto& room : rooms)
    privatePosts[room["target_user_id"].ToText()] = Page(call, room["target_user_id"].Or(int64_t(0)));
  Row result{{"PrivateChatData", std::move(privatePosts)}};
  if (Guilds::IsInGuild(call)) result["GuildChatData"] = Page(call, GUILD);
  if (Tour::HasJoined(call)) {
    result["LegionChatData"] = Page(call, LEGION);
    result["LegionChatLegionId"] = Tour::COMMUNITY_ID;
    result["LegionMapCloseTime"] = Tour::Season(call)["map_close"];
  }
  call.reply["NewPostResult"] = result;
  result["WorldChatData"] = Page(call, WORLD);
  result["PrivateChatRoom"] = rooms;
  result["DeletedChatRoom"] = Rooms(call, true);
  result["EntryUserData"] = Users();
  result["PostResult"] = int(ConstChat::POST_RESULT_SUCCESS);
  call.reply["ChatResult"] = std::move(result);
}
void Refuse(Call& call, std::string message) {
  call.reply["ChatResult"] =
      Row{{"PostResult", int(ConstChat::POST_RESULT_ERROR_MESSAGE)}, {"Message", std::move(message)}};
}
void AnswerPlayer(Call& call, int64_t partnerId) {
  const auto posts = Page(call, partnerId);
  if (!Rival::Find(partnerId) || posts.empty() || posts[0]["user_id"] == partnerId) return;
  auto& answers = Content::Table("ChatAnswer");
  AddPost(call, partnerId, partnerId, answers[posts.size() / 2 % answers.size()]["text"].ToText());
}
void ChangeRoom(Call& call, bool isOpen, bool isDeleted) {
  if (!Rival::Find(call.Number("target_user_id"))) return call.Refuse("プレイヤーが見つかりません");
  WriteHistory(call);
  SetRoom(call, call.Number("target_user_id"), isOpen, isDeleted);
  SendChat(call);
}
}  // namespace

void Sample::SendChatMarks(Call& call) { SendChat(call); }
void Sample::Chatter(Call& call, int posts) {
  WriteHistory(call);
  auto& answers = Content::Table("ChatAnswer");
  for (int i = 0; i < posts; ++i)
    AddPost(call, WORLD, Rival::All()[i % Rival::All().size()].userId,
            answers[i % answers.size()]["text"].ToText());
}

OPERATION(Chat, getChatData) { SendChat(call); }
OPERATION(Chat, getDeletedChatRooms) { SendChat(call); }
OPERATION(Chat, getChatLatestPosts) {
  const int64_t chatId = call.Number("chatType");
  AnswerPlayer(call, chatId);
  call.reply["ChatResult"] = Row{{KeyOf(chatId), Page(call, chatId, call.Number("start_post_id"))}};
}
OPERATION(Chat, getChatTracebackPosts) {
  const int64_t chatId = call.Number("chatType");
  call.reply["ChatResult"] = Row{{KeyOf(chatId), Page(call, chatId, 0, call.Number("start_post_id"))}};
}
OPERATION(Chat, convertPost) {
  if (HasNGWord(call.Text("post_content"))) return Refuse(call, "NGワードが含まれています");
  call.reply["ConvertPostConvert"] = Row{{"convert_post_content", Trim(call.Text("post_content"))}};
}
OPERATION(Chat, postChat) {
  const int64_t chatId = call.Number("chatType");
  if (IsBlocked(call, chatId)) return Refuse(call, "ブロック中のプレイヤーには送信できません");
  WriteHistory(call);
  AddPost(call, chatId, MyUserId(call), call.Text("post_content"), int(call.Number("stamp_id")));
  if (call.Number("action_id") == int(ConstChat::LegionChatShareCell)) {
    auto& post = call.Player(POSTS).EditList().back().EditMap();
    post["action_id"] = call.Number("action_id");
    post["mention"] = call.Text("mentionJson");
  }
  SendChat(call);
}
OPERATION(Chat, openChatRoom) { ChangeRoom(call, true, false); }
OPERATION(Chat, closeChatRoom) { ChangeRoom(call, false, false); }
OPERATION(Chat, deleteChatRoom) { ChangeRoom(call, false, true); }
OPERATION(Chat, revertDeletedChat) { ChangeRoom(call, true, false); }
