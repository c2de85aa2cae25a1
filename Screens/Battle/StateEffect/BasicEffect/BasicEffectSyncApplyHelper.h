// For effects that apply their value in units: once, or once for each per cent of HP that the holder has or
// lacks.
// Offered: nothing here uses it.
#pragma once
#include <functional>

#include "Screens/Battle/StateEffect/StateEffectConst.h"

class BattleUnit;

class BasicEffectSyncApplyHelper {
 public:
  using Callback = std::function<void()>;
  BasicEffectSyncApplyHelper(const BattleUnit& unit, StateEffectConst::ValueControlModeType controlMode,
                             Callback apply, Callback cancel, Callback refresh = {});
  void SyncApply(int count);  // applies or cancels until that many units hold
  void OnStart();
  void OnInterval();
  void OnEnd();

 private:
  const BattleUnit& _unit;
  StateEffectConst::ValueControlModeType _controlMode;
  Callback _apply, _cancel, _refresh;
  int _lastSyncCount = 0;
};
