#include "Screens/Legion/LegionWeapon/LegionWeaponSkillInfoPopupWindow.h"

#include "Screens/Unit/Skill/SkillDescriptionTable.h"
#include "Scripts/Common/MasterData/MstSkill.h"

using namespace Engine;

FIELDS_IN(LegionWeaponSkillInfoPopup, Component, _skillDescriptionTable, _coolTimeView, _initialCoolTimeView)
COMPONENT(LegionWeaponSkillInfoPopupWindow)
FIELDS_IN(LegionWeaponSkillInfoPopupWindow, VantorWindow, _skillIcons, _skillInfoPopupView)

void LegionWeaponSkillInfoPopup::SetupView(const LegionWeaponSkill& skill) {
  constexpr int PER_SECOND = 10000;
  _coolTimeView->text = Format("{0}秒", skill.MstSkill->cool_time / PER_SECOND);
  _initialCoolTimeView->text = Format("{0}秒", skill.MstSkill->initial_cool_time / PER_SECOND);
  SkillDescriptionSet description{.Description = skill.MstSkill->description,
                                  .IsShowUnlockCondition = !skill.IsUnlocked};
  if (!skill.IsUnlocked) description.ToUnlockCondition = {.UnlockLevel = skill.UnlockLevel};
  _skillDescriptionTable->Show(skill.MstSkill->skill_name, {description}, true);
}

void LegionWeaponSkillInfoPopupWindow::Init(std::vector<LegionWeaponSkill> skills, size_t selected) {
  _skills = skills;
  for (size_t i = 0; i < skills.size(); ++i)
    _skillIcons[i]->SetSkill(skills[i], {this, [this, i] { Select(i); }});
  Select(selected);
}
void LegionWeaponSkillInfoPopupWindow::Select(size_t index) {
  _skillInfoPopupView->SetupView(_skills[index]);
  for (size_t i = 0; i < _skillIcons.size(); ++i) _skillIcons[i]->SetSelectedActive(i == index);
}
