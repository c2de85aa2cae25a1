/*
 * Lets a ranker answer requests for mutual follows and look through her followers. Init wires the
 * tabs and buttons, then hands the reply to ReadAPIResult, which also takes the replies to Accept
 * and Deny. It replaces the stored requests, the followers and _canAccept and calls UpdateView.
 * That draws from the stored state alone, so a change of tab needs no request. Replies to
 * accepting and denying must therefore carry the same user and follower data as the first one.
 */
#include "Screens/PvpGlory/HallOfFame/PvpGloryHallOfFameRankerWindow.h"

#include "Screens/Pvp/Shared/PvpRows.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryFollowRequestParts.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryFollowerList.h"
#include "Screens/PvpGlory/HallOfFame/PvpGloryPlateCountView.h"
#include "Screens/PvpGlory/UtilPvpGlory.h"
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UI/ToggleTab.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;

COMPONENT(PvpGloryHallOfFameRankerWindow)
FIELDS_IN(PvpGloryHallOfFameRankerWindow, VantorWindow, _followerTab, _rootRequestTabBadge, _rootRequests,
          _rootRewardIcon, _rootNotExistRequest, _templateRequestParts, _plateCountViewMutual,
          _plateCountViewCommon, _textReceivedRewardCount, _textCanReceiveRewardMaxCount,
          _cachedVerticalListRequest, _followers, _buttonAcceptAll, _buttonDenyAll, _buttonClose, _iconScale)

void PvpGloryHallOfFameRankerWindow::Init(const APIResult& reply) {
  _followerTab->Initialize();
  _followerTab->OnChangeTab = Action<int>(this, [this](int) { UpdateView(); });
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  // The ids are gathered when the button is pressed, so they match the requests of the latest
  // reply.
  _buttonAcceptAll->OnlyOnClick(
      this, [this] { return Accept(GetFollowerUserIdList(), "全ての申請をフォローしました"); });
  _buttonDenyAll->OnlyOnClick(
      this, [this] { return Deny("follower_user_id", GetFollowerUserIdList(), "全ての申請を拒否しました"); });
  // The reward icons are made here alone; later replies don't redraw them.
  for (auto& gift : GiftData::SetGiftDataListFromAPIResultList(reply["GiftList"]))
    GiftIcon::Create(_rootRewardIcon)->Init(gift, _iconScale);
  ReadAPIResult(reply);
}
std::vector<UserPvpGloryFollowerRequest> PvpGloryHallOfFameRankerWindow::GetSortedFollowerRequestList(
    const Table<UserPvpGloryFollowerRequest>& all) {
  Requests requests(all.begin(), all.end());
  // Descending, so true comes first: friend in the guild (1,1), other friend (1,0), guild member
  // (0,1), anyone else (0,0). Equals keep the order of the reply.
  std::ranges::stable_sort(requests, std::greater(), [](auto& request) {
    return std::pair(UtilPvpGlory::IsFriend(request.follower_user_id),
                     UtilPvpGlory::IsOwnGuild(request.guild_id));
  });
  return requests;
}
void PvpGloryHallOfFameRankerWindow::ReadAPIResult(const APIResult& reply) {
  auto& user = reply["UserData"];
  const int received = user["ReceivedRewardCount"].Or(0), most = user["CanReceiveRewardMaxCount"].Or(0);
  _requestList =
      GetSortedFollowerRequestList(Table<UserPvpGloryFollowerRequest>(user["UserPublicFollowerRequest"]));
  _followers->Read(reply);
  // Accepting needs both a reward left to receive and a free mutual place: with 3 of 3 received it
  // is barred even if places are free. The followers must be read before this, or the room would
  // be that of the previous reply. Counts missing from the reply become 0 and bar it too.
  _canAccept = received < most && _followers->HasRoomForMutual();
  _textReceivedRewardCount->text = std::to_string(received);
  _textCanReceiveRewardMaxCount->text = std::to_string(most);
  UpdateView();
}
void PvpGloryHallOfFameRankerWindow::UpdateView() {
  const int tab = _followerTab->CurrentTabIndex();
  _followers->ShowCounts(_plateCountViewMutual, _plateCountViewCommon);
  // The badge doesn't depend on the tab, so waiting requests are noticed from the follower tabs as
  // well.
  _rootRequestTabBadge->SetActive(!_requestList.empty());
  _rootRequests->SetActive(tab == TabIndexRequest);
  _followers->object()->SetActive(tab != TabIndexRequest);
  // On the other tabs the index is itself the follow type, so it goes to the list unchanged.
  if (tab != TabIndexRequest) return _followers->Show(tab);
  _rootNotExistRequest->SetActive(_requestList.empty());
  _buttonAcceptAll->interactable = _canAccept && !_requestList.empty();
  _buttonDenyAll->interactable = !_requestList.empty();
  // The number of rows is fixed now, but the rows read _requestList when they are filled. After
  // the list is replaced, this must run again before rows are drawn, which ReadAPIResult and the
  // tab handler see to.
  PvpRows::Recycle(this, _cachedVerticalListRequest, _templateRequestParts, int(_requestList.size()),
                   [this](Ptr<Element> row, int index) {
                     ShowRequest(row->Get<PvpGloryFollowRequestParts>(), _requestList[index]);
                   });
}
void PvpGloryHallOfFameRankerWindow::ShowRequest(const Ptr<PvpGloryFollowRequestParts>& row,
                                                 const UserPvpGloryFollowerRequest& request) {
  // The id and name are copied into the handlers, because `request` points into _requestList,
  // which the next reply replaces.
  const Value id = request.follower_user_id;
  row->Set(request, _canAccept,
           {this, [this, id, name = request.name] { return Accept(id, name + "をフォローしました"); }},
           {this, [this, id] { return Deny("delete_user_id", id, "相互フォロー申請を拒否しました"); }});
}
// Gives the ids in the order shown, such as "12,7,30". With no requests it would be empty, but
// both buttons that use it are disabled then.
std::string PvpGloryHallOfFameRankerWindow::GetFollowerUserIdList() const {
  std::vector<int64_t> ids;
  for (auto& request : _requestList) ids.push_back(request.follower_user_id);
  return Join(",", ids);
}
// Takes one id or a joined list under the same key. The parameters are values because they must
// outlast the wait for the server.
Task<> PvpGloryHallOfFameRankerWindow::Accept(Value userIds, std::string notice) {
  const APIResult reply = co_await Server::Change("PvpGlory", "acceptMutual", {{"follower_user_id", userIds}},
                                                  {.onError = UtilPvpGlory::GetOnApiFollowError()})
                              .With(token());
  ReadAPIResult(reply);
  // The window is already up to date behind the notice, and the gifts come after it. The reply is
  // copied, as this coroutine has ended by then.
  Tell(notice).Then([reply] { UtilPvpGlory::ShowGifts(reply, "報酬受取"); });
}
// The key differs by case: a single denial sends "delete_user_id", denying all sends
// "follower_user_id" with the joined list.
Task<> PvpGloryHallOfFameRankerWindow::Deny(std::string key, Value userIds, std::string notice) {
  ReadAPIResult(co_await Server::Change("PvpGlory", "denyMutual", {{key, userIds}}).With(token()));
  Tell(notice);
}
