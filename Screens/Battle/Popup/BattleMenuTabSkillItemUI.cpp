/*
 * Fills one skill page from two sources: the unit tells which skill is in the slot and at what
 * level, the master gives its texts and figures. Set resets the page before it looks the skill up,
 * so it can be called again for another unit. IsValid then tells the owner of the pages whether
 * the slot is filled.
 */
#include "Screens/Battle/Popup/BattleMenuTabSkillItemUI.h"

#include "Screens/Battle/UI/Unit/BattleUnitPictures.h"
#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstSkill.h"

using namespace Engine;
using UnitConst::SkillIndex;

FIELDS_IN(BattleMenuTabSkillLevelInfoUI, Component, _txtSkillLevel, _txtSkillDesc, _objGrayout)
COMPONENT(BattleMenuTabSkillItemUI)
FIELDS_IN(BattleMenuTabSkillItemUI, Component, _txtSkillName, _txtNeedSp, _txtCostSp, _txtFirstCoolTime,
          _txtCoolTime, _objExSkillInfo, _objActiveSkillInfo, _objPassiveSkillInfo, _objNonSkillnfo, _rtfBody,
          _orgSkillLevelInfo)

static std::string SecondsText(int tenThousandths) {
  // At a rate of 10000, a value of 125000 shows as 12.5秒 and 30000 as 3秒.
  return Format("{0:0.##}秒", double(tenThousandths) / UnitConst::RATE_PER_TEN_THOUSAND);
}

void BattleMenuTabSkillLevelInfoUI::Set(const std::string& skillLevelLabel, const std::string& skillDesc,
                                        bool isGrayout) {
  _txtSkillLevel->text = skillLevelLabel;
  _txtSkillDesc->text = skillDesc;
  _objGrayout->SetActive(isGrayout);
}

void BattleMenuTabSkillItemUI::Set(const BattleUnit& unit, SkillIndex skillIndex, int skillLevel) {
  auto* data = unit.Status.GetSkillData(skillIndex);
  // A slot counts as empty both without data and with a skill id of 0.
  _isValid = data && data->SkillId != 0;
  // The level lines are clones from the last call and would pile up if they stayed.
  _rtfBody->DestroyChildren();
  // Hidden before the early return below, so an empty slot does not keep the last skill's figures.
  for (auto& info : {_objExSkillInfo, _objActiveSkillInfo, _objPassiveSkillInfo}) info->SetActive(false);
  _objNonSkillnfo->SetActive(!_isValid);
  _settings.ImgGrayout->SetActive(!_isValid);
  _settings.ImgIcon->address = BattleUnitPictures::SkillIcon(unit, skillIndex);
  _settings.ImgIcon->SetEnabled(!_settings.ImgIcon->address.empty());
  // This name remains if the master lacks the skill; the slot is still valid then and its tab
  // stays uncovered.
  _txtSkillName->text = _isValid ? data->Name : "";

  auto* skill = _isValid ? MasterData::Inst().MASTER_SKILL_LIST.Find(data->SkillId) : nullptr;
  if (!skill) return;
  _txtSkillName->text = skill->skill_name;
  ShowFigures(*skill, skillIndex);
  ShowLevels(*skill, skillIndex, skillLevel);
}

void BattleMenuTabSkillItemUI::ShowFigures(const MstSkill& skill, SkillIndex skillIndex) {
  const bool isActive = skill.skill_type == SkillType::ACTIVE, isExSkill = skillIndex == SkillIndex::EX_SKILL;
  _objPassiveSkillInfo->SetActive(skill.skill_type == SkillType::PASSIVE);
  _objExSkillInfo->SetActive(isActive && isExSkill);
  _objActiveSkillInfo->SetActive(isActive && !isExSkill);
  _txtNeedSp->text = std::to_string(skill.need_sp);
  _txtCostSp->text = std::to_string(skill.cost_sp);
  _txtFirstCoolTime->text = SecondsText(skill.initial_cool_time);
  _txtCoolTime->text = SecondsText(skill.cool_time);
}

void BattleMenuTabSkillItemUI::ShowLevels(const MstSkill& skill, SkillIndex skillIndex, int skillLevel) {
  const char* label = skillIndex == SkillIndex::SKILL_EQUIP ? "S{0}" : "<size=24>Lv</size> {0}";
  for (auto& level : skill.GetLevelDescriptionList()) {
    auto line = _orgSkillLevelInfo->object()->Clone(_rtfBody);
    line->SetActive(true);
    // For a unit at level 2, the lines of levels 1 and 2 are clear and that of level 3 is greyed.
    line->Get<BattleMenuTabSkillLevelInfoUI>()->Set(Format(label, level.Level), level.Description,
                                                    skillLevel < level.Level);
  }
}
