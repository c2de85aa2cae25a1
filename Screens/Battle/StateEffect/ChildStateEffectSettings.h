// A state effect that another one (or a trigger) starts: which, on whom, how often and under which
// conditions.
#pragma once
#include <optional>

#include "Screens/Battle/StateEffect/TargetSettings.h"
#include "Screens/Battle/StateEffect/UnitList.h"
#include "Screens/Battle/Unit/UnitStackStatus.h"

class BaseBasicEffect;
class BattleDamageStatus;
class StateEffect;

// Holds settings only. The units, the parent effect and the damage are passed in at each
// evaluation, so the const methods can serve many battles from one object. Nearly every nested
// block has its own Enabled flag, which is off by default. A member added to a block must also be
// named in its FIELDS list, or whatever works from that list will not know it.
class ChildStateEffectSettings {
  using ValueConditionType = StateEffectConst::ValueConditionType;

 public:
  using DeltaStatusLayerOptions = StateEffectConst::DeltaStatusLayerOptions;

  // Filled through the reference that the IsMatch methods take, so a condition can report a number
  // besides its yes or no. Start each evaluation with a fresh one, or counts from an earlier
  // evaluation may remain.
  struct MatchStatus {  // what the conditions say about repeats
    bool IsChildRepeat = false;
    int ScanStackCount = 0, DiffStatusCount = 0;
    // A count of 0 stands for "no say" and is raised to 1, so one unused source cannot cancel the
    // other: 0 and 0 give 1, 3 and 0 give 3, 3 and 2 give 6. IsChildRepeat is not consulted here.
    int RepeatCount() const { return std::max(ScanStackCount, 1) * std::max(DiffStatusCount, 1); }
  };
  // Plain pointers, null until set, and not owned. Callers fill this by position as {Owner, Fire,
  // Self}. All three have the same type, so changing the order here would still compile and
  // silently exchange the units.
  struct Units {  // the three units that travel with every evaluation
    BattleUnit *Owner = nullptr, *Fire = nullptr, *Self = nullptr;
  };

  // Also used outside this class: CustomDamageConditionTarget holds one of these to widen its own
  // target list.
  struct AroundTargetOptions {  // widens the choice to the neighbours on the formation grid
    bool Enabled = false;
    BattleLayerSettings Target, Failover;
    StateEffectConst::TargetAroundType AroundType = StateEffectConst::TargetAroundType::ALL;
    int Offset = 0, Range = 1;
    bool IsIgnoreTarget = false;
    int TargetCount = 0;
    bool IsIgnoreTargetAsTargetCount = false;
    FIELDS(Enabled, Target, Failover, AroundType, Offset, Range, IsIgnoreTarget, TargetCount,
           IsIgnoreTargetAsTargetCount)
  };

