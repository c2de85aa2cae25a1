// How near the hall is to a fever, in four ranks, and how long a fever still lasts.
#pragma once
#include "Engine/Engine.h"

class BattleManager;

class BattleBossFeverUI : public Engine::Component {
 public:
  HAS_FIELDS
  ENUM_IN_CLASS(FeverRank, DOWN, LOW, MIDDLE, HIGH, FEVER)
  void Init(Engine::Ptr<BattleManager> battle);
  bool IsOn() const { return _isOn; }
  void SetOn(bool isOn);
  FeverRank Rank() const { return _rank; }

 protected:
  void OnUpdate() override;

 private:
  void SetRank(FeverRank rank);

  Engine::Ptr<Engine::Image> _imgFeverGauge;
  Engine::Ptr<Engine::Animator> _animator;
  Engine::Ptr<BattleManager> _battle;
  FeverRank _rank = FeverRank::DOWN;
  bool _isOn = false;
  float _followFeverRatio = 0;
};
