// One like that the player's dorm got: from whom, and how long ago.
#pragma once
#include "Engine/Engine.h"

class FavoriteIcon;
struct UserHotelLikeHistory;

class HotelLikeHitstoryItem : public Engine::Component {
 public:
  HAS_FIELDS
  static std::string TimeText(int secondsAgo);
  void Init(const UserHotelLikeHistory& like, Engine::Action<> onClickLike, Engine::Action<> onClickVisit);

 private:
  Engine::Ptr<FavoriteIcon> _favoriteIcon;
  Engine::Ptr<Engine::Label> _textUserName, _textTime;
  Engine::Ptr<Engine::Button> _buttonVisit, _buttonLike;
};
