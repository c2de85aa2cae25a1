// The page of an event in which a currency is collected: what it buys, and the milestones of its total.
#pragma once
#include "Screens/EventTop/EventContentsBase.h"

class CachedVerticalList;
class EventExchangeContent;
class EventItemCollectionAPI;
class EventMilestoneStrip;
class ItemIcon;
struct MstEventItemCollectionReward;

class EventItemCollection : public EventContentsBase {
 public:
  HAS_FIELDS
  static constexpr const char* ITEM_COLLECTION_IMAGE_PATH =
      "EventScreen/ItemCollection/event_top_img_{0}.png";
  void Init() override;

 protected:
  void OnCreate() override;

 private:
  void SetMemoryIcon();
  void SetMissionEntry();
  void UpdateUI();
  void OnShowOffer(EventExchangeContent& row, const MstEventItemCollectionReward& record);
  void OnOpenRewardList();
  void OnOpenMission();

  Engine::Ptr<Engine::Image> _imageBG;
  Engine::Ptr<Engine::Button> _buttonMission, _buttonShop, _buttonReward;
  Engine::Ptr<Engine::Label> _rewardLimitDate;
  Engine::Ptr<ItemIcon> _memoryItemIcon;
  Engine::Ptr<Engine::SceneObject> _eventMissionEndMsg;
  Engine::Ptr<CachedVerticalList> _verticalListExchange;
  Engine::Ptr<EventExchangeContent> _templateExchangeContent;
  Engine::Ptr<EventMilestoneStrip> _milestones;
  Engine::Ptr<EventItemCollectionAPI> _eventAPI;
};
