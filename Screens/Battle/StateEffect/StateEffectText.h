// Japanese labels of the rules' vocabulary: descriptions that players read are put together from them. A
// value without a label gives an empty text.
#pragma once
#include "Screens/Battle/StateEffect/TargetSettings.h"

namespace StateEffectConst {

std::string GetCategoryText(Category v);
std::string GetAttributeText(Attribute v);
std::string GetTriggerEventText(TriggerEvent v);
std::string GetTriggerIndexText(TriggerIndex v);
// The _ALL types that GetLevel passes through present() yield 0 or -1, never a real level: such a
// type asks whether the unit has the skill at all, not how far it is raised.
std::string GetLevelTypeText(LevelType v);
std::string GetSkillLevelText(SkillLevelType v);
std::string GetTargetLayerText(TargetLayer v);
std::string GetAddnlTargetLayerText(AddnlTargetLayer v);
// GetTargetLayerList keeps a unit only when it passes every entry that has a rule, so the joined
// list means that all of the traits are wanted together. A separator that reads as "or" would
// describe a different choice.
std::string GetAddnlTargetLayerListText(const std::string& sep, const std::vector<AddnlTargetLayer>& list);
// The UNIQUE_RANDOM orders also leave a mark in the battle: the units they choose are noted in the
// firing unit's UsedUniqueRandomTargetList.
std::string GetTargetOrderText(TargetOrder v);
// StackLayer is a whole rule and not a single enum value: targeting compares a unit's stacks of
// its StateEffectID with Value, in the way that Condition names.
std::string GetStackLayerText(const StackLayer& v);
std::string GetStackLayerListText(const std::string& sep, const std::vector<StackLayer>& list);
// For ENEMY_FRONT, targeting returns the layer before any filter is applied, so additional layers
// set beside it have no effect on who is chosen.
std::string GetTargetLayerWithAddnlListText(const std::string& sep, const BattleLayerSettings& layer);
std::string GetSingleTargetText(SingleTargetType v);
std::string GetSimpleTargetText(SimpleTargetType v);
std::string GetMultiTargetText(MultiTargetType v);
std::string GetUnitAliveCountText(UnitAliveCountType v);
std::string GetDeltaStatusLayerText(DeltaStatusLayerType v);
std::string GetDeltaStatusLayerMethodText(DeltaStatusLayerMethodType v);
// The method settles which number a priority condition is compared with. RANK uses a place, where
// 1 is the highest priority among the living; VALUE uses the priority itself; the VALUE_FROM types
// use the difference from a unit's priority.
std::string GetTargetPriorityLayerMethodText(TargetPriorityLayerMethodType v);
std::string GetSyncTargetPriorityUnitTypeText(SyncTargetPriorityUnitType v);
std::string GetStackOverControlText(StackOverControlType v);
std::string GetChildInvokeTypeText(ChildInvokeType v);
std::string GetTriggerStackText(TriggerStackType v);
// The argument types pick the overload: two ints come here, two doubles go to the next one. An int
// mixed with a double is ambiguous and does not compile, so cast one of them.
std::string GetValueConditionText(ValueConditionType type, int value, int max);
// Passing isPercent selects this overload even for two ints, because the int version has no fourth
// parameter.
std::string GetValueConditionText(ValueConditionType type, double value, double max, bool isPercent = false);
std::string GetValueConditionTextP(ValueConditionType type, double value);
std::string GetValueConditionStatusText(const std::string& prefix, ValueConditionStatusType statusType,
                                        ValueConditionType condition, double value);
std::string GetSkillStatusValueText(SkillStatusValueType v);
std::string GetUnitDiffStatusText(UnitDiffStatusType v);
std::string GetUnitDiffMethodText(UnitDiffMethodType v);
std::string GetBuffAttachText(BuffAttachType v);
std::string GetBuffAttackText(BuffAttackType v);
std::string GetRefBuffAttackText(RefBuffAttackType v);
std::string GetBuffControlTypeText(BuffControlType v);
std::string GetCoolTimeBuffTypeText(CoolTimeBuffType v);
std::string GetCoolTimeValue(CoolTimeValueType type, double value);
std::string GetMaxCoolTimeValueText(MaxCoolTimeValueType v);
std::string GetChantingTimeValueText(ChantingTimeValueType v);
std::string GetCriticalBuffValueText(CriticalBuffValueType v);
std::string GetDamageValueText(DamageValueType v);
std::string GetDamageSpValueTypeText(DamageSpValueType v);
std::string GetRatioValueText(RatioValueType v);
std::string GetDeltaValueText(DeltaValueType v);
std::string GetDotEventText(DotEventType type, double conditionValue, int maxCount);
std::string GetDotScanTargetText(DotScanTargetType v);
std::string GetDotSyncTargetText(DotSyncTargetType v);
std::string GetHealSpText(HealSpFlags v);
std::string GetHealText(HealType v);
std::string GetHealTriggerMethodText(HealTriggerMethodType v);
std::string GetLimitDamageText(LimitDamageType type, double value);
std::string GetLimitShieldText(LimitShieldType type, double value);
std::string GetLimitTransferStatusText(LimitTransferStatusType type, double value);
std::string GetTransferStatusText(TransferStatusType v);
std::string GetSkillTargetTypeShortText(SkillTargetType v);
std::string GetSkillCycleText(SkillCycleType v);
std::string GetSkillCorrectionSymbolText(SkillCorrectionType v);
std::string GetStackStatusDeltaTypeText(StackStatusDeltaType type, double value);
std::string GetValueControlModeText(ValueControlModeType v);
std::string GetAutoCancelCCTypeText(AutoCancelCCType v);
std::string GetAutoCancelCCTypeShortText(AutoCancelCCType v);
std::string GetConvertInheritInputText(ConvertInheritInputType v);
std::string GetConvertInheritOutputText(ConvertInheritOutputType v);
std::string GetCustomDamageEventText(CustomDamageEventType v);
std::string GetCallTriggerEventTargetText(CallTriggerEventTargetType v);
std::string GetCallableTriggerEventText(CallableTriggerEvent v);
std::string GetCallableUnitActionText(CallableUnitAction v);
std::string GetProbabilisticEventTypeText(ProbabilisticEventType v);
std::string ToText(StateEffectID id);  // its name, else its number

}  // namespace StateEffectConst

// The description of an amount that a damage value type names.
std::string MakeDetailDamageValue(const std::string& name, StateEffectConst::DamageValueType type,
                                  double value, const std::string& addnl, bool isBasicAtk);
