// Lists every reward of the milestones with how far the player has come towards it.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/Window/VantorWindow.h"

class GiftIcon;

struct EventItemCollectionRewardData {
  GiftData Gift;
  int ItemTotalGetCount = 0;
  bool IsReceived = false;
};

class EventItemCollectionRewardItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const EventItemCollectionRewardData& rewardData, int64_t userTotalGetCount);

 private:
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Label> _textExplain, _textNum, _textNumMax;
  Engine::Ptr<Engine::Image> _imgProgressGauge;
  Engine::Ptr<Engine::SceneObject> _imgDoneReward;
};

class EventItemCollectionRewardListWindow : public VantorWindow {
 public:
  HAS_FIELDS
  void Init(std::vector<EventItemCollectionRewardData> rewardDataList, int64_t userTotalGetCount);

 private:
  Engine::Ptr<EventItemCollectionRewardItem> _templateRewardItem;
};
