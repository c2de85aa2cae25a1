// Against a boss: how far the score has come to its next step, and the fever.
#pragma once
#include "Engine/Engine.h"

class BattleScoreStatus;
class BattleStageStatus;

// One of three forms, by what the stage counts: rewards, berserk steps, or the way to the highest score.
class BattleBossStatusUI : public Engine::Component {
 public:
  static Engine::Ptr<BattleBossStatusUI> Make(Engine::Ptr<Engine::SceneObject> parent);
  void Init(const BattleStageStatus& stageStatus, int bossUnitId);
  int64_t FollowScore() const { return _followScore; }

 protected:
  void OnUpdate() override;

 private:
  enum Kind { SCORE, BERSERK, MAX_SCORE_BERSERK };
  void EnterStep();
  Kind _kind = SCORE;
  const BattleScoreStatus* _status = nullptr;  // none: the stage counts nothing
  int64_t _followScore = 1, _followMinScore = 1, _followMaxScore = 1;
  int _gaugeColorsIndex = -1;
  float _flash = 0;
  Engine::Ptr<Engine::Image> _imgGauge, _imgGaugePrev, _imgBossIcon;
  Engine::Ptr<Engine::Label> _txtScore, _txtStep, _txtMaxScore;
};

class BattleBossFeverUI : public Engine::Component {
 public:
  ENUM_IN_CLASS(FeverRank, DOWN, LOW, MIDDLE, HIGH, FEVER)
  static Engine::Ptr<BattleBossFeverUI> Make(Engine::Ptr<Engine::SceneObject> parent);
  void Init(const BattleStageStatus& stageStatus) { _stageStatus = &stageStatus; }
  void SetOn(bool isOn);
  FeverRank Rank() const { return _rank; }

 protected:
  void OnUpdate() override;

 private:
  void SetRank(FeverRank rank);
  const BattleStageStatus* _stageStatus = nullptr;
  FeverRank _rank = FeverRank::DOWN;
  bool _isOn = false;
  float _followFeverRatio = 0;
  Engine::Ptr<Engine::Image> _imgFeverGauge;
  Engine::Ptr<Engine::Label> _text;
};
