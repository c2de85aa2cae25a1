// What a battle needs besides the server's records: tuning and state-effect masters. The content layer
// provides it.
#pragma once
#include <functional>
#include <memory>

#include "Engine/Core/Task.h"
#include "Screens/Battle/Config/BattleConfig.h"
#include "Screens/Battle/Config/BattleTutorialSettings.h"
#include "Screens/Battle/Simulation/BattleMasters.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"

struct BattleAssets {
  BattleConfig Config;
  BattleStageConfig StageConfig;
  BattleUnitConfig UnitConfig;
  std::shared_ptr<const BattleMasters> Masters;
  BattleTutorialSettings Tutorial;  // for the first battle of a player

  // Loads what the units of a battle need; set once by whoever provides the content.
  using Loader = std::function<Engine::Task<std::shared_ptr<const BattleAssets>>(
      std::shared_ptr<const BattleSimulation::StartRecords>)>;
  static inline Loader Load;
};
