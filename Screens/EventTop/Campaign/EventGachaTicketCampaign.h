// The page of the campaign that pays tickets for every day of logging in. One button receives all that are
// due.
#pragma once
#include "Screens/EventTop/Campaign/EventGachaTicketCampaignDays.h"
#include "Screens/EventTop/EventContentsBase.h"

class CachedVerticalList;

class EventGachaTicketCampaign : public EventContentsBase {
 public:
  HAS_FIELDS
  void Init() override;

 protected:
  void OnCreate() override;

 private:
  void UpdateUI();
  void RefreshUIRewardScroll();
  Engine::Task<> OnReceive();

  Engine::Ptr<Engine::Image> _imageBG;
  Engine::Ptr<Engine::Label> _textAmount, _textAmountMax;
  Engine::Ptr<Engine::Button> _buttonBulkReceive;
  Engine::Ptr<Engine::SceneObject> _badgeBulkReceive;
  Engine::Ptr<CachedVerticalList> _rewardList;
  float _scrollOffsetYSize = 8;
  EventGachaTicketCampaignDays _days;
};
