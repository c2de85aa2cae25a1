/*
 * Lends the shared user data to a host's rooms for the length of a visit. OpenAsync sets the own
 * lists aside, applies the host's reply and shows a room. CloseAsync ends the visit with fresh
 * data, while OnDestroy puts the saved lists back if a visit is still open.
 */
#include "Screens/Hotel/EntryPoints/HotelVisitLauncher.h"

#include "Screens/Hotel/EntryPoints/SetUpVisitHotelMode.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

void HotelVisitLauncher::Construct(Ptr<HotelSceneComponents> sceneComponents,
                                   Ptr<NowHotelRoomHolder> roomHolder) {
  _setUp = object()->Add<SetUpVisitHotelMode>();
  _setUp->Construct(sceneComponents, roomHolder);
}
Task<> HotelVisitLauncher::OpenAsync(int64_t targetUserId) {
  // The rooms of the host take the place of the player's own, but only while the screen is there.
  const APIResult reply =
      co_await Server::Ask("Hotel", "visitToOtherPlayer", {{"target_user_id", targetUserId}}, token());
  auto& user = UserData::Inst();
  // Saved only when nothing is saved yet: on a visit straight from one host to another the lists
  // already hold the first host's rooms, and saving those would lose the own ones.
  if (!_own) _own = {user.USER_HOTEL_ROOM_LIST, user.USER_HOTEL_ROOM_LAYOUT_LIST, user.USER_HOTEL_INTERIOR};
  user.UpdateData(reply);
  auto& dorm = *UserHotelData::Inst();
  dorm.UpdateCurrentHotelData(reply["UserData"]);
  dorm.CurrentHotelUserStatus = reply["TargetUserStatus"].As<UserStatus>();
  const int mainRoomId = dorm.CurrentHotel.main_room_id;
  co_await _setUp->SetUp(user.USER_HOTEL_ROOM_LIST.Contains(mainRoomId) ? mainRoomId : HotelConst::ROOM1_ID);
}
Task<> HotelVisitLauncher::CloseAsync() {
  const APIResult reply = co_await Server::Change("Hotel", "getMyHotelData").With(token());
  // Dropped only after the reply, so a screen destroyed during the request can still restore them.
  _own.reset();
  UserHotelData::Inst()->UpdateCurrentHotelData(reply["UserData"]);
}
void HotelVisitLauncher::OnDestroy() {
  if (!_own) return;
  auto& user = UserData::Inst();
  user.USER_HOTEL_ROOM_LIST = std::move(_own->Rooms);
  user.USER_HOTEL_ROOM_LAYOUT_LIST = std::move(_own->Layouts);
  user.USER_HOTEL_INTERIOR = std::move(_own->Interiors);
}
