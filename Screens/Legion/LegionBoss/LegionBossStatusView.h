// The boss of a tour venue: her picture, gauge, power and skills, and the way into the battle.
#pragma once
#include "Screens/Legion/LegionBattle/LegionEnemies.h"

class LegionBossGauge;
class PanelValueView;
class SkillIcon;
class UnitListIcon;

class LegionBossStatusView : public Engine::Component {
 public:
  HAS_FIELDS
  Engine::Ptr<Engine::Button> ButtonBattle, ButtonInfo;
  void Set(const LegionEnemyStatus& enemyStatus, const LegionEnemies::Units& units, bool checkOnly);

 private:
  void SetIcon(const LegionEnemyUnitStatus& unit, bool isDefeated);
  void SetSkill(const LegionEnemyUnitStatus& unit);

  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Ptr<LegionBossGauge> _gauge;
  Engine::Ptr<Engine::Label> _textName;
  Engine::Ptr<PanelValueView> _totalPower;
  Engine::Ptr<Engine::SceneObject> _imageCleared;
  std::vector<Engine::Ptr<SkillIcon>> _skillIcons;  // the ex-skill, then skill 2 to 4
};

// The standing picture of a boss who is still to be beaten.
class LegionBossVisualView : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const LegionEnemyStatus& enemyStatus, const LegionEnemies::Units& units);

 private:
  Engine::Ptr<Engine::Image> _image;
};
