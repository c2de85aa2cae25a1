#include "Screens/Global/GlobalBadgeUtil.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/UserRanking/UserRankingAPI.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstItem.h"
#include "Scripts/Common/MasterData/MstNotice.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserEvent.h"
#include "Scripts/Common/UserData/UserStatus.h"

bool GlobalBadgeUtil::CanGrantIdol(const MstItem& item, int64_t amount) {
  if (amount < std::max<int64_t>(item.necessary_amount, 1)) return false;
  using Type = AppConstData::Item::ItemType;
  const Type type = Type(item.type);
  return type == Type::GET_SELECT_UNIT || type == Type::GET_RANDOM_UNIT ||
         type == Type::GET_RANDOM_UNIT_CAMP_GRADE;
}
bool GlobalBadgeUtil::HasPresentWaiting(const MstNotice& notice) {
  const auto now = ServerTimeKeeper::Inst().Now();
  return notice.item_id >= 1 && notice.open_time <= now && now < notice.close_time &&
         !UserData::Inst().USER_NOTICE_RECEIVE_LIST.Find(&UserNoticeReceive::notice_id, notice.notice_id);
}

bool GlobalBadgeUtil::ShouldBagItemBadge() {
  for (auto [itemId, amount] : UserItemManager::GetHasItemEnumerator()) {
    auto* item = MasterData::Inst().MASTER_ITEM_LIST.Find(itemId);
    if (item && CanGrantIdol(*item, amount)) return true;
  }
  return false;
}
bool GlobalBadgeUtil::ShouldEventBadge() {
  return UserEventStatus::IsNotify() ||
         std::ranges::any_of(MasterData::Inst().MASTER_NOTICE_LIST, HasPresentWaiting);
}
bool GlobalBadgeUtil::ShouldFriendBadge() {
  auto& user = UserData::Inst();
  return user.HasFriendRequest() || user.IsFriendPointBadgeActive;
}
bool GlobalBadgeUtil::ShouldRankingBadge() {
  return ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_USER_RANKING) &&
         !UserRankingAPI::IsOpenUserRankingToday();
}
