// What the score panels of a boss battle share: a score that runs up to the real one, and a gauge of the way
// through its step.
#pragma once
#include "Engine/Engine.h"

class BattleManager;
class BattleScoreStatus;
class BattleUnit;

class BattleBossStatusPanel : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<BattleManager> battle, const BattleScoreStatus& status,
            const BattleUnit* boss);                   // shows it
  static int64_t Follow(int64_t shown, int64_t real);  // a fifth of the way, and the last bit at once

 protected:
  void OnUpdate() override;
  virtual void OnInit() {}
  virtual void OnEnterStep() = 0;
  virtual void OnFollowScore() {}
  virtual int64_t SpaceScore() const { return 0; }  // by which an empty step's gauge is filled already

  Engine::Ptr<Engine::Image> _imgGauge;
  Engine::Ptr<Engine::Animator> _animator;
  const BattleScoreStatus* _status = nullptr;
  int64_t _followScore = 1, _followMinScore = 1, _followMaxScore = 1;

 private:
  Engine::Ptr<Engine::Image> _imgBossIcon;  // may be left out
  Engine::Ptr<Engine::Label> _txtScore;
  Engine::Ptr<BattleManager> _battle;
};
