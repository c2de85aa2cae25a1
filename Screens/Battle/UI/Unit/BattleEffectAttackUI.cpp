/*
 * Lights the mark for the given team and kind of skill and puts out the other three, then switches
 * the object off and on. A team that is neither player nor enemy lights none.
 */
#include "Screens/Battle/UI/Unit/BattleEffectAttackUI.h"

using namespace Engine;

COMPONENT(BattleEffectAttackUI)
FIELDS_IN(BattleEffectAttackUI, Component, _player, _enemy)

void BattleEffectAttackUI::Marks::Show(bool isOwn, bool isExSkill) const {
  Skill->SetActive(isOwn && !isExSkill);
  ExSkill->SetActive(isOwn && isExSkill);
}
void BattleEffectAttackUI::Show(UnitConst::TeamType team, UnitConst::SkillIndex skillIndex) {
  const bool isExSkill = skillIndex == UnitConst::SkillIndex::EX_SKILL;
  _player.Show(team == UnitConst::TeamType::PLAYER, isExSkill);
  _enemy.Show(team == UnitConst::TeamType::ENEMY, isExSkill);
  Hide();  // its animation begins anew
  object()->SetActive(true);
}
