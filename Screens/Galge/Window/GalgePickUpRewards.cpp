#include "Screens/Galge/Window/GalgePickUpRewards.h"

#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(GalgePickUpRewards)
FIELDS_IN(GalgePickUpRewards, Component, _icons, _buttonDetail)

void GalgePickUpRewards::Show(const GalgeRewardData::Rewards& rewards,
                              GalgeRewardWindow::WindowParam details) {
  for (size_t i = 0; i < _icons.size(); ++i) {
    _icons[i]->object()->SetActive(i < rewards.size());
    if (i >= rewards.size()) continue;
    _icons[i]->Init(rewards[i].GiftData, IconSize::GOODS);
    _icons[i]->SetSelectIndicatorActive(rewards[i].IsReceived);
  }
  _buttonDetail->OnlyOnClick(this,
                             [details = std::move(details)] { ShowWindow<GalgeRewardWindow>(details); });
}
