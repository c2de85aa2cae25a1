/*
 * Fills one row of the friend list from a dorm's status and shows its picture or a placeholder.
 * Each object is set on or off explicitly, so the row can be filled again for another dorm.
 */
#include "Screens/Hotel/Friend/HotelFriendScrollContent.h"

#include "Scripts/Common/UserData/UserData.h"

using namespace Engine;

COMPONENT(HotelFriendScrollContent)
FIELDS_IN(HotelFriendScrollContent, Component, _textUserName, textLikedCount, _imageRoom, _imageBgMask,
          _textNoImage, _buttonVisit, _buttonLike)

void HotelFriendScrollContent::Init(const UserHotelData::HotelFriendStatus& dorm, Action<> onClickLike,
                                    Action<> onClickVisit) {
  _friendUserId = dorm.UserStatus.user_id;
  // The player's own row gets the mask and loses both buttons, as one can neither visit nor like
  // oneself.
  const bool isOwn = _friendUserId == UserData::Inst().USER_STATUS->user_id;
  _textUserName->text = dorm.UserStatus.name;
  textLikedCount->text = std::to_string(dorm.LikedCount);
  _imageBgMask->SetActive(isOwn);
  for (auto& button : {_buttonVisit, _buttonLike}) button->object()->SetActive(!isOwn);
  _buttonLike->interactable = dorm.CanLike;
  _buttonLike->OnlyOnClick(this, std::move(onClickLike));
  _buttonVisit->OnlyOnClick(this, std::move(onClickVisit));
}
void HotelFriendScrollContent::SetScreenShot(Picture picture) {
  // Both tests come before the move below, after which the picture may be empty.
  _imageRoom->object()->SetActive(bool(picture));
  _textNoImage->SetActive(!picture);
  _imageRoom->sprite = std::move(picture);
}
