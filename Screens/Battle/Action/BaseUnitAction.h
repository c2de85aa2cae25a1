// What a unit can do: its normal attack, its ex-skill and its skills 2 to 4. An action checks whether its
// skill may be used, finds the targets, perhaps chants for a while, and hands the triggers to the state
// effects.
#pragma once
#include "Screens/Battle/StateEffect/StateEffectManager.h"

class BattleUnit;
class BattleUnitSkillStatus;

class BaseUnitAction {
 public:
  struct UnitActionChantingStatus {
    bool IsEnabled = false;
    float TimeLeft = 0;
    bool IsIgnoreExistsWaitTime = false;
  };
  BaseUnitAction(BattleUnit& unit, BattleUnitSkillStatus& skillStatus);
  virtual ~BaseUnitAction() = default;

  UnitConst::ActionCode ActionCode() const;
  StateEffectConst::TriggerEvent TriggerEvent() const;  // NORMAL_ATTACK 101, EX_SKILL 111 to SKILL_4 114
  bool IsLocked() const;
  bool CanInvoke(bool isForce) const;  // a forced check passes over cool time and SP, never over a lock
  void Preload(bool isForce);
  bool IsPreload() const;
  bool StartChanting(bool isConsumeSp, bool isIgnoreExistsWaitTime);  // false: invoked at once
  bool UpdateChanting(float deltaTime);                               // true: no chant is running any more
  void AbortChanting();
  virtual bool Invoke(bool isIgnoreExistsWaitTime);

  BattleUnit& Unit;
  BattleUnitSkillStatus& SkillStatus;
  StateEffectManager::ActivateTriggerPreloadInfo* PreloadInfo = nullptr;
  bool InOrder = false;  // waits in the battle's queue of ex-skills
  UnitActionChantingStatus ChantingStatus;
};

class NormalAttackUnitAction final : public BaseUnitAction {
  using BaseUnitAction::BaseUnitAction;
};
class ExSkillUnitAction final : public BaseUnitAction {
  using BaseUnitAction::BaseUnitAction;
};
class SkillUnitAction : public BaseUnitAction {  // skills 2 to 4: the unit hops and speaks
  using BaseUnitAction::BaseUnitAction;
  bool Invoke(bool isIgnoreExistsWaitTime) override;
};
