// One team's row of panels, placed by slot.
#pragma once
#include "Engine/Engine.h"

class BattleUIManager;
class BattleUnit;
class BattleUnitUI;

class BaseDeckUI : public Engine::Component {
 public:
  HAS_FIELDS
  void Init(Engine::Ptr<BattleUIManager> battleUi, const std::vector<BattleUnit*>& unitList);
  // None for a unit without a slot here, and for a boss that is no fan.
  Engine::Ptr<BattleUnitUI> AddUnitUI(Engine::Ptr<BattleUIManager> battleUi, const BattleUnit& unit);
  void LoadForForeground(bool isRestore);
  Engine::Ptr<BattleUnitUI> Find(const BattleUnit& unit) const;
  const std::map<int, Engine::Ptr<BattleUnitUI>>& SlotUnitUIDic() const { return _slotUnitUIDic; }

 private:
  Engine::Ptr<BattleUnitUI> _orgSingerUnitUI;
  std::vector<Engine::Ptr<Engine::SceneObject>> _objSlots;
  std::map<int, Engine::Ptr<BattleUnitUI>> _slotUnitUIDic;
};
