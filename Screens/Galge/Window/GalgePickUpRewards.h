// The first few of a story's rewards, with the way to all of them.
#pragma once
#include "Screens/Galge/Window/GalgeRewardWindow.h"

class GiftIcon;

class GalgePickUpRewards : public Engine::Component {
 public:
  HAS_FIELDS
  void Show(const GalgeRewardData::Rewards& rewards, GalgeRewardWindow::WindowParam details);

 private:
  std::vector<Engine::Ptr<GiftIcon>> _icons;
  Engine::Ptr<Engine::Button> _buttonDetail;
};
