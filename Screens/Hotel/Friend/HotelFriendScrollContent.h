// One dorm in the list of friends: its owner, its likes and its picture.
#pragma once
#include "Screens/Hotel/UserData/UserHotelData.h"

class HotelFriendScrollContent : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const UserHotelData::HotelFriendStatus& dorm, Engine::Action<> onClickLike,
            Engine::Action<> onClickVisit);
  void SetScreenShot(Engine::Picture picture);  // or none
  int64_t FriendUserId() const { return _friendUserId; }

 private:
  Engine::Ptr<Engine::Label> _textUserName, textLikedCount;
  Engine::Ptr<Engine::Image> _imageRoom;
  Engine::Ptr<Engine::SceneObject> _imageBgMask, _textNoImage;
  Engine::Ptr<Engine::Button> _buttonVisit, _buttonLike;
  int64_t _friendUserId = 0;
};
