#include "Screens/Assistant/QuickChores.h"

#include "Screens/Assistant/AssistantDesk.h"
#include "Screens/UserRanking/UserRankingAPI.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/ContentLock.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/UserData/UserItemManager.h"
#include "Scripts/Common/UserData/UserStatus.h"
#include "Scripts/Const/UserConst.h"

using namespace Engine;

Task<> QuickChores::SendGoodToTotalPowerRanker(AssistantRun::Ref run) {
  constexpr size_t PLACES = 3;
  run->Say("ランキング上位の方に賞賛を送ります");
  const APIResult reply = co_await run->Ask("UserRanking", "getRankingData",
                                            {{"rankingId", int(UserRankingConst::MenuEnum::TOTAL_POWER)},
                                             {"serverId", UserData::Inst().USER_STATUS->server_id}});
  const auto ranking = reply["UserRanking"]["RANKING_TOTAL_POWER"]["RankingList"].Rows();
  co_await run->Pause();
  for (size_t place = 0; place < PLACES; ++place) {
    if (place >= ranking.size()) {
      run->Say("送信する相手がいませんでした");
    } else if (ranking[place]["can_like"].Or(0) == 0) {
      run->Say("既に賞賛していました");
    } else {
      const APIResult liked = co_await run->Do("UserRanking", "addLiked",
                                               {{"targetUserId", ranking[place]["user_id"].Or(int64_t(0))}});
      UserRankingAPI::Inst().CanLikeTopUser = false;
      auto gifts = GrantedBy(liked);
      gifts.added.insert(gifts.added.end(), gifts.sent.begin(), gifts.sent.end());
      run->ShowRewards(gifts.added);
    }
    co_await run->Pause();
  }
}

Task<> QuickChores::SendAndRecieveFriendPoint(AssistantRun::Ref run) {
  constexpr int POINTS = AppConstData::Item::ItemId::FRIEND_GACHAPOINT;
  const int64_t before = UserItemManager::GetAmount(POINTS, true);
  const APIResult reply = co_await run->Do("Friend", "FriendPointAll");
  if (const int64_t gain = UserItemManager::GetAmount(POINTS, true) - before; gain > 0)
    run->ShowRewards({{GiftData::GiftType::ITEM, POINTS, gain}});
  else
    run->Say(reply["ResultMessage"].Or(""));
  co_await run->Pause();
}

Task<> QuickChores::RecievePvpHighReward(AssistantRun::Ref run) {
  const APIResult reply = co_await run->Do("PvpHigh", "aquireArenaCoin");
  const auto gifts = GrantedBy(reply["Gift"]);
  if (gifts.added.empty() && gifts.sent.empty())
    run->Say("獲得できる報酬がありませんでした");
  else
    run->ShowRewards(gifts.added.empty() ? gifts.sent : gifts.added);
  co_await run->Pause();
}

Task<> QuickChores::SendGoodToHotel(AssistantRun::Ref run) {
  if (!ContentLock::IsOpen(AppConstData::ContentRelease::ContentID::CONTENT_ID_HOTEL_TOP))
    co_return run->Say("アイドル寮はまだ開放されていません");
  const APIResult reply = co_await run->Do("Hotel", "sendLikeToAllFriends");
  if (auto gifts = reply["RewardList"].Rows<GiftData>(); gifts.empty())
    run->Say("既に「いいね！」をしていました");
  else
    run->ShowRewards(std::move(gifts));
}
