// The player's VIP level on its badge.
#pragma once
#include "Engine/Engine.h"

class VipIcon : public Engine::Component, public Engine::SelfBuilt {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(VipRankIndex, Normal, Bronze, Silver, Gold, Platinum, Black)
  static VipRankIndex GetVipImageIndex(int vipLevel);
  void SetVipImage(int vipLevel);
  void SetButtonAction(std::function<void()> action) { _btnVip->OnlyOnClick(this, std::move(action)); }
  void SetVipWindowAction();
  void Build(const std::string&) override;

 private:
  Engine::Ptr<Engine::Image> _imgVip;
  Engine::Ptr<Engine::Label> _textVipLevel, _textVipLevelBlack;
  Engine::Ptr<Engine::Button> _btnVip;
};

// How close an idol has become, as a number.
class CharacterTrustLevelView : public Engine::Component {
 public:
  FIELDS(_txt_level)
  void Show(int level) { _txt_level->text = Engine::Format("{0:#0}", level); }

 private:
  Engine::Ptr<Engine::Label> _txt_level;
};
