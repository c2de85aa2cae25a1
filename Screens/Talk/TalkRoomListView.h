// The player's rooms: unread ones first, then the latest.
#pragma once
#include "Screens/Talk/TalkAPI.h"

class TalkRoomIcon;

class TalkRoomListView : public Engine::Component {
 public:
  HAS_FIELDS
  static TalkAPI::Rooms GetSortedUserTalk(TalkAPI::Rooms roomList);
  void Init(Engine::Ptr<TalkAPI> api, Engine::Action<Engine::Ptr<TalkRoomIcon>> onSelect);
  void Show(const TalkAPI::Rooms& rooms);
  Engine::Ptr<TalkRoomIcon> Find(int roomId) const;  // a hidden one, too

 private:
  Engine::Ptr<TalkRoomIcon> Refresh(const UserTalkRoom& room);

  Engine::Ptr<TalkRoomIcon> _roomIconTemplate;
  Engine::Ptr<TalkAPI> _api;
  Engine::Action<Engine::Ptr<TalkRoomIcon>> _onSelect;
  std::map<int, Engine::Ptr<TalkRoomIcon>> _roomIcons;
};
