#include "Screens/Chat/ChatPrivateListWindow.h"

#include "Screens/Chat/ChatAPI.h"
#include "Screens/Chat/ChatView/ChatPrivateListWindowItem.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(ChatPrivateListWindow)
FIELDS_IN(ChatPrivateListWindow, VantorWindow, _tab, _content, _emptyNotice, _itemTemplate, _buttonClose)

Task<> ChatPrivateListWindow::Init(Action<int64_t> openAction) {
  _openAction = openAction;
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _tab->OnChangeTab = [this](int) { ActiveChatView(); };
  ActiveChatView();
  co_await ChatAPI::Inst().GetDeletedChatRooms().With(token());
  _knowsDeletedRooms = true;
  ActiveChatView();
}
std::vector<ChatRoomData> ChatPrivateListWindow::RoomsOfTab() const {
  auto& chat = ChatAPI::Inst();
  if (_tab->CurrentTabIndex() == ROOMS) return chat.SortedPrivateChatRooms();
  auto rooms = SortedBy(chat.DeletedPrivateChatRooms(), Descending{&ChatRoomData::update_time});
  std::erase_if(rooms, [&](auto& room) { return chat.HasRoom(room.target_user_id); });  // restored since
  return rooms;
}
void ChatPrivateListWindow::ActiveChatView() {
  const ChatPrivateListWindowItem::Actions actions{{this, &ChatPrivateListWindow::PinAction},
                                                   {this, &ChatPrivateListWindow::TalkAction},
                                                   {this, &ChatPrivateListWindow::RevertDeletedChatAction}};
  const auto rooms = RoomsOfTab();
  _content->DestroyChildren();
  for (auto& room : rooms) {
    auto item = _itemTemplate->object()->Clone(_content);
    item->SetActive(true);
    item->Get<ChatPrivateListWindowItem>()->Init(room, actions);
  }
  _emptyNotice->SetActive(rooms.empty() && (_knowsDeletedRooms || _tab->CurrentTabIndex() == ROOMS));
}
void ChatPrivateListWindow::PinAction(int64_t partnerId) {
  ChatAPI::Inst().Pin(partnerId);
  ActiveChatView();
}
void ChatPrivateListWindow::TalkAction(int64_t partnerId) {
  _openAction(partnerId);
  Close();
}
Task<> ChatPrivateListWindow::RevertDeletedChatAction(int64_t partnerId) {
  co_await ChatAPI::Inst().RevertDeletedChat(partnerId).With(token());
  ActiveChatView();
}
