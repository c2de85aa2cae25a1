/*
 * Copies what a test run needs from a unit and its stage into plain values, so nothing here refers
 * back to the battle.
 */
#include "Screens/Battle/Debug/DebugBattleLooperUnitData.h"

#include "Screens/Battle/Simulation/BattleStageStatus.h"
#include "Screens/Battle/StateEffect/StateEffectManager.h"
#include "Screens/Battle/Unit/BattleUnit.h"

// The two totals are computed from the copied RefRecord, which therefore has to stay declared
// before them in the struct.
DebugBattleLooperUnitData::DebugBattleLooperUnitData(int turn, const BattleUnit& battleUnit,
                                                     const BattleStageStatus& stageStatus)
    : Turn(turn),
      UnitId(battleUnit.Status.UnitId),
      Team(battleUnit.Status.Team),
      UpTime(stageStatus.UpTime),
      Duration(stageStatus.Duration),
      UnitName(battleUnit.Status.UnitName),
      SkillConfigLabel(battleUnit.StateEffect.DrumlinLabel()),
      RefRecord(battleUnit.Status.Record),
      FireTotalDuration(RefRecord.FireData.GetTotalDurationData()),
      TargetTotalDuration(RefRecord.TargetData.GetTotalDurationData()) {}
