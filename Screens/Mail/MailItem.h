// One row of the mail box.
#pragma once
#include "Engine/Engine.h"
#include "Scripts/Common/Network/APIResult.h"

class MailRewardView;

class MailItem : public Engine::Component {
 public:
  HAS_FIELDS
  std::function<void()> OnSelectButton;
  void Init(const APIResult& mail);

 private:
  static constexpr Engine::Color NOT_RECEIVE_COLOR{255, 170, 45}, RECEIVED_COLOR{205, 205, 220, 128};
  void ActiveGiftMailUI(bool active);
  Engine::Ptr<Engine::Graphic> _rewardIconImage, _messageIconImage;
  Engine::Ptr<Engine::Button> _mailConfirmButton;
  Engine::Ptr<Engine::Label> _textTitle, _textDeadline, _textReceive, _textSender;
  Engine::Ptr<Engine::SceneObject> _deadlineTextRoot;
  Engine::Ptr<MailRewardView> _mailRewardView;
};