  // Both flags may be set together. The condition text reads IsWin with IsLose as the end of the
  // battle, whatever the result.
  struct StageOptionsSettings {
    bool Enabled = false, IsWin = false, IsLose = false;
    FIELDS(Enabled, IsWin, IsLose)
    bool IsMatch(const BattleUnit& unit) const;
  };
  struct TargetOptionsSettings {
    bool Enabled = false, IsTargetSelfByOwner = false;
    FIELDS(Enabled, IsTargetSelfByOwner)
    bool IsMatch(const BattleUnit* owner, const BattleUnit* fire) const;
  };
  // A list of level ranges, one entry per skill. Index picks the skill of the owner, and MinLevel
  // and MaxLevel bound the level it is compared with.
  struct UnitUpgradeOptionsSettings {
    struct UnitSkillLevelOptionsSettings {
      UnitConst::SkillLevelType Index = UnitConst::SkillLevelType::NORMAL_ATTACK;
      StateEffectConst::SkillLevelType MinLevel = StateEffectConst::SkillLevelType::NONE,
                                       MaxLevel = StateEffectConst::SkillLevelType::NONE;
      FIELDS(Index, MinLevel, MaxLevel)
      bool IsMatch(const BattleUnit* owner) const;
    };
    bool Enabled = false;
    std::vector<UnitSkillLevelOptionsSettings> UnitSkillLevelOptionsList;
    FIELDS(Enabled, UnitSkillLevelOptionsList)
    bool IsMatch(const BattleUnit* owner) const;
  };
  // The only block here that is given the damage. The text prints a line for IsCritical or
  // IsTimesEva only when the flag is set, so false means no demand, not "must not be critical".
  struct DamageOptionsSettings {
    bool Enabled = false;
    UnitConst::ActionCode ActionCode{};
    StateEffectConst::BuffAttachType BuffAttachType = StateEffectConst::BuffAttachType::UNIT;
    bool IsCritical = false, IsTimesEva = false;
    FIELDS(Enabled, ActionCode, BuffAttachType, IsCritical, IsTimesEva)
    bool IsMatch(const BattleDamageStatus* damage) const;
  };
  struct SkillStatusOptionsSettings {
    bool Enabled = false;
    UnitConst::ActionCode ActionCode{};
    StateEffectConst::SkillStatusValueType Type = StateEffectConst::SkillStatusValueType::CHANTING_COUNT;
    ValueConditionType Condition{};
    int Value = 0;
    FIELDS(Enabled, ActionCode, Type, Condition, Value)
    bool IsMatch(BattleUnit* owner) const;
  };
  struct StackStatusOptionsSettings {
    bool Enabled = false;
    UnitStackStatus::StackType StackType = UnitStackStatus::StackType::UNIT_STACK;
    ValueConditionType Condition{};
    int Value = 0;
    FIELDS(Enabled, StackType, Condition, Value)
    bool IsMatch(BattleUnit* owner) const;
  };
  // Asks the parent effect itself, where the other stack blocks ask units. That is why
  // ConditionOptionsSettings::IsMatch needs the parent besides the units.
  struct StackOptionsSettings {
    bool Enabled = false;
    ValueConditionType Condition{};
    int Value = 0;
    FIELDS(Enabled, Condition, Value)
    bool IsMatch(const StateEffect* parent) const;
  };
  // Unlike the multi-target scan below, this one gets the MatchStatus, so the scanned stacks can
  // decide how often the child starts as well as whether it does.
  struct ScanStackOptionsSettings {
    bool Enabled = false;
    StateEffectConst::StateEffectID StateEffectID{};
    StateEffectConst::SingleTargetType Target = StateEffectConst::SingleTargetType::SELF_UNIT;
    bool IsChildRepeatByStack = false;
    ValueConditionType Condition{};
    int Value = 0;
    FIELDS(Enabled, StateEffectID, Target, IsChildRepeatByStack, Condition, Value)
    bool IsMatch(const Units& units, MatchStatus& match) const;
    // Not const, unlike IsMatch: it changes the settings, so it must not run on settings that an
    // evaluation is using.
    void OnGroupShift(int group);
  };
  // Takes no MatchStatus and so can only allow or refuse the child. It cannot ask for repeats.
  struct MultiScanStackOptionsSettings {
    bool Enabled = false;
    StateEffectConst::StateEffectID StateEffectID{};
    StateEffectConst::MultiTargetType Target{};
    ValueConditionType Condition{};
    int Value = 0;
    FIELDS(Enabled, StateEffectID, Target, Condition, Value)
    bool IsMatch(const Units& units) const;
    void OnGroupShift(int group);
  };
  struct TriggerCountOptionsSettings {
    bool Enabled = false;
    StateEffectConst::TriggerEvent TriggerEvent{};
    StateEffectConst::StateEffectID StateEffectID{};
    StateEffectConst::TriggerStackType StackType{};
    ValueConditionType Condition{};
    int Value = 0;
    FIELDS(Enabled, TriggerEvent, StateEffectID, StackType, Condition, Value)
    bool IsMatch(BattleUnit* owner) const;
    // Does for this block what OnGroupShift stands for in the two scan blocks, but under another
    // name. Code that passes a shift on must call it by this one.
    void StateEffectGroupShift(int group);
  };
  // One type serves the receiving, the firing and the owning unit. IsMatch therefore gets the unit
  // under test on its own, and all three units as well, because DiffStatusRepeat may compare it
  // with another of them.
  struct UnitOptionsSettings {
    struct UnitOptionStatusSettings {
      StateEffectConst::ValueConditionStatusType StatusType =
          StateEffectConst::ValueConditionStatusType::HP_RATIO;
      ValueConditionType Condition = ValueConditionType::ABOVE;
      double Value = 0;
      FIELDS(StatusType, Condition, Value)
    };
    // Gets the MatchStatus because its outcome is a number of starts and not just a yes or no.
    // Status is read from the unit under test and TargetStatus from the unit that Target names.
    struct UnitOptionDiffStatusRepeatSettings {  // one more start for every full step of a difference
      bool Enabled = false;
      StateEffectConst::UnitDiffStatusType Status = StateEffectConst::UnitDiffStatusType::CC_HIT_RATIO;
      StateEffectConst::SingleTargetType Target = StateEffectConst::SingleTargetType::SELF_UNIT;
      StateEffectConst::UnitDiffStatusType TargetStatus = StateEffectConst::UnitDiffStatusType::CC_HIT_RATIO;
      StateEffectConst::UnitDiffMethodType Method = StateEffectConst::UnitDiffMethodType::GREATER_TARGET;
      double RepeatDiff = 0;
      int MaxRepeat = 0;
      FIELDS(Enabled, Status, Target, TargetStatus, Method, RepeatDiff, MaxRepeat)
      bool IsMatch(const BattleUnit& unit, const Units& units, MatchStatus& match) const;
    };
    bool Enabled = false;
    // This filter and the three after it start at zero, which the text treats as "no restriction"
    // and leaves out.
    UnitConst::UnitType UnitType{};
    UnitConst::CampMask CampMask{};
    UnitConst::AttackType AttackType{};
    UnitConst::FormationLine FormationLine{};
    std::vector<UnitOptionStatusSettings> StatusConditionList;
    UnitOptionDiffStatusRepeatSettings DiffStatusRepeat;
    FIELDS(Enabled, UnitType, CampMask, AttackType, FormationLine, StatusConditionList, DiffStatusRepeat)
    bool IsMatch(BattleUnit* unit, const Units& units, MatchStatus& match) const;
  };

