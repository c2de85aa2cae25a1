/*
 * Describes one skill with all its levels. SetupView takes name, type and master row from the
 * first entry, so the entries must belong to one skill. CreateDescriptionSets turns each entry
 * into a line and adds the unlock condition where the lesson has not come far enough.
 */
#include "Screens/Unit/JobBuff/JobBuffSkillInfoPopup.h"

#include "Screens/Unit/Skill/SkillDescriptionTable.h"
#include "Screens/Unit/Skill/SkillTypeDetailView.h"
#include "Scripts/Common/MasterData/MasterData.h"
#include "Scripts/Common/MasterData/MstJobBuff.h"
#include "Scripts/Common/MasterData/MstSkill.h"

using namespace Engine;

COMPONENT(JobBuffSkillInfoPopup)
FIELDS_IN(JobBuffSkillInfoPopup, Component, _skillDescriptionTable, _skillTypeDetailView)

void JobBuffSkillInfoPopup::SetupView(const Skills& skills, int currentSkillLevel, int currentJobBuffCount) {
  // front() is used below and needs at least one entry; an empty list leaves the view unchanged.
  if (skills.empty()) return;
  // Level 0 stands for a skill with nothing unlocked and gets a word in place of a number.
  const std::string level = currentSkillLevel == 0 ? "未解放" : Format("Lv{0}", currentSkillLevel);
  _skillDescriptionTable->Show(Format("{0}<size=-6> 【{1}】</size>", skills.front()->effect_name, level),
                               CreateDescriptionSets(skills, currentJobBuffCount), true);
  auto* skill = MasterData::Inst().MASTER_SKILL_LIST.Find(&MstSkill::skill_id, skills.front()->skill_id);
  _skillTypeDetailView->object()->SetActive(skill);
  if (skill) _skillTypeDetailView->ShowSkillDetailView(*skill);
}
std::vector<SkillDescriptionSet> JobBuffSkillInfoPopup::CreateDescriptionSets(const Skills& skills,
                                                                              int currentJobBuffCount) {
  std::vector<SkillDescriptionSet> sets;
  for (auto* skill : skills) {
    auto& set = sets.emplace_back(SkillDescriptionSet{skill->skill_level, skill->description});
    // currentJobBuffCount is compared with lesson levels: at 5, an entry that opens at 5 has no
    // condition, while one that opens at 6 shows it.
    set.IsShowUnlockCondition = currentJobBuffCount < skill->open_level;
    if (set.IsShowUnlockCondition)
      set.ToUnlockCondition = SkillDescriptionSet::UnlockCondition{.UnlockLevel = skill->open_level};
  }
  return sets;
}
