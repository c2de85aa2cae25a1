#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectSyncApplyHelper.h"

#include "Screens/Battle/StateEffect/Rounding.h"
#include "Screens/Battle/Unit/BattleUnit.h"

using StateEffectConst::ValueControlModeType;

BasicEffectSyncApplyHelper::BasicEffectSyncApplyHelper(const BattleUnit& unit,
                                                       ValueControlModeType controlMode, Callback apply,
                                                       Callback cancel, Callback refresh)
    : _unit(unit),
      _controlMode(controlMode),
      _apply(std::move(apply)),
      _cancel(std::move(cancel)),
      _refresh(std::move(refresh)) {}

void BasicEffectSyncApplyHelper::SyncApply(int count) {
  if (count == _lastSyncCount) return;
  for (; _lastSyncCount < count; ++_lastSyncCount) _apply();
  for (; _lastSyncCount > count; --_lastSyncCount) _cancel();
  if (_refresh) _refresh();
}

void BasicEffectSyncApplyHelper::OnStart() {
  if (_controlMode == ValueControlModeType::NONE) SyncApply(1);
}
void BasicEffectSyncApplyHelper::OnInterval() {
  constexpr int FULL = 100;
  const int percent = Truncate<int>(std::ceil(_unit.Status.HPRatioD() * FULL));
  if (_controlMode == ValueControlModeType::SYNC_HP_RATIO) SyncApply(percent);
  if (_controlMode == ValueControlModeType::SYNC_HP_RATIO_R) SyncApply(FULL - percent);
}
void BasicEffectSyncApplyHelper::OnEnd() {
  if (_controlMode != ValueControlModeType::SYNC_EVADE_VALUE_STEP) SyncApply(0);
}
