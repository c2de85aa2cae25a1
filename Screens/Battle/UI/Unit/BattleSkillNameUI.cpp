/*
 * Fills a banner with a skill's name, coloured by whether it is the ex-skill, and plays its
 * animation.
 */
#include "Screens/Battle/UI/Unit/BattleSkillNameUI.h"

using namespace Engine;
using UnitConst::SkillIndex;

COMPONENT(BattleSkillNameUI)
FIELDS_IN(BattleSkillNameUI, Component, _txtSkillName, _imgSkillNameBg, _imgExSkill, _colorExSkill,
          _colorSkill, _animator)

void BattleSkillNameUI::Set(SkillIndex skillIndex, const std::string& skillName) {
  // Any other index leaves the banner as it was and plays nothing.
  if (skillIndex < SkillIndex::EX_SKILL || skillIndex > SkillIndex::SKILL_4) return;
  const bool isExSkill = skillIndex == SkillIndex::EX_SKILL;
  _imgSkillNameBg->color = isExSkill ? _colorExSkill : _colorSkill;
  _imgExSkill->SetActive(isExSkill);
  _txtSkillName->text = skillName;
  _animator->Play("SHOW");
}
