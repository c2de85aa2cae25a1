// Base of the normal league's result panels: rank and points before and after the battle.
#pragma once
#include "Screens/Pvp/Shared/PvpMatch.h"

class PvpResultContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  // The procedures that put the panels on the result screens. `onSkipped` follows a skipped battle.
  static PvpMatch::ResultProcs Procs(bool isSkip, Engine::Action<> onSkipped = {});
  virtual void Setup(int sceneID, const APIResult& apiResult, bool isSkip);

 protected:
  void ShowNoReward();

 private:
  void SetRankView(int before, int after);
  void SetPointView(int before, int after);

  Engine::Ptr<Engine::Label> _txtBeforeRankingValue, _txtAfterRankingValue, _txtBeforePointValue,
      _txtAfterPointValue;
  Engine::Ptr<Engine::SceneObject> _txtStaticBeforeRanking, _txtStaticAfterRanking, _emptyRewardTextObj,
      _textEmptyOnReplay;
  Engine::Ptr<Engine::Button> BtnNext;
};
