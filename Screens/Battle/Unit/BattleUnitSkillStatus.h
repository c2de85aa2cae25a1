// One action skill of one unit in battle: its cool time, its costs and how often it was used. Times in
// seconds.
#pragma once
#include <string>
#include <vector>

#include "Screens/Battle/Data/BattleUnitSkillCorrectionStatus.h"
#include "Screens/Battle/Data/UnitParams.h"
#include "Screens/Battle/Unit/BattleValue.h"

class StateEffectMaster;

class BattleUnitSkillStatus {
 public:
  BattleUnitSkillStatus(UnitConst::SkillIndex skillIndex, const UnitParams::UnitSkill& data, int skillLevel);
  explicit BattleUnitSkillStatus(UnitConst::SkillIndex skillIndex);  // for a missing skill

  void ApplyStateEffectUnitMaster(const StateEffectMaster& unitMaster);  // takes its chanting time from there
  UnitConst::ActionCode ActionCode() const { return UnitConst::ActionCode(SkillIndex); }
  float CoolTimeRatio() const;

  UnitParams::UnitSkill Data;
  int SkillId;
  UnitConst::SkillIndex SkillIndex;
  UnitConst::SkillMode SkillMode;
  BattleValue::CachedValueFloatR Speed{1, 0};  // scales the wait that the skill imposes
  float InitialCoolTime, CoolTime;
  BattleValue::MaxCoolTimeValue MaxCoolTime;
  float WaitTime;
  BattleValue::CachedValueIntR NeedSp, CostSp;
  int ActionSp;
  BattleValue::CachedValueFloatR ChantingTime{0, 0};
  std::vector<std::pair<std::string, double>> EffectValueDic;
  std::vector<std::pair<std::string, std::string>> SkillNotesList;
  BattleUnitSkillCorrectionStatus CorrectionA, CorrectionB;
  int IgnoreCoolTimeBuffCount = 0,
      IgnoreCoolTimeDebuffCount = 0;  // while above 0, such effects pass this skill by
  int ChantingCount = 0, InvokeCount = 0;
  bool IsValid = false;
};
