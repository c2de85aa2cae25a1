/*
 * Shows a skill as its name and one pooled row per level, in the order given.
 */
#include "Screens/Unit/Skill/SkillDescriptionTable.h"

using namespace Engine;

COMPONENT(SkillDescriptionTable)
FIELDS_IN(SkillDescriptionTable, Component, _skillNameView, _contentHost, _descriptionPartOrigin, _scrollRect)

void SkillDescriptionTable::Show(std::string skillName, const std::vector<SkillDescriptionSet>& levels,
                                 bool enableNextUnlockEffect, const std::string& levelFormat) {
  _skillNameView->text = std::move(skillName);
  _rows.HideAll();
  // A set with level 0 is labelled 初期 in place of the formatted number.
  for (auto& level : levels)
    _rows.Next(_descriptionPartOrigin, _contentHost)
        ->Show(level, enableNextUnlockEffect, levelFormat, level.Level == 0 ? "初期" : "");
  // Back to the top, since the table may have been scrolled before.
  _scrollRect->SetVerticalNormalizedPosition(1);
}
