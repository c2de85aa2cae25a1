#include "Screens/Unit/Skill/SkillTypeDetailView.h"

#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Const/UnitConst.h"

using namespace Engine;

COMPONENT(SkillTypeDetailView)
FIELDS_IN(SkillTypeDetailView, Component, _spHeaderView, _needSpView, _costSpView, _coolTimeHeaderView,
          _initialCoolTimeView, _coolTimeView, _otherHeaderView, _otherTextView)

static constexpr int EX_SKILL_NUMBER = 1, TIME_PER_SECOND = 10000;

void SkillTypeDetailView::ShowSkillDetailView(const MstSkill& skill) {
  const bool isExSkill = skill.number == EX_SKILL_NUMBER;
  _spHeaderView->SetActive(isExSkill);
  _coolTimeHeaderView->SetActive(!isExSkill && skill.skill_type == SkillType::ACTIVE);
  _otherHeaderView->SetActive(!isExSkill && skill.skill_type == SkillType::PASSIVE);
  _needSpView->text = std::to_string(skill.need_sp);
  _costSpView->text = std::to_string(skill.cost_sp);
  _coolTimeView->text = Format("{0}秒", skill.cool_time / TIME_PER_SECOND);
  _initialCoolTimeView->text = Format("{0}秒", skill.initial_cool_time / TIME_PER_SECOND);
  _otherTextView->text = UnitConst::GetSkillModeText(UnitConst::SkillMode::PASSIVE);
}
