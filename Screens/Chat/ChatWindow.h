// The chat: one room at a time under a bar of tabs, kept fresh by polling while the window is open.
#pragma once
#include "Screens/Chat/ChatAPI.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ChatPostList;
class ChatPrivateListItem;
class CommonUIButton;
class TabMenuSwitcher;

class ChatWindow : public VantorWindow {
 public:
  HAS_FIELDS
  static constexpr int64_t NOBODY = -1;
  // `userId` is the partner of a private room.
  void Init(int chatType = AppConstData::Chat::Type::WORLD, int64_t userId = NOBODY);
  static Engine::Ptr<ChatWindow> Inst();  // the open one
  void OpenChatRoom(int64_t userId, int chatType);

 protected:
  Engine::Task<> Prepare(Engine::Token token) override;
  void OnUpdate() override;

 private:
  bool IsPrivate() const { return _chatType == AppConstData::Chat::Type::PRIVATE; }
  int64_t ChatId() const { return IsPrivate() ? _userId : _chatType; }
  void InitButtons();
  void OnChangeTab(int index);
  void SetChatView();
  void ActiveTabButtons();
  void UpdateBadges();
  void UpdatePrivateChat();

  Engine::Task<> AutoUpdateView();
  void ShowNews();  // what has come into the open room
  Engine::Task<> Reload();
  Engine::Task<bool> PostsChat(std::string text);
  Engine::Task<bool> Post(ChatAPI::Post post);
  Engine::Task<> DeleteChat();
  void SetPinAction();
  void OpenPrivateList();

  Engine::Ptr<TabMenuSwitcher> _tabs;
  Engine::Ptr<Engine::Label> _textTitle, _textPostPause;
  Engine::Ptr<ChatPostList> _postList;
  Engine::Ptr<Engine::SceneObject> _sideListView, _sideListContent, _partnerButtons;
  Engine::Ptr<ChatPrivateListItem> _sideItemTemplate;
  Engine::Ptr<Engine::Button> _buttonClose, _buttonReload, _buttonPost, _buttonStamp, _buttonPrivateList,
      _buttonDelete;
  Engine::Ptr<CommonUIButton> _buttonPin;

  int _chatType = AppConstData::Chat::Type::WORLD;
  int64_t _userId = NOBODY;
  float _enableReloadTime = 0, _autoUpdateTime = 0;  // seconds since the last reload, and poll
  ChatMentionList _mentionList;
  Engine::Map<int64_t, Engine::Ptr<ChatPrivateListItem>> _sideList;
};
