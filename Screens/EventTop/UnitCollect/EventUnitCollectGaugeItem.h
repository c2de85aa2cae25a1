// One step of the idol collection, with its reward.
#pragma once
#include "Scripts/Common/MasterData/MstEventUnitCollect.h"
#include "Scripts/Common/UserData/UserEvent.h"

// Declares one step of the gauge, which holds only widgets and is drawn from what Init receives.
class GiftIcon;

class EventUnitCollectGaugeItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstEventUnitCollectRewardSet& reward, const UserEventUnitCollect& userUnitCollect,
            int rewardNumber, Engine::Action<int> onReceive);

 private:
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::Button> _btnSceneChangeMemoryDetail;
  Engine::Ptr<Engine::Label> _textUnitCount, _textName;
  Engine::Ptr<Engine::CanvasGroup> _threshold;
  // The check marks a received reward, the badge one still waiting, so the two are not shown
  // together.
  Engine::Ptr<Engine::SceneObject> _imageReceiveCheck, _objReceiveBadge;
};
