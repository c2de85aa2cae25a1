#include "Screens/EventTop/Campaign/EventGachaTicketCampaignDays.h"

#include "Screens/EventTop/EventRequest.h"
#include "Scripts/Common/Network/ReadReply.h"

using namespace Engine;

void EventGachaTicketCampaignDays::SetAPIResult(const APIResult& reply) {
  const auto block = reply["EventGachaTicketCampaign"];
  ReadReply(block, {{"EventGachaTicketCampaignInfo", GachaTicketCampaignInfo},
                    {"MstEventGachaTicketCampaignBonusList", BonusList},
                    {"UsrEventGachaTicketCampaignStatus", CampaignStatus}});

  RewardList.clear();
  BonusReceivedAmount = BonusAmountMax = 0;
  for (auto& band : BonusList) {
    const GiftData gift(GiftData::GiftType(GachaTicketCampaignInfo.gift_type),
                        GachaTicketCampaignInfo.gift_id, band.amount, 0, 0, true);
    for (int day = band.from_day; day <= band.to_day; ++day) {
      const bool isReceived = day <= CampaignStatus.received_day;
      RewardList.push_back({gift, !isReceived && day <= CampaignStatus.login_day, isReceived});
      BonusAmountMax += band.amount;
      if (isReceived) BonusReceivedAmount += band.amount;
    }
  }
}
int EventGachaTicketCampaignDays::FocusDay() const {
  return CampaignStatus.isReceivable() ? CampaignStatus.ReceivableDay() : CampaignStatus.received_day;
}
