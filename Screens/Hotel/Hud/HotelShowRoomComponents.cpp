/*
 * Fills the layer over a room from the shared data of the dorm being shown. ShowCurrentHotel sets
 * the owner's name and icon, the room bar and the buttons for the owner or the visitor, and ends
 * with ShowLikes. ShowLikes can also run alone when just the likes have changed.
 */
#include "Screens/Hotel/Hud/HotelShowRoomComponents.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Screens/Hotel/Hud/HotelRoomSelector.h"
#include "Screens/Hotel/Hud/HotelSubMenu.h"
#include "Screens/Hotel/Rooms/NowHotelRoomHolder.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

FIELDS_IN(HotelShowRoomComponents, Component, LikeHistoryButton, CaptureButton, InteriorGachaButton,
          ShopButton, ChangeLayoutButton, FriendButton, RankingButton, LikeToVisitUserButton,
          LikeHistoryFocusImage, InteriorGachaBadge, FriendBadge, SubMenu, _textUserName, _textLikedCount,
          _profileFavIcon, _hotelRoomSelector, _rootsOwn, _rootVisit)

void HotelShowRoomComponents::ShowCurrentHotel(Ptr<NowHotelRoomHolder> roomHolder) {
  auto& dorm = *UserHotelData::Inst();
  const UserStatus& owner = dorm.CurrentHotelUserStatus;
  _textUserName->text = owner.name;
  _profileFavIcon->Init(owner.favorite_unit_id, owner.favorite_frame_id);
  // owner refers to shared data, so the handler copies the id and keeps to the player shown when
  // it was set.
  _profileFavIcon->SetClickEvent([userId = owner.user_id] { ShowWindow<PlayerInfoWindow>(userId); });
  _hotelRoomSelector->Init(!dorm.IsVisiting(), {roomHolder, [roomHolder](int roomId) {
                                                  return roomHolder->SwitchRoom(roomId, {});
                                                }});
  // The two sets of roots exclude each other, both following IsVisiting.
  for (auto& root : _rootsOwn) root->SetActive(!dorm.IsVisiting());
  _rootVisit->SetActive(dorm.IsVisiting());
  ShowLikes();
}
void HotelShowRoomComponents::ShowLikes() {
  auto& dorm = *UserHotelData::Inst();
  _textLikedCount->text = std::to_string(dorm.CurrentHotel.like_count);
  // The button follows the same data as the count, so both are brought up to date together.
  LikeToVisitUserButton->interactable = dorm.CanLike(dorm.CurrentHotel.user_id);
}
