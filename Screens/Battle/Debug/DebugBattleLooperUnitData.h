// What one unit has done in one of a row of test battles. It outlives its battle.
#pragma once
#include "Screens/Battle/Unit/BattleUnitRecord.h"

struct DebugBattleLooperUnitData {
  int Turn = 0, UnitId = 0;
  UnitConst::TeamType Team{};
  float UpTime = 0, Duration = 0;
  std::string UnitName, SkillConfigLabel;
  BattleUnitRecord RefRecord;
  double AvgFireDpsRaw = 0, AvgFireHpsRaw = 0;  // for whoever sums the battles up
  BattleUnitRecord::StateEffectData::DurationData FireTotalDuration, TargetTotalDuration;

  DebugBattleLooperUnitData() = default;
  DebugBattleLooperUnitData(int turn, const BattleUnit& battleUnit, const BattleStageStatus& stageStatus);
};
