// All private rooms of the player under one tab, and the deleted ones under another.
#pragma once
#include "Screens/Chat/Data/ChatRoomData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class ChatPrivateListWindowItem;
class ToggleTab;

class ChatPrivateListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  Engine::Task<> Init(Engine::Action<int64_t> openAction);

 private:
  enum Tab { ROOMS, DELETED_ROOMS };
  void ActiveChatView();
  std::vector<ChatRoomData> RoomsOfTab() const;
  void PinAction(int64_t partnerId);
  void TalkAction(int64_t partnerId);
  Engine::Task<> RevertDeletedChatAction(int64_t partnerId);

  Engine::Ptr<ToggleTab> _tab;
  Engine::Ptr<Engine::SceneObject> _content, _emptyNotice;
  Engine::Ptr<ChatPrivateListWindowItem> _itemTemplate;
  Engine::Ptr<Engine::Button> _buttonClose;
  Engine::Action<int64_t> _openAction;
  bool _knowsDeletedRooms = false;
};
