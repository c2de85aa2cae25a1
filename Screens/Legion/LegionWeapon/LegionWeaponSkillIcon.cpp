#include "Screens/Legion/LegionWeapon/LegionWeaponSkillIcon.h"

#include "Screens/Unit/Skill/SkillIcon.h"

using namespace Engine;

COMPONENT(LegionWeaponSkillIcon)
FIELDS_IN(LegionWeaponSkillIcon, Component, _skillIcon, _textUnlockLevel, _rootUnlock)

void LegionWeaponSkillIcon::SetSkill(const LegionWeaponSkill& skill, Action<> onClick) {
  object()->SetActive(skill.MstSkill);
  auto slot = std::make_shared<UnitSkill::SkillSlot>();
  slot->CurrentSkill = skill.MstSkill;
  slot->SkillLevel = skill.IsUnlocked ? 1 : 0;
  _skillIcon->Init(slot, onClick);
  _rootUnlock->SetActive(!skill.IsUnlocked);
  _textUnlockLevel->text = Format("Lv{0}", skill.UnlockLevel);
}
void LegionWeaponSkillIcon::SetSelectedActive(bool isActive) { _skillIcon->SetSelectedActive(isActive); }
