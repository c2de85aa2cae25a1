#include "Screens/Talk/TalkRoomListView.h"

#include "Screens/Talk/TalkRoomIcon.h"
#include "Scripts/Common/UI/ViewPool.h"

using namespace Engine;

FIELDS_IN(TalkRoomListView, Component, _roomIconTemplate)

TalkAPI::Rooms TalkRoomListView::GetSortedUserTalk(TalkAPI::Rooms roomList) {
  std::ranges::stable_sort(roomList, [](auto& a, auto& b) {
    return std::tie(b->notification, b->update_time, a->room_id) <
           std::tie(a->notification, a->update_time, b->room_id);
  });
  return roomList;
}

void TalkRoomListView::Init(Ptr<TalkAPI> api, Action<Ptr<TalkRoomIcon>> onSelect) {
  _api = api;
  _onSelect = std::move(onSelect);
  Show(api->GetUserRoomList(TalkAPI::RoomType::ALL));
}
void TalkRoomListView::Show(const TalkAPI::Rooms& rooms) {
  for (auto& [roomId, icon] : _roomIcons) icon->object()->SetActive(false);
  for (auto& room : GetSortedUserTalk(rooms)) {
    auto shown = Refresh(*room)->object();
    shown->SetActive(true);
    shown->SetAsLastSibling();
  }
}
Ptr<TalkRoomIcon> TalkRoomListView::Find(int roomId) const {
  const auto found = _roomIcons.find(roomId);
  return found == _roomIcons.end() ? nullptr : found->second;
}
Ptr<TalkRoomIcon> TalkRoomListView::Refresh(const UserTalkRoom& room) {
  auto& icon = _roomIcons[room.room_id];
  if (!icon) {
    icon = CopyView(_roomIconTemplate);
    icon->SetOnSelect(_onSelect);
  }
  auto* sprite = _api->RoomIconSpriteDict.Find(room.room_id);
  icon->Set(room, *_api->FindRoom(room.room_id), sprite ? *sprite : Picture());
  return icon;
}
