// Hears every trigger that fires and what becomes of every basic effect. Nothing here may change the battle.
#pragma once
#include "Screens/Battle/StateEffect/StateEffectConst.h"

class BaseBasicEffect;
class UnitList;

class StateEffectTrace {
 public:
  virtual ~StateEffectTrace() = default;
  virtual void OnTrigger(StateEffectConst::TriggerEvent event, const BattleUnit& triggerUnit,
                         const UnitList& targets) = 0;
  virtual void OnStart(const BaseBasicEffect& effect) = 0;  // it has taken hold
  virtual void OnInterval(const BaseBasicEffect& effect) = 0;
  virtual void OnEnd(const BaseBasicEffect& effect) = 0;
};
