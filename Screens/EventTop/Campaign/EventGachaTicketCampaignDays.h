// The days of the campaign that pays tickets for every day of logging in, and how far the player has come.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstGacha.h"
#include "Scripts/Common/MasterData/Table.h"
#include "Scripts/Common/Network/APIResult.h"
#include "Scripts/Common/UserData/UserGacha.h"

struct EventGachaTicketCampaignDays {
  struct CampaignInfo {
    int gift_id = 0, gift_type = 0;
    FIELDS(gift_id, gift_type)
  };
  struct BonusData {
    GiftData giftData;
    bool isReceivable = false, isReceived = false;
  };

  void SetAPIResult(const APIResult& reply);
  int FocusDay() const;  // the first that can be received, else the last that was

  CampaignInfo GachaTicketCampaignInfo;
  Table<MstEventGachaTicketCampaignBonus> BonusList;
  UserEventGachaTicketCampaignStatus CampaignStatus;
  std::vector<BonusData> RewardList;
  int64_t BonusReceivedAmount = 0, BonusAmountMax = 0;
};
