// The vocabulary of the rules engine: enumerations stored by value in state-effect definitions, the tests
// that every condition uses, and short Japanese labels for players and editors (StateEffectText.cpp).
#pragma once
#include <cstdint>
#include <string>
#include <type_traits>
#include <vector>

#include "Engine/Core/Enum.h"
#include "Screens/Battle/StateEffect/StateEffectID.h"
#include "Scripts/Const/UnitConst.h"

// Gives the engine its shared numbers and the small helpers that act on them. The operators and
// Has combine and test enumerations whose values are bit flags, while CategorySet does the same
// for Category, whose values are bit positions instead. The constant sets and id lists tell
// callers such as StateEffect which effects belong together, and the IsMatch functions hold a
// figure from the caller or from a unit against a condition. Everything here is a constant or a
// function without state, so no order of calls is needed.
class BattleUnit;

namespace StateEffectConst {

// A marker rather than a length of time. StateEffect compares TimeLeft with it for equality to
// decide whether an effect may sleep, and Extend returns early when the duration equals it, so
// arithmetic that moves a time off this exact number turns an endless effect into an ordinary one.
// It must also stay exact as a float, because durations are compared in that type; 999999 is below
// 2^24 and so is.
inline constexpr double DURATION_ETERNAL = 999999;

// The numbers matter beyond storage, because code calculates with them. CategorySet shifts by
// Category, so a category that should fit in a set needs a value from 0 to 31.
// GetActionCodeFromTriggerEvent subtracts 90 from the skill triggers, GetSkillIndexFromLevelType
// tests ranges of LevelType, and IsMatchValueCondtionCompare casts ValueConditionCompareType to
// ValueConditionType, so their first five entries must keep the same order. Check these places
// before a value is added or changed.
ENUM(StateEffectGroup, NONE = -1, UNIT = 0, JOB_BUFF = 1, ARTIFACT = 2, JOB_BUFF_EXTRA = 3, CATALYST = 1000,
     STAGE_GIMMICK = 2000)
ENUM(Category, NONE = 0, STATUS_UPDATE = 1, DAMAGE = 2, HEAL = 3, BUFF = 4, SHIELD = 5, NO_DAMAGE = 6,
     DEBUFF = 7, CC = 8, DOT = 9, ATTACH = 10, SYSTEM = 11, ACTION = 12, OTHERS = 99)
ENUM(Attribute, NONE = 0, NORMAL = 1, LOCKED = 2)
ENUM(Style, NONE = 0, ONE_SHOT = 1, DURATION = 2)
ENUM(BasicEffectIconTag, NONE = 0, KeepSyncTargetPriority = 120005, Stop = 120001, Attach = 100001,
     BuffAntiCC = 40501, BuffAntiDebuff = 40502, BuffAntiKiller = 40202, BuffAttack = 40001,
     BuffAttackDamage = 40012, BuffCCEvadeRatio = 40023, BuffCCHitRatio = 40022, BuffCCTimeScale = 40018,
     BuffCritical = 40004, BuffCustomBoost = 40019, BuffCutDamage = 40401, BuffDamageOperation = 40014,
     BuffDebuffTimeScale = 40021, BuffDefense = 40002, BuffDefenseDamage = 40013, BuffDrain = 40007,
     BuffEmpty = 40000, BuffEvade = 40005, BuffFirePercent = 40017, BuffHealRatio = 40015,
     BuffHealSPRatio = 40016, BuffHitRatio = 40011, BuffKiller = 40201, BuffMaxHP = 40006,
     BuffShieldRatio = 40024, BuffSpeed = 40003, Bind = 80015, Fascination = 80012, Fear = 80004,
     Flinch = 80001, ForceTarget = 80013, Ice = 80006, NoSkill = 80003, Stone = 80005, Stun = 80002,
     Temptation = 80011, DebuffAntiBuff = 70503, DebuffAntiDrain = 70504, DebuffAntiKiller = 70202,
     DebuffAntiStateEffect = 70701, DebuffAttack = 70001, DebuffAttackDamage = 70012,
     DebuffCCEvadeRatio = 70023, DebuffCCTimeScale = 70018, DebuffCritical = 70004,
     DebuffDamageOperation = 70014, DebuffDebuffTimeScale = 70021, DebuffDefense = 70002,
     DebuffDefenseDamage = 70013, DebuffDrain = 70007, DebuffEmpty = 70000, DebuffEvade = 70005,
     DebuffFirePercent = 70017, DebuffHealRatio = 70015, DebuffHealSPRatio = 70016, DebuffHitRatio = 70011,
     DebuffKiller = 70201, DebuffMaxHP = 70006, DebuffSpeed = 70003, Dot = 90001, DotCustomDamage = 90006,
     DotCustomResultDamage = 90008, DotEvent = 90004, DotScan = 90002, DotSubstitute = 90005, DotSync = 90003,
     Away = 60009, CancelDamage = 60005, EvadeDamage = 0, KeepHP = 60002, NoDamage = 60001, OneDamage = 60006,
     Stealth = 60010, ZeroDamage = 60003, Shield = 50001, BossBerserk = 110020, FeverNegative = 110003,
     FeverPositive = 110002, FixedSpeed = 110006, StackEmpty = 110000, TransferStatusChild = 110012,
     TransferStatusParent = 110013)
ENUM(BasicEffectCcTag, NONE = 0, Flinch = 80001, Stun = 80002, NoSkill = 80003, Fear = 80004, Stone = 80005,
     Ice = 80006, Temptation = 80011, Fascination = 80012, ForceTarget = 80013, Bind = 80015)

// Levels
ENUM(LevelType, ONLY_ZERO = 0, NORMAL_ATTACK = 10, EX_SKILL = 11, SKILL_2 = 12, SKILL_3 = 13, SKILL_4 = 14,
     EX_SKILL_ALL = 21, SKILL_2_ALL = 22, SKILL_3_ALL = 23, SKILL_4_ALL = 24, SKILL_EQUIP = 100,
     EX_SKILL_WITH_SKILL_EQUIP = 111, SKILL_2_WITH_SKILL_EQUIP = 112, SKILL_3_WITH_SKILL_EQUIP = 113,
     SKILL_4_WITH_SKILL_EQUIP = 114, EX_SKILL_ALL_WITH_SKILL_EQUIP = 121, SKILL_2_ALL_WITH_SKILL_EQUIP = 122,
     SKILL_3_ALL_WITH_SKILL_EQUIP = 123, SKILL_4_ALL_WITH_SKILL_EQUIP = 124, SKILL_EQUIP_ALL = 200,
     SKILL_INTERIOR = 1000, EX_SKILL_WITH_SKILL_INTERIOR = 1011, SKILL_2_WITH_SKILL_INTERIOR = 1012,
     SKILL_3_WITH_SKILL_INTERIOR = 1013, SKILL_4_WITH_SKILL_INTERIOR = 1014,
     EX_SKILL_ALL_WITH_SKILL_INTERIOR = 1021, SKILL_2_ALL_WITH_SKILL_INTERIOR = 1022,
     SKILL_3_ALL_WITH_SKILL_INTERIOR = 1023, SKILL_4_ALL_WITH_SKILL_INTERIOR = 1024,
     SKILL_INTERIOR_ALL = 2000, SKILL_CATALYST = 3000, SKILL_CATALYST_ALL = 4000,
     EX_SKILL_WITH_SKILL_CATALYST_ALL = 4011, SKILL_2_WITH_SKILL_CATALYST_ALL = 4012,
     SKILL_3_WITH_SKILL_CATALYST_ALL = 4013, SKILL_4_WITH_SKILL_CATALYST_ALL = 4014, JOB_BUFF_1 = 10001,
     JOB_BUFF_2 = 10002, JOB_BUFF_3 = 10003, JOB_BUFF_EXTRA = 10004, JOB_BUFF_1_ALL = 11001,
     JOB_BUFF_2_ALL = 11002, JOB_BUFF_3_ALL = 11003, JOB_BUFF_EXTRA_ALL = 11004, ARTIFACT = 20000,
     ARTIFACT_WITH_COUNT = 20100, ARTIFACT_ALL = 21000, ARTIFACT_ALL_WITH_COUNT = 21100, CATALYST = 30000,
     CATALYST_ALL = 31000, STAGE_GIMMICK = 40000, STAGE_GIMMICK_ALL = 41000)
ENUM(SkillLevelType, NONE = -1, LV0 = 0, LV1 = 1, LV2 = 2, LV3 = 3, LV4 = 4)

// Triggers and invocation
ENUM(TriggerEvent, NONE = 0, SETUP = 1, STAGE_START = 2, INTERVAL = 3, STOCK_EVENT_1 = 4, STOCK_EVENT_2 = 5,
     STAGE_FINISH = 6, NORMAL_ATTACK = 101, EX_SKILL = 111, SKILL_2 = 112, SKILL_3 = 113, SKILL_4 = 114,
     ATTACK = 201, ATTACK_DAMAGE = 202, DEFENSE_DAMAGE = 203, LAST_HIT = 204, DEAD = 205,
     JUST_BEFORE_DEFENSE_DAMAGE = 206, JUST_BEFORE_ATTACK = 207, DEFENSE_EVADE = 208, ATTACK_ABORT = 211,
     ATTACK_HEAL = 251, DEFENSE_HEAL = 252, DEFENSE_BUFF = 301, DEFENSE_DEBUFF = 302, DEFENSE_CC = 303,
     END_STUN = 304, DEFENSE_HEAL_SP = 305, CHANGE_HP = 351, CHANGE_SP = 352, CHANGE_TARGET = 353)
ENUM(InvalidTriggerEvent, NONE = 0, DEFENSE_BUFF = 256, DEFENSE_DEBUFF = 512, DEFENSE_CC = 2048)
ENUM(CallableTriggerEvent, NONE = 0, STOCK_EVENT_1 = 4, STOCK_EVENT_2 = 5)
ENUM(CallableUnitAction, NONE = 0, NORMAL_ATTACK = 101, EX_SKILL = 111, SKILL_2 = 112, SKILL_3 = 113,
     SKILL_4 = 114)
ENUM(CallTriggerEventTargetType, SELF_UNIT = 1, FIRE_UNIT = 2, OWNER_UNIT = 3, ATTACK_TARGET_OF_SELF_UNIT = 4,
     ATTACK_TARGET_OF_FIRE_UNIT = 5, ATTACK_TARGET_OF_OWNER_UNIT = 6)
ENUM(TriggerIndex, ALWAYS = 0)
ENUM(TriggerCycleControlType, EQUAL = 0, FOLLOWING = 1, ABOVE = 2)
ENUM(TriggerStackType, NONE = 0, PULL_COUNT = 1, PULL_STACK_COUNT = 2)
ENUM(SkillCycleType, SPEED = 1)
ENUM(ChildInvokeType, ON_START = 0, ON_NATURAL_END = 1, ON_FORCE_END = 2, ON_END = 3)
ENUM(StackOverControlType, CANCEL = 0, REPLACE_OLD = 1, REPLACE_OLD_AND_EXTEND = 2, EXTEND = 3,
     CANCEL_UNIQUE = 4, REPLACE_UNIQUE = 5)
ENUM(FirePercentSlotType, LOCAL = 0, SLOT_1 = 1, SLOT_2 = 2)
ENUM(DynamicOptionsCode, ABORT = 1, ACTION_CODE = 2, VALUE = 3, FLAGS = 4, DAMAGE = 5, RECOVERY = 6,
     SHIELD_KEYS = 7, SHIELD_VALUES = 8, CATEGORY = 9, ID = 10, HP = 11, PINCH_EVENT = 13,
     CATEGORY_FIRST = 14, ATTACK_TYPE = 15, CANCEL_DAMAGE_NUMBER = 16, DAMAGE_SP = 17, RECOVERY_SP = 18,
     ID_LIST = 19, DAMAGE_STATUS = 20, LOG = 9999)
ENUM(HitEffectPositionType, FIRE_POSITION = 0, UNIT_POSITION = 1, DAMAGE_POSITION = 2)
ENUM(ProbabilisticEventType, NONE = 0, UPPER_BY_SPEED_DOWN_RATE = 1)

// Targets
ENUM(TargetLayer, NONE = 0, SELF = 1, FOLLOW_TARGET = 2, ATTACK_TARGET_OF_FOLLOW_TARGET = 3,
     ATTACK_TARGET_OF_ATTACK_TARGET = 4, ATTACK_TARGET_OF_HEAL_TARGET = 5,
     ATTACK_TARGET_OF_INHERIT_TARGET = 6, ATTACK_TARGET = 101, ENEMY_ALL = 102,
     ENEMY_ALL_WITHOUT_TARGET = 104, ENEMY_ALL_WITHOUT_SELF = 105, ENEMY_ATTACK_TARGET_IS_SELF = 106,
     ENEMY_DEAD = 107, ENEMY_ALL_WITH_DEAD = 108, ENEMY_VANGUARD = 111, ENEMY_MIDDLEGUARD = 112,
     ENEMY_REARGUARD = 113, ENEMY_FORMATION_LINE_FRONT = 121, ENEMY_FORMATION_LINE_BACK = 122,
     ENEMY_FRONT = 123, HEAL_TARGET = 201, FRIENDLY_ALL = 202, FRIENDLY_OTHERS = 203,
     FRIENDLY_ALL_WITHOUT_HEAL_TARGET = 204, FRIENDLY_ALL_WITHOUT_SELF = 205, FRIENDLY_DEAD = 207,
     FRIENDLY_ALL_WITH_DEAD = 208, FRIENDLY_VANGUARD = 211, FRIENDLY_MIDDLEGUARD = 212,
     FRIENDLY_REARGUARD = 213, FRIENDLY_FORMATION_LINE_FRONT = 221, FRIENDLY_FORMATION_LINE_BACK = 222,
     ALL = 301, ALL_OTHERS = 302, OWNER = 401, ADMIN = 501, ADMIN_PLAYER_ALL = 502, ADMIN_ENEMY_ALL = 503)
ENUM(AddnlTargetLayer, NONE = 0, TYPE_PHYSICS = 11, TYPE_MAGIC = 12, FORMATION_LINE_FRONT = 21,
     FORMATION_LINE_BACK = 22, JOB_WARRIOR = 31, JOB_TANK = 32, JOB_RANGER = 33, JOB_MAGE = 34,
     JOB_SUPPORT = 35, EQUIP_PHYSICAL_MELEE = 41, EQUIP_PHYSICAL_RANGED = 42, EQUIP_MAGICAL = 43, CAMP_1 = 51,
     CAMP_2 = 52, CAMP_3 = 53, CAMP_4 = 54, CAMP_5 = 55, CAMP_6 = 56, CAMP_7 = 57)
ENUM(TargetOrder, DEFAULT = 0, RANDOM = 1, UNIQUE_RANDOM_START = 11, UNIQUE_RANDOM = 12,
     UNIQUE_RANDOM_CYCLE = 13, RANDOM_LOOP_5 = 14, RANDOM_LOOP_10 = 15, HP_LOW = 101, HP_HIGH = 102,
     ATTACK_LOW = 103, ATTACK_HIGH = 104, PHYSICS_DEFENSE_LOW = 105, PHYSICS_DEFENSE_HIGH = 106,
     MAGIC_DEFENSE_LOW = 107, MAGIC_DEFENSE_HIGH = 108, SP_LOW = 109, SP_HIGH = 110,
     TARGET_PRIORITY_LOW = 111, TARGET_PRIORITY_HIGH = 112, TOTAL_FIRE_DAMAGE_LOW = 113,
     TOTAL_FIRE_DAMAGE_HIGH = 114, TARGET_PRIORITY_NEAR_FIRE_UNIT = 115,
     TARGET_PRIORITY_FAR_FROM_FIRE_UNIT = 116, TARGET_PRIORITY_RANK_LOW = 117,
     TARGET_PRIORITY_RANK_HIGH = 118, CC_HIT_RATIO_LOW = 119, CC_HIT_RATIO_HIGH = 120, HP_RATIO_LOW = 201,
     HP_RATIO_HIGH = 202, MAX_HP_LOW = 301, MAX_HP_HIGH = 302, UI_FIRST_LAYOUT_NEAR = 401,
     UI_FIRST_LAYOUT_FAR = 402, UI_FIRST_LAYOUT_LOW = 403, UI_FIRST_LAYOUT_HIGH = 404)
ENUM(SingleTargetType, SELF_UNIT = 1, FIRE_UNIT = 2, SELF_UNIT_TARGET = 3, SELF_UNIT_HEAL_TARGET = 4,
     FIRE_UNIT_TARGET = 5, FIRE_UNIT_HEAL_TARGET = 6, OWNER_UNIT = 7, OWNER_UNIT_TARGET = 8,
     OWNER_UNIT_HEAL_TARGET = 9)
ENUM(MultiTargetType, NONE = 0, ALL = 1, ALLY_ALL = 2, RIVAL_ALL = 3)
ENUM(SimpleTargetType, NONE = 0, SELF_UNIT = 1, FIRE_UNIT = 2)
ENUM(UnitAliveCountType, NONE = 0, ALL = 1, ALLY_ALL = 2, RIVAL_ALL = 3)
ENUM(TargetAroundType, NONE = 0, ALL = 1, FORMATION_BOTH = 2, FORMATION_UP = 3, FORMATION_DOWN = 4,
     FORMATION_FRONT = 5, FORMATION_BACK = 6, FORMATION_SAME_ROW_BOTH = 7, FORMATION_SAME_ROW_UP = 8,
     FORMATION_SAME_ROW_DOWN = 9)
ENUM(DeltaStatusLayerType, NONE = 0, HP_RATIO = 1, TARGET_PRIORITY = 2, TARGET_PRIORITY_RANK = 3,
     TARGET_PRIORITY_RANK_R = 4, SP_RATIO = 5)
ENUM(DeltaStatusLayerMethodType, NONE = 0, VALUE = 1, VALUE_FROM_FIRE_UNIT = 2, VALUE_FROM_TARGET_UNIT = 3,
     VALUE_FROM_OWNER_UNIT = 4, ABS_FROM_FIRE_UNIT = 12, ABS_FROM_TARGET_UNIT = 13, ABS_FROM_OWNER_UNIT = 14)
ENUM(TargetPriorityLayerMethodType, NONE = 0, VALUE = 1, VALUE_FROM_FIRE_UNIT = 2, VALUE_FROM_OWNER_UNIT = 3,
     VALUE_FROM_TARGET_UNIT = 4, RANK = 11)
ENUM(SyncTargetPriorityUnitType, SELF = 1, FIRE = 2, PREV_SELF = 3)
ENUM(DotScanTargetType, NONE = 0, HP = 1, HP_RATIO = 2, SP = 3, SP_RATIO = 4, TARGET_PRIORITY = 5,
     ALLY_TARGET_PRIORITY_RANK = 6, ALLY_TARGET_PRIORITY_RANK_R = 7, TOTAL_SHIELD_HP_VALUE = 8,
     FRIENDLY_COUNT = 101, ENEMY_COUNT = 102, TARGETABLE_FRIENDLY_COUNT = 103, ALL_ALIVE_UNIT_COUNT = 104,
     ALL_ALIVE_UNIT_TARGET_SELF_COUNT = 105, STATE_EFFECT_STACK = 201, SUBTRACTION_HP_FROM_LIMIT_LINE = 901)
ENUM(DotSyncTargetType, NONE = 0, FRIENDLY_ALIVE_COUNT = 101, FRIENDLY_DEAD_COUNT = 102,
     FRIENDLY_STACK_KEEP_COUNT = 103, FRIENDLY_STACK_TOTAL_COUNT = 104, ENEMY_ALIVE_COUNT = 201,
     ENEMY_DEAD_COUNT = 202, ENEMY_STACK_KEEP_COUNT = 203, ENEMY_STACK_TOTAL_COUNT = 204,
     ROOT_TOTAL_CONSUME_SP_ONE = 301)
ENUM(SkillTargetType, NONE = 0, NORMAL_ATTACK = 1, EX_SKILL = 2, SKILL_2 = 4, SKILL_3 = 8, SKILL_4 = 16,
     SKILL_X = 28, SKILL_ALL = 30, ALL = 31)

// Conditions
ENUM(ValueConditionType, EQUAL = 0, FOLLOWING = 1, ABOVE = 2, UNDER = 3, UPPER = 4, MIN = 5, MAX = 6,
     NOT_MIN = 7, NOT_MAX = 8)
ENUM(ValueConditionCompareType, EQUAL = 0, FOLLOWING = 1, ABOVE = 2, UNDER = 3, UPPER = 4)
ENUM(ValueConditionCompareStatusType, NONE = 0, HP_RATIO = 1)
ENUM(ValueConditionStatusType, NONE = 0, HP_RATIO = 1, SP_VALUE = 2, TARGET_PRIORITY_VALUE = 3,
     TARGET_PRIORITY_RANK_WITHIN_ALLY = 4, TARGETING_SELF_RIVAL_COUNT = 5, TOTAL_SHIELD_HP_VALUE = 6)
ENUM(SkillStatusValueType, NONE = 0, CHANTING_COUNT = 1, INVOKE_COUNT = 2)
ENUM(UnitDiffStatusType, NONE = 0, CC_HIT_RATIO = 1, CC_EVADE_RATIO = 2)
ENUM(UnitDiffMethodType, NONE = 0, GREATER_TARGET = 1, LESSER_TARGET = 2)

// Values of the effect kinds
ENUM(BuffAttachType, NORMAL_ATTACK = 0, EX_SKILL = 1, SKILL_2 = 2, SKILL_3 = 3, SKILL_4 = 4, UNIT = 9)
ENUM(BuffAttackType, NONE = 0, PHYSICS = 1, MAGIC = 2, BOTH = 3)
ENUM(RefBuffAttackType, NONE = 0, PHYSICS = 1, MAGIC = 2)
ENUM(BuffControlType, NONE = 0, BUFF = 2, DEBUFF = 4, BOTH = 6)
ENUM(CoolTimeBuffType, NONE = 0, CURRENT_BUFF = 1, CURRENT_DEBUFF = 2, CURRENT_BOTH = 3, MAX_BUFF = 4,
     BUFF = 5, MAX_DEBUFF = 8, DEBUFF = 10, MAX_BOTH = 12, ALL = 15)
ENUM(CoolTimeValueType, NONE = 0, TOTAL_VALUE = 1, TOTAL_RATIO = 2, TOTAL_MAX_RATIO = 3)
ENUM(MaxCoolTimeValueType, NONE = 0, VALUE = 1, DELTA_VALUE = 2, RATIO = 3)
ENUM(ChantingTimeValueType, NONE = 0, VALUE = 1, DELTA_VALUE = 2)
ENUM(CriticalBuffValueType, NONE = 0, RATIO = 1, DAMAGE_RATIO = 2, DAMAGE_AMP_RATIO = 3, DAMAGE_REG_RATIO = 4)
ENUM(DeltaUnitTypeBuffValueType, NONE = 0, DAMAGE_RATIO = 1, CRITICAL_RATIO = 2, CRITICLA_DAMAGE_RATIO = 3)
ENUM(DamageValueType, NONE = 0, TOTAL_RATIO = 1, TOTAL_VALUE = 2, HP_RATIO = 3, MAX_HP_RATIO = 4,
     ORG_MAX_HP_RATIO = 5, DEFICIT_HP_RATIO = 6, INHERIT_DAMAGE_RATIO = 7, INHERIT_HEAL_RATIO = 8,
     TARGET_HP_RATIO = 9, TARGET_MAX_HP_RATIO = 10, STUN_CHARGED_DAMAGE = 11, STOP_CHARGED_DAMAGE = 12,
     TARGET_ORG_MAX_HP_RATIO = 13, TARGET_DEFICIT_HP_RATIO = 14, ATTACK_TARGET_TOTAL_RATIO = 15,
     INHERIT_LOST_HP_RATIO = 16, INHERIT_CONSUME_HP_RATIO = 17, PREV_SELF_UNIT_MAX_HP_RATIO = 18)
ENUM(DamageSpValueType, NONE = 0, TOTAL_VALUE = 1, SP_RATIO = 2, MAX_SP_RATIO = 3, INHERIT_LOST_SP_RATIO = 4,
     INHERIT_HEAL_SP_RATIO = 5, INHERIT_OVERHEAL_MAX_HP_RATIO = 1001)
ENUM(DamageOperationFlags, NORMAL = 0, IGNORE_DEFENSE = 2, IGNORE_CUT_DAMAGE = 4, FIXED_CRITICAL = 8,
     FIXED_HIT = 16, IGNORE_DEFENSE_DAMAGE_RATIO_BUFF = 32, DEFENSE_VOICE_FORCE = 64,
     DEFENSE_DANCE_FORCE = 128, IGNORE_NO_DAMAGE = 256, IGNORE_CRITICAL = 512, IGNORE_SHIELD = 1024,
     FIXED_DEAD = 2048)
ENUM(CutDamageValueType, NONE = 0, TOTAL_VALUE = 1, MAX_RATIO = 2)
ENUM(KeepHPValueType, NONE = 0, TOTAL_VALUE = 1, MAX_RATIO = 2)
ENUM(DeltaDrawLotsDamageValueType, NONE = 0, RATIO = 1, DAMAGE_RATIO = 2)
ENUM(RecoveryValueType, NONE = 0, DELTA_VALUE = 1, ORIGIN_RATIO = 2)
ENUM(RatioValueType, NONE = 0, DELTA_RATIO = 1, DELTA_RATIO_BY_FIRE_UNIT = 2,
     DELTA_RATIO_BY_PREV_SELF_UNIT = 3, DELTA_RATIO_BY_SELF_UNIT = 4)
ENUM(DeltaValueType, NONE = 0, DELTA_RATIO = 1, DELTA_VALUE = 2, DELTA_VALUE_BY_SELF_UNIT = 3,
     DELTA_VALUE_BY_FIRE_UNIT = 4, DELTA_VALUE_BY_PREV_SELF_UNIT = 5, DELTA_VALUE_BY_INHERIT_DAMAGE = 6,
     DELTA_VALUE_BY_INHERIT_CONSUME_HP = 7, DELTA_VALUE_BY_ATTACK_OF_SELF_UNIT = 8,
     DELTA_VALUE_BY_DEFENSE_OF_SELF_UNIT = 9)
ENUM(DeltaTimeValueType, NONE = 0, DIFF = 1, RATIO = 2, VALUE = 3, UNIT_STACK_RATIO = 11)
ENUM(DotEventType, NONE = 0, TOTAL_DAMAGE_BY_MAX_HP_RATIO = 1, TOTAL_KEEP_SP = 2, TARGET_DEAD = 3,
     TOTAL_HEAL_BY_MAX_HP_RATIO = 4, TOTAL_ENEMY_DEAD = 5, TOTAL_ALLY_DEAD = 6, INCREASE_SP = 7,
     TOTAL_DIFF_TARGET_PRIORITY = 8, ONETIME_DAMAGE_BY_MAX_HP_RATIO = 9,
     TOTAL_CONSUME_HP_BY_MAX_HP_RATIO = 10, TOTAL_STACK_STATUS_UNIT_STACK = 11,
     TOTAL_DOWN_HP_BY_MAX_HP_RATIO = 12, ATTACK_DAMAGE_ZERO = 13, TOTAL_LOST_HP_BY_MAX_HP_RATIO = 14,
     ONETIME_CONSUME_HP_BY_MAX_HP_RATIO = 15, TOTAL_ENEMY_REVIVE = 21, TOTAL_ALLY_REVIVE = 22,
     TOTAL_DAMAGE_CHARGE = 91)
ENUM(HealSpFlags, NONE = 0, HEAL_SP = 2, TARGET_HEAL_SP = 4, GRANT_SP = 8, ACTION_SP = 16)
ENUM(HealType, HEAL = 0, TARGET_HEAL = 1)
ENUM(HealTriggerMethodType, NONE = 0, COOL_TIME_CUT = 1, PULL_COUNT_ADDNL = 2, PULL_COUNT_CLEAR = 3)
ENUM(LimitDamageType, NONE = 0, ATK_RATIO = 1)
ENUM(LimitShieldType, NONE = 0, ATK_RATIO = 1)
ENUM(LimitTransferStatusType, NONE = 0, ATK_RATIO = 1)
ENUM(TransferStatusType, NONE = 0, ATK = 1, DEF = 2)
ENUM(PositionValueType, NONE = 0, DIFF = 1, ABSOLUTE = 2, ALLY_WITHOUT_SELF_TOP_DIFF = 3)
ENUM(SkillCorrectionType, NONE = 0, EX_SKILL_A = 10, EX_SKILL_B = 11, SKILL_2_A = 20, SKILL_2_B = 21,
     SKILL_3_A = 30, SKILL_3_B = 31, SKILL_4_A = 40, SKILL_4_B = 41)
ENUM(StackStatusDeltaType, NONE = 0, VALUE = 1, DELTA_VALUE = 2, INHERIT_INCREASE_SP_RATIO = 11,
     INHERIT_LOST_SP_RATIO = 12)
ENUM(ValueControlModeType, NONE = 0, SYNC_HP_RATIO = 1, SYNC_HP_RATIO_R = 2, SYNC_EVADE_VALUE_STEP = 3)
ENUM(AutoCancelCCType, NONE = 0, ACTIVE_SKILL_1 = 1, ACTIVE_SKILL_2 = 2, ACTIVE_SKILL_BOTH = 3)
ENUM(ConvertInheritInputType, NONE = 0, SHIELD_HP = 1)
ENUM(ConvertInheritOutputType, NONE = 0, INHERIT_DAMAGE = 1, INHERIT_HEAL = 2, INHERIT_LOST_HP = 3,
     INHERIT_CONSUME_HP = 4)
ENUM(CustomDamageEventType, NONE = 0, ON_ATTACK = 1, ON_DEFENSE = 2)

// Bit sets
template <class E>
  requires std::is_enum_v<E>
constexpr E operator|(E a, E b) {
  // The result may be a number without a name of its own: HEAL_SP | GRANT_SP is 2 | 8 = 10. A
  // switch over named values will not catch such a combination.
  return E(int(a) | int(b));
}
// The constraint admits every enumeration, also those that merely count, such as Style. There the
// result has no meaning as a set, so use these operators only where the values are separate bits.
template <class E>
  requires std::is_enum_v<E>
constexpr E operator&(E a, E b) {
  // The result is still of the enumeration type, and a scoped enumeration does not convert to
  // bool, so a plain test in an if goes through Has instead.
  return E(int(a) & int(b));
}
template <class E>
  requires std::is_enum_v<E>
constexpr E& operator|=(E& a, E b) {
  // Only adds bits. Starting from HEAL_SP (2), adding ACTION_SP (16) gives 18, and adding it again
  // changes nothing.
  return a = a | b;
}
// The second parameter is wrapped in type_identity_t so that E is deduced from the first argument
// alone. An argument of another enumeration then fails to compile instead of being compared by
// number.
template <class E>
constexpr bool Has(E set, std::type_identity_t<E> bits) {
  // True when at least one of the bits is set, not only when all are. SKILL_X is 28, so
  // Has(SKILL_X, SKILL_2) gives 28 & 4 = 4 and is true, while Has(EX_SKILL, SKILL_X) gives 2 & 28
  // = 0 and is false. Asking for a value of 0, such as NONE, is false for every set.
  return (int(set) & int(bits)) != 0;
}

// Which categories a cancel or an immunity means.
struct CategorySet {
  // Bit n stands for the category with value n, so a set is built with 1u << int(category) and not
  // from the category value itself.
  uint32_t bits;
  // The test against 32 comes first because OTHERS is 99, and shifting a 32-bit number that far is
  // undefined; such a category is simply in no set. The shift binds tighter than the &. With the
  // buff set, 16 + 32 + 64 = 112: NO_DAMAGE gives 112 >> 6 = 1 and is in, HEAL gives 112 >> 3 =
  // 14, whose lowest bit is 0, and is out.
  constexpr bool Contains(Category c) const { return int(c) < 32 && bits >> int(c) & 1; }
};
// Crowd control stands apart from the debuffs, so StateEffect::Start records a stun in TopCc and
// not in TopDebuff, and cancelling debuffs by their set leaves it running.
inline constexpr CategorySet CANCEL_CC_CATE_LIST{1u << int(Category::CC)};
// Shields and damage immunity count as buffs here. An effect that only brings a shield therefore
// fills TopBuff and makes HasBuff true.
inline constexpr CategorySet CANCEL_BUFF_CATE_LIST{1u << int(Category::BUFF) | 1u << int(Category::SHIELD) |
                                                   1u << int(Category::NO_DAMAGE)};
// Holds DEBUFF alone. DOT has a category of its own that none of these sets contains, so
// cancelling by any of them does not end a basic effect of that category.
inline constexpr CategorySet CANCEL_DEBUFF_CATE_LIST{1u << int(Category::DEBUFF)};
// A part of the buff set, for reaching shields while other buffs stay. Cancelling by the buff set
// ends shields as well, apart from locked ones.
inline constexpr CategorySet CANCEL_SHIELD_CATE_LIST{1u << int(Category::SHIELD)};
// Narrower than the buff and debuff sets together: SHIELD and NO_DAMAGE are left out, so the bits
// are 16 + 128 = 144.
inline constexpr CategorySet DOT_CUSTOM_DAMAGE_CATE_LIST{1u << int(Category::BUFF) |
                                                         1u << int(Category::DEBUFF)};
// Basic-effect ids: controls that charge the fever instead of holding an enemy, kinds on which the receiver
// speaks, and the only lasting kinds that the admin unit accepts.
inline constexpr int FERVER_TARGET_BEFID_LIST[] = {80001, 80002, 80003, 80004, 80005,
                                                   80006, 80011, 80012, 60009};
// The ids are the numbers that BasicEffectIconTag gives to attack, defense, speed, critical,
// attack damage and defense damage. Other buffs, such as 40005 for evasion, are not in the list.
inline constexpr int VOICE_BUFF_BEFID_LIST[] = {40001, 40002, 40003, 40004, 40012, 40013};
// Mirrors the buff list entry by entry, each id being 30000 higher: 40012 there is 70012 here. A
// kind added to one list usually needs its partner in the other to keep them matched.
inline constexpr int VOICE_DEBUFF_BEFID_LIST[] = {70001, 70002, 70003, 70004, 70012, 70013};
// By the same numbering these are the plain, scanning, syncing and event dots and the three empty
// kinds. The neighbouring 90005, 90006 and 90008 are absent, so the range cannot be replaced by a
// comparison of bounds.
inline constexpr int FIRE_ADMIN_BEFID_LIST[] = {90001, 90002, 90003, 90004, 40000, 70000, 110000};
// Searches an id list from front to back and needs no sorted order, so entries can be added
// anywhere. It takes any range of numbers that convert to int and can run at compile time.
// CategorySet::Contains is a separate test on categories, not on ids.
constexpr bool Contains(const auto& list, int id) {
  for (int i : list)
    if (i == id) return true;
  // An empty range also ends here, as does an id that is not listed.
  return false;
}

// The one definition of comparison for all conditions. MIN and MAX compare with the bounds that the caller
// hands in; callers without bounds pass the widest range, so that these never match.
bool IsMatchValueCondition(ValueConditionType type, int value, int current, int min, int max);
// Pass the value, the current figure and both bounds all as double or all as int; a mix fits
// neither overload better and does not compile. EQUAL, MIN and MAX are exact, so a ratio that
// comes out at 0.9999 does not match a maximum of 1.
bool IsMatchValueCondition(ValueConditionType type, double value, double current, double min, double max);
// For a difference that the caller has already worked out. The order of the arguments matters: the
// difference is the left side, so UPPER with value 0.2 and diff 0.3 is true. A type outside 0 to 4
// gives false.
bool IsMatchValueCondtionCompare(ValueConditionCompareType type, double value, double diff);
// Reads the figure from the unit at the moment of the call, so the same condition can change its
// answer during a battle. A null unit gives false for every condition, also for NOT_MIN and
// NOT_MAX. For shields and target priority the upper bound is the largest double, so MAX has no
// practical use there, while MIN still matches at 0.
bool IsMatchValueConditionStatus(BattleUnit* unit, ValueConditionStatusType statusType,
                                 ValueConditionType condition, double value);

// True for the normal attack (101) and the four skills (111 to 114), the unit's own actions.
// ATTACK is 201 and lies outside, although GetActionCodeFromTriggerEvent gives it an action code.
constexpr bool IsActiveTriggerEvent(TriggerEvent type) { return int(type) >= 101 && int(type) <= 114; }
// Skills map one to one and ATTACK stands for the normal attack. NORMAL_ATTACK (101) itself gives
// NONE, like the remaining triggers, so callers must be ready for NONE.
UnitConst::ActionCode GetActionCodeFromTriggerEvent(TriggerEvent type);
// The variants for all units share the slot of the plain ones: EX_SKILL (11) and EX_SKILL_ALL (21)
// both give 21. Normal attacks, job buffs, artifacts, catalysts and stage gimmicks give a
// value-initialised index, which is not a skill slot to look up.
UnitConst::SkillIndex GetSkillIndexFromLevelType(LevelType type);
// Works on the digits of the id alone and looks up no definition. Ids above 9999 and digits
// without a slot give the value-initialised index.
UnitConst::SkillIndex GetSkillIndexFromStateEffectID(StateEffectID stateEffectID);
// An attack type that is neither physical nor magical widens to BOTH.
BuffAttackType ToBuffAttackType(UnitConst::AttackType attackType);
// Differs from ToBuffAttackType in the remaining case, which gives NONE here, so the two cannot be
// swapped.
RefBuffAttackType AttackTypeToBuffAttackType(UnitConst::AttackType type);

}  // namespace StateEffectConst
