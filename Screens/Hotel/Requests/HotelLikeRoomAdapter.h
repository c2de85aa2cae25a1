// Likes for the dorms of other players. The replies are merged, the friends' like states included, and handed
// on for their "RewardList"; a dropped request ends its caller as cancelled.
#pragma once
#include "Screens/Hotel/HotelConst.h"
#include "Scripts/Common/Network/APIResult.h"

class HotelLikeRoomAdapter {
 public:
  static Engine::Task<APIResult> DoLike(
      int64_t targetUserId, HotelConst::RoomLikePageId pageId = HotelConst::RoomLikePageId::FRIEND);
  static Engine::Task<APIResult> DoLikeToAllFriends();
  static Engine::Task<APIResult> DoBulkLike(const std::vector<int64_t>& targetUserIds);
  static Engine::Task<> ResetLikeCount();

  // Shows a short notice, and after it what the like has brought.
  static void ShowResult(std::string notice, const APIResult& reply);
};
