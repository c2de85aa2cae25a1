/*
 * Draws one skill slot in either of two states, locked with the level that opens it or unlocked
 * with a count, both taken from JobBuffRules. Set decides the look, and one of the two set-up
 * methods decides what a tap does: open the description window or raise OnSelectSkillInfo.
 */
#include "Screens/Unit/JobBuff/JobBuffSkillIcon.h"

#include "Screens/Unit/JobBuff/JobBuffRules.h"
#include "Screens/Unit/JobBuff/JobBuffSkillInfoPopupWindow.h"
#include "Scripts/AssetCatalog/Loader/AssetLoader.h"
#include "Scripts/Common/AppFeatureConstData.h"
#include "Scripts/Common/Common.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstSkill.h"
#include "Scripts/Common/Window/ShowWindow.h"

using namespace Engine;

COMPONENT(JobBuffSkillIcon)
FIELDS_IN(JobBuffSkillIcon, Component, _icon, _button, _lockIcon, _countRoot, _selectIndicator,
          _addEffectCountText, _textOpenLevel)

void JobBuffSkillIcon::Set(Job job, int position) {
  const auto levels = JobBuffRules::SkillLevels(job, position);
  // Also switches the slot back on, as the same icon is filled again for other positions.
  object()->SetActive(!levels.empty());
  if (levels.empty()) return;
  if (auto* skill = MasterData::Inst().MASTER_SKILL_LIST.Find(&MstSkill::skill_id, levels.front()->skill_id))
    Common::Inst()->AssetLoader->Skill.AttachIcon(_icon, *skill);
  const int unlocked = JobBuffRules::UnlockedSkillLevels(job, position);
  _icon->grey = unlocked == 0;
  _lockIcon->SetActive(unlocked == 0);
  // With open levels of 5 and 10, a lesson at level 4 shows Lv5 under the lock; at level 10 it
  // shows the count 2.
  _textOpenLevel->text = unlocked == 0 ? Format("Lv{0}", levels.front()->open_level) : "";
  _countRoot->SetActive(unlocked > 0);
  _addEffectCountText->text = std::to_string(unlocked);
}
void JobBuffSkillIcon::SetupButtonOpenDescriptionWindow(Job job, int firstPosition) {
  _button->OnlyOnClick(this, [=] { ShowWindow<JobBuffSkillInfoPopupWindow>({job, firstPosition}); });
}
void JobBuffSkillIcon::SetupButtonChangePositionSkill(int position) {
  // The owner of the event decides what choosing the slot means.
  _button->OnlyOnClick(this, [this, position] { OnSelectSkillInfo(position); });
}
