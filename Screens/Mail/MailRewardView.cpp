#include "Screens/Mail/MailRewardView.h"

#include "Scripts/Common/Icon/GiftIcon.h"
#include "Scripts/Common/Window/AcquirableRewardWindow.h"

using namespace Engine;

COMPONENT(MailRewardView)
FIELDS_IN(MailRewardView, Component, _giftIcon, _rewardInfoButton)

void MailRewardView::SetupView(const APIResult& mail, bool isReceived, float iconScale) {
  auto gifts = mail["gift_list"].Rows<GiftData>();
  object()->SetActive(!gifts.empty());
  if (gifts.empty()) return;
  _giftIcon->Init(GiftData::MergeSameGift(gifts)[0], iconScale);
  _giftIcon->SetSelectIndicatorActive(isReceived);
  _rewardInfoButton->OnlyOnClick(this, [gifts, isReceived] {
    AcquirableRewardWindowSwitcher::Create(gifts, isReceived ? "受取済" : "獲得できる報酬", isReceived);
  });
}
