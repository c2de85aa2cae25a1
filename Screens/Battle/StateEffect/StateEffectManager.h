// The rules engine of one unit: its triggers, the state effects that are active on it, and the conditions
// that they impose. Skills, passives, equipment and stage rules all run through it.
#pragma once
#include <array>

#include "Screens/Battle/StateEffect/BasicEffectCountManagers.h"
#include "Screens/Battle/StateEffect/CustomBoost/BaseCustomBoost.h"
#include "Screens/Battle/StateEffect/DotEventHook.h"
#include "Screens/Battle/StateEffect/GlobalSefID.h"
#include "Screens/Battle/StateEffect/StateEffectMaster.h"

class BaseStateEffectTrigger;
class StateEffectDefinition;
struct ActiveLevelStatus;

// On whose behalf an invocation is made.
struct InvokeInfo {
  int InvokeCallNumber = 0;  // of the latest invocation made with this record
  const BaseBasicEffect* Route = nullptr;
  StateEffect* Parent = nullptr;  // the instance of the route
  bool IsLinkedParent = false, IsTrackingParent = false;
  StateEffectConst::TriggerEvent TriggerEvent{};

  InvokeInfo() = default;
  InvokeInfo(const BaseBasicEffect& route, bool isLinkedParent, bool isTrackingParent);
  explicit InvokeInfo(StateEffectConst::TriggerEvent triggerEvent) : TriggerEvent(triggerEvent) {}
};

class StateEffectManager {
  using TriggerEvent = StateEffectConst::TriggerEvent;

 public:
  using GlobalSefID = ::GlobalSefID;
  using InvokeInfo = ::InvokeInfo;
  using PresetTargetInfo = ChildStateEffectSettings::PresetTargetInfo;
  static constexpr int MAX_RALLY = 100;  // invocations on one unit that may be under way, one inside another

  explicit StateEffectManager(BattleUnit& unit);
  ~StateEffectManager();
  StateEffectManager(const StateEffectManager&) = delete;

  void AddMaster(const StateEffectMaster& orgMaster, int group);
  void OnFixedUpdate(float deltaTime);  // one battle step

  // --- Events: each walks the unit's triggers for it. The unit that a trigger's layers relate to is the
  // unit's target, the given one, or the unit itself.
  void OnSetup();
  void OnStageStart();
  void OnFinishLine();
  void OnAttack(BattleDamageStatus& damage);
  void OnJustBeforeAttack(BattleDamageStatus& damage);
  void OnEndStun();
  void OnChangeHp();
  void OnChangeSp();
  void OnChangeTarget();
  void OnAttackAbort(const InvokeInfo* invokeInfo, BattleDamageStatus& damage);
  // STOCK_EVENT_1 and 2, ATTACK_DAMAGE, DEFENSE_DAMAGE, DEFENSE_EVADE, LAST_HIT, ATTACK_HEAL, DEFENSE_HEAL,
  // DEFENSE_HEAL_SP and JUST_BEFORE_DEFENSE_DAMAGE. What derives from `damage` does not raise the event
  // again.
  void OnEvent(TriggerEvent event, const InvokeInfo* invokeInfo, BattleUnit* inheritTargetUnit,
               BattleDamageStatus& damage);
  void OnDefenseHealSp(const InvokeInfo* invokeInfo, BattleUnit* inheritTargetUnit,
                       BattleDamageStatus& damage) {
    OnEvent(TriggerEvent::DEFENSE_HEAL_SP, invokeInfo, inheritTargetUnit, damage);
  }
  using TriggerList = std::vector<BaseStateEffectTrigger*>;
  void OnDead(const InvokeInfo* invokeInfo, const TriggerList& onDeadTriggers, BattleUnit* inheritTargetUnit,
              BattleDamageStatus& damage);
  bool HasTriggers(TriggerEvent event) const;  // lets callers skip what only triggers would read

  // --- The flow of a unit's action: triggers find their targets when it starts and fire when it is invoked.
  struct ActivateTriggerPreloadInfo {
    StateEffectConst::TriggerEvent TriggerEvent{};
    float Speed = 1, MaxDelay = 0;
    BattleDamageStatus* DamageStatus = nullptr;
    std::vector<std::pair<BaseStateEffectTrigger*, PresetTargetInfo>> TriggerTargetDic;
  };
  // None when there is nothing to fire at.
  ActivateTriggerPreloadInfo* OnActivateTriggerPreload(TriggerEvent triggerEvent);
  void OnActivateTriggerPreloadInvoke(ActivateTriggerPreloadInfo& info);

