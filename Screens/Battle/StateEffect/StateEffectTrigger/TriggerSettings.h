// Binds a child state effect to a battle event, with the rules of its timing.
#pragma once
#include "Screens/Battle/StateEffect/ChildStateEffectSettings.h"

struct TriggerSettings {
  std::string Name;
  ChildStateEffectSettings ChildSettings;
  float FirstCoolTime = 0, CoolTime = 0;  // seconds; without a cool time the first one counts for nothing
  int PullQuantity = 0;                   // most firings in the battle; below 1: unlimited
  float Delay = 0;                        // seconds between event and firing
  int CycleIndex = 1, CycleMax = 1;       // fires at this position of a cycle of actions
  StateEffectConst::TriggerCycleControlType CycleControl{};
  bool IsIgnoreIsDead = false;  // dead targets stay on the list
  std::string BulletTemplatePath;
  FIELDS(Name, ChildSettings, FirstCoolTime, CoolTime, PullQuantity, Delay, CycleIndex, CycleMax,
         CycleControl, IsIgnoreIsDead, BulletTemplatePath)
  std::string CreateConditionText() const;
};
