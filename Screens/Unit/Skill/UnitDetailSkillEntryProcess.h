// On the idol detail screen a tapped skill icon opens the skill window; what the player has seen is no longer
// new.
#pragma once
#include "Screens/Unit/Skill/UnitSkillView.h"

class UnitDetailSkillEntryProcess {
 public:
  explicit UnitDetailSkillEntryProcess(Engine::Ptr<UnitSkillView> unitSkillView)
      : _unitSkillView(unitSkillView) {}
  void EntryNewUnit(const MstUnit& unit, int rank, int level, int interiorSkillLevel, int64_t userUnitID);

 private:
  Engine::Ptr<UnitSkillView> _unitSkillView;
};