  // Enabled is the master switch above the flags of the blocks inside: when it is off, the
  // condition text stops before looking at any of them. Turning on a block alone is therefore not
  // enough.
  struct ConditionOptionsSettings {
    bool Enabled = false;
    bool IsLottery = false;  // one of a group of children, of which one is drawn
    bool IsPercent = false;
    StateEffectConst::FirePercentSlotType PercentSlot{};
    // Counted in percent, not as a fraction: 25 is shown as 25%. The ratios of the custom boosts
    // use another scale, so don't copy values between them.
    double Percent = 100;
    StageOptionsSettings StageOptions;
    TargetOptionsSettings TargetOptions;
    UnitUpgradeOptionsSettings UnitUpgradeOptions;
    DamageOptionsSettings DamageOptions;
    SkillStatusOptionsSettings SkillStatusOptions;
    StackStatusOptionsSettings StackStatusOptions;
    StackOptionsSettings StackOptions;
    ScanStackOptionsSettings ScanStackOptions;
    MultiScanStackOptionsSettings MultiScanStackOptions;
    TriggerCountOptionsSettings TriggerCountOptions;
    // The same checks for three different units. They share the one MatchStatus of the evaluation,
    // so a repeat found for one unit is not kept apart from that of another.
    UnitOptionsSettings SelfOptions, FireOptions, OwnerOptions;
    FIELDS(Enabled, IsLottery, IsPercent, PercentSlot, Percent, StageOptions, TargetOptions,
           UnitUpgradeOptions, DamageOptions, SkillStatusOptions, StackStatusOptions, StackOptions,
           ScanStackOptions, MultiScanStackOptions, TriggerCountOptions, SelfOptions, FireOptions,
           OwnerOptions)
    bool IsMatch(const StateEffect* parent, const Units& units, const BattleDamageStatus* damage,
                 MatchStatus& match) const;
  };

  StateEffectConst::StateEffectID StateEffectID{};  // NONE switches the child off
  StateEffectConst::ChildInvokeType InvokeType{};
  bool IsLinkedParent = false;    // child and parent live and die together
  bool IsTrackingParent = false;  // the child ends when its parent ends
  // The fixed number of starts from the settings. It is separate from MatchStatus, whose count
  // comes from the battle situation.
  int ChildRepeatCount = 1;
  BattleTargetSettings Target;  // layer NONE: the receiving unit itself
  BattleTargetSettings Failover;
  int TargetCount = 0;  // below 1: all candidates
  bool IsTargetCountFailover = false, IsIgnoreInvalidTarget = false;
  AroundTargetOptions AroundOptions;
  ConditionOptionsSettings ConditionOptions;
  FIELDS(StateEffectID, InvokeType, IsLinkedParent, IsTrackingParent, ChildRepeatCount, Target, Failover,
         TargetCount, IsTargetCountFailover, IsIgnoreInvalidTarget, AroundOptions, ConditionOptions)

  struct PresetTargetInfo {
    // Targets and repeat count leave ApplyChild together so that both stem from the same
    // evaluation. Asking again for one of them could give another answer, since conditions may
    // depend on chance.
    UnitList PresetTargetList;
    int RepeatCount = 0;
  };
  // The targets on which the child fires now; none when it does not. `route` is the basic effect that starts
  // it.
  std::optional<PresetTargetInfo> ApplyChild(const BaseBasicEffect* route, const Units& units,
                                             const BattleDamageStatus* damage) const;
  // Effect IDs sit on two levels: StateEffectID here, and those inside ScanStackOptions,
  // MultiScanStackOptions and TriggerCountOptions, which have shift methods of their own. A new
  // block that holds an ID needs to be included in the shift too.
  void OnGroupShift(int group);
  // Built by hand from the settings, block by block. A new condition stays invisible to readers
  // until it gets a line there.
  std::string CreateConditionText() const;  // what players and editors read
};
