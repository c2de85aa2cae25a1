#include "Screens/Unit/Skill/SkillInfoPopupWindow.h"

#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/MasterData/MstUnit.h"
#include "Scripts/Common/Window/WindowManager.h"

using namespace Engine;

COMPONENT(SkillInfoPopupWindow)
FIELDS_IN(SkillInfoPopupWindow, VantorWindow, _unitSkillView, _skillInfoPopupView, _buttonClose)
COMPONENT(BossSkillDescriptionWindow)
FIELDS_IN(BossSkillDescriptionWindow, VantorWindow, _txt_skillName, _txt_skillDescription, _buttonClose)

void SkillInfoPopupWindow::Construct(WindowData data) {
  _buttonClose->clicked.Add(this, [this] { Close(); });
  if (data.MstUnit)
    _unitSkillView->Init(data.MstUnit->unit_id, data.UnitRank, data.UnitLevel, data.UnitInteriorSkillLevel,
                         [this](const MstUnit*, int, int, int, UnitSkill::SlotPtr slot, int iconIndex) {
                           _skillInfoPopupView->Init(slot);
                           _unitSkillView->SelectSlotIcon(iconIndex);
                         });
  if (data.FirstSelectIndex >= 0) _unitSkillView->SelectSlotIcon(data.FirstSelectIndex);
  _skillInfoPopupView->Init(data.SkillSlot);
}

void BossSkillDescriptionWindow::Create(const MstSkill* mstSkill) {
  auto windows = World::current->First<WindowManager>();
  if (!mstSkill || !windows) return;
  windows->Open<BossSkillDescriptionWindow>(LayerName::MAIN, WindowName::BOSS_SKILL_DESCRIPTION,
                                            [skill = *mstSkill](auto window) { window->Init(skill); });
}
void BossSkillDescriptionWindow::Init(const MstSkill& skill) {
  _buttonClose->clicked.Add(this, [this] { Close(); });
  _txt_skillName->text = skill.skill_name;
  _txt_skillDescription->text = skill.description;
}
