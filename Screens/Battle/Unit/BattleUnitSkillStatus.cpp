/*
 * Builds the battle state of one skill from its data, with times turned into seconds, and gives
 * its cool time as a share of the maximum. ApplyStateEffectUnitMaster has to follow for the
 * chanting time, which is 0 until then.
 */
#include "Screens/Battle/Unit/BattleUnitSkillStatus.h"

#include <algorithm>

#include "Screens/Battle/Simulation/BattleLog.h"
#include "Screens/Battle/StateEffect/StateEffectMaster.h"

// 15000 becomes 1.5 seconds.
static float Seconds(int64_t tenThousandths) { return float(double(tenThousandths) / 10000.0); }

BattleUnitSkillStatus::BattleUnitSkillStatus(UnitConst::SkillIndex skillIndex,
                                             const UnitParams::UnitSkill& data, int skillLevel)
    : Data(data),
      SkillId(data.SkillId),
      SkillIndex(skillIndex),
      SkillMode(data.SkillMode),
      InitialCoolTime(Seconds(data.InitialCoolTime)),
      CoolTime(InitialCoolTime),
      MaxCoolTime(Seconds(data.CoolTime), 0),
      WaitTime(Seconds(data.WaitTime)),
      NeedSp(data.NeedSp, 0),
      CostSp(data.CostSp, 0),
      ActionSp(data.ActionSp),
      IsValid(SkillId != 0 && skillLevel > 0) {
  // An active skill may not have a wait of 0. The log text says so and that 1 second is forced
  // instead.
  if (SkillMode == UnitConst::SkillMode::ACTIVE && WaitTime == 0) {
    BattleLog::Error(
        data.Name + " " + UnitConst::GetSkillIndexText(SkillIndex) + " [" + std::to_string(SkillId) +
        "] WaitTimeが0秒に設定されています。正しい値を設定してください。（※強制的に1秒に設定します）");
    WaitTime = 1;
  }
}
// IsValid keeps its default of false here, so this skill stays out of a list that filters by it.
BattleUnitSkillStatus::BattleUnitSkillStatus(UnitConst::SkillIndex skillIndex)
    : SkillId(0),
      SkillIndex(skillIndex),
      SkillMode(UnitConst::SkillMode::PASSIVE),
      InitialCoolTime(0),
      CoolTime(1),
      MaxCoolTime(1, 0),
      WaitTime(0),
      NeedSp(1000, 0),
      CostSp(1000, 0),
      ActionSp(0) {}

void BattleUnitSkillStatus::ApplyStateEffectUnitMaster(const StateEffectMaster& unitMaster) {
  auto& active = unitMaster.ActiveEvent;
  auto set = [&](auto& action) { ChantingTime = BattleValue::CachedValueFloatR(action.ChantingTime, 0); };
  switch (SkillIndex) {
    using enum UnitConst::SkillIndex;
    case NORMAL_ATTACK:
      return set(active.NormalAttack);
    case EX_SKILL:
      return set(active.ExSkill);
    case SKILL_2:
      return set(active.Skill2);
    case SKILL_3:
      return set(active.Skill3);
    case SKILL_4:
      return set(active.Skill4);
    // Other indexes keep the chanting time they have.
    default:
      return;
  }
}
float BattleUnitSkillStatus::CoolTimeRatio() const {
  // With a maximum of 0, a positive cool time gives infinity, which is cut to 1, and a cool time
  // of 0 gives no number.
  float ratio = CoolTime / MaxCoolTime.Value();
  return ratio > 0 ? std::min(ratio, 1.f) : 0;  // no number counts as 0
}
