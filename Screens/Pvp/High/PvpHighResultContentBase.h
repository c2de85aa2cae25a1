// Base of the high league's result panels: rank and hourly coin before and after the match.
#pragma once
#include "Engine/Engine.h"

class PvpHighResultContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  virtual void Setup(int sceneID, const APIResult& reply, bool isSkip, [[maybe_unused]] int canBattleCount);

 protected:
  Engine::Ptr<Engine::SceneObject> _rootReward, _emptyRewardTextObj;

 private:
  Engine::Ptr<Engine::Label> _txtBeforeRankingValue, _txtAfterRankingValue, _txtBeforeCoinAddValue,
      _txtAfterCoinAddValue;
  Engine::Ptr<Engine::SceneObject> _txtStaticBeforeRanking, _txtStaticAfterRanking, _textEmptyOnReplay;
  Engine::Ptr<Engine::Button> BtnNext;
};
