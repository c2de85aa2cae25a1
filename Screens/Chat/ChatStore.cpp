#include "Screens/Chat/ChatStore.h"

#include "Engine/Data/Json.h"
#include "Engine/Data/Written.h"
#include "Libraries/Orrel/Utils/Prefs.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserFriend.h"
#include "Scripts/Common/UserData/UserStatus.h"

using namespace Engine;
using namespace AppConstData::Chat::Type;

namespace {
constexpr std::pair<const char*, int> SHARED_ROOMS[] = {
    {"WorldChatData", WORLD}, {"GuildChatData", GUILD}, {"LegionChatData", LEGION}};
constexpr auto PRIVATE_ROOMS = "PrivateChatData";
const ChatStore::Posts NO_POSTS;

int64_t MyUserId() { return UserData::Inst().USER_STATUS->user_id; }
bool IsBlocked(const ChatDataBase& post) {
  return UserData::Inst().USER_FRIEND_BLACK_LIST.Contains(post.user_id);
}
ChatStore::Posts ReadPosts(const APIResult& list) {
  auto posts = list.Rows<ChatDataBase>();
  std::erase_if(posts, IsBlocked);
  for (auto& post : posts)
    if (post.Kind() == ConstChat::TextMessage)
      post.post_content = post.MentionList().MarkUp(Written(post.post_content));
  return posts;
}
// Replaces the posts of those rooms that the map names.
void ReadRooms(const APIResult& result, Map<int64_t, ChatStore::Posts>& rooms) {
  for (auto [key, chatId] : SHARED_ROOMS)
    if (result.ContainsKey(key)) rooms.Set(chatId, ReadPosts(result[key]));
  for (auto& [partner, list] : result[PRIVATE_ROOMS].Entries())
    rooms.Set(Value(partner).Or(int64_t(0)), ReadPosts(list));
}
void Save(const ChatRoomConfigData& config) {
  Prefs::Save(ConstChat::GetChatDataPrefsKey(config.ChatId), ToJson(config));
}
}  // namespace

void ChatStore::Clear() { _state = {}; }

// ---------------------------------------------------------------- replies
void ChatStore::ReadCommonKeys(const APIResult& result) {
  if (result.ContainsKey("PrivateChatRoom")) _state.rooms = result["PrivateChatRoom"].Rows<ChatRoomData>();
  if (result.ContainsKey("EntryUserData"))
    for (auto& user : result["EntryUserData"].Rows<ChatUserData>()) _state.users.TryAdd(user.user_id, user);
  _state.postResult = result["PostResult"].Or(_state.postResult);
  _state.lastErrorMessage = result["Message"].Or(_state.lastErrorMessage);
}
void ChatStore::UpdateChatResultData(const APIResult& reply) {
  const APIResult result = reply["ChatResult"];
  if (result.ContainsKey("EntryUserData")) _state.users.clear();
  ReadCommonKeys(result);
  ReadRooms(result, _state.posts);
  if (result.ContainsKey("DeletedChatRoom"))
    _state.deletedRooms = result["DeletedChatRoom"].Rows<ChatRoomData>();
  _state.legionId = result["LegionChatLegionId"].Or(_state.legionId);
  _state.legionMapCloseTime = result["LegionMapCloseTime"].Or(_state.legionMapCloseTime);
  if (result.ContainsKey("UpdateTime"))
    MasterData::Inst().CHAT_UPDATE_TIME = float(result["UpdateTime"].Or(0));

  ReadRooms(reply["NewPostResult"], _state.newPosts);
  _state.newPosts.Remove(WORLD);
  RebuildRooms();
  Updated();
}
void ChatStore::RebuildRooms() {
  std::vector<int64_t> chatIds{WORLD};
  if (IsInGuild()) chatIds.push_back(GUILD);
  if (IsLegionChatOpen()) chatIds.push_back(LEGION);
  for (auto& room : _state.rooms) chatIds.push_back(room.target_user_id);

  _state.configs.clear();
  _state.newPostChatIds.clear();
  for (int64_t chatId : chatIds) {
    _state.configs.Set(chatId, GetChatRoomConfig(chatId));
    if (auto* post = UnseenPost(chatId); post && post->user_id != MyUserId())
      _state.newPostChatIds.push_back(chatId);
  }
}
void ChatStore::GetResultLatestPost(int64_t chatId, const APIResult& reply) {
  MergePage(chatId, reply, true);
}
void ChatStore::GetResultTracebackPost(int64_t chatId, const APIResult& reply) {
  MergePage(chatId, reply, false);
}
void ChatStore::MergePage(int64_t chatId, const APIResult& reply, bool isNewer) {
  const APIResult result = reply["ChatResult"];
  ReadCommonKeys(result);
  auto merge = [&](const char* key) {
    if (!result.ContainsKey(key)) return;
    Posts &room = _state.posts[chatId], page = ReadPosts(result[key]);
    // A full update may have brought some of them while the page was on its way.
    std::erase_if(page,
                  [&](auto& post) { return std::ranges::count(room, post.post_id, &ChatDataBase::post_id); });
    std::erase_if(room, IsBlocked);
    room.insert(isNewer ? room.begin() : room.end(), page.begin(), page.end());
  };
  for (auto& room : SHARED_ROOMS) merge(room.first);
  merge(PRIVATE_ROOMS);
  Updated();
}

