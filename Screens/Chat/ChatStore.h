// The client's copy of the chat: the posts of all rooms, who wrote them, and which rooms have unseen ones.
// A room is addressed by its chat id: its type, or for a private room the partner's user id.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Chat/Data/ChatDataBase.h"
#include "Scripts/Common/Network/APIResult.h"

class ChatStore {
 public:
  using Posts = std::vector<ChatDataBase>;  // the newest first
  using Rooms = std::vector<ChatRoomData>;
  enum class UserStatus { Both, Friend, Group, None };  // what a partner is to the player

  Engine::Event<> Updated;
  void Clear();

  // ---- replies; their player data have been merged before
  void UpdateChatResultData(const APIResult& reply);
  void GetResultLatestPost(int64_t chatId, const APIResult& reply);
  void GetResultTracebackPost(int64_t chatId, const APIResult& reply);
  ConstChat::PostResult PostResult() const { return _state.postResult; }
  const std::string& LastErrorMessage() const { return _state.lastErrorMessage; }

  // ---- posts and users
  bool IsEmpty() const { return _state.posts.empty(); }
  const Posts& GetChatData(int64_t chatId) const;
  const Posts& GetNewPostData(int64_t chatId) const;
  const ChatDataBase& LatestPosts(int64_t chatId) const;
  std::string GetLastMessage(int64_t userId) const;
  void SetupMyUserData();
  const ChatUserData* GetMyChatUser() const { return _state.myUser ? &*_state.myUser : nullptr; }
  const ChatUserData* GetEntryUserData(int64_t userId) const;

  // ---- rooms
  const Rooms& PrivateChatRooms() const { return _state.rooms; }
  const Rooms& DeletedPrivateChatRooms() const { return _state.deletedRooms; }
  Rooms SortedPrivateChatRooms() const;  // the pinned ones first, then by their newest post
  UserStatus GetTargetUserStatus(int64_t targetUserId, bool isDeleted) const;
  static bool IsInGuild();
  bool IsLegionChatOpen() const { return _state.legionId != 0; }
  Engine::DateTime LegionMapCloseTime() const { return _state.legionMapCloseTime; }
  bool HasRoom(int64_t chatId) const { return _state.configs.Contains(chatId); }

  // ---- unseen posts
  const std::vector<int64_t>& NewPostChatIdList() const { return _state.newPostChatIds; }
  bool IsNewPost() const { return !_state.newPostChatIds.empty(); }
  bool HasBadge(int64_t chatId) const { return std::ranges::count(_state.newPostChatIds, chatId) > 0; }
  bool CheckNewPost(int64_t chatId) const;    // the player's own counts, too
  void ShowLastPostIdRecord(int64_t chatId);  // the room has been seen
  void KeepAsNewPost(int64_t chatId);         // its newest post came while older ones were read

  // ---- what the device remembers
  static ChatRoomConfigData GetChatRoomConfig(int64_t chatId);
  bool IsPin(int64_t chatId) const;
  bool IsReport(int64_t chatId) const;
  void Pin(int64_t chatId) { Toggle(chatId, &ChatRoomConfigData::IsPin); }
  void Report(int64_t chatId) { Toggle(chatId, &ChatRoomConfigData::IsReport); }

 protected:
  void ResetPostResult() { _state.postResult = ConstChat::POST_RESULT_SUCCESS; }

 private:
  void ReadCommonKeys(const APIResult& result);
  void MergePage(int64_t chatId, const APIResult& reply, bool isNewer);
  void RebuildRooms();
  const ChatDataBase* UnseenPost(int64_t chatId) const;
  void Toggle(int64_t chatId, bool ChatRoomConfigData::* flag);

  struct State {
    Engine::Map<int64_t, Posts> posts, newPosts;
    Rooms rooms, deletedRooms;
    std::optional<ChatUserData> myUser;
    Engine::Map<int64_t, ChatUserData> users;
    Engine::Map<int64_t, ChatRoomConfigData> configs;  // of the rooms that the player has now
    std::vector<int64_t> newPostChatIds;
    int64_t legionId = 0;
    Engine::DateTime legionMapCloseTime;
    ConstChat::PostResult postResult = ConstChat::POST_RESULT_SUCCESS;
    std::string lastErrorMessage;
  } _state;
};
