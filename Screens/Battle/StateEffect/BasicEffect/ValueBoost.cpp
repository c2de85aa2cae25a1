/*
 * Adds situational bonuses to an effect's value. Apply takes the enabled parts in a fixed order
 * and each adds to the running value, so the HP part, when it scales by the value, already
 * includes the stack bonus. Settings also supplies the short marks used in descriptions.
 */
#include "Screens/Battle/StateEffect/BasicEffect/ValueBoost.h"

#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"

using namespace StateEffectConst;

namespace BasicEffectUtil {

void ValueBoost::Settings::OnGroupShift(int group) {
  if (Stack.Enabled) StateEffectMaster::GroupShift(Stack.StateEffectID, group);
}

std::string ValueBoost::Settings::Marks(bool hasAlive) const {
  if (!Enabled) return {};
  return std::string(Stack.Enabled ? "/BstST" : "") + (HpRatio.Enabled ? "/BstHP" : "") +
         (hasAlive && UnitAlive.Enabled ? "/BstAlive" : "");
}

double ValueBoost::Apply(const BaseBasicEffect& effect, const Settings& boost, double value) {
  if (!boost.Enabled) return value;
  auto &owner = effect.OwnerUnit(), &fire = effect.FireUnit(), &self = effect.SelfUnit();
  auto unit = [&](SimpleTargetType type) -> BattleUnit& {
    return type == SimpleTargetType::FIRE_UNIT ? fire : self;
  };
  if (auto& s = boost.Stack; s.Enabled && int(s.StateEffectID)) {
    int count = unit(s.Target).StateEffect.GetStackCount({owner.Status.BattleUnitId, s.StateEffectID});
    // The shift counts only when there is at least one stack, and the sum stops at zero: 3 stacks,
    // shift -1 and Value 0.1 add 0.2.
    if (count > 0) value += s.Value * std::max(0, count + s.StackCountShift);
  }
  if (auto& s = boost.HpRatio; s.Enabled && s.MaxHpRatio - s.MinHpRatio > 0) {
    // Interpolates between the two boosts: with limits 0.2 and 0.6, HP at 0.4 gives t = 0.5.
    // Outside the limits the nearer boost applies.
    double t = (unit(s.Target).Status.HPRatioD() - s.MinHpRatio) / (s.MaxHpRatio - s.MinHpRatio);
    double org = s.UseOrgValueRatio ? value : 1, a = s.MinHpBoostRatio * org, b = s.MaxHpBoostRatio * org;
    value += a + (b - a) * StateEffectUtil::Clamp01(t);
  }
  if (auto& s = boost.UnitAlive; s.Enabled) {
    int count = 0;
    if (s.CountType == UnitAliveCountType::ALL)
      for (auto* u : fire.Battle.FieldBattleUnitList) count += u->Status.IsAlive();
    if (s.CountType == UnitAliveCountType::ALLY_ALL)
      count = StateEffectUtil::AliveCount(fire.AllyBattleUnitList());
    if (s.CountType == UnitAliveCountType::RIVAL_ALL)
      count = StateEffectUtil::AliveCount(fire.RivalBattleUnitList());
    // Only an exact count matches and the first such entry wins; otherwise nothing is added.
    for (auto& entry : s.ValueList)
      if (entry.Count == count) {
        value += entry.Ratio;
        break;
      }
  }
  // At an interval count of 3 this adds 2 * Value, or 3 * Value with HasFirst.
  if (auto& s = boost.ParentDotFire; s.Enabled)
    if (auto* route = effect.Parent->InvokeInfo.Route)
      value += s.Value * (route->InvokeIntervalCount + (s.HasFirst ? 1 : 0) - 1);
  return value;
}

}  // namespace BasicEffectUtil
