// The panel after a lost battle against a venue's party or a guard: who is left, and ways to grow stronger.
#pragma once
#include "Screens/Legion/LegionEnemyUnitListIcon.h"

class Countdown;
class LegionCell;

class LegionBattleLoseContent : public Engine::Component {
 public:
  HAS_FIELDS
  static constexpr auto Address = "Screen/Legion/BattleResult/LegionBattleLoseContent.prefab";
  void Setup(std::string stageName, const LegionCell* venue,
             int enemyIndex);  // only the name without a venue
  void OnClickBack(std::function<Engine::Task<>()> flow);
  void OnClickRetry(std::function<Engine::Task<>()> flow);

 private:
  Engine::Ptr<Engine::Button> _buttonGacha, _buttonWeapon, _buttonBack, _buttonRetry;
  Engine::Ptr<Engine::SceneObject> _rootResult;
  Engine::Ptr<Engine::Label> _textStage;
  Engine::Ptr<Countdown> _healTime;
  LegionEnemyUnitListIcon::Row _enemyIcons;
};
