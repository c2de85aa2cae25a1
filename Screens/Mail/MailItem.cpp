#include "Screens/Mail/MailItem.h"

#include "Screens/Mail/MailRewardView.h"
#include "Scripts/Common/Network/APIResult.h"

using namespace Engine;

COMPONENT(MailItem)
FIELDS_IN(MailItem, Component, _rewardIconImage, _messageIconImage, _mailConfirmButton, _textTitle,
          _textDeadline, _textReceive, _textSender, _deadlineTextRoot, _mailRewardView)

void MailItem::Init(const APIResult& mail) {
  bool received = mail["status"].Or(0) > 0;
  ActiveGiftMailUI(!mail["gift_list"].IsEmpty());
  _deadlineTextRoot->SetActive(!received);
  _mailConfirmButton->OnlyOnClick(this, [this] {
    if (auto select = OnSelectButton) select();
  });
  _mailRewardView->SetupView(mail, received, IconSize::GOODS);
  _textTitle->text = mail["title"].Or("");
  std::string deadline = mail["delete_time"].Or("");
  _textDeadline->text = deadline.empty() ? "" : deadline + "<size=20>まで";
  _textReceive->text = mail["create_time"].Or("");
  _textSender->text = mail["sender"].Or("");
  _rewardIconImage->color = _messageIconImage->color = received ? RECEIVED_COLOR : NOT_RECEIVE_COLOR;
}
void MailItem::ActiveGiftMailUI(bool active) {
  _rewardIconImage->object()->SetActive(active);
  _messageIconImage->object()->SetActive(!active);
}
