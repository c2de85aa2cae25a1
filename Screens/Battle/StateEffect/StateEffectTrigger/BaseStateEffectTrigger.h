// One trigger on one unit: it answers a battle event by firing its child state effect at the targets it
// finds.
#pragma once
#include "Screens/Battle/StateEffect/GlobalSefID.h"
#include "Screens/Battle/StateEffect/StateEffectTrigger/TriggerSettings.h"
#include "Screens/Battle/Unit/BattleValue.h"

struct InvokeInfo;

class BaseStateEffectTrigger {
 public:
  using TriggerSettings = ::TriggerSettings;
  using PresetTargetInfo = ChildStateEffectSettings::PresetTargetInfo;

  // False when the battle has no definition for the child: the trigger is not used.
  bool Init(int triggerNumber, const TriggerSettings& settings, BattleUnit& ownerUnit,
            BattleUnit& triggerUnit, bool isInterval);
  bool VerifyCondition() const;  // cool time and number of firings
  std::optional<PresetTargetInfo> GetPresetTargetList(BattleUnit* inheritTargetUnit,
                                                      const BattleDamageStatus* damage,
                                                      bool isVerifyCondition) const;
  // Invokes the child on every target that is left; an interval trigger counts as fired even without any.
  bool Pull(InvokeInfo* invokeInfo, StateEffectConst::TriggerEvent triggerEvent, UnitList* presetTargetList,
            int repeatCount, BattleDamageStatus& damage);
  void NextCycle();
  void ClearPullCount() { PullCount = 0; }
  void CoolTimeDelta(float value) { LastPullUpTime += value; }  // a positive value delays the next firing
  float CoolTimeLeft() const;
  static bool IsAttack(const BattleDamageStatus& damage);
  static bool IsActiveSkill1(const BattleDamageStatus& damage);
  static bool IsActiveSkill2(const BattleDamageStatus& damage);

  int TriggerNumber = 0;
  const TriggerSettings* Settings = nullptr;
  BattleUnit* OwnerUnit = nullptr;    // whose skill levels apply
  BattleUnit* TriggerUnit = nullptr;  // who holds the trigger and fires
  ::GlobalSefID GlobalSefID;
  bool IsInterval = false;
  BattleValue::CachedValueFloat MaxCoolTime;
  float LastPullUpTime = 0;
  int PullCount = 0, MaxPullCount = 0, Cycle = 1;
  int PullStackCount = 0;  // firings since the last one that was called off
};
