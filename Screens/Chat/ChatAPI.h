// The chat's store with the requests that fill it. Each reply is merged on arrival, whatever has become of
// the caller; a dropped request ends the caller as cancelled.
#pragma once
#include "Screens/Chat/ChatStore.h"

class VuvirUserText;

class ChatAPI : public Engine::Component, public ChatStore {
 public:
  static ChatAPI& Inst();
  void Init(Engine::Ptr<VuvirUserText> userText);  // for a new player
  void SetNewPostIdFromHomeResult(const APIResult& reply);

  Engine::Task<> GetChatDataRoutine();
  // Whether a page came: a room without posts asks for none.
  Engine::Task<bool> GetChatLatestPostsRoutine(int64_t chatId);
  Engine::Task<bool> GetChatTracebackPostsRoutine(int64_t chatId);
  bool IsChatTracebackPost() const { return _pagesUnderWay > 0; }

  struct Post {
    ConstChat::ActionTypeEnum kind = ConstChat::TextMessage;
    int64_t chatId = 0;
    std::string message;
    int stampId = 0;
    std::string mentionJson = ChatMentionList::EmptyJson();
    bool checkRoom = true;  // only into a room that the player has
  };
  Engine::Task<bool> PostChatRoutine(Post post, Engine::Token cancel);  // whether it was accepted
  Engine::DateTime LastPostTimeDuringAppRun;

  Engine::Task<> OpenPrivateChatRoomRoutine(int64_t partnerId);
  Engine::Task<bool> ClosePrivateChatRoomRoutine(int64_t partnerId);  // false for rooms that cannot be closed
  Engine::Task<> DeleteChatRoom(int64_t partnerId);
  Engine::Task<> RevertDeletedChat(int64_t partnerId);
  Engine::Task<> GetDeletedChatRooms();

 private:
  Engine::Task<APIResult> Request(std::string operation, Engine::Value::Map parameters);
  Engine::Task<APIResult> RequestPage(std::string operation, int64_t chatId, int64_t startPostId);
  Engine::Task<std::string> ConvertPost(Post post);
  Engine::Task<std::string> RegisterText(std::string message);  // its id; empty after a failure
  bool IsAccepted() const;                                      // tells the player of a refusal

  Engine::Ptr<VuvirUserText> _userText;
  int _pagesUnderWay = 0;
};