  // --- Triggers
  int GetTriggerNumber() { return ++_lastTriggerNumber; }
  void AddTrigger(TriggerEvent triggerEvent, BaseStateEffectTrigger* trigger);
  void RemoveTrigger(TriggerEvent triggerEvent, int triggerNumber);
  TriggerList FindTriggerList(TriggerEvent triggerEvent, StateEffectConst::StateEffectID stateEffectID) const;

  // --- Invocation on this unit; returns the call number
  int Invoke(InvokeInfo& invokeInfo, BattleUnit& ownerUnit, BattleUnit& fireUnit, GlobalSefID globalSefID,
             int repeatCount, BattleDamageStatus* damage);
  int Invoke(InvokeInfo& invokeInfo, BattleUnit& ownerUnit, BattleUnit& fireUnit,
             StateEffectConst::StateEffectID stateEffectID, int repeatCount, BattleDamageStatus* damage);
  int GetStackCount(GlobalSefID globalSefID) const;
  int GetMaxStack(GlobalSefID globalSefID) const;
  bool IsAntiBasicEffect(BattleUnit& fireUnit, const BaseBasicSettings& settings);

  // --- Services for the effect kinds
  void Kill(int befID);
  void Kill(GlobalSefID globalSefID, int count);  // the oldest first; 0 ends all
  void KillAll(bool isOnDead);
  void KillByCallNumber(GlobalSefID globalSefID, const std::vector<int>& invokeCallNumberList);
  int Cancel(StateEffectConst::CategorySet cateList);  // locked ones stay
  void Break(StateEffectConst::CategorySet cateList);
  void ChangeDuration(int befID, StateEffectConst::DeltaTimeValueType type, double value);
  void ChangeDuration(GlobalSefID globalSefID, StateEffectConst::DeltaTimeValueType type, double value);
  void SetAntiStateEffect(GlobalSefID globalSefID);
  void UnsetAntiStateEffect(GlobalSefID globalSefID);
  bool TryPrepareCc(const StateEffect& parent, int befId);  // whether a control may take hold
  bool IsCcByBefId(int befId) const;

