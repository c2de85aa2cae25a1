// The vocabulary of a unit on the stage, with its Japanese labels.
#pragma once
#include <array>
#include <span>
#include <string>

#include "Engine/Core/Enum.h"

namespace UnitConst {
inline constexpr double RATE_PER_TEN_THOUSAND = 10000, CRITICAL_DAMAGE_RATIO = 2;
inline constexpr int MAX_SP = 1000, MAX_KEEP_HP_RATIO = 10000;

ENUM(Camp, NONE, ORLAVEN, TESSARINE, BRUMEL, QUINTARO, MARDUNE, PELLOW, GUEST)
ENUM_FLAGS(CampMask, NONE, VESTRAL = 2, GANNOT = 4, TULMARE = 8, HESPELL = 16, OMBRIC = 32, KELDRAS = 64,
           PASCUE = 128, FOUR_CAMPS = 30, NO_FOUR_CAMPS = 224, ALL = 254)
ENUM_FLAGS(UnitCategory, NONE, IDOL, FAN, BOSS = 4, FAN_BOSS = 6)
ENUM(TeamType, NONE, PLAYER, ENEMY, ADMIN)
ENUM(AttackType, NONE, PHYSICS, MAGIC)
ENUM(ActionCode, NONE, NORMAL_ATTACK = 11, EX_SKILL = 21, SKILL_2, SKILL_3, SKILL_4)
ENUM(SkillIndex, NORMAL_ATTACK = 11, EX_SKILL = 21, SKILL_2, SKILL_3, SKILL_4, SKILL_EQUIP = 31,
     SKILL_INTERIOR = 41)
ENUM(SkillLevelType, NORMAL_ATTACK = 11, EX_SKILL = 21, SKILL_2, SKILL_3, SKILL_4, SKILL_CATALYST,
     SKILL_EQUIP = 31, SKILL_INTERIOR = 41, JOB_BUFF1 = 51, JOB_BUFF2, JOB_BUFF3, JOB_BUFF_EXTRA,
     ARTIFACT = 61)
ENUM(SkillMode, ACTIVE = 1, PASSIVE, ACTIVE_EX)
ENUM(ExSkillStep, NONE = 1, PLAY_EFFECT, INVOKE)
ENUM(FormationLine, NONE, FRONT, BACK)
ENUM(AttackDistType, VANGUARD = 1, MIDDLEGUARD, REARGUARD)
ENUM(AliveStateType, NONE, STANDBY, ALIVE, DEAD = 9)
ENUM_FLAGS(UnitType, NONE, BOSS, IDOL, FAN = 4, NON_BOSS = 65536, NON_IDOL = 131072)
ENUM(Job, NONE, WARRIOR, TANK, RANGER, MAGE, SUPPORT)
ENUM(EquipType, NONE, PHYSICAL_MELEE, PHYSICAL_RANGED, MAGICAL)
ENUM(ReserveExSkillStatusType, NONE, RESERVED, RESERVED_STEP_IN, RESERVED_STEP_IN_WITH_CONSUME_SP,
     RESERVED_STEP_IN_SKIP_CHANTING)
ENUM_FLAGS(ActivityTagType, NONE, LAST_HIT, DPS, HPS = 4, CC = 8)

namespace Position {
inline constexpr int MIN_FORWARD = 0, MAX_FORWARD = 3, LEFT_END = -2, RIGHT_END = 2, MAX_SIDE = 5,
                     FRONT_ROW = 0, REAR_ROW = 1;
// What the camera looks at.
ENUM(FocusType, NONE, LEFT_2 = 3, LEFT_1, RIGHT_2, RIGHT_1, CENTER, AREA_CENTER = 10)
// The places in a line of that many units, from left to right.
inline constexpr int TWO[] = {-2, 2}, THREE[] = {-2, 0, 2}, FOUR[] = {-2, -1, 1, 2},
                     FIVE[] = {-2, -1, 0, 1, 2};
inline constexpr std::array<std::span<const int>, 6> FORMATION_MAP = {{{}, {}, TWO, THREE, FOUR, FIVE}};
}  // namespace Position
namespace TargetPriority {
inline constexpr float PRIORITY_DEAD = -10;
}

constexpr int CampToIndex(int camp) { return camp >= 1 && camp <= 8 ? camp - 1 : 0; }
constexpr int CampToIndex(Camp camp) { return CampToIndex(int(camp)); }
constexpr bool HasCampInMask(int mask, int camp) { return uint32_t(mask) >> (camp & 31) & 1; }
constexpr UnitType GetUnitTypeByUnitCategory(UnitCategory category) {
  int c = int(category);
  return UnitType((c * 2 & 7) | (c & 4) >> 2);
}

// Texts. A value without one gives an empty text.
std::string GetCampMaskText(int mask);
std::string GetUnitCategoryText(UnitCategory category);
std::string GetUnitTypeText(UnitType type);
const char* GetAttackTypeText(AttackType type);
const char* GetActionCodeText(ActionCode code);
const char* GetSkillIndexText(SkillIndex index);
const char* GetSkillLevelText(SkillLevelType type);
const char* GetSkillModeText(SkillMode mode);
const char* GetFormationLineText(FormationLine line);
const char* GetJobText(Job job);
}  // namespace UnitConst
