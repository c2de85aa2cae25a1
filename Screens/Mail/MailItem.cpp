#include "Screens/Mail/MailItem.h"

#include "Screens/Mail/MailRewardView.h"
#include "Scripts/Common/Network/RowsOf.h"

using namespace Engine;

COMPONENT(MailItem)
FIELDS_IN(MailItem, Component, _rewardIconImage, _messageIconImage, _mailConfirmButton, _textTitle,
          _textDeadline, _textReceive, _textSender, _deadlineTextRoot, _mailRewardView)

void MailItem::Init(const APIResult& mail) {
  bool received = mail.GetValue("status", 0) > 0;
  ActiveGiftMailUI(!RowsOf(mail["gift_list"]).empty());
  _deadlineTextRoot->SetActive(!received);
  _mailConfirmButton->OnlyOnClick(this, [this] {
    if (auto select = OnSelectButton) select();
  });
  _mailRewardView->SetupView(mail, received, IconSize::GOODS);
  _textTitle->text = mail.GetValue("title", "");
  std::string deadline = mail.GetValue("delete_time", "");
  _textDeadline->text = deadline.empty() ? "" : deadline + "<size=20>まで";
  _textReceive->text = mail.GetValue("create_time", "");
  _textSender->text = mail.GetValue("sender", "");
  _rewardIconImage->color = _messageIconImage->color = received ? RECEIVED_COLOR : NOT_RECEIVE_COLOR;
}
void MailItem::ActiveGiftMailUI(bool active) {
  _rewardIconImage->object()->SetActive(active);
  _messageIconImage->object()->SetActive(!active);
}
