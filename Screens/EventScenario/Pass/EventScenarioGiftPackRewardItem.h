// One level of the chronicle's pass: the points that it needs, the gifts of its three tracks, and its story.
#pragma once
#include "Screens/EventScenario/Pass/ChroniclePass.h"

class EventScenarioGiftPackRewardItem : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(int itemId, const ChroniclePass::Level& level, Engine::Action<> onReceive);
  void SetReceive(RewardPass::LevelState state);
  void SetOpeningPremium(Engine::Action<> action) { buttonOpenPremium->OnlyOnClick(this, std::move(action)); }
  void SetEpisodeEvent(Engine::Action<> action);

 private:
  Engine::Ptr<Engine::Label> _textNeedPoint;
  Engine::Ptr<Engine::Image> _imageItem;
  Engine::Ptr<Engine::SceneObject> imgBgScrollOdd, _normalGifts, _premiumGifts, _premium2Gifts;
  Engine::Ptr<Engine::SceneObject> buttonNotReached, buttonNotReceive, objEpisodeGrayout;
  Engine::Ptr<Engine::Button> buttonReceive, buttonOpenPremium, buttonEpisode;
};
