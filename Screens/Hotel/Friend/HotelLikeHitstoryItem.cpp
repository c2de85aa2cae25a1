#include "Screens/Hotel/Friend/HotelLikeHitstoryItem.h"

#include "Screens/Home/PlayerInfo/PlayerInfoWindow.h"
#include "Screens/Hotel/UserData/UserHotelData.h"
#include "Scripts/Common/Icon/FavoriteIcon.h"

using namespace Engine;

COMPONENT(HotelLikeHitstoryItem)
FIELDS_IN(HotelLikeHitstoryItem, Component, _favoriteIcon, _textUserName, _textTime, _buttonVisit,
          _buttonLike)

std::string HotelLikeHitstoryItem::TimeText(int secondsAgo) {
  constexpr int MINUTE = 60, HOUR = 60 * MINUTE, DAY = 24 * HOUR, MOST_DAYS = 99;
  if (secondsAgo < MINUTE) return "たった今";
  if (secondsAgo < HOUR) return Format("{0}分前", secondsAgo / MINUTE);
  if (secondsAgo < DAY) return Format("{0}時間前", secondsAgo / HOUR);
  return secondsAgo < MOST_DAYS * DAY ? Format("{0}日前", secondsAgo / DAY) : "99日以上前";
}
void HotelLikeHitstoryItem::Init(const UserHotelLikeHistory& like, Action<> onClickLike,
                                 Action<> onClickVisit) {
  _textUserName->text = like.name + "より";
  _textTime->text = TimeText(like.second);
  _favoriteIcon->Init(like.favorite_unit_id, like.favorite_frame_id);
  _favoriteIcon->SetClickEvent([userId = like.from_user_id] { ShowWindow<PlayerInfoWindow>(userId); });
  _buttonLike->interactable = UserHotelData::Inst()->CanLike(like.from_user_id);
  _buttonLike->OnlyOnClick(this, std::move(onClickLike));
  _buttonVisit->OnlyOnClick(this, std::move(onClickVisit));
}
