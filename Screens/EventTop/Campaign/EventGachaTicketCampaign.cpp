#include "Screens/EventTop/Campaign/EventGachaTicketCampaign.h"

#include "Engine/Ui/TemplateAddress.h"
#include "Screens/EventTop/Campaign/EventGachaTicketCampaignRewardItem.h"
#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/AppConstData.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UI/CachedVerticalList.h"

using namespace Engine;
using Tile = EventGachaTicketCampaignRewardItem;

COMPONENT(EventGachaTicketCampaign)
FIELDS_IN(EventGachaTicketCampaign, EventContentsBase, _imageBG, _textAmount, _textAmountMax,
          _buttonBulkReceive, _badgeBulkReceive, _rewardList, _scrollOffsetYSize)
REGISTER TemplateAddress(EventContentsBase::AddressOf(EventContentsBase::TYPE_GACHA_TICKET_CAMPAIGN),
                         "EventGachaTicketCampaign");

void EventGachaTicketCampaign::OnCreate() {
  _buttonBulkReceive->OnlyOnClick(this, &EventGachaTicketCampaign::OnReceive);
  _rewardList->Init(Templates::Get(Tile::ADDRESS));
}
void EventGachaTicketCampaign::Init() {
  _days.SetAPIResult(ParentData->APIResult);
  ShowPicture(_imageBG, "EventScreen/GachaTicketCampaign/event_top_img_{0}.png");
  ShowCounters({AppConstData::Item::ItemId::FREE_GEM});
  ShowHelp("EventGachaTicketCampaign");
  UpdateUI();
  EndInitialize();
}
void EventGachaTicketCampaign::UpdateUI() {
  RefreshUIRewardScroll();
  _textAmount->text = std::to_string(_days.BonusReceivedAmount);
  _textAmountMax->text = Format("/{0}", _days.BonusAmountMax);
  _buttonBulkReceive->interactable = _days.CampaignStatus.isReceivable();
  _badgeBulkReceive->SetActive(_days.CampaignStatus.isReceivable());
}
void EventGachaTicketCampaign::RefreshUIRewardScroll() {
  _rewardList->Show<Tile>(_days.RewardList, [](Tile& tile, auto& day, int index) {
    tile.Init(index + 1, day.giftData, day.isReceived, day.isReceivable);
  });
  _rewardList->ScrollTo(_days.FocusDay() - 1, _scrollOffsetYSize);
}
Task<> EventGachaTicketCampaign::OnReceive() {
  const auto grant =
      co_await EventRequest::Claim("EventTop", "receiveEventGachaTicketReward", {{"event_id", EventId()}})
          .With(token());
  _days.SetAPIResult(grant.reply);
  ReloadEventTopButton();
  UpdateUI();
  grant.Present();
}
