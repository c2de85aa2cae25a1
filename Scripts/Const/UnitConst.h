// The vocabulary of a battle unit: its kinds, sides, actions and places on the stage, with their labels.
#pragma once
#include <array>
#include <string>
#include <vector>

#include "Engine/Core/Enum.h"
#include "Engine/Core/Flags.h"

namespace UnitConst {
inline constexpr double RATE_PER_TEN_THOUSAND = 10000.0, CRITICAL_DAMAGE_RATIO = 2.0;
inline constexpr int MAX_SP = 1000, MAX_KEEP_HP_RATIO = 10000;

ENUM(Camp, NONE, ORLAVEN, TESSARINE, BRUMEL, QUINTARO, MARDUNE, PELLOW, GUEST)
ENUM(CampMask, NONE, VESTRAL = 2, GANNOT = 4, TULMARE = 8, HESPELL = 16, OMBRIC = 32, KELDRAS = 64, PASCUE = 128,
     FOUR_CAMPS = 30, NO_FOUR_CAMPS = 224, ALL = 254)
ENUM(UnitCategory, NONE, IDOL = 1, FAN = 2, BOSS = 4, FAN_BOSS = 6)
ENUM(TeamType, NONE, PLAYER, ENEMY, ADMIN)
ENUM(AttackType, NONE, PHYSICS, MAGIC)
ENUM(ActionCode, NONE, NORMAL_ATTACK = 11, EX_SKILL = 21, SKILL_2, SKILL_3, SKILL_4)
ENUM(SkillIndex, NONE, NORMAL_ATTACK = 11, EX_SKILL = 21, SKILL_2, SKILL_3, SKILL_4, SKILL_EQUIP = 31,
     SKILL_INTERIOR = 41)
ENUM(SkillLevelType, NORMAL_ATTACK = 11, EX_SKILL = 21, SKILL_2, SKILL_3, SKILL_4, SKILL_CATALYST,
     SKILL_EQUIP = 31, SKILL_INTERIOR = 41, JOB_BUFF1 = 51, JOB_BUFF2, JOB_BUFF3, JOB_BUFF_EXTRA, ARTIFACT = 61)
ENUM(SkillMode, NONE, ACTIVE, PASSIVE, ACTIVE_EX)
ENUM(ExSkillStep, NONE = 1, PLAY_EFFECT, INVOKE)
ENUM(FormationLine, NONE, FRONT, BACK)
ENUM(AttackDistType, NONE, VANGUARD, MIDDLEGUARD, REARGUARD)
ENUM(AliveStateType, NONE, STANDBY, ALIVE, DEAD = 9)
ENUM(UnitType, NONE, BOSS = 1, IDOL = 2, FAN = 4, NON_BOSS = 65536, NON_IDOL = 131072)
ENUM(Job, NONE, WARRIOR, TANK, RANGER, MAGE, SUPPORT)
ENUM(EquipType, NONE, PHYSICAL_MELEE, PHYSICAL_RANGED, MAGICAL)
ENUM(ReserveExSkillStatusType, NONE, RESERVED, RESERVED_STEP_IN, RESERVED_STEP_IN_WITH_CONSUME_SP,
     RESERVED_STEP_IN_SKIP_CHANTING)
ENUM(ActivityTagType, NONE, LAST_HIT = 1, DPS = 2, HPS = 4, CC = 8)
FLAGS(CampMask)
FLAGS(UnitCategory)
FLAGS(UnitType)
FLAGS(ActivityTagType)

namespace Position {
inline constexpr int MIN_FORWARD = 0, MAX_FORWARD = 3, LEFT_END = -2, RIGHT_END = 2, MAX_SIDE = 5, FRONT_ROW = 0,
                     REAR_ROW = 1;
ENUM(FocusType, NONE, LEFT_2 = 3, LEFT_1, RIGHT_2, RIGHT_1, CENTER, AREA_CENTER = 10)
extern const std::array<std::vector<int>, 6> FORMATION_MAP;  // side offsets, left to right, by number of units
}  // namespace Position
namespace TargetPriority {
inline constexpr float PRIORITY_DEAD = -10.0f;
}

int CampToIndex(Camp camp);
bool HasCampInMask(CampMask mask, Camp camp);
UnitType GetUnitTypeByUnitCategory(UnitCategory category);

// Labels; empty for a value that has none.
std::string GetCampMaskText(CampMask mask);
std::string GetUnitCategoryText(UnitCategory category);
std::string GetAttackTypeText(AttackType type);
std::string GetActionCodeText(ActionCode code);
std::string GetSkillIndexText(SkillIndex index);
std::string GetSkillLevelText(SkillLevelType type);
std::string GetSkillModeText(SkillMode mode);
std::string GetFormationLineText(FormationLine line);
std::string GetUnitTypeText(UnitType type);
std::string GetJobText(Job job);
}  // namespace UnitConst