  // --- Conditions: how many active effects impose each
  int NoDamageCount = 0, ZeroDamagePCount = 0, ZeroDamageMCount = 0, OneDamageCount = 0, FlinchCount = 0,
      StunCount = 0, StoneCount = 0, IceCount = 0, BindCount = 0, FearCount = 0, ForceTargetCount = 0,
      StopCount = 0, ReverseTargetCount = 0, TemptationCount = 0, FascinationCount = 0, AntiCCCount = 0,
      AntiBuffCount = 0, AntiDebuffCount = 0, NoSkillCount = 0, LockedNormalAttackCount = 0,
      LockedExSkillCount = 0, LockedSkill2Count = 0, LockedSkill3Count = 0, LockedSkill4Count = 0,
      AntiDrainCount = 0, LockSpeedCount = 0, LockTargetPriorityCount = 0, AutoCancelCCAtActiveSkill1 = 0,
      AutoCancelCCAtActiveSkill2 = 0, AwayCount = 0, StealthCount = 0, NoHealCount = 0, NoTargetHealCount = 0,
      NoHealSpCount = 0, NoTargetHealSpCount = 0, NoGrantSpCount = 0, NoActionSpCount = 0, BerserkCount = 0;
  bool IsNoDamage() const { return NoDamageCount > 0; }
  bool IsZeroDamageP() const { return ZeroDamagePCount > 0; }
  bool IsZeroDamageM() const { return ZeroDamageMCount > 0; }
  bool IsOneDamage() const { return OneDamageCount > 0; }
  bool IsFlinch() const { return FlinchCount > 0; }
  bool IsStun() const { return StunCount > 0; }
  bool IsStone() const { return StoneCount > 0; }
  bool IsIce() const { return IceCount > 0; }
  bool IsBind() const { return BindCount > 0; }
  bool IsFear() const { return FearCount > 0; }
  bool IsForceTarget() const { return ForceTargetCount > 0; }
  bool IsStop() const { return StopCount > 0; }
  bool IsReverseTarget() const { return ReverseTargetCount > 0; }
  bool IsTemptation() const { return TemptationCount > 0; }
  bool IsFascination() const { return FascinationCount > 0; }
  bool IsAntiCC() const { return AntiCCCount > 0; }
  bool IsAntiBuff() const { return AntiBuffCount > 0; }
  bool IsAntiDebuff() const { return AntiDebuffCount > 0; }
  bool IsNoSkill() const { return NoSkillCount > 0; }
  bool IsLockedNormalAttack() const { return LockedNormalAttackCount > 0; }
  bool IsLockedExSkill() const { return LockedExSkillCount > 0; }
  bool IsLockedSkill2() const { return LockedSkill2Count > 0; }
  bool IsLockedSkill3() const { return LockedSkill3Count > 0; }
  bool IsLockedSkill4() const { return LockedSkill4Count > 0; }
  bool IsAntiDrain() const { return AntiDrainCount > 0; }
  bool IsLockSpeed() const { return LockSpeedCount > 0; }
  bool IsLockTargetPriority() const { return LockTargetPriorityCount > 0; }
  bool IsAutoCancelCCAtActiveSkill1() const { return AutoCancelCCAtActiveSkill1 > 0; }
  bool IsAutoCancelCCAtActiveSkill2() const { return AutoCancelCCAtActiveSkill2 > 0; }
  bool IsAway() const { return AwayCount > 0; }
  bool IsStealth() const { return StealthCount > 0; }
  bool IsNoHeal() const { return NoHealCount > 0; }
  bool IsNoTargetHeal() const { return NoTargetHealCount > 0; }
  bool IsNoHealSp() const { return NoHealSpCount > 0; }
  bool IsNoTargetHealSp() const { return NoTargetHealSpCount > 0; }
  bool IsNoGrantSp() const { return NoGrantSpCount > 0; }
  bool IsNoActionSp() const { return NoActionSpCount > 0; }
  bool IsCC() const {
    return StunCount > 0 || StoneCount > 0 || IceCount > 0 || BindCount > 0 || FearCount > 0 ||
           NoSkillCount > 0 || FlinchCount > 0 || TemptationCount > 0 || FascinationCount > 0 ||
           ForceTargetCount > 0;
  }
  bool IsFreeze() const {
    return StunCount > 0 || StoneCount > 0 || IceCount > 0 || BindCount > 0 || AwayCount > 0 || StopCount > 0;
  }
  bool IsStealthValid(const BattleUnitStatus& viewer) const;  // hidden from the viewer's team
  bool Has() const { return !_active.empty(); }
  void OnEndStateEffect() { _isDirty = true; }
  void OnSleep(bool isWoken) { _isSleepChanged = true, _isWoken |= isWoken; }

  bool IsFever = false;
  float FlinchCoolTime = 0;  // seconds before the unit may flinch again
  float UpTime = 0;          // the clock of cool times
  BasicEffectShieldManager Shield;
  BasicEffectCancelDamageManager CancelDamage;
  BasicEffectEvadeDamageManager EvadeDamage;
  BasicEffectDotEventHook DotEventHook;
  struct AttachedBoost {
    StateEffectConst::BuffAttachType AttachType;
    const BaseCustomBoost* Boost;
  };
  std::vector<AttachedBoost> CustomBoostDic;

  // --- For the display, which may come late: what is active, and how many effects of each kind to show.
  std::vector<const StateEffect*> ActiveStateEffects() const;
  enum class ObjectType { STUN = 1, BUFF, DEBUFF, SHIELD, NO_DAMAGE, DOT_DAMAGE, DOT_RECOVERY };
  int GetStack(ObjectType type) const { return _objectStacks[int(type)]; }
  void UpStack(ObjectType type) { ++_objectStacks[int(type)]; }
  void DownStack(ObjectType type) { --_objectStacks[int(type)]; }
  std::string Label() const;         // of the unit's own master
  std::string DrumlinLabel() const;  // its second part
  const std::vector<const StateEffectMaster*>& Masters() const { return _buildMasterList; }

