// The panel after a battle against a boss of the tour, won or lost: the damage, and how far her gauge has
// come.
#pragma once
#include "Engine/Engine.h"

class LegionBossGauge;

class LegionBossResultContent : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr auto ReplayAddress =
      "Screen/LegionBoss/BattleResult/LegionBossReplayBattleResultContent.prefab";
  using Flow = std::function<Engine::Task<>()>;
  struct Ways {
    Flow BackToMap, BackToBossTop, Retry;
  };
  void Setup(std::string stageName, int enemyIndex, const APIResult& reply, Ways ways);
  void SetupForReplay(std::string stageName, Flow backToBossTop);

 protected:
  virtual void SetupOwnParts(const APIResult&) {}

 private:
  Engine::Ptr<Engine::Label> _textStage, _textCurrentDamage;
  Engine::Ptr<Engine::Button> _buttonBack, _buttonNext, _buttonRetry;
  Engine::Ptr<LegionBossGauge> _gauge;
  Engine::Ptr<Engine::SceneObject> _rootResult;
};

// With the bonus that the battle has earned.
class LegionGateBossBattleResultContent : public LegionBossResultContent {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/LegionBoss/BattleResult/LegionGateBossBattleResultContent.prefab";

 protected:
  void SetupOwnParts(const APIResult& reply) override;

 private:
  Engine::Ptr<Engine::SceneObject> _rootReward;
  Engine::Ptr<Engine::Label> _textRewardAmount;
};

// With the player's damage of the whole season.
class LegionFinalBossBattleResultContent : public LegionBossResultContent {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/LegionBoss/BattleResult/LegionFinalBossBattleResultContent.prefab";

 protected:
  void SetupOwnParts(const APIResult& reply) override;

 private:
  Engine::Ptr<Engine::Label> _textTotalDamage;
};
