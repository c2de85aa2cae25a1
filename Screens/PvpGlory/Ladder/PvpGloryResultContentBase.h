// Base of the star stage's result panels: the rank before and after the match, and the way to its statistics.
#pragma once
#include "Screens/Battle/Window/BattleStatsParam.h"
#include "Screens/Pvp/Shared/PvpMatch.h"

class PvpGloryResultContentBase : public Engine::Component {
 public:
  HAS_FIELDS
  struct Outcome {
    int beforeRank = 0, afterRank = 0;  // 0: none
    int canBattleCount = 0;
    bool isReplay = false;  // of a match that has had its result before
    std::vector<BattleStatsParam> stats;
  };
  // Without an outcome they serve the replays of the statistics.
  static PvpMatch::ResultProcs Procs(std::optional<Outcome> outcome);
  virtual void Setup(const Outcome& outcome, bool isWin);

 protected:
  Engine::Ptr<Engine::SceneObject> _rootReward, _emptyRewardTextObj;

 private:
  Engine::Ptr<Engine::Label> _txtBeforeRankingValue, _txtAfterRankingValue;
  Engine::Ptr<Engine::SceneObject> _txtStaticBeforeRanking, _txtStaticAfterRanking, _textEmptyOnReplay;
  Engine::Ptr<Engine::Button> BtnNext, _buttonStats;
};