 private:
  struct Active {  // sorted by the order in which the ids came up, then by age
    GlobalSefID Id;
    int Order;
    StateEffect* Effect;
    bool IsAsleep = false;  // as the effect last told: most are, and need not be looked at
  };
  struct ReservedTriggerEventInfo {
    BaseStateEffectTrigger* Trigger;
    InvokeInfo* Info;
    StateEffectConst::TriggerEvent TriggerEvent;
    BattleDamageStatus* DamageStatus;
    std::optional<PresetTargetInfo> Preset;
    float InvokeTimeLeft, BulletTimeLeft;
    bool IsAbort = false;
    std::vector<int> Bullets;
  };
  struct DelayInvokeInfo {
    float TimeLeft;
    InvokeInfo* Info;
    const StateEffectDefinition* Definition;
    const ActiveLevelStatus* Level;
    BattleUnit *OwnerUnit, *FireUnit;
    int RepeatCount;
    BattleDamageStatus* DamageStatus;
  };
  enum class Reference { TARGET, SELF };

  void OnOwnEvent(TriggerEvent event, Reference reference, BattleDamageStatus* damage);
  void Walk(const TriggerList& triggers, TriggerEvent event, const InvokeInfo* invokeInfo,
            BattleUnit* reference, BattleDamageStatus& damage);
  void OnDefense(TriggerEvent event, StateEffect& stateEffect, const BaseBasicEffect& route);
  void OnInterval();
  void UpdateReservedTriggers(float deltaTime);
  void UpdateDelayedInvocations(float deltaTime);
  void ReserveTrigger(BaseStateEffectTrigger& trigger, InvokeInfo* invokeInfo, TriggerEvent triggerEvent,
                      std::optional<PresetTargetInfo> preset, BattleDamageStatus& damage, float speed);
  void InternalInvoke(InvokeInfo& invokeInfo, const StateEffectDefinition& definition,
                      const ActiveLevelStatus& level, BattleUnit& ownerUnit, BattleUnit& fireUnit,
                      int repeatCount, BattleDamageStatus& damage);
  bool ResistsCC(BattleUnit& fireUnit);
  PrepareOptions Prepare(const BaseBasicSettings& settings, BattleUnit& ownerUnit, BattleUnit& fireUnit,
                         BattleDamageStatus& damage);
  bool IsClosed(GlobalSefID id, const ActiveLevelStatus& level, int stacks) const;
  bool TakeHold(InvokeInfo& invokeInfo, int invokeId, const StateEffectDefinition& definition,
                const ActiveLevelStatus& level, BattleUnit& ownerUnit, BattleUnit& fireUnit,
                const PrepareOptions* options, BattleDamageStatus& damage);
  bool IsAntiStateEffect(GlobalSefID id) const;
  void AddActive(StateEffect& effect);
  void UpdateActive(float deltaTime);
  void Clean();
  std::vector<Active>::iterator EndOfList(int order);  // the effects of one id
  template <class IsDue, class F>
  void WalkActive(IsDue isDue, F&& f);  // in order, over copies of the lists
  template <class F>
  void ForEachActive(F&& f);
  template <class F>
  void ForEachActive(GlobalSefID id, F&& f);
  using Segment = ShortList<StateEffect*, 16>;
  Segment Family(GlobalSefID id) const;

  BattleUnit& _selfUnit;
  std::vector<const StateEffectMaster*> _buildMasterList;
  std::array<TriggerList, StateEffectMaster::EVENTS.size()> _triggerLists;
  TriggerList _triggerDic;  // by number - 1; none once removed
  int _lastTriggerNumber = 0;
  std::vector<Active> _active;
  std::vector<GlobalSefID> _activeOrder;  // every id that was ever active
  int _activeVersion = 0;
  bool _isDirty = false;  // an instance has ended and is still listed
  bool _isSleepChanged = false, _isWoken = false;
  std::vector<std::pair<GlobalSefID, int>> _antiStateEffectDic;
  std::vector<ReservedTriggerEventInfo*> _reservedTriggerEventList;
  std::vector<DelayInvokeInfo*> _delayInvokeList;
  ActivateTriggerPreloadInfo* _sparePreloadInfo = nullptr;
  int _nextStageEffectInvokeID = 1, _rallyCounter = 0;
  std::array<int, 8> _objectStacks{};
};
