// Raises an effect's value by the situation at its start: stacks, HP, living units, and how often its parent
// fired.
#pragma once
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"
#include "Screens/Battle/Unit/BattleValue.h"

namespace BasicEffectUtil {
struct ValueBoost {
  struct StackSettings {
    bool Enabled = false;
    StateEffectConst::StateEffectID StateEffectID{};
    StateEffectConst::SimpleTargetType Target = StateEffectConst::SimpleTargetType::SELF_UNIT;
    // Added to the stack count before it is multiplied by Value; a negative shift leaves the first
    // stacks without a bonus.
    int StackCountShift = 0;
    double Value = 0;  // for each stack
    FIELDS(Enabled, StateEffectID, Target, StackCountShift, Value)
  };
  struct HpRatioSettings {
    // With UseOrgValueRatio the boosts are multiplied by the value reached so far; without it they
    // are added as plain amounts.
    bool Enabled = false, UseOrgValueRatio = false;
    StateEffectConst::SimpleTargetType Target = StateEffectConst::SimpleTargetType::SELF_UNIT;
    // MaxHpRatio must be above MinHpRatio or the part is skipped. With the default boosts of 1,
    // enabling it adds a flat 1 at any HP.
    double MinHpRatio = 0, MaxHpRatio = 1, MinHpBoostRatio = 1, MaxHpBoostRatio = 1;
    FIELDS(Enabled, UseOrgValueRatio, Target, MinHpRatio, MaxHpRatio, MinHpBoostRatio, MaxHpBoostRatio)
  };
  struct UnitAliveSettings {
    bool Enabled = false;
    StateEffectConst::UnitAliveCountType CountType{};
    std::vector<BattleValue::CountAndRatio> ValueList;
    FIELDS(Enabled, CountType, ValueList)
  };
  struct ParentDotFireSettings {
    // HasFirst makes the first fire count too.
    bool Enabled = false, HasFirst = false;
    double Value = 0;  // for each interval
    FIELDS(Enabled, HasFirst, Value)
  };
  struct Settings {
    // Master switch: while it is off, Apply returns the value unchanged and Marks is empty,
    // whatever the parts say.
    bool Enabled = false;
    StackSettings Stack;
    HpRatioSettings HpRatio;
    UnitAliveSettings UnitAlive;
    ParentDotFireSettings ParentDotFire;
    FIELDS(Enabled, Stack, HpRatio, UnitAlive, ParentDotFire)
    void OnGroupShift(int group);
    std::string Marks(bool hasAlive) const;  // for descriptions
  };
  static double Apply(const BaseBasicEffect& effect, const Settings& boost, double value);
};
}  // namespace BasicEffectUtil
