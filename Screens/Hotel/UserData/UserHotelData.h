// What the dorm screen knows of the player's dorm, of the one on show, and of those of other players.
#pragma once
#include "Engine/Data/Written.h"
#include "Screens/Hotel/HotelStore.h"
#include "Scripts/Common/UserData/UserStatus.h"

class APIResult;
class HotelInteriorObject;

// The summary of a dorm.
struct UserHotel {
  int64_t user_id = 0;
  int like_count = 0;
  int64_t total_power = 0;
  int screen_shot_id = 0;
  int main_room_id = 0;  // which visitors see first; 0 is the first room
  int interior_cap_up_count = 0, max_interior_amount = 0, is_open_size_m = 0, is_open_size_l = 0;
  FIELDS(user_id, like_count, total_power, screen_shot_id, main_room_id, interior_cap_up_count,
         max_interior_amount, is_open_size_m, is_open_size_l)

  std::string GetHotelScreenShotName() const;
};

// A like that the player's dorm got, so many seconds ago.
struct UserHotelLikeHistory {
  int64_t from_user_id = 0;
  int second = 0;
  Engine::Written name;
  int favorite_unit_id = 0, favorite_frame_id = 0;
  FIELDS(from_user_id, second, name, favorite_unit_id, favorite_frame_id)
};

// A saved layout.
struct UserHotelMyset {
  int64_t user_id = 0;
  int set_id = 0;
  int room_size = 0;  // the shape that it was saved for
  std::string interior_info;
  int floor = 0, wall = 0, background = 0;
  Engine::Written name;
  FIELDS(user_id, set_id, room_size, interior_info, floor, wall, background, name)
};

class UserHotelData : public HotelStore<UserHotelData> {
 public:
  struct HotelFriendStatus {
    ::UserStatus UserStatus;
    int LikedCount = 0;
    bool CanLike = false;
  };

  int CurrentMyRoomId = 0;  // the room on show, whoever's it is
  UserHotel MyHotel, CurrentHotel;
  UserStatus CurrentHotelUserStatus;
  std::vector<UserStatus> GuildMemberUserStatusList;
  std::vector<HotelFriendStatus> FriendUserStatusList;
  std::vector<UserHotel> GuildMemberHotelList, FriendHotelList;
  std::vector<UserHotelLikeHistory> UserHotelLikeHistoryList;
  bool CanReceiveVisitGift = false;
  std::vector<UserHotelMyset> HotelMySetList;
  Engine::PtrList<HotelInteriorObject> NewInteriorObjects;  // put down during the running edit
  int CurrentRoomInteriorCount = 0;

  // Each reads the "UserData" map of a reply.
  void SetUserData(const APIResult& userData);
  void UpdateFriendUserStatus(const APIResult& userData);
  void UpdateMyHotelData(const APIResult& userData);
  void UpdateCurrentHotelData(const APIResult& userData);

  bool IsVisiting() const { return CurrentHotel.user_id != MyHotel.user_id; }
  const HotelFriendStatus* FindFriend(int64_t userId) const;
  bool CanLike(int64_t userId) const;  // only a friend's dorm can be liked
};
