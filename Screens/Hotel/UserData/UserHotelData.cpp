/*
 * Takes in the dorm part of a server reply and answers questions about friends from it.
 * SetUserData refreshes everything; the two hotels keep their old value when the reply has none,
 * while the lists and the gift flag are replaced even then.
 */
#include "Screens/Hotel/UserData/UserHotelData.h"

#include "Engine/Data/Find.h"
#include "Screens/Hotel/HotelConst.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Network/ReadReply.h"
#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

std::string UserHotel::GetHotelScreenShotName() const {
  return std::to_string(screen_shot_id) + HotelConst::SCREEN_SHOT_FILE_NAME;
}

void UserHotelData::SetUserData(const APIResult& userData) {
  UpdateMyHotelData(userData);
  UpdateCurrentHotelData(userData);
  UpdateFriendUserStatus(userData);
  GuildMemberUserStatusList = userData["GuildMemberUserStatus"].Rows<UserStatus>();
  GuildMemberHotelList = userData["GuildMemberHotel"].Rows<UserHotel>();
  FriendHotelList = userData["FriendHotel"].Rows<UserHotel>();
  CanReceiveVisitGift = userData["CanReceiveVisitGift"].Or(0) == 1;
  UserHotelLikeHistoryList = userData["LikeHistory"].Rows<UserHotelLikeHistory>();
}
void UserHotelData::UpdateFriendUserStatus(const APIResult& userData) {
  FriendUserStatusList.clear();
  for (auto& entry : userData["FriendStatus"].Rows())
    FriendUserStatusList.push_back(
        {entry["UserStatus"].As<UserStatus>(), entry["LikedCount"].Or(0), entry["CanLike"].Or(0) == 1});
}
void UserHotelData::UpdateMyHotelData(const APIResult& userData) {
  if (userData.ContainsKey("UserHotel")) MyHotel = userData["UserHotel"].As<UserHotel>();
}
// Reads the same key as UpdateMyHotelData, so SetUserData makes both hotels the same; called
// alone, it changes the current hotel and leaves the player's own.
void UserHotelData::UpdateCurrentHotelData(const APIResult& userData) {
  if (userData.ContainsKey("UserHotel")) CurrentHotel = userData["UserHotel"].As<UserHotel>();
}

// The result points into FriendUserStatusList, so it must not be kept past the next update; null
// for a user who is not in it.
const UserHotelData::HotelFriendStatus* UserHotelData::FindFriend(int64_t userId) const {
  return FindBy(FriendUserStatusList, [](auto& f) { return f.UserStatus.user_id; }, userId);
}
bool UserHotelData::CanLike(int64_t userId) const {
  auto* status = FindFriend(userId);
  return status && status->CanLike;
}