// ---------------------------------------------------------------- posts and users
const ChatStore::Posts& ChatStore::GetChatData(int64_t chatId) const {
  auto* posts = _state.posts.Find(chatId);
  return posts ? *posts : NO_POSTS;
}
const ChatStore::Posts& ChatStore::GetNewPostData(int64_t chatId) const {
  auto* posts = _state.newPosts.Find(chatId);
  return posts ? *posts : NO_POSTS;
}
const ChatDataBase& ChatStore::LatestPosts(int64_t chatId) const {
  auto& posts = GetChatData(chatId);
  return posts.empty() ? ChatDataBase::Zero : posts.front();
}
std::string ChatStore::GetLastMessage(int64_t userId) const {
  constexpr auto STAMP_SENT = "スタンプを送信しました。";
  auto& post = LatestPosts(userId);
  if (post.Kind() == ConstChat::TextMessage) return post.post_content;
  if (post.Kind() != ConstChat::Stamp) return "";
  auto* partner = post.user_id == MyUserId() ? nullptr : GetEntryUserData(userId);
  return partner ? Format("{0}が{1}", partner->user_name, STAMP_SENT) : STAMP_SENT;
}
void ChatStore::SetupMyUserData() {
  auto& status = *UserData::Inst().USER_STATUS;
  _state.myUser = ChatUserData{.user_id = status.user_id,
                               .favorite_unit_id = status.favorite_unit_id,
                               .favorite_frame_id = status.favorite_frame_id,
                               .user_name = status.name};
}
const ChatUserData* ChatStore::GetEntryUserData(int64_t userId) const {
  return userId == MyUserId() ? GetMyChatUser() : _state.users.Find(userId);
}

// ---------------------------------------------------------------- rooms
ChatStore::Rooms ChatStore::SortedPrivateChatRooms() const {
  return SortedBy(_state.rooms, Descending{[this](auto& room) { return IsPin(room.target_user_id); }},
                  Descending{[this](auto& room) { return LatestPosts(room.target_user_id).create_time; }});
}
ChatStore::UserStatus ChatStore::GetTargetUserStatus(int64_t targetUserId, bool isDeleted) const {
  auto& rooms = isDeleted ? _state.deletedRooms : _state.rooms;
  auto room = std::ranges::find(rooms, targetUserId, &ChatRoomData::target_user_id);
  if (room == rooms.end()) return UserStatus::None;
  if (room->isFriend) return room->isGroup ? UserStatus::Both : UserStatus::Friend;
  return room->isGroup ? UserStatus::Group : UserStatus::None;
}
bool ChatStore::IsInGuild() { return UserData::Inst().USER_STATUS->IsInGuild(); }

// ---------------------------------------------------------------- unseen posts
const ChatDataBase* ChatStore::UnseenPost(int64_t chatId) const {
  auto* config = _state.configs.Find(chatId);
  auto& posts = GetNewPostData(chatId);
  auto newest = std::ranges::find_if_not(posts, IsBlocked);
  return config && newest != posts.end() && newest->post_id > config->CheckLastPostId ? &*newest : nullptr;
}
bool ChatStore::CheckNewPost(int64_t chatId) const {
  auto* config = _state.configs.Find(chatId);
  return UnseenPost(chatId) || (config && LatestPosts(chatId).post_id > config->CheckLastPostId);
}
void ChatStore::ShowLastPostIdRecord(int64_t chatId) {
  ChatRoomConfigData config = GetChatRoomConfig(chatId);
  auto& reported = GetNewPostData(chatId);
  config.CheckLastPostId = std::max(
      {config.CheckLastPostId, LatestPosts(chatId).post_id, reported.empty() ? 0 : reported.front().post_id});
  Save(config);
  if (HasRoom(chatId)) _state.configs.Set(chatId, config);
  std::erase(_state.newPostChatIds, chatId);
  Updated();
}
void ChatStore::KeepAsNewPost(int64_t chatId) {
  const bool isOthers = LatestPosts(chatId).user_id != MyUserId();
  if (chatId == WORLD || HasBadge(chatId) || !isOthers || !CheckNewPost(chatId)) return;
  _state.newPostChatIds.push_back(chatId);
  Updated();
}

// ---------------------------------------------------------------- what the device remembers
ChatRoomConfigData ChatStore::GetChatRoomConfig(int64_t chatId) {
  ChatRoomConfigData config{.ChatId = chatId};
  try {
    Fill(config, Json::Read(Prefs::Load<std::string>(ConstChat::GetChatDataPrefsKey(chatId))));
  } catch (const std::exception&) {  // none yet, or a damaged one
    config = {.ChatId = chatId};
    Save(config);
  }
  return config;
}
bool ChatStore::IsPin(int64_t chatId) const { return HasRoom(chatId) && _state.configs.At(chatId).IsPin; }
bool ChatStore::IsReport(int64_t chatId) const {
  return HasRoom(chatId) && _state.configs.At(chatId).IsReport;
}
void ChatStore::Toggle(int64_t chatId, bool ChatRoomConfigData::* flag) {
  auto* config = _state.configs.Find(chatId);
  if (!config) return;
  config->*flag = !(config->*flag);
  Save(*config);
}
