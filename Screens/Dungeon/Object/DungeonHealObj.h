// Heals the idols of the run.
#pragma once
#include "Screens/Dungeon/Object/DungeonRecoveryPoint.h"

class DungeonHealObj : public DungeonRecoveryPoint {
 protected:
  const char* ActionText() const override { return "使用"; }
  Engine::Task<> Use() override;
};
