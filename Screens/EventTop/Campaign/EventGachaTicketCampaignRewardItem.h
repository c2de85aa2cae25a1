// One day of the ticket campaign.
#pragma once
#include "Scripts/Common/GiftData.h"

class GiftIcon;

class EventGachaTicketCampaignRewardItem : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr const char* ADDRESS =
      "ScreenPrefab/EventTop/EventGachaTicketCampaign/Prefab/EventGachaTicketCampaignRewardItem.prefab";

  void Init(int day, const GiftData& giftData, bool isReceived, bool isReceivable);
  int Day() const { return _day; }

 private:
  Engine::Ptr<GiftIcon> _icon;
  Engine::Ptr<Engine::Label> _textDay;
  Engine::Ptr<Engine::SceneObject> _imageEffect;
  int _day = 0;
};
