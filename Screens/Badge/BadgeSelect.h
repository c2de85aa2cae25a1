// One owned badge in the editor's list.
#pragma once
#include "Scripts/Common/UserData/UserStatus.h"

class BadgeSelect : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const ::UserBadge& userBadge, Engine::Action<> onClick);
  int BadgeId() const { return _badgeId; }
  // Pages count from 0; it is on none when `page` is negative.
  void ShowPlace(int page, int pageInView);

 private:
  Engine::Ptr<Engine::SceneObject> _objSelected;
  Engine::Ptr<Engine::Image> _imgBadge;
  Engine::Ptr<Engine::Label> _selectIndex;
  Engine::Ptr<Engine::Button> _btnSelf;
  int _badgeId = 0;
};
