/*
 * Picks the id and level that belong to a skill slot out of the record's numbered fields; a slot
 * outside these four gives {0, 0}.
 */
#include "Scripts/Common/UserData/LegionEnemy.h"

std::pair<int, int> LegionEnemyUnitStatus::GetSkill(UnitConst::SkillIndex skillIndex) const {
  using enum UnitConst::SkillIndex;
  switch (skillIndex) {
    case EX_SKILL:
      return {skill_id_1, skill_level_1};
    case SKILL_2:
      return {skill_id_2, skill_level_2};
    case SKILL_3:
      return {skill_id_3, skill_level_3};
    case SKILL_4:
      return {skill_id_4, skill_level_4};
    default:
      return {0, 0};
  }
}
