// The arena coin that the player's place has earned, and the button that collects it.
#pragma once
#include "Engine/Engine.h"

class PvpHighRewardView : public Engine::Component {
 public:
  HAS_FIELDS
  int CoinMax = 0;  // no more is kept
  void Init(Engine::Action<> onReceiveReward);
  void UpdateView(int64_t coinAddAmount, int64_t currentCoinAmount, bool showBadge, bool canReceive);
  void FlyToHeader();

 private:
  Engine::Ptr<Engine::SceneObject> _coinIconRoot, _rootBadgeReceiveCoin;
  Engine::Ptr<Engine::Label> _textCoinAddPerHour, _textCurrentCoin;
  Engine::Ptr<Engine::Button> _buttonReceiveCoin;
};
