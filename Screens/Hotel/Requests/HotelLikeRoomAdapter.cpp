#include "Screens/Hotel/Requests/HotelLikeRoomAdapter.h"

#include "Screens/Global/GlobalFooter.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserHotel.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

static Task<APIResult> Like(std::string operation, NetManager::Parameters post) {
  const APIResult reply = co_await Server::Change("Hotel", operation, post);
  if (auto* dorm = UserHotelData::Find()) dorm->UpdateFriendUserStatus(reply["UserData"]);
  co_return reply;
}
Task<APIResult> HotelLikeRoomAdapter::DoLike(int64_t targetUserId, HotelConst::RoomLikePageId pageId) {
  return Like("sendLike", {{"target_user_id", targetUserId}, {"page_id", int(pageId)}});
}
Task<APIResult> HotelLikeRoomAdapter::DoLikeToAllFriends() { return Like("sendLikeToAllFriends", {}); }
Task<APIResult> HotelLikeRoomAdapter::DoBulkLike(const std::vector<int64_t>& targetUserIds) {
  return Like("sendBulkLike", {{"target_user_ids", Join(",", targetUserIds)}});
}
Task<> HotelLikeRoomAdapter::ResetLikeCount() {
  const APIResult reply = co_await Server::Change("Hotel", "resetLikeCount");
  auto& user = UserData::Inst();
  user.USER_HOTEL_LIKE_LIST = reply["UserHotelLike"].As<RecordList<UserHotelLike>>();
  Common::Inst()->GlobalFooter()->SetHotelBadge(user.HasHotelBadge());
}

void HotelLikeRoomAdapter::ShowResult(std::string notice, const APIResult& reply) {
  Tell(std::move(notice)).Then([gifts = reply["RewardList"].Rows<GiftData>()] {
    if (!gifts.empty()) ShowRewards({.added = gifts});
  });
}
