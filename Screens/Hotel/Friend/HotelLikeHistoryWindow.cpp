#include "Screens/Hotel/Friend/HotelLikeHistoryWindow.h"

#include "Screens/Hotel/Friend/HotelFriendActions.h"
#include "Screens/Hotel/Friend/HotelLikeHitstoryItem.h"
#include "Screens/Hotel/Requests/HotelLikeRoomAdapter.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Network/Server.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;

COMPONENT(HotelLikeHistoryWindow)
FIELDS_IN(HotelLikeHistoryWindow, VantorWindow, _textLikeCount, _cachedList, _itemTemplate, _notExist,
          _btnClose, _btnAllLike)

void HotelLikeHistoryWindow::Init(Action<> onClickLike) { _onClickLike = onClickLike; }
std::vector<int64_t> HotelLikeHistoryWindow::LikeableLikers() {
  auto& dorms = *UserHotelData::Inst();
  std::vector<int64_t> ids;
  for (auto& status : dorms.FriendUserStatusList) {
    const int64_t id = status.UserStatus.user_id;
    if (status.CanLike &&
        std::ranges::count(dorms.UserHotelLikeHistoryList, id, &UserHotelLikeHistory::from_user_id))
      ids.push_back(id);
  }
  return ids;
}

Task<> HotelLikeHistoryWindow::Prepare(Token token) {
  const auto reply = co_await Server::Change("Hotel", "getLikeHistory").With(token);
  auto& dorms = *UserHotelData::Inst();
  dorms.UserHotelLikeHistoryList = ReadRecords<UserHotelLikeHistory>(reply["LikeHistory"]);
  _textLikeCount->text = std::to_string(dorms.MyHotel.like_count);
  _btnClose->OnlyOnClick(this, [this] { Close(); });
  _btnAllLike->OnlyOnClick(this, &HotelLikeHistoryWindow::OnClickAllLike);
  _cachedList->Init(_itemTemplate);
  _cachedList->OnShowItem.Add(this, &HotelLikeHistoryWindow::SetContent);
  UpdateView();
}
void HotelLikeHistoryWindow::UpdateView() {
  auto& history = UserHotelData::Inst()->UserHotelLikeHistoryList;
  _btnAllLike->interactable = !LikeableLikers().empty();
  _notExist->SetActive(history.empty());
  _cachedList->SetItemCount(int(history.size()), 0, false);
}
void HotelLikeHistoryWindow::SetContent(Ptr<Element> cell, int index) {
  const auto like = UserHotelData::Inst()->UserHotelLikeHistoryList[index];
  cell->Get<HotelLikeHitstoryItem>()->Init(
      like, {this, [=, this] { return AfterLike(HotelFriendActions::Like(like.from_user_id, like.name)); }},
      {this, [=, this] { return HotelFriendActions::AskToVisit(like.from_user_id, this); }});
}

void HotelLikeHistoryWindow::OnClickAllLike() {
  const auto targets = LikeableLikers();
  if (targets.empty()) return HotelFriendActions::TellThereIsNobodyToLike();
  AfterLike(HotelFriendActions::LikeMany(HotelLikeRoomAdapter::DoBulkLike(targets))).Forget();
}
Task<> HotelLikeHistoryWindow::AfterLike(Task<> like) {
  co_await like.With(token());
  _onClickLike();
  UpdateView();
}
