/*
 * Keeps an applied value in step with the carrier's HP ratio or evade rate. OnStart and each
 * interval go through Apply, which works out the current ratio or step and returns early if it
 * equals the remembered one. A kind supplies OnApply and OnCancel, and OnCancel must undo exactly
 * what the last OnApply did.
 */
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffectSync.h"

#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"
#include "Screens/Battle/StateEffect/StateEffectUtil.h"

using StateEffectConst::ValueControlModeType;

// Linear between the two ends: Value 10, MaxValue 30 and ratio 0.25 give 15.
double BaseBasicEffectSync::GetSyncRatioValue(double ratio) const {
  return Value + (MaxValue - Value) * StateEffectUtil::Clamp01(ratio);
}

double BaseBasicEffectSyncMain::GetCurrentSyncRatio() const {
  auto& s = SettingsAs<BaseBasicEffectSync>();
  double ratio =
      StateEffectUtil::GetRangeRatio(s.ControlMinRatio, s.ControlMaxRatio, SelfUnit().Status.HPRatioD());
  return s.ControlMode == ValueControlModeType::SYNC_HP_RATIO ? ratio : 1 - ratio;
}

int BaseBasicEffectSyncMain::GetCurrentSyncStep() const {
  auto& s = SettingsAs<BaseBasicEffectSync>();
  // Whole steps only: an evade rate of 0.35 with StepRatio 0.1 gives 3. The check avoids dividing
  // by zero.
  return s.StepRatio > 0 ? Truncate<int>(SelfUnit().Status.EvadeRatio.GetCurrent() / s.StepRatio) : 0;
}

bool BaseBasicEffectSyncMain::OnStart(BattleUnit&, BattleUnit&) {
  Apply(true);
  return true;
}

void BaseBasicEffectSyncMain::Apply(bool isStart) {
  auto& s = SettingsAs<BaseBasicEffectSync>();
  double value = s.Value;
  switch (s.ControlMode) {
    case ValueControlModeType::NONE:
      break;
    case ValueControlModeType::SYNC_HP_RATIO:
    case ValueControlModeType::SYNC_HP_RATIO_R: {
      double ratio = GetCurrentSyncRatio();
      if (ratio == _lastSyncRatio) return;
      _lastSyncRatio = ratio;
      // At the start nothing has been applied yet, so there is nothing to take back.
      if (!isStart) OnCancel(FireUnit(), SelfUnit());
      value = s.GetSyncRatioValue(ratio);
      break;
    }
    case ValueControlModeType::SYNC_EVADE_VALUE_STEP: {
      int step = GetCurrentSyncStep();
      if (step == _lastSyncStep) return;
      _lastSyncStep = step;
      if (!isStart) OnCancel(FireUnit(), SelfUnit());
      // Value 5 at step 4 with MaxValue 15 gives 15, not 20; a negative product gives 0.
      value = std::max(0.0, std::min(s.Value * step, s.MaxValue));
      break;
    }
    default:
      return;
  }
  OnApply(FireUnit(), SelfUnit(), value, isStart);
}
