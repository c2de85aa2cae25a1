/*
 * Shows a room of the host and lets the visitor like the dorm. Construct binds the like button
 * once, and SetUp can then run for each visit. A like goes to the server first; the count on show
 * is renewed afterwards.
 */
#include "Screens/Hotel/EntryPoints/SetUpVisitHotelMode.h"

#include "Screens/Hotel/EntryPoints/HotelSceneComponents.h"
#include "Screens/Hotel/Hud/HotelShowRoomComponents.h"
#include "Screens/Hotel/Requests/HotelLikeRoomAdapter.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Screens/Hotel/UserData/UserHotelData.h"

using namespace Engine;

void SetUpVisitHotelMode::Construct(Ptr<HotelSceneComponents> sceneComponents,
                                    Ptr<NowHotelRoomHolder> roomHolder) {
  _sceneComponents = sceneComponents;
  _nowRoomHolder = roomHolder;
  sceneComponents->ShowRoomComponents->LikeToVisitUserButton->OnlyOnClick(this, &SetUpVisitHotelMode::Like);
}
Task<> SetUpVisitHotelMode::SetUp(int roomId) {
  co_await _nowRoomHolder->SwitchRoom(roomId, token());
  _sceneComponents->ShowRoomComponents->ShowCurrentHotel(_nowRoomHolder);
}
Task<> SetUpVisitHotelMode::Like() {
  auto& dorm = *UserHotelData::Inst();
  // A copy, because the shared status can change to another owner while the request is under way.
  const UserStatus owner = dorm.CurrentHotelUserStatus;
  const APIResult reply = co_await HotelLikeRoomAdapter::DoLike(owner.user_id).With(token());
  HotelLikeRoomAdapter::ShowResult(owner.name + "さんに「いいね！」しました", reply);
  // The new count comes from the list of friends. For an owner who is not in it the old count
  // stays.
  if (auto* status = dorm.FindFriend(owner.user_id)) dorm.CurrentHotel.like_count = status->LikedCount;
  _sceneComponents->ShowRoomComponents->ShowLikes();
}
