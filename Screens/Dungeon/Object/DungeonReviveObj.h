// Brings back an idol who is down. Without one it waits for later.
#pragma once
#include "Screens/Dungeon/Object/DungeonRecoveryPoint.h"

class DungeonReviveObj : public DungeonRecoveryPoint {
 protected:
  const char* ActionText() const override { return "復活"; }
  Engine::Task<> Use() override;
};
