/*
 * Lists the player's own dorm and then the friends' dorms, with buttons to visit and like. Prepare
 * builds the list once the like counts are reset, and each like rebuilds it through AfterLike.
 * Screenshots arrive later and are kept by user id, so a rebuilt row takes its picture from the
 * cache.
 */
#include "Screens/Hotel/Friend/HotelFriendWindow.h"

#include "Screens/Hotel/Friend/HotelFriendActions.h"
#include "Screens/Hotel/Friend/HotelFriendScrollContent.h"
#include "Screens/Hotel/HotelConst.h"
#include "Screens/Hotel/Requests/HotelLikeRoomAdapter.h"
#include "Scripts/Common/UI/CachedVerticalList.h"
#include "Scripts/Common/UserData/UserData.h"
#include "Scripts/Common/Window/Tell.h"

using namespace Engine;
using Dorm = UserHotelData::HotelFriendStatus;

COMPONENT(HotelFriendWindow)
FIELDS_IN(HotelFriendWindow, VantorWindow, _cachedList, _scrollContentTemplate, _btn_close, _btn_likeAll)

static bool ExistCanLikeFriend() {
  return std::ranges::any_of(UserHotelData::Inst()->FriendUserStatusList, &Dorm::CanLike);
}

void HotelFriendWindow::Init(Action<> onClickDoLike) { _onClickDoLike = onClickDoLike; }
Task<> HotelFriendWindow::Prepare(Token token) {
  _btn_close->OnlyOnClick(this, [this] { Close(); });
  _btn_likeAll->OnlyOnClick(this, &HotelFriendWindow::LikeAll);
  co_await HotelLikeRoomAdapter::ResetLikeCount().With(token);
  _cachedList->Init(_scrollContentTemplate);
  UpdateView();
}
void HotelFriendWindow::UpdateView() {
  _btn_likeAll->interactable = ExistCanLikeFriend();
  auto& all = *UserHotelData::Inst();
  // A copy, so the own dorm can be put in front without entering the shared list of friends, which
  // also decides whether anyone can be liked.
  auto dorms = all.FriendUserStatusList;
  dorms.insert(dorms.begin(), Dorm{*UserData::Inst().USER_STATUS, all.MyHotel.like_count});
  _cachedList->Show<HotelFriendScrollContent>(std::move(dorms), [this](auto& content, const Dorm& dorm) {
    const int64_t id = dorm.UserStatus.user_id;
    content.Init(
        dorm,
        {this,
         [=, this, name = dorm.UserStatus.name] { return AfterLike(HotelFriendActions::Like(id, name)); }},
        {this, [=, this] { Visit(id); }});
    content.SetScreenShot(ScreenShotOf(id));
  });
}
Picture HotelFriendWindow::ScreenShotOf(int64_t userId) {
  if (auto* known = _cacheScreenShots.Find(userId)) return *known;
  // The empty entry marks the picture as asked for, so further calls during the load start no
  // second one. If none arrives, the row stays without a picture.
  _cacheScreenShots.Set(userId, {});
  const Action<Picture> arrived(this, [this, userId](Picture picture) {
    _cacheScreenShots.Set(userId, picture);
    _cachedList->ForEach<HotelFriendScrollContent>([&](auto content) {
      // Rows may have been filled anew since the request, so the row is found by its user id.
      if (content->FriendUserId() == userId) content->SetScreenShot(picture);
    });
  });
  Common::Inst()
      ->NetManager->LoadTexture(std::to_string(userId) + HotelConst::SCREEN_SHOT_FILE_NAME, arrived)
      .Forget();
  // Read again, in case the picture arrived during the call above.
  return _cacheScreenShots.At(userId);
}

void HotelFriendWindow::Visit(int64_t userId) {
  if (userId == UserHotelData::Inst()->CurrentHotel.user_id) return void(Tell("訪問中です"));
  HotelFriendActions::AskToVisit(userId, this).Forget();
}
void HotelFriendWindow::LikeAll() {
  if (!ExistCanLikeFriend()) return HotelFriendActions::TellThereIsNobodyToLike();
  AfterLike(HotelFriendActions::LikeMany(HotelLikeRoomAdapter::DoLikeToAllFriends())).Forget();
}
Task<> HotelFriendWindow::AfterLike(Task<> like) {
  co_await like.With(token());
  // The opener is told first, then the rows and the like-all button are rebuilt from the changed
  // data.
  _onClickDoLike();
  UpdateView();
}
