// One application of a state-effect definition to one unit: its running basic effects, its children, its end.
#pragma once
#include "Screens/Battle/StateEffect/GlobalSefID.h"
#include "Screens/Battle/StateEffect/StateEffectMaster.h"

class StateEffectDefinition;
struct ActiveLevelStatus;
struct InvokeInfo;

class StateEffect {
 public:
  using StateSettings = ::StateSettings;
  using LevelStatus = ::LevelStatus;
  using ExtraLevelStatus = ::ExtraLevelStatus;

  StateEffect(::InvokeInfo& invokeInfo, int invokeID, const StateEffectDefinition& definition,
              const ActiveLevelStatus& status, BattleUnit& ownerUnit, BattleUnit& fireUnit,
              BattleUnit& selfUnit);
  // Starts the basic effects; false when a required state effect is missing and nothing was done.
  bool Start(const PrepareOptions* options, BattleDamageStatus& damage);
  void OnHasDuration();  // listed on the unit: ties it to its parent
  void OnChildInvoke();  // starts the children that the basic effects ask for
  void OnFixedUpdate(float deltaTime);

  void Kill();
  void Kill(int befID);
  int Cancel(StateEffectConst::CategorySet cateList);  // spares locked ones
  void Break(StateEffectConst::CategorySet cateList);
  void Extend();
  void ChangeDuration(StateEffectConst::DeltaTimeValueType type, double value);
  void ChangeDuration(int befID, StateEffectConst::DeltaTimeValueType type, double value);
  void Clean();  // drops ended basic effects; without any left the state effect ends, and what is tied to it

  bool HasBuff() const { return TopBuff; }
  bool HasDebuff() const { return TopDebuff; }
  bool HasCC() const { return TopCc; }
  int CurrentStackCount() const;
  bool IsLinkBroken() const;  // declared linked children that did not take hold
  void Wake();                // a basic effect has ended
  bool IsAsleep() const { return _isAsleep; }
  int NextInvokeIndex() const { return _nextInvokeIndex; }

  // What each step reads stands together.
  bool IsActive = false, HasDuration = false;

 private:
  bool _isAsleep = false;  // endless, without intervals: a step has nothing to do
  bool _isDirty = false;   // an ended basic effect is still listed
  const bool _hasMust;     // needs others to stay

 public:
  ShortList<BaseBasicEffect*, 4> BasicEffectList;  // the lasting ones
  ::InvokeInfo& InvokeInfo;
  const int InvokeID;
  const StateEffectDefinition& Definition;
  const ::GlobalSefID GlobalSefID;
  const ActiveLevelStatus& Status;
  BattleUnit &OwnerUnit, &FireUnit, &SelfUnit;
  BaseBasicEffect *TopBuff = nullptr, *TopDebuff = nullptr, *TopCc = nullptr;
  ShortList<BaseBasicEffect*, 4> InvokedBasicEffectList;  // all that started
  BattleDamageStatus* DamageStatus = nullptr;
  StateEffect* LinkedParent = nullptr;
  ShortList<StateEffect*, 2> LinkedChildList, TrackingChildList;
  int LinkedChildCount = 0;  // declared by the basic effects
  int FireStackCount = 0;

 private:
  bool HasMustStateEffect(const TargetAndSefID& must) const;
  template <class F>
  void ForEachActive(F&& f);

  int _nextInvokeIndex = 1;
};
