// What lies over a room on show: whose dorm it is, the room bar, and the buttons of the owner or of a
// visitor.
#pragma once
#include "Engine/Engine.h"

class FavoriteIcon;
class HotelRoomSelector;
class HotelSubMenu;
class NowHotelRoomHolder;

class HotelShowRoomComponents : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> LikeHistoryButton, CaptureButton, InteriorGachaButton, ShopButton,
      ChangeLayoutButton, FriendButton, RankingButton, LikeToVisitUserButton;
  Engine::Ptr<Engine::SceneObject> LikeHistoryFocusImage, InteriorGachaBadge, FriendBadge;
  Engine::Ptr<HotelSubMenu> SubMenu;

  void ShowCurrentHotel(Engine::Ptr<NowHotelRoomHolder> roomHolder);
  void ShowLikes();

 private:
  Engine::Ptr<Engine::Label> _textUserName, _textLikedCount;
  Engine::Ptr<FavoriteIcon> _profileFavIcon;
  Engine::Ptr<HotelRoomSelector> _hotelRoomSelector;
  std::vector<Engine::Ptr<Engine::SceneObject>> _rootsOwn;
  Engine::Ptr<Engine::SceneObject> _rootVisit;
};
