#include <gtest/gtest.h>

#include "Screens/Talk/TalkRoomListView.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

using Row = Value::Map;
using enum TalkAPI::RoomType;

TEST(TalkRooms, tabsListTheirOwnRoomsUnreadFirstThenTheLatest) {
  World world;
  auto api = SceneObject::Create("Talk")->Add<TalkAPI>();
  Value::List masters, rooms;
  auto add = [&](int id, TalkAPI::RoomType type, int notification, const char* time, bool isEvent = false) {
    masters.push_back(Row{{"room_id", id}, {"type", int(type)}});
    rooms.push_back(Row{{"room_id", id},
                        {"notification", notification},
                        {"update_time", std::string("2024/04/01 ") + time},
                        {"is_event", isEvent}});
  };
  add(2, IDOL, 0, "09:00:00");
  add(1, IDOL, 0, "09:00:00");
  add(3, IDOL, 0, "10:00:00");
  add(4, IDOL, 2, "08:00:00");
  add(5, IDOL, 1, "08:00:00", true);
  add(6, GROUP, 1, "08:00:00");
  rooms.push_back(Row{{"room_id", 99}});
  api->UpdateData(APIResult(Row{{"MstTalkRoom", masters}}));
  api->UpdateData(APIResult(Row{{"UserTalkRoom", rooms}}));

  const std::tuple<TalkAPI::RoomType, const char*, bool> cases[] = {{IDOL, "4312", false},
                                                                    {EVENT, "5", true},
                                                                    {GROUP, "6", true},
                                                                    {COMPANY, "", false},
                                                                    {ALL, "456312", true}};
  for (auto [tab, order, hasBadge] : cases) {
    std::string listed;
    for (auto& room : TalkRoomListView::GetSortedUserTalk(api->GetUserRoomList(tab)))
      listed += std::to_string(room->room_id);
    EXPECT_EQ(listed, order);
    EXPECT_EQ(TalkAPI::IsExistUnreadMessage(api->GetUserRoomList(tab)), hasBadge) << order;
  }
}
