// An enemy of the tour, with what is left of her HP and SP.
#pragma once
#include "Engine/Engine.h"

class UnitListIcon;
struct LegionEnemyUnitStatus;

class LegionEnemyUnitListIcon : public Engine::Component {
 public:
  HAS_FIELDS
  using Row = std::vector<Engine::Ptr<LegionEnemyUnitListIcon>>;
  static void Fill(const Row& icons, const std::vector<LegionEnemyUnitStatus>& units);  // the rest is hidden
  void Set(const LegionEnemyUnitStatus& unitStatus);

 private:
  Engine::Ptr<UnitListIcon> _unitIcon;
  Engine::Ptr<Engine::Image> _hpBar, _spBar, _jobIcon;
};
