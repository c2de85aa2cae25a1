// How many idols the player has collected, as a bar that rises past three rewards.
#pragma once
#include "Scripts/Common/MasterData/MstEventUnitCollect.h"
#include "Scripts/Common/UserData/UserEvent.h"

class EventUnitCollectGaugeItem;

class EventUnitCollectGauge : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr int REWARD_AMOUNT = 3;
  using Rewards = std::vector<MstEventUnitCollectRewardSet>;  // by ascending threshold
  using Stops = std::array<float, REWARD_AMOUNT + 1>;         // of the bar: at no idol, and at each reward

  Engine::Event<int> OnClickReceive;  // the number of the reward, from 1
  void Init(const Rewards& rewardList, const UserEventUnitCollect& userUnitCollect);
  static float BarPosition(const Rewards& rewardList, int count, const Stops& stops);

 private:
  std::vector<Engine::Ptr<EventUnitCollectGaugeItem>> _gaugeItemList;
  Engine::Ptr<Engine::Element> _objBar;
  Engine::Ptr<Engine::Label> _textTotalUnitCount;
  float _zeroPosition = 0, _lowPosition = 0, _mediumPosition = 0, _highPosition = 0;
};
