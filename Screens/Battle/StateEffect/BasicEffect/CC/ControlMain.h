// What all controls do. They have a priority: a stronger one keeps others off, a new one ends what is weaker.
#pragma once
#include <span>

#include "Screens/Battle/StateEffect/BasicEffect/BasicEffectKind.h"

class ControlMain : public BaseBasicEffect {
 public:
  using Counter = int StateEffectManager::*;

 protected:
  // `counters` are raised while the control holds; with `isChoosingAnew` the unit drops its targets at both
  // ends.
  explicit ControlMain(std::span<const Counter> counters, bool isChoosingAnew = false)
      : _counters(counters), _isChoosingAnew(isChoosingAnew) {}
  bool OnStart(BattleUnit& fire, BattleUnit& self) override;
  void OnEnd(BattleUnit& fire, BattleUnit& self) override;
  void Change(BattleUnit& self, int value);
  void Show(BattleUnit& self, bool isOn);

 private:
  std::span<const Counter> _counters;
  bool _isChoosingAnew;
};
