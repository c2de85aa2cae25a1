// The panel of both results of a jack: the player's coin before and after, and the rewards.
#pragma once
#include "Engine/Engine.h"

class PvpSurvivalResultContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  // A replay of the history has no reply.
  void Setup(const APIResult& finishReply);

 private:
  Engine::Ptr<Engine::Button> _btnNext;
  Engine::Ptr<Engine::Label> _txtBeforeCoinValue, _txtAfterCoinValue;
  Engine::Ptr<Engine::SceneObject> _rootResult, _rootReward, _rewardNotShowObj;
  float _iconScale = 1;
};
