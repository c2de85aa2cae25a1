// The campaign that gives a memory, once, to those who join a group.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"
#include "Scripts/Common/GiftData.h"

class ItemIcon;

class EventCampaignJoinGuild : public EventContentsBase {
 public:
  HAS_FIELDS
  void Init() override;

 private:
  void ShowReward(const GiftData& reward);
  void UpdateUI();
  Engine::Task<> OnReceiveReward();

  Engine::Ptr<Engine::Image> _imageBG;
  Engine::Ptr<ItemIcon> _itemIcon;
  Engine::Ptr<Engine::Button> _buttonGuild, _buttonInfo, _buttonReceive;
  Engine::Ptr<Engine::Label> _textButtonReceieve;
};
