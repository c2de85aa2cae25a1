// One combatant: an idol, a fan, a boss, or the admin unit through which stage-wide effects act. Each tick it
// advances its state effects and clocks and starts at most one action.
#pragma once
#include <memory>
#include <vector>

#include "Screens/Battle/Simulation/BattleMasters.h"
#include "Screens/Battle/StateEffect/UnitList.h"
#include "Screens/Battle/Unit/BattleUnitPosition.h"
#include "Screens/Battle/Unit/BattleUnitSpeed.h"
#include "Screens/Battle/Unit/BattleUnitStatus.h"

class BaseUnitAction;
class BattleDamageStatus;
class BattleSimulation;
class ExSkillUnitAction;
class StateEffectManager;
struct BattleTargetSettings;

class BattleUnit {
 public:
  BattleUnit(BattleSimulation& battle, std::unique_ptr<BattleUnitStatus> status);
  ~BattleUnit();
  void Init();  // its effect masters, then its actions; in the order of the battle unit ids
  struct MasterUse {
    MasterKey Key;
    int Group;  // keeps ids of several masters apart
  };
  std::vector<MasterUse> GetMasterList() const;

  BattleSimulation& Battle;
  BattleUnitStatus& Status;
  StateEffectManager& StateEffect;
  BattleUnitSpeed Speed;
  BattleUnitPosition Position;

  void OnFixedUpdate(float deltaTime);
  void AbortChanting();
  void OnStartChanting(StateEffectConst::TriggerEvent route);
  void OnFinishChanting(StateEffectConst::TriggerEvent route);
  void OnAbortChanting(StateEffectConst::TriggerEvent route);
  void SetAliveState(UnitConst::AliveStateType state) { Status.AliveState = state; }
  // The skill's cool time starts, its SP is paid, and the action's own SP comes in.
  void ApplySkillCost(UnitConst::SkillIndex skillIndex, BattleDamageStatus* damage, bool isConsumeSp);
  void OnDead();
  void OnRevive();
  void Clean();  // what is shown of the unit: chants and projectiles
  // The player's order: the ex-skill fires as soon as it is ready. False when it is not ready.
  bool ReserveExSkill();

  // Units of both sides, the fallen included; a charmed unit takes its allies for rivals.
  UnitList TruthAllyBattleUnitList() const;
  UnitList TruthRivalBattleUnitList() const;
  UnitList AllyBattleUnitList() const;
  UnitList RivalBattleUnitList() const;

  // Reading a target chooses a new one where the last is gone: that may draw and fire triggers.
  BattleUnit* Target();
  void Target(BattleUnit* unit) { TargetRaw = unit; }
  BattleUnit* LastTarget() const;  // never chooses: for the display
  BattleUnit* HealTarget();
  void HealTarget(BattleUnit* unit) { HealTargetRaw = unit; }
  BattleUnit* FollowTarget();
  void FollowTarget(BattleUnit* unit) { FollowTargetRaw = unit; }
  void SetDefaultTarget();
  void ResetTarget();
  void ChangeTarget(BattleUnit* ownerUnit, BattleUnit* fireUnit, BattleUnit* selfUnit,
                    const BattleTargetSettings& rule, const BattleTargetSettings& failover);
  void ChangeHealTarget(BattleUnit* ownerUnit, BattleUnit* fireUnit, BattleUnit* selfUnit,
                        const BattleTargetSettings& rule);
  void ChangeFollowTarget(BattleUnit* ownerUnit, BattleUnit* fireUnit, BattleUnit* selfUnit,
                          const BattleTargetSettings& rule);
  void InitFollowTarget();
  BattleUnit *TargetRaw = nullptr, *ForceTarget = nullptr, *HealTargetRaw = nullptr,
             *FollowTargetOrg = nullptr, *FollowTargetRaw = nullptr;
  UnitList UsedUniqueRandomTargetList;  // taken by unique random picks

  BaseUnitAction* FindAction(UnitConst::ActionCode code) const;  // none for another code
  ExSkillUnitAction& GetExSkillUnitAction() const;
  const BaseUnitAction* ChantingAction() const { return _chantingAction; }
  // Frames at which the ex-skill was fired in the battle that is replayed.
  std::vector<int> ExSkillReplayList;

 private:
  void OnChangeHp(int64_t hp, int64_t maxHp);
  void OnChangeSp(int sp);
  void OnChangeTargetPriority(double targetPriority);
  void AddMasters();
  void UpdateAction(float dt);
  void StartAction(BaseUnitAction& action);
  void UpdateExSkill();
  UnitList FieldUnits(UnitConst::TeamType team) const;
  UnitList VisibleOnly(UnitList units) const;
  BattleUnit* ChooseByRule(BattleUnit* ownerUnit, BattleUnit* fireUnit, BattleUnit* selfUnit,
                           const BattleTargetSettings& rule, const BattleTargetSettings* failover);
  void SetDefaultHealTarget();

  std::unique_ptr<BattleUnitStatus> _status;
  std::unique_ptr<StateEffectManager> _stateEffect;
  std::vector<std::unique_ptr<BaseUnitAction>> _actions;
  BaseUnitAction* _chantingAction = nullptr;
  size_t _exSkillReplayIndex = 0;
  // Rules installed by effects; none means the default rule.
  const BattleTargetSettings *_targetRule = nullptr, *_targetFailover = nullptr, *_healTargetRule = nullptr,
                             *_followTargetRule = nullptr;
  BattleUnit* _prevTarget = nullptr;
  bool _isRunningChangeTarget = false, _isRunningChangeHealTarget = false,
       _isRunningChangeFollowTarget = false;
  bool _isInited = false;
};
