/*
 * Shows a skill's name and description in a window of its own: Create() passes the skill to
 * ShowWindow and opens nothing for null, while Init() fills the labels and lets the button close
 * it.
 */
#include "Screens/Unit/Skill/BossSkillDescriptionWindow.h"

#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(BossSkillDescriptionWindow)
FIELDS_IN(BossSkillDescriptionWindow, VantorWindow, _txt_skillName, _txt_skillDescription, _buttonClose)

void BossSkillDescriptionWindow::Create(const MstSkill* mstSkill) {
  if (!mstSkill) return;
  ShowWindow<BossSkillDescriptionWindow>(*mstSkill);
}
void BossSkillDescriptionWindow::Init(const MstSkill& skill) {
  _buttonClose->OnlyOnClick(this, [this] { Close(); });
  _txt_skillName->text = skill.skill_name;
  _txt_skillDescription->text = skill.description;
}
