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
  GuildMemberUserStatusList = ReadRecords<UserStatus>(userData["GuildMemberUserStatus"]);
  GuildMemberHotelList = ReadRecords<UserHotel>(userData["GuildMemberHotel"]);
  FriendHotelList = ReadRecords<UserHotel>(userData["FriendHotel"]);
  CanReceiveVisitGift = userData.GetValue<int>("CanReceiveVisitGift") == 1;
  UserHotelLikeHistoryList = ReadRecords<UserHotelLikeHistory>(userData["LikeHistory"]);
}
void UserHotelData::UpdateFriendUserStatus(const APIResult& userData) {
  FriendUserStatusList.clear();
  for (auto& entry : userData.GetNestResultList("FriendStatus"))
    FriendUserStatusList.push_back({FromReply<UserStatus>(entry["UserStatus"]),
                                    entry.GetValue<int>("LikedCount"), entry.GetValue<int>("CanLike") == 1});
}
void UserHotelData::UpdateMyHotelData(const APIResult& userData) {
  if (userData.ContainsKey("UserHotel")) MyHotel = FromReply<UserHotel>(userData["UserHotel"]);
}
void UserHotelData::UpdateCurrentHotelData(const APIResult& userData) {
  if (userData.ContainsKey("UserHotel")) CurrentHotel = FromReply<UserHotel>(userData["UserHotel"]);
}

const UserHotelData::HotelFriendStatus* UserHotelData::FindFriend(int64_t userId) const {
  return FindBy(FriendUserStatusList, [](auto& f) { return f.UserStatus.user_id; }, userId);
}
bool UserHotelData::CanLike(int64_t userId) const {
  auto* status = FindFriend(userId);
  return status && status->CanLike;
}
