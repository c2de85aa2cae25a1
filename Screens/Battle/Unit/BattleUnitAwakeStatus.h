// Which skill slots of a unit are awakened, and with which attribute.
// Offered: nothing here uses it.
#pragma once
#include "Engine/Core/Enum.h"

class APIResult;

class BattleUnitAwakeStatus {
 public:
  ENUM_IN_CLASS(CommonAwakeFlags, NONE, SKILL1 = 1, SKILL2 = 2, SKILL3 = 4, SKILL4 = 8, SKILL5 = 16)
  ENUM_IN_CLASS(SkillAwakeType, NONE, LIGHT, DARK)
  ENUM_IN_CLASS(UnitAwakeFlags, NONE, LIGHT = 1, DARK = 2)

  BattleUnitAwakeStatus() = default;
  explicit BattleUnitAwakeStatus(const APIResult& awakeResultList);

  CommonAwakeFlags AwakeCommon{}, AwakeJob{};
  SkillAwakeType ActiveSkill1{}, ActiveSkill2{}, PassiveSkill{};
  UnitAwakeFlags Unit{};
};
