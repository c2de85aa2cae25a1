/*
 * Shows one skill's cool time as a filling bar, with marks for ready and for chanting. Init binds
 * the status and resets the view, and Refresh then polls that status.
 */
#include "Screens/Battle/UI/Unit/BattleUnitSkillGaugeUI.h"

#include "Screens/Battle/Unit/BattleUnitSkillStatus.h"

using namespace Engine;
using UnitConst::SkillIndex;

COMPONENT(BattleUnitSkillGaugeUI)
FIELDS_IN(BattleUnitSkillGaugeUI, Component, _txtSkillName, _imgSkillBg, _imgSkillGauge, _imgSkillStandby,
          _imgSkillChanting)

static std::string LabelOf(SkillIndex index) {
  if (index == SkillIndex::NORMAL_ATTACK) return "N";
  // Counts on from the ex-skill: the index right after EX_SKILL gives 1 + 1, so "2".
  return index == SkillIndex::EX_SKILL ? "EX" : std::to_string(int(index) - int(SkillIndex::EX_SKILL) + 1);
}

void BattleUnitSkillGaugeUI::Init(const BattleUnitSkillStatus& skillStatus) {
  _skillStatus = skillStatus.SkillMode == UnitConst::SkillMode::PASSIVE ? nullptr : &skillStatus;
  _imgSkillGauge->fillAmount = 0;
  SetStandby(false);
  SetChanting(false);
  SetSkillName(_skillStatus ? LabelOf(skillStatus.SkillIndex) : "--");
}
void BattleUnitSkillGaugeUI::SetSkillColor(Color color) {
  _imgSkillGauge->color = color;
  _imgSkillBg->color = color.Alpha(.5f);
}
void BattleUnitSkillGaugeUI::Refresh(const BattleUnitSkillStatus* chanted) {
  if (!_skillStatus) return;
  const float ratio = _skillStatus->CoolTimeRatio();
  // The ratio runs down to 0: at 0.25 the bar is filled to 0.75, and standby lights up at exactly
  // 0.
  _imgSkillGauge->fillAmount = 1 - ratio;
  SetStandby(ratio == 0);
  SetChanting(chanted == _skillStatus);
}
