// A small battle for tests: units with round figures, and a normal attack that hits for the unit's attack.
#pragma once
#include "Screens/Battle/Simulation/BattleMasters.h"
#include "Screens/Battle/Simulation/BattleSimulation.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"

// Collects start records in round figures and builds battles from them: a test adds units, adjusts
// the records it gets back, then calls Make. The battle keeps a reference to what masters points
// at, by default a member of the fixture, so that must outlive the battle.
struct BattleFixture {
  BattleSimulation::StartRecords start;
  BattleMasters noMasters;
  const BattleMasters* masters = &noMasters;
  BattleConfig config;
  BattleStageConfig stageConfig;
  BattleUnitConfig unitConfig;

  BattleFixture() {
    start.Stage.Duration = 90;
    start.UserBattle.RandSeed = 1;
  }
  // The reference points into UnitList, a vector, so the next Add may leave it dangling: finish
  // one unit before adding another.
  UnitParams::Record& Add(UnitConst::TeamType team, int slot) {
    auto& unit = start.UnitList.emplace_back();
    unit.Team = team;
    unit.SlotId = slot;
    unit.UnitId = int(team) * 100 + slot;
    unit.Hp = unit.MaxHp = 1000;
    unit.Atk = 100;
    unit.Def = 0;
    unit.RegPhsRatio = unit.RegMagRatio = unit.Speed = 0;
    return unit;
  }
  UnitParams::Record& Player(int slot) { return Add(UnitConst::TeamType::PLAYER, slot); }
  UnitParams::Record& Enemy(int slot) { return Add(UnitConst::TeamType::ENEMY, slot); }
  std::unique_ptr<BattleSimulation> Make() const {
    return std::make_unique<BattleSimulation>(start, *masters, config, stageConfig, unitConfig);
  }
};
