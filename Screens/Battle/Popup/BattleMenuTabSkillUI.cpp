/*
 * Fills one page per skill slot and lets a ToggleTab choose which is active. Init must come before
 * Set, since it connects the tab's changes to OnChangeTab. Pages are made by GetItem on first use
 * and then refilled for each unit.
 */
#include "Screens/Battle/Popup/BattleMenuTabSkillUI.h"

#include "Screens/Battle/Unit/BattleUnit.h"
#include "Scripts/Common/UI/ToggleTab.h"

using namespace Engine;

COMPONENT(BattleMenuTabSkillUI)
FIELDS_IN(BattleMenuTabSkillUI, Component, _skillTabSettingsList, _skillTab, _orgSkillItem, _rtfContent)

void BattleMenuTabSkillUI::Init() {
  _skillTab->Initialize();
  _skillTab->OnChangeTab = [this](int index) { OnChangeTab(index); };
}

void BattleMenuTabSkillUI::Set(const BattleUnit& unit) {
  using enum UnitConst::SkillIndex;
  auto& level = unit.Status.LevelStatus;
  const std::pair<UnitConst::SkillIndex, int> slots[] = {
      {EX_SKILL, level.ExSkill}, {SKILL_2, level.Skill2},         {SKILL_3, level.Skill3},
      {SKILL_4, level.Skill4},   {SKILL_EQUIP, level.SkillEquip}, {SKILL_INTERIOR, level.SkillInterior}};
  int tabIndex = 0;
  // The order of `slots` is the order of the tabs, and `_skillTabSettingsList` needs an entry for
  // each.
  for (auto [skillIndex, skillLevel] : slots) GetItem(tabIndex++).Set(unit, skillIndex, skillLevel);
  // If page 3 was open and this unit has no skill there, page 0 opens instead.
  _skillTab->ChangeTabIndex(GetItem(_lastTabIndex).IsValid() ? _lastTabIndex : 0);
}

void BattleMenuTabSkillUI::OnChangeTab(int index) {
  _lastTabIndex = index;
  for (auto& [tabIndex, item] : _itemDic) item->object()->SetActive(tabIndex == index);
}
BattleMenuTabSkillItemUI& BattleMenuTabSkillUI::GetItem(int tabIndex) {
  // A new key yields an empty pointer, which marks a page still to be cloned.
  auto& item = _itemDic[tabIndex];
  if (!item) {
    item = _orgSkillItem->object()->Clone(_rtfContent)->Get<BattleMenuTabSkillItemUI>();
    item->Init(_skillTabSettingsList.at(size_t(tabIndex)));
  }
  return *item;
}
