// The first reward of a mail, and a button that shows them all.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

class GiftIcon;

class MailRewardView : public Engine::Component {
 public:
  HAS_FIELDS
  void SetupView(const APIResult& mail, bool isReceived, float iconScale);  // a mail without rewards hides it

 private:
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Button> _rewardInfoButton;
};
