// Which chats have posts that the player has not read.
#pragma once
#include "Engine/Engine.h"

struct ChatAPI {
  static inline std::vector<int> NewPostChatTypes;
  static bool IsNewPost() { return !NewPostChatTypes.empty(); }
};

struct ChatManager {
  static inline Engine::Event<> PostUpdateEvent;  // the state of the chats was refreshed
};
