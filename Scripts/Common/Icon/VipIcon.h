// The player's VIP level on its badge.
#pragma once
#include "Engine/Engine.h"

class VipIcon : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(VipRankIndex, Normal, Bronze, Silver, Gold, Platinum, Black)
  static VipRankIndex GetVipImageIndex(int vipLevel);
  void SetVipImage(int vipLevel);
  void SetButtonAction(std::function<void()> action) { _btnVip->OnlyOnClick(this, std::move(action)); }
  void SetVipWindowAction();

 private:
  Engine::Ptr<Engine::Image> _imgVip;
  Engine::Ptr<Engine::Label> _textVipLevel, _textVipLevelBlack;
  Engine::Ptr<Engine::Button> _btnVip;
};
