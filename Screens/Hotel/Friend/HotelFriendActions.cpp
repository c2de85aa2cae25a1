/*
 * Holds the steps that lists of dorms share: asking before a visit, and sending likes and showing
 * what they brought. Each task waits for the player or the server before it goes on.
 */
#include "Screens/Hotel/Friend/HotelFriendActions.h"

#include "Screens/Hotel/EntryPoints/HotelVisitLauncher.h"
#include "Screens/Hotel/Requests/HotelLikeRoomAdapter.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/Window/AskYesNo.h"
#include "Scripts/Common/Window/ShowRewards.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

Task<> HotelFriendActions::AskToVisit(int64_t userId, Ptr<VantorWindow> list) {
  if (!co_await AskYesNo({.Title = "確認", .Message = "このプレイヤーに訪問しますか？"}).With(list->token()))
    co_return;
  co_await HotelVisitLauncher::Inst()->OpenAsync(userId);
  // The list may have been destroyed while the visit was loading, so it is tested again before it
  // is closed.
  if (list) list->Close();
}
Task<> HotelFriendActions::Like(int64_t userId, std::string name) {
  HotelLikeRoomAdapter::ShowResult(name + "さんに「いいね！」しました",
                                   co_await HotelLikeRoomAdapter::DoLike(userId));
}
Task<> HotelFriendActions::LikeMany(Task<APIResult> request) {
  const auto reply = co_await request;
  // A reply without rewards opens no window.
  if (auto gifts = reply["RewardList"].Rows<GiftData>(); !gifts.empty())
    ShowRewards({.added = std::move(gifts)});
}
void HotelFriendActions::TellThereIsNobodyToLike() { Tell("いいね！できるプレイヤーがいません"); }
