// One unit's row of the statistics: its figures, and their shares of its side's.
#pragma once
#include "Engine/Engine.h"
#include "Screens/Battle/Window/BattleStatsParam.h"

class UnitListIcon;

class BattleStatsUnit : public Engine::Component {
 public:
  HAS_FIELDS
  void Set(const BattleStatsUnitStatus& unit, const BattleStatsUnitStatus& total, bool isMVP);

 private:
  Engine::Ptr<UnitListIcon> _unitListIcon;
  Engine::Ptr<Engine::Label> _textAttack, _textDamaged, _textHeal, _textCC;
  Engine::Ptr<Engine::Image> _imageGaugeAttack, _imageGaugeDamaged, _imageGaugeHeal;
  Engine::Ptr<Engine::SceneObject> _rootMVP;
};
