// One beginner mission: how far it has come, and the way to do it or to receive its reward.
#pragma once
#include "Scripts/Common/GiftData.h"
#include "Scripts/Common/MasterData/MstEventBeginnerMission.h"
#include "Scripts/Common/UserData/UserEvent.h"

class GiftIcon;

class EventBeginnerMissionItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(const MstEventBeginnerMission& mission, const std::vector<GiftData>& rewards,
            const UserEventBeginnerMission& progress, Engine::Action<> onReceive);
  Engine::Ptr<Engine::Element> RectReceiveBtn() const { return _btnReceive->Get<Engine::Element>(); }

 private:
  static void TransitionTo(const MstEventBeginnerMission& mission);

  Engine::Ptr<Engine::Label> _textDetail, _textMissionPoint, _textProgress, _textCondition;
  Engine::Ptr<Engine::Image> _imageGauge;
  Engine::Ptr<GiftIcon> _giftIcon;
  Engine::Ptr<Engine::SceneObject> _objGray;
  Engine::Ptr<Engine::Button> _btnTransition, _btnReceive;
};
