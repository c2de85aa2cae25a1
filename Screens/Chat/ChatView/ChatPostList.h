// The posts of one room, the newest at the bottom. Pulled down past its top, it loads older ones.
#pragma once
#include "Engine/Engine.h"

class ChatMessage;

class ChatPostList : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Action<> closeChat);
  void ShowRoom(int64_t chatId);  // and stays at its newest post until the player touches something
  void UpdateChatDisplay();
  bool ShowsNewest() const { return _isInitialDisplayMode; }  // else the player reads older ones

 protected:
  void OnUpdate() override;

 private:
  bool IsAtEnd() const;
  bool IsPulledPastTop() const;
  Engine::Task<> GetOldPosts();
  void OnScrolled(Engine::Vector2 position);

  Engine::Ptr<Engine::ScrollView> _scrollRect;
  Engine::Ptr<ChatMessage> _messageTemplate;
  Engine::Ptr<Engine::SceneObject> _emptyNotice;

  std::vector<Engine::Ptr<ChatMessage>> _views;
  Engine::Action<> _closeChat;
  int64_t _chatId = 0;
  bool _isInitialDisplayMode = false;
};
