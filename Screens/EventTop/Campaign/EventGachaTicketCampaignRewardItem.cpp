#include "Screens/EventTop/Campaign/EventGachaTicketCampaignRewardItem.h"

#include "Scripts/Common/Icon/GiftIcon.h"

using namespace Engine;

COMPONENT(EventGachaTicketCampaignRewardItem)
FIELDS_IN(EventGachaTicketCampaignRewardItem, Component, _icon, _textDay, _imageEffect)

void EventGachaTicketCampaignRewardItem::Init(int day, const GiftData& giftData, bool isReceived,
                                              bool isReceivable) {
  _day = day;
  _textDay->text = Format("{0}日", day);
  _icon->Init(giftData, IconSize::GIFT);
  _icon->SetSelectIndicatorActive(isReceived);
  _imageEffect->SetActive(isReceivable && !isReceived);
}
