// Effects whose value follows the state of their holder: its HP, or steps of its evade rate. Whenever that
// changes, the last value is taken back and the new one applied.
#pragma once
#include "Screens/Battle/StateEffect/BasicEffect/BaseBasicEffect.h"

class BaseBasicEffectSync : public BaseBasicSettings {
 public:
  StateEffectConst::ValueControlModeType ControlMode{};
  double ControlMinRatio = 0, ControlMaxRatio = 1;  // the HP ratios at which the value reaches its ends
  double StepRatio = 1;                             // evade rate for one step
  double Value = 0, MaxValue = 0;
  FIELDS_OF(BaseBasicSettings, ControlMode, ControlMinRatio, ControlMaxRatio, StepRatio, Value, MaxValue)
  double SyncInterval() const { return int(ControlMode) >= 1 && int(ControlMode) <= 3 ? -1 : 0; }
  double GetSyncRatioValue(double ratio) const;
};

class BaseBasicEffectSyncMain : public BaseBasicEffect {
 protected:
  virtual void OnApply(BattleUnit& fireUnit, BattleUnit& selfUnit, double value, bool isStart) = 0;
  virtual void OnCancel(BattleUnit& fireUnit, BattleUnit& selfUnit) = 0;
  bool OnStart(BattleUnit& fireUnit, BattleUnit& selfUnit) override;
  void OnEnd(BattleUnit& fireUnit, BattleUnit& selfUnit) override { OnCancel(fireUnit, selfUnit); }
  void OnInterval(BattleUnit&, BattleUnit&) override { Apply(false); }

 private:
  void Apply(bool isStart);
  double GetCurrentSyncRatio() const;
  int GetCurrentSyncStep() const;
  double _lastSyncRatio = -1;  // never a ratio
  int _lastSyncStep = INT32_MIN;
};

template <class Self, class Main>
class BasicEffectSyncSettings : public BasicEffectSettings<Self, Main, BaseBasicEffectSync> {
 public:
  double Interval() const override { return this->SyncInterval(); }
};
