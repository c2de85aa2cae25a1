#include "Screens/Unit/Skill/SkillIcon.h"

#include "Scripts/AssetCatalog/Loader/SkillIconLoader.h"

using namespace Engine;

COMPONENT(SkillIcon)
FIELDS_IN(SkillIcon, Component, _img_skillIcon, _imgSkillIconLock, _img_lock, _img_selected, _button,
          _obj_skill_lv, _text_skill_lv, _rootBadge)

static void Show(Ptr<Component> part, bool isActive) { part->object()->SetActive(isActive); }

void SkillIcon::Init(UnitSkill::SlotPtr skillSlot, std::function<void()> onClicked) {
  _skillSlot = std::move(skillSlot);
  const bool isLock = _skillSlot->IsLock();
  Show(_img_lock, isLock);
  Show(_imgSkillIconLock, isLock);
  SetSelectedActive(false);
  _obj_skill_lv->SetActive(!isLock);
  _text_skill_lv->text = isLock ? "" : std::to_string(_skillSlot->SkillLevel);
  _button->clicked.Clear();
  if (onClicked) _button->clicked.Add(this, std::move(onClicked));
  if (!_skillSlot->CurrentSkill) return;
  SkillIconLoader loader;
  loader.AttachIcon(_img_skillIcon, *_skillSlot->CurrentSkill);
  if (isLock) loader.AttachIcon(_imgSkillIconLock, *_skillSlot->CurrentSkill);
}
void SkillIcon::InitShowOnlySkillIcon(const MstSkill& skill) {
  SkillIconLoader().AttachIcon(_img_skillIcon, skill);
  _img_skillIcon->color = {255, 255, 255};
}
bool SkillIcon::IsSkillUnlocked(int updateRank, int updateLv) const {
  return _skillSlot && _skillSlot->JudgeIsSkillUnlocked(updateRank, updateLv);
}
void SkillIcon::SetSelectedActive(bool isActive) { Show(_img_selected, isActive); }
void SkillIcon::SetBadgeActive(bool isActive) {
  if (_rootBadge) _rootBadge->SetActive(isActive);
}
