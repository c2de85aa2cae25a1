#include "Screens/PvpGlory/UtilPvpGlory.h"

#include "Libraries/Orrel/Utils/ServerTimeKeeper.h"
#include "Screens/Pvp/Shared/PvpScreen.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/ResultCode.h"
#include "Scripts/Common/UserAccount.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

using AppConstData::Item::ItemId;

static const char* FollowRefusal(ResultCode code) {
  switch (code) {
    case ResultCode::PVP_GLORY_CANNOT_FOLLOW:
      return "フォローに失敗しました";
    case ResultCode::PVP_GLORY_INVALID_SEASON_ID:
      return "不正な操作が検出されました";
    case ResultCode::PVP_GLORY_ACCEPT_COUNT_OVER:
      return "フォロワーの最大数を超えているため承認できませんでした";
    case ResultCode::PVP_GLORY_ALREADY_REQUEST_ACCEPTED:
      return "このフォローリクエストは既に承認されています";
    default:
      return nullptr;
  }
}

bool UtilPvpGlory::IsSelf(int64_t userId) { return userId == UserData::Inst().USER_STATUS->user_id; }
bool UtilPvpGlory::IsFriend(int64_t userId) {
  return std::ranges::count(USER_FIREND_ID_LIST_FOR_PVP_GLORY, userId) > 0;
}
bool UtilPvpGlory::IsOwnGuild(int64_t guildId) {
  return guildId != 0 && guildId == UserData::Inst().USER_STATUS->guild_id;
}
std::string UtilPvpGlory::ServerName(int serverId) {
  return serverId < 1 ? "" : Common::Inst()->AccountManager->GetServerNameAndPrefix(serverId);
}
TimeSpan UtilPvpGlory::TimeLeft(const UserPublicPvpGloryFollow& follow) {
  return std::max(follow.follow_time.AddSeconds(FOLLOW_SECOND) - ServerTimeKeeper::Inst().Now(), TimeSpan());
}
NetManager::ErrorPredicate UtilPvpGlory::GetOnApiFollowError() {
  return [](const NetManager::ResultInfo& result) {
    auto* notice = FollowRefusal(result.Code);
    if (notice) Tell(notice).Then([] { Common::Inst()->WindowManager->CloseAllWindow().Forget(); });
    return notice != nullptr;
  };
}
bool UtilPvpGlory::ShowGifts(const APIResult& reply, const char* title) {
  auto gifts = GrantedBy(reply);
  if (gifts.added.empty()) return false;
  UpdateCounters();
  ShowRewards(gifts, {.Title = title});
  return true;
}
void UtilPvpGlory::UpdateCounters() {
  PvpScreen::UpdateCounter(ItemId::PVP_GLORY_COIN);
  PvpScreen::UpdateCounter(ItemId::INFLUENCE_POINT);
}
