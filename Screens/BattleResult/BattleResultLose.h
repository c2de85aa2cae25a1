// The screen after a lost battle: an idol finds words for it.
#pragma once
#include "Screens/BattleResult/BattleResultBase.h"

class BattleResultUnitPuppet;

class BattleResultLose : public BattleResultBase {
 public:
  HAS_FIELDS

 private:
  void SetupUI(const BattleResultOrder& order) override;
  Engine::Ptr<BattleResultUnitPuppet> _unitPuppet;
  Engine::Ptr<Engine::SceneObject> _ownPanel;  // where the battle's mode has none
};
