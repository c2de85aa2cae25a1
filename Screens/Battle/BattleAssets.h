// What a battle needs besides the server's records: its tuning and the skills of its units. All of it comes
// from the asset catalogue.
#pragma once
#include <functional>
#include <memory>

#include "Engine/Core/Scene.h"
#include "Engine/Core/Task.h"
#include "Screens/Battle/Config/BattleConfig.h"
#include "Screens/Battle/Config/BattleTutorialSettings.h"
#include "Screens/Battle/Simulation/BattleMasters.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"

class BattleAssetAdapter;

struct BattleAssets {
  BattleConfig Config;
  BattleStageConfig StageConfig;
  BattleUnitConfig UnitConfig;
  BattleTutorialSettings Tutorial;  // for the first battle of a player
  FIELDS(Config, StageConfig, UnitConfig, Tutorial)
  std::shared_ptr<const BattleMasters> Masters;

  using Loaded = Engine::Task<std::shared_ptr<const BattleAssets>>;
  using StartRecords = std::shared_ptr<const BattleSimulation::StartRecords>;
  static Loaded FromCatalogue(Engine::Ptr<BattleAssetAdapter> loaders, StartRecords start);
  // Tests have their own.
  static inline std::function<Loaded(Engine::Ptr<BattleAssetAdapter>, StartRecords)> Load = FromCatalogue;
};
